namespace Vorneth;

/// <summary>
/// Running halves of one asset that nobody needs at the moment. What is over is there for the next one; and one is made
/// ahead, beside the game, since their many parts would hold up the frame in which somebody is the first to do something.
/// </summary>
/// <param name="make">Touches nothing but the asset. None when it can't be made ahead.</param>
/// <param name="room">On a full island about so many do the same.</param>
sealed class Reserve<T>(Func<T?> make, int room = 16) : IThreadPoolWorkItem where T : class
{
    readonly Stack<T> used = new(room);
    T? ahead;

    /// <summary>Another one. It is only made where somebody has needed the first, since friends often follow.</summary>
    T? further;

    bool isWanted;
    int isMaking;

    /// <summary>What was used last, or else what was made ahead; none if even that is gone.</summary>
    public T? Take()
    {
        if (used.TryPop(out var last))
            return last;
        var taken = Interlocked.Exchange(ref ahead, null) ?? Interlocked.Exchange(ref further, null);
        isWanted = true;
        Prepare();
        return taken;
    }

    /// <summary>Keeps what is over, and holds on to nobody.</summary>
    public void Return(T over) => used.Push(over);

    public void Prepare()
    {
        if (Interlocked.Exchange(ref isMaking, 1) == 0)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            if (Volatile.Read(ref ahead) is null)
                Volatile.Write(ref ahead, make());
            if (isWanted && Volatile.Read(ref further) is null)
                Volatile.Write(ref further, make());
        }
        catch (Exception)
        {
            // Whoever needs it meets the same fault, and reports it.
        }
        Volatile.Write(ref isMaking, 0);
    }
}
