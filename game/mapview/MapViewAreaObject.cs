/*
 * Puts the islands on the map and handles taps on them. Init comes first: it takes the profile and
 * model, hooks up the colliders and remembers the materials' colours. Setup follows when the map
 * opens and brings marker, animator and look in line with IsLock. A tap goes from OnTapDown to
 * OnTapUp, which travels there through Go or, for a locked island, lets TryToOpen choose between
 * opening it, the purchase dialog and an alert.
 */
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The model of one island on the map.</summary>
public sealed class MapViewAreaObjectData : Component
{
    /// <summary>What hides the island while it is closed to the player.</summary>
    public SceneObject? capsule;
    public Animator objectAnimator = null!;
    public SceneObject? unlockObject, lockObject, plateObject;

    public SceneObject? Capsule => capsule;
    public Animator ObjectAnimator => objectAnimator;

    /// <summary>
    /// Hides the plate in both cases, so SetPlate has an effect only when called afterwards.
    /// </summary>
    public void ChangeLock(bool isLock)
    {
        unlockObject.SetActiveCheck(!isLock);
        lockObject.SetActiveCheck(isLock);
        plateObject.SetActiveCheck(false);
    }

    public void SetPlate() => plateObject.SetActiveCheck(true);
}

/// <summary>What lies flat on the water around an island.</summary>
public sealed class MapViewAreaObjectFlat : Component
{
    /// <summary>Each has a clip of that name.</summary>
    public enum AnimationType { Locked = 0, Unlock = 1, Unlocked = 2 }

    public ClipPlayer animator = null!;

    public void PlayAnimation(AnimationType type) => animator.Play($"{type}");
    public void StopAnimation() => animator.Stop();
}

/// <summary>One island of the map. It knows whether the player may go there, and a tap leads there, or tells what is missing.</summary>
public sealed partial class MapViewAreaObject : Component
{
    public static readonly Color TapDownColor = new(0.5f, 0.5f, 0.5f);

    const string AnimationKey_Lock = "IsLock",
        AnimationKey_Tap = "IsTap",
        AnimationKey_Unlock = "Unlock",
        AnimationKey_UnlockIdle = "Idle",
        AnimationKey_LockIdle = "IdleForLock";

    static readonly int AntiWater = Shader.Id("_AntiWater");

    public Transform areaObjectDataRoot = null!, dotRoot = null!, flatRoot = null!;

    /// <summary>From the island to each part of its marker.</summary>
    public Vector3 areaInfoOffset, lockIconOffset, unlockArrowOffset, alertOffset, clearOffset;

    /// <summary>
    /// Filled once in Init. Its keys also serve as the list of the island's materials, so those
    /// without a colour are in it too.
    /// </summary>
    readonly Dictionary<Material, Color> defaultColors = [];
    /// <summary>
    /// Only materials whose _AntiWater was 1 in Init; ChangeLook switches these and leaves the
    /// others alone.
    /// </summary>
    Material[] antiWaterMaterials = [];
    Renderer[] renderers = [];
    MapViewAreaObjectData data = null!;
    UIMapViewAreaObject? uiMapViewAreaObject;
    Action? onGoArea;

    [field: NotSaved] public MapViewAreaObjectProfile Profile { get; private set; } = null!;
    /// <summary>
    /// Tested by the handlers for tap down, leave and up. Setup sets it back to true each time.
    /// </summary>
    [field: NotSaved] public bool CanTap { get; set; } = true;

    /// <summary>The nearest marker lies on top.</summary>
    [field: NotSaved] public float DistanceToCamera { get; private set; }

    /// <summary>None when it couldn't be loaded.</summary>
    [field: NotSaved] public MapViewAreaObjectFlat? Flat { get; set; }

    public int AreaId => Profile.AreaID;
    public Area? AreaData => ServerDataManager.I.Area.Get(AreaId);
    /// <summary>
    /// Null as long as the player has no record of the area, which IsLock takes as closed.
    /// </summary>
    public UserArea? UserAreaData => ServerDataManager.I.UserArea.GetByAreaId(AreaId);
    public RectTransform? PinRoot => uiMapViewAreaObject?.PinRoot;

