using Engine.Physics;

namespace Mewkin2;

// The camera visits somebody.
public sealed partial class CharaManager
{
    const float MaxMeetingDistance = 18f;
    const float CameraSpeed = 30f;
    const float TurnDuration = 0.4f;
    const float MeetingWidth = 0.4f;

    /// <summary>So long, in seconds, the player sees whoever goes on playing, and nothing comes up before anybody.</summary>
    const float WatchDuration = 4f;

    /// <summary>So often, in seconds, waves whoever waits for the player.</summary>
    const float WaveEvery = 7f;

    /// <summary>Whoever is farther away than this has gone on.</summary>
    const float Leaving = 2f;

    /// <summary>How far somebody goes who can't be seen where it wants to wait, and how fast.</summary>
    const float StepsIntoSight = 8f, StepSpeed = 1.5f;

    /// <summary>Whoever sees so much around somebody's collar finds it.</summary>
    const float CollarHeight = 0.65f, SeenAround = 0.3f;

    /// <summary>Keeps the player's hands off until the camera is there.</summary>
    /// <param name="onComplateBeforeSubFill">Called on arrival, while touches are still kept off.</param>
    public void GoToSee(PlayerMewkin mewkin, Action? onComplateBeforeSubFill = null, Action? onComplete = null)
        => Visit(mewkin, onComplateBeforeSubFill, onComplete).Forget();

    static async Task Visit(PlayerMewkin mewkin, Action? onArrival, Action? onComplete)
    {
        // A new level would cover whom the player has come to see.
        using var quiet = GameManager.KeepPopupsOff();
        var (camera, place) = (CameraManager.I.Control, mewkin.CachedTransform.Position);
        using (CommonUI.KeepTouchesOff())
        {
            // It waits on its way: the camera would arrive where it no longer is.
            mewkin.MoveControl.MovePause();
            try
            {
                var journey = camera.MoveLookAtAndDistance(
                    place, Math.Min(camera.Distance, MaxMeetingDistance),
                    Vector3.Distance(camera.LookAtPosition, place) / CameraSpeed, Ease.InOutQuad, autoXRotation: true);
                await journey;
                if (!journey.IsCompleted)
                    return;
                onArrival?.Invoke();
            }
            finally
            {
                if (mewkin.IsAlive())
                    mewkin.MoveControl.MoveResume();
            }
        }
        onComplete?.Invoke();
        await Wait.Seconds(WatchDuration, mewkin.DestroyToken);
    }

    /// <summary>The Mewkin waves, if it isn't busy.</summary>
    public void GoToSeeAndReaction(PlayerMewkin mewkin, Action? onComplete = null)
        => GoToSee(mewkin, () => Greet(mewkin), onComplete);

    /// <summary>The player is with it already.</summary>
    public void Greet(PlayerMewkin mewkin) => GoToSeeAndReactionImpl(mewkin, mewkin.DestroyToken).Forget();

    public async Task GoToSeeAndReactionImpl(PlayerMewkin mewkin, CancellationToken token = default)
    {
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(IFieldEffects.Greeting, mewkin.CachedTransform);
        if (mewkin.IsWaitingWorkStart)
        {
            mewkin.StateWork!.OnStartMewkinMeetReaction();
            await Wave(mewkin, token);
            mewkin.ResetWorkRotation();
            return;
        }
        if (mewkin.IsWorking)
            return;
        // The player comes before friends and fancies, and before a plaything that it is only on its way to.
        mewkin.StateCommunication?.Abort();
        if (mewkin.StatePlayDeco is { IsOnItsWay: true })
            mewkin.Dispatch(MewkinBase.Event.ToFree);
        using var sight = FieldManager.Here is { } area ? new FreeSight(area, MeetingWidth, mewkin.PlayingDeco) : null;
        sight?.Look(CameraManager.I.Control.CachedTransform.Position, mewkin);
        if (mewkin.IsPlayingDecoParts || mewkin.IsStateJoin)
        {
            await Wait.Seconds(WatchDuration, token);
            return;
        }
        mewkin.EndPastime();
        using (mewkin.Claims.Take())
            await Wave(mewkin, token);
        await LookAway(mewkin, token);
    }

