/*
 * Runs the building site shown while a place is levelled up, driven step by step by LevelUpMode.
 * Create loads it far below the ground, SetupPosition puts it beside the house and starts the
 * builder's entrance, and from then on taps may be answered. When the level is paid for, the heap
 * is hidden, the build motion plays, PlayEffectSequence starts the dust and glow, and PackUp
 * shrinks the site. Remove must still follow, since PackUp leaves the object itself alive. The
 * motions share one cancellation source, so starting one ends the one before.
 */
using Engine.Physics;
using Mewkin2.Net;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>The little site beside a house that is to rise: a builder with a hammer, and the heap of what the player throws.</summary>
public sealed class LevelupBuildObject : Component
{
    public const string AssetPath = "assign/ui_assign_leveup_obj", SettingPath = "assign/facility_gradeup_setting";

    /// <summary>What the builder does, in the order of <see cref="MewkinSequencePaths"/>.</summary>
    public enum AnimationType { Appear = 0, Wait = 1, BuildStart = 2, Build = 3, Tap01 = 4, Tap02 = 5 }

    public static readonly string[] MewkinSequencePaths =
    [
        "chara/seq_mk_building_reserve_appear", "chara/seq_mk_building_wait", "chara/seq_mk_building_start",
        "chara/seq_mk_building_reserve", "chara/seq_mk_building_tap_01", "chara/seq_mk_building_tap_02",
    ];

    const float CameraOffsetDistance = 2.2f, AimStartDuration = 0.3f, PackTime = 0.3f, TapReach = 100f;

    /// <summary>
    /// Directions in the house's own frame, turned by its rotation before use; on a tie the earlier
    /// one wins.
    /// </summary>
    static readonly Vector3[] sides = [Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitX, -Vector3.UnitZ];
    static readonly Vector3 outOfSight = new(0, -200, 0);

    public CarriedMaterials carryObject = null!;

    /// <summary>Where the builder stands.</summary>
    public Transform mewkinPos = null!;
    public HoldObject? hammerObject;

    /// <summary>How far from the house, by its size.</summary>
    public float PositionOffsetS = CameraOffsetDistance, PositionOffsetM = CameraOffsetDistance, PositionOffsetL = CameraOffsetDistance;

    /// <summary>
    /// Indexed by the number of AnimationType, so the enum and the path list must change together;
    /// an entry is null where no motion was found.
    /// </summary>
    Sequence?[] mewkinAnimSequences = [];
    FacilityControlBase facility = null!;
    CancellationTokenSource? mewkinAnimCancellation;
    /// <summary>
    /// Stays false until the entrance is over, so that a tap can't cut it short.
    /// </summary>
    bool isTapEnable;

    [field: NotSaved] public FacilityLevelupSetting Setting { get; private set; } = null!;
    [field: NotSaved] public MewkinBase? BuildingMewkin { get; private set; }

    public Vector3 CarryPosition => carryObject.Transform.Position;

    /// <summary>Comes into being out of sight, with its builder.</summary>
    /// <param name="facility">What is to rise.</param>
    public static async Task<LevelupBuildObject> Create(FacilityControlBase facility, CancellationToken token)
    {
        var content = ServiceLocator<IContentLoader>.Instance;
        var template = await content.LoadAsync<Template>(AssetPath);
        token.ThrowIfCancellationRequested();
        var site = template.Instantiate<LevelupBuildObject>(FacilityManager.I.CachedTransform);
        // Until it is returned, nobody else holds the site, so a failure or a cancelled wait has
        // to remove it here, along with a builder already fetched.
        try
        {
            site.Transform.Position = outOfSight;
            await site.Init(facility, content);
            token.ThrowIfCancellationRequested();
            return site;
        }
        catch
        {
            site.Remove();
            throw;
        }
    }

    async Task Init(FacilityControlBase facility, IContentLoader content)
    {
        this.facility = facility;
        Setting = await content.LoadAsync<FacilityLevelupSetting>(SettingPath);
        // A motion that can't be had is left out; nobody waits for it.
        mewkinAnimSequences = await Task.WhenAll(MewkinSequencePaths.Select(async path => await content.FindAsync<Sequence>(path)));
        BuildingMewkin = await SiteBuilder.Fetch(this, SiteBuilder.CarpenterId);
        if (hammerObject is not null)
            BuildingMewkin?.HoldObject(hammerObject, CharaBase.JointType.RightGrip);
        carryObject.InitCarry();
    }

