/*
 * Builds the controls a player scrolls, turns, ticks, drags or types into, as extension methods
 * that add an object under a parent and return its main component. The lists all start from
 * Scroll, which makes a vertical view, and then add the layout helper that suits them. Switch,
 * CheckBox and Choice share Mark, and the tabs get their looks from TabPaper. Most methods build
 * the pictures first and then wire them into the component, which drives them afterwards.
 */
using Engine.Text;
using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;

namespace Authoring.Screens;

/// <summary>What the player sets.</summary>
public static partial class Kit
{
    /// <summary>A list that scrolls upwards with soft ends.</summary>
    public static ScrollView List(this SceneObject parent, string name, Place place, float spacing = Style.Gap, int margin = 16)
        => parent.List<ScrollView>(name, place, spacing, margin);

    /// <inheritdoc cref="List(SceneObject, string, Place, float, int)"/>
    public static T List<T>(
        this SceneObject parent, string name, Place place, float spacing = Style.Gap, int margin = 16) where T : ScrollView, new()
    {
        // The helper has to sit on the same object as the view. Only the vertical gap is set,
        // since one column has no neighbours sideways; the margin is the same on all four sides.
        var list = parent.Scroll<T>(name, place);
        var layout = list.Owner.Add<VerticalScrollViewLayoutHelper>();
        (layout.spacing, layout.padding, layout.m_Anchor) =
            (new Vector2(0, spacing), new(margin, margin, margin, margin), VerticalScrollViewLayoutHelper.Anchor.Center);
        return list;
    }

    /// <summary>The same with several things in a line.</summary>
    /// <param name="parent">Holds the list.</param>
    /// <param name="name">Of the list.</param>
    /// <param name="place">Of the list.</param>
    /// <param name="columns">Things in a line.</param>
    /// <param name="left">Where a line begins.</param>
    /// <param name="spacing">Between neighbours.</param>
    public static ScrollView GridList(this SceneObject parent, string name, Place place, int columns, int left, float spacing = Style.Gap)
        => parent.GridList<ScrollView>(name, place, columns, left, spacing);

    /// <inheritdoc cref="GridList(SceneObject, string, Place, int, int, float)"/>
    public static T GridList<T>(
        this SceneObject parent, string name, Place place, int columns, int left, float spacing = Style.Gap) where T : ScrollView, new()
    {
        var list = parent.Scroll<T>(name, place);
        // One spacing serves both directions, between columns and between lines. The caller
        // chooses the left inset, so a line starts there instead of being centred.
        var layout = list.Owner.Add<GridScrollViewLayoutHelper>();
        (layout.m_Axis, layout.m_ColumnCount, layout.spacing, layout.padding) =
            (GridScrollViewLayoutHelper.Axis.Horizontal, columns, new Vector2(spacing), new(left, 0, 20, 20));
        return list;
    }

