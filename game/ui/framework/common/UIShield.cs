using System.Runtime.CompilerServices;
using Engine.UI;

/// <summary>
/// Lies unseen over the whole interface and swallows every touch while somebody needs the player's hands off it.
/// </summary>
public sealed class UIShield : Component, IPointerDown
{
    public Image fillImage = null!;

    readonly Holds holds = new();

    /// <summary>Tells whether a hold came or went, and how many there are now.</summary>
    public event Action<bool, int>? OnUpdateFaderCount;

    public UIShield() => holds.Changed += Apply;

    public bool IsFilled => holds.Any;

    /// <summary>Who keeps the player waiting, for the log.</summary>
    public IEnumerable<string> Owners => holds.Owners;

    /// <summary>Keeps touches off until the hold is disposed, as in "using var hold = shield.Keep();".</summary>
    public Holds.Hold Keep([CallerFilePath] string file = "", [CallerMemberName] string member = "") => holds.Take(file, member);

    /// <inheritdoc cref="Holds.EndForgotten"/>
    public void EndForgotten(bool isAnswering) => holds.EndForgotten(isAnswering);

    /// <summary>Whoever taps in vain finds its holders in the log.</summary>
    public void OnPointerDown(PointerEvent e) => TapLog.Refuses(IsFilled, this);

    public override string ToString() => $"held by {string.Join(", ", Owners)}";

    void Apply(bool isFilled)
    {
        try
        {
            OnUpdateFaderCount?.Invoke(isFilled, holds.Count);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, nameof(OnUpdateFaderCount));
        }
        if (fillImage.IsAlive())
            fillImage.Owner.SetActive(IsFilled);
    }

    protected override void OnCreate() => fillImage.Owner.SetActive(false);
}