    /// <summary>Closed, or open and not shown to be so yet.</summary>
    public bool IsLock => UserAreaData is null || FieldManager.I.IsNewOpenArea(AreaId);

    /// <summary>The player has seen that everything great is done there.</summary>
    public bool IsClear => UserAreaData is { Cleared: true } && !FieldManager.I.IsClearArea(AreaId);

    static MapViewTransition Transition => GameUI.I.MapViewTransition;

    public void Init(MapViewAreaObjectProfile profile, MapViewAreaObjectData data)
    {
        (Profile, this.data, Transform.LocalPosition) = (profile, data, profile.InitPosition);
        // Inactive colliders are included because ChangeLock hides parts of the model, and these
        // must answer taps once they are shown.
        foreach (var collider in Owner.FindAll<Collider>(inactive: true))
        {
            var receiver = collider.Owner.GetOrAdd<TapEventReceiver>();
            receiver.SetOnTapDown(OnTapDown);
            receiver.SetOnTapLeave(OnTapLeave);
            receiver.SetOnTapUp(OnTapUp);
        }
        renderers = [.. Owner.FindAll<Renderer>()];
        // Must run before anything tints the materials, or the tint would be kept as the default.
        // A material without _Color gets a filler value that SetDefaultColor never writes back.
        foreach (var material in renderers.SelectMany(static renderer => renderer.Materials).OfType<Material>())
            defaultColors[material] = material.Has(ShaderPropertyId._Color) ? material.GetColor(ShaderPropertyId._Color) : default;
        antiWaterMaterials =
        [
            .. defaultColors.Keys.Where(static material => material.Has(AntiWater) && material.GetFloat(AntiWater) == 1f),
        ];
    }

    /// <summary>The map opens: it shows how things are now.</summary>
    public void Setup(UIMapViewAreaObject marker)
    {
        uiMapViewAreaObject = marker;
        UpdateUIMapAreaObject();
        UpdateDistance();
        // Read once, so that animator, model, capsule and flat part all show the same state.
        var isLock = IsLock;
        data.ObjectAnimator.SetBool(AnimationKey_Lock, isLock);
        // Goes straight to the idle state that fits the flag set above, without playing the
        // unlocking.
        data.ObjectAnimator.Play(isLock ? AnimationKey_LockIdle : AnimationKey_UnlockIdle);
        data.ObjectAnimator.Evaluate(0f);
        data.ChangeLock(isLock);
        CanTap = true;
        ChangeLook(isLock);
        Flat?.PlayAnimation(isLock ? MapViewAreaObjectFlat.AnimationType.Locked : MapViewAreaObjectFlat.AnimationType.Unlocked);
    }

    public void UpdateUIMapAreaObject()
    {
        var place = Transform.Position;
        // The values are worked out at the time of the call, so a later change of the area needs
        // another call. Without area data the next area counts as not newly opened.
        uiMapViewAreaObject?.Setup(new UIMapViewAreaObject.Param
        {
            AreaId = AreaId, TargetPos = place, AreaInfoOffset = areaInfoOffset, LockIconOffset = lockIconOffset,
            UnlockArrowOffset = unlockArrowOffset, AlertOffset = alertOffset, ClearOffset = clearOffset,
            PinOffset = Profile.ShipPositionOffset, NextDotPos = place + Profile.DeparturePointOffset, IsLock = IsLock, IsClear = IsClear,
            IsUnlockedNextArea = AreaData is { } area && FieldManager.I.IsNewOpenArea(area.NextAreaId), OnUnLockComplete = OnUnLockComplete,
        });
    }

    public void ChangeLook(bool isLock)
    {
        // Without a capsule the water materials are left alone as well.
        if (data.Capsule is not { } capsule)
            return;
        capsule.SetActiveCheck(isLock);
        foreach (var material in antiWaterMaterials)
            material.Set(AntiWater, isLock ? 1f : 0f);
    }

