# Functions shared by ./play, ./check and ./bench: install packages, and build.

# Installs the packages in tools/packages.txt and those given as arguments, if they are missing.
install_packages() {
    local wanted missing root=()
    wanted=$(printf '%s\n' "$@" | sort -u - tools/packages.txt | sed '/^$/d')
    missing=$(comm -23 <(echo "$wanted") \
        <(dpkg-query -W -f '${Package} ${db:Status-Status}\n' $wanted 2>/dev/null | awk '$2 == "installed" { print $1 }' | sort -u))
    [ -z "$missing" ] && return
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "Some packages are missing. Install them as root, then start this again:" >&2
            echo "  apt-get update && apt-get install --no-install-recommends" $missing >&2
            return 1
        fi
        root=(sudo)
    fi
    "${root[@]}" apt-get -qq update &&
        "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends $missing
}

# build release|debug [TARGET...]: builds everything, including the packed content, or only the given targets
build() {
    [ -f "build/$1/build.ninja" ] || cmake --preset "$1" >/dev/null || return
    # Show progress in a terminal, but only errors in a log.
    local quiet=--quiet
    if [ -t 1 ]; then quiet=; fi
    # Three more jobs than the limit for compilers, so that the games are packed at the same time.
    ninja -C "build/$1" -j $(($(nproc) + 3)) $quiet "${@:2}"
}
