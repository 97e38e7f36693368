#!/usr/bin/env bash
# Starts a lobby, where players meet, and says where it is; builds it first when something has changed.
# ./lobby.sh --help tells what can stand behind it.
set -euo pipefail
root="$(cd "$(dirname "$0")" && pwd)"
[ "$(uname -m)" = aarch64 ] && machine=arm64 || machine=x64
source "$root/tools/start.sh"
program="$root/src/Lobby/bin/Release/net10.0/linux-$machine/Lobby"

# Its settings are read where they lie.
if is_outdated "$program" src/Lobby src/Core src/DataModel -not -name '*.json'; then
    echo "Building the lobby; the first time takes a minute."
    output=$(dotnet build "$root/src/Lobby" -c Release -v quiet 2>&1) || fail "$output"$'\n'"The lobby could not be built."
    touch "$program"
fi

exec "$program" --contentRoot "$root/src/Lobby" --GameDataFolder "$root/content" "$@"
