namespace Mewkin2;

/// <summary>
/// When the managers have their turn in a frame, from top to bottom: what the player does, then what lives on the field,
/// then who looks at it and who listens. Everything else moves between the characters and the camera.
/// </summary>
public static class ManagerOrder
{
    public const int Input = -700;
    public const int Game = -600;
    public const int Field = -500;
    public const int Facilities = -400;
    public const int Characters = -300;

    /// <summary>Before the screens forget what the player has tapped.</summary>
    public const int Lessons = -200;

    public const int Camera = 700;
    public const int Markers = 750;
    public const int Listener = 800;
    public const int Light = 900;
}
