using Engine.UI;
using UI.TweenAnimation;

/// <summary>Gives a button its feel: it answers the finger's touch and its leaving, and moves a little while it waits.</summary>
public sealed class ButtonAnimation : Component, ITweenAnimationPlayer, IPointerDown, IPointerUp
{
    const int Press = 0, Release = 1, Idle = 2;

    static readonly TweenAnimationPlayParameter pressParameter = Press, idleParameter = Idle;

    readonly TweenAnimationPlayParameter releaseParameter;

    /// <summary>Where the search for targets begins; the own object by default.</summary>
    public Transform? root;

    public TweenDataSequence? press;
    public TweenDataSequence? release;
    public TweenDataSequence? idle;

    Selectable? targetSelectable;

    public ButtonAnimation()
    {
        Plays = new TweenPlays(this);
        releaseParameter = new TweenAnimationPlayParameter { targetDataIndex = Release, onEnd = PlayIdle };
    }

    public TweenPlays Plays { get; }
    public Transform Root => root ?? Transform;

    /// <summary>Press, release and idle; a shorter list sets the first ones.</summary>
    public TweenDataSequence?[] Data
    {
        get => [press, release, idle];
        set
        {
            if (value is [var first, ..])
                press = first;
            if (value is [_, var second, ..])
                release = second;
            if (value is [_, _, var third, ..])
                idle = third;
        }
    }

    protected override void OnStart()
    {
        targetSelectable = Get<Selectable>();
        Init();
    }

    public void Init()
    {
        Plays.Init(Data);
        PlayIdle();
    }

    void PlayIdle()
    {
        if (idle is not null && targetSelectable is not { Interactable: false })
            Play(idleParameter);
    }

    /// <summary>A button that can't be pressed doesn't wait for it.</summary>
    public void OnChangeInteractable()
    {
        if (idle is null || !Plays.IsInitialized)
            return;
        Stop();
        Reset();
        PlayIdle();
    }

    protected override void OnEnable()
    {
        if (Plays.IsInitialized)
            PlayIdle();
    }

    protected override void OnDisable()
    {
        Stop();
        Plays.Find(Press)?.Reset();
    }

    protected override void OnDestroy() => Plays.Destroy();

    public void OnPointerDown(PointerEvent e)
    {
        if (CanAnswer())
            Play(pressParameter);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (CanAnswer())
            Play(releaseParameter);
    }

    bool CanAnswer()
    {
        // The first touch may come before the start.
        targetSelectable ??= Get<Selectable>();
        if (targetSelectable is null)
            Faults.Report("Buttonが付いてません.");
        return targetSelectable is { Interactable: true };
    }

    /// <summary>Without such a sequence the button returns to its first look.</summary>
    public void Play(TweenAnimationPlayParameter? parameter = null)
    {
        if (Plays.Find(parameter?.targetDataIndex ?? Press) is not null)
        {
            Plays.Play(parameter);
            return;
        }
        Stop();
        Reset();
        parameter?.onEnd?.Invoke();
    }

    public void Stop() => Plays.Stop();
    public void Skip() => Plays.Skip();

    public void Reset(int index = 0)
    {
        for (var i = Press; i <= Idle; i++)
            Plays.Find(i)?.Reset();
    }

    /// <summary>The ended sequence stays the present one: there is nothing to skip until the next play.</summary>
    void ITweenAnimationPlayer.OnEnd(int index) => Plays.Find(index)?.OnEnd();
}
