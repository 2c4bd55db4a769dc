using System.Collections;

namespace UI.TweenAnimation;

/// <summary>Plays any of several sequences, or all of them in a row whenever its object appears.</summary>
public sealed class SimpleTweenSequencePlayer : Component, ITweenAnimationPlayer
{
    /// <summary>Entries may be missing.</summary>
    public TweenDataSequence?[] list = [];

    public bool isPlayOnEnable = true;

    public SimpleTweenSequencePlayer() => Plays = new TweenPlays(this);

    /// <summary>The whole list has been played.</summary>
    [NotSaved] public Action? CompletedEvent;

    /// <summary>A pass of the sequence with this index has ended.</summary>
    [NotSaved] public Action<int>? OnStepCompleteEvent;

    public TweenPlays Plays { get; }
    public TweenDataSequence?[] Data => list;
    public Transform Root => Transform;

    /// <summary>Null when idle.</summary>
    public TweenSequence? PlayingSequnece => Plays.Sequence;

    protected override void OnCreate() => Init();

    protected override void OnEnable()
    {
        if (isPlayOnEnable)
            PlayAll();
    }

    protected override void OnDisable() => Stop();
    protected override void OnDestroy() => Plays.Destroy();

    public void Init() => Plays.Init(list);

    public void Play(int index)
    {
        if (Plays.Find(index) is not null)
            Play(new TweenAnimationPlayParameter { targetDataIndex = index });
        else if (Plays.IsInitialized)
            Faults.Report("データなし");
    }

    public void Play(TweenAnimationPlayParameter? parameter = null) => Plays.Play(parameter);

    public void PlayAll()
    {
        Stop();
        Plays.Run(PlayOneByOne());
    }

    IEnumerator PlayOneByOne()
    {
        for (var i = 0; i < Plays.Count; i++)
            if (Plays.Find(i) is not null)
                yield return TweenDataUtility.Play(this, i);
        CompletedEvent?.Invoke();
    }

    /// <summary>Ends with the play, or when another one takes over. A cancelled token ends the wait; the animation goes on.</summary>
    /// <exception cref="OperationCanceledException">Also when the player was destroyed: whoever waited has nothing left to do.</exception>
    public async Task PlayAsync(TweenAnimationPlayParameter? parameter = null, bool skip = false, CancellationToken token = default)
    {
        parameter ??= new TweenAnimationPlayParameter();
        var isOver = false;
        parameter.onEnd += () => isOver = true;
        Play(parameter);
        var play = Plays.Running;
        if (skip && !isOver)
            Skip();
        while (!isOver)
        {
            if (!this.IsAlive())
                throw new OperationCanceledException("destroyed while animating");
            // Nobody tells the end of a play that was stopped, or that could not begin on a hidden object.
            if (Plays.Running != play || !Owner.Active)
                break;
            await Wait.NextFrame(token);
        }
        token.ThrowIfCancellationRequested();
    }

    public void Stop() => Plays.Stop();
    public void Skip() => Plays.Skip();
    public void Reset(int index = 0) => Plays.Find(index)?.Reset();
    public TweenSequence? CreateSequence(int index, CreateSequenceParameter? parameter = null) => Plays.CreateSequence(index, parameter);

    void ITweenAnimationPlayer.OnStepComplete(int index)
    {
        Plays.Find(index)?.OnStepComplete();
        OnStepCompleteEvent?.Invoke(index);
    }
}
