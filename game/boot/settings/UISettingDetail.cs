/*
 * Lists the option rows of one settings menu in a scroll view. Setup picks the rows by menu type
 * and leaves out those that the device or the player's data make pointless; UISettingDetailCell
 * then draws each row.
 */
using Mewkin2.Native;
using Vorneth.CanvasUIExtension;
using VornethNative;
using Row = Mewkin2.UISettingDetailCell.Type;

namespace Mewkin2;

/// <summary>The options of the game or of the system, one below the other.</summary>
public sealed class UISettingDetail : UISettingScreen<UISettingDetail.Param>
{
    public const string AssetPath = "UI/Setting/SettingDetail";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UISettingTop.MenuType MenuType { get; set; }
    }

    public ScrollView scrollView = null!;
    public Template listItem = null!;

    protected override void Setup(Param? param)
    {
        // Without a param the Game menu is shown. Menus other than Game and System give an empty
        // list.
        var menu = param?.MenuType ?? UISettingTop.MenuType.Game;
        SetupWindow(UISettingTop.TitleOf(menu));
        Row[] rows = menu switch
        {
            UISettingTop.MenuType.Game => [Row.Sound, Row.QualitySetting, .. If(NativeUtil.CanVibrate, Row.Vibration), Row.EditMode],
            UISettingTop.MenuType.System =>
            [
                .. If(NativeNotification.IsThere, Row.Notification), Row.Family, Row.Stopper,
                .. If(!SettingUtil.IsBirthdayKnown, Row.Birthday),
            ],
            _ => [],
        };
        scrollView.Build(rows.Select(static row => new UISettingDetailCell.Param(row)), listItem.Root);
    }

    /// <summary>
    /// Gives one row or none, to be spread into the list: where vibration is not possible, Game has
    /// three rows instead of four.
    /// </summary>
    static Row[] If(bool isThere, Row row) => isThere ? [row] : [];
}
