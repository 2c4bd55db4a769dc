/*
 * Assembles the main screen and holds helpers that the other builders of the HUD share. Make has
 * each part built and stored in the UIGameTop, and then gathers what draws on several parts:
 * badges, sliding parts and covered rectangles. Part gives a box its slide in and out, Tile ties a
 * button to a named action, and NewMark and Catching add the red dot and the bounce. Order
 * matters: the menu reads buttons of the left and right parts, and the header also needs the item
 * inventory that AddThings puts into the left one.
 */
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The main screen. It keeps to the edges: the middle belongs to the Mewkins.</summary>
static class HudScreen
{
    /// <summary>How far the parts slide out of sight.</summary>
    const float Away = 420;

    /// <summary>The small tiles at the thumbs.</summary>
    const float TileWidth = 168, TileHeight = 172, TileGap = 14;

    /// <summary>
    /// Holds for the left tiles alone. The right part and FromRight write their 36 out, so a new
    /// distance has to be set there as well.
    /// </summary>
    const float Edge = 36;

    /// <summary>
    /// 36 + 2 * 168 + 14 = 386. HudHint starts one gap beyond it in wide windows.
    /// </summary>
    public const float LeftTilesEnd = Edge + TileWidth * 2 + TileGap;

    public static UIGameTop Make(SceneObject layer)
    {
        var top = layer.Add<UIGameTop>();
        var margin = layer.Box("Safe", Place.Fill());
        top.m_Exp = HudExp.Make(margin);
        top.m_LeftTop = MakeMewkins(margin);
        top.hint = HudHint.Make(margin);
        // The badge comes out separately because it is stored in the UIGameTop and not in the
        // UIHomeLeft that is returned.
        top.m_Left = MakeLeft(margin, out top.islandMenuBadge);
        AddThings(margin, top.m_Left);
        top.m_Right = MakeRight(margin);
        top.talkIcon = MakeTalkIcon(top.m_Right.Owner);
        // Sets badgeDataList as a whole, so it has to run before the list is extended below.
        top.m_Menu = HudMenu.Make(margin, layer, top);
        top.m_Header = HudHeader.Make(margin, top);
        // Keeps the menu's badges and adds two that hang on other parts. The mission tile is found
        // by its name, which has to match the one in MakeMissions. RubyItemShop already has a mark
        // inside the menu, so that type occurs twice.
        top.badgeDataList = [.. top.badgeDataList, new UIGameTop.BadgeData
        {
            Type = UIGameTop.BadgeType.MissionCheck,
            BadgeRoot = top.m_Right.Owner.FindByName("Missions")!.NewMark(),
        },
            new UIGameTop.BadgeData
            {
                Type = UIGameTop.BadgeType.RubyItemShop,
                BadgeRoot = top.m_Header.GetViewData(UIGameTopHeader.ViewType.AreaOpenToken)!.CurrencyUI.addButton!.Owner.NewMark(),
            }];
        top.transitionalUIs = [top.m_Left, top.m_LeftTop, top.m_Header, top.m_Menu, top.m_Right, top.m_Exp];
        // The list is built once, so buttons that are inactive now, such as Repairs and Talk, go
        // in as well. The banner counts as one rectangle, and the buttons within it are filtered
        // out.
        top.coveringRects =
        [
            top.hint.root.RectTransform, top.m_Exp.Owner.RectTransform,
            top.m_LeftTop.Owner.RectTransform, top.m_Header.GetViewData(UIGameTopHeader.ViewType.Coin)!.Root.RectTransform,
            top.m_Menu.openButton.Owner.RectTransform, top.m_Right.banner.Owner.RectTransform,
            // Those that pass by behind its window are of no account.
            .. new[] { top.m_Left.Owner, top.m_Right.Owner }.SelectMany(static side => side.FindAll<Button>(inactive: true))
                .Where(button => !button.Transform.IsChildOf(top.m_Right.banner.Transform))
                .Select(static button => button.Owner.RectTransform),
            top.m_Header.presentBoxButton.Owner.RectTransform, top.m_Left.itemInventory.openButton.Owner.RectTransform,
        ];
        // MakeBands creates its boxes only while it is being read. Spreading it into the list
        // reads it once to the end; a second reading would create them again.
        top.worldUIScreenAdjuster = new WorldUIScreenAdjuster { points = [.. MakeBands(margin)] };
        top.moveArea = MakeMoveArea(layer);
        top.mewkinInfo = MakeMewkinInfo(margin);
        top.collect = MakeCollect(margin);
        return top;
    }

