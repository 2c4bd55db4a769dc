/*
 * Builds pages for trying out common interface parts: an empty list, a single row, a free scene,
 * and a panel with tabs, buttons and gauges. Declare ties their show names to the builders, which
 * return a fresh tree per call. SampleKit at the end adds the panel helper that sample pages in
 * this namespace share.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Pages on which the interface's parts can be tried out: ./play --show list, tabs, buttons.</summary>
sealed class SamplePages : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn("show/list", () => Template.From(MakeList()));
        list.BuiltIn("show/row", () => Template.From(MakeRow()));
        list.BuiltIn("show/scene", () => Template.From(MakeScene()));
        list.BuiltIn("show/parts", () => Template.From(MakeParts()));
    }

    /// <summary>
    /// The list is left without rows; this page supplies the panel, its close button and the scroll
    /// area.
    /// </summary>
    static SceneObject MakeList()
    {
        var top = Kit.New("ListPage");
        var panel = top.Panel("Panel", Place.Column(984, 160, 240), "ねこの めいぼ");
        panel.CloseButton();
        panel.List("List", Place.Fill(24, 40, 24, 96));
        return top;
    }

    static SceneObject MakeRow()
    {
        var row = Kit.New("Row", Place.Center(0, 0, 880, 168));
        // Both texts are passed empty, and the picture is set afterwards through the row's thumb.
        row.Row("Row", Place.Fill(), "", "").Thumb.Icon.Sprite = Icons.Get("cat");
        return row;
    }

    static SceneObject MakeScene()
    {
        var top = Kit.New("ScenePage");
        // The negative insets push the ground 4 units past all edges, so no gap shows there. As a
        // touch target it catches touches that nothing above it takes.
        top.Picture("Ground", Place.Fill(-4, -4, -4, -4), null).TouchTarget = true;
        top.Picture("Shadow", Place.Center(0, -176, 330, 60), Skins.Get("disc"), Style.Shadow.WithAlpha(0.25f));
        // The movement is on the cat's own object. The shadow is its sibling and not its child, so
        // it stays on the ground while the cat bobs.
        top.Picture("Cat", Place.Center(0, 0, 380, 380), Icons.Get("cat")).Owner.Add<UI.TweenAnimation.SimpleTweenSequencePlayer>().list =
        [
            Moves.Bob(34, 1.1f),
        ];
        top.Sign("Sign", Place.At(0.5f, 1, 0, -300, 720, 132), "");
        top.Button("Back", Place.At(0.5f, 0, -230, 260, 400, 120), Style.No, "もどる");
        top.Button("On", Place.At(0.5f, 0, 230, 260, 400, 120), Style.Go, "すすむ");
        return top;
    }

    static SceneObject MakeParts()
    {
        var top = Kit.New("PartsPage");
        // The tabs further down stand 96 units above the panel's top edge. Moving the panel down
        // by half of that, 48, keeps panel and tabs centred together: they reach from -618 to 618.
        var panel = top.Panel("Panel", Place.Center(0, -48, 984, 1140));
        panel.Text("Chosen", Place.Top(72, 60), "ごはん", Style.Title);
        panel.Tabs("Tabs", Place.At(0.5f, 1, 0, 96, 936, 104), "ごはん", "おもちゃ", "ようふく");

        var line = panel.Box("Buttons", Place.Top(180, 140)).Add<HorizontalLayout>();
        (line.Spacing, line.Align) = (28, new Vector2(0.5f));
        // The text serves as both object name and label, so two buttons with the same words would
        // share a name. Three of 280 with gaps of 28 take 896 of the panel's 984 units.
        foreach (var (kind, text) in new[] { (Style.Go, "つくる"), (Style.Calm, "みせる"), (Style.No, "やめる") })
            line.Owner.Button(text, Place.Center(0, 0, 280, 116), kind, text);
        panel.Button("Resting", Place.At(0.5f, 1, 0, -352, 560, 116), Style.Go, "ざいりょうが たりない").Interactable = false;

        panel.Text("GaugeName", Place.Top(512, 44, 72), "おいしさ", Style.Body);
        panel.Gauge("Gauge", Place.Top(568, 56, 64), 0.62f);
        panel.Text("GaugeName2", Place.Top(668, 44, 72), "げんき", Style.Body);
        // Nearly empty, against 0.62 above, so that the short end of the bar can be judged as
        // well.
        panel.Gauge("Gauge2", Place.Top(724, 56, 64), 0.08f);

        var balloon = panel.Surface("Balloon", Place.Bottom(200, 140, 64), "balloon").Owner;
        balloon.Text("Text", Place.Fill(56, 20, 56, 20), "さわってみてニャ！", Style.Body.Centered());
        panel.Picture("Cat", Place.At(0.5f, 0, 0, 20, 180, 180), Icons.Get("cat")).Owner.Tag("cat");
        return top;
    }
}

static class SampleKit
{
    /// <summary>For samples that don't scroll: in wide windows all of it is smaller.</summary>
    public static SceneObject SamplePanel(this SceneObject top, string title)
    {
        // The size is fixed, and pages count on the width of 984 when they fit columns into it.
        // Changing it means checking their sums again.
        var panel = top.Panel("Panel", Place.Center(0, 0, 984, 1520), title);
        panel.Add<Mewkin2.WideWindowScale>();
        return panel;
    }
}
