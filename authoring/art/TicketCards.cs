/*
 * Paints the puzzle ticket cards and registers them under one folder, along with two overlays, a
 * foil shape and a shine. Cards is the single source of names and colours: Declare registers a
 * painter for each entry, Get fetches the registered sprite by the same name, and Paint makes a
 * separate one.
 */
using Authoring.Art;
using Engine.Rendering;
using static Authoring.Painter;

namespace Authoring;

/// <summary>The cards of puzzle tickets, the better the more they shine.</summary>
public sealed class TicketCards : IContent
{
    const string Folder = "ui/ticket/";

    /// <summary>The shape of what shimmers on the best ones.</summary>
    public const string Foil = Folder + "foil";

    public static readonly Vector2 Size = new(176, 216);

    /// <summary>
    /// Each name is also the last part of a content path, "gold" giving "ui/ticket/gold", so
    /// renaming one changes what Get must be asked for.
    /// </summary>
    static readonly (string Name, Color Top, Color Bottom)[] Cards =
    [
        ("normal", Color.Hex("#A8D8B0"), Color.Hex("#6FB58A")),
        ("silver", Color.Hex("#DCE6F2"), Color.Hex("#A9BEDB")),
        ("gold", Color.Hex("#FFE48A"), Color.Hex("#F2AC22")),
        ("rainbow", Color.Hex("#FFB3D0"), Color.Hex("#8FD3F0")),
        ("combo", Color.Hex("#FFB199"), Color.Hex("#F2785C")),
        ("all", Color.Hex("#CDB9F5"), Color.Hex("#9178CF")),
    ];

    public static Sprite Get(string name) => ContentBuild.Get<Sprite>(Folder + name);

    /// <summary>Painted anew, for things that need a texture of their own.</summary>
    public static Sprite Paint(string name)
    {
        // Array.Find does not throw for an unknown name but returns a default tuple, so the card
        // would get default colours.
        var (_, top, bottom) = Array.Find(Cards, card => card.Name == name);
        return Draw((int)Size.X, (int)Size.Y, canvas =>
        {
            canvas.Fill(Round(2, 6, 172, 208, 28), Style.Shadow.WithAlpha(0.35f), 3);
            // The darker body is 8 units taller than the face painted over it, which leaves a
            // thick lower edge.
            canvas.Fill(Round(4, 2, 168, 204, 28), bottom.Shaded());
            canvas.Fill(Round(4, 2, 168, 196, 28), top, bottom);
            canvas.Stroke(
                "M34 14 H142 Q160 14 160 32 V170 Q160 188 142 188 H34 Q16 188 16 170 V32 Q16 14 34 14 Z",
                Color.White.WithAlpha(0.65f), 4);
            canvas.Fill(Round(26, 26, 124, 124, 26), Style.Card.WithAlpha(0.92f));
        });
    }

    public void Declare(ContentList list)
    {
        foreach (var (name, _, _) in Cards)
            list.BuiltIn(Folder + name, () => Paint(name));
        // Foil and shine repeat the face's outline, 4, 2, 168, 196 with corner 28, and must change
        // with it to stay aligned.
        list.BuiltIn(Foil, static () => new Texture(
            (int)Size.X, (int)Size.Y,
            Pixels((int)Size.X, (int)Size.Y, 1, static canvas => canvas.Fill(Round(4, 2, 168, 196, 28), Color.White))));
        list.BuiltIn(Folder + "shine", () => Draw((int)Size.X, (int)Size.Y, canvas =>
        {
            canvas.ClipRoundRect(Round(4, 2, 168, 196, 28), antialias: true);
            canvas.Fill("M-10 120 L110 -10 H150 L-10 160 Z M60 210 L186 74 V96 L84 210 Z", Color.White.WithAlpha(0.3f));
        }));
    }
}
