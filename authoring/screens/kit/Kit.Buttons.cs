using Engine.Rendering;
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>What the player presses.</summary>
public static partial class Kit
{
    /// <summary>The part of a button that sinks when it is pressed.</summary>
    const string Face = "face";

    static readonly Color Pale = new(1, 1, 1, 0.6f);

    public static Button Button(this SceneObject parent, string name, Place place, ButtonKind kind, string text, Sprite? icon = null)
    {
        var button = parent.PillButton(name, place, kind, "pill", out var face);
        var label = face.Text(
            "Text", Place.Fill(icon is null ? 40 : 120, 0, 40, 0), text,
            (Style.Body with { Size = 44, Weight = FontWeight.ExtraBold }).Centered().Outlined(kind.Edge, 5), Style.OnDark);
        label.Style = label.Style with { Wrap = false };
        button.Disabled(label, Style.Faint).style = label.Style with { Outline = 0 };
        if (icon is not null)
            button.Disabled(face.Picture("Icon", Place.At(0, 0.5f, 40, 0, 72, 72), icon), Pale);
        return button;
    }

    /// <summary>A round button with nothing but a picture.</summary>
    public static Button IconButton(this SceneObject parent, string name, Place place, ButtonKind kind, Sprite icon)
    {
        var button = parent.PillButton(name, place, kind, "round", out var face);
        button.Disabled(face.Picture("Icon", Place.Center(0, 0, 84, 84), icon), Icons.IsSign(icon.Name) ? Style.Faint : Pale);
        return button;
    }

    /// <summary>A paper tile with a picture and its name below, for the menus of the island.</summary>
    public static Button MenuButton(this SceneObject parent, string name, Place place, Sprite icon, string text)
    {
        var root = parent.Box(name, place);
        var tile = root.Surface("Face", Place.Fill(-8, -8, -8, -8), "card");
        tile.Owner.Tag(Face);
        tile.Owner.Picture(
            "Icon",
            new Place(new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0, -18), new Vector2(112, 112)),
            icon);
        tile.Owner.Text(
            "Text", Place.Bottom(10, 56), text,
            (Style.Small with { Size = 30, Weight = FontWeight.ExtraBold, Wrap = false }).Centered());
        var button = root.MakeButton();
        button.Get<UIButtonInteractableGroup>()!.disabledColor = Pale;
        return button;
    }

    static Button PillButton(this SceneObject parent, string name, Place place, ButtonKind kind, string shape, out SceneObject face)
    {
        var root = parent.Box(name, place);
        var edge = root.Surface("Edge", Place.Fill(-16, -16 - Style.PillEdge, -16, Style.PillEdge - 16), $"edge-{kind.Name}");
        edge.Owner.Add<IgnoreButtonReaction>();
        var image = root.Surface("Face", Place.Fill(), $"{shape}-{kind.Name}");
        image.TouchTarget = false;
        face = image.Owner;
        face.Tag(Face);
        var button = root.MakeButton();
        button.Disabled(edge, Color.White).sprite = Skins.Get($"edge-{Style.Off.Name}");
        button.Disabled(image, Color.White).sprite = Skins.Get($"{shape}-{Style.Off.Name}");
        return kind == Style.No ? button.Sounds(ButtonSE.SEType.Cancel) : button;
    }

    /// <summary>A button that can't be pressed turns into paper.</summary>
    static DisabledLook Disabled(this Button button, Graphic graphic, Color color)
    {
        var group = button.Get<UIButtonInteractableGroup>()!;
        var look = new DisabledLook { graphic = graphic, color = color };
        group.disabledLooks = [.. group.disabledLooks, look];
        return look;
    }

    static Button MakeButton(this SceneObject root)
    {
        // Heard before it acts.
        var sound = root.Add<ButtonSE>();
        var button = sound.button = root.Add<Button>();
        // Its own tints would reach one graphic only.
        (button.PressedTint, button.DisabledTint) = (Color.White, Color.White);
        root.Add<UIButtonInteractableGroup>().disabledColor = Color.White;
        button.Felt();
        var motion = root.Add<ButtonAnimation>();
        (motion.press, motion.release) = (CommonMoves.Get(CommonMoves.Press), CommonMoves.Get(CommonMoves.Release));
        return button;
    }

    /// <summary>When it is clicked.</summary>
    public static Button Sounds(this Button button, ButtonSE.SEType sound)
    {
        button.Get<ButtonSE>()!.defaultClickSE = sound;
        return button;
    }

    /// <summary>A way out at the upper right corner.</summary>
    public static Button CloseButton(this SceneObject panel)
        => panel.IconButton("Close", Place.At(1, 1, 36, 36, 120, 112), Style.No, Icons.Get("cross"));

    /// <summary>The one that a screen is there for: it breathes while it waits.</summary>
    public static Button Waiting(this Button button)
    {
        button.Get<ButtonAnimation>()!.idle = Moves.Breathe(Face);
        return button;
    }

    /// <summary>A small one answers a finger beside it, too.</summary>
    public static Button Roomy(this Button button)
    {
        button.Owner.Box("Room", Place.Fill(-18, -18, -18, -18)).Add<TouchArea>();
        return button;
    }

    /// <summary>Gives way under the finger.</summary>
    public static Button Felt(this Button button)
    {
        button.Owner.Add<ButtonReaction>();
        return button;
    }

    /// <summary>Lets a tap be felt and heard. A finger that comes down to move the list around it makes no sound.</summary>
    public static Button Heard(this Button button)
    {
        var sound = button.Owner.Add<ButtonSE>();
        (sound.button, sound.defaultDownSE) = (button, ButtonSE.SEType.None);
        return button.Felt();
    }

    /// <summary>Lets a change be felt and heard: a little higher for on than for off.</summary>
    public static Toggle Heard(this Toggle toggle)
    {
        var sound = toggle.Owner.Add<ToggleObjectSE>();
        (sound.ON_SE_ID, sound.OFF_SE_ID) = (SE_ID.UI_ArrowClick, SE_ID.UI_RaiseAndLower);
        toggle.Owner.Add<ToggleReaction>();
        return toggle;
    }

    /// <summary>Lets a click call a public method of the screen's component; saved with the screen.</summary>
    public static Button Calls(this Button button, Action method)
    {
        button.Click.Bind(method);
        return button;
    }
}
