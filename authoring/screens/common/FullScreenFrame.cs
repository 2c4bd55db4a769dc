/*
 * Builds the scene that frames full-screen features, and the buttons and controls that go into its
 * footer. Make stacks the parts over the ground: a guide with balloons and walls, the area for the
 * screens, the footer and the header. FullScreenUI on the top object gets references to these
 * parts, and its OnClickBack is tied to the header's way back. The height constants are shared by
 * the parts, so that guide, footer and screens meet without a gap.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The frame of features that fill the whole display, in a scene of its own.</summary>
sealed class FullScreenFrame : IContent
{
    const string Store = "Game/Scene/StoreUI";
    const float HeaderHeight = 200, FooterHeight = 190, GuideHeight = 400, GuideWidth = 300;

    public void Declare(ContentList list)
    {
        list.BuiltIn(Store, () => Template.From(Make("StoreUI", NPCID.DAIKU_ID, bgmId: 0)));
        Button(UIFullScreenFooterContentButton.AssetPath_Normal, Style.Go);
        Button(UIFullScreenFooterContentButton.AssetPath_Sub, Style.Calm);
        Button(UIFullScreenFooterContentButton.AssetPath_Alert, Style.No);

        list.Screen<UIFullScreenFooterContentPaging>(
            UIFullScreenFooterContentPaging.AssetPath,
            static (top, content) => content.paging = top.Paging("Pages", Place.Fill()), Place.Center(0, 0, 464, 116));
        list.Screen<UIFullScreenFooterContentSortButton>(
            UIFullScreenFooterContentSortButton.AssetPath, static (top, content) => content.sortButton = MakeSort(top),
            Place.Center(0, 0, 484, 116));

        // Shared by the three footer buttons, which differ just in path and kind. The label starts
        // empty and is handed over in content.text.
        void Button(string path, ButtonKind kind) => list.Screen<UIFullScreenFooterContentButton>(path, (top, content) =>
        {
            content.button = top.Button("Button", Place.Fill(), kind, "");
            content.text = content.button.Owner.FindByName("Text")!.Get<Label>()!;
        }, Place.Center(0, 0, 320, 116));
    }

    public static UISortButtonOld MakeSort(SceneObject top)
    {
        var sort = top.Add<UISortButtonOld>();
        (var button, sort.textSortName) = top.SortName("Sort", Place.Fill(0, 0, 124, 0));
        button.Calls(sort.OnClickSort);
        var order = top.IconButton("Order", Place.At(1, 0.5f, 0, 0, 116, 116), Style.Calm, Icons.Get("down")).Calls(sort.OnClickOrder);
        sort.descendingIcon = order.Owner.FindByName("Icon")!.Get<Image>()!;
        // Added under the same parent as the down arrow, so both arrows lie on the same spot; sort
        // holds a reference to each.
        sort.ascendingIcon = sort.descendingIcon.Transform.Parent!.Owner.Picture("Up", Place.Fill(), Icons.Get("up"));
        return sort;
    }

    /// <param name="name">Of the scene.</param>
    /// <param name="guide">Who tells the player about it.</param>
    /// <param name="bgmId">Its music; 0 for none.</param>
    static SceneObject Make(string name, int guide, int bgmId)
    {
        var top = Kit.New(name);
        top.Canvas(20);
        top.Add<CanvasAdjuster>();
        var frame = top.Add<FullScreenUI>();
        frame.bgmId = bgmId;
        var inner = top.Box("Frame", Place.Fill());
        // Ground adds its pictures after Frame, which would cover it. The two moves turn Frame,
        // Ground, Waves, Sand, Shells, Foam into Ground, Waves, Sand, Shells, Foam, Frame.
        top.Ground();
        top.FindByName("Ground")!.Transform.SetAsFirstSibling();
        inner.Transform.SetAsLastSibling();

        frame.left = MakeGuide(inner, guide);
        // Ends 190 + 400 = 590 above the lower edge, where the guide's panel begins, and 200 below
        // the upper one.
        var screens = inner.Box("Stacker", Place.Fill(0, FooterHeight + GuideHeight, 0, HeaderHeight));
        frame.stacker = screens.Add<FullScreenUIStacker>();
        frame.stacker.fader = CommonCanvas.Dim(screens);
        frame.footer = MakeFooter(inner);
        frame.headerFooter = inner.Header("");
        // The button is found by the name that Header gives it. Header has already passed it the
        // header's own OnClickBack; here it gets the frame's.
        frame.headerFooter.Owner.FindByName("Back")!.Get<Button>()!.Calls(frame.OnClickBack);
        return top;
    }

    /// <summary>Stands below the screens, with its words beside it.</summary>
    static FullScreenUILeft MakeGuide(SceneObject frame, int guide)
    {
        var panel = frame.Box("Guide", Place.Bottom(FooterHeight, GuideHeight));
        var left = panel.Add<FullScreenUILeft>();
        left.wallShort = MakeWall("WallShort", 180);
        left.wallLong = MakeWall("WallLong", 360);
        left.npcCapture = panel.LiveMewkin(
            "Mewkin", Place.At(0, 0, 24, 0, GuideWidth, GuideHeight - 40), above: 160).Owner.Add<NPCCapture>();
        left.npcCapture.npcId = guide;
        left.balloons = [MakeBalloon("Balloon", 190), MakeBalloon("SmallBalloon", 120)];
        return left;

        // Stretches over the panel beside the guide. Half of the size and the shift to the right
        // together put the left edge at 300 + 24 = 324, where the figure's place ends, and the
        // right edge at Style.Margin from the panel's, whatever the panel's width.
        Place Beside(float up, float height) => new(
            Vector2.Zero,
            new Vector2(1, 0),
            new Vector2(0.5f, 0),
            new Vector2((GuideWidth - Style.Margin) / 2 + 12, up),
            new Vector2(-GuideWidth - Style.Margin - 24, height));

        FullScreenUILeft.NPCBalloon MakeBalloon(string name, float height)
        {
            // Both balloons end at the panel's upper edge: one of 190 starts at 210, one of 120 at
            // 280.
            var text = panel.Balloon(name, Beside(GuideHeight - height, height), "", tailAt: null);
            return new() { parent = text.Transform.Parent!.Owner, balloonText = text };
        }

        FullScreenUILeft.Wall MakeWall(string name, float height)
        {
            var wall = panel.Card(name, Beside(16, height)).Transform.Parent!.Owner;
            return new()
            {
                transition = wall.Transition(Moves.RiseIn(GuideHeight + FooterHeight), Moves.SinkOut(GuideHeight + FooterHeight)),
                content = wall.Box("Content", Place.Fill(16, 16, 16, 16)).RectTransform,
            };
        }
    }

    static FullScreenUIFooter MakeFooter(SceneObject frame)
    {
        var band = frame.Box("Footer", Place.Bottom(0, FooterHeight));
        var footer = band.Add<FullScreenUIFooter>();
        footer.anchorCenter = MakeRow("Center", 0.5f);
        footer.anchorRight = MakeRow("Right", 1);
        return footer;

        // Both rows cover the same band and differ in alignment alone, so wide contents in the
        // center and at the right can run into each other.
        RectTransform MakeRow(string name, float align)
        {
            var row = band.Box(name, Place.Fill(Style.Margin, 24, Style.Margin, 0)).Add<HorizontalLayout>();
            (row.Spacing, row.Align) = (Style.Gap, new Vector2(align, 0.5f));
            return row.Owner.RectTransform;
        }
    }
}
