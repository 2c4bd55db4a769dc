namespace Mewkin2;

/// <summary>A small thing that appears where something happens, and waits at its own place otherwise.</summary>
public abstract class UIPuzzlePopUp : Component
{
    Vector3? home;

    protected Vector3 Home => home ??= Transform.LocalPosition;

    /// <summary>What it keeps from its own place shifts it there as well.</summary>
    protected void PlaceAt(Vector2 position)
    {
        var shift = Home * (Transform.Parent?.LossyScale ?? Vector3.One);
        Transform.Position = new Vector3(position.X + shift.X, position.Y + shift.Y, 0);
    }

    protected void ReturnHome() => Transform.LocalPosition = Home with { Z = 0 };
}
