using Engine.Animation;
using Engine.Input;
using Engine.Physics;
using Engine.Sound;
using Engine.UI;

namespace Engine;

/// <summary>All that lives: the root objects, who takes part in which pass, and the order of a frame.</summary>
public sealed class World
{
    readonly HookList updates = new("OnUpdate", static c => c.RunUpdate(), static c => ref c.UpdateSlot, static h => h.Order);
    readonly HookList lateUpdates = new("OnLateUpdate", static c => c.RunLateUpdate(), static c => ref c.LateSlot, static h => h.LateOrder);
    readonly HookList fixedUpdates = new("OnFixedUpdate", static c => c.RunFixedUpdate(), static c => ref c.FixedSlot, static h => h.Order);
    readonly List<Component> starting = new(1024);
    readonly List<IMortal> graves = [];
    double fixedTime;

    public World()
    {
        End();
        Current = this;
        Clock.Reset();
    }

    public static World Current { get; private set; } = new();

    /// <summary>The program quits, or a new world takes over: whoever keeps something of the old one lets it go.</summary>
    public static event Action? Ended;

    public static void End()
    {
        foreach (var top in Current?.Roots.ToArray() ?? [])
            top.Owner.DestroyNow();
        Faults.Tell(Ended, nameof(Ended));
    }

    /// <summary>The first object of that name, depth first through the roots.</summary>
    public SceneObject? FindByName(string name, bool inactive = false)
    {
        foreach (var root in RootList)
            if (root.Owner.FindByName(name, inactive) is { } match)
                return match;
        return null;
    }

    public T? Find<T>(bool inactive = false) where T : class
    {
        foreach (var root in RootList)
            if (root.Owner.Find<T>(inactive) is { } match)
                return match;
        return null;
    }

    public List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList)
            root.Owner.FindAll(found, inactive);
        return found;
    }

    internal List<Transform> RootList { get; } = [];
    internal RoutineList Routines { get; } = new();
    internal FrameTasks Tasks { get; } = new();
    internal TweenRunner Tweens { get; } = new();
    internal ColliderSet Colliders { get; } = new();
    internal AnimationPass Animations { get; } = new();

    public IReadOnlyList<Transform> Roots => RootList;

    /// <summary>
    /// More than one while the player only waits: what goes on from frame to frame then needn't wait for as many pictures.
    /// </summary>
    public int StepsAPicture { get; set; } = 1;

    /// <summary>Async code on this thread resumes within the frames from now on. During a frame that is always so.</summary>
    public void TakeThread() => SynchronizationContext.SetSynchronizationContext(Tasks);

    /// <summary>One frame without its picture.</summary>
    public void Step(float seconds)
    {
        var outside = SynchronizationContext.Current;
        TakeThread();
        try
        {
            RunStages(seconds);
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outside);
        }
    }

    /// <summary>The order that everything may rely on.</summary>
    void RunStages(float seconds)
    {
        Clock.Advance(seconds);
        PlayerInput.Read();
        UiWorld.Current.Pointers.Run();
        Tasks.Run();
        RunStarts();
        RunFixedSteps();
        updates.Run();
        Routines.Run();
        Tweens.Run(TweenPass.Update);
        Animations.Run();
        lateUpdates.Run();
        Tweens.Run(TweenPass.Late);
        SoundMix.Current?.Step(Clock.UnscaledDelta);
        Tasks.RunAtEnd();
        BuryGone();
        UiWorld.Current.Prepare();
    }

    void RunStarts()
    {
        // A start may add further components; they start in this frame too.
        for (var i = 0; i < starting.Count; i++)
            starting[i].Start();
        starting.Clear();
    }

    void RunFixedSteps()
    {
        fixedTime += Clock.Delta;
        while (fixedTime >= Clock.FixedDelta)
        {
            fixedTime -= Clock.FixedDelta;
            fixedUpdates.Run();
            Tweens.Run(TweenPass.Fixed);
        }
        Tweens.RunUnscaledFixedSteps();
    }

    void BuryGone()
    {
        for (var i = 0; i < graves.Count; i++)
        {
            if (graves[i] is SceneObject gone)
                gone.Finish();
            else
                ((Component)graves[i]).DestroyNow();
        }
        graves.Clear();
    }

    internal void Bury(IMortal gone) => graves.Add(gone);

    internal void Enlist(Component component)
    {
        if (!component.Started)
            starting.Add(component);
        if (component.Hooks.Update)
            updates.Add(component);
        if (component.Hooks.LateUpdate)
            lateUpdates.Add(component);
        if (component.Hooks.FixedUpdate)
            fixedUpdates.Add(component);
    }

    internal void Dismiss(Component component)
    {
        updates.Remove(component);
        lateUpdates.Remove(component);
        fixedUpdates.Remove(component);
    }
}
