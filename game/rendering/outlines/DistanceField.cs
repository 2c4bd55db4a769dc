namespace Mewkin2;

/// <summary>How far each pixel lies from the nearest one of a shape.</summary>
static class DistanceField
{
    const float Far = 1e12f;

    public static float[] Around(int width, int height, Func<int, int, bool> isInside)
    {
        var squares = new float[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                squares[y * width + x] = isInside(x, y) ? 0f : Far;
        // The nearest along each column first; the nearest of those along each row is the nearest of all.
        for (var x = 0; x < width; x++)
            Spread(squares, x, width, height);
        for (var y = 0; y < height; y++)
            Spread(squares, y * width, 1, width);
        return Array.ConvertAll(squares, MathF.Sqrt);
    }

    /// <summary>
    /// Along one line, each place's least value of "its own square, plus the way
    /// there squared": the lowest of many parabolas.
    /// </summary>
    static void Spread(float[] squares, int first, int step, int count)
    {
        var values = new float[count];
        for (var i = 0; i < count; i++)
            values[i] = squares[first + i * step];
        var (lowest, borders) = (new int[count], new float[count + 1]);
        var last = 0;
        (borders[0], borders[1]) = (float.NegativeInfinity, float.PositiveInfinity);
        for (var i = 1; i < count; i++)
        {
            var border = Meet(i, lowest[last]);
            while (border <= borders[last])
                border = Meet(i, lowest[--last]);
            (lowest[++last], borders[last], borders[last + 1]) = (i, border, float.PositiveInfinity);
        }
        for (int i = 0, at = 0; i < count; i++)
        {
            while (borders[at + 1] < i)
                at++;
            var way = i - lowest[at];
            squares[first + i * step] = MathF.Min(Far, way * way + values[lowest[at]]);
        }

        float Meet(int a, int b) => (float)(((double)values[a] + (double)a * a - values[b] - (double)b * b) / (2.0 * (a - b)));
    }
}
