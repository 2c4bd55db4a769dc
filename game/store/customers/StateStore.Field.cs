/*
 * Moves a customer on the field: waiting, walking up, standing in line, closing up and going home.
 * ChangeState does what entering a state needs, and the walks to the line call it again with Lined
 * when they arrive. UpdateField then compares a lined customer with its place and sends it forward
 * when the two differ. Exit may be called from any state and ends with the customer's removal.
 */
namespace Mewkin2;

// On the field: up to the line, forward in it, and home.
public sealed partial class StateStore
{
    const float ForwardSpeed = 2f;

    /// <summary>Whoever was pushed farther than this goes back to their place.</summary>
    const float NearPlace = 0.1f;

    /// <summary>
    /// Worked out anew at each use, so a changed Slot shifts the place at once. Null while there is
    /// no store to ask.
    /// </summary>
    Transform? PlaceInLine => storeControl.OrNull()?.Playable?.GetFieldLinePos(Parameter!.Slot);

    /// <summary>It is this one's turn to walk up.</summary>
    public void RunStart()
    {
        if (CurrentFieldState == FieldState.WaitingRun)
            ChangeState(FieldState.MoveToLinePoint);
    }

    public void ChangeState(FieldState next)
    {
        // Entering the same state twice does nothing, so a walk under way isn't started again.
        if (next == CurrentFieldState)
            return;
        CurrentFieldState = next;
        if (!Owner.IsAlive())
            return;
        switch (next)
        {
            // A warping customer skips the walk and is put straight into its place. Without IsWarp
            // nothing happens here, and it waits for RunStart.
            case FieldState.WaitingRun when Parameter!.IsWarp:
                ChangeState(FieldState.Lined);
                break;
            case FieldState.MoveToLinePoint:
                WalkUp();
                break;
            case FieldState.Lined:
                if (PlaceInLine is { } place)
                    PlaceAt(place);
                InitAI();
                break;
            case FieldState.MoveForward:
                Owner.MoveControl.MoveSpeed = ForwardSpeed;
                if (PlaceInLine is { } ahead)
                    Owner.MoveControl.MoveToPosition(ahead.Position, () => ChangeState(FieldState.Lined), isCheckForward: false);
                break;
            case FieldState.Exit:
                WalkOut();
                break;
        }
    }

    /// <summary>From where the way begins to the own place in the line.</summary>
    void WalkUp()
    {
        if (storeControl!.Playable?.EntryPath is not { Points: { Length: > 0 } points })
            return;
        // The points are stored from the line outwards, so the last one is where the way begins.
        PlaceAt(points[^1].Locator);
        Owner.Show(isImmediate: true);
        // Slot n leaves out the first n points: with 6 points, slot 2 walks 5, 4, 3, 2. Slot 9 is
        // held to 5 and keeps one point.
        var slot = Math.Min(Parameter!.Slot, points.Length - 1);
        Owner.MoveControl.MovePathCurve(
            [.. points[slot..].Reverse()], storeControl.EntrySpeed, true, null, () => ChangeState(FieldState.Lined));
    }

    void WalkOut()
    {
        StopEverything();
        // With no way out to walk, the customer is removed at once.
        if (storeControl.OrNull() is not { Playable.ExitPath.Points: { Length: > 0 } points } store || mewkin is null)
        {
            Customers?.Remove(mewkin);
            return;
        }
        store.Leave(mewkin);
        Owner.MoveControl.MovePathCurve(points, store.ExitSpeed, true, store.ExitSequence, () => Customers?.Remove(mewkin));
    }

    void UpdateField()
    {
        // Catches a leaving customer that no longer moves, even if the callback at the end of the
        // path hasn't come.
        if (CurrentFieldState == FieldState.Exit && !Owner.MoveControl.IsMove)
            Customers?.Remove(mewkin);
        if (CurrentFieldState != FieldState.Lined || PlaceInLine is not { } place)
            return;
        // At 0.05 from its place its AI runs; at 0.3 it walks there first and is lined again on
        // arrival.
        if (Vector3.Distance(Owner.CachedTransform.Position, place.Position) <= NearPlace)
            Runner.Tick();
        else
            ChangeState(FieldState.MoveForward);
    }

    /// <summary>It has no business here any more.</summary>
    public void Exit()
    {
        if (CurrentFieldState == FieldState.Exit && mewkin is not null)
            return;
        // The model loads read this flag after their awaits, so one still running will hide the
        // reward instead of showing it.
        Parameter!.IsForUI = false;
        if (mewkin is not null)
            storeControl.OrNull()?.Exit(mewkin);
        ChangeState(FieldState.Exit);
    }
}
