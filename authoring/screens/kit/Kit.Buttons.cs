using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What the player presses.</summary>
public static partial class Kit
{
    /// <summary>The part of a button that sinks when it is pressed.</summary>
    const string Face = "face";

    public static Button Button(this SceneObject parent, string name, Place place, ButtonKind kind, string text, Sprite? icon = null)
    {
        var button = parent.PillButton(name, place, kind, $"pill-{kind.Name}", out var face);
        var label = face.Text("Text", Place.Fill(icon is null ? 40 : 120, 0, 40, 0), text, (Style.Body with { Size = 44, Weight = FontWeight.ExtraBold }).Centered().Outlined(kind.Edge, 5), Style.OnDark);
        label.Style = label.Style with { Wrap = false };
        if (icon is not null)
            face.Picture("Icon", Place.At(0, 0.5f, 40, 0, 72, 72), icon);
        return button;
    }

    /// <summary>A round button with nothing but a picture.</summary>
    public static Button IconButton(this SceneObject parent, string name, Place place, ButtonKind kind, Sprite icon)
    {
        var button = parent.PillButton(name, place, kind, $"round-{kind.Name}", out var face);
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

    static Button PillButton(this SceneObject parent, string name, Place place, ButtonKind kind, string skin, out SceneObject face)
    {
        var root = parent.Box(name, place);
        root.Surface("Edge", Place.Fill(-16, -16 - Style.PillEdge, -16, Style.PillEdge - 16), $"edge-{kind.Name}");
        var image = root.Surface("Face", Place.Fill(), skin);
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
        root.Add<UIButtonInteractableGroup>().disabledColor = new Color(1, 1, 1, 0.6f);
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

    /// <summary>Lets a click call a public method of the screen's component; saved with the screen.</summary>
    public static Button Calls(this Button button, Action method)
    {
        button.Click.Bind(method);
        return button;
    }
}
