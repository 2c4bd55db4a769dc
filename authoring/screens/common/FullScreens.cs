using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;

namespace Authoring.Screens;

/// <summary>What all screens that fill the whole display have in common.</summary>
static class FullScreens
{
    /// <summary>How far the header moves out of sight.</summary>
    const float HeaderWay = 240;

    /// <summary>Shallow water that runs out on the sand; touches stop there.</summary>
    public static void Ground(this SceneObject top)
    {
        top.Picture("Ground", Place.Fill(-4, -4, -4, -4), null, Style.Shallow).TouchTarget = true;
        Tiles("Waves", Place.Fill(-4, 300, -4, -4), "waves");
        top.Picture("Sand", Place.Bottom(-4, 300, -4), null, Style.Sand);
        Tiles("Shells", Place.Bottom(-4, 260, -4), "shells");
        Tiles("Foam", Place.Bottom(236, 96, -40), "foam");

        void Tiles(string name, Place place, string skin) => top.Picture(name, place, Skins.Get(skin)).Kind = ImageKind.Tiled;
    }

    /// <summary>Paws walk slowly over a plain ground, in windows of every shape.</summary>
    public static void Trail(this SceneObject ground, Color? color = null)
    {
        const int across = 8;
        var paws = ground.Box("Trail", Place.Center(0, 0, across * PawTrail.Size, across * PawTrail.Size)).Add<RawImage>();
        (paws.Source, paws.UvRect, paws.Color, paws.TouchTarget) =
            (ContentBuild.Get<Texture>(PawTrail.Path), new Rect(0, 0, across, across), (color ?? Color.White).WithAlpha(0.22f), false);
        var walk = paws.Owner.Add<UVScrollRawImage>();
        (walk.xScrollSpeed, walk.yScrollSpeed) = (-0.04f, -0.06f);
    }

    /// <summary>The lower part of the display; in wide windows the right one. Somebody stands behind it.</summary>
    public static SceneObject Counter(this SceneObject top, string name, float height)
    {
        var counter = top.Box(name, Place.At(0.5f, 0, 0, 0, 1080, height));
        counter.Add<WideWindowPlace>();
        return counter;
    }

    /// <summary>Where somebody stands above a counter, or speaks; in wide windows that is at its left.</summary>
    /// <param name="top">The screen.</param>
    /// <param name="name">Of the place.</param>
    /// <param name="height">The counter's.</param>
    /// <param name="place">From the middle of the counter's upper edge.</param>
    /// <param name="size">Of what stands there.</param>
    public static SceneObject BehindCounter(this SceneObject top, string name, float height, Vector2 place, Vector2 size = default)
    {
        var middle = new Vector2(0.5f, 0);
        var owner = top.Box(name, new Place(middle, middle, new Vector2(0.5f), place + new Vector2(0, height), size));
        var wide = owner.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (0, 540 + place.X * 0.9f - size.X / 2, 430 - height);
        return owner;
    }

    /// <summary>In wide windows these lists have room for more things in a line.</summary>
    /// <param name="shelf">Holds them, and has their width.</param>
    /// <param name="step">From one thing to the next.</param>
    /// <param name="lists">All of them show as many in a line.</param>
    public static WideWindowShelf Widens(this SceneObject shelf, float step, params ScrollView[] lists)
    {
        var wide = shelf.Add<WideWindowShelf>();
        (wide.step, wide.lists) = (step, [.. lists.Select(static list => list.Owner.Get<GridScrollViewLayoutHelper>()!)]);
        return wide;
    }

    /// <summary>Whoever stands behind the counter can be spoken to.</summary>
    public static Button ClerkTouch(this SceneObject top, float height)
    {
        var owner = top.BehindCounter("ClerkTouch", height, new Vector2(0, 250), new Vector2(360, 500));
        owner.Add<TouchArea>();
        return owner.Add<Button>().Heard();
    }

    /// <summary>The title on its sign, and the way back.</summary>
    /// <param name="top">The screen.</param>
    /// <param name="title">Where the player is.</param>
    /// <param name="back">How lessons know the way back.</param>
    public static UIHeaderFooter Header(this SceneObject top, string title, MarkerName back = MarkerName.Undefined)
    {
        var bar = top.Box("Header", Place.Top(0, 200));
        var header = bar.Add<UIHeaderFooter>();
        bar.Transition(Moves.RiseIn(-HeaderWay), Moves.SinkOut(-HeaderWay));
        header.title = bar.Sign("Sign", Place.At(0.5f, 1, 0, -44, 620, 124), title);
        header.titleRoot = header.title.Transform.Parent!.Owner;
        bar.IconButton("Back", Place.At(0, 1, Style.Margin, -44, 124, 120), Style.No, Icons.Get("back")).Calls(header.OnClickBack)
            .Marked(back);
        return header;
    }
}