    /// <summary>A part that slides in and out, by a way across or up.</summary>
    public static T Part<T>(this SceneObject parent, string name, Place place, Axis axis, float way) where T : GameTopTransitionalUI, new()
    {
        // The offsets count from the part's own place, so 0 is at rest. With a way of 420 it comes
        // in from 420, overshoots to -12.6 at 0.2 and rests at 0.3. A positive way lies to the
        // right or up, a negative one to the left or down.
        var box = parent.Box(name, place);
        box.Add<CanvasGroup>();
        var transition = box.Transition(
            Slide("in", axis, Moves.Through((0, way), (0.2f, -way * 0.03f), (0.3f, 0))),
            Slide("out", axis, Moves.Through((0, 0), (0.18f, way))));
        transition.isInitialShow = true;
        return box.Add<T>();
    }

    static TweenDataSequence Slide(string name, Axis axis, Curve curve)
        => Moves.Of(name, new TweenDataMove { TargetAxis = axis, Curve = curve });

    static UIGameTopLeftTop MakeMewkins(SceneObject margin)
    {
        var part = margin.Part<UIGameTopLeftTop>("LeftTop", Place.At(0, 1, 36, -196, 196, 84), Axis.X, -Away);
        var amount = part.mewkinAmount = part.Owner.Box("Mewkins", Place.Fill()).Add<UIGameTopMewkinAmount>();
        var pill = amount.Owner.Surface("Pill", Place.Fill(20, 4, 0, 4), "pill").Owner;
        var open = pill.Add<OpenUIButton>();
        open.button = pill.Add<Button>().Heard().Roomy().Marked(MarkerName.MainUI_Button_MewkinAmount);
        open.action = nameof(UIOpen.OpenAssignMap);
        // Free and None share one place and take turns, with Free active at first. None has a
        // fixed 0, so only the text in Free is kept in amountText.
        amount.amountRoot = pill.Box("Free", Place.Fill());
        amount.amountRoot.Picture("Icon", Place.At(0, 0.5f, -26, 4, 88, 88), Icons.Get("cat"));
        amount.amountText = amount.amountRoot.Text("Amount", Place.Fill(60, 6, 26, 4), "0", Style.Number);
        amount.emptyRoot = pill.Box("None", Place.Fill());
        amount.emptyRoot.Picture("Icon", Place.At(0, 0.5f, -26, 4, 88, 88), Icons.Get("cat-asleep"));
        amount.emptyRoot.Text("Text", Place.Fill(60, 6, 26, 4), "0", Style.Number, Style.Faint);
        amount.emptyRoot.SetActive(false);
        return part;
    }

