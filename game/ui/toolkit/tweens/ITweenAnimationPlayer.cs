using System.Collections;

namespace UI.TweenAnimation;

/// <summary>
/// A component that plays authored sequences on the objects below it. The steps that only the play itself and triggers
/// need go through <see cref="Plays"/>; a sequence is named by its place in <see cref="Data"/>.
/// </summary>
public interface ITweenAnimationPlayer
{
    TweenPlays Plays { get; }

    /// <summary>Entries may be missing.</summary>
    TweenDataSequence?[] Data { get; }

    /// <summary>Where the search for targets begins.</summary>
    Transform Root { get; }

    void Init();
    void Play(TweenAnimationPlayParameter? parameter = null);
    void Stop();
    void Skip();
    void Reset(int index = 0);

    void OnRequestPlay(int index) => Plays.Find(index)?.OnRequestPlay();
    bool IsRequireLoad(int index) => Plays.Find(index)?.IsRequireLoad ?? false;
    IEnumerator? Load(int index) => Plays.Find(index)?.Load();

    void LoadAsync(int index, Action? onComplete)
    {
        if (Plays.Find(index) is { } controller)
            controller.LoadAsync(onComplete);
        else
            onComplete?.Invoke();
    }

    void OnStart(int index) => Plays.Find(index)?.OnStart();
    TweenSequence? CreateSequence(int index, CreateSequenceParameter? parameter = null) => Plays.CreateSequence(index, parameter);
    void OnStepComplete(int index) => Plays.Find(index)?.OnStepComplete();

    void OnEnd(int index)
    {
        Plays.Find(index)?.OnEnd();
        Plays.Forget();
    }
}
