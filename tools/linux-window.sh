# What a window needs of a Linux system. Sourced by the scripts in the root after build.sh; does nothing elsewhere.

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null | grep -q "$1 "; }

# Prints the Debian packages that are missing.
missing_packages() {
    for pair in libGL.so.1=libgl1 libX11.so.6=libx11-6 libXrandr.so.2=libxrandr2 libXi.so.6=libxi6 \
        libXcursor.so.1=libxcursor1 libXinerama.so.1=libxinerama1; do
        has_library "${pair%=*}" || printf '%s ' "${pair#*=}"
    done
    [ -n "$DISPLAY" ] || command -v Xvfb >/dev/null || printf 'xvfb '
}

# Any font with Chinese letters will do.
has_chinese_font() {
    find /usr/share/fonts /usr/local/share/fonts "$HOME/.fonts" "$HOME/.local/share/fonts" -type f 2>/dev/null |
        grep -qiE 'cjk|wqy|droidsansfallback|uming|ukai|sourcehan'
}

install_packages() {
    command -v apt-get >/dev/null || return 1
    root_shell="sh -c"
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || return 1
        root_shell="sudo sh -c"
    fi
    say "Installing what the game needs of the system: $*"
    # The lists may be missing or old: only then is it worth the wait to fetch them.
    install="DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends $* >/dev/null"
    $root_shell "$install 2>&1 || { apt-get update >/dev/null; $install; }"
}

# Installs missing libraries and, without a display, starts a virtual one that ends with the calling script.
prepare_window() {
    [ "$(uname)" = Linux ] || return 0
    packages=$(missing_packages)
    letters=
    has_chinese_font || letters=fonts-wqy-microhei
    if [ -n "$packages$letters" ] && ! install_packages "$packages$letters"; then
        [ -z "$letters" ] || say "Chinese letters will be boxes. On Debian or Ubuntu: apt install $letters"
        packages=$(missing_packages)
        [ -z "$packages" ] || { say "The window needs system libraries that could not be installed. On Debian or Ubuntu: apt install $packages"; return 1; }
    fi
    [ -z "$DISPLAY" ] || return 0

    number_file=$(mktemp) && echo >"$number_file" || { say "The virtual display needs some room in ${TMPDIR:-/tmp}."; return 1; }
    : >"$number_file"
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
