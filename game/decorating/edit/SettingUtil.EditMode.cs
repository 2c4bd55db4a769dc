namespace Mewkin2;

// How the player wants to rearrange things.
public static partial class SettingUtil
{
    const string EditModeKey = "EditModeEnable";

    [Flags]
    public enum EditModeType
    {
        /// <summary>Things may be put onto others, which go into storage.</summary>
        OverWrite = 2,

        ShowShelf = 4,
    }

    public static bool EditModeEnable(EditModeType type) => IsOn(EditModeKey, (int)type);
}