    /// <summary>Takes its place on the side of the house that the camera sees best.</summary>
    /// <param name="pos">The middle of the house.</param>
    public void SetupPosition(Vector3 pos)
    {
        // A place with a given spot for the worker uses that position and rotation as they are;
        // side and distance are worked out only for the others.
        if ((facility as IFixedAreaFacilityTarget)?.LevelUpWorkerPosition.OrNull() is { } given)
            (Transform.Position, Transform.Rotation) = (given.Position, given.Rotation);
        else
        {
            var side = Vector3.Transform(ChooseSide(), facility.CachedTransform.Rotation);
            Transform.Position = pos + side * GetDistance();
            Transform.LocalRotation = Angles.LookAlong(side with { Y = 0 });
        }
        // The builder is placed separately from the site, standing at mewkinPos but facing the way
        // the site faces.
        if (BuildingMewkin.OrNull() is { } builder)
            (builder.CachedTransform.Position, builder.CachedTransform.Rotation) = (mewkinPos.Position, Transform.Rotation);
        carryObject.Owner.SetActive(true);
        // Not awaited, so the camera can move to the builder while it is still making its
        // entrance.
        Appear().Forget();
    }

    Vector3 ChooseSide()
    {
        // Compares bearings around the house as plain numbers and takes the smallest difference.
        // With the camera at 100 and the sides at 0, 90, 180 and 270, the differences are 100, 10,
        // 80 and 170, so the side at 90 is chosen.
        var camera = Bearing(CameraManager.I.Control.CachedTransform.Position);
        return sides.MinBy(side => Math.Abs(
            Bearing(facility.CachedTransform.Position + Vector3.Transform(side, facility.CachedTransform.Rotation)) - camera));
    }

    /// <summary>
    /// The height is dropped so that only the direction on the ground counts, and the turn is
    /// brought into 0 to 360: -90 becomes 270, while 90 becomes 450 and then 90 again.
    /// </summary>
    float Bearing(Vector3 point)
        => (Angles.ToEuler(Angles.LookAlong((point - facility.CachedTransform.Position) with { Y = 0 })).Y + 360f) % 360f;

    /// <summary>
    /// The house's own offset is added to the one for its size: 0.5 on a medium house with the
    /// default 2.2 gives 2.7. A place that isn't a FacilityControl, or has no data yet, gets 2.2
    /// alone.
    /// </summary>
    float GetDistance() => facility is FacilityControl { Data: not null } house
        ? house.LevelUpWorkerPositionOffset + house.FacilitySize switch
        {
            FacilitySize.S => PositionOffsetS,
            FacilitySize.M => PositionOffsetM,
            FacilitySize.L => PositionOffsetL,
            _ => CameraOffsetDistance,
        }
        : CameraOffsetDistance;

    async Task Appear()
    {
        await PlayMewkinAnimation(AnimationType.Appear);
        // The motion also returns when it is cut short, for instance by RemoveMewkin, so the
        // builder may be gone by now.
        if (BuildingMewkin.OrNull() is not { } builder)
            return;
        builder.Model.AimStart(new LookAtFeature.Data(CameraManager.I.Control.CachedTransform), AimStartDuration);
        isTapEnable = true;
        WaitForMaterials();
    }

    /// <summary>
    /// Starts the loop directly on the director instead of through PlayMewkinAnimation, because a
    /// loop has no end to wait for.
    /// </summary>
    void WaitForMaterials()
    {
        if (mewkinAnimSequences[(int)AnimationType.Wait] is { } wait)
            BuildingMewkin.OrNull()?.Director?.Play(wait, PlayerMode.Loop);
    }

    /// <summary>Ends with the motion, or when another one takes over.</summary>
    public async Task PlayMewkinAnimation(AnimationType type)
    {
        // The running motion is cancelled even if the new one is missing; in that case the method
        // returns at once and the caller simply goes on.
        mewkinAnimCancellation?.Cancel();
        var own = mewkinAnimCancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        if (BuildingMewkin.OrNull() is not { } builder || mewkinAnimSequences[(int)type] is not { } motion)
            return;
        try
        {
            await builder.PlaySequence(motion, adjustTime: 0.1f, token: own.Token);
        }
        catch (OperationCanceledException) when (!IsGone)
        {
            // It does something else now.
        }
    }

