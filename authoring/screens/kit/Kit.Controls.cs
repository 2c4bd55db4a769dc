using System.Numerics;
using Engine;
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>What the player sets.</summary>
public static partial class Kit
{
    /// <summary>Lets a click call a public method of the screen's component; saved with the screen.</summary>
    public static Button Calls(this Button button, Action method)
    {
        button.Click.Bind(method);
        return button;
    }

    public static Toggle Switch(this SceneObject parent, string name, Place place, bool isOn = false) => parent.Mark(name, place, "switch", new Vector2(148, 88), isOn);

    /// <summary>To be ticked, each on its own.</summary>
    public static Toggle CheckBox(this SceneObject parent, string name, Place place, bool isOn = false) => parent.Mark(name, place, "check", new Vector2(88), isOn);

    /// <summary>One of several; the group keeps the others off.</summary>
    public static Toggle Choice(this SceneObject parent, string name, Place place, ToggleGroup group, bool isOn = false)
    {
        var choice = parent.Mark(name, place, "choice", new Vector2(88), isOn);
        choice.Group = group;
        return choice;
    }

    static Toggle Mark(this SceneObject parent, string name, Place place, string skin, Vector2 size, bool isOn)
    {
        var owner = parent.Box(name, place);
        owner.Add<TouchArea>();
        var toggle = owner.Add<Toggle>();
        toggle.Target = owner.Picture("Off", Place.Center(0, 0, size.X, size.Y), Skins.Get(skin + "-off"));
        toggle.Mark = owner.Picture("On", Place.Center(0, 0, size.X, size.Y), Skins.Get(skin + "-on"));
        toggle.SetWithoutEvent(isOn);
        return toggle;
    }

    public static Slider Slider(this SceneObject parent, string name, Place place, float value, float min = 0, float max = 1)
    {
        var owner = parent.Box(name, place);
        owner.Add<TouchArea>();
        owner.Surface("Track", new Place(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0.5f), default, new Vector2(0, 44)), "track").TouchTarget = false;
        // The knob's middle runs within the track's round ends.
        var way = owner.Box("Way", Place.Fill(40, 0, 40, 0));
        var fill = way.Surface("Fill", new Place(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0.5f), default, new Vector2(72, 36)), "fill");
        var knob = way.Picture("Knob", Place.Center(0, 0, 104, 104), Skins.Get("knob"));
        var slider = owner.Add<Slider>();
        (slider.Target, slider.Fill, slider.Handle) = (knob, fill.Rect, knob.Rect);
        (slider.Min, slider.Max) = (min, max);
        slider.SetWithoutEvent(value);
        return slider;
    }

    public static InputField Input(this SceneObject parent, string name, Place place, string hint, int maxLength = 0)
    {
        var owner = parent.Surface(name, place, "field").Owner;
        var area = Place.Fill(36, 12, 36, 12);
        var field = owner.Add<InputField>();
        field.Placeholder = owner.Text("Hint", area, hint, Style.Body, Style.Faint.WithAlpha(0.7f));
        field.Label = owner.Text("Text", area, "", Style.Body with { RichText = false });
        field.Caret = owner.Picture("Caret", Place.Center(0, 0, 5, 52), null, Style.Go.Top);
        field.MaxLength = maxLength;
        return field;
    }
}