    static UIHomeLeft MakeLeft(SceneObject margin, out SceneObject islandMenuBadge)
    {
        // The tiles reach 36 + 2 * 172 + 14 = 394 above the lower edge, less than the 420 of Away,
        // so the part slides wholly out of sight.
        var left = margin.Part<UIHomeLeft>(
            "Left", Place.At(0, 0, Edge, Edge, TileWidth * 2 + TileGap, TileHeight * 2 + TileGap), Axis.Y, -Away);
        var island = left.Owner.Tile("Island", Column(0, 0), "island", "島", "OpenIslandMenu")
            .Marked(MarkerName.MainUI_Button_IslandMission).Owner;
        islandMenuBadge = island.NewMark();
        left.islandMenuBtnImageAdjuster = island.FindByName("Icon")!.Add<AreaImageResourceAdjuster>();
        left.shopButton = left.Owner.Tile("Shop", Column(1, 0), "shop", TextIdShopUI.SceneName.Word(), "OpenShop")
            .Marked(MarkerName.MainUI_Button_Shop).Owner.Catching();
        left.puzzleButton = left.Owner.Tile("Puzzle", Column(0, 1), "puzzle", TextIdPuzzleUI.UITitle.Word(), "OpenPuzzle")
            .Marked(MarkerName.MainUI_Button_Puzzle).Owner.Catching();
        left.homePuzzleButton = left.puzzleButton.Owner.Add<UIHomePuzzleButton>();
        left.homePuzzleButton.pauseObj = left.puzzleButton.Owner.Picture("Pause", Place.At(1, 1, 14, 14, 60, 60), Icons.Get("clock")).Owner;
        left.homePuzzleButton.pauseObj.SetActive(false);
        // Not a Tile, since the tap goes to UIStoreButton.OnPush and not to a named action.
        var store = left.Owner.MenuButton("Store", Column(1, 1), Icons.Get("store"), TextIdStoreUI.SceneTitle.Word())
            .Marked(MarkerName.MainUI_Button_Store);
        store.Calls(store.Owner.Add<UIStoreButton>().OnPush);
        // A tag of its own lets the three sequences below move just the icon, while the player
        // from Catching aims at the tag "face".
        const string Caught = "puzzle-icon";
        left.puzzleButton.Owner.FindByName("Icon")!.Tag(Caught);
        left.homePuzzleButton.tweenPlayer = left.puzzleButton.Owner.Moving(
            Moves.PopIn(Caught),
            Moves.PopOut(Caught),
            Moves.Of("catch", new TweenDataScale { TargetTag = Caught, Curve = Moves.Through((0, 1), (0.08f, 1.3f), (0.22f, 1)) }));
        return left;
    }

    /// <summary>A handle at the left edge pulls them out.</summary>
    static void AddThings(SceneObject margin, UIHomeLeft left)
    {
        // Hangs on the margin and not on the left part, so it fades by itself and does not slide
        // away with the tiles.
        var root = margin.Box("Things", Place.Fill());
        left.UIAssignItemListRoot = root.Transition(Moves.FadeIn(0.2f), Moves.FadeOut(0.12f));
        left.UIAssignItemListRoot.isInitialShow = true;
        left.itemInventory = ItemInventory.Add(root, Place.At(0, 1, 0, -284, 480, 596));
    }

    static UIHomeRight MakeRight(SceneObject margin)
    {
        // As high as the margin and 400 wide. What reaches furthest in is the banner, 36 + 372 =
        // 408 from the edge, so the 420 of Away still hides it all.
        var right = margin.Part<UIHomeRight>(
            "Right", new Place(new Vector2(1, 0), Vector2.One, new Vector2(1, 0.5f), new Vector2(-36, 0), new Vector2(400, 0)),
            Axis.X, Away);
        // The rows of this part lie at 36, 36 + 186 = 222 and 408. Column 0 of the lowest row
        // stays free, because HudMenu puts its open button there.
        right.facilityMenuButton = right.Owner.Tile("Build", FromRight(1), "build", "たてる", "OpenFacilityBuildingMenu")
            .Marked(MarkerName.MainUI_Button_BuildingMenu).Owner.Catching();
        right.decoMenuButton = right.Owner.Tile(
            "Deco", FromRight(0) with { Position = new Vector2(0, 36 + TileHeight + TileGap) }, "decorate", "かざる",
            "OpenDecoBuildingMenu").Marked(MarkerName.MainUI_Button_Deco).Owner.Catching();
        right.objectiveMissionButton = right.Owner.Tile(
            "Repairs", FromRight(1) with { Position = new Vector2(-TileWidth - TileGap, 36 + TileHeight + TileGap) }, "make",
            "しゅうり", "OpenObjectiveMission").Marked(MarkerName.MainUI_Button_ObjectiveMission);
        right.objectiveMissionIcon = right.objectiveMissionButton.Owner.FindByName("Icon")!.Get<Image>()!;
        right.objectiveMissionButton.Owner.SetActive(false);
        right.Owner.Tile(
            "Rearrange", FromRight(0) with { Position = new Vector2(0, 36 + (TileHeight + TileGap) * 2) }, "edit",
            TextIdPark.EditParkTitle.Word(), nameof(UIOpen.OpenMulitipleEditModeTop)).Marked(MarkerName.MainUI_Button_EditMode);
        MakeMissions(right.Owner);
        right.banner = HudBanners.Make(right.Owner, Place.At(1, 1, 0, -176, 372, 124), hasArrows: false);
        return right;
    }

