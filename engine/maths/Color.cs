using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A colour in sRGB with straight alpha, each part from 0 to 1.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Color(float r, float g, float b, float a = 1f) : IEquatable<Color>
{
    public float R = r, G = g, B = b, A = a;

    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA"; the sign may be left out.</summary>
    public static Color Hex(string text)
        => TryHex(text, out var color) ? color : throw new FormatException($"'{text}' is no colour like #RRGGBB");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.StartsWith("#"))
            text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return false;
        if (text.Length == 6)
            bits = bits << 8 | 0xFF;
        color = new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    public readonly Color WithAlpha(float alpha) => new(R, G, B, alpha);
    public static Color Lerp(Color from, Color to, float t) => (Color)Vector4.Lerp(from, to, t);

    /// <summary>The colour for lighting, which is computed in linear space.</summary>
    public readonly Vector4 Linear() => new(Linear(R), Linear(G), Linear(B), A);

    static float Linear(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);

    /// <summary>Four bytes in the order R, G, B, A, as vertex data wants them.</summary>
    public readonly uint Packed() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    static uint Byte(float c) => (uint)(Math.Clamp(c, 0f, 1f) * 255f + 0.5f);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);
    public static explicit operator Color(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static bool operator ==(Color a, Color b) => a.Equals(b);
    public static bool operator !=(Color a, Color b) => !a.Equals(b);
    public readonly bool Equals(Color other) => R == other.R && G == other.G && B == other.B && A == other.A;
    public override readonly bool Equals(object? obj) => obj is Color other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);
    public override readonly string ToString() => $"#{(int)Byte(R):X2}{(int)Byte(G):X2}{(int)Byte(B):X2}{(int)Byte(A):X2}";
}
