using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What waits for those who do all of an area's missions.</summary>
public sealed class UIAreaMissionDetailDialog : AppStackableUIBase<UIAreaMissionDetailDialog.Param>
{
    public const string AssetPath = "UI/Mission/MissionCompleteRewardDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserMission Mission;

        public Param(UserMission mission) => (Mission, IsDialog) = (mission, true);
    }

    public UITransitionBase transition = null!;
    public Label discriptionText = null!;
    public SceneObject stamp = null!;
    public UIMissionContent missionContent = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        var mission = param!.Mission;
        discriptionText.Text = Text(TextIdMissionUI.MainMissionCompleteDiscription);
        discriptionText.Owner.SetActive(mission.Status == UserMissionStatus.InProgress);
        stamp.SetActive(mission.Status > UserMissionStatus.Achieved);
        missionContent.Show(mission);
        return null;
    }

    public void OnClickClose() => OnEscape(null);
}