    /// <summary>The list that leads through the game.</summary>
    static void MakeMissions(SceneObject right)
    {
        const string Caught = "missions-icon";
        var tile = right.MenuButton(
            "Missions", FromRight(1) with { Position = new Vector2(-TileWidth - TileGap, 36 + (TileHeight + TileGap) * 2) },
            Icons.Get("wish"), TextIdMissionUI.Title.Word()).Marked(MarkerName.MainUI_Button_Mission);
        var missions = tile.Owner.Add<UIMissionButton>();
        tile.Calls(missions.OnClick);
        tile.Owner.FindByName("Icon")!.Tag(Caught);
        missions.tweenPlayer = tile.Owner.Moving(
            Moves.PopIn(Caught),
            Moves.PopOut(Caught),
            Moves.Of("catch", new TweenDataScale { TargetTag = Caught, Curve = Moves.Through((0, 1), (0.08f, 1.3f), (0.22f, 1)) }));
    }

    /// <summary>
    /// Counts from the lower left of the part, rows upwards: Column(1, 1) lies at 182, 186.
    /// </summary>
    static Place Column(int column, int row)
        => Place.At(0, 0, column * (TileWidth + TileGap), row * (TileHeight + TileGap), TileWidth, TileHeight);
    /// <summary>
    /// Columns count leftwards from the right edge: 0 lies at 0, 1 at -182. For a higher row the
    /// callers replace Position, which holds both coordinates, so they have to repeat the x of the
    /// column.
    /// </summary>
    public static Place FromRight(int column) => Place.At(1, 0, -column * (TileWidth + TileGap), 36, TileWidth, TileHeight);

    /// <summary>A button of the main screen that leads somewhere.</summary>
    public static Button Tile(this SceneObject parent, string name, Place place, string icon, string text, string way)
    {
        var button = parent.MenuButton(name, place, Icons.Get(icon), text);
        // The button gets no handler here; the OpenUIButton is given the button and the name of
        // the action. HudMenu fetches this component from the finished tile to set its menu
        // options.
        var open = button.Owner.Add<OpenUIButton>();
        (open.button, open.action) = (button, way);
        return button;
    }

    /// <summary>A small button that opens the picture book where it tells of this screen.</summary>
    public static Button HelpButton(this SceneObject parent, Place place, string way)
    {
        var button = parent.IconButton("Help", place, Style.Calm, Icons.Get("help"));
        var open = button.Owner.Add<OpenUIButton>();
        (open.button, open.action) = (button, way);
        return button;
    }

    /// <summary>Things fly to it.</summary>
    public static HudButton Catching(this SceneObject tile)
    {
        // The tile has to have its Button already, and something tagged "face" for the tween to
        // find. The curve ends at the scale of 1 where it starts, so a catch leaves the face as it
        // was.
        var button = tile.Add<HudButton>();
        button.button = tile.Get<Button>()!;
        button.catchTween = tile.Add<SimpleTweenSequencePlayer>();
        button.catchTween.list = [Moves.Of("catch", new TweenDataScale
        {
            TargetTag = "face",
            Curve = Moves.Through((0, 1), (0.07f, 1.18f), (0.16f, 0.94f), (0.24f, 1)),
        })];
        button.catchTween.isPlayOnEnable = false;
        return button;
    }

