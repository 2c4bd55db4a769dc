using System.Numerics;

namespace Engine.Input;

/// <summary>
/// Lets a mouse do what needs two fingers. A drag with Control held has a second finger opposite the screen's centre:
/// pulling outwards spreads them, going round twists. The wheel spreads two fingers around the mouse, and a drag with the
/// right button turns them, as if it went over the rim of a plate.
/// </summary>
sealed class SecondFinger
{
    const long Mirrored = -1, Left = -2, Right = -3;

    /// <summary>How far apart they rest, of the window's shorter side: what a pinch means is measured by that, too.</summary>
    const float RestingShare = 0.22f;

    const float Notch = 1.15f;

    /// <summary>For each pixel of a phone.</summary>
    const float Degrees = 0.175f;

    const int IdleFrames = 4;

    bool isMirroring;
    bool isPinching, isTwisting;
    Vector2 center;
    Vector2 lastTwist;
    float spread, wanted, angle;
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
        if (isTwisting)
            return;
        if (wheel.Notches.Y != 0)
        {
            // They are seen where they rest first; the way from there is what counts.
            var rests = !isPinching;
            if (rests)
                Begin(wheel.Position);
            wanted = Math.Clamp(wanted * MathF.Pow(Notch, wheel.Notches.Y), 8, 4000);
            idle = 0;
            if (rests)
                return;
        }
        else if (!isPinching)
            return;
        else if (++idle > IdleFrames && Math.Abs(spread - wanted) < 0.5f)
        {
            End();
            return;
        }
        spread += (wanted - spread) * 0.5f;
        Move(InputKind.PointerMove);
    }

    /// <returns>The part of the way that no finger can show: by how many degrees it tilts what turns.</returns>
    public float Twist(in InputEvent mouse)
    {
        if (mouse.Kind == InputKind.PointerDown)
        {
            if (isPinching)
                End();
            Begin(mouse.Position);
            (isTwisting, lastTwist) = (true, mouse.Position);
        }
        if (!isTwisting)
            return 0;
        var tilt = (mouse.Position.Y - lastTwist.Y) / Display.PhonePixel * Degrees;
        angle += (mouse.Position.X - lastTwist.X) / Display.PhonePixel * Degrees;
        lastTwist = mouse.Position;
        if (mouse.Kind == InputKind.PointerUp)
            End();
        else
            Move(InputKind.PointerMove);
        return tilt;
    }

    public void Lift() => isMirroring = isPinching = isTwisting = false;

    void End()
    {
        Move(InputKind.PointerUp);
        isPinching = isTwisting = false;
    }

    void Begin(Vector2 position)
    {
        var resting = RestingShare * Math.Min(Display.Size.X, Display.Size.Y);
        isPinching = true;
        center = position;
        spread = resting;
        wanted = resting;
        angle = 0;
        Move(InputKind.PointerDown);
    }

    void Move(InputKind kind)
    {
        var (sin, cos) = MathF.SinCos(angle * Angles.ToRadians);
        var reach = new Vector2(cos, sin) * (spread / 2);
        PlayerInput.Point(kind, Left, center - reach);
        PlayerInput.Point(kind, Right, center + reach);
    }
}