    /// <summary>
    /// What hid the Mewkin stays away for a while, and as long as it has something to say, unless the player turns to something
    /// else or it has gone on.
    /// </summary>
    static ValueTask LookAway(PlayerMewkin mewkin, CancellationToken token)
    {
        var camera = CameraManager.I.Control.CachedTransform;
        var (view, place, end) = (camera.Position, mewkin.CachedTransform.Position, Time.time + WatchDuration);
        return Wait.Until(() => Time.time >= end && mewkin.GetShowingBalloon() is null || GameManager.IsValid && !GameManager.I.IsGameTop
            || HasLeft(camera.Position, view) || HasLeft(mewkin.CachedTransform.Position, place), token);

        static bool HasLeft(Vector3 now, Vector3 before) => Vector3.DistanceSquared(now, before) > Leaving * Leaving;
    }

    /// <summary>Where it arrives next, nobody is in its way and the player sees it, it stays, and waves now and then.</summary>
    public async Task WaitForPlayer(PlayerMewkin mewkin, CancellationToken token, bool isSought = false)
    {
        while (true)
        {
            await Wait.Until(() => mewkin.IsOnItsFeet && !mewkin.MoveControl.IsMove, token);
            mewkin.EndPastime();
            using var claim = mewkin.Claims.Take();
            // Whoever comes to look for it would find the place empty. What hides it makes way.
            if (!isSought)
                await StepIntoSight(mewkin, token);
            while (mewkin.IsOnItsFeet)
            {
                await Wave(mewkin, token);
                var next = Time.time + WaveEvery;
                await Wait.Until(() => Time.time >= next || !mewkin.IsOnItsFeet, token);
            }
        }
    }

    /// <summary>From behind a tree or a house, where only its balloon could be tapped.</summary>
    static async Task StepIntoSight(PlayerMewkin mewkin, CancellationToken token)
    {
        if (FieldManager.I.Path.GetNearPointFor(
            mewkin, mewkin.CachedTransform.Position, StepsIntoSight, static point => IsInSight(point.WorldPos)) is not { } place
            || place == mewkin.MovePoint)
            return;
        mewkin.MoveControl.MoveSpeed = StepSpeed;
        mewkin.MoveControl.MoveToPoint(place, null, default(ICompleteAction));
        await Wait.Until(() => !mewkin.IsOnItsFeet || !mewkin.MoveControl.IsMove, token);
    }

    /// <summary>For whoever comes near, from the side from which the player looks at the island now.</summary>
    static bool IsInSight(Vector3 place)
    {
        var (camera, collar, between) = (CameraManager.I.Control, place + new Vector3(0, CollarHeight, 0), new Hit[8]);
        if (camera.FindMainView(place, MaxMeetingDistance) is not { } view)
            return false;
        var eye = camera.CalcPosition(
            view.LookAt, Angles.FromEuler(view.RotationX, camera.RotationEulerY, 0), view.Distance, isLookAtInBounds: false);
        var count = Cast.Sphere(eye, SeenAround, collar - eye, Vector3.Distance(eye, collar), between, InputManager.DefaultTapTargetLayer);
        // Whoever strolls by hides nobody for long.
        return Array.TrueForAll(between[..count], static hit => hit.Collider.Owner.FindInParents<CharaBase>() is not null);
    }

    /// <summary>Whoever is called away before has no time for it.</summary>
    async Task Wave(PlayerMewkin mewkin, CancellationToken token)
    {
        mewkin.StopSequence();
        mewkin.MoveControl.MoveStop(false);
        mewkin.MoveControl.RotationToPosition(CameraManager.I.Control.CachedTransform.Position, TurnDuration, null);
        await Wait.Seconds(0.5f, token);
        if ((mewkin.IsOnItsFeet || mewkin.IsWaitingWorkStart) && Resource?.SequenceWaveHand is { } wave)
            await mewkin.PlaySequence(wave, adjustTime: 0.1f, token: token);
    }
}
