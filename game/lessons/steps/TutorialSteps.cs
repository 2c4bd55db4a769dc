using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A step of a lesson; other machines don't know it.</summary>
public abstract class TutorialBase : UniversalActionParam, ILessonStep;

/// <inheritdoc cref="TutorialBase"/>
public abstract class TutorialConditionBase : UniversalConditionParam, ILessonStep;

/// <summary>A step that lasts until something has happened.</summary>
public abstract class WaitActionBase : TutorialBase;

/// <summary>
/// Whatever a step has set up stays until its state is left, also after it is done. What outlasts its state it takes by the
/// manager's <see cref="TutorialManager.Holds"/>.
/// </summary>
public abstract class TutorialBaseImpl<T> : UniversalAction<T> where T : TutorialBase
{
    /// <summary>Where an effect is kept that goes on beside somebody.</summary>
    protected static readonly string NpcEffectKeyFormat = "NPC{0}_EFFECT";

    /// <summary>None beside a mission, whose scripts run without it.</summary>
    protected TutorialUI? ui;

    protected static TutorialManager? Manager => TutorialManager.GetInstance();
    protected static ICharaManager? Charas => ServiceLocator<ICharaManager>.Instance;

    /// <summary>The island's uppermost screen.</summary>
    protected static object? TopScreen => GameUI.IsValid ? GameUI.I.Stacker.Peek : null;

    protected override void OnInitialize() => ui = Manager?.UI;

    /// <summary>On, touches reach the game only through the hole.</summary>
    protected void SetTutorialUIRaycastTarget(bool isEnable)
    {
        if (ui.IsAlive())
            ui.RaycastTarget = isEnable;
    }
}

/// <summary>Done with its first update.</summary>
public abstract class InstantTutorialImpl<T> : TutorialBaseImpl<T> where T : TutorialBase
{
    protected sealed override void OnUpdate()
    {
        Act();
        Terminate();
    }

    protected abstract void Act();
}

/// <summary>Done when its task is, however that ends. Whoever leaves the state cuts it short.</summary>
public abstract class AsyncTutorialImpl<T> : TutorialBaseImpl<T> where T : TutorialBase
{
    CancellationTokenSource? running;

    protected abstract Task Run(CancellationToken token);

    protected sealed override void OnUpdate()
    {
        if (running is null)
            Play(running = new CancellationTokenSource()).Forget();
    }

    async Task Play(CancellationTokenSource run)
    {
        try
        {
            await Run(run.Token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Faults.Warn($"a step of a lesson was left out: {error.Message}");
        }
        finally
        {
            if (running == run)
                Terminate();
        }
    }

    protected override void OnTerminate()
    {
        var left = running;
        running = null;
        left?.Cancel();
    }
}

public abstract class WaitActionBaseImpl<T> : TutorialBaseImpl<T> where T : WaitActionBase
{
    protected override void OnUpdate()
    {
        if (IsOver())
            Terminate();
    }

    protected abstract bool IsOver();
}

public abstract class TutorialConditionBaseImpl<T> : UniversalCondition<T> where T : TutorialConditionBase;
