/*
 * Fills the panel that tells how many spots a level of the bridge adds, and opens the list of
 * levels from it. Setup must come first, since it keeps the facility that the list needs. The
 * list's cells use Describe for the same wording.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>What a level of the bridge brings: room for more who fish.</summary>
public sealed class UIFishingNextLevelInfo : UINextLevelInfoBase
{
    public Label spotNameText = null!;

    IUserFacility? userFishing;

    public override void Setup(FacilityControlBase owner, ILevelUpBuild level)
    {
        userFishing = (owner as FishingControl)?.Data;
        levelGauge.Setup(level.Level);
        spotNameText.Text = Describe((IFacilityLevel)level);
    }

    protected override void OpenList() => OnClickLevelInfo();
    public void OnClickLevelInfo() => GameUI.I.Stacker.Push<UIFishingLevelListDialog>(
        UIFishingLevelListDialog.AssetPath, new UIFishingLevelListDialog.Param((UserFishing)userFishing!));

    /// <summary>
    /// Counts only the spots gained: 5 slots after a level with 4 give 1. Without data for the
    /// level before, the bridge's own SpotCount is subtracted, or 0 if that is missing too.
    /// </summary>
    public static string Describe(IFacilityLevel level)
        => Text(TextIdFacilityAndExpedition.Fishing_LevelUp_Info_SpotCount, GetNextSpotCountupCount(level));

    /// <summary>The spots that a level adds.</summary>
    public static int GetNextSpotCountupCount(IFacilityLevel level)
        => level.SlotNo - (ServerDataManager.I.FacilityLevel.GetData(level.TypeOfIFacility, level.FacilityId, level.Level - 1)?.SlotNo
            ?? (level.TargetData as Fishing)?.SpotCount ?? 0);
}
