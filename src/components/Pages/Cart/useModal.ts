import { useState } from 'react';

export function useModal() {
  const [isOpen, setIsOpen] = useState(false);
  const openModal = () => setIsOpen(true);
  const closeModal = () => setIsOpen(false);
  const toggleModal = () => setIsOpen((wasOpen) => !wasOpen);
  return [isOpen, openModal, closeModal, toggleModal] as const;
}
