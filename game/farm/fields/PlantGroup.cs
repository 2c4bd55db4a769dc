using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>What is on a plot, by the server's clock: nothing, something that grows, or something ripe that glitters.</summary>
public sealed partial class PlantGroup
{
    readonly FacilityProductionCell cell;
    readonly StateManager<PlantGroup> stateManager;
    readonly Plant plant;
    readonly WaterLand? waterLand;

    /// <summary>When each stage shows, in seconds. The last one is ripe.</summary>
    float[] plantGrowthTimes = [];

    public PlantGroup(FacilityProductionCell cell)
    {
        (this.cell, plant, waterLand) = (cell, new Plant(cell.Transform), cell.landWaterObj is { } land ? new WaterLand(land) : null);
        stateManager = new StateManager<PlantGroup>(this);
        var empty = stateManager.Add<StateEmpty>();
        var growth = stateManager.Add<StateGrowth>();
        var hervest = stateManager.Add<StateHervest>();
        var collect = stateManager.Add<StateCollectAnim>();
        stateManager.Transition(empty, growth, Event.ToGrowth);
        stateManager.Transition(growth, hervest, Event.ToHervest);
        stateManager.Transition(hervest, collect, Event.ToCollect);
        foreach (var busy in new State[] { growth, hervest, collect })
            stateManager.Transition(busy, empty, Event.ToEmpty);
        stateManager.Start();
    }

    public bool IsEmpty => stateManager.ActiveChild is StateEmpty;
    public bool IsGrowth => stateManager.ActiveChild is StateGrowth;
    public bool IsHervest => stateManager.ActiveChild is StateHervest;

    /// <summary>What grows or waits here.</summary>
    public int TemplateId => IsEmpty ? -1 : plant.TemplateId;

    /// <param name="templateId">How it looks.</param>
    /// <param name="template">Its stages.</param>
    /// <param name="useTime">Seconds until it is ripe.</param>
    public void StartGrowth(int templateId, Template template, int useTime)
    {
        plant.Create(templateId, template);
        plantGrowthTimes = GetGlowthTimes(useTime, template.Root.Transform.Children[0].Children.Count);
        stateManager.Dispatch(Event.ToGrowth);
    }

    static float[] GetGlowthTimes(int useTime, int stages)
        => [.. Enumerable.Range(0, stages).Select(stage => stage == 0 ? 0f : useTime / (float)stages * (stage + 1))];

    /// <summary>Once a frame.</summary>
    public void Update() => stateManager.Update();

    /// <summary>Ends when it is out of the earth.</summary>
    public Task Collect(CancellationToken token)
    {
        stateManager.Dispatch(Event.ToCollect);
        return plant.PlayEndAnimation(token);
    }

    public void ResetGrowth() => stateManager.Dispatch(Event.ToEmpty);
    public void SetActiveHervestEffect(bool isOn) => stateManager.FindActive<StateHervest>()?.SetActiveEffect(isOn);
    public void Release() => stateManager.End();
}
