/*
 * Builds badges, thumbnails, plates, counters, stamps and the waiting cat as children of the scene
 * object they are called on. A method lays a surface or picture, puts icons and texts on it, and
 * hands back what a screen goes on to fill or switch, such as a label, a component or a Thumb.
 * Later children lie over earlier ones, so the order of the calls is also the order of the layers.
 * Parts that come and go are built at once and switched with SetActive. Grounds that should not
 * catch a tap have TouchTarget turned off.
 */
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Small things that tell a number or a state.</summary>
public static partial class Kit
{
    /// <summary>Somebody at the store wishes for the thing.</summary>
    public static UIStoreBadge StoreBadge(this SceneObject parent, string name, Place place)
    {
        var badge = parent.Box(name, place).Add<UIStoreBadge>();
        badge.icon = badge.Owner.Picture("Icon", Place.Fill(), Icons.Get("heart")).Owner;
        return badge;
    }

    /// <summary>Sits on the upper right corner of what it belongs to. All badges beat together.</summary>
    public static Label Badge(this SceneObject owner, string text)
    {
        var badge = owner.Surface("Badge", Place.At(1, 1, 14, 14, 60, 60), "badge");
        // The badge reaches 14 past the corner of its owner, and a tap on it should go to what
        // lies below.
        badge.TouchTarget = false;
        badge.Owner.Add<SimpleTweenSequencePlayer>().list = [CommonMoves.Get(CommonMoves.Beat)];
        badge.Owner.Add<TweenSequenceSyncObject>();
        return badge.Owner.Text(
            "Text", Place.Fill(6, 6, 6, 8), text,
            Style.Small.Centered() with { Size = 32, Weight = FontWeight.ExtraBold, Wrap = false }, Style.OnDark);
    }

