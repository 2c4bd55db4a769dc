/*
 * Checks text fields, buttons, toggles and sliders as a user works them. A hand taps, types and
 * strikes keys on the stage, while unfinished text, the wheel and held keys are fed to InputFeed
 * directly and take effect in the frames that follow. Handlers write to a log of the test's own,
 * so that the order of events can be compared. Most field tests first tap the field, since typing
 * goes to the one being edited.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

public class WidgetTests
{
    readonly Stage stage = new();
    readonly List<string> log = [];

    /// <summary>
    /// Stands at the left edge of the canvas between 500 and 600, which is why taps at a height of
    /// 550 hit it.
    /// </summary>
    InputField Field()
    {
        var field = stage.Box<Image>("Field", 0, 500, 400, 100).Owner.Add<InputField>();
        field.Label = stage.Box<Label>("Text", 0, 0, 400, 100, field.Transform);
        field.Ended.Add(text => log.Add($"ended {text}"));
        return field;
    }

    [Fact]
    public void Editing_ends_before_the_click_that_ends_it()
    {
        var field = Field();
        var button = stage.Box<Image>("OK", 0, 0, 200, 100).Owner.Add<Button>();
        button.Click.Add(() => log.Add($"clicked with {field.Text}"));

        stage.Play(stage.Hand.Tap("Field").Type("ミケ").Tap("OK"));

        // The press outside ends the editing, so the handler of the click already finds the final
        // text.
        Assert.Equal(["ended ミケ", "clicked with ミケ"], log);
        Assert.False(field.IsEditing);
    }

    [Fact]
    public void What_erases_the_text_is_there_as_long_as_there_is_some()
    {
        var field = Field();
        var cross = stage.Box<Image>("Cross", 0, 0, 100, 100).Owner.Add<Button>();
        // Clearing without an event must still hide the cross, as the last line checks.
        cross.Click.Add(() => field.SetWithoutEvent(""));
        field.Eraser = cross.Owner;

        stage.Play(stage.Hand.Tap("Field"));
        Assert.False(cross.Owner.Active);
        stage.Play(stage.Hand.Type("ミケ").Tap("Cross"));

        Assert.Equal("", field.Text);
        Assert.False(cross.Owner.Active);
    }

    [Fact]
    public void Unfinished_text_shows_but_does_not_count()
    {
        var field = Field();
        stage.Play(stage.Hand.Tap("Field").Type("しろ"));

        // Text keeps what is settled, while the label shows the unfinished part behind it. What is
        // entered then takes the place of the unfinished part.
        InputFeed.Composition("ねk", 2);
        stage.Step();
        Assert.Equal(("しろ", "しろねk"), (field.Text, field.Label!.Text));

        InputFeed.TextEntered("猫");
        stage.Step();
        Assert.Equal(("しろ猫", "しろ猫"), (field.Text, field.Label.Text));
    }

    [Fact]
    public void A_press_on_the_button_takes_what_is_unfinished()
    {
        var field = Field();
        stage.Box<Image>("OK", 0, 0, 200, 100).Owner.Add<Button>();
        stage.Play(stage.Hand.Tap("Field").Type("しろ"));
        // No frame is played after this, so the tap meets text that is still unfinished. It has to
        // be taken in before the editing ends, and the end is reported once.
        InputFeed.Composition("はな", 2);
        stage.Play(stage.Hand.Tap("OK"));
        Assert.Equal("しろはな", field.Text);
        Assert.Equal(["ended しろはな"], log);
    }

    [Fact]
    public void The_filter_and_the_limit_decide_what_is_entered()
    {
        var field = Field();
        field.MaxLength = 4;
        // A zero character drops what was typed.
        field.Filter = static (_, _, c) => char.IsDigit(c) ? c : '\0';

        stage.Play(stage.Hand.Tap("Field").Type("1a2b").Strike(Key.Left).Type("345"));

        // The letters fall away and leave 12. With the cursor before the 2, the 3 and the 4 go in
        // and reach the limit of four, so the 5 is dropped.
        Assert.Equal("1342", field.Text);
    }

    [Fact]
    public void What_is_selected_can_be_copied_cut_and_replaced()
    {
        var field = Field();
        stage.Play(stage.Hand.Tap("Field").Type("みけねこ"));

        Hold(Key.Shift, Key.Left, Key.Left);
        Assert.Equal("ねこ", field.SelectedText);
        Hold(Key.Control, Key.X);
        Assert.Equal("みけ", field.Text);
        // The cursor goes to the start, so that pasting at the cursor differs from putting the
        // text back where it was cut.
        stage.Play(stage.Hand.Strike(Key.Home));
        Hold(Key.Control, Key.V);
        Assert.Equal("ねこみけ", field.Text);
        Hold(Key.Control, Key.A);
        stage.Play(stage.Hand.Type("とら"));
        Assert.Equal("とら", field.Text);
    }

    [Fact]
    public void What_was_typed_can_be_taken_back_and_brought_again()
    {
        var field = Field();
        stage.Play(stage.Hand.Tap("Field").Type("みけ").Type("ねこ").Strike(Key.Backspace).Strike(Key.Backspace));
        var seen = new List<string> { field.Text };
        foreach (var key in (Key[])[Key.Z, Key.Z, Key.Y, Key.Y, Key.Y])
        {
            Hold(Key.Control, key);
            seen.Add(field.Text);
        }
        // The first entry is the text before any undoing. Both backspaces come back in one step,
        // and so does the typed ねこ. Two steps forward lead to where it began, and the third finds
        // nothing more to do.
        Assert.Equal(["みけ", "みけねこ", "みけ", "みけねこ", "みけ", "みけ"], seen);
    }

    [Fact]
    public void Words_are_passed_erased_and_selected_whole()
    {
        var field = Field();
        stage.Play(stage.Hand.Tap("Field").Type("黒い ネコと cat"));
        // Words also end where the script changes: the first step stops before cat, the second
        // between ネコ and と.
        Hold(Key.Control, Key.Left, Key.Left);
        stage.Play(stage.Hand.Type("1"));
        Assert.Equal("黒い ネコ1と cat", field.Text);
        // Going right stops behind と and before the space, so erasing the word leaves the space.
        Hold(Key.Control, Key.Right, Key.Backspace);
        Assert.Equal("黒い ネコ1 cat", field.Text);

        // Place 4 is between ネ and コ. Taking off the label's left edge gives the distance from the
        // left of the field, which is also the place on the screen, as the field starts at 0.
        var inWord = new Vector2(field.Label!.PlaceOf(4).X - field.Label.Rect.Rect.X, 550);
        stage.Play(stage.Hand.Tap(inWord).Tap(inWord));
        Assert.Equal("ネコ", field.SelectedText);
    }

    [Fact]
    public void A_finger_selects_and_a_long_line_follows_the_cursor()
    {
        var field = Field();
        stage.Play(stage.Hand.Tap("Field").Type(new string('ね', 40)));
        var label = field.Label!;
        // Where a character is seen: its place in the label plus how far the label itself has been
        // moved.
        float Shown(int place) => label.PlaceOf(place).X + label.Rect.AnchoredPosition.X;
        var (left, right) = (Shown(0), Shown(40));
        stage.Play(stage.Hand.Strike(Key.Home));
        // Each character is as wide as the font size, so the line is 40 times that, and at its end
        // it was shifted by what exceeds the 400 of the field. Home takes the shift back.
        Assert.Equal(left + 40 * label.FontSize - 400, Shown(0), 0.5f);
        // Both ends moved alike, so the line was shifted and not laid out anew.
        Assert.Equal(right - left, Shown(40) - Shown(0), 0.5f);

        var start = new Vector2(2, 550);
        stage.Play(stage.Hand.Drag(start, start + new Vector2(label.FontSize * 3, 0)));
        Assert.Equal("ねねね", field.SelectedText);
    }

    [Fact]
    public void Many_lines_follow_the_cursor_up_and_down()
    {
        var field = Field();
        field.Multiline = true;
        var label = field.Label!;
        var (area, home) = (label.Rect.Rect, label.Rect.AnchoredPosition.Y);
        // Measured from where the label stood at first, so that the result can be compared with
        // the area it had then.
        float Shown(int place) => label.PlaceOf(place).Y + label.Rect.AnchoredPosition.Y - home;
        stage.Play(stage.Hand.Tap("Field").Type("1\n2\n3\n4\n5"));
        Assert.InRange(Shown(9), area.Y, area.Top);
        // The wheel shows the first line although the cursor is still in the last.
        InputFeed.Wheel(new Vector2(0, 9), new Vector2(200, 550));
        stage.Step();
        Assert.InRange(Shown(0), area.Y, area.Top);
        // Four steps lead from the fifth line to the first. The view has to follow, and the letter
        // typed after one step down shows where the cursor really is.
        stage.Play(stage.Hand.Strike(Key.Up).Strike(Key.Up).Strike(Key.Up).Strike(Key.Up).Strike(Key.Home));
        Assert.InRange(Shown(0), area.Y, area.Top);
        stage.Play(stage.Hand.Strike(Key.Down).Type("a"));
        Assert.Equal("1\na2\n3\n4\n5", field.Text);
    }

    /// <summary>
    /// Keeps a key down while others are struck one after the other. The frame at the end lets the
    /// release arrive, so that the next input doesn't count as held with it.
    /// </summary>
    void Hold(Key held, params Key[] struck)
    {
        InputFeed.KeyDown(held);
        foreach (var key in struck)
            stage.Play(stage.Hand.Strike(key));
        InputFeed.KeyUp(held);
        stage.Step();
    }

    [Fact]
    public void Buttons_in_a_closed_group_do_nothing()
    {
        var group = stage.Box<CanvasGroup>("Panel", 0, 0, 500, 500);
        var button = stage.Box<Image>("OK", 0, 0, 200, 100, group.Transform).Owner.Add<Button>();
        button.Click.Add(() => log.Add("click"));

        group.Interactable = false;
        stage.Play(stage.Hand.Tap("OK"));
        Assert.Empty(log);

        group.Interactable = true;
        stage.Play(stage.Hand.Tap("OK"));
        // One click and not two: the tap on the closed group isn't made up for when it opens.
        Assert.Equal(["click"], log);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = stage.Box<ToggleGroup>("Tabs", 0, 0, 500, 100);
        var tabs = Enumerable.Range(0, 3)
            .Select(i => stage.Box<Image>($"Tab{i}", i * 100, 0, 100, 100, group.Transform).Owner.Add<Toggle>()).ToArray();
        foreach (var tab in tabs)
        {
            tab.Group = group;
            tab.Changed.Add(on => log.Add($"{tab.Owner.Name} {on}"));
        }
        // The first tab is on from here without a report, so the log holds just what the taps
        // cause.
        tabs[0].SetWithoutEvent(true);
        Assert.Empty(log);

        stage.Play(stage.Hand.Tap("Tab2").Tap("Tab2"));

        Assert.Equal(tabs[2], group.Active);
        // The old one goes off before the new one goes on. The second tap on the same tab neither
        // turns it off nor reports anything.
        Assert.Equal(["Tab0 False", "Tab2 True"], log);
    }

    [Fact]
    public void A_slider_follows_the_finger()
    {
        var slider = stage.Box<Image>("Volume", 100, 0, 200, 50).Owner.Add<Slider>();
        (slider.Max, slider.WholeNumbers) = (10, true);
        slider.Handle = stage.Box("Handle", 0, 0, 20, 50, slider.Transform);

        stage.Play(stage.Hand.Drag(slider.Owner, new Vector2(62, 0)));

        // From the middle at 200 the finger goes to 262, which is 162 / 200 = 0.81 of the way, or
        // 8.1 of 10, rounded to 8.
        Assert.Equal(8, slider.Value);
        // The handle stands at the rounded value, not at the finger's 0.81.
        Assert.Equal(0.8f, slider.Handle.AnchorMin.X);
    }
}
