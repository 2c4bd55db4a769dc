using ViewModeType = Mewkin2.FacilityViewScene.ViewModeType;

namespace Mewkin2;

/// <summary>
/// Looks down on a field or a barn from as far as before, with room beside it for the
/// tray. When it ends, the camera goes back to where it was.
/// </summary>
public sealed class CameraControlStateFacilityProductionView : CameraControlStateFacilityBase
{
    public sealed class Param : ParamBase
    {
        public FacilityProductionControl Target = null!;

        /// <summary>What of it is looked at; none for all of it.</summary>
        public Transform? Cell;

        /// <summary>For facilities whose screen says nothing.</summary>
        public Vector3? BaseOffset;

        /// <summary>Called before the camera leaves.</summary>
        public Action? OnFinish;
    }

    const float DefaultCameraAngleX = 30f, LookPitch = 20f, BaseMinDistance = 4f, FacilityDistance = 8f;

    /// <summary>How long the tray may take until the camera goes without it.</summary>
    const float Patience = 3f;

    int entry;

    Param Request => (Param)Parameter!;
    FacilityProductionControl Target => Request.Target;

    public override Vector3? FixedOffset { get; set; }

    public override bool IsCalcPostEffectDistanceRateUseThisProfile => true;
    public override float MinDistance => CurrentViewModeType == ViewModeType.ViewMode ? View.MinDistanceForViewMode : Profile.MinDistance;
    public override float MaxDistance => CurrentViewModeType == ViewModeType.ViewMode ? View.MaxDistanceForViewMode : Profile.MaxDistance;
    public override float MinRotationX
        => CurrentViewModeType == ViewModeType.ViewMode ? Owner.FacilityViewMinRotationX : Profile.MinRotationX;
    public override float MaxRotationX
        => CurrentViewModeType == ViewModeType.ViewMode ? Owner.FacilityViewMaxRotationX : Profile.MaxRotationX;
    public override float MinRotationY => Profile.MinRotationY + View.CameraRotateY(FieldManager.I.CurrentArea?.AreaId ?? 0);
    public override float MaxRotationY => Profile.MaxRotationY + View.CameraRotateY(FieldManager.I.CurrentArea?.AreaId ?? 0);

    /// <summary>All cells are clear while the player plants; only around the workers it blurs.</summary>
    protected override bool? IsBlurredFor(ViewModeType mode) => mode switch
    {
        ViewModeType.Default => false,
        ViewModeType.ViewMode or ViewModeType.AssignView or ViewModeType.ReserveBuild => true,
        _ => null,
    };

    float Pitch
        => (Profile as CameraControlProfileFarmlandView)?.ProductingCameraRotateX is > 0f and var pitch ? pitch : DefaultCameraAngleX;
    float Bounds => 2f * Math.Max(Target.ViewExtents.X, Target.ViewExtents.Z);
    Vector3 Middle => (Request.Cell.OrNull() ?? Target.CachedTransform).Position;

    public override void Start()
    {
        base.Start();
        (FixedOffset, IsZooming) = (null, true);
        Zoom(++entry).Forget();
    }

    async Task Zoom(int number)
    {
        using var hold = CommonUI.KeepTouchesOff();
        var until = Clock.UnscaledNow + Patience;
        await Wait.Until(
            () => number != entry || Clock.UnscaledNow > until || GameUI.I.Stacker.Peek is IProductionScreen { IsExistUsePalletData: true },
            CameraManager.I.DestroyToken);
        if (number != entry || !Target.IsAlive())
            return;
        Focus(isIn: true);
        await Look(ViewModeType.Default, zoomInTime);
        (IsZooming, CurrentViewModeType) = (false, ViewModeType.Default);
        Target.OrNull()?.CanShowAssignMewkin = true;
    }

