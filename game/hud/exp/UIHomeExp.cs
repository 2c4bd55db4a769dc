namespace Mewkin2;

/// <summary>The part of the main screen with the player's level.</summary>
public sealed class UIHomeExp : GameTopTransitionalUI
{
    public UIExpController uiExpController = null!;
}
