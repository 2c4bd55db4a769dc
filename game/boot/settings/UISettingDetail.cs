using Mewkin2.Native;
using Vorneth.CanvasUIExtension;
using VornethNative;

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
        var menu = param?.MenuType ?? UISettingTop.MenuType.Game;
        SetupWindow(UISettingTop.TitleOf(menu));
        UISettingDetailCell.Type[] rows = menu switch
        {
            UISettingTop.MenuType.Game when NativeUtil.CanVibrate => [UISettingDetailCell.Type.Sound, UISettingDetailCell.Type.QualitySetting, UISettingDetailCell.Type.Vibration, UISettingDetailCell.Type.EditMode],
            UISettingTop.MenuType.Game => [UISettingDetailCell.Type.Sound, UISettingDetailCell.Type.QualitySetting, UISettingDetailCell.Type.EditMode],
            UISettingTop.MenuType.System => [.. NativeNotification.IsThere ? (UISettingDetailCell.Type[])[UISettingDetailCell.Type.Notification] : [], UISettingDetailCell.Type.Family, UISettingDetailCell.Type.Stopper, .. SettingUtil.IsBirthdayKnown ? (UISettingDetailCell.Type[])[] : [UISettingDetailCell.Type.Birthday]],
            _ => [],
        };
        scrollView.Build(rows.Select(static row => new UISettingDetailCell.Param(row)), listItem.Root);
    }
}
