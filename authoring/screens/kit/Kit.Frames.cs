using Engine.Text;
using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.Rendering;

namespace Authoring.Screens;

/// <summary>What holds other things, or stands between them.</summary>
public static partial class Kit
{
    /// <summary>A sheet of paper; its title stands on a wooden sign that overlaps the upper edge.</summary>
    public static SceneObject Panel(this SceneObject parent, string name, Place place, string? title = null)
    {
        var panel = parent.Box(name, place);
        var paper = panel.Surface(
            "Paper", Place.Fill(-Skins.PanelShadow, -Skins.PanelShadow, -Skins.PanelShadow, -Skins.PanelShadow), "panel");
        // The shadow falls on tabs and buttons around, and leaves them their touches.
        paper.TouchTarget = false;
        paper.Owner.Box("Touch", Place.Fill(Skins.PanelShadow, Skins.PanelShadow, Skins.PanelShadow, Skins.PanelShadow)).Add<TouchArea>();
        if (title is not null)
            panel.Sign("Sign", Place.At(0.5f, 1, 0, 44, 620, 124), title);
        return panel;
    }

    public static Label Sign(this SceneObject parent, string name, Place place, string title)
        => parent.Surface(name, place, "sign").Owner
            .Text("Title", Place.Fill(48, 24, 48, 8), title, Style.Title.Outlined(Style.WoodEdge), Style.OnDark);

    /// <summary>Darkens all that lies behind, and keeps touches from it.</summary>
    public static void Dim(this SceneObject top) => top.Picture("Behind", Place.Fill(-4, -4, -4, -4), null, Style.Dim).TouchTarget = true;

    /// <summary>All that lies behind it is out of focus, and keeps still.</summary>
    public static Image Glass(this SceneObject parent, string name)
    {
        var glass = parent.Picture(name, Place.Fill(-4, -4, -4, -4), null, Style.Dim.WithAlpha(0.3f));
        glass.TouchTarget = true;
        glass.Owner.Add<BlurMarker>().m_Mode = BlurMarker.IntensityMode.Always;
        return glass;
    }

    /// <summary>A card on a panel, such as a row of a list.</summary>
    public static Image Card(this SceneObject parent, string name, Place place, bool isChosen = false)
        => parent.Box(name, place).Surface("Card", Place.Fill(-8, -8, -8, -8), isChosen ? "card-chosen" : "card");

    /// <summary>The frame of a dialog, with its title and a way out. Sizes stand in <see cref="Style"/>.</summary>
    public static UIWindow Frame(this SceneObject parent, Vector2 size, string title, bool canClose = true)
    {
        var panel = parent.Panel("Window", Place.Center(0, 0, size.X, size.Y));
        // Before anything moves it: motions start from this size.
        panel.Add<WideWindowScale>();
        var window = panel.Add<UIWindow>();
        window.headerText = panel.Sign("Sign", Place.At(0.5f, 1, 0, 44, Math.Min(size.X - 264, 680), 124), title);
        if (canClose)
            panel.CloseButton().Click.Bind(window.OnClickCancel);
        return window;
    }

