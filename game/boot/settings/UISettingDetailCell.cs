/*
 * Draws one settings option by picking a content template and keeping the instance made from it
 * for later use. UpdateData stores the option's type; SetupCell hides the old contents, shows the
 * fitting one and sets the row's height. SwitchOf supplies text, state and handler for options
 * that are a single switch. Family and Birthday need further input, so their handlers open a
 * screen or dialog, and SetupCell later puts the switch back to what SettingUtil reports.
 */
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One option. Cells are used again for other options, and keep what they have made for each.</summary>
public sealed class UISettingDetailCell : ScrollViewItemBase<UISettingDetailCell.Param>
{
    public enum Type { Sound, QualitySetting, Vibration, Notification, Family, Stopper, EditMode, Birthday }

    public sealed record Param(Type Type);

    public UISettingDetailCellSound soundCell = null!;
    public UISettingDetailCellQuality qualityCell = null!;
    public UISettingDetailCellNotification notificationCell = null!;
    public UISettingDetailCellNormalSwitch normalSwitchCell = null!;
    public UISettingDetailCellEditMode editModeCell = null!;

    readonly List<UISettingDetailCellBase> cells = [];
    Type type;

    public override bool UpdateData(Param? data)
    {
        type = data?.Type ?? Type.Sound;
        SetupCell();
        return true;
    }

    void SetupCell()
    {
        foreach (var cell in cells)
            cell.Owner.SetActive(false);
        UISettingDetailCellBase template = type switch
        {
            Type.Sound => soundCell,
            Type.QualitySetting => qualityCell,
            Type.Notification => notificationCell,
            Type.EditMode => editModeCell,
            _ => normalSwitchCell,
        };
        // Searched by class, not by option: Vibration, Family, Stopper and Birthday share one
        // UISettingDetailCellNormalSwitch, which UpdateCell rewrites each time. The other contents
        // are filled only once, by Init in Make.
        var content = cells.Find(cell => cell.GetType() == template.GetType()) ?? Make(template);
        content.Owner.SetActive(true);
        if (SwitchOf(type) is { } option)
            content.UpdateCell(option);
        // Only the height follows the template; the width stays as it is.
        RectTransform.SizeDelta = RectTransform.SizeDelta with { Y = template.root.SizeDelta.Y };
    }

    UISettingDetailCellBase Make(UISettingDetailCellBase template)
    {
        var content = Utility.Instantiate(template, Transform);
        content.Owner.SetActive(true);
        content.Init();
        cells.Add(content);
        return content;
    }

    /// <summary>
    /// Null means that the content has no single switch to fill, and SetupCell then skips
    /// UpdateCell.
    /// </summary>
    UISettingDetailCellNormalSwitch.Param? SwitchOf(Type option) => option switch
    {
        Type.Vibration => new(TextIdSetting.Game_Vibration, null, SettingUtil.VibratioEnable, static on => SettingUtil.VibratioEnable = on),
        Type.Family => new(
            TextIdSetting.System_Family, TextIdSetting.System_Family_Description, SettingUtil.FamilyCheckEnable, OnChangeFamily),
        Type.Stopper => new(
            TextIdSetting.System_Stopper, TextIdSetting.System_Stopper_Description, SettingUtil.StopperEnable,
            static on => SettingUtil.StopperEnable = on),
        Type.Birthday => new(
            TextIdSetting.System_Birthday, TextIdSetting.System_Birthday_Description, SettingUtil.IsBirthdayKnown,
            on => AskBirthday().Forget()),
        _ => null,
    };

    /// <summary>Told once, it stays.</summary>
    async Task AskBirthday()
    {
        // The player is asked only while the birthday is unknown. The row is drawn again either
        // way, so a switch that was flipped without an answer goes back.
        if (!SettingUtil.IsBirthdayKnown)
            await UIAgeVerificationInputDialog.Open();
        if (this.IsAlive())
            SetupCell();
    }

    /// <summary>The server decides. The row shows what it said once the password screen has closed.</summary>
    void OnChangeFamily(bool on)
    {
        // The number of labels decides how many password rows appear: two to turn the check on,
        // one to turn it off.
        TextIdSetting[] rows = on
            ? [TextIdSetting.System_Password_Label, TextIdSetting.System_Password_Label2]
            : [TextIdSetting.System_Password_Label3];
        var param = new UISettingDetailPassword.Param
        {
            Labels = Array.ConvertAll(rows, static id => Text(id)),
            OnChangePassword = (first, second, close) => CheckPassword(on, first, second, close).Forget(),
            OnEscape = ShowAgain,
            enableFader = true,
            canHideAnimation = false,
        };
        GameUI.I.Stacker.Open<UISettingDetailPassword>(UISettingDetailPassword.AssetPath, param).Forget();
    }

    async Task CheckPassword(bool on, string first, string second, Action close)
    {
        // The && binds tighter than ||, so a wrong length is refused both ways, but the entries
        // are compared only when turning the check on. Three characters fail in either case; two
        // different entries of four fail only if on is true.
        if (first.Length != UISettingInputPassword.Length || on && first != second)
        {
            ShowAgain();
            await SettingUtil.TellWrongPassword();
        }
        else if (await SettingUtil.SetFamilyCheckEnable(on, first, second))
            close();
    }

    /// <summary>
    /// The cell may be gone, or show another option, when the password screen closes. SetupCell
    /// reads the current type, so it redraws whatever the row stands for now.
    /// </summary>
    void ShowAgain()
    {
        if (this.IsAlive())
            SetupCell();
    }
}
