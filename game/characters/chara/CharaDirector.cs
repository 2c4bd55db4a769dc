using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>A character's director.</summary>
public sealed class CharaDirector : Director
{
    static readonly Action<Action> call = static next => next();

    readonly List<Action> followers = new(4);
    List<Action> onEndSequencePlay = new(4), told = new(4);

    /// <summary>Called once, as soon as nothing plays any more: what it plays follows without a gap.</summary>
    public void Follow(Action next)
    {
        if (IsPlaying)
            followers.Add(next);
        else
            next();
    }

    public void Unfollow(Action next) => followers.Remove(next);

    /// <summary>Called once, late in the frame in which nothing plays any more.</summary>
    public void AddListnerOnEndSequence(Action handler) => onEndSequencePlay.Add(handler);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // When one of them plays something, the others wait for the end of that.
        for (var left = followers.Count; left > 0 && followers is [var next, ..] && !IsPlaying; left--)
        {
            followers.RemoveAt(0);
            Hooks.Call(next, call);
        }
    }

    protected override void OnLateUpdate()
    {
        if (onEndSequencePlay.Count == 0 || IsPlaying)
            return;
        // Who begins another sequence now, and wants to know its end, is told next time.
        (onEndSequencePlay, told) = (told, onEndSequencePlay);
        foreach (var handler in told)
            Hooks.Call(handler, call);
        told.Clear();
    }
}
