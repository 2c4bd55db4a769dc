# Shared by ./play, ./test, ./bench and ./publish: what the machine must have, and a screen to draw on.

root="$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)"
game="$root/app/bin/Release/net10.0/Mewkin"
content="$root/build/content"
islands="${MEWKIN_DATA:-${XDG_DATA_HOME:-$HOME/.local/share}/Mewkin}"
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

# The compiler and the game take Ctrl+C for themselves, and the script would go on with what comes next.
trap 'exit 130' INT

# What a script says of itself above its first line is its help.
if [[ "${1:-}" =~ ^(-h|--help)$ ]]; then
    sed -nE '1d; /^#/!q; s/^# ?//p' "$0"
    exit
fi

# Debian's names, each with a file that tells whether it is there.
declare -A needed=(
    [libgl1]=libGL.so.1 [libgl1-mesa-dri]=swrast_dri.so [libx11-6]=libX11.so.6 [libxext6]=libXext.so.6
    [libxcursor1]=libXcursor.so.1 [libxi6]=libXi.so.6 [libxrandr2]=libXrandr.so.2 [libxfixes3]=libXfixes.so.3
    [libxss1]=libXss.so.1 [libxkbcommon0]=libxkbcommon.so.0
)

has_library() {
    { ldconfig -p 2>/dev/null || /sbin/ldconfig -p; } 2>/dev/null | grep -qF "$1" || find /usr/lib* /lib* -name "$1" -print -quit 2>/dev/null | grep -q .
}

# Its own install script leaves it in the home folder. Built programs look there only if they are told to.
find_dotnet() {
    local found
    found="$(command -v dotnet)" || found="$HOME/.dotnet/dotnet"
    [ -f "$found" ] || return 1
    found="$(dirname "$(readlink -f "$found")")"
    command -v dotnet >/dev/null || PATH="$found:$PATH"
    [ ! -d "$found/host/fxr" ] || export DOTNET_ROOT="${DOTNET_ROOT:-$found}"
}

tell() {
    echo "$1"
    notify "$1"
}

