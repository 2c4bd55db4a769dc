/*
 * Runs a large obstacle that is cleared like a building site. SetWasteland gives it its record,
 * without which OnBuildEditParam does nothing; that method then enters it in a park, and
 * OnClosePath bars its cells. UpdateDismantling checks whether another wasteland has to go first
 * and, if not, shows the board, calls the builder and has the fence put up. A tap leads to the
 * build screen or to the wasteland in the way, and a completed screen leads from OnCloseUIScene to
 * Removal. Two flags, isStartDirection and isStartRemoval, keep these steps from starting again.
 */
using System.Globalization;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// Something large that bars a piece of land: a building site in reverse. A builder waits
/// beside it until the player brings what clearing it takes.
/// </summary>
public partial class Wasteland : FacilityPlaningBase, IWasteland
{
    /// <summary>A decoration that stands around it for as long as it can be cleared.</summary>
    [Serializable]
    public sealed class NotPutAreaData
    {
        public int ParkId;
        public Vector2Int Position;
        public int PutDecoId;
    }

    const int Unknown = -1;
    const float StirTime = 1.2f;

    /// <summary>It follows the tints of taps also while something else is in the way.</summary>
    public bool isAlwaysChangeColor;

    /// <summary>Says that somebody means to clear it.</summary>
    public SceneObject? boardObject;

    /// <summary>Where experience comes from, and where it shines at the end.</summary>
    public Transform? effectRoot;

    /// <inheritdoc cref="IPlanningControl.CameraOffset"/>
    public Vector3 cameraOffset;

    public NotPutAreaData[] notPutAreaDataList = [];

    /// <summary>
    /// Filled by FenceOff as each decoration is built, and emptied by RemoveFence, which stocks
    /// them.
    /// </summary>
    List<DecoControl> notPutAreaDecoList = [];
    UniqueWasteland? uniqueWasteland;
    ParkControl? park;
    Tween? stirring;
    int assetPrefixId = Unknown;
    /// <summary>
    /// The first is set while the server is asked and stays set once it agrees; the second is set
    /// when Removal begins.
    /// </summary>
    bool isStartDirection, isStartRemoval;

    [field: NotSaved] public DismantlingObject? DismantlingObject { get; private set; }

    /// <summary>Nothing else has to go first.</summary>
    [field: NotSaved] public bool EnableDismantling { get; private set; } = true;

    public SceneObject Object => Owner;
    public bool NeedExecute => !isStartRemoval;
    public IPlanningData? GetPlanningData() => PlanningData;
    public string GetDispName() => DismantlingObject?.Name ?? "";

    public override string BuildUIAssetPath => UIWasteland.AssetPath;
    public override Vector3 CameraOffset => cameraOffset;
    public override IPlanningData? PlanningData => DismantlingObject;
    public override bool CompletePlanEndApi => true;
    public override int MaxSlot => 0;
    public override bool CanOverride => false;
    protected override bool IsEditable => false;
    protected override bool IsUseMewkinWaitPoints => false;
    protected override bool IsVanish => isVanish;
    protected override bool CanCreateBuildingMewkin => false;
    protected override bool IsEnabelChangeColor => (EnableDismantling || isAlwaysChangeColor) && base.IsEnabelChangeColor;
    protected override List<Transform>? GetOptionalModelRoots()
        => boardObject is null ? base.GetOptionalModelRoots() : [boardObject.Transform];

