/// <summary>Changes in hue, saturation and value. The result is opaque, and may be brighter than white.</summary>
public static class ColorExtensions
{
    public static Color SetBrightNess(this Color color, float brightness)
    {
        var (h, s, _) = ToHsv(color);
        return FromHsv(h, s, brightness);
    }

    public static Color AddBrightNess(this Color color, float brightness)
    {
        var (h, s, v) = ToHsv(color);
        return FromHsv(h, s, Math.Clamp(v + brightness, 0, 1));
    }

    public static Color SetSaturation(this Color color, float saturation)
    {
        var (h, _, v) = ToHsv(color);
        return FromHsv(h, saturation, v);
    }

    public static Color AddSaturation(this Color color, float saturation)
    {
        var (h, s, v) = ToHsv(color);
        return FromHsv(h, Math.Clamp(s + saturation, 0, 1), v);
    }

    /// <summary>The hue counts in sixths of the circle, from red over yellow and green.</summary>
    static (float H, float S, float V) ToHsv(Color c)
    {
        var v = Math.Max(c.R, Math.Max(c.G, c.B));
        var spread = v - Math.Min(c.R, Math.Min(c.G, c.B));
        if (spread <= 0)
            return (0, 0, v);
        var h = v == c.R ? (c.G - c.B) / spread
            : v == c.G ? 2 + (c.B - c.R) / spread
            : 4 + (c.R - c.G) / spread;
        return (h < 0 ? h + 6 : h, spread / v, v);
    }

    static Color FromHsv(float h, float s, float v)
    {
        return new Color(Part(5), Part(3), Part(1));

        float Part(float offset)
        {
            var k = (offset + h) % 6;
            return v - v * s * Math.Clamp(Math.Min(k, 4 - k), 0, 1);
        }
    }
}
