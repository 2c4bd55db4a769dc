using System.Collections;

namespace Engine;

/// <summary>
/// Behaviour or data attached to a <see cref="SceneObject"/>. OnCreate runs inside the call that adds or copies it,
/// OnStart once before its first update; frame hooks reach only classes that override them.
/// </summary>
public abstract class Component : IMortal
{
    internal readonly HookTable Hooks;
    internal int UpdateSlot = -1, LateSlot = -1, FixedSlot = -1;
    internal List<Routine>? Routines;
    CancellationTokenSource? destroyed;
    [Saved] bool enabled = true;
    bool awake;

    protected Component() => Hooks = HookTable.For(GetType());

    /// <summary>Takes the work ahead that the first one of a class makes; on any thread.</summary>
    public static void Expect<T>() where T : Component => HookTable.New(typeof(T));

    public SceneObject Owner { get; internal set; } = null!;
    public Transform Transform => Owner.Transform;

    internal bool Created { get; private set; }

    /// <summary>Created, enabled and on an active object.</summary>
    internal bool Running { get; private set; }

    internal bool Started { get; private set; }
    public bool IsGone { get; internal set; }

    public override string ToString() => Owner is null ? GetType().Name : $"{GetType().Name} on {Owner.Path}";

    /// <summary>The component's copy, while a tree that holds it is being copied.</summary>
    internal Component? Twin;

    /// <summary>The component's own switch; its enable hooks follow it and the object's activity.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Refresh();
        }
    }

    public bool ActiveAndEnabled => enabled && !IsGone && Owner.Active;

    /// <summary>Cancelled when the component is destroyed, not when it is switched off.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            if (IsGone && destroyed is null)
                return new CancellationToken(true);
            return (destroyed ??= new CancellationTokenSource()).Token;
        }
    }

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }
    protected virtual void OnStart() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnFixedUpdate() { }
    protected virtual void OnDestroy() { }

    /// <summary>The object, or one above it, got another parent.</summary>
    protected virtual void OnParentChanged() { }

    /// <summary>
    /// Runs the steps to their first wait now, then on with each frame. Ends with
    /// the component, and when its object is deactivated.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (Routines is null or [])
            return;
        if (Routines is [var only])
            only.Stop();
        else
            foreach (var routine in Routines.ToArray())
                routine.Stop();
    }

    /// <summary>Reads as gone from now on; its last hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone)
            return;
        if (this == Transform)
            throw new InvalidOperationException($"{Owner.Path} can't be without its place: destroy the object");
        IsGone = true;
        World.Current.Bury(this);
    }

    public void DestroyNow()
    {
        if (this == Transform)
            throw new InvalidOperationException($"{Owner.Path} can't be without its place: destroy the object");
        IsGone = true;
        Owner.Remove(this);
        Finish();
    }

    public T? Get<T>() where T : class => Owner.Get<T>();

    internal void Create()
    {
        if (Created || IsGone)
            return;
        Created = true;
        Guard("OnCreate", static c => c.OnCreate());
    }

    /// <summary>The enable hooks follow its switches from now on.</summary>
    internal void Wake()
    {
        awake = Created;
        Refresh();
    }

    /// <summary>The object was switched on or off.</summary>
    internal void FollowOwner()
    {
        if (!Owner.Active)
            StopAllRoutines();
        Refresh();
    }

    /// <summary>Brings the enable hooks and the frame lists in line with the switches.</summary>
    internal void Refresh()
    {
        var shouldRun = awake && ActiveAndEnabled;
        if (shouldRun == Running)
            return;
        Running = shouldRun;
        if (shouldRun)
        {
            World.Current.Enlist(this);
            Guard("OnEnable", static c => c.OnEnable());
        }
        else
        {
            World.Current.Dismiss(this);
            Guard("OnDisable", static c => c.OnDisable());
        }
    }

    internal void Start()
    {
        if (Started || !Running || IsGone)
            return;
        Started = true;
        if (Hooks.Start)
            Guard("OnStart", static c => c.OnStart());
    }

    /// <summary>The last hooks, once, whoever asks for them.</summary>
    internal void Finish()
    {
        if (!Created)
            return;
        IsGone = true;
        Refresh();
        StopAllRoutines();
        Created = false;
        Guard("OnDestroy", static c => c.OnDestroy());
        Guard("the end of a task", static c => c.destroyed?.Cancel());
    }

    /// <summary>Those that begin later have a life of their own.</summary>
    internal void EndTasks()
    {
        if (destroyed is null)
            return;
        Guard("the end of a task", static c => c.destroyed!.Cancel());
        destroyed = null;
    }

    internal void RunUpdate() => OnUpdate();
    internal void RunLateUpdate() => OnLateUpdate();
    internal void RunFixedUpdate() => OnFixedUpdate();

    internal void RunParentChanged()
    {
        if (Created && Hooks.ParentChanged)
            Guard("OnParentChanged", static c => c.OnParentChanged());
    }

    void Guard(string hook, Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, hook);
        }
    }
}