    /// <summary>
    /// Parsed on first use and then kept: "0042" gives 42. Only plain digits are accepted; with any
    /// other name, or before the record is set, it stays at Unknown and is tried again next time.
    /// UniqueWasteland.Init finds its wasteland by this number.
    /// </summary>
    public override int AssetPrefixId
        => assetPrefixId == Unknown
            && int.TryParse(DismantlingObject?.AssetName, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? assetPrefixId = number
            : assetPrefixId;

    public void SetWasteland(IWastelandData? data)
    {
        DismantlingObject = data as DismantlingObject;
        PositionInfo = data?.GetPositionInfo();
    }

    /// <summary>Scenery that takes part in whatever happens here.</summary>
    public void SetUniqueWasteland(UniqueWasteland scenery) => uniqueWasteland = scenery;

    protected override void OnInit()
    {
        base.OnInit();
        // With this fallback RemovalDirection can rely on effectRoot being set.
        effectRoot ??= CachedTransform;
        boardObject?.SetActive(false);
    }

    /// <summary>It stands in its park, unless it has a place of its own.</summary>
    protected override void OnBuildEditParam()
    {
        if (DismantlingObject is not { PositionInfo: { } place } record || FieldManager.Here is not { } area)
            return;
        // An unknown park number falls back to the area's first park. The field is set even for a
        // record with UseUniquePos, so its cells can still be closed and opened although it gets
        // no EditParam and isn't added to the park.
        park = area.GetPark(place.ParkId) ?? area.GetParkAll().FirstOrDefault();
        if (park is null || record.UseUniquePos)
            return;
        EditParam = new GridObjectEditParam(record.ObjectSize?.ToCells() ?? DecoControl.SmallestSize);
        EditParam.SetUp(this, park, place.Point, place.Direction);
        park.Add(this);
    }

    protected override void OnClosePath()
    {
        // Closed one by one, as the cells needn't form a rectangle: three cells in an L make three
        // calls of size 1 by 1. They are closed in this object's name, by which OpenGrid frees
        // them in one call.
        foreach (var cell in DismantlingObject?.UsePositionInfos ?? [])
            park?.Grid.Close(this, cell.Point, new Vector2Int(1, 1));
    }

    protected override void OnOpenPath() => OpenGrid();

    /// <summary>Its cells are free.</summary>
    public void OpenGrid() => park.OrNull()?.Grid.Open(this);

    /// <summary>
    /// The scenery can be gone before this object is, as LargeRock destroys itself when its river
    /// opens.
    /// </summary>
    protected override void OnSetColor(Color color) => uniqueWasteland.OrNull()?.OnSetColor(color);
    protected override void OnSetDefaultColor() => uniqueWasteland.OrNull()?.OnSetDefaultColor();

    /// <summary>Looks whether it is its turn by now.</summary>
    public void UpdateDismantling()
    {
        EnableDismantling = CheckEnableDismantling();
        if (!EnableDismantling)
            return;
        boardObject?.SetActive(true);
        // May run many times; these checks keep a second builder from being requested, and any
        // from being called once the removal has begun.
        if (!Builder.IsRequested && !isStartRemoval)
            InitBuildingMewkin().Forget();
    }

    /// <summary>What is to be cleared before this.</summary>
    Wasteland? FindPrevious() => DismantlingObject?.PreviousUserAreaPositionIds is { Length: > 0 } before
        ? FieldManager.Here?.GetWastelands().OfType<Wasteland>().FirstOrDefault(
            other => before.Contains(other.DismantlingObject?.PositionInfo?.UserAreaPositionId))
        : null;

    /// <summary>
    /// Having no predecessors, having none left standing and having no current field all give null,
    /// and so count as free.
    /// </summary>
    bool CheckEnableDismantling() => FindPrevious() is null;

    /// <summary>Tells whoever touched something that can't be cleared before this, and stirs, so that the player finds it.</summary>
    public void AskToBeFirst(ObjectBase touched)
    {
        touched.OpenHintWindow(Text(TextIdWasteland.PreviousDismantlingAlert, DismantlingObject?.Name));
        // Completing the old tween brings the scale back to rest before it is read below. Read in
        // mid-stretch, it would become the new rest, and repeated taps would deform the model.
        stirring?.Kill(complete: true);
        var rest = CachedTransform.LocalScale;
        stirring = Tweens.FromTo(0f, 1f, StirTime, share =>
        {
            // Three full swings that fade out. At a share of 1/12 the sine is 1, so stretch is
            // 0.16 * 11/12, about 0.147: the height grows to 1.147 and the width shrinks to 0.853.
            // At a share of 1 the factor is 0 and the scale is exactly rest again.
            var stretch = 0.16f * MathF.Sin(share * 3f * MathF.Tau) * (1f - share);
            CachedTransform.LocalScale = rest * new Vector3(1f - stretch, 1f + stretch, 1f - stretch);
        }).EndWith(this);
    }

    protected override async Task InitBuildingMewkin()
    {
        await base.InitBuildingMewkin();
        // The object may have been removed during the wait; a fence built then would have nothing
        // to stand around.
        if (!this.IsAlive())
            return;
        UpdateCanBuildingIcon();
        await FenceOff();
    }

    /// <summary>What the builders have put up around it.</summary>
    async Task FenceOff()
    {
        // Built one after another; entries whose park isn't in the current field are passed over.
        foreach (var wanted in notPutAreaDataList)
            if (FieldManager.Here?.GetPark(wanted.ParkId) is { } place)
                await place.BuildDeco(
                    new DecoPosition(wanted.PutDecoId, wanted.Position, DecoManager.DirectionType.Forward, wanted.ParkId), deco =>
                    {
                        // Decorations with this flag stay visible, but their box colliders,
                        // inactive ones included, lose all extent.
                        if (deco.isNonInstallableAreaDeco)
                            foreach (var box in deco.Owner.FindAll<Engine.Physics.BoxCollider>(inactive: true))
                                box.Size = Vector3.Zero;
                        notPutAreaDecoList.Add(deco);
                    });
    }

    int AreaLevel => ServerDataManager.I.UserArea.GetByAreaId(DismantlingObject?.AreaId ?? 0)?.Level ?? 0;

    /// <summary>
    /// Without a record the required level is null, and a comparison with null is false, so nothing
    /// can be built. An unknown area counts as level 0.
    /// </summary>
    public override bool CanBuilding
        => Builder.IsRequested && !isStartRemoval && AreaLevel >= DismantlingObject?.RequiredUserLevel && base.CanBuilding;

    public override void UpdateCanBuildingIcon()
    {
        // There is no icon to update until the builder has come.
        if (Mewkin is not null)
            base.UpdateCanBuildingIcon();
    }

    /// <summary>The carpenter leads here too, also when the player only watches it.</summary>
    protected override bool IsEnableOnTap
        => base.IsEnableOnTap && !TapLog.Refuses(ServiceLocator<IFieldCamera>.Instance?.IsCharaViewMode == true)
            && !TapLog.Refuses(Mewkin is null && EnableDismantling);

    protected override void OnTapAction()
    {
        if (TapLog.Refuses(isStartDirection) || !IsEnableOnTap
            || TapLog.Refuses(ServiceLocator<ITutorials>.Instance is { IsTutorial: true })
            || TapLog.Refuses(UserUnlockedGameFeature.IsLocked(GameFeature.Carpenter)))
            return;
        // IsEnableOnTap lets a tap through without a builder only while EnableDismantling is
        // false, which is how a blocked wasteland gets here. The hint opens at the touched one,
        // and the one in the way stirs.
        if (FindPrevious() is { } previous)
        {
            previous.AskToBeFirst(this);
            return;
        }
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        OpenBuildView();
    }

    public void OpenBuildView()
    {
        // Checked again here because this method is public and can be reached without OnTapAction.
        if (!isStartDirection)
            UIOpen.OpenBuildView(this);
    }

    public override void OnOpenUIScene()
    {
        base.OnOpenUIScene();
        AddReadNewBadge(this);
    }

    /// <summary>
    /// A screen closed without completion leaves everything as it was, for another try. Removal
    /// takes its rewards and loaded show from RequestRemovalApi, so that must have succeeded
    /// before; otherwise it would run without either.
    /// </summary>
    public override void OnCloseUIScene(bool isComplete)
    {
        base.OnCloseUIScene(isComplete);
        if (!isComplete)
            return;
        boardObject?.SetActive(false);
        Removal();
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        Builder.Tick();
    }

    protected override void OnStock(Action onComplete)
    {
        // The park may be gone already, or never have been found. Nothing is animated here, so
        // onComplete follows at once.
        park.OrNull()?.Remove(this);
        onComplete();
    }

    protected override void OnRelease()
    {
        // Matters when the object goes between the server's answer and the point where
        // RemovalDirection takes these over: an undisposed hold would keep touches off. After the
        // handover both are null.
        gains?.Dispose();
        coins?.Dispose();
        base.OnRelease();
        RemoveFence();
    }

    /// <summary>
    /// Called by both RemovalDirection and OnRelease. The fresh list at the end makes the second
    /// call do nothing, and the check for life passes over decorations that went by other ways.
    /// </summary>
    void RemoveFence()
    {
        foreach (var deco in notPutAreaDecoList)
            if (deco.IsAlive())
                deco.Stock(null, isForceOpenPath: false);
        notPutAreaDecoList = [];
    }
}

/// <summary>Stays for ever.</summary>
public sealed class FixedWasteland : Wasteland
{
    /// <summary>
    /// Without taps OnTapAction is not the way to its screen, and without a work no Mewkin is set
    /// to clear it.
    /// </summary>
    protected override bool IsTapable => false;
    protected override MewkinWork? CreateWork(PlayerMewkin mewkin) => null;
}
