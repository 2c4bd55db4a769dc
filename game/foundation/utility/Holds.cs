using System.Runtime.CompilerServices;

/// <summary>
/// Something that several may ask for at once, such as that no message comes up just now: it lasts until each of them has
/// given it back. "using var hold = holds.Take();" can't be forgotten.
/// </summary>
public sealed class Holds
{
    /// <summary>No show lasts as long, in seconds.</summary>
    public const float LongestShow = 30f;

    readonly List<Hold> taken = new(2);

    /// <summary>The last one has been given back.</summary>
    public event Action? Ended;

    /// <summary>Whether one came or went.</summary>
    public event Action<bool>? Changed;

    public bool Any => taken.Count > 0;

    public int Count => taken.Count;

    /// <summary>Who keeps it up, for the log.</summary>
    public IEnumerable<string> Owners => taken.Select(static hold => hold.Owner);

    public Hold Take([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        var hold = new Hold(this, $"{Path.GetFileNameWithoutExtension(file)}.{member}");
        taken.Add(hold);
        Changed?.Invoke(true);
        return hold;
    }

    /// <summary>
    /// Called in each frame by whatever keeps the player off. Who does so for longer than any show lasts has forgotten to
    /// give it back, and loses it.
    /// </summary>
    /// <param name="isAnswering">The player has something else to do meanwhile, or is told what the wait is for.</param>
    public void EndForgotten(bool isAnswering)
    {
        for (var i = taken.Count - 1; i >= 0; i--)
        {
            var hold = taken[i];
            hold.Waited = isAnswering || hold.IsLasting ? 0f : hold.Waited + Clock.UnscaledDelta;
            if (hold.Waited <= LongestShow)
                continue;
            Faults.Report($"{hold.Owner} kept the player waiting for {LongestShow} seconds");
            hold.Dispose();
            return;
        }
    }

    /// <summary>Nobody asks for it any more; what they give back later changes nothing.</summary>
    public void Clear()
    {
        while (taken is [.., var last])
            last.Dispose();
    }

    /// <summary>Disposing it more than once does no harm.</summary>
    public sealed class Hold : IDisposable
    {
        readonly Holds holds;

        internal Hold(Holds holds, string owner) => (this.holds, Owner) = (holds, owner);

        internal string Owner { get; }
        internal bool IsLasting { get; private set; }
        internal float Waited { get; set; }

        /// <summary>It stays as long as the player likes to look at something, so nobody has forgotten it.</summary>
        public Hold Lasting()
        {
            IsLasting = true;
            return this;
        }

        public void Dispose()
        {
            if (!holds.taken.Remove(this))
                return;
            holds.Changed?.Invoke(false);
            if (!holds.Any)
                holds.Ended?.Invoke();
        }
    }
}
