/*
 * Turn-taking for a prop that several Mewkins share. WaitOpenTire joins the turns that PropTurns
 * keeps for the holder and asks at each update whether it is next; ReleaseTire advances those
 * turns.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco;

[UniversalAction(PathPrefix.PlayDeco_Unique + "順番を待つ"), Desc("共用の道具の順番が来るまで待ちます。")]
public sealed class WaitOpenTire : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new WaitOpenTireImpl();
}

public sealed class WaitOpenTireImpl : PlayDecoAction<WaitOpenTire>
{
    /// <summary>
    /// Taken once at the start, so the wait stays with the holder it joined even if the
    /// blackboard's holder changes meanwhile.
    /// </summary>
    IPlayableHolder? holder;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        holder = Blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder);
        if (Self is { } self)
            PropTurns.Join(holder, self);
    }

    protected override void OnUpdate()
    {
        // Without a Mewkin nobody could ever be next, so the wait ends instead of holding up the
        // script.
        if (Self is not { } self || PropTurns.IsNext(holder, self))
            Terminate();
    }
}

[UniversalAction(PathPrefix.PlayDeco_Unique + "順番をゆずる"), Desc("共用の道具を次のミュウキンにゆずります。")]
public sealed class ReleaseTire : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new ReleaseTireImpl();
}

public sealed class ReleaseTireImpl : PlayDecoAction<ReleaseTire>
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        PropTurns.Advance(Blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder));
        Terminate();
    }

    protected override void OnUpdate() { }
}
