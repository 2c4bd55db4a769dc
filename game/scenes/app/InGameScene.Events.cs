/*
 * Numbers the island's features by their order, from StartTalk as 0 to StartCollection as 15, so
 * inserting one shifts those after it.
 */
namespace Mewkin2;

public sealed partial class InGameScene
{
    /// <summary>The features that open above the island.</summary>
    public enum Event
    {
        StartTalk, StartFacilityView, StartPlacement, StartItemStorage, StartMewkinList, StartExpedition, StartParkView, StartMissionUI,
        StartPhotoUI, StartShopUI, StartBuildUI, StartPuzzleUI, StartMewkinShopUI, StartLottery, StartShipping, StartCollection,
    }
}
