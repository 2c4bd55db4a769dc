/*
 * Lets Mewkins take turns at a shared prop, by a list of their owner ids in the holder's public
 * blackboard. WaitOpenTire joins the list when it starts and ends once its Mewkin is first;
 * ReleaseTire removes the first id, which lets the next one through. With [7, 9] in the list, 7
 * goes on and 9 waits until the list is [9].
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco;

/// <summary>Who is next at a prop that all who play there share. Whoever stops playing leaves the line.</summary>
static class PropTurns
{
    const string ReserveQueueKey = "ReserveQueue";

    static List<int>? Of(IPlayableHolder? holder) => holder?.PublicBlackboard?.Get<List<int>>(ReserveQueueKey);

    public static void Join(IPlayableHolder? holder, MewkinBase mewkin)
    {
        // The list is made by whoever joins first. Without a holder or public blackboard the
        // assignment inside the call isn't reached, line stays null and nobody is added. Joining
        // twice keeps the first place.
        var line = Of(holder);
        if (line is null)
            holder?.PublicBlackboard?.Set(ReserveQueueKey, line = []);
        if (line?.Contains(mewkin.Owner.Id) == false)
            line.Add(mewkin.Owner.Id);
    }

    /// <summary>Without a line there is nobody to wait for.</summary>
    public static bool IsNext(IPlayableHolder? holder, MewkinBase mewkin) => Of(holder) is not [var first, ..] || first == mewkin.Owner.Id;

    public static void Advance(IPlayableHolder? holder)
    {
        if (Of(holder) is { Count: > 0 } line)
            line.RemoveAt(0);
    }

    /// <summary>
    /// Works from any place in the line; those behind move up, and an id that isn't there changes
    /// nothing.
    /// </summary>
    public static void Leave(IPlayableHolder? holder, MewkinBase mewkin) => Of(holder)?.Remove(mewkin.Owner.Id);
}

[UniversalAction(PathPrefix.PlayDeco_Unique + "順番を待つ"), Desc("共用の道具の順番が来るまで待ちます。")]
public sealed class WaitOpenTire : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new WaitOpenTireImpl();
}

public sealed class WaitOpenTireImpl : PlayDecoAction<WaitOpenTire>
{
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
        // Asked again with each update, since the line changes through others. Without a Mewkin
        // the wait ends at once.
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
