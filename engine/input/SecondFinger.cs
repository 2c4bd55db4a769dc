using System.Numerics;

namespace Engine.Input;

/// <summary>
/// Lets a mouse do what needs two fingers. A drag with Control held has a second finger opposite the screen's centre:
/// pulling outwards spreads them, going round twists. The wheel spreads two fingers around the mouse.
/// </summary>
sealed class SecondFinger
{
    const long Mirrored = -1, Left = -2, Right = -3;
    const float RestingSpread = 120, Notch = 1.15f;
    const int IdleFrames = 4;

    bool isMirroring;
    bool isPinching;
    Vector2 center;
    float spread, wanted;
    int idle;

    public void Follow(in InputEvent mouse, bool isWanted)
    {
        if (mouse.Kind == InputKind.PointerDown)
            isMirroring = isWanted;
        if (!isMirroring)
            return;
        PlayerInput.Point(mouse.Kind, Mirrored, Display.Size - mouse.Position);
        isMirroring = mouse.Kind != InputKind.PointerUp;
    }

    /// <summary>Each notch spreads the fingers a little further, over a few frames.</summary>
    public void Turn((Vector2 Notches, Vector2 Position) wheel)
    {
        if (wheel.Notches.Y != 0)
        {
            if (!isPinching)
                Begin(wheel.Position);
            wanted = Math.Clamp(wanted * MathF.Pow(Notch, wheel.Notches.Y), 8, 4000);
            idle = 0;
        }
        else if (!isPinching)
            return;
        else if (++idle > IdleFrames && Math.Abs(spread - wanted) < 0.5f)
        {
            Move(InputKind.PointerUp);
            isPinching = false;
            return;
        }
        spread += (wanted - spread) * 0.5f;
        Move(InputKind.PointerMove);
    }

    public void Lift() => isMirroring = isPinching = false;

    void Begin(Vector2 position)
    {
        (isPinching, center, spread, wanted) = (true, position, RestingSpread, RestingSpread);
        Move(InputKind.PointerDown);
    }

    void Move(InputKind kind)
    {
        PlayerInput.Point(kind, Left, center - new Vector2(spread / 2, 0));
        PlayerInput.Point(kind, Right, center + new Vector2(spread / 2, 0));
    }
}
