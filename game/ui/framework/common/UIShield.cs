using System.Runtime.CompilerServices;
using Engine.UI;

/// <summary>
/// Lies over the whole interface and swallows every touch while somebody needs the player's hands off it. It stays
/// until the last fill is gone, and dims the screen while any of them asks for that.
/// </summary>
public sealed class UIShield : Component
{
    /// <summary>Seconds after which a fill is suspected to have been forgotten.</summary>
    const float SuspiciousTime = 10f;

    sealed class Fill(string owner, bool isFade, bool isHeld)
    {
        public readonly string Owner = owner;
        public readonly bool IsFade = isFade;

        /// <summary>Only its holder takes it away.</summary>
        public readonly bool IsHeld = isHeld;

        public readonly double Since = Clock.UnscaledNow;
        public bool IsReported;
    }

    /// <summary>A fill with an owner. Disposing it once or more often takes away this very fill.</summary>
    public sealed class Hold : IDisposable
    {
        readonly UIShield shield;
        readonly Fill fill;

        internal Hold(UIShield shield, string owner)
        {
            this.shield = shield;
            fill = new Fill(owner, isFade: false, isHeld: true);
            shield.Add(fill);
        }

        /// <summary>It stays as long as the player likes to look at something, so nobody has forgotten it.</summary>
        public Hold Lasting()
        {
            fill.IsReported = true;
            return this;
        }

        public void Dispose() => shield.Remove(fill);
    }

    public Image fillImage = null!;

    readonly List<Fill> faderStack = new(3);
    Color defaultColor;

    /// <summary>Tells whether a fill came or went, and how many there are now.</summary>
    public event Action<bool, int>? OnUpdateFaderCount;

    public bool IsFilled => faderStack.Count > 0;

    /// <summary>Who keeps the player waiting, for the log.</summary>
    public IEnumerable<string> Owners => faderStack.Select(static fill => fill.Owner);

    /// <summary>Keeps touches off until the hold is disposed: the safe way, as in "using var hold = shield.Keep();".</summary>
    public Hold Keep([CallerFilePath] string file = "", [CallerMemberName] string member = "") => new(this, Name(file, member));

    /// <summary>Needs exactly one <see cref="SubFill"/> by the same user; <see cref="Keep"/> can't be forgotten.</summary>
    public void AddFill(bool isFade = false, [CallerFilePath] string file = "", [CallerMemberName] string member = "")
        => Add(new Fill(Name(file, member), isFade, isHeld: false));

    /// <summary>Takes away the latest fill that nobody holds.</summary>
    public void SubFill()
    {
        if (faderStack.FindLast(static fill => !fill.IsHeld) is { } last)
            Remove(last);
    }

    static string Name(string file, string member) => $"{Path.GetFileNameWithoutExtension(file)}.{member}";

    void Add(Fill fill)
    {
        faderStack.Add(fill);
        Apply(true);
    }

    void Remove(Fill fill)
    {
        if (faderStack.Remove(fill))
            Apply(false);
    }

    void Apply(bool isFilled)
    {
        try
        {
            OnUpdateFaderCount?.Invoke(isFilled, faderStack.Count);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, nameof(OnUpdateFaderCount));
        }
        if (!fillImage.IsAlive())
            return;
        var isDimmed = faderStack.Exists(static fill => fill.IsFade);
        fillImage.Color = fillImage.Color.WithAlpha(isDimmed ? defaultColor.A : 0f);
        fillImage.Owner.SetActive(IsFilled);
    }

    protected override void OnCreate()
    {
        defaultColor = fillImage.Color;
        fillImage.Owner.SetActive(false);
    }

    protected override void OnUpdate()
    {
        foreach (var fill in faderStack)
        {
            if (fill.IsReported || Clock.UnscaledNow - fill.Since < SuspiciousTime)
                continue;
            fill.IsReported = true;
            Faults.Warn($"{fill.Owner} has kept the player waiting for {SuspiciousTime} seconds");
        }
    }
}
