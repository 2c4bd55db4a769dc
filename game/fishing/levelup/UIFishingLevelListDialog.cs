/*
 * Shows the levels of one fishing bridge in a scrolling dialog on the UI stack. The opener passes
 * the player's bridge in Param; OnOpen looks up the levels for that bridge's type and id and wraps
 * each, together with the same bridge, as cell data. The scroll view builds its items from the
 * cell template, and UpdateData fills a cell by comparing its level with the bridge's.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Every level of the bridge.</summary>
public sealed class UIFishingLevelListDialog : AppStackableUIBase<UIFishingLevelListDialog.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserFishing UserFishing;

        public Param(UserFishing userFishing) => (UserFishing, IsDialog) = (userFishing, true);
    }

    public const string AssetPath = "UI/Assign/Fishing/FishingLevel_ListDialog";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public UIFishingLevelListCell cellTemplate = null!;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_Dialog_Title), null, null, () => OnEscape(null));
        // Whoever opens the dialog must pass a Param, as the bridge comes from nowhere else.
        var bridge = param!.UserFishing;
        var levels = ServerDataManager.I.FacilityLevel.GetAllLevels(bridge.TypeOfIFacility, bridge.FishingId);
        scrollView.Build(levels.Select(level => new UIFishingLevelListCell.Data(level, bridge)), cellTemplate.Owner);
        return null;
    }
}

/// <summary>A level; those that are reached stand out.</summary>
public sealed class UIFishingLevelListCell : ScrollViewItemBase<UIFishingLevelListCell.Data>
{
    public sealed record Data(IFacilityLevel FishingLevel, IUserFacility UserFishing);

    public CanvasGroup imageGroup = null!;
    public UIFacilityLevelGauge levelGauge = null!;
    public Label nameText = null!, levelText = null!;

    /// <summary>The player must rise first.</summary>
    public SceneObject levelRoot = null!;

    public override bool UpdateData(Data? data)
    {
        // Without data the cell keeps what it showed before.
        if (data is null)
            return false;
        levelGauge.Setup(data.FishingLevel.Level);
        nameText.Text = UIFishingNextLevelInfo.Describe(data.FishingLevel);
        levelRoot.SetActive(!data.FishingLevel.CanLevelUp);
        levelText.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_Info_NeedLevel, data.FishingLevel.NeedUserLevel);
        // With the bridge at level 3, cells 1 to 3 are opaque and cell 4 is pale; the bridge's own
        // level counts as reached.
        imageGroup.Alpha = data.UserFishing.Level >= data.FishingLevel.Level ? 1f : UIFacilityLevelPopupCell.Pale;
        return false;
    }
}
