# What ./play, ./check and ./bench share: the packages of this machine, and the build.

# Installs what tools/packages.txt names and this machine lacks.
install_packages() {
    local wanted missing root=()
    wanted=$(sort -u tools/packages.txt)
    missing=$(comm -23 <(echo "$wanted") \
        <(dpkg-query -W -f '${Package} ${db:Status-Status}\n' $wanted 2>/dev/null | awk '$2 == "installed" { print $1 }' | sort -u))
    [ -z "$missing" ] && return
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "These packages are missing; install them as root:" $missing >&2
            return 1
        fi
        root=(sudo)
    fi
    echo "Installing" $missing
    "${root[@]}" apt-get -qq update &&
        "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qq install -y --no-install-recommends $missing >/dev/null
}

# build release|debug [TARGET...]: without a target everything, with packed content
build() {
    [ -f "build/$1/build.ninja" ] || cmake --preset "$1" >/dev/null || return
    ninja -C "build/$1" --quiet "${@:2}"
}
