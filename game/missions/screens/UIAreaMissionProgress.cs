using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>How many of the area's missions are done.</summary>
public sealed class UIAreaMissionProgress : Component
{
    const string CompleteText = "Complete";

    public UISlider slider = null!;
    public Image? areaIcon;
    public SceneObject completeBar = null!;
    public Label percentText = null!;

    bool isInitialized;

    void Init()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        FieldManager.Here?.Area?.LoadIcon(icon =>
        {
            if (areaIcon.IsAlive() && icon is not null)
                areaIcon.DrawSprite(icon);
        });
    }

    /// <summary>The mission that wants all others of the area done.</summary>
    public static UserMission? GetFixedCompleteMission()
    {
        var area = FieldManager.Here?.AreaId;
        return ServerDataManager.I.UserMission.Find(mission => mission.Category == MissionCategory.FixedComplete && mission.AreaId == area);
    }

    public void UpdateData(bool isImmediate)
    {
        Init();
        if (GetFixedCompleteMission() is not { } mission)
            return;
        if (mission.IsNewAndInProgress)
            GameManager.I.MissionController.RequestMissionReadNewApi(MissionCategory.FixedComplete).Forget();
        var rate = mission.Count / (float)Math.Max(1, mission.ClearCount);
        slider.Owner.SetActiveCheck(rate < 1f);
        completeBar.SetActiveCheck(rate >= 1f);
        if (mission.Status == UserMissionStatus.Received)
        {
            percentText.Text = CompleteText;
            return;
        }
        percentText.Text = $"{mission.Count}/{mission.ClearCount}";
        slider.SetFillRate(rate, isImmediate);
    }

    public void OnClick()
    {
        if (GetFixedCompleteMission() is { } mission)
            GameUI.I.Stacker.Push<UIAreaMissionDetailDialog>(
                UIAreaMissionDetailDialog.AssetPath, new UIAreaMissionDetailDialog.Param(mission));
    }
}
