# What the start scripts share: the packages that a Debian system needs for them, and how it gets them.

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
