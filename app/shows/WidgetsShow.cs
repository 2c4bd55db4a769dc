/*
 * Builds a page with a title, a list, switches, a slider, a text field and two buttons, all inside
 * one panel. Build makes the canvas and the panel first, because each helper hangs its part under
 * the panel's transform that it is given. The helpers keep no state and don't depend on each
 * other; only the two buttons are tied together, by a click handler. Pictures come from named
 * skins or are painted on the spot by Paintbox.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>Everything that an interface is made of, on one page.</summary>
static class WidgetsShow
{
    static readonly string[] Names = ["りんごジャム", "あつあつアップルパイ", "りんごあめ", "はちみつトースト", "しましまクッキー", "おさかなスープ", "まんまるパン", "ひだまりティー"];

    [Show("widgets")]
    static void Build()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f, 0.5f), new Vector2(0, 60), new Vector2(1008, 1560));
        Dress(panel, Skin("panel"));
        AddTitle(panel.Transform);
        AddList(panel.Transform);
        AddSwitches(panel.Transform);
        AddField(panel.Transform);
        var go = AddButton("つくる", panel.Transform, new Vector2(0.5f, 0), new Vector2(-200, 80), "go", "#D9622A");
        var no = AddButton("やめる", panel.Transform, new Vector2(0.5f, 0), new Vector2(200, 80), "calm", "#44938B");
        // Each click turns the other button's state round: the first disables it, the second
        // enables it again.
        go.Click.Add(() => no.Interactable = !no.Interactable);
    }

    static void AddTitle(Transform panel)
    {
        var sign = Box<Image>("Sign", panel, new Vector2(0.5f, 1), new Vector2(0, -20), new Vector2(640, 150));
        Dress(sign, Skin("sign"));
        Write("Title", sign.Transform, "りんごのパイやさん", 52, Color.White, new TextStyle { Weight = FontWeight.ExtraBold, Outline = 6, OutlineColor = Color.Hex("#8F5F3A") });
    }

    static void AddList(Transform panel)
    {
        // Eight rows of 168 with gaps of 16 need 1456 in height, more than twice the 660 given
        // here, so the list has something to scroll.
        var rows = List<VerticalLayout>(panel, new Vector2(0, -460), new Vector2(880, 660));
        (rows.Spacing, rows.ControlWidth, rows.ExpandWidth) = (16, true, true);
        var (plain, chosen) = (Skin("card"), Skin("card-chosen"));
        var cats = new[] { Paintbox.Cat("#F2A03F", "#FFF1DC"), Paintbox.Cat("#8A83A0", "#E6E0EE"), Paintbox.Cat("#F4E6CF", "#FFFFFF") };
        // The second row wears the chosen skin, and the three cats repeat: row 4 gets cat 1. Skins
        // and cats are made once before the loop and shared by the rows.
        for (var i = 0; i < Names.Length; i++)
            AddRow(rows.Transform, i, i == 1 ? chosen : plain, cats[i % 3]);
    }

    /// <summary>
    /// The number picks the name from Names, so it must stay below that array's length. It also
    /// makes up the figures: row 3 shows 4 and 9.
    /// </summary>
    static void AddRow(Transform rows, int number, Sprite skin, Sprite cat)
    {
        var row = SceneObject.Rect($"Row{number}", rows).Add<Image>();
        row.Rect.SizeDelta = new Vector2(800, 168);
        Dress(row, skin);
        row.Owner.Add<Button>();
        // Ground and Cat have to be children of this mask to be cut by it. The cat is as large as
        // the frame but shifted by 14, so it would stick out otherwise.
        var frame = Box<Mask>("Frame", row.Transform, new Vector2(0, 0.5f), new Vector2(100, 0), new Vector2(128, 128));
        // 64 is half of the frame's side and makes a circle; 28 leaves a square with round
        // corners.
        frame.CornerRadius = number % 2 == 0 ? 64 : 28;
        var ground = Box<Image>("Ground", frame.Transform, new Vector2(0.5f), Vector2.Zero, new Vector2(128, 128));
        ground.Color = Color.Hex("#F6E2B3");
        Box<Image>("Cat", frame.Transform, new Vector2(0.5f), new Vector2(0, -14), new Vector2(128, 128)).Sprite = cat;
        var name = Write("Name", row.Transform, Names[number], 40, Ink);
        (name.Rect.OffsetMin, name.Rect.OffsetMax, name.Style) = (new Vector2(196, 72), new Vector2(-24, -20), name.Style with { Align = TextAlign.Left });
        var amount = Write("Amount", row.Transform, $"{number + 1}分　もっている <color=#FF497C>{number * 3}</color>", 30, Faint);
        (amount.Rect.OffsetMin, amount.Rect.OffsetMax, amount.Style) = (new Vector2(196, 20), new Vector2(-24, -88), amount.Style with { Align = TextAlign.Left, Weight = FontWeight.Medium });
    }

    /// <summary>
    /// Three toggles of 88, a slider of 500 and three gaps of 24 take 836 of the line's 880; a
    /// fourth toggle would not fit.
    /// </summary>
    static void AddSwitches(Transform panel)
    {
        var line = Box<HorizontalLayout>("Switches", panel, new Vector2(0.5f, 1), new Vector2(0, -890), new Vector2(880, 100));
        (line.Spacing, line.Align) = (24, new Vector2(0, 0.5f));
        // One group is shared by the toggles, which ties them together as one choice.
        var group = line.Owner.Add<ToggleGroup>();
        var (off, on) = (Paintbox.Disc(88, "#FFFBF0", "#F0DDB8"), Paintbox.Disc(56, "#FF9A4D"));
        for (var i = 0; i < 3; i++)
        {
            var toggle = Box<Image>($"Toggle{i}", line.Transform, default, default, new Vector2(88, 88)).Owner.Add<Toggle>();
            toggle.Owner.Get<Image>()!.Sprite = off;
            var mark = Box<Image>("Mark", toggle.Transform, new Vector2(0.5f), default, new Vector2(56, 56));
            mark.Sprite = on;
            (toggle.Mark, toggle.Group) = (mark, group);
            // Only the first starts switched on. The state is set after the mark and the group are
            // in place, and without an event, since nobody has pressed anything.
            toggle.SetWithoutEvent(i == 0);
        }
        // The touch area is larger than the track that is seen, 500 by 88 against 420 by 36, so a
        // finger may miss the track a little.
        var slider = Box<TouchArea>("Slider", line.Transform, default, default, new Vector2(500, 88)).Owner.Add<Slider>();
        var track = Box<Image>("Track", slider.Transform, new Vector2(0.5f), default, new Vector2(420, 36));
        Dress(track, Skin("track"));
        var fill = SceneObject.Rect("Fill", track.Transform).Add<Image>();
        fill.Rect.Stretch();
        Dress(fill, Skin("fill"));
        // Fill and handle are both children of the track, so they move within its length. The
        // value is assigned after both, once the slider has the parts that show it.
        var handle = Box<Image>("Handle", track.Transform, new Vector2(0, 0.5f), default, new Vector2(72, 72));
        handle.Sprite = Paintbox.Disc(72, "#FFFFFF", "#F0DDB8");
        (slider.Fill, slider.Handle, slider.Value) = (fill.Rect, handle.Rect, 0.6f);
    }

    /// <summary>
    /// The input field sits on the background image and is given its parts at the end: the label
    /// for typed text, the hint for when it is empty, the caret and a limit of 12.
    /// </summary>
    static void AddField(Transform panel)
    {
        var back = Box<Image>("Field", panel, new Vector2(0.5f, 1), new Vector2(0, -1030), new Vector2(880, 120));
        Dress(back, Skin("field"));
        var field = back.Owner.Add<InputField>();
        var hint = Write("Hint", back.Transform, "なまえを いれてね", 36, Faint.WithAlpha(0.6f));
        var text = Write("Text", back.Transform, "", 36, Ink);
        // Both labels get the same rectangle and style, so typed text appears just where the hint
        // stood. Without wrapping it stays on one line.
        foreach (var label in new[] { hint, text })
            (label.Rect.OffsetMin, label.Rect.OffsetMax, label.Style) = (new Vector2(40, 0), new Vector2(-40, 0), label.Style with { Align = TextAlign.Left, Wrap = false });
        var caret = Box<Image>("Caret", text.Transform, new Vector2(0.5f), default, new Vector2(5, 48));
        caret.Color = Color.Hex("#FF9A4D");
        (field.Label, field.Placeholder, field.Caret, field.MaxLength) = (text, hint, caret, 12);
    }

    /// <summary>
    /// Makes two images side by side in the tree: an edge, 32 wider and 40 higher and set 4 lower,
    /// and the pill itself. Only the pill becomes the button. The kind chooses both skins, so "go"
    /// needs "edge-go" and "pill-go".
    /// </summary>
    static Button AddButton(string text, Transform panel, Vector2 anchor, Vector2 at, string kind, string edge)
    {
        var stand = Box<Image>("Edge", panel, anchor, at + new Vector2(0, -4), new Vector2(392, 160));
        Dress(stand, Skin("edge-" + kind));
        var image = Box<Image>(text, panel, anchor, at, new Vector2(360, 120));
        Dress(image, Skin("pill-" + kind));
        var label = Write("Label", image.Transform, text, 44, Color.White, new TextStyle { Weight = FontWeight.ExtraBold, Outline = 5, OutlineColor = Color.Hex(edge) });
        return image.Owner.Add<Button>();
    }
}
