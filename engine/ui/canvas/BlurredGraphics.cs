namespace Engine.UI;

/// <summary>
/// Texts and sprites are drawn for one size on the screen. Those that are shown at another wait here until they stand
/// still, so that an animated size doesn't draw new glyphs in every frame.
/// </summary>
sealed class BlurredGraphics
{
    const float Tolerance = 0.15f;
    const int RestFrames = 3;

    readonly List<Graphic> waiting = new(64);

    /// <param name="graphic">Was just placed.</param>
    /// <param name="scale">How many pixels a unit of it has now.</param>
    public void Check(Graphic graphic, float scale)
    {
        (graphic.ShownScale, graphic.PlacedFrame) = (scale, Clock.Frame);
        if (graphic.IsWatched || !IsBlurred(graphic))
            return;
        graphic.IsWatched = true;
        waiting.Add(graphic);
    }

    static bool IsBlurred(Graphic graphic)
        => graphic.ShownScale > 0.05f && Math.Abs(graphic.ShownScale - graphic.Sharpness) > Tolerance * graphic.Sharpness;

    public void Update()
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var graphic = waiting[i];
            if (Clock.Frame - graphic.PlacedFrame < RestFrames)
                continue;
            graphic.IsWatched = false;
            waiting.RemoveAt(i);
            if (IsBlurred(graphic))
                Redraw(graphic, graphic.ShownScale);
        }
    }

    public static void Redraw(Graphic graphic, float sharpness)
    {
        graphic.Sharpness = sharpness;
        graphic.MarkVertices();
    }
}
