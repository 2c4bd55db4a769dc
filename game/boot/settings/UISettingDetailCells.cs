/*
 * Holds the contents of the settings rows, which write their labels and tie their controls to the
 * settings behind them. Init runs once for each instance; contents with a fixed purpose read their
 * state there and pass handlers that write a change back directly. UISettingDetailCellNormalSwitch
 * differs: it serves several options in turn, so its Init is empty and UpdateCell sets its texts,
 * state and handler on each use.
 */
using Engine.UI;
using Multilingual;
using static Multilingual.TextIdSetting;

namespace Mewkin2;

/// <summary>What an option's row shows.</summary>
public abstract class UISettingDetailCellBase : Component
{
    /// <summary>As high as the row has to be.</summary>
    public RectTransform root = null!;

    /// <summary>Once, when it is made.</summary>
    public abstract void Init();

    /// <summary>
    /// Does nothing unless overridden, which only the normal switch does. The data is a plain
    /// object because the base class does not know what a subclass expects.
    /// </summary>
    public virtual void UpdateCell(object data) { }

    protected static void Write(Label label, TextIdSetting text) => label.Text = Text(text);
}

/// <summary>A switch with a name and, where it needs one, an explanation.</summary>
public sealed class UISettingDetailCellNormalSwitch : UISettingDetailCellBase
{
    /// <summary>
    /// IsDefaultFlag is the state to begin with, read from the current settings by SwitchOf, and
    /// not a factory default.
    /// </summary>
    public sealed record Param(TextIdSetting Label, TextIdSetting? Description, bool IsDefaultFlag, Action<bool> OnChangeToggle);

    public Label label = null!;
    public Label labelDescription = null!;
    public UISettingToggleSwitch toggleSwitch = null!;

    public override void Init() { }

    public override void UpdateCell(object data)
    {
        // Data of another type leaves the row as it was.
        if (data is not Param param)
            return;
        Write(label, param.Label);
        // Set both ways because the instance is shared: after Family, which has an explanation,
        // Vibration would otherwise still show it.
        labelDescription.Owner.SetActive(param.Description is not null);
        if (param.Description is { } description)
            Write(labelDescription, description);
        toggleSwitch.Init(param.IsDefaultFlag, param.OnChangeToggle);
    }
}

public sealed class UISettingDetailCellSound : UISettingDetailCellBase
{
    public Label soundBGMLabel = null!;
    public Label soundSELabel = null!;
    public UISettingVolumeControl soundBGMVolume = null!;
    public UISettingVolumeControl soundSEVolume = null!;

    public override void Init()
    {
        Write(soundBGMLabel, Game_BGM);
        Write(soundSELabel, Game_SE);
        // The labels do not need the sound manager and are already written. Without a valid one
        // the volume controls get neither a value nor a handler.
        if (!SoundManager.IsValid)
            return;
        // Each pass has its own type variable, so the handler of each control keeps to its own
        // channel.
        foreach (var (control, type) in ((UISettingVolumeControl, SoundManager.VolumeType)[])[
            (soundBGMVolume, SoundManager.VolumeType.BGM),
            (soundSEVolume, SoundManager.VolumeType.SE),
        ])
            control.Init(SoundManager.I.GetVolume(type), volume => SoundManager.I.SetVolume(type, volume));
    }
}

public sealed class UISettingDetailCellQuality : UISettingDetailCellBase
{
    public Label qualityLabel = null!;

    /// <summary>A tab for each level, in their order, and one that leaves it to the game.</summary>
    public UITabRoot qualityTabRoot = null!;

    public override void Init()
    {
        Write(qualityLabel, Game_Quality);
        // The order has to follow the values of QualityManager.Level, because tab index and level
        // are cast into each other below.
        TextIdEmbedded[] levels = [TextIdEmbedded.BQ, TextIdEmbedded.HQ, TextIdEmbedded.MQ, TextIdEmbedded.LQ];
        qualityTabRoot.SetupText([.. levels.Select(static id => Text(id)), Text(Game_Quality_Auto)]);
        // The four levels take the indices 0 to 3, so levels.Length, which is 4, is the automatic
        // tab. It is chosen when the player has set nothing.
        qualityTabRoot.ChangeTab(QualityManager.IsChosenByPlayer ? (int)QualityManager.Mode : levels.Length);
        // Index 2 is passed on as the level with value 2, while index 4 is not below levels.Length
        // and becomes null, the automatic choice.
        qualityTabRoot.OnClick.Add(index => QualityManager.Choose(index < levels.Length ? (QualityManager.Level)index : null));
    }
}

public sealed class UISettingDetailCellNotification : UISettingDetailCellBase
{
    public Label notificationLabelAdmin = null!;
    public Label notificationLabelProduct = null!;
    public UISettingToggleSwitch notificationAdminSwitch = null!;
    public UISettingToggleSwitch notificationProductSwitch = null!;

    public override void Init()
    {
        Write(notificationLabelAdmin, System_Notification_Admin);
        Write(notificationLabelProduct, System_Notification_Product);
        Setup(notificationAdminSwitch, SettingUtil.NotificationType.Admin);
        Setup(notificationProductSwitch, SettingUtil.NotificationType.Product);
    }

    /// <summary>
    /// The type is used for reading the first state and is kept in the handler, so each switch
    /// changes only its own kind of notification.
    /// </summary>
    static void Setup(UISettingToggleSwitch toggle, SettingUtil.NotificationType type)
        => toggle.Init(SettingUtil.NotificationEnable(type), on => SettingUtil.SetNotificationEnable(type, on));
}

/// <summary>How the player wants to rearrange things.</summary>
public sealed class UISettingDetailCellEditMode : UISettingDetailCellBase
{
    /// <summary>
    /// Despite their names, the notification fields in this class belong to the edit mode.
    /// </summary>
    public Label notificationTitle = null!;
    public Label notificationLabelOverWrite = null!;
    public Label notificationDirectionOverWrite = null!;
    public Label notificationLabelSHowShelf = null!;
    public UISettingToggleSwitch notificationOverWriteSwitch = null!;
    public UISettingToggleSwitch notificationShowShelfSwitch = null!;

    public override void Init()
    {
        Write(notificationTitle, System_EditMode_Title);
        Write(notificationLabelOverWrite, System_EditMode_OverWrite);
        Write(notificationDirectionOverWrite, System_EditMode_OverWrite_Direction);
        Write(notificationLabelSHowShelf, System_EditMode_ShowShelf);
        Setup(notificationOverWriteSwitch, SettingUtil.EditModeType.OverWrite);
        Setup(notificationShowShelfSwitch, SettingUtil.EditModeType.ShowShelf);
    }

    /// <summary>
    /// Pairs a switch with one edit mode setting: the stored value sets its first state, and a
    /// change is written back under the same type.
    /// </summary>
    static void Setup(UISettingToggleSwitch toggle, SettingUtil.EditModeType type)
        => toggle.Init(SettingUtil.EditModeEnable(type), on => SettingUtil.SetEditModeTypeEnable(type, on));
}
