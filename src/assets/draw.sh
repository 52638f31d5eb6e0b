#!/bin/sh
# Draws the pictures that phones and browsers want as PNG from their SVG.
cd "$(dirname "$0")" || exit 1
draw() {
  chromium --headless --no-sandbox --default-background-color=00000000 \
    --window-size="$3" --screenshot="$2" "$1" 2>/dev/null
}
draw icon.svg icon.png 1024,1024
draw adaptiveIcon.svg adaptiveIcon.png 1024,1024
draw notificationIcon.svg notificationIcon.png 192,192
draw splash.svg splash.png 960,256
for svg in tradeIn/*.svg; do draw "$svg" "${svg%.svg}.png" 720,450; done
