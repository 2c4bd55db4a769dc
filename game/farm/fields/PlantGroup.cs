namespace Mewkin2;

/// <summary>What is on a plot, by the server's clock: nothing, something that grows, or something ripe that glitters.</summary>
public sealed class PlantGroup(FacilityProductionCell cell)
{
    enum State { Empty, Growth, Hervest, CollectAnim }

    readonly Plant plant = new(cell.Transform);
    readonly WaterLand? waterLand = cell.landWaterObj is { } land ? new WaterLand(land) : null;

    State state;
    float[] plantGrowthTimes = [];
    int currentGrowth;
    ParticleEffect? glitter;

    public bool IsEmpty => state == State.Empty;
    public bool IsGrowth => state == State.Growth;
    public bool IsHervest => state == State.Hervest;

    /// <summary>What grows or waits here.</summary>
    public int TemplateId => IsEmpty ? -1 : plant.TemplateId;

    /// <param name="templateId">How it looks.</param>
    /// <param name="template">Its stages.</param>
    /// <param name="useTime">Seconds until it is ripe.</param>
    public void StartGrowth(int templateId, Template template, int useTime)
    {
        (state, currentGrowth) = (State.Growth, 0);
        plant.Create(templateId, template);
        plantGrowthTimes = GetGlowthTimes(useTime, template.Root.Transform.Children[0].Children.Count);
        var elapsed = cell.Elapsed;
        while (currentGrowth < plantGrowthTimes.Length - 1 && plantGrowthTimes[currentGrowth + 1] <= elapsed)
            currentGrowth++;
        UpdatePlantView(isSudden: currentGrowth > 0);
    }

    /// <summary>When each stage shows, in seconds. The last one is ripe.</summary>
    static float[] GetGlowthTimes(int useTime, int stages) => [.. Enumerable.Range(0, stages).Select(stage => stage == 0 ? 0f : useTime / (float)stages * (stage + 1))];

    void UpdatePlantView(bool isSudden)
    {
        plant.ShowStage(currentGrowth, isSudden);
        waterLand?.OnGrowthStep(plant.TemplateId, currentGrowth, isSudden);
        cell.SetupRenderer();
    }

    /// <summary>Once a frame. What ended long ago catches up stage by stage.</summary>
    /// <returns>Whether it has just become ripe.</returns>
    public bool Update()
    {
        if (!IsGrowth)
            return false;
        if (currentGrowth + 1 < plantGrowthTimes.Length)
        {
            // The last stage belongs to the server: it is ripe when the order has ended.
            var isRipeNext = currentGrowth + 2 == plantGrowthTimes.Length;
            if (!cell.IsCreationEnd && (isRipeNext && cell.UserCreationId != "" || cell.Elapsed < plantGrowthTimes[currentGrowth + 1]))
                return false;
            currentGrowth++;
            UpdatePlantView(isSudden: false);
        }
        else if (cell.IsCreationEnd)
            EndGrowth();
        return IsHervest;
    }

    void EndGrowth()
    {
        state = State.Hervest;
        if (!EffectManager.IsValid || EffectManager.I.Rent(EffectId.FarmlandCollectable) is not { } effect)
            return;
        glitter = effect;
        effect.Transform.SetParent(cell.Transform);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(0.5f));
        effect.Play();
    }

    /// <summary>Ends when it is out of the earth.</summary>
    public Task Collect(CancellationToken token)
    {
        state = State.CollectAnim;
        ReleaseGlitter();
        return plant.PlayEndAnimation(token);
    }

    public void ResetGrowth()
    {
        ReleaseGlitter();
        plant.Hide();
        waterLand?.SetLandVisible(false);
        state = State.Empty;
    }

    public void SetActiveHervestEffect(bool isOn) => glitter.OrNull()?.Owner.SetActive(isOn);

    public void ReleaseGlitter()
    {
        if (glitter is { IsGone: false })
            EffectManager.ReturnEffect(glitter);
        glitter = null;
    }
}
