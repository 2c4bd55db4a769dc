/*
 * Shows what a port level adds, once as a summary of one level and once as a popup list of the
 * levels of the same port. Both hand a ShippingLevel to an array of effect components, which write
 * their own texts; the speed effect also hides itself when the level lacks that skill. The summary
 * keeps the port's record from Setup, and OpenList passes it to the popup, whose cells compare it
 * with their own level. Setup must therefore come before OpenList.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a level of the port brings: room for more, and faster trips.</summary>
public sealed class UIShippingNextLevelInfo : UINextLevelInfoBase
{
    public UIShippingNextLevelEffectiveBase[] effects = [];

    UserShipping? record;

    public override void Setup(FacilityControlBase owner, ILevelUpBuild level)
    {
        // The casts tie this to the port: an owner other than a ShippingControl, or a level other
        // than a ShippingLevel, throws. A port without a record leaves null here, while OpenList
        // relies on having one.
        record = ((ShippingControl)owner).UserShipping;
        levelGauge.Setup(level.Level);
        foreach (var effect in effects)
            effect.Setup((ShippingLevel)level);
    }

    protected override void OpenList()
        => GameUI.I.Stacker.Push<UIShippingLevelPopup>(UIShippingLevelPopup.AssetPath, new UIShippingLevelPopup.Param(record!));
}

/// <summary>One thing that a level of the port brings.</summary>
public abstract class UIShippingNextLevelEffectiveBase : Component
{
    public Label label = null!;

    public abstract void Setup(ShippingLevel level);
}

/// <summary>There is room for more.</summary>
public sealed class UIShippingNextLevelEffectiveAddReserve : UIShippingNextLevelEffectiveBase
{
    const string Format_Text = "+{0}";

    public Label addReserveText = null!;

    public override void Setup(ShippingLevel level)
    {
        // The gain is measured against the level below. With no such level the cargo count of
        // TargetData is used, and without that 0. A level with 6 places above one with 4 gives 6 -
        // 4, shown as +2.
        var before = ServerDataManager.I.ShippingLevel.GetData(level.ShippingId, level.Level - 1)?.CargoCount
            ?? level.TargetData?.CargoCount ?? 0;
        label.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Reserve);
        addReserveText.Text = string.Format(Format_Text, level.CargoCount - before);
    }
}

/// <summary>Trips are faster, if the level does that.</summary>
public sealed class UIShippingNextLevelEffectiveSpeedUp : UIShippingNextLevelEffectiveBase
{
    const string Format_Text = "-{0}%";

    public Label valueText = null!;

    public override void Setup(ShippingLevel level)
    {
        var speedUp = level.GetSkillsByType(ShippingSkillType.SpeedUp);
        // Without the skill the row is switched off, so the empty value in the text below isn't
        // seen. A value of 10 reads -10%.
        Owner.SetActive(speedUp is not null);
        label.Text = Text(TextIdShipping.GradeUp_Time);
        valueText.Text = string.Format(Format_Text, speedUp?.Value);
    }
}

/// <summary>Every level of the port.</summary>
public sealed class UIShippingLevelPopup : AppStackableUIBase<UIShippingLevelPopup.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserShipping UserShipping;

        public Param(UserShipping userShipping) => (UserShipping, enableFader, canHideAnimation) = (userShipping, true, false);
    }

    public const string AssetPath = "UI/Assign/LevelUp/Shipping/ShippingLevel_ListDialog";

    public UIWindow window = null!;
    public UITransitionBase transitionPopup = null!;
    public ScrollView scrollView = null!;
    public UIShippingLevelPopupCell cellTemplate = null!;

    public override UITransitionBase GetTransition() => transitionPopup;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Dialog_Title), null, null, () => OnEscape(null));
        var record = param!.UserShipping;
        // The table holds levels by ShippingId, so those of other ports are filtered out; the rest
        // keep the order of GetAllByList.
        scrollView.Build(ServerDataManager.I.ShippingLevel.GetAllByList().Where(level => level.ShippingId == record.ShippingId)
            .Select(level => new UIShippingLevelPopupCell.Data(level, record)), cellTemplate.Owner);
        return null;
    }
}

public sealed class UIShippingLevelPopupCell : ScrollViewItemBase<UIShippingLevelPopupCell.Data>
{
    public sealed record Data(ShippingLevel ShippingLevel, UserShipping UserShipping);

    public CanvasGroup group = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public UIShippingNextLevelEffectiveBase[] effects = [];
    public SceneObject completeBadge = null!;

    /// <summary>The player must rise first.</summary>
    public SceneObject lvRoot = null!;
    public Label lvText = null!;

    public override bool UpdateData(Data? data)
    {
        if (data is null)
            return false;
        levelGauge.Setup(data.ShippingLevel.Level);
        foreach (var effect in effects)
            effect.Setup(data.ShippingLevel);
        // A level counts as reached up to and including the record's own: at level 3 the cells 1
        // to 3 are bright with a badge, and 4 is pale. The note on the player's level depends on
        // CanLevelUp alone.
        var isReached = data.UserShipping.Level >= data.ShippingLevel.Level;
        completeBadge.SetActive(isReached);
        group.Alpha = isReached ? 1f : UIFacilityLevelPopupCell.Pale;
        lvRoot.SetActive(!data.ShippingLevel.CanLevelUp);
        lvText.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_NeedLevel, data.ShippingLevel.NeedUserLevel);
        return false;
    }
}
