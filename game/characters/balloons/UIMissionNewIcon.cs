using System.Collections;

namespace Mewkin2;

/// <summary>Over somebody who has a new mission, while the player looks at the missions.</summary>
public sealed class UIMissionNewIcon : UICharaBalloonBase
{
    public sealed record Param(MewkinBase Target);

    new Param? Given => base.Given as Param;
    public override int ShowPriority => (int)MewkinBalloonPriority.Max;
    public override MewkinBase? Target => Given?.Target;

    protected override IEnumerator? OnOpen(object? param)
    {
        CachedTransform.LocalRotation = Quaternion.Identity;
        return Begin();
    }

    /// <summary>The list may cover the island's other markers.</summary>
    protected override bool CanVisible()
        => !IsClosing && Target is { IsGone: false } target && target.CanShowBalloon(this) && GameManager.I.IsMissionScene;
}
