using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Beside the mayor: what the way to the next island still needs, and after that the island's great work.</summary>
public sealed class UIRepairMissionTop : AppStackableUIBase<AppUIStackerDefaultParam>, IFullScreenUI, ICameraControlStateShop
{
    public const string AssetPath = "UI/Mission/RepairMissionTop";

    /// <summary>From its lower right corner.</summary>
    static readonly Vector3 AboveButton = new(-110, 150, 0);

    /// <summary>Parts that come in after the rest.</summary>
    public UITransitionTweenAnimation[] m_tweenAnimations = [];

    /// <summary>Where the mayor is to be seen.</summary>
    public RectTransform npcPosition = null!;

    public Button buttonGoToMoveAreaPlanningControl = null!;
    public Label wayName = null!;
    public UIRepairMissionList missionList = null!;

    public float cameraZoomInStartPosOffsetDistance = 5,
        cameraZoomInDuration = 0.6f,
        cameraZoomOutStartPosOffsetDistance = -5,
        cameraZoomOutDuration = 0.6f;
    public Engine.Ease cameraZoomInEase = Engine.Ease.OutQuint, cameraZoomOutEase = Engine.Ease.OutQuint;

    UITransitionBase? transition;
    FixedAreaFacility? way;
    UIArrowIcon? arrow;
    WorldSpaceUIBase? newIcon;
    bool canShowArrow;

    public string Title => Text(TextIdMissionUI.RepairMissionTitle);
    public Vector3 GetNPCScreenPosition => npcPosition.Position;
    public float CameraZoomInStartPosOffsetDistance => cameraZoomInStartPosOffsetDistance;
    public float CameraZoomInDuration => cameraZoomInDuration;
    public Engine.Ease CameraZoomInEase => cameraZoomInEase;
    public float CameraZoomOutStartPosOffsetDistance => cameraZoomOutStartPosOffsetDistance;
    public float CameraZoomOutDuration => cameraZoomOutDuration;
    public Engine.Ease CameraZoomOutEase => cameraZoomOutEase;

    /// <summary>Its list can't be seen before it is filled.</summary>
    protected override void OnCreate()
    {
        transition = Get<UITransitionBase>();
        missionList.Owner.SetActive(false);
    }

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
        UIEffects.Preload(EffectId.RepairMission_Clear, EffectId.RepairMission_Complete);
        yield return TaskSteps.Run(MissionScreenTexts.Load);
        var data = ServerDataManager.I;
        way = data.FixedAreaFacility.Find(static site => site.IsMayorsDream && site.AreaId == PlayerArea.Id);
        if (way is not null && data.UserFixedAreaFacility.GetByFixedAreaFacilityId(way.FixedAreaFacilityId) is not { IsRepaired: false })
            way = null;
        wayName.Text = data.Area.Get(PlayerArea.Id)?.NextAreaMoveSymbolName ?? "";
        ShowHeaderFooter(Title);
        missionList.Init(() => ShowArrow().Forget());
        if (way is null && (missionList.IsComplete || missionList.IsEmpty) && GreatWorkStep.Next is { } work)
        {
            way = work.FixedAreaFacilityData;
            wayName.Text = Text(TextIdMissionUI.HintButtonText_Look);
            missionList.ShowGreatWork(work);
        }
        // When all is done nobody has to go anywhere, and a grey button would not say why.
        buttonGoToMoveAreaPlanningControl.Owner.SetActive(way is not null);
        missionList.Owner.SetActive(true);
        MissionController.StandMewkinAI?.OpenUI();
        TellNews();
        ShowParts().Forget();
    }

    /// <summary>The mayor has thought of something else.</summary>
    void TellNews()
    {
        if (!UIRepairMissionList.GetList().Exists(static mission => mission.IsNewAndInProgress))
            return;
        if (MissionController.StandMewkinForRepairMission is { } mayor)
            newIcon = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.MissionNew, new UIMissionNewIcon.Param(mayor));
        GameManager.I.MissionController.RequestMissionReadNewApi(MissionCategory.Objective).Forget();
    }

    async Task ShowParts()
    {
        await Wait.NextFrame(DestroyToken);
        await Task.WhenAll(m_tweenAnimations.Select(part =>
        {
            var shown = new TaskCompletionSource();
            part.Show(() => shown.TrySetResult());
            return shown.Task;
        }));
        canShowArrow = true;
    }

    /// <summary>Everything is there: now the way itself can be repaired.</summary>
    async Task ShowArrow()
    {
        // Somebody comes to mend it.
        FacilityManager.GetInstance()?.UpdateFixedAreaFacilityPlanningState();
        await Wait.Until(() => canShowArrow, DestroyToken);
        if (way is { IsMayorsDream: true })
            arrow ??= GameUI.I.FrontUI.Open(FrontUIType.ArrowIcon, new UIArrowIcon.ArrowParam
            {
                Parent = buttonGoToMoveAreaPlanningControl.Transform,
                Position = AboveButton,
            }) as UIArrowIcon;
    }

    public override IEnumerator? OnClose()
    {
        arrow.OrNull()?.Close();
        arrow = null;
        if (newIcon.IsAlive())
            GameUI.I.WorldSpaceUI.Return(newIcon);
        MissionController.StandMewkinAI?.CloseUI();
        ServiceLocator<IMissions>.Instance?.UpdateNotificationIcon();
        return null;
    }

    public void OnTapClose() => OnEscape(null);

    public override void OnEscape(Action? onComplete)
    {
        if (CommonUI.I.Shield.IsFilled)
            onComplete?.Invoke();
        else
            EscapeAwait(onComplete).Forget();
    }

    /// <summary>Back to the island, where the camera takes its leave of the mayor.</summary>
    public async Task EscapeAwait(Action? onComplete = null)
    {
        await MissionEffects.Leave(this, base.OnEscape);
        onComplete?.Invoke();
    }

    public void OnClickGoToMoveAreaPlanningControl()
    {
        if (way is null || CommonUI.I.Shield.IsFilled)
            return;
        IsPlayCancelSE = false;
        GoTo(way).Forget();
    }

    async Task GoTo(FixedAreaFacility place)
    {
        using var quiet = GameManager.KeepPopupsOff();
        await EscapeAwait();
        CameraManager.I.Control.TweenSkip();
        await UIOpen.Transition(TransitionDestinationType.FixedAreaFacility, $"{place.FixedAreaFacilityId}");
    }
}