    async Task Look(ViewModeType mode, float duration)
    {
        var isFar = mode is ViewModeType.ViewMode or ViewModeType.AssignView;
        var pitch = isFar ? LookPitch : Pitch;
        var distance = mode switch
        {
            ViewModeType.ViewMode => Math.Max(View.MinDistanceForViewMode, Bounds + BaseMinDistance),
            ViewModeType.AssignView => Bounds + FacilityDistance,
            _ => Math.Clamp(prevDistance, Profile.MinDistance, FarthestLook),
        };
        var aside = AsideOf(mode) * distance;
        // Whoever sows needs the other plots, too; whoever works there stands on the chosen one.
        var lookAt = GetLookAt(pitch, aside, reach: mode == ViewModeType.Default ? 2f * aside : 0f);
        ListenBeside(lookAt - Middle);
        if (Owner.MoveLookAtAndDistanceAndRotate(lookAt, distance, pitch, prevRotationY, duration, zoomInEase) is { } journey)
            await journey;
    }

    /// <summary>A window wider than high would show little of the bridge, and much of the sea.</summary>
    float FarthestLook
        => Target.Type == FacilityControlBase.FacilityType.Fishing && Display.IsWide ? Profile.ZoomInDistance : Profile.MaxDistance;

    /// <summary>Beside a bridge there is more than the tray.</summary>
    float AsideOf(ViewModeType mode) => Target.Type == FacilityControlBase.FacilityType.Fishing ? 0f : AsideFor(mode);

    Vector3 GetLookAt(float pitch, float aside, float reach)
    {
        var turn = Angles.FromEuler(0f, prevRotationY, 0f);
        if (FixedOffset is { } offset)
            return Middle + Vector3.Transform(offset + new Vector3(aside, 0f, 0f), turn);
        if (aside > 0f)
            return MiddleOfPlots(reach) + Vector3.Transform(new Vector3(aside, 0f, 0f), turn);
        var shift = GameUI.I.Stacker.GetUppermost<IProductionScreen>()?.BaseOffset
            ?? new Vector2(Request.BaseOffset?.X ?? 0f, Request.BaseOffset?.Y ?? 0f);
        // On the ground, up on the screen is away from the camera.
        var away = shift.Y / MathF.Max(0.3f, MathF.Sin(pitch * Angles.ToRadians));
        return Middle + Vector3.Transform(new Vector3(shift.X, 0f, away), turn);
    }

    /// <summary>Of those that find room beside the tray together with the chosen one. Animals have theirs in common.</summary>
    Vector3 MiddleOfPlots(float reach)
    {
        var chosen = Middle;
        var (min, max) = (chosen, chosen);
        foreach (var plot in Target is GridManager field ? field.Grids : [])
            if (plot.CachedTransform.Position is var place && Vector3.Distance(place, chosen) <= reach)
                (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        return (min + max) / 2f;
    }

    /// <summary>The player goes on to another cell.</summary>
    public void UpdateTarget(Transform cell)
    {
        Request.Cell = cell;
        MoveAndLook(null, ViewModeType.Default, isSkip: false);
    }

    public override void MoveAndLook(Action? onComplete, ViewModeType nextViewModeType, bool isSkip)
        => Move(onComplete, nextViewModeType, isSkip).Forget();

    async Task Move(Action? onComplete, ViewModeType next, bool isSkip)
    {
        Hold();
        BlurFor(next);
        await Look(next, isSkip ? 0.01f : zoomInTime);
        CurrentViewModeType = next;
        onComplete?.Invoke();
        Owner.IsDragToRotation = next == ViewModeType.ViewMode;
        if (next != ViewModeType.ViewMode)
            return;
        Owner.RotationEulerY = prevRotationY;
        Release();
    }

    public override void Finish()
    {
        entry++;
        Hold();
        (Owner.IsDragToRotation, IsZooming) = (false, false);
        if (IsNeedFinishZoomOut)
            CameraZoomOut(Request).Forget();
        else
            StayHere(Request.OnFinish);
    }

    async Task CameraZoomOut(Param request)
    {
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            request.OnFinish?.Invoke();
            await CameraZoomOut();
        }
        finally
        {
            Leave();
        }
    }
}