    /// <summary>
    /// Replaces the earlier action instead of adding to it; null removes it.
    /// </summary>
    public void SetOnGoArea(Action? action) => onGoArea = action;
    public void MoveShipToNextArea(Vector3 to, Sprite[] ship) => uiMapViewAreaObject?.MoveShipToNextArea(to, ship);

    /// <summary>Once a frame, the nearest island first.</summary>
    public void Tick() => uiMapViewAreaObject.OrNull()?.Tick();

    public void LateTick()
    {
        uiMapViewAreaObject.OrNull()?.LateTick();
        UpdateDistance();
    }

    /// <summary>
    /// Needs MapViewUIManager's camera. Setup calls it too, so that the distance is right before
    /// the first LateTick.
    /// </summary>
    void UpdateDistance() => DistanceToCamera = Vector3.Distance(Transform.Position, MapViewUIManager.I.Camera.Transform.Position);

    /// <summary>
    /// Replaces the colours instead of mixing them, and alpha is 1 whatever the argument says:
    /// TapDownColor makes a red material plain grey. SetDefaultColor brings the old ones back.
    /// </summary>
    public void SetColor(Color color)
    {
        foreach (var material in defaultColors.Keys)
            material.Set(ShaderPropertyId._Color, color with { A = 1f });
    }

    public void SetDefaultColor()
    {
        foreach (var (material, color) in defaultColors)
            if (material.Has(ShaderPropertyId._Color))
                material.Set(ShaderPropertyId._Color, color);
    }

    void OnTapDown()
    {
        if (!CanTap)
            return;
        SetColor(TapDownColor);
        data.ObjectAnimator.SetTrigger(AnimationKey_Tap);
        MapViewUIManager.PlayEffect(EffectId.MapView_TapAreaObject, Transform);
        SoundEffects.Play(SE_ID.OCEANMAP_TAP_ISLAND);
    }

    void OnTapLeave()
    {
        if (CanTap)
            SetDefaultColor();
    }

    public void OnTapUp()
    {
        // Open also calls this, and waits for the shield to clear first, because the tap would be
        // lost here.
        if (!CanTap || CommonUI.I.Shield.IsFilled)
            return;
        if (IsLock)
            TryToOpen();
        else
            Go();
    }

    void TryToOpen()
    {
        // The player has the area but hasn't arrived there yet, so only the opening is left to do.
        if (UserAreaData is not null && !FieldManager.I.IsArrivedArea(AreaId))
            MapViewUIManager.I.StartOpenArea(AreaId);
        else if (AreaData is { } area && ServerDataManager.I.Time.CurrentUnixTime >= area.PlayStartAt)
            OpenBuyAreaObjectConfirm();
        else
            uiMapViewAreaObject?.OpenAlertWindow(Text(TextIdGame.OceanMap_NotAreaData_Message));
    }

    void Go()
    {
        // On the island where the player already is, the map just closes; there is no journey.
        if (FieldManager.I.CurrentArea?.AreaId == AreaId)
            Transition.EndMapView();
        else
            Transition.MoveEndMapView(AreaId).Forget();
        // Called in both cases, and without waiting for the journey to end.
        onGoArea?.Invoke();
    }

    /// <summary>Tells what comes before.</summary>
    public void OpenBuyAreaObjectConfirm()
        => GameUI.I.Stacker.Open<UIMapViewPurchaseConfirmDialog>(UIMapViewPurchaseConfirmDialog.AssetPath, new UIMapViewPurchaseConfirmDialog.Param
        {
            AreaId = AreaId, PrevAreaId = Profile.PrevAreaId, MewkinSprites = Profile.MewkinSprites, MovieData = AreaData?.Movie ?? [],
            ButtonText = Text(TextIdGame.Dialog_PurchaseMapConfirmDialog_Button),
        }).Forget();
}
