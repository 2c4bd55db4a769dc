/*
 * Runs one play as a routine, with small vector and list helpers beside it. Play halts the former
 * sequence, loads if needed, starts the new one, waits for it and then reports the end. The player
 * is told of a stage before the parameter's matching callback.
 */
using System.Collections;

namespace UI.TweenAnimation;

public static class TweenDataUtility
{
    public static readonly Vector3 VECTOR3_ZERO = Vector3.Zero, VECTOR3_ONE = Vector3.One;
    public static readonly Vector2 VECTOR2_ZERO = Vector2.Zero, VECTOR2_ONE = Vector2.One;

    /// <summary>Leads a player through one play. Stopped from outside, it ends without the last callbacks.</summary>
    public static IEnumerator Play(
        ITweenAnimationPlayer player, TweenAnimationPlayParameter? parameter = null,
        CreateSequenceParameter? sequenceParameter = null)
    {
        parameter ??= new TweenAnimationPlayParameter();
        var index = parameter.targetDataIndex;
        // Comes before Load, since StopSequence also stops loads of the controllers and would cut
        // off this play's own.
        player.Plays.StopSequence();
        player.OnRequestPlay(index);
        if (player.IsRequireLoad(index))
            yield return player.Load(index);
        parameter.onLoad?.Invoke();
        player.OnStart(index);
        parameter.onStart?.Invoke();
        // Without a sequence onPlay is left out, but the play still reaches OnEnd and onEnd.
        if (player.CreateSequence(index, sequenceParameter) is { } sequence)
        {
            sequence.OnStep(() => player.OnStepComplete(index));
            parameter.onPlay?.Invoke(sequence);
            yield return sequence;
        }
        player.OnEnd(index);
        parameter.onEnd?.Invoke();
    }

    public static Vector3 Scale(Vector3 a, Vector3 b) => a * b;
    public static Vector2 Scale(Vector2 a, Vector3 b) => new(a.X * b.X, a.Y * b.Y);

    /// <summary>Takes out of the list what the predicate accepts.</summary>
    public static List<T> PickUp<T>(List<T> list, Predicate<T> predicate)
    {
        var picked = list.FindAll(predicate);
        // Asks the predicate a second time, so its answer for an item must not change between the
        // calls.
        list.RemoveAll(predicate);
        return picked;
    }
}
