using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Will be a house once the player brings what it takes. Then it vanishes in
/// a cloud of dust, and the house grows out of it.
/// </summary>
public sealed class FacilityBuilding : FacilityPlaningBase
{
    /// <summary>The scale of the house, from nothing to its size.</summary>
    public Curve completeModelShowAnimCurve = Curve.Smooth();

    /// <summary>From the middle of the house to the cheer when it stands, on the screen.</summary>
    public Vector2 completeEffectScreenOffset = new(0, 80);

    /// <summary>Seconds until the new house asks for workers.</summary>
    public float assignAlertAfterCompletionDuration = 2.5f;

    /// <summary>Show what is being built.</summary>
    public SpriteRenderer[] IconRenderer = [];

    EffectPlay smokeEffect, completeEffect;
    bool startedChangeDirector;

    public FacilityControlBase? CompleteFacility { get; private set; }

    public override string BuildUIAssetPath => UIBuildTop.AssetPath;
    public override bool CompletePlanEndApi => CompleteFacility is not null;
    public override IPlanningData? PlanningData => field ??= Data is { } record ? FacilityPlan.GetByFacilityId(record.FacilityId) : null;
    protected override bool IsEditable => canOpenUI;

    /// <summary>The boards fade and blush with the rest.</summary>
    protected override List<Transform> GetOptionalModelRoots() => [.. IconRenderer.Select(static board => board.Transform)];

