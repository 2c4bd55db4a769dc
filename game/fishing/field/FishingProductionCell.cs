using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A place on the bridge: somebody may sit there, fish, and leave what was caught.</summary>
public sealed class FishingProductionCell : FacilityProductionCellBase
{
    public enum State { Waiting = 0, Working = 1, Harvest = 2 }

    /// <summary>The Mewkin's behaviour hides the rod that leans there while it holds one.</summary>
    public const string BlackboardKey_HideLod = "HideLod";

    /// <summary>Leans there while nobody fishes.</summary>
    public SceneObject? lodObject;

    /// <summary>Floats on the water while the line is out.</summary>
    public SceneObject? floatObject;

    const float BobHeight = 0.03f, BobSpeed = 2.4f;

    State currentState;
    float floatHeight;

    public FishingControlCell ControlCell => field ??= Get<FishingControlCell>()!;

    public override bool IsWaiting => currentState == State.Waiting;
    public override bool IsGrowth => currentState == State.Working;
    public override bool IsHervest => currentState == State.Harvest;
    public override float Height => 1.1f;
    protected override float Reach => 130f;

    /// <summary>Whoever sits here, by the player's record.</summary>
    public PlayerMewkin? Mewkin => owner?.Data?.AssignSlots?.ElementAtOrDefault(GridNo)?.Mewkin as PlayerMewkin;

    public bool IsAssigned => Mewkin is not null;
    public override bool CanRequestProduct => base.CanRequestProduct && IsAssigned && Owner.Active;

    protected override void OnCreate()
    {
        floatHeight = floatObject?.Transform.LocalPosition.Y ?? 0f;
        ShowTackle();
    }

    /// <returns>False when the line is out already.</returns>
    public bool StartWork()
    {
        if (currentState == State.Working)
            return false;
        currentState = State.Working;
        ShowTackle();
        return true;
    }

    /// <summary>Something hangs on the line, and whoever held the rod puts it down.</summary>
    public void StartHarvest(IUserFacilityCreation creation)
    {
        Bind(creation);
        currentState = State.Harvest;
        ShowTackle();
        if (owner.MewkinWorks.ElementAtOrDefault(GridNo)?.Worker.OrNull() is not { } angler)
            return;
        angler.Reset(isNeedWarp: false);
        angler.PauseWork();
    }

    /// <summary>Until the next lure.</summary>
    public void Rest()
    {
        ResetCreationData();
        currentState = State.Waiting;
        ShowTackle();
    }

    void ShowTackle()
    {
        lodObject.SetActiveCheck(true);
        floatObject.SetActiveCheck(currentState == State.Working);
    }

    /// <summary>Once a frame.</summary>
    public void Tick()
    {
        if (currentState == State.Working)
            OnUpdateWorking();
        else if (currentState == State.Harvest)
            OnUpdateHarvest();
    }

    /// <summary>As soon as the catch is taken, the spot is free.</summary>
    void OnUpdateHarvest()
    {
        if (Creation is null)
            Rest();
    }

    void OnUpdateWorking()
    {
        // Whoever holds a rod says so.
        if (Mewkin.OrNull()?.AIRunner.OrNull()?.Peek()?.Context.Blackboard is { } thoughts)
            lodObject.SetActiveCheck(!thoughts.Get<bool>(BlackboardKey_HideLod));
        if (floatObject is { Transform: var bob })
            bob.LocalPosition = bob.LocalPosition with { Y = floatHeight + BobHeight * (float)Math.Sin(Time.time * BobSpeed + GridNo) };
        if (Creation is not { IsCreationEnd: true } creation)
            return;
        StartHarvest(creation);
        ((FacilityProductionControl)owner).TellReady();
    }
}
