using Authoring.Clay;
using Authoring.Models.Houses;
using Authoring.Models.Plants;
using Engine.Video;
using Mewkin2.Net;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>Short films of the island of hot springs, for whoever can't go there yet. Each ends as it begins.</summary>
sealed class IslandFilms : IContent
{
    const int Width = 640, Height = 272, Frames = 40;
    const float Length = 4;

    /// <summary>How far a house turns to each side, in radians.</summary>
    const float Sway = 0.45f;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    public void Declare(ContentList list)
    {
        foreach (var model in (ClayModel[])[new BunHouse(), new TeaHouse(), new Maple(), new Maple(Maple.Orange)])
            list.Model(model);
        Add(list, "springs_buns", () => House(new BunHouse(), Cats.Happy));
        Add(list, "springs_bath", Bath);
        Add(list, "springs_tea", () => House(new TeaHouse(), Cats.Asleep));
    }

    /// <param name="list">Takes the film.</param>
    /// <param name="name">Rows of areas name it.</param>
    /// <param name="begin">Gives what paints each moment, from 0 to 1.</param>
    static void Add(ContentList list, string name, Func<Action<SKCanvas, float>> begin)
        => list.Add(new AreaMovie { MovieAssetId = name }.GetMoviePath(), () => Shoot(name, begin()));

    static VideoClip Shoot(string name, Action<SKCanvas, float> paint) => Reel.Shoot(name, Width, Height, Frames, Length, (canvas, t) =>
    {
        PaintEvening(canvas);
        paint(canvas, t);
        DropLeaves(canvas, t);
    });

    /// <summary>The sea below a low sun.</summary>
    static void PaintEvening(SKCanvas canvas)
    {
        canvas.Fill(Painter.Round(0, 0, Width, 150, 0), Color.Hex("#9DB4DE"), Color.Hex("#FFDDB4"));
        canvas.Dot(520, 112, 34, Color.Hex("#FFF1C9"));
        canvas.Fill(Painter.Round(0, 146, Width, 80, 0), Color.Hex("#F7C9A6"), Color.Hex("#6FA9B3"));
        canvas.Fill("M0 214 Q150 176 330 196 Q520 214 640 184 V272 H0 Z", Color.Hex("#C9AF55"));
        canvas.Fill("M0 234 Q190 200 380 222 Q540 238 640 212 V272 H0 Z", Color.Hex("#D8BE63"));
    }

    static Action<SKCanvas, float> House(ClayModel house, Action<SKCanvas> neighbour)
    {
        var sides = ModelPicture.Turn(Model(house), [
            .. Enumerable.Range(0, Frames).Select(static i => Sway * MathF.Sin(MathF.Tau * i / Frames)),
        ]);
        var (red, orange) = (Still(new Maple()), Still(new Maple(Maple.Orange)));
        return (canvas, t) =>
        {
            Stand(canvas, orange, 78, 236, 190);
            Stand(canvas, red, 560, 232, 170);
            Stand(canvas, sides[(int)MathF.Round(t * Frames) % Frames], 300, 258, 236);
            Steam(canvas, 330, 70, t);
            canvas.At(474, 222 - 9 * MathF.Abs(MathF.Sin(MathF.Tau * t)), 0.62f, neighbour);
        };
    }

    /// <summary>Two heads in the hot water.</summary>
    static Action<SKCanvas, float> Bath()
    {
        var (red, orange) = (Still(new Maple()), Still(new Maple(Maple.Orange)));
        return (canvas, t) =>
        {
            Stand(canvas, red, 90, 214, 200);
            Stand(canvas, orange, 570, 212, 180);
            canvas.Ball(320, 218, 214, 46, Stone, 7);
            canvas.Dot(320, 216, 190, Color.Hex("#BFE9EA"), 35);
            Bathe(238, 0, Cats.Happy);
            Bathe(392, 0.3f, Cats.Asleep);
            Steam(canvas, 300, 150, t);
            Steam(canvas, 380, 160, t + 0.5f);

            void Bathe(float x, float late, Action<SKCanvas> cat)
            {
                canvas.Save();
                canvas.ClipRect(SKRect.Create(0, 0, Width, 220));
                canvas.At(x, 186 + 4 * MathF.Sin(MathF.Tau * (t + late)), 0.78f, cat);
                canvas.Restore();
                canvas.Dot(x, 220, 58, Color.White.WithAlpha(0.55f), 5);
            }
        };
    }

    static Template Model(ClayModel model) => ContentBuild.Get<Template>(ModelPackages.PathOf(model));
    static SKImage Still(ClayModel model) => ModelPicture.Turn(Model(model), 0)[0];

    /// <param name="canvas">Is painted on.</param>
    /// <param name="thing">A square picture.</param>
    /// <param name="x">Its middle.</param>
    /// <param name="foot">Where it ends below.</param>
    /// <param name="size">Of each side.</param>
    static void Stand(SKCanvas canvas, SKImage thing, float x, float foot, float size)
        => canvas.DrawImage(thing, SKRect.Create(x - size / 2, foot - size, size, size), smooth);

    static void Steam(SKCanvas canvas, float x, float y, float t)
    {
        for (var i = 0; i < 5; i++)
        {
            var age = (t + i / 5f) % 1f;
            canvas.Dot(
                x + 26 * MathF.Sin(i * 2.1f + age * 3), y - 84 * age, 12 + 24 * age,
                Color.White.WithAlpha(0.6f * MathF.Sin(MathF.PI * age)));
        }
    }

    static void DropLeaves(SKCanvas canvas, float t)
    {
        for (var i = 0; i < 9; i++)
        {
            var fall = (t + i * 0.37f) % 1f;
            canvas.Save();
            canvas.Translate((i * 83 + 60 * fall + 14 * MathF.Sin(MathF.Tau * (fall + i))) % Width, -12 + (Height + 24) * fall);
            canvas.RotateDegrees(360 * fall + i * 50);
            canvas.Fill("M-8 0 Q0 -8 8 0 Q0 8 -8 0 Z", i % 2 == 0 ? Color.Hex("#E2553A") : Color.Hex("#F3BB3F"));
            canvas.Restore();
        }
    }
}
