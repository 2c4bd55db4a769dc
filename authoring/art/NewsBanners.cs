using Authoring.Art;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Motions;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>The pictures that pass by on the main screen, and that ask for photographs: a strip of island for each.</summary>
sealed class NewsBanners : IContent
{
    const int Width = 696, Height = 200;

    static readonly Dictionary<string, Action<SKCanvas>[]> Strips = new()
    {
        ["banner/news/welcome"] =
        [
            PaintedMewkin.Host.Glad.Near(1.12f),
            ModelPicture.OnPage(new Bakery(), 0.3f),
            new PaintedMewkin(3, 1107, 1207).Glad.Near(1.12f),
        ],
        ["banner/news/build"] =
        [
            new PaintedMewkin(2, 1115, 1215) { Arms = (118, 20), Mouth = Mouth.Wide }.Near(1.12f),
            ModelPicture.OnPage(new BuildingSite(), 0.3f),
            ModelPicture.OnPage(new Cafe(), 0.3f),
        ],
        ["banner/news/series-funfair"] =
        [
            ModelPicture.OnPage(new Funfair(Funfair.Thing.Carousel), 0.2f),
            ModelPicture.OnPage(new Funfair(), 0.2f),
            new PaintedMewkin(6, 1108, 1208).Glad.Near(1.12f),
        ],
        ["banner/news/series-castle"] =
        [
            new PaintedMewkin(4, 1113, 1213).Glad.Near(1.12f),
            ModelPicture.OnPage(new CastleGarden(), 0.2f),
            ModelPicture.OnPage(new CastleGarden(CastleGarden.Thing.Bridge), 0.2f),
        ],
        ["photo/everyday"] =
        [
            new PaintedMewkin(4, 1108, 1208) { Eyes = Eyes.Closed }.Near(1.12f), MenuThings.Camera,
            new PaintedMewkin(6, 1109, 1209).Glad.Near(1.12f),
        ],
    };

    /// <summary>What each week's lottery is about.</summary>
    static readonly (string Name, Action<SKCanvas> Thing)[] Lotteries =
    [
        ("stars", static canvas => Signs.Star(canvas, Lemon)),
        ("tea", Foods.Cocoa),
        ("sea", SeaThings.Shell),
        ("paws", Signs.Paw),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (path, things) in Strips)
            Add(path, null, things);
        foreach (var (name, thing) in Lotteries)
            Add($"banner/news/lottery-{name}", null, [thing, MenuThings.Capsules, new PaintedMewkin(5, 1110, 1210).Glad.Near(1.12f)]);
        foreach (var what in Enum.GetValues<FeastFloat.Thing>())
            Add($"banner/news/feast-{what.ToString().ToLowerInvariant()}", null, [
                new PaintedMewkin(3, 1111, 1211).Glad.Near(1.12f),
                ModelPicture.OnPage(new FeastFloat(what), 0.2f),
                new PaintedMewkin(6, 1113, 1213).Glad.Near(1.12f),
            ]);
        foreach (var season in Season.All)
        {
            Add($"banner/news/season-{season.Name}", season, [
                season.Pile, new PaintedMewkin(4, 1106, 1206).Glad.Near(1.12f), MenuThings.Letter,
            ]);
            Add($"photo/{season.Name}", season, [season.Sign, MenuThings.Camera, new PaintedMewkin(6, 1109, 1209).Glad.Near(1.12f)]);
        }

        void Add(string path, Season? season, Action<SKCanvas>[] things)
            => list.Add(path, () => Painter.Draw(Width, Height, canvas => Paint(canvas, season, things)));
    }

    static void Paint(SKCanvas canvas, Season? season, Action<SKCanvas>[] things)
    {
        canvas.ClipRoundRect(Painter.Round(0, 0, Width, Height, 24), SKClipOperation.Intersect, antialias: true);
        canvas.Fill(Painter.Round(0, 0, Width, Height, 0), season?.Top ?? Style.Sky, season?.Bottom ?? Style.Card);
        if (season is null)
            foreach (var (x, y, size) in ((float, float, float)[])[(40, 46, 60), (84, 30, 84), (140, 48, 56), (560, 40, 70), (612, 58, 50)])
                canvas.Fill(Painter.Round(x, y, size, size * 0.7f, size * 0.35f), Color.White.WithAlpha(0.8f));
        else
            season.PaintFlakes(canvas, Width, Height, 34);
        canvas.Fill("M0 150 Q170 112 350 146 Q530 178 696 138 V200 H0 Z", season?.Ground.Shaded() ?? Style.Leaf);
        canvas.Fill("M0 164 Q190 128 380 160 Q560 188 696 154 V200 H0 Z", season?.Ground ?? Style.Grass);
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
