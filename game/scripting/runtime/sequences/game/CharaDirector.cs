using Vorneth.Sequences;

namespace Mewkin2.Sequences;

/// <summary>A character's director.</summary>
public sealed class CharaDirector : Director
{
    readonly List<Action> onEndSequencePlay = [];

    /// <summary>Called once, late in the frame in which nothing plays any more.</summary>
    public void AddListnerOnEndSequence(Action handler) => onEndSequencePlay.Add(handler);

    protected override void OnLateUpdate()
    {
        if (onEndSequencePlay.Count == 0 || IsPlaying)
            return;
        try
        {
            for (var i = 0; i < onEndSequencePlay.Count; i++)
                onEndSequencePlay[i]();
        }
        finally
        {
            onEndSequencePlay.Clear();
        }
    }
}
