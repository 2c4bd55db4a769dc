using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>What the next island is waiting for. When all of it is there, its picture is to be seen.</summary>
public sealed class UIRepairMissionList : Component
{
    public static readonly string MissionCompleteIllustFormat = "mission/ui_repairmission_complete_illust_{0:D4}";

    public Color notCompleteImageColor = new(0.6f, 0.65f, 0.7f, 1);

    /// <summary>Seconds of the last effect: until the picture shows, and until it is over.</summary>
    public float completeImageDisplayTiming = 0.5f, completeEffectDuration = 0.5f;

    public SceneObject objectiveMissionRoot = null!, emptyObj = null!, titleNormal = null!, titleComplete = null!;
    public UIRepairMissionListItem[] missionListItems = [];
    public Image completeImage = null!;
    public RectTransform effectRoot = null!;
    public Label titleText = null!;
    public UIGreatWork greatWork = null!;

    /// <summary>Lies above the picture as long as something is missing.</summary>
    public SceneObject? mask;

    readonly List<UIRepairMissionListItem.Param> dataList = [];
    Action? showArrow;

    public bool IsEmpty => dataList.Count == 0;
    public bool IsComplete => dataList.Count > 0 && dataList.TrueForAll(static row => row.Mission.Status == UserMissionStatus.Received);

    /// <summary>The most important ones first.</summary>
    public static List<UserMission> GetList()
        =>
        [
            .. ServerDataManager.I.UserMission
                .GetAllByList().Where(static mission => mission.Category == MissionCategory.Objective && mission.AreaId == PlayerArea.Id)
                .OrderByDescending(static mission => mission.DisplayPriority),
        ];

    /// <param name="showArrow">Points at the way, when nothing else is missing, or nothing is asked for yet.</param>
    public void Init(Action? showArrow)
    {
        this.showArrow = showArrow;
        DrawIllustration().Forget();
        // From the last island no way leads on.
        titleText.Text = ServerDataManager.I.Area.Get(PlayerArea.Id)?.NextAreaMoveSymbolName is { Length: > 0 } way
            ? Text(TextIdMissionUI.RepairAreaMissionTitle, way) : Text(TextIdMissionUI.RepairMissionTitle);
        UpdateList();
        emptyObj.SetActive(IsEmpty);
        objectiveMissionRoot.SetActive(!IsEmpty);
        greatWork.Owner.SetActive(false);
        CompleteCheck();
        if (IsComplete || IsEmpty)
            showArrow?.Invoke();
        for (var i = 0; i < missionListItems.Length; i++)
            if (i < dataList.Count)
                missionListItems[i].UpdateData(dataList[i]);
            else
                missionListItems[i].SetActiveRoot(false);
    }

    /// <summary>Nothing is left of the list but what was brought: this takes its place.</summary>
    public void ShowGreatWork(GreatWorkStep step)
    {
        foreach (var other in new[] { emptyObj, objectiveMissionRoot, titleComplete, completeImage.Owner })
            other.SetActive(false);
        titleText.Text = Text(TextIdMissionUI.GreatWorkTitle);
        greatWork.Owner.SetActive(true);
        greatWork.Show(step);
    }

    /// <summary>The list doesn't wait for its picture, and is as good without it.</summary>
    async Task DrawIllustration()
    {
        completeImage.Enabled = false;
        try
        {
            if (await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sprite>(
                string.Format(MissionCompleteIllustFormat, PlayerArea.Id)) is not { } picture)
                return;
            await completeImage.Prepare(picture);
            if (!IsGone)
                completeImage.DrawSprite(picture, true);
        }
        catch (Exception error)
        {
            Faults.Warn($"the next island's picture can't be loaded: {error.Message}");
        }
    }

    public void UpdateList()
    {
        dataList.Clear();
        dataList.AddRange(GetList().Select(mission => new UIRepairMissionListItem.Param(mission)
        {
            EffectRoot = effectRoot,
            IsComplete = () => IsComplete,
            OnComplete = OnCompleteAction,
        }));
    }

    public void CompleteCheck()
    {
        var isComplete = IsComplete;
        mask?.SetActive(!isComplete);
        titleNormal.SetActive(!isComplete);
        titleComplete.SetActive(isComplete);
        completeImage.Color = isComplete ? Color.White : notCompleteImageColor;
        foreach (var item in missionListItems)
            item.SetActiveRoot(!isComplete);
    }

    public void OnCompleteAction(Action onCompleted)
    {
        if (IsComplete)
            CompleteDirection(onCompleted).Forget();
    }

    async Task CompleteDirection(Action onCompleted)
    {
        using (CommonUI.KeepTouchesOff())
        {
            UIEffects.Play(EffectId.RepairMission_Complete, objectiveMissionRoot.Transform, objectiveMissionRoot.Transform.Position);
            await Wait.Seconds(completeImageDisplayTiming, DestroyToken);
            MissionController.StandMewkinAI?.Recieved(IsComplete);
            CompleteCheck();
            onCompleted();
            await Wait.Seconds(completeEffectDuration - completeImageDisplayTiming, DestroyToken);
        }
        showArrow?.Invoke();
    }

    public void OnClickHistoryButton()
        => GameUI.I.Stacker.Open<UIRepairMissionHistoryDialog>(
            UIRepairMissionHistoryDialog.AssetPath, new AppUIStackerDefaultParam { IsDialog = true }).Forget();
}