    protected override void OnBuild()
    {
        base.OnBuild();
        if (PlanningData is FacilityPlan plan
            && ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, plan.CreateFacilityId)) is { } house)
            house.LoadIconOrNone(cache: true).HandTo(ShowIcon);
    }

    void ShowIcon(Sprite? icon)
    {
        if (this.IsAlive())
            foreach (var board in IconRenderer)
                board.Sprite = icon;
    }

    public override async Task Preload(CancellationToken token)
    {
        await base.Preload(token);
        UIEffects.Preload(EffectId.FacilityComplete, EffectId.DecoBuild);
    }

    protected override void OnTapAction()
    {
        if (!TapLog.Refuses(!canOpenUI) && !TapLog.Refuses(IsFacilityView))
            OpenBuildingView();
    }

    public void OpenBuildingView()
    {
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        UIOpen.OpenBuildView(this);
    }

    public override bool CanBuilding => !CompletePlanEndApi && base.CanBuilding;

    public override void OnCloseUIScene(bool isComplete)
    {
        if (isThrowed && !CompletePlanEndApi)
            Builder.Tell(SiteBuilder.BlackboardKey_BuildStart);
        base.OnCloseUIScene(isComplete);
        if (isComplete && !CompletePlanEndApi)
            // The house could not be put up; the server knows it, and so does the next visit.
            Remove();
    }

    protected override void OnBeginEditMode(EditModeParam data)
    {
        data.Flag |= EditModeFlag.DisableStock | EditModeFlag.DisableRotation;
        Mewkin.OrNull()?.Hide(isImmediate: true);
        base.OnBeginEditMode(data);
    }

    protected override void OnEndEditMode(bool isApply)
    {
        base.OnEndEditMode(isApply);
        Builder.StandAt(CameraCenterObject);
        Mewkin.OrNull()?.Show(isImmediate: false);
        if (isApply)
            Builder.Tell(SiteBuilder.BlackboardKey_OnEndEdit);
    }

    /// <summary>Once the house stands in its place, nothing shows the site again.</summary>
    public override void OnChangeHideMode(bool isHideMode)
    {
        if (!startedChangeDirector)
            base.OnChangeHideMode(isHideMode);
    }

    /// <summary>The house is ready to take its place.</summary>
    public void SetChangeFacility(FacilityControlBase? facility)
    {
        CompleteFacility = facility;
        canOpenUI = false;
        CloseCanBuildingIcon(isImmediate: false);
        if (facility is not null)
            Builder.Complete(Change);
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        var isDone = Builder.Tick();
        if (Builder.Take(SiteBuilder.BlackboardKey_Effect))
            Smoke();
        if (Builder.Take(SiteBuilder.BlackboardKey_HideFacility))
            SetEnableRenderer(false);
        if (Builder.Take(SiteBuilder.BlackboardKey_HideChara))
            Mewkin.OrNull()?.Hide(isImmediate: true);
        if (Builder.Take(SiteBuilder.BlackboardKey_ChangeFacility) || isDone && CompletePlanEndApi)
            Change();
    }

    static bool IsSeen => GameManager.IsValid && GameManager.I.IsInGameScene || GameUI.IsValid && GameUI.I.Stacker.IsStacked<UIBuildTop>();

    void Smoke()
    {
        if (!IsSeen || !EffectManager.I.IsLoaded(EffectId.DecoBuild))
            return;
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Heavy);
        smokeEffect = new EffectPlay(EffectManager.I.PlayOneShot(EffectId.DecoBuild, CachedTransform.Position));
        StopEffectsWithStack();
    }

    void Change()
    {
        if (startedChangeDirector || CompleteFacility is not { } house)
            return;
        startedChangeDirector = true;
        SetEnableRenderer(false);
        StartChangeFacility(house).Forget();
    }

    async Task StartChangeFacility(FacilityControlBase house)
    {
        if (IsSeen && EffectManager.I.IsLoaded(EffectId.FacilityComplete))
            completeEffect = new EffectPlay(EffectManager.I.PlayOneShotForWorldSpaceUI(
                EffectId.FacilityComplete, house.CachedTransform, completeEffectScreenOffset));
        StopEffectsWithStack();
        SoundEffects.Play(SE_ID.UI_FacilityBuildComplete);
        try
        {
            await Task.WhenAll(ShowHouse(house), ShowExp());
        }
        finally
        {
            Remove();
        }
    }

    async Task ShowHouse(FacilityControlBase house)
    {
        house.Owner.SetActive(true);
        var curve = completeModelShowAnimCurve;
        await Tweens
            .FromTo(0f, curve.Duration, curve.Duration, time => house.CachedTransform.LocalScale = new Vector3(curve.Evaluate(time)))
            .Ease(Ease.Linear).EndWith(house);
        if (!house.IsAlive())
            return;
        house.CachedTransform.LocalScale = Vector3.One;
        house.SetUpPhysics();
        if (house is not FacilityControl facility)
            return;
        await Wait.Seconds(assignAlertAfterCompletionDuration, DestroyToken);
        facility.OnCompleteBuildDirector();
    }

    async Task ShowExp()
    {
        using var quiet = Builder.Quiet;
        if (GameUI.I.Top.OrNull() is { } hud)
            await hud.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(CachedTransform.Position, 1), DestroyToken);
    }

    /// <summary>The house stands on its ground now.</summary>
    void Remove()
    {
        if (IsGone || Data is not { } record)
            return;
        var house = CompleteFacility;
        FacilityManager.I.ApplyFacilityRemove(record, () =>
        {
            if (house.OrNull() is not { } built)
                return;
            built.OpenPath(isForce: false);
            built.ClosePath(isForce: false);
            // Whoever has time comes to see it.
            FieldManager.Here?.UpdateAllMewkinWaitPoints(false);
        }, isImmediate: true);
    }

    /// <summary>Under another screen nobody sees them.</summary>
    void StopEffectsWithStack()
    {
        GameUI.I.Stacker.RemoveListener(StopEffectAction);
        GameUI.I.Stacker.AddListener(StopEffectAction);
    }

    void StopEffectAction()
    {
        if (GameUI.IsValid)
            GameUI.I.Stacker.RemoveListener(StopEffectAction);
        smokeEffect.Stop();
        completeEffect.Stop();
    }

    protected override void OnRelease()
    {
        StopEffectAction();
        base.OnRelease();
    }
}
