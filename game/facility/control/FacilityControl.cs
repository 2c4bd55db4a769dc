using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// A house that the player has built: Mewkins work in it, it makes products by the server's clock, and whoever taps it
/// collects them or looks inside.
/// </summary>
public partial class FacilityControl : FacilityControlBase, IGridObject, IFacilityToOpen
{
    const string CenterAxis = "center_axis";

    Transform? center;

    /// <summary>The player's record of it. There is none before the house has found its place.</summary>
    public IUserFacility? Data { get; set; }

    /// <summary>Where the server says that it stands, with all its plots.</summary>
    public UserFacilityPosition? PositionData { get; set; }

    public override FacilityType Type => FacilityType.Facility;

    /// <summary>The animated world inside; houses without one are empty.</summary>
    public FacilityPlayable? Playable { get; private set; }

    public virtual int AssetPrefixId => Data?.AssetPrefixId ?? 0;
    public FacilitySize FacilitySize => Data?.Facility.ObjectSize.ToFacilitySize() ?? FacilitySize.S;
    public string? GetUserFacilityId => Data?.UserFacilityId;

    /// <summary>The place around which it is shown and turned.</summary>
    public Transform Center => center ??= GetCenter();

    Transform GetCenter() => Model.Owner.FindPath(CenterAxis)?.Transform ?? CachedTransform;

    /// <summary>Where visitors buy what is made here.</summary>
    [field: NotSaved] public ShopControl? Shop { get; private set; }

    protected static long Now => ServerDataManager.I.Time.CurrentUnixTime;
    protected static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    /// <summary>The player looks into a house, this one or another.</summary>
    protected static bool IsFacilityView => GameManager.IsFacilityView;

    protected override void OnInit()
    {
        base.OnInit();
        Playable = Get<FacilityPlayable>();
        Shop = Owner.Find<ShopControl>(inactive: true);
    }

    protected override void OnBuild()
    {
        OnBuildEditParam();
        SetUpWork();
        Shop?.SetUp(this);
        ShowLevel().Forget();
    }

    /// <summary>Loads what its inside needs.</summary>
    public virtual async Task Preload(CancellationToken token)
    {
        if (Playable is not null)
            await TaskSteps.Await(this, Playable.Preload(this), token);
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        UpdateWork();
    }

    /// <summary>How high it is, for what floats above it. Where nothing can be touched, it floats above the ground.</summary>
    public float GetFacilityBoundSizeY() => GetFullBounds() is { IsEmpty: false } around ? around.Size.Y : 0f;

    /// <summary>The screen on which the player puts it to work.</summary>
    /// <param name="cell">What of it was tapped.</param>
    /// <param name="openRecipeId">What the player came for.</param>
    public virtual async Task OpenWorkScreen(object? cell, int? openRecipeId)
        => await GameUI.I.Stacker.Open<UIAssign>(UIAssign.AssetPath, new UIAssignBase.Param
        {
            TargetFacility = this, OpenRecipeId = openRecipeId,
        });

    /// <summary>The camera comes near.</summary>
    /// <param name="onFinish">Called when it is about to leave again.</param>
    public virtual void StartCameraView(Action onFinish) => CameraManager.I.Control.StartFacilityView(this, onFinish);

    public object CreateViewParam(object? cell, int? openRecipeId)
        => new FacilityViewScene.FacilityViewParam(this) { Cell = cell, OpenRecipeId = openRecipeId };

    /// <summary>The server has sent a newer record. Who works here by now is known better in the field.</summary>
    public virtual void TakeRecord(IUserFacility record)
    {
        Data = record;
        for (var slot = 0; slot < MewkinWorks.Length; slot++)
            if (WorkAt(slot) is { Worker.IsGone: false } work)
            {
                if (string.IsNullOrEmpty(SlotAt(slot)?.AssignUserCharaId))
                    SlotAt(slot)?.SetUserCharaId(work.Worker.Data.UserCharaId);
            }
            else if (isWorking ? !IsWorkingBySlot(slot) : record.IsAllCreationEnd)
            {
                // They have gone home since.
                SlotAt(slot)?.SetUserCharaId(null);
            }
        ShowLevel().Forget();
    }

    public override void StartViewMode()
    {
        base.StartViewMode();
        if (isWorking)
            Playable?.StartViewMode();
    }

    public override void EndViewMode()
    {
        base.EndViewMode();
        if (isWorking)
            Playable?.EndViewMode();
    }

    protected override void OnRelease()
    {
        ForceCollectIconClose(isImmediate: true);
        RemoveSlotAll(isPlayeSE: false, isRemoveFacilitySlot: false);
        EditParam?.Dispose();
        EditParam = null;
        base.OnRelease();
    }
}
