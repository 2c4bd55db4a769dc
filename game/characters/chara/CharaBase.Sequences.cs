/*
 * Plays a character's sequences through its director: a beginning with a loop after it, one
 * sequence once, or a loop for a set time. StartAndLoopSequence keeps the pair in fields and has
 * the director call EndBeginning when nothing plays any more; that call starts the loop.
 * StopSequence withdraws the pair and the waiting call together.
 */
using Mewkin2.Sequences;
using Vorneth.Sequences;

namespace Mewkin2;

public abstract partial class CharaBase
{
    Sequence? beginning, loopAfter;
    Action? onLoopStart;
    readonly Action endBeginning;

    /// <summary>Plays a beginning that a loop is to follow.</summary>
    public bool IsPlayingPlayAndLoopRoutine => beginning is not null;

    /// <summary>The loop follows only when the beginning has played to its end.</summary>
    public void StartAndLoopSequence(Sequence start, Sequence loop, Action? onLoopStart)
    {
        if (IsPlayingPlayAndLoopRoutine)
            StopSequence();
        if (Director is not CharaDirector director)
            return;
        director.Play(start);
        (beginning, loopAfter, this.onLoopStart) = (start, loop, onLoopStart);
        // The fields must be filled by now: Follow calls EndBeginning at once when nothing plays,
        // and that reads them.
        director.Follow(endBeginning);
    }

    void EndBeginning()
    {
        var (start, loop, onStart) = (beginning!, loopAfter!, onLoopStart);
        ForgetLoop();
        // A beginning of 2 seconds that was stopped at 1.2 ends here, with neither callback nor
        // loop.
        if (Director!.Time < start.Duration)
            return;
        onStart?.Invoke();
        PlayLoop(loop);
    }

    void ForgetLoop() => (beginning, loopAfter, onLoopStart) = (null, null, null);

    void PlayLoop(Sequence loop)
    {
        Director!.Play(loop, PlayerMode.Loop);
        Director.Time = 0f;
    }

    /// <summary>
    /// The waiting call is withdrawn too, since EndBeginning would find no beginning once the
    /// fields are empty.
    /// </summary>
    public void StopSequence()
    {
        (Director as CharaDirector)?.Unfollow(endBeginning);
        ForgetLoop();
        Director?.Stop();
    }

    /// <summary>Complete somewhat before the sequence's end, if so wished; it plays on.</summary>
    public async FrameTask PlaySequence(
        Sequence sequence, float adjustTime = 0f, Action? onComplete = null, CancellationToken token = default)
    {
        Director?.Play(sequence);
        // With a duration of 2 and an adjustTime of 0.5, onComplete runs after 1.5 seconds.
        await Wait.Seconds(sequence.Duration - adjustTime, token);
        onComplete?.Invoke();
    }

    /// <summary>Cancelled, it goes on looping.</summary>
    public async Task PlayLoopSequence(Sequence sequence, float loopTime, Action? onComplete = null, CancellationToken token = default)
    {
        if (Director is not null)
            PlayLoop(sequence);
        // The caller's token isn't watched during the wait, only checked after it; its exception
        // then skips StopSequence.
        await Wait.Seconds(loopTime, DestroyToken);
        token.ThrowIfCancellationRequested();
        StopSequence();
        onComplete?.Invoke();
    }
}
