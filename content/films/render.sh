#!/bin/bash
# render.sh CAMERA FOLDER [FILM]: makes the films, or one of them. CAMERA is the program darts-camera of a build.
set -e
camera=$(realpath "$1")
mkdir -p "$2"
out=$(realpath "$2")
cd "$(dirname "$0")"
sound=$(mktemp -d)
trap 'rm -r "$sound"' EXIT
./soundtrack.py "$sound"

export camera sound out XDG_RUNTIME_DIR="${XDG_RUNTIME_DIR:-$sound}" ASAN_OPTIONS=detect_leaks=0
# An award moves too fast for more pixels to be seen; the start film leaves a still board.
for track in "$sound"/${3:-*}.wav; do basename "$track" .wav; done | xargs -P "$(nproc)" -I NAME bash -o pipefail -c '
  "$camera" NAME.qml | ffmpeg -loglevel error -y \
    -f rawvideo -pixel_format bgra -video_size 1920x1080 -framerate 30 -i - -i "$sound/NAME.wav" \
    -vf scale=$([ NAME = Start ] || echo 1280:720:)out_color_matrix=bt709:out_range=tv -pix_fmt yuv420p -colorspace bt709 -color_primaries bt709 -color_trc bt709 \
    -c:v libx264 -preset medium -tune animation -refs 2 -bf 2 -crf 27 -c:a aac -b:a 96k -movflags +faststart "$out/NAME.mp4"'
