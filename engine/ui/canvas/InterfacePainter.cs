using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Draws the canvases that belong to a picture, the lowest first.</summary>
sealed class InterfacePainter : IPicturePainter
{
    ModelPainter? models;

    public void Send(GraphicsDevice device)
    {
        foreach (var canvas in UiWorld.Current.Canvases)
            if (canvas.StandsAlone)
                canvas.Content.PainterFor(device).Send();
    }

    public void Paint(in Picture picture)
    {
        var begun = false;
        foreach (var canvas in UiWorld.Current.SortedCanvases())
        {
            if (!canvas.StandsAlone || canvas.Root.Camera.OrNull() != picture.Camera)
                continue;
            if (!begun)
                Begin(picture);
            begun = true;
            canvas.Content.PainterFor(picture.Device).Paint(picture, models!);
        }
    }

    /// <summary>The largest opaque image of all canvases that lie over the world.</summary>
    public Rect FindCover()
    {
        var largest = default(Rect);
        foreach (var canvas in UiWorld.Current.Canvases)
        {
            if (!canvas.LiesOverWorld)
                continue;
            // It shows around itself, out of focus, what lies behind it.
            if (canvas.Content.LooksBehind)
                return default;
            var cover = canvas.Content.FindCover(largest.Width * largest.Height);
            if (!cover.IsEmpty)
                largest = cover;
        }
        return largest;
    }

    void Begin(in Picture picture)
    {
        var values = new FrameValues
        {
            ViewProjection = picture.View * picture.Projection,
            CameraPlace = new Vector4(0, 0, 0, Clock.ForShaders),
            PictureSize = FrameValues.SizeOf(picture.Target),
        };
        values.SetLight(Light.Main, 1 - Effects.Now.Darkness);
        values.Sun.W = 0;
        if (models?.Device != picture.Device)
            models = new ModelPainter(picture.Device);
        models.Begin(values);
    }
}