    /// <summary>A tap on the builder is answered.</summary>
    /// <returns>False when the player meant something else.</returns>
    public bool OnTapAction(Vector2 position)
    {
        // The ray reaches 100 units and tests the Default layer only. The collider may sit on a
        // child of the builder, hence the search through its parents.
        if (BuildingMewkin.OrNull() is not { } builder
            || !Cast.Ray(CameraManager.I.Main.ScreenPointToRay(position), TapReach, out var hit, 1 << LayerDefine.Default)
            || hit.Collider.Owner.FindInParents<CharaBase>(inactive: true) != builder)
            return false;
        if (isTapEnable)
            Answer().Forget();
        // A hit on the builder counts as handled even before it can answer; otherwise LevelUpMode
        // would take the tap for the way back.
        return true;
    }

    async Task Answer()
    {
        await PlayMewkinAnimation(GlobalRandom.Range(0, 2) == 0 ? AnimationType.Tap01 : AnimationType.Tap02);
        WaitForMaterials();
    }

    public void OnThrowItem(int itemId, bool isMax) => carryObject.AddCarryObj(itemId, isMax);
    public void ResetCarry() => carryObject.ResetCarry();
    /// <summary>
    /// Only hides the heap; SetupPosition is what shows it.
    /// </summary>
    public void RemoveCarry() => carryObject.Owner.SetActive(false);

    /// <summary>Dust flies, and the house shines. The bridge is out of sight by then: it has a show of its own.</summary>
    /// <returns>The dust.</returns>
    public ParticleEffect? PlayEffectSequence()
    {
        if (facility.Type != FacilityControlBase.FacilityType.Fishing)
            Shine();
        // Gives null when the effect isn't loaded, which the caller must accept. At places with a
        // fixed area the dust rises at the site, elsewhere at the house.
        return EffectManager.IsValid && EffectManager.I.IsLoaded(EffectId.DecoBuild)
            ? EffectManager.I.PlayOneShot(
                EffectId.DecoBuild, (facility is IFixedAreaFacilityTarget ? Transform : facility.CachedTransform).Position)
            : null;
    }

    void Shine()
    {
        // Glow and bloom are tied to the house's lifetime, not the site's, because the site may be
        // removed while they are still running.
        RimGlow.Play(facility.Owner.FindAll<Engine.Rendering.MeshRenderer>(), Setting.facilityRimSetting, facility.DestroyToken).Forget();
        if (CameraManager.I.GamePostEffect is { } look)
            StartChangeBloom(look, Setting.bloomCurve, facility.DestroyToken).Forget();
    }

    /// <summary>
    /// Time runs evenly from 0 to the curve's length, so its keys are read in seconds: with the
    /// default curve the bloom peaks at 0.3 after 0.4 s and is back at 0 after 1.2 s. The earlier
    /// weight is restored even if the house disappears midway.
    /// </summary>
    static async Task StartChangeBloom(GamePostEffectVolume look, Curve weight, CancellationToken token)
    {
        var before = look.BloomWeight;
        try
        {
            await Tweens.FromTo(0f, weight.Duration, weight.Duration, time => look.BloomWeight = weight.Evaluate(time))
                .Ease(Ease.Linear).EndWith(token);
        }
        finally
        {
            look.BloomWeight = before;
        }
    }

    /// <summary>
    /// May be called repeatedly, as PackUp, Remove, OnDestroy and LevelUpMode do: the motion is
    /// stopped first, and clearing the reference leaves later calls no builder to remove.
    /// </summary>
    public void RemoveMewkin()
    {
        mewkinAnimCancellation?.Cancel();
        if (BuildingMewkin.OrNull() is { } builder)
            SiteBuilder.Remove(builder);
        BuildingMewkin = null;
    }

    /// <summary>The work is done: the builder goes, and takes everything along.</summary>
    public void PackUp()
    {
        RemoveMewkin();
        // Not awaited; the shrunken site remains until Remove destroys it.
        Transform.ScaleTo(0f, PackTime).Ease(Ease.InBack).EndWith(this);
    }

    public void Remove()
    {
        RemoveMewkin();
        Owner.DestroyNow();
    }

    /// <summary>
    /// Covers a site destroyed without Remove, whose builder would otherwise not be handed to
    /// SiteBuilder for removal.
    /// </summary>
    protected override void OnDestroy() => RemoveMewkin();
}
