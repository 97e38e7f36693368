#!/usr/bin/env bash
# Starts the game; builds it first when something has changed. Without a display it saves a picture of the first screen instead.
set -euo pipefail
root="$(cd "$(dirname "$0")" && pwd)"
source "$root/tools/start.sh"
program="$root/src/Desktop/bin/Release/net10.0/linux-x64/publish/RuvAzor"

has_option() { [[ " $arguments " == *" $1 "* ]]; }

need() {
    local lacking
    mapfile -t lacking < <(missing "$@")
    [ ${#lacking[@]} -eq 0 ] && return
    [ "$(id -u)" = 0 ] || fail "The game needs these packages: sudo apt-get install ${lacking[*]}"
    install "${lacking[@]}" || fail "These packages could not be installed: ${lacking[*]}"
}

arguments="$*"
is_screen_hidden=false
[ "$(uname -sm)" = "Linux x86_64" ] || fail "This script can't start the game on $(uname -sm); README.md says where it runs, and how."
if ! has_option --help && ! has_option --version; then
    needed=("${window[@]}")
    [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || { is_screen_hidden=true; needed+=("${hidden_screen[@]}"); }
    need "${needed[@]}"
fi

if is_outdated "$program" src content tools/Content; then
    echo "Building the game; the first time takes some minutes."
    DOTNET_NOLOGO=1 dotnet publish "$root/src/Desktop" -v quiet -clp:NoSummary || fail "The game could not be built."
    touch "$program"
fi

$is_screen_hidden || exec "$program" "$@"
command -v xvfb-run >/dev/null || fail "There is no display, and xvfb-run for a picture isn't there either."
if ! has_option --shot; then
    picture="$root/artifacts/first-screen.png"
    mkdir -p "$root/artifacts"
    echo "There is no display: a picture of the first screen goes to $picture"
    set -- --shot "$picture" "$@"
fi
exec xvfb-run -a -s "-screen 0 1280x1024x24 -noreset" "$program" "$@"
