namespace Mewkin2;

/// <summary>Who is next at a prop that all who play there share. Whoever stops playing leaves the line.</summary>
static class PropTurns
{
    const string ReserveQueueKey = "ReserveQueue";

    static List<int>? Of(IPlayableHolder? holder) => holder?.PublicBlackboard?.Get<List<int>>(ReserveQueueKey);

    public static void Join(IPlayableHolder? holder, MewkinBase mewkin)
    {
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

    public static void Leave(IPlayableHolder? holder, MewkinBase mewkin) => Of(holder)?.Remove(mewkin.Owner.Id);
}
