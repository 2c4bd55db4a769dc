using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>
/// The parts of which screens are put together, in one look. Each is added below an object of a draft; what it gives
/// back can be adjusted further.
/// </summary>
public static partial class Kit
{
    /// <summary>The part of a button that sinks when it is pressed.</summary>
    const string Face = "face";

    /// <summary>The top of a new template.</summary>
    public static SceneObject New(string name, Place? place = null)
    {
        var top = SceneObject.DraftRect(name);
        (place ?? Place.Fill()).Apply(top.RectTransform);
        return top;
    }

    public static SceneObject Box(this SceneObject parent, string name, Place place)
    {
        var box = SceneObject.Rect(name, parent.Transform);
        place.Apply(box.RectTransform);
        return box;
    }

    public static Image Picture(this SceneObject parent, string name, Place place, Sprite? sprite, Color? color = null)
    {
        var image = parent.Box(name, place).Add<Image>();
        (image.Sprite, image.Color, image.TouchTarget) = (sprite, color ?? Color.White, false);
        return image;
    }

    /// <summary>A surface from <see cref="Skins"/> that keeps its corners at every size.</summary>
    public static Image Surface(this SceneObject parent, string name, Place place, string skin)
    {
        var image = parent.Picture(name, place, Skins.Get(skin));
        (image.Kind, image.TouchTarget) = (ImageKind.Sliced, true);
        return image;
    }

    public static Label Text(this SceneObject parent, string name, Place place, string text, TextStyle style, Color? color = null)
    {
        var label = parent.Box(name, place).Add<Label>();
        (label.Text, label.Style, label.Color, label.TouchTarget) = (text, style, color ?? Style.Ink, false);
        return label;
    }

    /// <summary>A sheet of paper; its title stands on a wooden sign that overlaps the upper edge.</summary>
    public static SceneObject Panel(this SceneObject parent, string name, Place place, string? title = null)
    {
        var panel = parent.Box(name, place);
        panel.Surface("Paper", Place.Fill(-Skins.PanelShadow, -Skins.PanelShadow, -Skins.PanelShadow, -Skins.PanelShadow), "panel");
        if (title is not null)
            panel.Sign("Sign", Place.At(0.5f, 1, 0, 44, 620, 124), title);
        return panel;
    }

    public static Label Sign(this SceneObject parent, string name, Place place, string title)
        => parent.Surface(name, place, "sign").Owner.Text("Title", Place.Fill(48, 24, 48, 8), title, Style.Title.Outlined(Style.WoodEdge), Style.OnDark);

    /// <summary>A card on a panel, such as a row of a list.</summary>
    public static Image Card(this SceneObject parent, string name, Place place, bool isChosen = false)
        => parent.Box(name, place).Surface("Card", Place.Fill(-8, -8, -8, -8), isChosen ? "card-chosen" : "card");

    public static Button Button(this SceneObject parent, string name, Place place, ButtonKind kind, string text, Sprite? icon = null)
    {
        var button = parent.PillButton(name, place, kind, out var face);
        var label = face.Text("Text", Place.Fill(icon is null ? 40 : 120, 0, 40, 0), text, (Style.Body with { Size = 44, Weight = FontWeight.ExtraBold }).Centered().Outlined(kind.Edge, 5), Style.OnDark);
        label.Style = label.Style with { Wrap = false };
        if (icon is not null)
            face.Picture("Icon", Place.At(0, 0.5f, 40, 0, 72, 72), icon);
        return button;
    }

    /// <summary>A round button with nothing but a picture.</summary>
    public static Button IconButton(this SceneObject parent, string name, Place place, ButtonKind kind, Sprite icon)
    {
        var button = parent.PillButton(name, place, kind, out var face);
        face.Picture("Icon", Place.Center(0, 0, 84, 84), icon);
        return button;
    }