    /// <summary>A red dot that beats together with all others; hidden until there is something new.</summary>
    public static SceneObject NewMark(this SceneObject tile)
    {
        var mark = tile.Picture("NewMark", Place.At(1, 1, 12, 12, 52, 52), Skins.Get("badge"));
        mark.Owner.Add<SimpleTweenSequencePlayer>().list = [CommonMoves.Get(CommonMoves.Beat)];
        mark.Owner.Add<TweenSequenceSyncObject>();
        mark.Owner.SetActive(false);
        return mark.Owner;
    }

    /// <summary>
    /// Where markers wait whose place is out of sight. The bands end before they meet, so that beyond a corner the nearest one
    /// is that of the direction in which the place lies.
    /// </summary>
    static IEnumerable<WorldUIScreenAdjuster.AdjustBounds> MakeBands(SceneObject margin)
    {
        // Distances of the bands from the edges; corner is cut from both ends of a band. The
        // bottom band reaches from 480 down to 200 and is thus 280 deep, while the others are 2
        // thick.
        const float left = 150, right = 130, top = 320, bottom = 480, lowest = 200, corner = 100;
        // Uneven borders shift the middle by (150 - 130) / 2 = 10 to the right and (480 - 320) / 2
        // = 80 up. The sizes add to the stretched anchors and are therefore negative: in a margin
        // 1080 wide the top band is 1080 - 480 = 600 wide and runs from 250 to 850, 100 short of
        // the side bands at 150 and 950.
        var (across, up) = (new Vector2((left - right) / 2, 0), new Vector2(0, (bottom - top) / 2));
        var (width, height) = (-left - right - 2 * corner, -top - bottom - 2 * corner);
        yield return Band(
            AdjustWorldUIDirection.Top,
            new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f), across - new Vector2(0, top), new Vector2(width, 2)));
        // It reaches down between the buttons, so that a marker waits near its place.
        yield return Band(
            AdjustWorldUIDirection.Bottom,
            new Place(
                Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 1), across + new Vector2(0, bottom),
                new Vector2(width, bottom - lowest)));
        yield return Band(
            AdjustWorldUIDirection.Left,
            new Place(Vector2.Zero, new Vector2(0, 1), new Vector2(0.5f), up + new Vector2(left, 0), new Vector2(2, height)));
        yield return Band(
            AdjustWorldUIDirection.Right,
            new Place(new Vector2(1, 0), Vector2.One, new Vector2(0.5f), up - new Vector2(right, 0), new Vector2(2, height)));

        WorldUIScreenAdjuster.AdjustBounds Band(AdjustWorldUIDirection edge, Place place)
            => new() { Direction = edge, Bounds = margin.Box($"Band{edge}", place).RectTransform };
    }

    /// <summary>
    /// The height of 606 clears both the hint, which ends at 412 + 150 = 562, and the third row of
    /// the right tiles, which ends at 408 + 172 = 580.
    /// </summary>
    static UIGameTopMewkinInfo MakeMewkinInfo(SceneObject margin)
    {
        // Above the tiles and the hint; wide windows have room for both between the tiles.
        var box = margin.Box("MewkinInfo", Place.At(0.5f, 0, 0, 606, 860, 176));
        var wide = box.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, -404);
        var info = box.Add<UIGameTopMewkinInfo>();
        info.root = box.Box("Root", Place.Fill());
        info.transition = info.root.PopTransition();
        info.root.Surface("Paper", Place.Fill(-16, -16, -16, -16), "balloon");
        info.mewkinIcon = info.root.Mewkin("Face", Place.At(0, 0, 20, 10, 156, 156));
        // The insets follow the neighbours: the face ends at 176, and the buttons begin 296 + 124
        // = 420 from the right.
        info.nameLabel = info.root.Text("Name", Place.Fill(200, 30, 450, 30), "", Style.Body with { Size = 42 });
        info.root.Add<TouchArea>();
        info.root.IconButton("Dress", Place.At(1, 0.5f, -296, 0, 124, 120), Style.Calm, Icons.Get("clothes"))
            .Calls(info.OnClickBtnDetail).Marked(MarkerName.MainUI_MewkinInfo_Detail);
        info.btnWatch = info.root.IconButton("Watch", Place.At(1, 0.5f, -28, 0, 124, 120), Style.Calm, Icons.Get("search"))
            .Calls(info.OnClickBtnView).Marked(MarkerName.MainUI_MewkinInfo_Watch);
        info.btnTalk = info.root.IconButton("Talk", Place.At(1, 0.5f, -162, 0, 124, 120), Style.Go, Icons.Get("cat-happy"))
            .Calls(info.OnClickBtnTalk).Marked(MarkerName.MainUI_MewkinInfo_Talk);
        return info;
    }

    /// <summary>In the place of the hint, which steps back for it.</summary>
    static UIGameTopCollect MakeCollect(SceneObject margin)
    {
        var box = margin.Box("Collect", Place.At(0, 0, 36, 412, 280, 300));
        var collect = box.Add<UIGameTopCollect>();
        // Lets taps through to what lies beneath, as nothing in here is meant to be touched.
        box.Add<CanvasGroup>().BlocksTouches = false;
        collect.root = box.Box("Root", Place.Fill());
        collect.root.Tag("mewkin");
        collect.mewkinCapture = collect.root.LiveMewkin("Mewkin", Place.At(0.5f, 0, 0, 0, 280, 300)).Turned(-28);
        // Has no size: it is a mere point, 40 right of the middle and 20 below it.
        collect.effectRoot = collect.root.Box("Effects", Place.Center(40, -20, 0, 0)).RectTransform;
        // Entrance, shake and exit, in this order, all aimed at the tag of the root. None plays by
        // itself when the box is enabled.
        collect.animator = box.Add<SimpleTweenSequencePlayer>();
        (collect.animator.list, collect.animator.isPlayOnEnable) =
            ([
                Moves.PopIn("mewkin"),
                Moves.Of("shake", new TweenDataScale
                {
                    TargetTag = "mewkin",
                    Curve = Moves.Through((0, 1), (0.08f, 1.1f), (0.18f, 0.96f), (0.28f, 1)),
                }),
                Moves.PopOut("mewkin"),
            ], false);
        return collect;
    }

    /// <summary>Below what was delivered. It leaves with the rest: nobody talks to a player whose hands are full.</summary>
    static UIGameTopTalkIcon MakeTalkIcon(SceneObject right)
    {
        var button = right.IconButton("Talk", Place.At(1, 1, -13, -508, 124, 120), Style.Go, Icons.Get("cat-happy"));
        var icon = button.Owner.Add<UIGameTopTalkIcon>();
        button.Calls(icon.OnClick);
        icon.Owner.SetActive(false);
        return icon;
    }

    static UIMoveArea MakeMoveArea(SceneObject layer)
    {
        // Hangs on the layer and is added after the margin, so it lies over the other parts and
        // does not slide with them.
        var box = layer.Box("MoveArea", Place.At(0.5f, 1, 0, -260, 860, 260));
        var banner = box.Add<UIMoveArea>();
        banner.canvasGroup = box.Add<CanvasGroup>();
        banner.canvasGroup.BlocksTouches = false;
        box.Surface("Paper", Place.Fill(), "balloon").TouchTarget = false;
        banner.areaImage = box.Picture("Area", Place.At(0, 0.5f, 44, 0, 200, 200), null);
        // The picture ends at 44 + 200 = 244, so the text starts 24 beside it.
        banner.infoText = box.Text("Info", Place.Fill(268, 32, 44, 32), "", Style.Body);
        banner.tweenAnimationPlayer = box.Add<SimpleTweenSequencePlayer>();
        (banner.tweenAnimationPlayer.list, banner.tweenAnimationPlayer.isPlayOnEnable) = ([Moves.PopIn()], false);
        return banner;
    }
}
