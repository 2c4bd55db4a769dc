namespace Mewkin2;

public sealed partial class CharaMoveControl
{
    /// <summary>What the present move was before a show took its place.</summary>
    MoveType parkedType;
    int parkedTicket;

    Action? onWarpPrev;

    /// <summary>A show has the body for a moment. The move isn't over before that.</summary>
    public bool IsParked => parkedType != MoveType.Stop;

    public bool CanWarp { get; set; } = true;

    /// <summary>Which of the appearances a warp ends with.</summary>
    public int WarpAppearMotionIndex { get; set; }

    /// <summary>Called before every warp, also before one that is then refused.</summary>
    public void AddOnWarpPrev(Action callback) => onWarpPrev += callback;
    public void RemoveOnWarpPrev(Action callback) => onWarpPrev -= callback;

    /// <summary>Stands on the target at once. Without the animation a running move goes on from there.</summary>
    public void Warp(MovePoint target, bool isNeedEffect, bool isNeedWarpAnimation)
    {
        onWarpPrev?.Invoke();
        if (!CanWarp)
            return;
        if (isNeedEffect && owner is { IsShow: true })
            ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(IFieldEffects.MewkinWarp, Place.Position);
        mover.SetMovePoint(target, true);
        Position = goalPosition ?? target.WorldPos;
        if (!isNeedEffect)
            return;
        SoundManager.GetInstance()?.SE.Play(SE_ID.Scene_Warp, Place.Owner);
        if (isNeedWarpAnimation)
            Appear(owner?.DestroyToken ?? Place.DestroyToken).Forget();
    }

    async FrameTask Appear(CancellationToken token)
    {
        var ticket = Park();
        try
        {
            var shows = ServiceLocator<ICharaManager>.Instance?.Resource?.MewkinAppearExteriorSequences;
            if (owner?.Director is { } director && shows.TryGetValue(WarpAppearMotionIndex, out var show))
            {
                PlayOnce(director, show);
                do
                    await Wait.NextFrame(token);
                while (director.IsAlive() && director.IsPlaying);
            }
        }
        catch (OperationCanceledException)
        {
            return;
        }
        Unpark(ticket);
    }

    /// <summary>Holds the present move while a sequence has the body.</summary>
    int Park()
    {
        Unpark();
        MovePause();
        (parkedType, moveType) = (moveType, MoveType.Stop);
        return ++parkedTicket;
    }

    /// <summary>Ends the held move: complete when it led to where the mover is now. Does nothing if another move began meanwhile.</summary>
    void Unpark(int ticket)
    {
        if (ticket == parkedTicket && parkedType != MoveType.Stop)
            MoveStop(mover.MovePoint == goalPoint);
    }

    void Unpark()
    {
        if (parkedType == MoveType.Stop)
            return;
        (moveType, parkedType) = (parkedType, MoveType.Stop);
        parkedTicket++;
    }
}
