using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// What a trip is made with. It leaves with the trip, is away for the middle of it, and comes back in time, also when the
/// player opens the game meanwhile.
/// </summary>
public class TripVehicle : PlayableObjectBase
{
    public enum State { Idle = 0, Start = 1, Return = 2, Arrive = 3 }

    public const string PublicBlackboard_StateKey = "VehicleState";
    const string IsVisibleKey = "IsVisible", SkipReturnKey = "SkipReturn";

    /// <summary>So far below its place it isn't seen.</summary>
    const float HiddenDepth = 100f;

    /// <summary>Seconds before the end of its departure. Afterwards it would rest at home, for everybody to see.</summary>
    const float OutOfSight = 0.4f;

    public Director director = null!;
    public Sequence? startSequence, returnSequence, idleSequence;

    /// <summary>At home with what it brought; without it, turning about; and a quick arrival.</summary>
    public Sequence? arriveSequence, flipSequence, skipSequence;

    TripControl place = null!;
    State state;
    bool isVisible = true;
    CancellationTokenSource? directorCTS;

    public override void OnInit(ObjectBase owner)
    {
        if (owner is not TripControl control)
            return;
        place = control;
        Owner.SetActive(true);
        place.OnChangeTrip += OnChangeTrip;
        Prepare();
        OnChangeTrip(place.Trip);
    }

    void Prepare()
    {
        var known = new Blackboard();
        known.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, place.Playable);
        director.UserData = new Context(known);
        foreach (var sequence in new[] { startSequence, returnSequence, idleSequence, arriveSequence, flipSequence, skipSequence })
            if (sequence is not null)
                director.Prepare(sequence);
    }

    /// <summary>It is on its way. Until it knows how far, nobody sees it at home.</summary>
    public void StayAway()
    {
        if (place is null)
            Owner.SetActive(false);
    }

    /// <summary>Whatever it was about to do gives way.</summary>
    void OnChangeTrip(ITripBase.TripState next)
    {
        DirectorCancel();
        if (IsGone)
            return;
        directorCTS = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        Go(next, directorCTS.Token).Forget();
    }

    async Task Go(ITripBase.TripState next, CancellationToken token)
    {
        try
        {
            await (next switch
            {
                ITripBase.TripState.Running => SetRunning(token),
                ITripBase.TripState.Result => SetResult(token),
                _ => SetIdle(token),
            });
        }
        catch (OperationCanceledException) { }
    }

    void DirectorCancel()
    {
        if (directorCTS is null)
            return;
        director.Stop();
        directorCTS.Cancel();
        directorCTS = null;
    }

    void SetState(State next)
    {
        state = next;
        place.Playable?.PublicBlackboard?.Set(PublicBlackboard_StateKey, (int)next);
    }

    void Play(Sequence? sequence, PlayerMode mode = PlayerMode.None, float from = 0f)
    {
        if (sequence is null)
            return;
        director.Play(sequence, mode);
        if (from > 0f)
            director.Time = from;
    }

    static float LengthOf(Sequence? sequence) => sequence?.Duration ?? 0f;

    async Task SetRunning(CancellationToken token)
    {
        var (departure, arrival, left) = (LengthOf(startSequence), LengthOf(returnSequence), (float)place.LeftTimeSecond);
        // Two clocks never agree: a trip that has just begun may have more time left than it takes.
        var gone = Math.Max(place.TripTime - left, 0f);
        if (arrival <= left)
        {
            if (departure > gone)
            {
                SetState(State.Start);
                Play(startSequence, from: gone);
                var leaving = Math.Max(departure - gone - OutOfSight, 0f);
                await Wait.UnscaledSeconds(leaving, token);
            }
            VisibleVehicle(false);
            // The device may sleep meanwhile.
            await Wait.Until(() => place.LeftTimeSecond <= MathF.Ceiling(arrival), token);
            VisibleVehicle(true);
            left = Math.Clamp(place.LeftTimeSecond, 0f, arrival);
        }
        SetState(State.Return);
        Play(returnSequence, from: arrival - left);
        await Wait.UnscaledSeconds(left, token);
        SetState(State.Arrive);
    }

    async Task SetResult(CancellationToken token)
    {
        SetState(State.Arrive);
        VisibleVehicle(true);
        if (place.Playable?.PublicBlackboard?.Get<bool>(SkipReturnKey) == true)
        {
            Play(skipSequence);
            await Wait.Seconds(LengthOf(skipSequence), token);
        }
        Play(arriveSequence, PlayerMode.Loop);
    }

    async Task SetIdle(CancellationToken token)
    {
        VisibleVehicle(true);
        if (state == State.Arrive)
        {
            Play(flipSequence);
            await Wait.Seconds(LengthOf(flipSequence), token);
        }
        SetState(State.Idle);
        Play(idleSequence, PlayerMode.Loop);
    }

    /// <summary>The place has just been mended: the vehicle is home, and turns about for its first trip.</summary>
    public void OnAfterRepair()
    {
        if (!place.IsAlive())
            return;
        SetState(State.Arrive);
        OnChangeTrip(place.Trip);
    }

    /// <summary>With everybody on board.</summary>
    public void VisibleVehicle(bool isShow)
    {
        if (isShow == isVisible)
            return;
        isVisible = isShow;
        place.Playable?.PublicBlackboard?.Set(IsVisibleKey, isShow);
        foreach (var chara in (CharaBase?[])[place.NpcMewkin, .. place.Travellers])
            if (isShow)
                chara.OrNull()?.Show();
            else
                chara.OrNull()?.Hide();
        Transform.Position += new Vector3(0, isShow ? HiddenDepth : -HiddenDepth, 0);
    }

    protected override void OnDestroy()
    {
        DirectorCancel();
        if (place.IsAlive())
            place.OnChangeTrip -= OnChangeTrip;
    }
}

/// <summary>The ship.</summary>
public sealed class ShippingVehiclePlayableObject : TripVehicle;
