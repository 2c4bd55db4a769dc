namespace Engine;

public enum TweenLoop
{
    /// <summary>Each pass begins where the first did.</summary>
    Restart,
    /// <summary>Every other pass runs backwards.</summary>
    Yoyo,
    /// <summary>Each pass begins where the one before ended; in a sequence that holds for each of its parts.</summary>
    Incremental,
}

/// <summary>When in the frame a tween moves on. Fixed tweens advance in steps of <see cref="Clock.FixedDelta"/>.</summary>
public enum TweenPass { Update, Late, Fixed }

/// <summary>
/// A change over time. It starts by itself in the frame in which it is made, unless a sequence takes it in. Settings are
/// made before it starts. Can be awaited and yielded; both end however the tween ends.
/// </summary>
public abstract class Tween : IPoll
{
    public const int Endless = -1;

    /// <summary>Rounding must not cost a frame.</summary>
    protected const double Tolerance = 1e-5;

    int startFrame = Clock.Frame;
    int loopsDone;
    bool begun;
    bool reached;
    bool toldCompleted;
    double time;
    Action? resume;

    protected Tween(float duration)
    {
        Duration = Math.Max(0f, duration);
        World.Current.Tweens.Add(this);
    }

    /// <summary>Of one pass, without the delay.</summary>
    public float Duration { get; private protected set; }

    /// <summary>Its own speed; 0 holds it.</summary>
    public float Speed { get; set; } = 1f;

    public bool IsPaused { get; set; }

    /// <summary>Not over yet: neither completed nor killed.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsPlaying => IsActive && !IsPaused;
    public bool IsCompleted { get; private set; }

    bool IPoll.Done => !IsActive;

    public Action? Started { get; set; }

    /// <summary>After every step.</summary>
    public Action? Updated { get; set; }

    /// <summary>At the end of every pass, the last one included.</summary>
    public Action? Stepped { get; set; }

    /// <summary>At the end of the last pass; not when it is killed.</summary>
    public Action? Completed { get; set; }

    public Action? Killed { get; set; }

    internal TweenPlan Plan = new(Engine.Ease.OutQuad);

    /// <summary>A sequence drives it.</summary>
    internal bool IsNested;

    /// <summary>The runner holds it.</summary>
    internal bool IsListed;

    /// <summary>How many passes of an incremental sequence around it came before.</summary>
    internal int CarriedLoops;

    /// <summary>From the start of the delay to the end of the last pass.</summary>
    internal double FullLength => Plan.Delay + Duration * (double)Math.Max(1, Plan.Loops);

    bool IsEndless => Plan.Loops == Endless;
    bool IsAtEnd => begun && loopsDone == Plan.Loops;

    /// <summary>Jumps to the end of the last pass and runs what is due on the way, now. An endless tween has no end and goes on.</summary>
    public void Complete()
    {
        if (IsActive && !IsEndless)
            MoveTo(FullLength);
    }

