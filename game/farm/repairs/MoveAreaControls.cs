using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The broken way to the next island. It costs tickets as well.</summary>
public sealed class MoveAreaPlanningControl : FixedAreaFacilityPlaningBase
{
    public override FacilityType Type => FacilityType.MoveArea;
    public override string RepairUIAssetPath => UIFixedAreaFacilityRepairTop.MoveAreaAssetPath;

    /// <summary>Ferries are no houses.</summary>
    protected override int GetBuildingMewkinNpcId => NPCID.FUNADAIKU_ID;

    /// <summary>Whoever mends it is always there, to tell what it would take.</summary>
    protected override bool CanCreateBuildingMewkin => UserAreaFixedFacility is { IsRepaired: false };

    /// <summary>The screen itself tells from which level on it can be mended.</summary>
    public override void TapFacility(bool isPlaySE)
    {
        if (!IsRepaired)
            OpenRepairView(isPlaySE);
    }

    public override bool CanBuilding => base.CanBuilding && HasTokens;

    /// <summary>The player has as many tickets as it takes.</summary>
    public bool HasTokens
        => FixedAreaFacilityData is { } data && ServerDataManager.I.UserToken.GetSum((TokenType)data.TokenType) >= data.TokenAmount;
}

/// <summary>The way to the next island. At first it waits for the player's tap; then it is off, and the map opens.</summary>
public sealed class MoveAreaTargetControl : FixedAreaFacilityTargetControl
{
    /// <summary>How it leaves, if it can be seen to.</summary>
    public MoveAreaDirector? director;

    /// <summary>Rocks when it is tapped.</summary>
    public Transform? vessel;

    /// <summary>Who keeps it, whether it is broken or whole, and where.</summary>
    public int npcId;
    public Transform? npcLocator;

    /// <summary>The pages of the story that ends with the repair.</summary>
    public string[] storyTemplatePathes = [];

    /// <summary>How long the player looks at what was mended, in seconds.</summary>
    const float StoryAfter = 2f;

    const float LookDistance = 20f, LookDuration = 0.4f, RockDuration = 0.5f, RockAngle = 5f;

    static readonly Vector2 HoleOffset = new(24);

    UIArrowWorldIcon? arrowWorldIcon;
    UniqueNPC? npc;
    bool isNpcCalled, hasBegunStory;

    public override FacilityType Type => FacilityType.MoveArea;

    public int OpenAreaId
        => Array.Find(
            FixedAreaFacilityData?.AfterObjects ?? [],
            static after => after.Type == FixedAreaFacilityAfterObjectType.AreaMoveSymbol)?.AfterObjectId
            ?? -1;

    protected override void OnBuild()
    {
        base.OnBuild();
        if (!isNpcCalled && npcLocator is not null)
            InitNpc(npcLocator).Forget();
    }

    async Task InitNpc(Transform place)
    {
        isNpcCalled = true;
        npc = await UniqueNPC.Post(npcId, place, DestroyToken);
        npc?.FixedAreaFacilityTargetControl = this;
    }

    protected override void OnRelease()
    {
        ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(npc, isDestroy: true);
        base.OnRelease();
    }

    public override void OnRepair()
    {
        base.OnRepair();
        TellNewArea();
        ShowStoryAndNextArrow().Forget();
    }

    /// <summary>Whoever has sailed on it knows what it is.</summary>
    public override bool ShowMissedRepair()
    {
        if (hasBegunStory || FieldManager.I.IsArrivedArea(OpenAreaId)
            || ServiceLocator<ITutorials>.Instance?.IsReadFeatureTutorial(FeatureTutorialType.FerryStory) != false)
            return false;
        TellNewArea();
        ShowStoryAndNextArrow().Forget();
        return true;
    }

    /// <summary>New is where the player hasn't been. The boat sails there many times.</summary>
    void TellNewArea()
    {
        if (!FieldManager.I.IsArrivedArea(OpenAreaId) && ServerDataManager.I.UserArea.GetAll().Any(area => area.AreaId == OpenAreaId))
            FieldManager.I.SetNewOpenAreaID(OpenAreaId);
    }

