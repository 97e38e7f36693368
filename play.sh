#!/usr/bin/env bash
# Starts the game; builds it first when something has changed. Without a display it saves a picture of the first screen instead.
set -euo pipefail
cd "$(dirname "$0")"
[ "$(uname -m)" = aarch64 ] && machine=arm64 || machine=x64
program=src/Desktop/bin/Release/net10.0/linux-$machine/publish/Desktop

fail() { echo "$1" >&2; exit 1; }

has_package() { dpkg-query -W -f '${Status}' "$1" 2>/dev/null | grep -q 'ok installed'; }

# Installs what the system lacks, or says what that is.
need() {
    local missing=()
    for package in "$@"; do
        has_package "$package" || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return
    if [ "$(id -u)" = 0 ]; then
        echo "Installing ${missing[*]}"
        { apt-get -qq update && apt-get -qq install -y --no-install-recommends "${missing[@]}"; } >/dev/null \
            || fail "These packages could not be installed: ${missing[*]}"
    else
        fail "The game needs these packages: sudo apt-get install ${missing[*]}"
    fi
}

command -v dotnet >/dev/null || fail "The game needs the .NET SDK 10: https://dotnet.microsoft.com/download"
if command -v dpkg-query >/dev/null; then
    need libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxext6 libxi6 libxinerama1 libxrandr2 libxrender1
fi

if [ ! -x "$program" ] || [ -n "$(find src content tools/Content *.props -newer "$program" -type f \
        -not -path '*/bin/*' -not -path '*/obj/*' -print -quit)" ]; then
    [ -x "$program" ] || echo "Building the game; the first time takes some minutes."
    DOTNET_NOLOGO=1 dotnet publish src/Desktop -v quiet -clp:NoSummary || fail "The game could not be built."
    touch "$program"
fi

if [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || [[ " $* " == *" --shot "* ]]; then
    exec "$program" "$@"
fi

command -v dpkg-query >/dev/null && need xvfb xauth
command -v xvfb-run >/dev/null || fail "There is no display, and xvfb-run for a picture isn't there either."
picture="$PWD/artifacts/first-screen.png"
mkdir -p artifacts
echo "There is no display: a picture of the first screen goes to $picture"
exec xvfb-run -a -s "-screen 0 1280x1024x24 -noreset" "$program" --shot "$picture" "$@"
