namespace Mewkin2;

// What floats over its head.
public abstract partial class MewkinBase
{
    const int CharaBalloonsCapacity = 4;

    readonly List<UICharaBalloonBase> charaBalloons = new(CharaBalloonsCapacity);

    /// <summary>What it has said last.</summary>
    internal UITextBalloon.Data Words { get; }

    public void AddCharaBalloon(UICharaBalloonBase balloon)
    {
        if (!charaBalloons.Contains(balloon))
            charaBalloons.Add(balloon);
        UpdateBalloonVisible();
    }

    public void RemoveCharaBalloon(UICharaBalloonBase balloon)
    {
        charaBalloons.Remove(balloon);
        UpdateBalloonVisible();
    }

    public void UpdateBalloonVisible()
    {
        charaBalloons.RemoveAll(static balloon => !balloon.IsAlive());
        foreach (var balloon in charaBalloons)
            balloon.ChangeVisible(isImmediate: false);
    }

    /// <summary>Equally important ones show together.</summary>
    public bool CanShowBalloon(UICharaBalloonBase balloon)
    {
        if (IsShowTapAndHoldGage)
            return false;
        foreach (var other in charaBalloons)
            if (other != balloon && other.ShowPriority > balloon.ShowPriority)
                return false;
        return true;
    }

    /// <summary>It waits for the player, who may tap it for that also while it speaks or plays.</summary>
    public UICharaBalloonBase? Call => charaBalloons.Find(static balloon => balloon is { IsGone: false, IsCall: true });

    public UICharaBalloonBase? GetShowingBalloon()
    {
        foreach (var balloon in charaBalloons)
            if (balloon.IsVisible)
                return balloon;
        return null;
    }
}
