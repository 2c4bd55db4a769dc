using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>On a trip, from the call to the return. The place's script says what is done; this tells it how far the trip is.</summary>
public abstract class StateTrip : MewkinStateBase<MewkinBase>, IRequireParameter<StateTrip.Param>, IStateTapHandler
{
    public sealed class Param(
        IRootAI? rootAI, Transform calledAnchor, Transform briefingAnchor, Transform returnAnchor, TripControl control,
        int slot = 0)
    {
        public IRootAI? RootAI { get; } = rootAI;
        public Transform CalledAnchor { get; } = calledAnchor;
        public Transform BriefingAnchor { get; } = briefingAnchor;
        public Transform ReturnAnchor { get; } = returnAnchor;
        public TripControl Control { get; } = control;

        /// <summary>Its place among those who go.</summary>
        public int Slot { get; } = slot;

        /// <summary>Seconds by which it comes later than the others, and leaves later.</summary>
        public float StartDelay { get; init; }
        public float ReturnDelay { get; init; }
    }

    AIRunner.IEvaluatorHandler? behaviour;

    public Param? Parameter { get; set; }
    protected TripControl Control => Parameter!.Control;
    protected Blackboard blackBoard { get; } = new();

    public override void Start()
    {
        var playable = Control.Playable!;
        IsOver = false;
        blackBoard.Set<CharaBase>(BlackboardKey.Self, Owner);
        blackBoard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, playable);
        blackBoard.Set("Briefing_Trans", Parameter!.BriefingAnchor);
        blackBoard.Set("Called_Trans", Parameter.CalledAnchor);
        blackBoard.Set(BlackboardKey.Facility, Control);
        blackBoard.Set("Hide_Trans", playable.HidePositionAnchor);
        blackBoard.Set("Appear_Trans", playable.AppearPositionAnchor);
        blackBoard.Set("Return_Trans", Parameter.ReturnAnchor);
        blackBoard.Set("StartDelay", Parameter.StartDelay);
        blackBoard.Set("ReturnDelay", Parameter.ReturnDelay);
        blackBoard.Set("Order", Parameter.Slot + 1);
        CountCalled();
        if (Parameter.RootAI is { } ai)
        {
            behaviour = Runner.Push(ai, blackBoard);
            PrepareSequence(behaviour.Context, ai);
        }
        Control.OnChangeTrip += OnChangeTrip;
        OnChangeTrip(Control.Trip);
    }

    void CountCalled() => blackBoard.Set("Called_MewkinCount", Control.Travellers.Count);
    protected virtual void OnChangeTrip(ITripBase.TripState state) => blackBoard.Set("State", (int)state);

    public override void Update()
    {
        if (IsOver)
            return;
        switch (Control.Trip)
        {
            case ITripBase.TripState.Preparation:
                CountCalled();
                break;
            case ITripBase.TripState.Running:
                blackBoard.Set("RemainingTime", Control.LeftTimeSecond);
                break;
            case ITripBase.TripState.CoolTime:
                blackBoard.Set("CoolTime", Control.LeftCoolTimeSecond);
                break;
        }
        Runner.Tick();
    }

    public void TapAction() => Control.OnTapChara();

    /// <summary>The Mewkin is on its way home.</summary>
    public bool IsOver { get; private set; }

    /// <summary>However the trip ends, the place has nothing more to tell.</summary>
    protected void End()
    {
        IsOver = true;
        Runner.Pop(behaviour);
        behaviour = null;
        TerminateAI();
        Control.OnChangeTrip -= OnChangeTrip;
    }

    public override void Finish()
    {
        if (IsOver)
            return;
        End();
        Owner.Reset(isNeedWarp: true);
    }
}

/// <summary>With the ship.</summary>
public sealed class StateShipping : StateTrip;

/// <summary>With friends.</summary>
public sealed class StateExpedition : StateTrip
{
    const float LowestSpeed = 1f, HighestSpeed = 3f;
    const int ShortestWalk = 5, LongestWalk = 9;

    ExpeditionControl Site => (ExpeditionControl)Control;

    /// <summary>Each knows how good its own find is.</summary>
    protected override void OnChangeTrip(ITripBase.TripState state)
    {
        if (state == ITripBase.TripState.Result)
            blackBoard.Set("RemainingTime", 0);
        if (state is ITripBase.TripState.Running or ITripBase.TripState.Result)
            blackBoard.Set(
                "RewardRarity",
                Site.UserExpedition?.Rewards?.ElementAtOrDefault(Parameter!.Slot) is { } find ? (int)find.Rarity - 1 : 0);
        base.OnChangeTrip(state);
    }

    /// <summary>Off to the nearest place where there is room, and on from there.</summary>
    public void Dissolution()
    {
        if (IsOver)
            return;
        End();
        var here = Owner.CachedTransform.Position;
        var near = Site.IsAlive()
            ? Site.GetDissolutionMovePoints().Where(static point => point.IsFree(false))
                .MinBy(point => Vector3.DistanceSquared(point.WorldPos, here))
            : null;
        Owner.Reset(isNeedWarp: near is null);
        if (near is null)
        {
            Owner.Dispatch(MewkinBase.Event.ToFree);
            return;
        }
        Owner.SetMovePoint(near, true);
        // Whoever was in the basket when the game began has not walked a step yet.
        Owner.MoveControl.MoveSpeed = LowestSpeed;
        Owner.MoveControl.MoveToPosition(near.WorldPos, () =>
        {
            Owner.StartRandomWalk(new RandomWalkBase.Param
            {
                MoveSpeed = GlobalRandom.Range(LowestSpeed, HighestSpeed),
                PathCount = GlobalRandom.Range(ShortestWalk, LongestWalk + 1),
            });
            Owner.Dispatch(MewkinBase.Event.ToFree);
        }, isCheckForward: false);
    }
}
