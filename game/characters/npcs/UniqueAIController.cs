using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>Lets somebody whom everyone knows follow what the player does in its feature's screen.</summary>
public abstract class UniqueAIController : Component
{
    protected const string BlackboardKey_OpenUI = "OpenUI";
    const string BlackboardKey_IsOpenUI = "IsOpenUI";
    const string BlackboardKey_Tap = "Tap";

    readonly Blackboard blackboard = new();
    CommonRootStateMachine? behaviour;
    AIRunner.IEvaluatorHandler? script;

    protected abstract string GetStateMachinePath();

    protected void Set(string key, bool value = true) => blackboard.Set(key, value);

    public void OpenUI()
    {
        Set(BlackboardKey_OpenUI);
        Set(BlackboardKey_IsOpenUI);
    }

    public virtual void CloseUI() => Set(BlackboardKey_IsOpenUI, false);

    /// <summary>It was touched while its screen is open.</summary>
    public void Tap() => Set(BlackboardKey_Tap);

    protected override void OnStart() => Init(DestroyToken).Forget();

    /// <summary>Its behaviour lives by itself, upon that of its free time.</summary>
    protected virtual async Task Init(CancellationToken token)
    {
        var loaded = await ServiceLocator<IContentLoader>.Instance.LoadAsync<CommonRootStateMachine>(GetStateMachinePath());
        await Wait.Until(static () => GameManager.IsValid && GameManager.I.IsGameStart, token);
        if (Get<UniqueNPC>() is not { } mewkin)
            return;
        await Wait.Until(() => mewkin.IsUpdate, token);
        blackboard.Set<CharaBase>(BlackboardKey.Self, mewkin);
        behaviour = loaded;
        ComeOnTop(mewkin);
        mewkin.AIRunner.IsAutoRun = true;
    }

    /// <summary>Its free time began anew, and lies upon the script, which would never have its turn again.</summary>
    internal void ComeOnTop(UniqueNPC mewkin)
    {
        if (behaviour is null || script is { IsFailed: true })
            return;
        mewkin.AIRunner.Pop(script);
        script = mewkin.AIRunner.Push(behaviour, blackboard);
    }
}
