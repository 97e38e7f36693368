# What the start scripts share.

# The packages that a Debian system needs for the game's window, and for one that nobody sees.
window=(libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxext6 libxi6 libxinerama1 libxrandr2 libxrender1)
hidden_screen=(xvfb xauth)

fail() { echo "$1" >&2; exit 1; }

# Names those that are missing; none where the system has packages of another kind.
missing() {
    command -v dpkg-query >/dev/null || return 0
    local package
    for package in "$@"; do
        dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || echo "$package"
    done
}

install() {
    echo "Installing" "$@"
    { apt-get -qq update && apt-get -qq install -y --no-install-recommends "$@"; } >/dev/null
}

# Whether a program has to be built: it isn't there, or older than a file that `find` finds with the other arguments.
is_outdated() {
    local program="$1"
    shift
    command -v dotnet >/dev/null || fail "It needs the .NET SDK 10: https://dotnet.microsoft.com/download"
    [ ! -x "$program" ] || [ -n "$(cd "$root" && find Directory.* "$@" -newer "$program" -type f -not -path '*/bin/*' -not -path '*/obj/*' -print -quit)" ]
}