    /// <summary>A paper tile with a picture and its name below, for the menus of the island.</summary>
    public static Button MenuButton(this SceneObject parent, string name, Place place, Sprite icon, string text)
    {
        var root = parent.Box(name, place);
        var tile = root.Surface("Face", Place.Fill(-8, -8, -8, -8), "card");
        tile.Owner.Add<TweenTargetTag>().tagName = Face;
        tile.Owner.Picture("Icon", new Place(new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0, -18), new Vector2(112, 112)), icon);
        tile.Owner.Text("Text", Place.Bottom(10, 56), text, (Style.Small with { Size = 30, Weight = FontWeight.ExtraBold, Wrap = false }).Centered());
        return root.MakeButton();
    }

    static Button PillButton(this SceneObject parent, string name, Place place, ButtonKind kind, out SceneObject face)
    {
        var root = parent.Box(name, place);
        root.Surface("Edge", Place.Fill(-16, -16 - Style.PillEdge, -16, Style.PillEdge - 16), $"edge-{kind.Name}");
        var image = root.Surface("Face", Place.Fill(), $"pill-{kind.Name}");
        image.TouchTarget = false;
        face = image.Owner;
        face.Add<TweenTargetTag>().tagName = Face;
        return root.MakeButton();
    }

    static Button MakeButton(this SceneObject root)
    {
        var button = root.Add<Button>();
        // Disabled, the whole button pales; its own tint would reach the face only.
        (button.PressedTint, button.DisabledTint) = (Color.White, Color.White);
        root.Add<UIButtonInteractableGroup>().disabledColor = new Color(1, 1, 1, 0.45f);
        var motion = root.Add<ButtonAnimation>();
        (motion.press, motion.release) = (CommonMoves.Get(CommonMoves.Press), CommonMoves.Get(CommonMoves.Release));
        root.Add<ButtonSE>().button = button;
        return button;
    }

    /// <summary>A way out at the upper right corner.</summary>
    public static Button CloseButton(this SceneObject panel)
    {
        var close = panel.IconButton("Close", Place.At(1, 1, 36, 36, 120, 112), Style.No, Icons.Get("cross"));
        close.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;
        return close;
    }

    /// <summary>A list that scrolls upwards with soft ends. Put a layout helper beside it for another order than rows.</summary>
    public static ScrollView List(this SceneObject parent, string name, Place place, float spacing = Style.Gap, int margin = 16)
    {
        var view = parent.Box(name, place);
        view.Add<TouchArea>();
        view.Add<RectClip>().Softness = new Vector2(0, 32);
        var list = view.Add<ScrollView>();
        list.Horizontal = false;
        list.Content = view.Box("Content", new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), default, default)).RectTransform;
        var layout = view.Add<Vorneth.CanvasUIExtension.Scroll.VerticalScrollViewLayoutHelper>();
        (layout.spacing, layout.padding, layout.m_Anchor) = (new Vector2(0, spacing), new(margin, margin, margin, margin), Vorneth.CanvasUIExtension.Scroll.VerticalScrollViewLayoutHelper.Anchor.Center);
        return list;
    }

    /// <summary>A bar that fills from the left; its caps keep their shape.</summary>
    public static SlicedImageFillHorizon Gauge(this SceneObject parent, string name, Place place, float amount)
    {
        var fill = parent.Surface(name, place, "track").Owner.Surface("Fill", Place.Fill(4, 4, 4, 4), "fill").Owner.Add<SlicedImageFillHorizon>();
        (fill.innerOnly, fill.FillAmount) = (true, amount);
        return fill;
    }

    /// <summary>A row of tabs that stands on a panel's upper edge.</summary>
    public static UITabRoot Tabs(this SceneObject parent, string name, Place place, params string[] texts)
    {
        var row = parent.Box(name, place);
        var tabs = row.Add<UITabRoot>();
        tabs.canChangeSibling = false;
        tabs.tabs = [.. texts.Select((text, i) => Tab(row, tabs, i, texts.Length, text))];
        return tabs;
    }

    static UITabItem Tab(SceneObject row, UITabRoot root, int index, int count, string text)
    {
        var own = row.Box($"Tab{index}", new Place(new Vector2((float)index / count, 0), new Vector2((index + 1f) / count, 1), new Vector2(0.5f, 0), default, new Vector2(-12, 0)));
        var tab = own.Add<UITabItem>();
        tab.inactiveRoot = own.Surface("Rest", Place.Fill(0, 0, 0, 16), "tab-rest").Owner;
        tab.activeRoot = own.Surface("Chosen", Place.Fill(0, -8, 0, 0), "tab").Owner;
        tab.activeRoot.SetActive(false);
        tab.texts =
        [
            tab.inactiveRoot.Text("Text", Place.Fill(16, 0, 16, 0), text, Style.Body.Centered(), Style.Faint),
            tab.activeRoot.Text("Text", Place.Fill(16, 0, 16, 0), text, Style.Body.Centered()),
        ];
        tab.button = own.Add<Button>();
        tab.button.DisabledTint = Color.White;
        tab.button.Click.Bind(root.OnClickTab, index);
        return tab;
    }

    /// <summary>Lets the whole object arrive and leave by authored motions.</summary>
    public static UITransitionTweenAnimation Transition(this SceneObject owner, TweenDataSequence show, TweenDataSequence hide)
    {
        var transition = owner.Add<UITransitionTweenAnimation>();
        (transition.showAnimation, transition.hideAnimation) = (show, hide);
        return transition;
    }

    public static TweenTargetTag Tag(this SceneObject owner, string tag)
    {
        var mark = owner.Add<TweenTargetTag>();
        mark.tagName = tag;
        return mark;
    }
}
