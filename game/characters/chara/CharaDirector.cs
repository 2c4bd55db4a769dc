using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>A character's director.</summary>
public sealed class CharaDirector : Director
{
    List<Action> onEndSequencePlay = [], told = [];

    /// <summary>Called once, late in the frame in which nothing plays any more.</summary>
    public void AddListnerOnEndSequence(Action handler) => onEndSequencePlay.Add(handler);

    protected override void OnLateUpdate()
    {
        if (onEndSequencePlay.Count == 0 || IsPlaying)
            return;
        // Who begins another sequence now, and wants to know its end, is told next time.
        (onEndSequencePlay, told) = (told, onEndSequencePlay);
        foreach (var handler in told)
            Hooks.Call(handler, static handler => handler());
        told.Clear();
    }
}
