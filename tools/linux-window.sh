# Provides everything that a window needs on Linux; does nothing on other systems. The scripts in the root folder source this file.

say() { echo "$*" >&2; }

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null | grep -q "$1 "; }

# Prints the Debian packages that are missing.
missing_packages() {
    for pair in libGL.so.1=libgl1 libX11.so.6=libx11-6 libXrandr.so.2=libxrandr2 libXi.so.6=libxi6 \
        libXcursor.so.1=libxcursor1 libXinerama.so.1=libxinerama1; do
        has_library "${pair%=*}" || printf '%s ' "${pair#*=}"
    done
    [ -n "$DISPLAY" ] || command -v Xvfb >/dev/null || printf 'xvfb '
}

# Asks for the password once. The package lists are only updated if installing fails, because that takes a while.
install_packages() {
    command -v apt-get >/dev/null || return 1
    root=
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || return 1
        root=sudo
    fi
    say "Installing what the game needs of the system: $*"
    # shellcheck disable=SC2016
    $root env DEBIAN_FRONTEND=noninteractive sh -c '
        install() { apt-get install -y --no-install-recommends "$@"; }
        install "$@" || { apt-get update && install "$@"; }' install "$@" >/dev/null 2>&1
}

# Installs missing libraries and, without a display, starts a virtual one that ends with the calling script.
prepare_window() {
    [ "$(uname)" = Linux ] || return 0
    packages=$(missing_packages)
    # shellcheck disable=SC2086
    if [ -n "$packages" ] && ! install_packages $packages; then
        packages=$(missing_packages)
        [ -z "$packages" ] || {
            say "The window needs system libraries that could not be installed. On Debian or Ubuntu: apt install $packages"
            return 1
        }
    fi
    [ -z "$DISPLAY" ] || return 0

    number_file=$(mktemp) && echo 0 2>/dev/null >"$number_file" && : >"$number_file" || {
        say "There is no room for a small file in ${TMPDIR:-/tmp}."
        return 1
    }
    Xvfb -displayfd 3 -screen 0 1280x800x24 -nolisten tcp -noreset 3>"$number_file" >/dev/null 2>&1 &
    virtual_display=$!
    trap 'kill $virtual_display 2>/dev/null' EXIT
    trap 'exit 130' INT TERM
    for _ in 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19 20; do
        [ -s "$number_file" ] && break
        sleep 0.25
    done
    DISPLAY=:$(cat "$number_file")
    rm -f "$number_file"
    [ "$DISPLAY" != : ] || { say "The virtual display doesn't start."; return 1; }
    export DISPLAY
    say "There is no display here: the game runs on a virtual one ($DISPLAY), where nobody sees it. --screenshot FILE takes a picture."
}
