using Engine.Rendering;
using SkiaSharp;
using static Authoring.Painter;

namespace Authoring.Screens;

/// <summary>What lies below things while the player rearranges them.</summary>
sealed class GroundMats : IContent
{
    const string Folder = "ui/ground/";
    const int Size = 128, Gap = 4, Corner = 18, Rim = 7;

    static readonly (string Name, Color Fill, Color Edge)[] Mats =
    [
        ("taken", Style.Paper.WithAlpha(0.55f), Style.OnDark.WithAlpha(0.9f)),
        ("free", Style.Shallow.WithAlpha(0.75f), Style.OnDark),
        ("blocked", Style.Mark.WithAlpha(0.6f), Style.OnDark.WithAlpha(0.9f)),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (name, fill, edge) in Mats)
            list.BuiltIn(Folder + name, () => Lay(name, fill, edge));
    }

    static Sprite Lay(string name, Color fill, Color edge)
    {
        const int whole = Size - 2 * Gap, inner = whole - 2 * Rim;
        var sprite = Draw(Size, Size, canvas =>
        {
            var (outline, field) = (Round(Gap, Gap, whole, whole, Corner), Round(Gap + Rim, Gap + Rim, inner, inner, Corner - Rim));
            using (new SKAutoCanvasRestore(canvas))
            {
                canvas.ClipRoundRect(field, SKClipOperation.Difference, antialias: true);
                canvas.Fill(outline, edge);
            }
            canvas.Fill(field, fill);
        });
        sprite.Name = name;
        return sprite;
    }

    static Sprite Get(string name) => ContentBuild.Get<Sprite>(Folder + name);

    public static void Fill(DecoManager decos)
    {
        (decos.DecoGridSpriteFix, decos.DecoGridSpriteFree, decos.DecoGridSpriteError) = (Get("taken"), Get("free"), Get("blocked"));
        decos.GridDarkColor = Style.PaperEdge.WithAlpha(0.7f);
        decos.GridLineColor = Style.OnDark.WithAlpha(0.55f);
        decos.OverrideColor = Style.Go.Top.WithAlpha(0.8f);
    }
}
