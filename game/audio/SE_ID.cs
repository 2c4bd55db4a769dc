namespace Mewkin2;

/// <summary>The numbers of the sound effects that code plays by name.</summary>
public static partial class SE_ID
{
    public const int
        UI_Cancel = 2,
        UI_Error = 3,
        UI_TabSwitching = 4,
        UI_ItemInfo_Open = 9022,
        UI_ShowCloud = 14001;
}
