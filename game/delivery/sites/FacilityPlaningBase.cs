/*
 * Ties a builder, a pile of thrown materials and a balloon to one unfinished site. OnBuild readies
 * the pile, and Preload sends for the builder without waiting for it. OnOpenUIScene, OnThrowItem
 * and OnCloseUIScene follow the player's visit to the screen; the first two also set flags that
 * the builder's script reads. UpdateCanBuildingIcon opens or closes the balloon according to
 * CanBuilding, and OnRelease takes down both balloon and builder.
 */
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// Something in a park that isn't finished yet: a builder waits there, and a
/// balloon tells when the player has all that it takes.
/// </summary>
public abstract class FacilityPlaningBase : FacilityControl, IPlanningControl
{
    public CarriedMaterials carryObject = null!;

    /// <summary>A tap may open the screen.</summary>
    protected bool canOpenUI = true;

    /// <summary>Something was thrown here since the screen opened.</summary>
    protected bool isThrowed;

    UICanBuildingIcon? canBuildingIcon;

    protected SiteBuilder Builder { get; }

    /// <summary>
    /// The site goes in twice: as the object whose end the builder watches for, and as the target
    /// that a UniqueNPC is given.
    /// </summary>
    protected FacilityPlaningBase() => Builder = new SiteBuilder(this, this);

    public virtual MewkinBase? Mewkin => Builder.Mewkin;
    public virtual Transform CameraCenterObject => Playable?.GetTransform(0) ?? CachedTransform;
    public virtual Vector3 CameraOffset => default;
    public virtual Vector3 GetDropTargetPos => carryObject.Transform.Position;
    public virtual bool IsStartBuilding { get; set; }
    public abstract bool CompletePlanEndApi { get; }
    public abstract string BuildUIAssetPath { get; }
    public virtual IPlanningData? PlanningData => null;
    protected virtual int GetBuildingMewkinNpcId => SiteBuilder.CarpenterId;
    protected virtual bool CanCreateBuildingMewkin => true;

    public override bool CanStorage => false;
    public override string? GetNotStorageMessage() => Text(TextIdMultipleEditMode.NotStorageMessage);
    protected override bool CanShowSleepingEffect => false;

    protected override void OnBuild()
    {
        base.OnBuild();
        carryObject.InitCarry();
    }

    public override async Task Preload(CancellationToken token)
    {
        await base.Preload(token);
        // Not awaited, because Builder.Call waits for the character manager and would hold up
        // loading. Mewkin can therefore still be null after Preload.
        if (CanCreateBuildingMewkin)
            InitBuildingMewkin().Forget();
    }

    public override void OpenFacilityTarget(bool isPlaySE) => OnTapAction();

    /// <summary>
    /// Without a worker AI that is an IRootAI, the builder comes but runs no script, and
    /// Builder.Tell then does nothing.
    /// </summary>
    protected virtual Task InitBuildingMewkin()
        => Builder.Call(GetBuildingMewkinNpcId, CameraCenterObject, Playable, Playable?.AIHolder?.GetWorkerAI(0, null) as IRootAI);

    protected override void OnRelease()
    {
        CloseCanBuildingIcon(isImmediate: true);
        Builder.Dismiss();
        base.OnRelease();
    }

    /// <summary>
    /// False while PlanningData is null, so a site without a plan shows no balloon unless a
    /// subclass overrides this.
    /// </summary>
    public virtual bool CanBuilding => PlanningData.CanPay();

    /// <summary>
    /// May be called repeatedly: an open balloon is kept, and closing clears the field so that a
    /// later call can open a new one.
    /// </summary>
    public virtual void UpdateCanBuildingIcon()
    {
        if (!GameUI.IsValid)
            return;
        if (!CanBuilding)
            CloseCanBuildingIcon(isImmediate: false);
        else
            canBuildingIcon ??= OpenIcon();
    }

    UICanBuildingIcon? OpenIcon() => GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CanBuildingIcon,
        new UICanBuildingIcon.Param(
            this, new Vector3(0, GetFacilityBoundSizeY() + balloonHeightOffset, 0), OnClick: OnTapAction)) as UICanBuildingIcon;

    public virtual void CloseCanBuildingIcon(bool isImmediate)
    {
        canBuildingIcon.OrNull()?.Close(isImmediate);
        canBuildingIcon = null;
    }

    /// <summary>
    /// While a BuildUIScene is current, a tap only sets a flag for the script; otherwise it counts
    /// as a tap on the site.
    /// </summary>
    public virtual void OnTapChara()
    {
        if (GameManager.IsCurrentScene(typeof(BuildUIScene), isContainBase: true))
            Builder.Tell(SiteBuilder.BlackboardKey_TapAction);
        else
            OnTapAction();
    }

    public virtual void OnOpenUIScene()
    {
        carryObject.Owner.SetActive(true);
        Builder.LookAtPlayer();
        Builder.Tell(SiteBuilder.BlackboardKey_OpenScene);
    }

    /// <summary>
    /// Does the same whether or not isComplete is set; a subclass that must tell them apart
    /// overrides this.
    /// </summary>
    public virtual void OnCloseUIScene(bool isComplete)
    {
        isThrowed = false;
        carryObject.InitCarry();
    }

    public virtual void OnThrowItem(int itemId, bool isClick)
    {
        Builder.Tell(SiteBuilder.BlackboardKey_ThrowItem);
        isThrowed = true;
        carryObject.AddCarryObj(itemId, isClick);
    }

    public void ResetCarry() => carryObject.ResetCarry();
}
