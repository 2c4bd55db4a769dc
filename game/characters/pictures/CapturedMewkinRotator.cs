using Engine.UI;

namespace Mewkin2;

/// <summary>Lets the player turn a Mewkin in a screen by dragging.</summary>
public class CapturedMewkinRotator : Component, IDrag
{
    /// <summary>Degrees for each pixel of a drag.</summary>
    public float speed = 0.25f;

    /// <summary>Turns with the Mewkin that stands there.</summary>
    public Transform stand = null!;

    public void OnDrag(PointerEvent e) => Turn(-e.Delta.X * speed);

    protected void Turn(float degrees)
    {
        // Around its own axis, however the stand is tilted.
        foreach (var shown in stand.Children)
            shown.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180);
    }
}
