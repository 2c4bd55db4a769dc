namespace Engine;

/// <summary>A colour in four bytes, as files and the wire hold it.</summary>
public record struct Color32(byte R, byte G, byte B, byte A)
{
    public static implicit operator Color(Color32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    public static explicit operator Color32(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0f, 1f) * 255f);
}