    /// <summary>An icon in its frame, with an amount, the mark of something new, and a lock that pales it.</summary>
    public static Thumb Thumb(
        this SceneObject parent, string name, Place place, Sprite? icon = null, string amount = "", bool isNew = false,
        bool isLocked = false)
    {
        var well = parent.Surface(name, place, "well");
        well.TouchTarget = false;
        var owner = well.Owner;
        // Without an icon the picture is still made, so a screen can give it a sprite later
        // through the record.
        var picture = owner.Picture("Icon", Place.Fill(12, 12, 12, 12), icon);
        picture.KeepAspect = true;
        // The anchors span the lower edge, so the width is relative: a thumbnail 132 wide gives
        // the amount 132 - 16 = 116. The height of 44 is fixed.
        var count = owner.Text(
            "Amount", new Place(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), new Vector2(0, 2), new Vector2(-16, 44)),
            amount, (Style.Number with { Size = 32 }).Outlined(Color.White));
        var fresh = owner.Surface("New", Place.At(0, 1, -12, 14, 96, 44), "tag");
        (fresh.Color, fresh.TouchTarget) = (Style.Mark, false);
        fresh.Owner.Text(
            "Text", Place.Fill(4, 2, 4, 4), "NEW",
            Style.Small.Centered() with { Size = 26, Weight = FontWeight.ExtraBold, Wrap = false }, Style.OnDark);
        // Made after the icon, the amount and the tag, so that its white at 72 percent pales them
        // all. The lock is its child and stays clear.
        var closed = owner.Surface("Locked", Place.Fill(), "well");
        (closed.Color, closed.TouchTarget) = (new Color(1, 1, 1, 0.72f), false);
        closed.Owner.Picture("Lock", Place.Center(0, 0, 72, 72), Icons.Get("lock"));
        // Both marks exist whatever the flags say and are only hidden; Row.Lock relies on this
        // when it shows Locked later.
        fresh.Owner.SetActive(isNew);
        closed.Owner.SetActive(isLocked);
        return new Thumb(well, picture, count, fresh.Owner, closed.Owner);
    }

    /// <summary>Says what kind of thing is there that the player doesn't know yet.</summary>
    public static SceneObject PaleShape(this SceneObject parent, string name, Place place, string icon)
    {
        // The black tint takes the icon's own colours away, and the added colour then fills what
        // is left, so only the outline can be told.
        var shape = parent.Picture(name, place, Icons.Get(icon), Color.Black);
        shape.Owner.Add<UIAddColor>().AddColor = Style.PaperEdge;
        return shape.Owner;
    }

    /// <summary>How many squares of the ground something takes.</summary>
    public static UIObjectSizeInfo SizePlate(this SceneObject parent, Place place, Color ground)
    {
        var plate = parent.Surface("Size", place, "tag");
        (plate.Color, plate.TouchTarget) = (ground, false);
        // The two numbers start empty and are left to this component to hold; only the cross
        // between them is fixed.
        var size = plate.Owner.Add<UIObjectSizeInfo>();
        (size.xLabel, size.yLabel) = (Part("X", -38, ""), Part("Y", 38, ""));
        Part("Times", 0, "×");
        return size;

        // Reads plate, which must be set before the first call. Boxes 48 wide around -38, 0 and 38
        // reach from -62 to 62, so the plate needs about 124 of width.
        Label Part(string name, float x, string text) => plate.Owner.Text(
            name, Place.Center(x, 0, 48, 48), text, (Style.Small with { Weight = FontWeight.ExtraBold }).Centered(),
            Style.OnDark);
    }

    /// <summary>A few words on a coloured ground, such as a level.</summary>
    public static Label Plate(this SceneObject parent, string name, Place place, string text, Color? ground = null)
    {
        var plate = parent.Surface(name, place, "tag");
        (plate.Color, plate.TouchTarget) = (ground ?? Style.PaperEdge, false);
        // Ink goes with the default pale ground. Any ground passed in gets the light text, even a
        // pale one, so pass a dark colour.
        return plate.Owner.Text(
            "Text", Place.Fill(20, 2, 20, 4), text,
            (Style.Small with { Weight = FontWeight.ExtraBold, Wrap = false }).Centered(),
            ground is null ? Style.Ink : Style.OnDark);
    }

    /// <summary>A pale ground behind what stands there already, for where it lies on a picture or an edge.</summary>
    public static void LayOnTag(this SceneObject owner)
    {
        // Reaches 12 past each side and 2 past the top and bottom. Index 0 moves it below the
        // children that were there first; without that it would cover them.
        var tag = owner.Surface("Tag", Place.Fill(-12, -2, -12, -2), "tag");
        (tag.Color, tag.TouchTarget, tag.Transform.SiblingIndex) = (Style.PaperEdge, false, 0);
    }

    /// <summary>How much the player has of a currency.</summary>
    public static Label CurrencyPill(this SceneObject parent, string name, Place place, string icon, string amount)
    {
        var pill = parent.Surface(name, place, "pill").Owner;
        pill.Counted("Icon", Place.At(0, 0.5f, -14, 2, 92, 92), icon);
        // The left margin of 84 leaves room for the icon, which is 92 wide and shifted 14 out past
        // the left end.
        return pill.Text("Amount", Place.Fill(84, 10, 34, 6), amount, Style.Number);
    }

    /// <summary>
    /// The label comes back so that the level can change; it doesn't wrap, so a long one stays on
    /// one line.
    /// </summary>
    public static Label LevelDisc(this SceneObject parent, string name, Place place, string level)
        => parent.Picture(name, place, Skins.Get("level")).Owner
            .Text("Level", Place.Fill(18, 20, 18, 16), level, (Style.Title with { Wrap = false }).Outlined(Style.Leaf), Style.OnDark);

    /// <summary>One dot a page; the present one is longer.</summary>
    public static HorizontalLayout PageDots(this SceneObject parent, string name, Place place, int count, int current)
    {
        var row = parent.Box(name, place).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (16, new Vector2(0.5f));
        // Pages count from 0. With count 3 and current 1 the dots are 24, 52 and 24 wide, 132 with
        // the two gaps of 16. A current outside the range leaves all dots short, and a count of 0
        // leaves the row empty.
        for (var i = 0; i < count; i++)
            row.Owner.Surface($"Dot{i}", Place.Center(0, 0, i == current ? 52 : 24, 24), "tag").Color = i == current
                ? Style.Go.Top
                : Style.PaperEdge;
        return row;
    }

    /// <summary>On what is done.</summary>
    public static ClearStamp Stamp(this SceneObject parent, string name, Place place, Sprite? print = null)
    {
        var owner = parent.Box(name, place);
        var stamp = owner.Add<ClearStamp>();
        stamp.clearStampImg = owner.Picture("Image", Place.Fill(), print ?? Icons.Get("done"));
        // Only the image is hidden; the object with the ClearStamp stays active, and nothing shows
        // until the image is switched on.
        stamp.clearStampImg.Owner.SetActive(false);
        return stamp;
    }

    /// <summary>Waiting has a cat that runs, as long as it takes.</summary>
    public static SceneObject Loading(this SceneObject parent, string name, Place place, string text = "よみこみ中…")
    {
        var top = parent.Box(name, place);
        var cat = top.Box("Cat", Place.Center(0, 30, 200, 140));
        cat.Tag("cat");
        // From here on the order is depth: shadow, tail, far legs, body, near legs, head. The far
        // legs also get a tint of their own.
        cat.Picture("Shadow", Place.Center(0, -72, 150, 22), Skins.Get("disc"), Style.Shadow.WithAlpha(0.22f));
        Limb("tail", "tail", -62, 12, new Vector2(0.9f, 0.2f), Color.White);
        Limb("far-hind", "leg", -34, -22, new Vector2(0.5f, 0.9f), RunningCat.Far);
        Limb("far-fore", "leg", 38, -22, new Vector2(0.5f, 0.9f), RunningCat.Far);
        cat.Picture("Body", Place.Center(0, -8, 140, 72), RunningCat.Get("body"));
        Limb("hind", "leg", -48, -20, new Vector2(0.5f, 0.9f), Color.White);
        Limb("fore", "leg", 24, -20, new Vector2(0.5f, 0.9f), Color.White);
        Limb("head", "head", 62, 22, new Vector2(0.5f), Color.White);
        top.Text("Text", Place.Center(0, -92, 500, 50), text, Style.Small.Centered() with { Weight = FontWeight.Bold });
        var run = top.Add<SimpleTweenSequencePlayer>();
        run.list = [RunningCat.Run()];
        return top;

        // The joint is the pivot, so a limb turns about it: (0.5, 0.9) is near the top of a leg. x
        // and y set that joint from the cat's centre, and each one falls inside the body's 140 by
        // 72. Four legs share one sprite, so the tag tells them apart.
        void Limb(string tag, string part, float x, float y, Vector2 joint, Color tint)
        {
            var sprite = RunningCat.Get(part);
            var limb = cat.Picture(
                tag, new Place(new Vector2(0.5f), new Vector2(0.5f), joint, new Vector2(x, y), sprite.Size), sprite, tint);
            limb.Owner.Tag(tag);
        }
    }
}

/// <summary>The parts of a thumbnail that a screen fills.</summary>
public sealed record Thumb(Image Frame, Image Icon, Label Amount, SceneObject New, SceneObject Locked);