# Whoever plays from the desktop's menu sees no terminal.
notify() { [ -t 1 ] || [ -z "${is_played:-}" ] || [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || notify-send -a Mewkin Mewkin "$1" 2>/dev/null || true; }

install_missing() {
    find_dotnet || { tell "This needs the .NET SDK 10: see https://dot.net"; exit 1; }
    local missing=() package
    for package in "${!needed[@]}"; do
        has_library "${needed[$package]}" || missing+=("$package")
    done
    [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || command -v Xvfb >/dev/null || missing+=(xvfb)
    [ ${#missing[@]} = 0 ] || echo "This needs a few more packages of your system. Installing them may ask for your password."
    if [ ${#missing[@]} != 0 ] && ! install_packages "${missing[@]}"; then
        command -v ffmpeg >/dev/null || missing+=(ffmpeg)
        command -v notify-send >/dev/null || missing+=(libnotify-bin)
        echo
        tell "These packages are missing and could not be installed from here: ${missing[*]}
Install them as root, then start again:
    apt-get install ${missing[*]}"
        exit 1
    fi
    install_optional ffmpeg ffmpeg "The game makes photographs, but no films"
    install_optional notify-send libnotify-bin "The game reminds nobody of finished work"
    [ -z "${WAYLAND_DISPLAY:-}" ] || has_library 'libdecor-[cg]*.so' \
        || install_optional libdecor libdecor-0-plugin-1-cairo "On some desktops the game's window has no title bar"
}

# A program that the game can do without: a matter for whoever owns this folder. Where it can't be installed, one attempt
# a day is enough.
install_optional() {
    local tried="$root/build/without-$1"
    [ -w "$root" ] || return 0
    if ! command -v "$1" >/dev/null && ! is_recent "$tried" && ! install_packages "$2" </dev/null; then
        mkdir -p "$root/build" && touch "$tried"
        echo "$3 until somebody installs $2."
    fi
}

# What failed is tried again the next day.
is_recent() { [ -n "$(find "$1" -mtime -1 2>/dev/null)" ]; }

install_packages() {
    local as_root=() log failed=0
    if [ "$(id -u)" != 0 ]; then
        as_root=("$(command -v sudo || echo false)")
        # Without somebody to type a password, sudo must not ask for one.
        [ -t 0 ] || as_root+=(-n)
    fi
    log="$(mktemp)"
    echo "Installing $*"
    if ! { [ -n "${is_updated:-}" ] || apt_get update -qq && is_updated=1 && apt_get install -qq -y --no-install-recommends "$@"; }; then
        tail -n 3 "$log"
        failed=1
    fi
    rm -f "$log"
    return $failed
}

# Somebody else may be installing something: for five minutes it waits until they are done.
apt_get() {
    local begun=$SECONDS
    until "${as_root[@]}" env LC_ALL=C DEBIAN_FRONTEND=noninteractive apt-get -o Acquire::Retries=3 "$@" </dev/null >"$log" 2>&1; do
        grep -q "Could not get lock" "$log" && (( SECONDS - begun < 300 )) || return 1
        sleep 2
    done
}

# Opens a virtual screen where there is none; it ends with the script. Ctrl+C is for the game alone, which still needs it then.
ensure_display() {
    [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && return
    local number
    number="$(mktemp)"
    setsid Xvfb -displayfd 3 -screen 0 1600x1600x24 -nolisten tcp -noreset 3>"$number" 2>/dev/null &
    screen_pid=$!
    trap 'kill $screen_pid 2>/dev/null' EXIT
    # On a busy machine it takes a while.
    for _ in $(seq 600); do [ -s "$number" ] || ! kill -0 $screen_pid 2>/dev/null && break; sleep 0.1; done
    DISPLAY=":$(cat "$number")"
    rm -f "$number"
    [ "$DISPLAY" != ":" ] || { echo "The virtual screen did not open."; exit 1; }
    export DISPLAY
    virtual_screen=1
}

# Of several .NET SDKs, the folder where one stands says which is used.
dotnet_here() ( cd "$root" && dotnet "$@" )

# The compiler runs too briefly to gain from watching which of its own code runs most: that costs it a sixth of its time.
try_build() { DOTNET_TieredPGO=0 dotnet_here build "$1" -c Release -v q -clp:ErrorsOnly "${@:2}" 2>&1; }

build() {
    local output
    # In a terminal the compiler itself shows how far it is.
    if [ -t 1 ]; then try_build "$@" -v m || exit 1; return; fi
    output="$(try_build "$@")" || { echo "$output"; notify "The game could not be built. $root/play tells why, if it is started in a terminal."; exit 1; }
}

# The game, as quickly as possible: the checks are left to ./test. Packages are looked up only after a project file has
# changed, or where they are gone. One process is enough then: the projects wait for each other, and more take time to start.
build_game() {
    local known=("$root"/{app,authoring}/obj/project.assets.json) built="$root/app/obj/built" restored="$root/app/obj/restored"
    if [ ! -e "$game" ]; then
        tell "Building the game. The first time this takes a minute or two."
    elif [ -n "$(find "$root"/{engine,game,server,authoring,app} -name '*.cs' -newer "$built" -not -path '*/obj/*' -print -quit 2>&1)" ]; then
        tell "The game has changed. Building it takes a moment."
    fi
    if [ ! -e "${known[0]}" ] || [ ! -e "${known[1]}" ] || [ ! -e "$restored" ] \
        || [ -n "$(find "$root" -maxdepth 2 \( -name '*.csproj' -o -name '*.props' \) -newer "$restored")" ] \
        || ! try_build Play.slnf -p:RunAnalyzers=false --no-restore -m:1 >/dev/null; then
        build Play.slnf -p:RunAnalyzers=false
        # Touching one of the build's own files would have the next start write others anew, and compile all of it once more.
        touch "$restored"
    fi
    touch "$built"
}

# A game that runs holds this file. A file that can't be looked into tells nothing.
is_running() {
    local mark="$islands/running" held=0
    [ ! -e "$mark" ] || flock -n "$mark" true 2>/dev/null || held=$?
    [ $held = 1 ]
}

# Whether this folder belongs to somebody else, who takes care of the game.
is_foreign() { [ -n "$(find "$root"/app{,/obj} -maxdepth 0 ! -writable 2>/dev/null)" ]; }

# Whether the game is compiled for this machine as it was built last.
is_compiled() { [ -e "$root/build/ahead/Mewkin" ] && [ -z "$(find "$(dirname "$game")" -type f -newer "$root/build/ahead/Mewkin" -print -quit)" ]; }

# The game as it was built last.
find_built() { ! is_compiled || game="$root/build/ahead/Mewkin"; }

# Sets the game to start to one whose code is compiled for this machine already. The runtime would do it while somebody
# plays: the start takes longer then, and the first look at a screen stutters. Where the compiler can't be had, one attempt
# is enough, and the game starts as it was built. So it does for whoever wants a picture only.
compile_ahead() {
    local built ahead="$root/build/ahead" fresh="$root/build/ahead.new" tried="$root/build/without-compiler"
    built="$(dirname "$game")"
    [ -n "${is_played:-}" ] && ! is_foreign && ! is_recent "$tried" || return 0
    if ! is_compiled; then
        # An earlier start may still be at it.
        exec 9>"$root/build/ahead.lock"
        flock -n 9 || { exec 9>&-; return 0; }
        tell "Compiling it for this machine, so that it starts sooner."
        rm -rf "$fresh"
        if ! { cp -r "$built" "$fresh" && compile_libraries "$built" "$fresh"; } >"$fresh.log" 2>&1; then
            rm -rf "$fresh"
            mv "$fresh.log" "$tried"
            exec 9>&-
            echo "The compiler can't be had now. The game starts a little more slowly."
            return 0
        fi
        rm -rf "$ahead"
        mv "$fresh" "$ahead"
        exec 9>&-
    fi
    game="$ahead/Mewkin"
}

# Async methods and lists of the game's own things are made of the runtime's code as well. Without these options the first
# look at a screen would wait for them to be compiled.
whole_code=('--non-local-generics-module:*' '--opt-cross-module:*')

compile_libraries() {
    local processor package version=10.0.12 library references job jobs=()
    processor="$(uname -m | sed 's/x86_64/x64/; s/aarch64/arm64/')"
    package="Microsoft.NETCore.App.Crossgen2.linux-$processor"
    ( cd "$root" && timeout --foreground 120 dotnet package download "$package@$version" --output build/compiler ) || return 1
    mapfile -t references < <(dotnet --list-runtimes | sed -nE 's/^Microsoft\.(NETCore|AspNetCore)\.App (10\.\S+) \[(.*)\]$/--reference=\3\/\2\/*.dll/p')
    for library in "$1"/Mewkin*.dll; do
        "$root/build/compiler/${package,,}/$version/tools/crossgen2" "$library" -o "$2/$(basename "$library")" \
            --targetos=linux --targetarch="$processor" -O "${references[@]}" "--reference=$1/*.dll" "${whole_code[@]}" &
        jobs+=($!)
    done
    for job in "${jobs[@]}"; do wait "$job" || return 1; done
}

# Makes what the game shows, or what of it changed. Needs the built program of authoring/.
make_content() {
    [ -e "$content/index.json" ] && [ ! -e "$content/wanted" ] || echo "Making the island's pictures and sounds."
    "$root/authoring/bin/Release/net10.0/Mewkin.Authoring" "$@" "$content"
}

# The same for somebody who wants to play: where there is nothing yet, the game begins with a first part. What is left is
# made beside it, and goes on with the next start if it is ended midway.
make_content_to_play() {
    local made=0
    make_content first || made=$?
    [ $made != 3 ] || { finish_beside >>"$(dirname "$content")/beside.log" 2>&1 & return 0; }
    [ $made = 0 ] || exit 1
    compile_ahead
}

finish_beside() {
    # Ctrl+C ends the game alone.
    trap '' INT
    # Whoever plays meanwhile waits for none of it.
    notify() { :; }
    renice -n 5 $BASHPID &>/dev/null || true
    # The compiler would keep a gigabyte for ten minutes, in case there is more to compile.
    is_foreign || dotnet_here build-server shutdown &>/dev/null || true
    make_content rest && compile_ahead
}

# Somebody else's folder may lack a part that its owner never waited for. Until it is there, others make it all for themselves.
find_content() {
    local own="$islands/content"
    if [ -e "$content/wanted" ] || [ ! -e "$content/index.json" ]; then
        export MEWKIN_CONTENT="$own"
        content="$own"
        make_content_to_play
    elif [ -e "$own/index.json" ]; then
        # Somebody may still be at it, since an earlier start: the next one removes what they add.
        rm -rf "$own" 2>/dev/null || true
    fi
}
