using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One of the things that are still missing, or one of those that were brought.</summary>
public sealed class UIRepairMissionListItem : ScrollViewItemBase<UIRepairMissionListItem.Param>
{
    public sealed class Param(UserMission mission)
    {
        public readonly UserMission Mission = mission;
        public RectTransform? EffectRoot;

        /// <summary>Nothing is missing any more.</summary>
        public Func<bool>? IsComplete;

        /// <summary>Celebrates that, and calls back when the rows are no longer to be seen.</summary>
        public Action<Action>? OnComplete;

        public bool IsHistory;
    }

    public float clearEffectDuration = 0.5f;
    public SceneObject rootObj = null!, achievedCheck = null!, clearIcon = null!;
    public UIMissionContent missionContent = null!;
    public UIRepairMissionIcon icon = null!;
    public Button button = null!;

    public Param? MissionParam { get; private set; }

    public void SetActiveRoot(bool isActive) => rootObj.SetActive(isActive);

    public override bool UpdateData(Param? data)
    {
        MissionParam = data!;
        var mission = data!.Mission;
        missionContent.Show(mission);
        achievedCheck.SetActive(mission.Status == UserMissionStatus.Achieved);
        clearIcon.SetActive(mission.Status == UserMissionStatus.Received);
        button.Interactable = true;
        button.Owner.SetActive(mission.Status != UserMissionStatus.Received || data.IsHistory);
        icon.Setup(mission.ObjectiveMissionAttribute);
        return false;
    }

    public void OnClickButton()
    {
        var data = MissionParam!;
        if (data.Mission.Status == UserMissionStatus.Achieved)
            GameManager.I.MissionController.RequestMissionAchieveApi(data.Mission, _ => OnClear().Forget()).Forget();
        else
            GameUI.I.Stacker.Open<UIRepairMissionDetailDialog>(
                UIRepairMissionDetailDialog.AssetPath,
                new UIRepairMissionDetailDialog.Param(data.Mission) { IsHistory = data.IsHistory }).Forget();
    }

    async Task OnClear()
    {
        var data = MissionParam!;
        using (var hold = CommonUI.KeepTouchesOff())
        {
            await MissionEffects.Load(EffectId.LoginBonus_Stamp_Start);
            await GameUI.I.Stacker.OpenAndWait<UIRepairMissionDetailDialog>(
                UIRepairMissionDetailDialog.AssetPath,
                new UIRepairMissionDetailDialog.Param(data.Mission) { isForegroundTopUI = true }, dialog =>
                {
                    hold?.Dispose();
                    dialog.StartClearDirection().Forget();
                });
        }
        if (IsGone)
            return;
        achievedCheck.SetActive(false);
        if (data.IsComplete?.Invoke() == true)
        {
            data.OnComplete?.Invoke(SetupClearView);
            return;
        }
        button.Interactable = false;
        if (data.EffectRoot is { } root)
            UIEffects.Play(EffectId.RepairMission_Clear, root, Transform.Position);
        await Wait.Seconds(clearEffectDuration, DestroyToken);
        MissionController.StandMewkinAI?.Recieved(isComplete: false);
        SetupClearView();
    }

    void SetupClearView()
    {
        missionContent.Show(MissionParam!.Mission, isClearDataCast: true);
        button.Owner.SetActive(false);
        clearIcon.SetActive(true);
        SoundEffects.Play(SE_ID.RepairMission_Clear);
    }
}

/// <summary>What is to be brought, perhaps with a little sign of what for.</summary>
public sealed class UIRepairMissionIcon : Component
{
    public Image iconImage = null!, subIconImage = null!;
    public SceneObject loadingIcon = null!;

    ObjectiveMissionAttribute? shown;

    public void Setup(ObjectiveMissionAttribute? attribute) => Load(shown = attribute).Forget();

    async Task Load(ObjectiveMissionAttribute? attribute)
    {
        loadingIcon.SetActive(true);
        iconImage.Enabled = subIconImage.Enabled = false;
        if (attribute is null || await attribute.LoadIconAsync() is not { } main || attribute != shown || IsGone)
            return;
        var sub = attribute.ExistsSubIcon ? await attribute.LoadIconAsync(isSub: true, cache: true) : null;
        if (attribute != shown || IsGone)
            return;
        iconImage.DrawSprite(main, true);
        subIconImage.DrawSprite(sub, sub is not null);
        loadingIcon.SetActive(false);
    }
}
