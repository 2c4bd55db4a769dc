using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The broken way to the next island. It costs tickets as well.</summary>
public sealed class MoveAreaPlanningControl : FixedAreaFacilityPlaningBase
{
    public override FacilityType Type => FacilityType.MoveArea;
    public override string BuildUIAssetPath => UIFixedAreaFacilityRepairTop.MoveAreaAssetPath;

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
    public bool HasTokens => FixedAreaFacilityData is { } data && ServerDataManager.I.UserToken.GetSum((TokenType)data.TokenType) >= data.TokenAmount;
}

/// <summary>The way to the next island. At first it waits for the player's tap; then it is off, and the map opens.</summary>
public sealed class MoveAreaTargetControl : FixedAreaFacilityTargetControl
{
    /// <summary>How it leaves, if it can be seen to.</summary>
    public MoveAreaDirector? director;

    UIArrowWorldIcon? arrowWorldIcon;

    public override FacilityType Type => FacilityType.MoveArea;

    public int OpenAreaId => Array.Find(FixedAreaFacilityData?.AfterObjects ?? [], static after => after.Type == FixedAreaFacilityAfterObjectType.AreaMoveSymbol)?.AfterObjectId ?? -1;

    public override void OnRepair()
    {
        base.OnRepair();
        TellNewArea();
        ShowNextArrow().Forget();
    }

    void TellNewArea()
    {
        if (ServerDataManager.I.UserArea.GetAll().Any(area => area.AreaId == OpenAreaId))
            FieldManager.I.SetNewOpenAreaID(OpenAreaId);
    }

    /// <summary>Nothing else is more important now.</summary>
    async Task ShowNextArrow()
    {
        await Wait.Until(static () => GameManager.I.IsGameTop && CommonUI.I.Stacker.IsEmpty, DestroyToken);
        arrowWorldIcon = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.ArrowIcon, new UIArrowWorldIcon.Data(CachedTransform.Position + new Vector3(0, GetFullBounds().Size.Y, 0), ForceShow: false)) as UIArrowWorldIcon;
        FieldManager.I.SetClearAreaID(FieldManager.I.CurrentArea!.AreaId);
    }

    protected override void OnTapAction() => Leave().Forget();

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
            await way.Play(() => UIOpen.OpenMapView(fixedAreaFacilityId));
        else
            UIOpen.OpenMapView(fixedAreaFacilityId);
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
        var (from, isTold) = (vessel.LocalPosition, false);
        _ = CameraManager.I.Control.MoveLookAtAndDistance(vessel.Position, 20f, LookDuration, autoXRotation: true);
        await Wait.Seconds(LookDuration, DestroyToken);
        try
        {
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
        }
    }
}
