using System.Runtime.CompilerServices;
using Engine.UI;

/// <summary>
/// Lies over the whole interface and swallows every touch while somebody needs the player's hands off it. It stays
/// until the last fill is gone, and dims the screen while any of them asks for that.
/// </summary>
public sealed class UIShield : Component, IPointerDown
{
    public Image fillImage = null!;

    readonly Holds holds = new();

    /// <summary>Those that anybody may take away, and whether each dims the screen.</summary>
    readonly List<(Holds.Hold Hold, bool IsFade)> fills = new(3);

    Color defaultColor;

    /// <summary>Tells whether a fill came or went, and how many there are now.</summary>
    public event Action<bool, int>? OnUpdateFaderCount;

    public UIShield() => holds.Changed += Apply;

    public bool IsFilled => holds.Any;

    /// <summary>Who keeps the player waiting, for the log.</summary>
    public IEnumerable<string> Owners => holds.Owners;

    /// <summary>Keeps touches off until the hold is disposed: the safe way, as in "using var hold = shield.Keep();".</summary>
    public Holds.Hold Keep([CallerFilePath] string file = "", [CallerMemberName] string member = "") => holds.Take(file, member);

    /// <summary>Needs exactly one <see cref="SubFill"/> by the same user; <see cref="Keep"/> can't be forgotten.</summary>
    public void AddFill(bool isFade = false, [CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        fills.Add((holds.Take(file, member), isFade));
        Dim();
    }

    /// <summary>Takes away the latest fill that nobody holds.</summary>
    public void SubFill()
    {
        if (fills is not [.., var last])
            return;
        fills.RemoveAt(fills.Count - 1);
        last.Hold.Dispose();
    }

    /// <inheritdoc cref="Holds.EndForgotten"/>
    public void EndForgotten(bool isAnswering) => holds.EndForgotten(isAnswering);

    /// <summary>Whoever taps in vain finds its holders in the log.</summary>
    public void OnPointerDown(PointerEvent e) => TapLog.Refuses(IsFilled, this);

    public override string ToString() => $"held by {string.Join(", ", Owners)}";

    void Apply(bool isFilled)
    {
        if (isFilled)
            QuickTaps.Begin();
        else if (!IsFilled)
            QuickTaps.End();
        try
        {
            OnUpdateFaderCount?.Invoke(isFilled, holds.Count);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, nameof(OnUpdateFaderCount));
        }
        Dim();
        if (fillImage.IsAlive())
            fillImage.Owner.SetActive(IsFilled);
    }

    void Dim()
    {
        if (fillImage.IsAlive())
            fillImage.Color = fillImage.Color.WithAlpha(fills.Exists(static fill => fill.IsFade) ? defaultColor.A : 0f);
    }

    protected override void OnCreate()
    {
        defaultColor = fillImage.Color;
        fillImage.Owner.SetActive(false);
    }
}
