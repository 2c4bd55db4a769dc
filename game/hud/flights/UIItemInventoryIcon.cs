using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The player's basket: it opens for what flies home, and gives way a little when it is hit.</summary>
public sealed class UIItemInventoryIcon : Component
{
    const int Open = 0, Catch = 1, Close = 2;

    /// <summary>Seconds that it stays open after the last one.</summary>
    public float remainTime = 0.6f;

    /// <summary>Longer than any flight: what hasn't come by then was lost on its way.</summary>
    const float Patience = 3f;

    public SimpleTweenSequencePlayer player = null!;

    /// <summary>Where things fall in.</summary>
    public RectTransform target = null!;

    double closeTime = double.PositiveInfinity;
    bool isOpen;

    protected override void OnStart() => player.Plays.Find(Open)?.OnStart();

    public void OpenDoor()
    {
        closeTime = Time.time + Patience;
        if (isOpen)
            return;
        isOpen = true;
        player.Play(Open);
    }

    public void Shake()
    {
        player.Play(Catch);
        closeTime = Time.time + remainTime;
    }

    protected override void OnUpdate()
    {
        if (Time.time < closeTime)
            return;
        (isOpen, closeTime) = (false, float.PositiveInfinity);
        player.Play(Close);
    }
}