    /// <summary>A dialog that pops up in its frame, and keeps touches from what lies behind.</summary>
    public static (UIWindow Window, UITransitionTweenAnimation Transition) Dialog(
        this SceneObject top, Vector2 size, string title, bool canClose = true)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var window = top.Frame(size, title, canClose);
        return (window, window.Owner.PopTransition());
    }

    /// <summary>The same, as high as what stands below each other in it.</summary>
    public static (UIWindow Window, UITransitionTweenAnimation Transition) GrowingDialog(
        this SceneObject top, float width, string title, bool canClose = true)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var window = top.GrowingFrame(width, title, canClose);
        return (window, window.Owner.PopTransition());
    }

    /// <summary>Lets a tap beside a dialog's window leave it.</summary>
    public static Button Outside(this SceneObject top, Action leave) => top.FindByName("Behind")!.Add<Button>().Calls(leave);

    /// <summary>The frame of a dialog that is as high as what stands below each other in it.</summary>
    public static UIWindow GrowingFrame(this SceneObject parent, float width, string title, bool canClose = true)
    {
        var window = parent.Frame(new Vector2(width, 560), title, canClose);
        foreach (var part in window.Transform.Children)
            part.Owner.Add<LayoutElement>().Ignore = true;
        window.Owner.Column(new Vector4(64, 56, 64, 104), 48);
        window.Owner.Add<SizeFitter>().Vertical = FitMode.Preferred;
        return window;
    }

    /// <summary>Lets a window be only as high as the list that fills it, up to its own height.</summary>
    public static void FitsList(this UIWindow window, ScrollView list) => window.Owner.Add<ListWindowHeight>().list = list;

    /// <summary>Lets what is inside stand below each other, at its own height and the holder's width.</summary>
    /// <param name="owner">The holder.</param>
    /// <param name="margins">Left, bottom, right, top.</param>
    /// <param name="spacing">Between neighbours.</param>
    public static VerticalLayout Column(this SceneObject owner, Vector4 margins, float spacing)
    {
        var column = owner.Add<VerticalLayout>();
        (column.Padding, column.Spacing, column.Align) = (margins, spacing, new Vector2(0.5f, 1));
        (column.ControlWidth, column.ControlHeight, column.ExpandWidth) = (true, true, true);
        return column;
    }

    /// <summary>A large framed picture in the middle of a column.</summary>
    public static Image FramedPicture(this SceneObject column, float size)
    {
        var picture = column.Line("Picture", size).Surface("Well", Place.Center(0, 0, size, size), "well").Owner
            .Picture("Icon", Place.Fill(16, 16, 16, 16), null);
        picture.KeepAspect = true;
        return picture;
    }

    /// <summary>A place in a column, so high and as wide as the column.</summary>
    public static SceneObject Line(this SceneObject column, string name, float height)
    {
        var line = column.Box(name, Place.Fill());
        line.Add<LayoutElement>().Preferred = new Vector2(-1, height);
        return line;
    }

    /// <summary>A text in a column, as high as its words need.</summary>
    public static Label Paragraph(this SceneObject column, string name, string text, TextStyle? style = null, Color? color = null)
        => column.Text(name, Place.Fill(), text, (style ?? Style.Body.Centered()) with { Overflow = TextOverflow.Show }, color);

    /// <summary>A band of cloth for what is to be celebrated.</summary>
    public static Label Ribbon(this SceneObject parent, string name, Place place, string title)
        => parent.Surface(name, place, "ribbon").Owner
            .Text("Title", Place.Fill(92, 34, 92, 8), title, Style.Title.Outlined(Color.Hex("#C9563F")), Style.OnDark);

    /// <summary>
    /// Somebody's words. The tail points down, at a fraction of the width; whoever sits at the balloon's side needs none.
    /// </summary>
    public static Label Balloon(this SceneObject parent, string name, Place place, string text, float? tailAt = 0.5f)
    {
        var paper = parent.Surface(name, place, "balloon");
        // Whoever taps words means what is behind them.
        paper.TouchTarget = false;
        var balloon = paper.Owner;
        if (tailAt is { } at)
            balloon.Picture(
                "Tail",
                new Place(new Vector2(at, 0), new Vector2(at, 0), new Vector2(0.5f, 1), new Vector2(0, 24), new Vector2(72, 56)),
                Skins.Get("balloon-tail"));
        return balloon.Text("Text", Place.Fill(48, 28, 48, 28), text, Style.Body.Centered());
    }

    /// <summary>A line of stitches.</summary>
    public static Image Divider(this SceneObject parent, string name, Place place)
    {
        var line = parent.Picture(name, place with { Size = place.Size with { Y = 8 } }, Skins.Get("stitches"));
        line.Kind = ImageKind.Tiled;
        return line;
    }

    /// <summary>Stands in an empty list: why nothing is there, and what to do.</summary>
    public static SceneObject EmptyNote(this SceneObject parent, string name, Place place, string why, string whatToDo)
    {
        var note = parent.Box(name, place);
        note.Picture("Cat", Place.Center(0, 90, 220, 220), Icons.Get("cat-asleep"));
        note.Text("Why", Place.Center(0, -62, 800, 60), why, Style.Body.Centered() with { Size = 40 });
        note.Text("WhatToDo", Place.Center(0, -122, 800, 50), whatToDo, Style.Small.Centered(), Style.Faint);
        return note;
    }

    /// <summary>Somebody sleeps below a list that is too short for its panel, and has a word to say about it.</summary>
    public static Label SleepsBelow(this SceneObject panel, ScrollView list, string words)
    {
        var rest = panel.Add<ListRest>();
        (rest.list, rest.picture) = (list, list.Owner.Box("Rest", Place.At(0.5f, 0, 0, 0, 860, 264)));
        rest.picture.Picture(
            "Cat", Place.At(0.5f, 1, 0, 0, 200, 200),
            Icons.Get("cat-asleep")).Owner.Add<UI.TweenAnimation.SimpleTweenSequencePlayer>().list = [Moves.Breathe()];
        return rest.picture.Text("Words", Place.Bottom(0, 52), words, Style.Small.Centered(), Style.Faint);
    }

    /// <summary>A row of a list: a thumbnail, a name, a note with an icon of its own, and where wanted a value at the right.</summary>
    public static Row Row(
        this SceneObject parent, string name, Place place, string title, string note, string? value = null,
        string? noteIcon = null)
    {
        var card = parent.Card(name, place);
        var owner = card.Owner;
        if (noteIcon is not null)
            owner.Picture("NoteIcon", Place.At(0, 0, 186, 31, 42, 42), Icons.Get(noteIcon));
        return new Row(card,
            owner.Thumb("Thumb", Place.At(0, 0.5f, 28, 0, 132, 132)),
            owner.Text("Name", Place.Fill(188, 80, 36, 20), title, Style.Body with { Size = 40 }),
            owner.Text("Note", new Place(
                Vector2.Zero, new Vector2(1, 0), Vector2.Zero, new Vector2(noteIcon is null ? 188 : 240, 28),
                new Vector2(value is null ? -276 : -540, 48)), note, Style.Small, Style.Faint),
            owner.Text(
                "Value",
                new Place(new Vector2(1, 0), new Vector2(1, 0), new Vector2(1, 0), new Vector2(-36, 28), new Vector2(260, 48)),
                value ?? "", Style.Small with { Align = TextAlign.Right, Weight = FontWeight.Bold }, Style.Faint));
    }
}

/// <summary>The parts of a list's row that a screen fills.</summary>
public sealed record Row(Image Card, Thumb Thumb, Label Name, Label Note, Label Value)
{
    /// <summary>Not yet for this player; a plate at the right says from when on.</summary>
    public Label Lock(string fromWhenOn)
    {
        Thumb.Locked.SetActive(true);
        (Name.Color, Note.Color) = (Style.Faint, Style.Faint);
        return Card.Owner.Plate("FromWhenOn", Place.At(1, 0.5f, -36, 0, 220, 60), fromWhenOn, Style.No.Bottom);
    }
}
