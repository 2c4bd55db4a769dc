namespace Engine;

/// <summary>
/// The components that take part in one pass of the frame, by their order numbers. Who joins during the pass waits
/// for the next one; who leaves is skipped at once.
/// </summary>
sealed class HookList(string hook, Action<Component> call, HookList.Slot slot, Func<HookTable, int> order)
{
    public delegate ref int Slot(Component component);

    sealed class Rank(int order)
    {
        public readonly int Order = order;

        /// <summary>A full island has more than five hundred, and speech and signs bring others in the middle of play.</summary>
        public readonly List<Component?> Members = new(2048);

        public int Holes;
    }

    readonly List<Rank> ranks = [];
    bool unsorted;

    public void Add(Component component)
    {
        ref var place = ref slot(component);
        if (place >= 0)
            return;
        var members = RankOf(order(component.Hooks)).Members;
        place = members.Count;
        members.Add(component);
    }

    public void Remove(Component component)
    {
        ref var place = ref slot(component);
        if (place < 0)
            return;
        var rank = RankOf(order(component.Hooks));
        rank.Members[place] = null;
        rank.Holes++;
        place = -1;
    }

    public void Run()
    {
        if (unsorted)
            ranks.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        unsorted = false;
        for (var r = 0; r < ranks.Count; r++)
        {
            var members = ranks[r].Members;
            var count = members.Count;
            for (var i = 0; i < count; i++)
            {
                Soon.Needed(members[Math.Min(i + 3, count - 1)], lines: 3);
                if (members[i] is not { Started: true, IsGone: false } component)
                    continue;
                try
                {
                    call(component);
                }
                catch (Exception error)
                {
                    Faults.Report(error, component, hook);
                }
            }
        }
        foreach (var rank in ranks)
            if (rank.Holes > 16 + rank.Members.Count / 4)
                Close(rank);
    }

    void Close(Rank rank)
    {
        var kept = 0;
        for (var i = 0; i < rank.Members.Count; i++)
        {
            if (rank.Members[i] is not { } component)
                continue;
            slot(component) = kept;
            rank.Members[kept++] = component;
        }
        rank.Members.RemoveRange(kept, rank.Members.Count - kept);
        rank.Holes = 0;
    }

    Rank RankOf(int number)
    {
        foreach (var rank in ranks)
            if (rank.Order == number)
                return rank;
        ranks.Add(new Rank(number));
        unsorted = true;
        return ranks[^1];
    }
}