    /// <summary>Ends it where it is, or at its end. Whoever awaits it goes on at once.</summary>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        if (!IsActive)
            return;
        SetActive(false);
        Killed?.Invoke();
        Resume();
    }

    /// <summary>After a fault: over without another callback, but whoever awaits it must not wait forever.</summary>
    internal void Abandon()
    {
        SetActive(false);
        Resume();
    }

    /// <summary>Plays again from the start of the delay, also after its end.</summary>
    public void Restart()
    {
        Rewind();
        startFrame = Clock.Frame;
        (IsCompleted, IsPaused) = (false, false);
        SetActive(true);
        if (!IsListed && !IsNested)
            World.Current.Tweens.Add(this);
    }

    /// <summary>Goes on from another moment, counted from the start of the delay; what is due on the way happens now.</summary>
    public void JumpTo(float seconds)
    {
        if (IsActive)
            Seek(seconds);
    }

    public TweenAwaiter GetAwaiter() => new(this);

    internal void ResumeAtEnd(Action continuation) => resume += continuation;

    /// <summary>Moves on by one step of its pass. False once it is over.</summary>
    internal bool Advance(float seconds)
    {
        EndWithOwner();
        // A tween made in this frame shows its start first, so that it lasts as long as it says.
        if (IsPlaying)
            MoveTo(time + (startFrame == Clock.Frame ? 0f : seconds * Speed));
        return IsActive;
    }

    bool HasLostOwner => Plan.Token.IsCancellationRequested || Plan.Owner is { } owner && !owner.IsAlive();

    internal void EndWithOwner()
    {
        if (IsActive && HasLostOwner)
            Kill();
    }

    void MoveTo(double to)
    {
        Seek(to);
        if (!IsActive || !IsAtEnd)
            return;
        SetActive(false);
        IsCompleted = true;
        Resume();
    }

    internal void Resume()
    {
        var waiting = resume;
        resume = null;
        waiting?.Invoke();
    }

    /// <summary>Goes to a time counted from the start of the delay, through every pass on the way.</summary>
    internal void Seek(double to)
    {
        var forward = to >= time;
        time = to;
        var at = to - Plan.Delay;
        if (at < -Tolerance && !reached)
            return;
        reached = at >= -Tolerance;
        if (!begun)
        {
            begun = true;
            Begin();
            Started?.Invoke();
        }
        if (forward)
            SeekForward(Math.Max(0d, at));
        else
            SeekBack(Math.Max(0d, at));
        if (!IsActive)
            return;
        Updated?.Invoke();
        if (!IsActive || !IsAtEnd || toldCompleted)
            return;
        toldCompleted = true;
        Completed?.Invoke();
    }

    void SeekForward(double at)
    {
        // Without a length, an endless tween makes one pass a step and any other all of its passes at once.
        var done = Duration > 0f ? (int)Math.Min(int.MaxValue, (at + Tolerance) / Duration) : IsEndless ? loopsDone + 1 : Plan.Loops;
        if (!IsEndless)
            done = Math.Min(done, Plan.Loops);
        while (loopsDone < done)
        {
            Play(loopsDone, 1f);
            if (!IsActive)
                return;
            loopsDone++;
            Stepped?.Invoke();
            if (!IsActive)
                return;
            if (loopsDone != Plan.Loops && Plan.LoopMode != TweenLoop.Yoyo)
                BeginPass();
        }
        if (loopsDone != Plan.Loops && Duration > 0f)
            Play(loopsDone, (float)Math.Max(0d, at / Duration - loopsDone));
    }

    void SeekBack(double at)
    {
        toldCompleted = false;
        loopsDone = Duration > 0f ? (int)(at / Duration) : 0;
        if (!IsEndless)
            loopsDone = Math.Min(loopsDone, Plan.Loops - 1);
        Play(loopsDone, Duration > 0f ? (float)Math.Min(1d, at / Duration - loopsDone) : 0f);
    }

    /// <summary>Back to the start without a callback; what it changes returns to where it began.</summary>
    internal void Rewind()
    {
        if (begun && !HasLostOwner)
            Reset();
        time = 0d;
        loopsDone = 0;
        reached = false;
        toldCompleted = false;
    }

    void Play(int loop, float share)
    {
        if (Plan.LoopMode == TweenLoop.Yoyo && (loop & 1) != 0)
            share = 1f - share;
        Apply(Plan.Eased(share), Plan.LoopMode == TweenLoop.Incremental ? loop + CarriedLoops * Math.Max(1, Plan.Loops) : CarriedLoops);
    }

    internal virtual void SetActive(bool on) => IsActive = on;

    /// <summary>Takes the start values, once, after the delay.</summary>
    private protected virtual void Begin() { }

    /// <summary>Another pass follows from the start.</summary>
    private protected virtual void BeginPass() { }

    private protected virtual void Reset() => Apply(0f, 0);

    /// <param name="share">Of the way, eased.</param>
    /// <param name="carried">How many whole ways to add, for incremental passes.</param>
    private protected abstract void Apply(float share, int carried);
}
