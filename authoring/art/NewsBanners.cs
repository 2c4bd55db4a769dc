using Authoring.Art;
using Authoring.Models.Houses;
using Authoring.Motions;
using Engine;
using Engine.Rendering;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>The pictures that pass by on the main screen, and that ask for photographs: a strip of island for each.</summary>
sealed class NewsBanners : IContent
{
    const int Width = 696, Height = 200;

    static readonly Dictionary<string, Action<SKCanvas>[]> Strips = new()
    {
        ["banner/news/welcome"] = [PaintedMewkin.Host.Glad.Near(1.12f), ModelPicture.OnPage(new Bakery(), 0.3f), new PaintedMewkin(3, 1107, 1207).Glad.Near(1.12f)],
        ["banner/news/build"] = [new PaintedMewkin(2, 1115, 1215) { Arms = (118, 20), Mouth = Mouth.Wide }.Near(1.12f), ModelPicture.OnPage(new BuildingSite(), 0.3f), ModelPicture.OnPage(new Cafe(), 0.3f)],
        ["photo/everyday"] = [new PaintedMewkin(4, 1108, 1208) { Eyes = Eyes.Closed }.Near(1.12f), MenuThings.Camera, new PaintedMewkin(6, 1109, 1209).Glad.Near(1.12f)],
    };

    public void Declare(ContentList list)
    {
        foreach (var (path, things) in Strips)
            list.Add(path, () => Painter.Draw(Width, Height, canvas => Paint(canvas, things)));
    }

    static void Paint(SKCanvas canvas, Action<SKCanvas>[] things)
    {
        canvas.ClipRoundRect(Painter.Round(0, 0, Width, Height, 24), SKClipOperation.Intersect, antialias: true);
        canvas.Fill(Painter.Round(0, 0, Width, Height, 0), Style.Sky, Style.Card);
        foreach (var (x, y, size) in ((float, float, float)[])[(40, 46, 60), (84, 30, 84), (140, 48, 56), (560, 40, 70), (612, 58, 50)])
            canvas.Fill(Painter.Round(x, y, size, size * 0.7f, size * 0.35f), Color.White.WithAlpha(0.8f));
        canvas.Fill("M0 150 Q170 112 350 146 Q530 178 696 138 V200 H0 Z", Style.Leaf);
        canvas.Fill("M0 164 Q190 128 380 160 Q560 188 696 154 V200 H0 Z", Style.Grass);
        for (var i = 0; i < things.Length; i++)
        {
            canvas.Save();
            canvas.Translate(Width * (i + 0.5f) / things.Length - 96, -4);
            canvas.Scale(1.5f);
            things[i](canvas);
            canvas.Restore();
        }
    }
}
