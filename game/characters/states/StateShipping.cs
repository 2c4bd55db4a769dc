using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>On a trip with the ship, from the call to the return. The port's script says what is done; this tells it how far the trip is.</summary>
public sealed class StateShipping : MewkinStateBase<MewkinBase>, IRequireParameter<StateShipping.Param>, IStateTapHandler
{
    public sealed class Param(IRootAI? rootAI, Transform calledAnchor, Transform briefingAnchor, Transform returnAnchor, ShippingControl control)
    {
        public IRootAI? RootAI { get; } = rootAI;
        public Transform CalledAnchor { get; } = calledAnchor;
        public Transform BriefingAnchor { get; } = briefingAnchor;
        public Transform ReturnAnchor { get; } = returnAnchor;
        public ShippingControl Control { get; } = control;
    }

    readonly Blackboard blackBoard = new();
    AIRunner.IEvaluatorHandler? behaviour;

    public Param? Parameter { get; set; }
    ShippingControl Control => Parameter!.Control;

    public override void Start()
    {
        var playable = Control.Playable!;
        blackBoard.Set<CharaBase>(BlackboardKey.Self, Owner);
        blackBoard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, playable);
        blackBoard.Set("Briefing_Trans", Parameter!.BriefingAnchor);
        blackBoard.Set("Called_Trans", Parameter.CalledAnchor);
        blackBoard.Set(BlackboardKey.Facility, Control);
        blackBoard.Set("Hide_Trans", playable.HidePositionAnchor);
        blackBoard.Set("Appear_Trans", playable.AppearPositionAnchor);
        blackBoard.Set("Return_Trans", Parameter.ReturnAnchor);
        CountCalled();
        if (Parameter.RootAI is { } ai)
        {
            behaviour = Runner.Push(ai, blackBoard);
            PrepareSequence(behaviour.Context, ai);
        }
        Control.OnChangeState += SetShippingState;
        SetShippingState(Control.State);
    }

    void CountCalled() => blackBoard.Set("Called_MewkinCount", Control.AssignMewkin is null ? 0 : 1);
    void SetShippingState(ShippingControl.ShippingState state) => blackBoard.Set("State", (int)state);

    public override void Update()
    {
        switch (Control.State)
        {
            case ShippingControl.ShippingState.Preparation:
                CountCalled();
                break;
            case ShippingControl.ShippingState.Running:
                blackBoard.Set("RemainingTime", Control.LeftTimeSecond);
                break;
            case ShippingControl.ShippingState.CoolTime:
                blackBoard.Set("CoolTime", Control.LeftCoolTimeSecond);
                break;
        }
        Runner.Tick();
    }

    public void TapAction() => Control.OnTapChara();

    public override void Finish()
    {
        Runner.Pop(behaviour);
        behaviour = null;
        TerminateAI();
        Control.OnChangeState -= SetShippingState;
        Owner.Reset(isNeedWarp: true);
    }
}
