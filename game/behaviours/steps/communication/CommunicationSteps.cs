/*
 * Starts a meeting between Mewkins, has them act together and waits until they are complete.
 * CommunicationAction attaches the accessors in OnInitialize, and the Impls then read Self and
 * State through them. Each Impl ends in its own way: by watching a flag in OnUpdate, by a
 * callback, or by looking at the decoration of the meeting. If the player's Mewkin is missing,
 * they terminate, so that a script doesn't hang.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Communication;

/// <summary>Something that Mewkins do who have met.</summary>
public abstract class CommunicationActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<CharaBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<StateCommunication> State = Overridable.Const(BlackboardKey.StateCommunication);
}

/// <inheritdoc/>
public abstract class CommunicationAction<T> : UniversalAction<T> where T : CommunicationActionParam
{
    BlackboardAccessor<CharaBase> m_Self;
    BlackboardAccessor<StateCommunication> m_State;

    /// <summary>Only the player's own meet.</summary>
    protected PlayerMewkin? Self => (m_Self.Get(this) as PlayerMewkin).OrNull();
    protected StateCommunication? State => m_State.Get(this);

    protected override void OnInitialize()
    {
        // Self and State read through these, so a subclass with its own OnInitialize has to call
        // the base before it uses them.
        m_Self.Attach(Param.Self);
        m_State.Attach(Param.State);
    }
}

[UniversalAction(PathPrefix.Communication + "開始"), Desc("コミュニケーションを始め、終わるまで待ちます。")]
public sealed class StartCommunication : CommunicationActionParam
{
    [Slot("SpecialPercent"), Desc("特別な集まりの重み")] public float SpecialPercent = 100f;
    [Slot("CommonActionPercent"), Desc("普通の集まりの重み")] public float CommonActionPercent = 100f;

    public override IUniversalAction Derive() => new StartCommunicationImpl();
}

public sealed class StartCommunicationImpl : CommunicationAction<StartCommunication>
{
    ParameterBinding<float> m_SpecialPercent = "SpecialPercent";
    ParameterBinding<float> m_CommonActionPercent = "CommonActionPercent";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        if (Self is not { } self)
        {
            Terminate();
            return;
        }
        // Both weights are set before the start, so the meeting has them from its first moment.
        self.Meeting.SpecialActionPercent = m_SpecialPercent.Resolve(this);
        self.Meeting.CommonActionPercent = m_CommonActionPercent.Resolve(this);
        self.StartCommunication(self.Meeting);
    }

    protected override void OnUpdate()
    {
        // Self is looked up again at each update, so the wait ends when the meeting is over and
        // also when the Mewkin is no longer there.
        if (Self is not { IsCommunication: true })
            Terminate();
    }
}

[UniversalAction(PathPrefix.Communication + "一緒にアクション"), Desc("二匹で同じランダムアクションを行ないます。")]
public sealed class CommonCommunication : CommunicationActionParam
{
    public override IUniversalAction Derive() => new CommonCommunicationImpl();
}

public sealed class CommonCommunicationImpl : CommunicationAction<CommonCommunication>
{
    /// <summary>
    /// Made once in the constructor, so that running the action again needs no new delegate.
    /// </summary>
    readonly Action terminate;

    public CommonCommunicationImpl() => terminate = Terminate;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The end comes from the callback given here. Without a meeting nobody would call it, and
        // the action must end by itself.
        if (Self?.StateCommunication is { } meeting)
            meeting.StartCommonAction(WhileRunning(terminate));
        else
            Terminate();
    }

    /// <summary>
    /// Empty, as the callback alone ends this.
    /// </summary>
    protected override void OnUpdate() { }
}

[UniversalAction(PathPrefix.Communication + "集まるのを待つ"), Desc("全員が揃うまで待ちます。")]
public sealed class WaitMewkin : CommunicationActionParam
{
    public override IUniversalAction Derive() => new WaitMewkinImpl();
}

public sealed class WaitMewkinImpl : CommunicationAction<WaitMewkin>
{
    protected override void OnUpdate()
    {
        // It goes on waiting just while there is a decoration whose IsMax is false. A full one
        // ends it, and so does a missing Mewkin, meeting or decoration. State is merely tested for
        // null; the decoration is found through Self.
        if (State is null || Self?.StateCommunication?.Deco is not { IsMax: false })
            Terminate();
    }
}
