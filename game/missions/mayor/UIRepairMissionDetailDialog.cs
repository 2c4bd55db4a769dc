using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells about one thing that is missing, and how to come by it; or stamps it as brought.</summary>
public sealed class UIRepairMissionDetailDialog : AppStackableUIBase<UIRepairMissionDetailDialog.Param>, ICompleteAction<int, Sprite?>
{
    public static readonly string AssetPath = "UI/Mission/RepairMissionDetailDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserMission Mission;
        public bool IsHistory;

        public Param(UserMission mission) => (Mission, IsDialog) = (mission, true);
    }

    public float startStampAnimDelay = 0.5f, dropItemAnimTime = 0.5f;
    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label missionText = null!;
    public UIMissionContentPartsBase progressBar = null!;
    public UIMissionContent content = null!;
    public ClearStamp clearStamp = null!;
    public SceneObject[] stampSmoke = [];
    public UIRepairMissionIcon icon = null!;
    public Button closeButton = null!;
    public MissionHint hint = new();

    /// <summary>Where the rewards begin, what they fly in, and where they go.</summary>
    public RectTransform rewardRoot = null!, dropItemAnimRoot = null!, dropItemTarget = null!;

    /// <summary>Where all but the first begin.</summary>
    public UIMissionContentPartOtherRewards? otherRewards;

    UIDropItemDirectorCell[] dropAnimCells = [];
    Param? param;

    static UIGameTopHeader? Header => GameUI.IsValid && GameUI.I.Top.IsAlive() ? GameUI.I.Top.Header : null;

    protected override void OnCreate()
    {
        dropAnimCells = [.. dropItemAnimRoot.Owner.FindAll<UIDropItemDirectorCell>()];
        var straight = Curve.Linear(0, 0, dropItemAnimTime, 1);
        foreach (var cell in dropAnimCells)
            cell.Init(
                dropItemAnimTime,
                new UIDropItemDirectorCell.Flight(straight, Curve.Flat(0), Curve.Linear(0, 1, dropItemAnimTime, 0.6f)), null,
                this);
    }

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        var mission = param!.Mission;
        window.Setup(null, () => OnEscape(null));
        missionText.Text = mission.Name;
        progressBar.SetMissionData(mission, isClearDataCast: false);
        progressBar.UpdateData();
        content.Show(mission);
        icon.Setup(mission.ObjectiveMissionAttribute);
        clearStamp.SetActiveImage(param.IsHistory);
        if (param.IsHistory)
            Utility.SetActiveAllSceneObject(stampSmoke, false);
        if (mission.Status == UserMissionStatus.Received)
        {
            closeButton.Interactable = param.IsHistory;
            hint.Hide();
            progressBar.Owner.SetActive(false);
        }
        else
            hint.Show(mission.Hint, GoThere);
        return null;
    }

    /// <summary>As long as its rewards fly, the dialog stays.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (closeButton.Interactable)
            base.OnEscape(onComplete);
        else
            onComplete?.Invoke();
    }

    void GoThere()
    {
        IsPlayCancelSE = false;
        MissionEffects.GoThere(param!.Mission.Hint!.TransitionSetting).Forget();
    }

    /// <summary>The stamp comes down, and the thanks fly to the player's things.</summary>
    public async Task StartClearDirection()
    {
        using (CommonUI.KeepTouchesOff())
        {
            await Wait.Seconds(startStampAnimDelay, DestroyToken);
            await clearStamp.PlayEffect();
            await Task.WhenAll((param!.Mission.Rewards ?? []).Select(ShowInventory));
        }
        closeButton.Interactable = true;
    }

    async Task ShowInventory(Reward reward, int place)
    {
        if (await reward.LoadIconAsync() is not { } sprite || IsGone)
            return;
        Header?.StartCollectAnimation();
        var space = dropItemAnimRoot;
        var from = place == 0 ? rewardRoot : otherRewards?.rewards.ElementAtOrDefault(place - 1)?.Owner.RectTransform ?? rewardRoot;
        Array.Find(dropAnimCells, static cell => !cell.IsUse)?.Use(
            from, In(space, from), In(space, dropItemTarget), sprite, reward.Id, isClick: true);
        await Wait.Seconds(dropItemAnimTime, DestroyToken);
    }

    static Vector2 In(RectTransform space, RectTransform place) => space.InverseTransformPoint(place.Position).AsVector2();

    public void OnComplete(int itemId, Sprite? sprite)
    {
        Header?.PlayCollectAnimation();
        Header?.DelayedPlayItemCollectSE();
    }
}

/// <summary>What was brought already, the latest first.</summary>
public sealed class UIRepairMissionHistoryDialog : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public static readonly string AssetPath = "UI/Mission/RepairMissionHistory";
    const int Cells = 10;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public UIRepairMissionListItem rowTemplate = null!;
    public SceneObject emptyObj = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(null, () => OnEscape(null));
        var brought = UIRepairMissionList.GetList().Where(static mission => mission.Status == UserMissionStatus.Received)
            .OrderByDescending(static mission => mission.ReceivedAt)
            .Select(static mission => new UIRepairMissionListItem.Param(mission) { IsHistory = true }).ToArray();
        emptyObj.SetActive(brought.Length == 0);
        scrollView.Build(brought, rowTemplate.Owner, Cells);
        return null;
    }
}
