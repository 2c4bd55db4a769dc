using System.Runtime.CompilerServices;

/// <summary>
/// Something that several may ask for at once, such as that no message comes up just now: it lasts until each of them has
/// given it back. "using var hold = holds.Take();" can't be forgotten.
/// </summary>
public sealed class Holds
{
    readonly List<Hold> taken = new(2);

    /// <summary>The last one has been given back.</summary>
    public event Action? Ended;

    public bool Any => taken.Count > 0;

    /// <summary>Who keeps it up, for the log.</summary>
    public IEnumerable<string> Owners => taken.Select(static hold => hold.Owner);

    public Hold Take([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        var hold = new Hold(this, $"{Path.GetFileNameWithoutExtension(file)}.{member}");
        taken.Add(hold);
        return hold;
    }

    /// <summary>Disposing it more than once does no harm.</summary>
    public sealed class Hold : IDisposable
    {
        readonly Holds holds;

        internal Hold(Holds holds, string owner) => (this.holds, Owner) = (holds, owner);

        internal string Owner { get; }

        public void Dispose()
        {
            if (holds.taken.Remove(this) && !holds.Any)
                holds.Ended?.Invoke();
        }
    }
}