    /// <summary>Things side by side, to be scrolled sideways. The first one in view comes to rest as a whole.</summary>
    public static ScrollView SideList(this SceneObject parent, string name, Place place, float spacing = Style.Gap, int margin = 16)
    {
        // Scroll returns a vertical list, so the axis, the soft edges and the content's anchors
        // are all turned here. Leaving one out would mix the two directions.
        var list = parent.Scroll<ScrollView>(name, place);
        (list.Horizontal, list.Vertical, list.m_IsSnap) = (true, false, true);
        list.Owner.Get<RectClip>()!.Softness = new Vector2(32, 0);
        // The content holds to the left edge, spans the full height and grows to the right from
        // its pivot.
        var content = list.Content!;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f));
        var layout = list.Owner.Add<HorizontalScrollViewLayoutHelper>();
        (layout.spacing, layout.padding) = (new Vector2(spacing, 0), new(margin, margin, margin, margin));
        return list;
    }

    /// <summary>Numbers to be turned with a finger, three of them in view.</summary>
    public static UINumberWheel NumberWheel(this SceneObject parent, string name, Place place)
    {
        // The height of one number is the place's own height shared among the rows, so the place
        // needs a real size: one that only stretches has none to share. With three rows, a place
        // 330 high gives numbers 110 high.
        var size = place.Size with { Y = place.Size.Y / UINumberWheel.Rows };
        var well = parent.Surface(name, place, "well").Owner;
        // Made before the wheel, so it lies behind the numbers, and closed to touches so that it
        // doesn't take the finger meant for them.
        well.Surface("Middle", Place.Center(0, 0, size.X - 8, size.Y + 8), "card").TouchTarget = false;
        // No gap and no margin, because the rows already divide the height exactly; any spacing
        // would push the outer numbers out of view.
        var wheel = well.List<UINumberWheel>("Numbers", Place.Fill(), spacing: 0, margin: 0);
        (wheel.Limit, wheel.m_IsWrap, wheel.m_IsSnap, wheel.m_SnapAnchor) =
            (ScrollLimit.Unrestricted, true, true, wheel.Owner.Box("Rest", Place.Center(0, 0, 0, 0)).RectTransform);
        // The pattern for the wheel's numbers. It hangs in the well, outside the list's content,
        // and is switched off at the end so that it isn't seen itself.
        var owner = wheel.m_OriginalCell = well.Box("Number", Place.Center(0, 0, size.X, size.Y));
        var cell = owner.Add<UINumberWheelCell>();
        cell.numberText = owner.Text("Text", Place.Fill(), "", Style.Number.Centered() with { Size = 48 });
        owner.Add<TouchArea>();
        owner.Add<Button>().Felt().Calls(cell.OnClick);
        owner.SetActive(false);
        return wheel;
    }

    /// <summary>
    /// The base of all lists here. The clip and the view share one object, because SideList fetches
    /// the clip from the list's owner and relies on finding it.
    /// </summary>
    static T Scroll<T>(this SceneObject parent, string name, Place place) where T : ScrollView, new()
    {
        var view = parent.Box(name, place);
        // Lets a finger take hold of the list in the gaps between its things, too.
        view.Add<TouchArea>();
        view.Add<RectClip>().Softness = new Vector2(0, 32);
        var list = view.Add<T>();
        list.Horizontal = false;
        // Spans the full width and hangs from the top edge with its pivot there, so a longer
        // content grows downwards. Its own height starts at zero and is left to the layout.
        list.Content = view.Box("Content", new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), default, default)).RectTransform;
        return list;
    }

    /// <summary>A bar that fills from the left; its caps keep their shape.</summary>
    public static SlicedImageFillHorizon Gauge(this SceneObject parent, string name, Place place, float amount)
    {
        var fill = parent.Surface(name, place, "track").Owner
            .Surface("Fill", Place.Fill(4, 4, 4, 4), "fill").Owner.Add<SlicedImageFillHorizon>();
        (fill.innerOnly, fill.FillAmount) = (true, amount);
        return fill;
    }

    /// <summary>Pictures that fill one after the other, from the left.</summary>
    public static UIMultiIconGauge IconGauge(
        this SceneObject parent, string name, Place place, int count, float size, string empty, string full)
    {
        // The component and the icons' root are the same object. With a count of zero the gauge is
        // simply empty.
        var gauge = parent.Box(name, place).Add<UIMultiIconGauge>();
        gauge.gaugeIconRoot = gauge.Owner;
        for (var i = 0; i < count; i++)
        {
            // Steps stand 6 apart from the left: at size 40 they begin at 0, 46 and 92.
            var box = gauge.Owner.Box($"Step{i}", Place.At(0, 0.5f, i * (size + 6), 0, size, size));
            var step = box.Add<UIMultiIconGaugeIcon>();
            step.backGround = box.Picture("Empty", Place.Fill(), Icons.Get(empty));
            step.fillImage = box.Picture("Full", Place.Fill(), Icons.Get(full));
            // A filled picture can be shown in part, so one step may be half full while the empty
            // picture beneath shows through.
            step.fillImage.Kind = ImageKind.Filled;
        }
        return gauge;
    }

    /// <summary>A bar with a fill that grows and shrinks softly. Its place has a width of its own.</summary>
    public static UISlider Slider(this SceneObject parent, string name, Place place)
    {
        var track = parent.Surface(name, place, "track");
        track.TouchTarget = false;
        var slider = track.Owner.Add<UISlider>();
        // The fill is sized from the place, 4 in from each edge: 400 by 40 gives 392 by 32. That
        // is why the place needs a width of its own; a stretching one would give a negative size.
        // The pivot at the left keeps that end still while the width changes.
        var fill = track.Owner.Surface(
            "Fill",
            new Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(4, 0), place.Size - new Vector2(8)),
            "fill");
        fill.TouchTarget = false;
        slider.gauge = fill.Owner.RectTransform;
        return slider;
    }

    /// <summary>A row of tabs that stands on a panel's upper edge.</summary>
    public static UITabRoot Tabs(this SceneObject parent, string name, Place place, params string[] texts)
    {
        var row = parent.Box(name, place);
        var tabs = row.Add<UITabRoot>();
        tabs.canChangeSibling = false;
        // Each tab learns its index and the total, from which it works out its share of the row.
        // Without texts there are no tabs.
        tabs.tabs = [.. texts.Select((text, i) => Tab(row, tabs, i, texts.Length, text))];
        return tabs;
    }

    /// <summary>
    /// Each tab takes an equal share of the row, less 12 for the gap: of four, tab 1 spans 0.25 to
    /// 0.5. The cast to float matters, as whole numbers would divide to 0.
    /// </summary>
    static UITabItem Tab(SceneObject row, UITabRoot root, int index, int count, string text)
    {
        var own = row.Box($"Tab{index}", new Place(
            new Vector2((float)index / count, 0), new Vector2((index + 1f) / count, 1), new Vector2(0.5f, 0), default,
            new Vector2(-12, 0)));
        var tab = own.Add<UITabItem>();
        var (rest, chosen) = own.TabPaper(text, Style.Body, margin: 16);
        (tab.inactiveRoot, tab.activeRoot) = (rest.Owner, chosen.Owner);
        // TabPaper leaves the chosen paper switched off, so the search has to include inactive
        // objects or its label would not be found. Both labels are kept because both carry the
        // tab's text.
        tab.texts = [rest.Owner.Find<Label>(inactive: true)!, chosen.Owner.Find<Label>(inactive: true)!];
        tab.button = own.Add<Button>().Felt();
        tab.button.DisabledTint = Color.White;
        // The index is bound with the click, so one method on the root serves all tabs and knows
        // which was pressed.
        tab.button.Click.Bind(root.OnClickTab, index);
        return tab;
    }

    /// <summary>The paper of a tab that can be chosen, and of the one that is.</summary>
    internal static (Image Pale, Image Bright) TabPaper(this SceneObject own, string text, TextStyle style, float margin)
    {
        // A finger needs more than the paper, and misses nothing between two tabs.
        own.Box("Touch", Place.Fill(-6, -8, -6, -12)).Add<TouchArea>();
        // The resting paper is 16 shorter than the tab and the chosen one 8 taller, so a chosen
        // tab stands out by 24.
        var rest = own.Surface("Rest", Place.Fill(0, 0, 0, 16), "tab-rest");
        var chosen = own.Surface("Chosen", Place.Fill(0, -8, 0, 0), "tab");
        // A tab starts at rest; showing the other paper is left to whoever holds the pair.
        chosen.Owner.SetActive(false);
        rest.Owner.Text("Text", Place.Fill(margin, 0, margin, 0), text, style.Centered() with { Wrap = false }, Style.Faint);
        chosen.Owner.Text("Text", Place.Fill(margin, 0, margin, 0), text, style.Centered() with { Wrap = false });
        return (rest, chosen);
    }

    /// <summary>Turns the pages of a list: the page's number between arrows.</summary>
    public static UIPaging Paging(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        // Added before the buttons, since their clicks are bound to its methods.
        var paging = owner.Add<UIPaging>();
        paging.prevButton = owner.IconButton("Previous", Place.At(0, 0.5f, 0, 0, 116, 116), Style.Calm, Icons.Get("back"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(paging.OnClickPrev);
        paging.nextButton = owner.IconButton("Next", Place.At(1, 0.5f, 0, 0, 116, 116), Style.Calm, Icons.Get("next"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(paging.OnClickNext);
        // The arrows are 116 wide and the plate starts 130 in, which leaves 14 between them.
        var plate = owner.Surface("Plate", Place.Fill(130, 14, 130, 14), "field").Owner;
        // The page is aligned right and the last page left, on either side of a fixed middle
        // strip, so both numbers stay close to the slash however many digits they have.
        paging.currentPageText = plate.Text(
            "Page", new Place(Vector2.Zero, new Vector2(0.42f, 1), new Vector2(0.5f), default, default), "",
            Style.Number with { Align = TextAlign.Right });
        plate.Text(
            "Of", new Place(new Vector2(0.42f, 0), new Vector2(0.58f, 1), new Vector2(0.5f), default, default), "/",
            Style.Number.Centered(), Style.Faint);
        paging.maxPageText = plate.Text(
            "Last", new Place(new Vector2(0.58f, 0), Vector2.One, new Vector2(0.5f), default, default), "",
            Style.Number with { Align = TextAlign.Left });
        return paging;
    }

    /// <summary>Tells which of several pages is open, and leads to the others.</summary>
    public static UIIndicator PageIndicator(this SceneObject parent, string name, Place place)
    {
        var row = parent.Box(name, place);
        var layout = row.Add<HorizontalLayout>();
        (layout.Spacing, layout.Align) = (12, new Vector2(0.5f));
        var indicator = row.Add<UIIndicator>();
        indicator.toggleGroup = row.Add<ToggleGroup>();
        // Only one dot is built; it is handed to the indicator as the cell to work from.
        var dot = row.Box("Dot", Place.Center(0, 0, 60, 44));
        dot.Add<TouchArea>();
        indicator.cell = dot.Add<Toggle>();
        dot.Surface("Off", Place.Center(0, 0, 22, 22), "tag").Color = Style.PaperEdge;
        // Wider than the dot and made after it, so it covers the dot completely and the dot
        // needn't be hidden.
        var on = dot.Surface("On", Place.Center(0, 0, 52, 22), "tag");
        (on.Color, indicator.cell.Mark) = (Style.Go.Top, on);
        return indicator;
    }

    /// <summary>Where a tap on the dots leads nowhere.</summary>
    public static UIIndicator OnlyTells(this UIIndicator indicator)
    {
        // Set on the row, the group covers all dots beneath it, including those added later.
        indicator.Owner.Add<CanvasGroup>().BlocksTouches = false;
        return indicator;
    }

    public static Toggle Switch(this SceneObject parent, string name, Place place, bool isOn = false)
        => parent.Mark(name, place, "switch", new Vector2(148, 88), isOn);

    /// <summary>To be ticked, each on its own.</summary>
    public static Toggle CheckBox(this SceneObject parent, string name, Place place, bool isOn = false)
        => parent.Mark(name, place, "check", new Vector2(88), isOn);

    /// <summary>One of several; the group keeps the others off.</summary>
    public static Toggle Choice(this SceneObject parent, string name, Place place, ToggleGroup group, bool isOn = false)
    {
        // Mark sets the starting state before the toggle joins its group, so that step switches no
        // neighbour off. Which one starts on is the caller's choice.
        var choice = parent.Mark(name, place, "choice", new Vector2(88), isOn);
        choice.Group = group;
        return choice;
    }

    /// <summary>A lock that is faint while it is open.</summary>
    public static Toggle LockToggle(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        owner.Add<TouchArea>();
        var toggle = owner.Add<Toggle>().Heard();
        // The same lock twice on one spot: the faint one lies beneath and the full one is the mark
        // drawn over it. No starting state is set here, unlike in Mark.
        toggle.Target = owner.Picture("Off", Place.Center(0, 0, 84, 84), Icons.Get("lock"), Style.Faint.WithAlpha(0.35f));
        toggle.Mark = owner.Picture("On", Place.Center(0, 0, 84, 84), Icons.Get("lock"));
        return toggle;
    }

    /// <summary>
    /// Finds its two pictures by adding -off and -on to the skin's name, so a new skin needs both.
    /// The whole place answers a finger, even where it is larger than the pictures.
    /// </summary>
    static Toggle Mark(this SceneObject parent, string name, Place place, string skin, Vector2 size, bool isOn)
    {
        var owner = parent.Box(name, place);
        owner.Add<TouchArea>();
        var toggle = owner.Add<Toggle>().Heard();
        toggle.Target = owner.Picture("Off", Place.Center(0, 0, size.X, size.Y), Skins.Get(skin + "-off"));
        toggle.Mark = owner.Picture("On", Place.Center(0, 0, size.X, size.Y), Skins.Get(skin + "-on"));
        // Comes last, when both pictures are wired, and tells no listener, so building a screen
        // doesn't count as a change by the player.
        toggle.SetWithoutEvent(isOn);
        return toggle;
    }

    public static Slider Slider(this SceneObject parent, string name, Place place, float value, float min = 0, float max = 1)
    {
        var owner = parent.Box(name, place);
        owner.Add<TouchArea>();
        owner.Surface(
            "Track", new Place(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0.5f), default, new Vector2(0, 44)),
            "track").TouchTarget = false;
        // The knob's middle runs within the track's round ends.
        var way = owner.Box("Way", Place.Fill(40, 0, 40, 0));
        // The fill is 72 wider than its share of the way, 36 at each end. As the way is 40 in from
        // each side, a full bar ends 4 short of the track, the same margin it has above and below:
        // 36 high in 44.
        var fill = way.Surface(
            "Fill", new Place(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0.5f), default, new Vector2(72, 36)),
            "fill");
        var knob = way.Picture("Knob", Place.Center(0, 0, 104, 104), Skins.Get("knob"));
        var slider = owner.Add<Slider>();
        (slider.Target, slider.Fill, slider.Handle) = (knob, fill.Rect, knob.Rect);
        (slider.Min, slider.Max) = (min, max);
        // Set after Min and Max, so that the value is measured against the caller's range and not
        // the one the slider starts with.
        slider.SetWithoutEvent(value);
        return slider;
    }

    public static InputField Input(this SceneObject parent, string name, Place place, string hint, int maxLength = 0)
    {
        var owner = parent.Surface(name, place, "field").Owner;
        var area = Place.Fill(36, 12, 36, 12);
        var field = owner.Add<InputField>();
        field.Placeholder = owner.Text("Hint", area, hint, Style.Body, Style.Faint.WithAlpha(0.7f));
        // Clips a text longer than the field. The hint uses the same area but lies outside the
        // window.
        var window = owner.Box("Window", area);
        window.Add<RectClip>();
        // Rich text is off, so tags that a player types appear as plain characters and don't
        // change the look.
        field.Label = window.Text("Text", Place.Fill(), "", Style.Body with { RichText = false });
        // Highlight and caret are children of the label, so they move along when the text shifts
        // in its window. Both start out disabled, so an untouched field shows neither.
        field.Highlight = field.Label.Owner.Picture("Highlight", Place.Center(0, 0, 5, 52), null, Style.Go.Top.WithAlpha(0.3f));
        field.Highlight.Enabled = false;
        field.Caret = field.Label.Owner.Picture("Caret", Place.Center(0, 0, 5, 52), null, Style.Go.Top);
        field.Caret.Enabled = false;
        field.MaxLength = maxLength;
        return field;
    }
}
