using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a level of the port brings: room for more, and faster trips.</summary>
public sealed class UIShippingNextLevelInfo : UINextLevelInfoBase
{
    public UIShippingNextLevelEffects effects = null!;

    UserShipping? record;

    public override void Setup(FacilityControlBase owner, ILevelUpBuild level)
    {
        record = ((ShippingControl)owner).UserShipping;
        levelGauge.Setup(level.Level);
        effects.Setup((ShippingLevel)level);
    }

    protected override void OpenList() => GameUI.I.Stacker.Push<UIShippingLevelPopup>(UIShippingLevelPopup.AssetPath, new UIShippingLevelPopup.Param(record!));
}

public sealed class UIShippingNextLevelEffects : Component
{
    public Label reserveLabel = null!, addReserveText = null!, speedLabel = null!, valueText = null!;

    public void Setup(ShippingLevel level)
    {
        var before = ServerDataManager.I.ShippingLevel.GetData(level.ShippingId, level.Level - 1)?.CargoCount ?? level.TargetData?.CargoCount ?? 0;
        reserveLabel.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Reserve);
        addReserveText.Text = $"+{level.CargoCount - before}";
        var speedUp = level.GetSkillsByType(ShippingSkillType.SpeedUp);
        speedLabel.Owner.SetActive(speedUp is not null);
        valueText.Owner.SetActive(speedUp is not null);
        speedLabel.Text = Text(TextIdShipping.GradeUp_Time);
        valueText.Text = $"-{speedUp?.Value}%";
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
        scrollView.Build(ServerDataManager.I.ShippingLevel.GetAllByList().Where(level => level.ShippingId == record.ShippingId).Select(level => new UIShippingLevelPopupCell.Data(level, record)), cellTemplate.Owner);
        return null;
    }
}

public sealed class UIShippingLevelPopupCell : ScrollViewItemBase<UIShippingLevelPopupCell.Data>
{
    public sealed record Data(ShippingLevel ShippingLevel, UserShipping UserShipping);

    public CanvasGroup group = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public UIShippingNextLevelEffects effects = null!;
    public SceneObject completeBadge = null!;

    /// <summary>The player must rise first.</summary>
    public SceneObject lvRoot = null!;
    public Label lvText = null!;

    public override bool UpdateData(Data? data)
    {
        if (data is null)
            return false;
        levelGauge.Setup(data.ShippingLevel.Level);
        effects.Setup(data.ShippingLevel);
        var isReached = data.UserShipping.Level >= data.ShippingLevel.Level;
        completeBadge.SetActive(isReached);
        group.Alpha = isReached ? 1f : UIFacilityLevelPopupCell.Pale;
        lvRoot.SetActive(!data.ShippingLevel.CanLevelUp);
        lvText.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_NeedLevel, data.ShippingLevel.NeedUserLevel);
        return false;
    }
}
