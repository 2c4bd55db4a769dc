using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The earth of one plot: empty, with something that grows by the server's clock, or with something ripe.</summary>
public sealed class FacilityProductionCell : FacilityProductionCellBase
{
    enum State { Empty, Growth, Hervest, Collecting }

    /// <summary>Shown while something grows: damp earth.</summary>
    public SceneObject? dampEarth;

    /// <summary>For crops that want to stand in water.</summary>
    public SceneObject? landWaterObj;

    State state;
    Plant? plant;
    float[] growthTimes = [];
    int currentGrowth;
    ParticleEffect? glitter;
    WaterLand? water;

    public FacilityGrid OwnerGrid { get; private set; } = null!;

    public override bool IsWaiting => state == State.Empty;
    public override bool IsGrowth => state == State.Growth;
    public override bool IsHervest => state == State.Hervest;

    /// <summary>What grows or waits here.</summary>
    public int TemplateId => state == State.Empty ? -1 : plant?.TemplateId ?? -1;

    /// <summary>Nothing grows under the player's hands.</summary>
    bool IsHeld => OwnerGrid.IsEditMode || IsCollecting;

    protected override void OnCreate()
    {
        dampEarth.SetActiveCheck(false);
        water = landWaterObj is null ? null : new WaterLand(landWaterObj);
        water?.SetLandVisible(false);
    }

    public void SetFacilityGrid(FacilityGrid grid) => OwnerGrid = grid;

    /// <param name="recipeId">What grows.</param>
    /// <param name="templateId">How it looks.</param>
    /// <param name="template">Its stages.</param>
    /// <param name="useTime">Seconds until it is ripe.</param>
    /// <param name="startedAt">By the server's clock.</param>
    public void StartGrowth(int recipeId, int templateId, Template template, int useTime, long startedAt)
    {
        (this.recipeId, startTime, state, currentGrowth) = (recipeId, startedAt, State.Growth, 0);
        plant ??= new Plant(Transform);
        plant.Create(templateId, template);
        growthTimes = GetGrowthTimes(useTime, template.Root.Transform.Children[0].Children.Count);
        dampEarth.SetActiveCheck(true);
        var elapsed = Elapsed;
        while (currentGrowth < growthTimes.Length - 1 && growthTimes[currentGrowth + 1] <= elapsed)
            currentGrowth++;
        ShowStage(isSudden: currentGrowth > 0);
    }

    /// <summary>When each stage shows, in seconds. The last one is ripe.</summary>
    public static float[] GetGrowthTimes(int useTime, int stages) => [.. Enumerable.Range(0, stages).Select(stage => stage == 0 ? 0f : useTime / (float)stages * (stage + 1))];

    long Elapsed => ServerDataManager.I.Time.CurrentUnixTime - startTime;

    void ShowStage(bool isSudden)
    {
        plant!.ShowStage(currentGrowth, isSudden);
        water?.OnGrowthStep(plant.TemplateId, currentGrowth, isSudden);
        SetupRenderer();
    }

    /// <summary>Once a frame. What ended long ago catches up stage by stage.</summary>
    public void Tick()
    {
        if (state != State.Growth || IsHeld)
            return;
        if (currentGrowth + 1 < growthTimes.Length)
        {
            // The last stage belongs to the server: it is ripe when the order has ended.
            var isRipeNext = currentGrowth + 2 == growthTimes.Length;
            if (!IsCreationEnd && (isRipeNext && UserCreationId != "" || Elapsed < growthTimes[currentGrowth + 1]))
                return;
            currentGrowth++;
            ShowStage(isSudden: false);
        }
        else if (IsCreationEnd)
            BeRipe();
    }

    void BeRipe()
    {
        state = State.Hervest;
        dampEarth.SetActiveCheck(false);
        if (EffectManager.IsValid && EffectManager.I.Rent(EffectId.FarmlandCollectable) is { } effect)
        {
            glitter = effect;
            effect.Transform.SetParent(Transform);
            (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(0.5f));
            effect.Play();
        }
        if (owner.IsAlive())
        {
            owner.UpdateReceivableItemCount();
            ((FacilityProductionControl)owner).TellReady();
        }
    }

    /// <summary>The player has it: it flies off, and the earth is free as soon as it is gone.</summary>
    public async Task Collect()
    {
        if (state != State.Hervest)
            return;
        state = State.Collecting;
        ReleaseGlitter();
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        SoundEffects.Play(SE_ID.Falm_Collect);
        DropCollectItem();
        await plant!.PullOut(DestroyToken);
        ResetPlant();
    }

    void DropCollectItem()
    {
        if (Creation is not { } creation || GameUI.GetInstance()?.Top.OrNull()?.ItemInventory is not { } baskets)
            return;
        var place = Transform.Position + new Vector3(0, 0.5f, 0);
        foreach (var itemId in creation.ItemDic.Keys)
            ServerDataManager.I.Item.Get(itemId).LoadIconOrNone(cache: true).HandTo(icon => baskets.ShowItem(ItemCategory.Item, place, icon));
        if (creation.Exp >= 1)
            baskets.ShowExp(new UIItemInventory.ShowExpParam(place, 1), DestroyToken).Forget();
    }

    public void ResetPlant()
    {
        ResetCreationData();
        ReleaseGlitter();
        plant?.Hide();
        water?.SetLandVisible(false);
        dampEarth.SetActiveCheck(false);
        state = State.Empty;
    }

    void ReleaseGlitter()
    {
        if (glitter is { IsGone: false })
            EffectManager.ReturnEffect(glitter);
        glitter = null;
    }

    public void SetActiveHervestEffect(bool isOn) => glitter.OrNull()?.Owner.SetActive(isOn);

    public override void UpdateVanish(float value)
    {
        base.UpdateVanish(value);
        SetActiveHervestEffect(value > 0f);
    }

    protected override void OnDestroy() => ReleaseGlitter();
}
