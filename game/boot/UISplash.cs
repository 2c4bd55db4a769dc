/*
 * Opening starts the entry animation and the minimum wait as one stored task. Disposal awaits that
 * task before it plays the exit animation, so a caller who disposes early still waits for both.
 */
using System.Collections;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Covers the start of the program. It stays for a moment at least, and leaves when it is disposed of.</summary>
public sealed class UISplash : AppStackableUIBase<UISplash.Param>, IAsyncDisposable
{
    public const string AssetPath = "UI/Splash/Splash";

    public sealed class Param : AppUIStackerDefaultParam;

    /// <summary>
    /// The number of each value becomes the targetDataIndex in Play, so the order here must match
    /// the sequence player's data.
    /// </summary>
    public enum AnimType { In, Out }

    public float durationTime = 2f;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    Task idleTask = Task.CompletedTask;

    public override IEnumerator? OnOpen(Param? param)
    {
        idleTask = Idle();
        return null;
    }

    public async Task Idle()
    {
        await Play(AnimType.In);
        await Wait.Seconds(durationTime, DestroyToken);
    }

    public async ValueTask DisposeAsync() => await Disable();

    public async Task Disable()
    {
        await idleTask;
        await Play(AnimType.Out);
    }

    Task Play(AnimType type)
        => sequencePlayer.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = (int)type }, token: DestroyToken);
}