    /// <summary>Nothing else is more important now.</summary>
    async Task ShowStoryAndNextArrow()
    {
        hasBegunStory = true;
        GameUI.I.PopupController.EnablePopupClick = false;
        try
        {
            if (storyTemplatePathes.Length > 0)
                await TellStory();
            await WaitForOthers();
            using var hold = CommonUI.KeepTouchesOff();
            FieldManager.I.SetClearAreaID(FieldManager.I.CurrentArea!.AreaId);
            await CameraManager.I.Control.MoveLookAtAndDistance(CachedTransform.Position, LookDistance, LookDuration, autoXRotation: true);
            arrowWorldIcon = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.ArrowIcon, new UIArrowWorldIcon.Data(
                CachedTransform.Position + new Vector3(0, GetFullBounds().Size.Y, 0), ForceShow: true)) as UIArrowWorldIcon;
            await CommonUI.I.Stacker.Open<UIShieldWithRectHole>(UIShieldWithRectHole.AssetPath, new UIShieldWithRectHole.Param
            {
                HoleTargetObject = this,
                HoleOffset = HoleOffset,
                OnTap = () => LeaveThroughHole().Forget(),
            });
            ServiceLocator<ITutorials>.Instance?.ReadFeatureTutorial(FeatureTutorialType.FerryStory);
        }
        finally
        {
            if (GameUI.IsValid)
                GameUI.I.PopupController.EnablePopupClick = true;
        }
    }

    async Task TellStory()
    {
        var isOver = false;
        using (CommonUI.KeepTouchesOff())
            await Wait.Seconds(StoryAfter, DestroyToken);
        // A new level waits for the player's tap.
        await WaitForOthers();
        using (CommonUI.KeepTouchesOff())
            await GameUI.I.Stacker.Open<UIStoryDialog>(
                UIStoryDialog.AssetPath, new UIStoryDialog.Param(storyTemplatePathes, () => isOver = true));
        await Wait.Until(() => isOver, DestroyToken);
    }

    /// <summary>
    /// The star of the repair and a new level have their moment first. One thing may follow the other, so it takes two frames
    /// of quiet.
    /// </summary>
    async Task WaitForOthers()
    {
        do
        {
            await Wait.Until(static () => IsQuiet, DestroyToken);
            await Wait.NextFrame();
            await Wait.NextFrame();
        }
        while (!IsQuiet);
    }

    static bool IsQuiet => GameManager.I.IsGameTop && CommonUI.I.Stacker.IsEmpty
        && GameUI.I.Top is { UIExp.IsLevelUpDirection: false, ItemInventory.HasMovingCollectIcon: false };

    /// <summary>Once the hole has gone, since a closing screen keeps taps off.</summary>
    async Task LeaveThroughHole()
    {
        await CommonUI.I.Stacker.Pop();
        await Wait.Until(static () => !CommonUI.I.Shield.IsFilled, DestroyToken);
        OnTapAction();
    }

    protected override void OnTapAction() => Leave().Forget();

    /// <summary>There is no house to look into: whoever is led here sails.</summary>
    public override void OpenFacilityTarget(bool isPlaySE) => OnTapAction();

    public override void OnTapChara()
    {
        if (CanTransition)
            OnTapAction();
        else
            FacilityManager.I.GetFixedAreaFacilityPlanning(fixedAreaFacilityId)?.OnTapChara();
    }

    async Task Leave()
    {
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        arrowWorldIcon.OrNull()?.Close();
        arrowWorldIcon = null;
        TellNewArea();
        if (director.OrNull() is { } way && !FieldManager.I.IsArrivedArea(OpenAreaId))
            await PlayMoveAreaDirector(way);
        else
        {
            await Rock();
            UIOpen.OpenMapView(fixedAreaFacilityId);
        }
    }

    Task PlayMoveAreaDirector(MoveAreaDirector way) => way.Play(() => UIOpen.OpenMapView(fixedAreaFacilityId));

    /// <summary>Over to one side, to the other, and still again.</summary>
    async Task Rock()
    {
        if (vessel is null)
            return;
        using var hold = CommonUI.KeepTouchesOff();
        var rest = vessel.LocalEuler;
        await Tweens.FromTo(0f, 1f, RockDuration, share => vessel.LocalEuler = rest with
        {
            Z = rest.Z + RockAngle * MathF.Sin(share * MathF.Tau) * (1f - share),
        }).EndWith(DestroyToken);
    }
}

/// <summary>The way sets off, and the camera looks after it until the clouds close.</summary>
public sealed class MoveAreaDirector : Component
{
    const float LookDuration = 0.8f, CloudsAfter = 2.2f, Duration = 3.2f;

    /// <summary>What sets off, and how far it gets.</summary>
    public Transform vessel = null!;
    public Vector3 way = new(0, 0, 9);

    /// <param name="onStartTransition">Called when the clouds may close.</param>
    public async Task Play(Action onStartTransition)
    {
        using var hold = CommonUI.KeepTouchesOff();
        using var control = CameraManager.I.Control.StopControl();
        var (from, isTold, charas) = (vessel.LocalPosition, false, ServiceLocator<ICharaManager>.Instance);
        var (hud, markers) = (ServiceLocator<IGameHud>.Instance, GameUI.I.WorldSpaceUI);
        hud?.ChangeVisible(TransitionAnchor.None);
        markers.IsForceIgnore = true;
        // They are on board.
        charas?.HideAllMewkin(static mewkin => mewkin is UniqueNPC);
        try
        {
            _ = CameraManager.I.Control.MoveLookAtAndDistance(vessel.Position, 20f, LookDuration, autoXRotation: true);
            await Wait.Seconds(LookDuration, DestroyToken);
            await Tweens.FromTo(0f, 1f, Duration, share =>
            {
                vessel.LocalPosition = from + way * share + new Vector3(0, MathF.Sin(share * 14f) * 0.06f, 0);
                if (isTold || share * Duration < CloudsAfter)
                    return;
                isTold = true;
                onStartTransition();
            }).Ease(Ease.InQuad).EndWith(DestroyToken);
        }
        finally
        {
            if (vessel.IsAlive())
                vessel.LocalPosition = from;
            charas?.ShowAllMewkin();
            markers.OrNull()?.IsForceIgnore = false;
            // From the map on, that hides the main screen and brings it back.
            if (!isTold)
                hud?.ChangeVisible(TransitionAnchor.All);
        }
    }
}
