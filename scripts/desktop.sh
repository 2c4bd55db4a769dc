# The game's entry in the desktop's menu.

data="${XDG_DATA_HOME:-$HOME/.local/share}"
entry="$data/applications/Mewkin.desktop"
icon="$data/icons/hicolor/256x256/apps/Mewkin.png"

enter_menu() {
    mkdir -p "$(dirname "$entry")" "$(dirname "$icon")"
    "$game" --icon "$icon"
    # The desktop doesn't know where a shell's settings have put .NET.
    cat >"$entry" <<ENTRY
[Desktop Entry]
Type=Application
Name=みゅーきん
Name[en]=Mewkin
Exec=env "PATH=$PATH" "$root/play"
Icon=Mewkin
StartupWMClass=Mewkin
Categories=Game;
ENTRY
    echo "Mewkin is in the menu now."
}

leave_menu() {
    rm -f "$entry" "$icon"
    echo "Mewkin is no longer in the menu. Its islands stay in $data/Mewkin."
}
