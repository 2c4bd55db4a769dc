using Game.Tests.Scripting;
using Mewkin2.Net;
using Mewkin2.Sequences;
using Vorneth;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;

namespace Game.Tests.Characters;

/// <summary>A meadow whose Mewkins have behaviours: diaries, which tell when they run.</summary>
sealed class Village : IDisposable
{
    public Village(int columns = 6, int rows = 6)
    {
        Meadow = new Meadow(columns, rows);
        Meadow.World.TakeThread();
        Resource = new CharaResourceHolder
        {
            MewkinBaseTemplate = Doll.Bare, mewkinFreeAI = Will<CommonRootStateMachine>("free"),
            mewkinWelcomeAI = Will<CommonRootStateMachine>("welcome"), mewkinJoinAI = Will<CommonRootStateMachine>("join"),
            randomActions = [Fancy("dance", ticks: 3)],
        };
        Shelf[CharaResourceHolder.AssetPath] = Resource;
        ServiceLocator<IContentLoader>.Bind(Shelf);
        Meadow.Manager.StartRoutine(Meadow.Manager.LoadResourceHolder());
        Meadow.Step(0.2f);
        Diary.Lines.Clear();
    }

    public Meadow Meadow { get; }
    public CharaResourceHolder Resource { get; }
    public Shelf Shelf { get; } = [];

    /// <summary>What the log was told.</summary>
    public Hearing Told { get; } = new();

    public void Dispose()
    {
        Told.Dispose();
        ServiceLocator<IContentLoader>.Unbind();
        SynchronizationContext.SetSynchronizationContext(null);
    }

    public Doll Settle(int x = 0, int z = 0)
    {
        var root = Doll.Bare.Instantiate(Meadow.Manager.CachedTransform);
        root.Name = $"doll {x} {z}";
        root.Add<CharaDirector>();
        var doll = root.Add<Doll>();
        doll.Data = new UserChara();
        doll.SetUp(Meadow[x, z]);
        doll.Show(isImmediate: true);
        Meadow.Manager.Add(doll);
        return doll;
    }

    public static void Tap(MewkinBase mewkin) => ((IStateTapHandler)mewkin.CurrentState!).TapAction();

    /// <summary>It lives by these from now on, the first one to start with.</summary>
    public static AIRunner.IEvaluatorHandler Lead(MewkinBase mewkin, StateParam[] states, CharaBase? target = null)
    {
        var blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, mewkin);
        if (target is not null)
            blackboard.Set(BlackboardKey.Target, target);
        return mewkin.AIRunner.Push(new CommonRootStateMachine { Name = "led", States = [.. states] }, blackboard);
    }

    /// <summary>Writes its name in each tick, and ends after some.</summary>
    public static T Will<T>(string name, int ticks = int.MaxValue, string failsAt = "") where T : StateMachineAsset, new()
    {
        var end = new StateParam { Name = "end", IsExitState = true };
        var state = new StateParam
        {
            Name = name,
            IsStartState = true,
            Actions = [new Note(name) { Ticks = ticks, FailsAt = failsAt }],
            Transitions = [new(end, new FinishAllActionsConditionParam())],
        };
        return new T { Name = name, States = [state, end] };
    }

    public static RandomActionData Fancy(string name, int ticks, string failsAt = "")
        => new() { Name = name, ActionName = name, MainAI = Will<CharaActionStateMachine>(name, ticks, failsAt) };

    public static Sequence Act(float seconds) => new((int)(seconds * 30), new CharaSequence()) { Name = "act" };
}
