#!/usr/bin/env bash
# Restores, builds and runs all tests.
set -euo pipefail
cd "$(dirname "$0")"
source tools/start.sh

# One test exchanges data with liblzf1, and others open the game's window on a screen that nobody sees. Where these are missing they are skipped.
mapfile -t lacking < <(missing liblzf1 "${window[@]}" "${hidden_screen[@]}")
if [ ${#lacking[@]} -gt 0 ]; then
    { [ "$(id -u)" = 0 ] && install "${lacking[@]}"; } || echo "Some tests are skipped without these packages: ${lacking[*]}"
fi

dotnet build RuvAzor.slnx
dotnet test --solution RuvAzor.slnx --no-build "$@"
