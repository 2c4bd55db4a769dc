/*
 * Builds the menu of the main screen: an open button that slides with the other parts, and a
 * window with a panel of tiles that starts inactive. Make lays out the panel, AddEntry turns each
 * of the Entries into a tile, and one list gathers the badges of the menu and of two buttons
 * outside it. Leads and AddEntry both set up an OpenUIButton, which ties a button to a named
 * action. The left and right parts of the UIGameTop must exist first, and Make replaces its badge
 * list.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Badge = Mewkin2.UIGameTop.BadgeType;

namespace Authoring.Screens;

/// <summary>The menu: a button at the right thumb, and a sheet with everything that one can do.</summary>
static class HudMenu
{
    const int Columns = 3;
    /// <summary>
    /// Steps from one tile to the next. The tiles are 252 by 204, which leaves gaps of 32 and 28.
    /// </summary>
    const float Across = 284, Up = 232;
    /// <summary>
    /// Ties the trigger in the panel's transition to the box that holds the tiles; both have to use
    /// this tag.
    /// </summary>
    const string Tiles = "tiles";

    /// <summary>
    /// Way names an action in plain text, so the compiler will not notice when that action is
    /// renamed. A null Badge means no red dot, and ReturnsHere is passed on as needMenuHide.
    /// </summary>
    sealed record Entry(string Icon, string Text, string Way, Badge? Badge = null, bool ReturnsHere = true);

    /// <summary>In the order in which lessons know them.</summary>
    static readonly Entry[] Entries =
    [
        new("build", "たてる", "OpenFacilityBuildingMenu"),
        new("friends", "むかえる", "OpenMewkinShopUI", Badge.MewkinShop),
        new("lottery", TextIdLotteryUI.Title_Top.Word(), "OpenLottery", Badge.Lottery),
        new("bag", TextIdMewkinDetailUI.MewkinDetailItem.Word(), "OpenItemDialog"),
        new("cat", "なかま", "OpenMewkinListFromMenu", Badge.Clothes),
        new("decorate", "かざる", "OpenDecoBuildingMenuFromMenu", Badge.Deco),
        new("profile", TextIdMewkinDetailUI.MewkinDetailProfile.Word(), "OpenUserProfile"),
        new("photo", TextIdPhoto.DialogTitle.Word(), "OpenObjectivePhoto", ReturnsHere: false),
        new("map", "ちず", "OpenMapView", ReturnsHere: false),
        new("news", TextIdNews.Title.Word(), "OpenNews"),
        new("present", TextIdMewkinDetailUI.MewkinDetailPresentItem.Word(), "OpenPresentBox", Badge.PresentBox),
        new("settings", TextIdSetting.Top_Title.Word(), "OpenSetting", Badge.Setting),
    ];

    public static UIGameTopMenu Make(SceneObject margin, SceneObject layer, UIGameTop top)
    {
        // Takes the lowest place of the right column, which HudScreen leaves empty. FromRight
        // counts from inside the right part, itself 36 in from the edge; this part hangs on the
        // margin directly, so its position needs the -36.
        var menu = margin.Part<UIGameTopMenu>("Menu", HudScreen.FromRight(0) with { Position = new Vector2(-36, 36) }, Axis.Y, -420);
        menu.openButton = menu.Owner.IconButton("Open", Place.Fill(6, 12, 6, 6), Style.Calm, Icons.Get("menu"))
            .Calls(menu.OnClickOpen).Marked(MarkerName.MainUI_Button_Menu);
        var face = menu.openButton.Owner.FindByName("Face")!;
        face.FindByName("Icon")!.RectTransform.AnchoredPosition = new Vector2(0, 20);
        face.Text("Text", Place.Bottom(10, 48), "メニュー", (Style.Small with
        {
            Size = 30, Weight = Engine.Text.FontWeight.ExtraBold, Wrap = false,
        }).Centered().Outlined(Style.Calm.Edge, 5), Style.OnDark);
        top.menuBadge = menu.openButton.Owner.NewMark();

        // Behind the counters, which it needs.
        var window = layer.Box("MenuWindow", Place.Fill());
        window.Transform.SetAsFirstSibling();
        menu.menuGroup = window.Add<CanvasGroup>();
        menu.menuGroup.BlocksTouches = false;
        // Fills the window beneath the panel, so that a tap beside the panel closes the menu.
        var behind = window.Picture("Behind", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        behind.TouchTarget = true;
        behind.Owner.Add<Button>().Calls(menu.OnClickClose);
        menu.menu = window.Transition(Moves.FadeIn(0.12f), Moves.FadeOut(0.14f));
        // Rounds up, so that a row that is only partly filled counts too: 12 entries give 14 / 3 =
        // 4 rows and a panel 1078 high, a 13th would give 5.
        var rows = (Entries.Length + Columns - 1) / Columns;
        var panel = window.Panel("Panel", Place.Center(0, 40, 936, rows * Up + 150));
        // Between the buttons at the corners.
        panel.Sign("Sign", Place.At(0.5f, 1, 0, 44, 456, 124), "メニュー");
        WideWindow(panel, 0.5f, -460);
        menu.menuHeader = panel.Transition(Moves.Of("in", [
            .. Moves.RiseIn(500).Tweens,
            new TweenDataPlayerListTrigger { TargetTag = Tiles, Curve = Curve.Linear(0.06f, 0, 0.42f, 1) },
        ]), Moves.SinkOut(500));
        panel.CloseButton().Calls(menu.OnClickClose).Marked(MarkerName.MainUI_Button_CloseMenu);
        AddWatching(panel);
        AddHelp(panel);
        var packages = panel.IconButton("Packages", Place.At(0, 0, -36, -60, 120, 112), Style.Calm, Icons.Get("ruby"));
        Leads(packages, nameof(UIOpen.OpenRubyItemShop));
        var badges = new List<UIGameTop.BadgeData>
        {
            new() { Type = Badge.RubyItemShop, BadgeRoot = packages.Owner.NewMark(), IsContainMenu = true },
        };
        var tiles = panel.Box("Tiles", Place.Fill());
        tiles.Tag(Tiles);
        var arrival = Moves.PopIn();
        for (var i = 0; i < Entries.Length; i++)
            AddEntry(tiles, i, arrival, badges);
        // These two sit on tiles outside the menu, so IsContainMenu stays unset. Deco thus occurs
        // twice in the list, here and from AddEntry.
        badges.Add(new UIGameTop.BadgeData { Type = Badge.Shop, BadgeRoot = top.m_Left.shopButton.Owner.NewMark() });
        badges.Add(new UIGameTop.BadgeData { Type = Badge.Deco, BadgeRoot = top.m_Right.decoMenuButton.Owner.NewMark() });
        top.badgeDataList = [.. badges];
        menu.banner = HudBanners.Make(panel, Place.At(0.5f, 0, 0, -236, 780, 200), hasArrows: true);
        // The right edge goes 840 past that of the panel; with a width of 780 the banner begins 60
        // beside it.
        WideWindow(menu.banner.Owner, 1, 780 + 60, 560);
        menu.shareCampainImage = AddPhotoCampaign(panel);
        menu.subscriptionSettings =
        [
            Pass("pass-token", SubscriptionPassType.TokenAmountUp, 0, nameof(UIOpen.OpenSubscriptionStoreBonus)),
            Pass("pass-login", SubscriptionPassType.LoginBonus, 1, nameof(UIOpen.OpenSubscriptionLoginBonus)),
        ];
        // Added last, so that it lies over the panel and all that is in it.
        menu.closingCover = window.Box("Closing", Place.Fill()).Add<TouchArea>();
        window.SetActive(false);
        return menu;

        UIGameTopMenu.SubscriptionIconSetting Pass(string icon, SubscriptionPassType type, int at, string way)
        {
            // Counts leftwards from the right corner: 36, then -68, a step of 104 for pictures 96
            // wide.
            var picture = panel.Picture(icon, Place.At(1, 0, 36 - at * 104, -30, 96, 96), Icons.Get(icon));
            picture.TouchTarget = true;
            var pass = picture.Owner;
            Leads(pass.Add<Button>().Heard(), way);
            pass.SetActive(false);
            return new() { root = pass, PassType = type };
        }
    }

    /// <summary>To the left of the counters, with the banners beside the panel.</summary>
    static void WideWindow(SceneObject part, float anchor, float position, float rise = 0)
    {
        var wide = part.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (anchor, position, rise);
    }

    /// <summary>For those who only want to look.</summary>
    static void AddWatching(SceneObject panel)
    {
        var watch = panel.IconButton("Watch", Place.At(0, 1, -36, 36, 120, 112), Style.Calm, Icons.Get("cat-happy"));
        Leads(watch, nameof(UIOpen.OpenFocusMode), returnsHere: false);
    }

    static void AddHelp(SceneObject panel)
    {
        var help = panel.IconButton("Help", Place.At(0, 1, 96, 36, 120, 112), Style.Calm, Icons.Get("help"))
            .Marked(MarkerName.MainUI_Button_HowToPlay);
        Leads(help, nameof(UIOpen.OpenHelpMenuForMain));
    }

    /// <summary>Above the menu, for as long as somebody asks for photographs.</summary>
    static Image AddPhotoCampaign(SceneObject panel)
    {
        var picture = panel.Picture("PhotoCampaign", Place.At(0.5f, 1, 0, 216, 522, 150), null);
        picture.TouchTarget = true;
        // Puts the middle at 711 - 261 = 450 beside the panel, in line with that of the banner,
        // 840 - 390.
        WideWindow(picture.Owner, 1, 711, -560);
        Leads(picture.Owner.Add<Button>().Heard(), nameof(UIOpen.OpenObjectivePhoto), returnsHere: false);
        return picture;
    }

    /// <summary>
    /// For buttons not made by Tile, which therefore have no OpenUIButton yet.
    /// </summary>
    static void Leads(Button button, string way, bool returnsHere = true)
    {
        var open = button.Owner.Add<OpenUIButton>();
        (open.button, open.action, open.isInMenuWindow, open.needMenuHide, open.isAutoCloseMenu) = (button, way, true, returnsHere, true);
    }

    /// <summary>They come one after the other.</summary>
    static void AddEntry(SceneObject tiles, int index, TweenDataSequence arrival, List<UIGameTop.BadgeData> badges)
    {
        // Index 7 gives column 1 and row 2, thus x = 0 and y = -108 - 2 * 232 = -572. Subtracting
        // 1 centres exactly three columns, so it has to change along with Columns.
        var (entry, column, row) = (Entries[index], index % Columns, index / Columns);
        var place = tiles.Box(entry.Icon, Place.At(0.5f, 1, (column - 1) * Across, -108 - row * Up, 252, 204));
        place.Moving(arrival);
        // The markers run parallel to Entries: a new entry needs a marker at the same index, or
        // this throws.
        var tile = place.Tile("Tile", Place.Fill(), entry.Icon, entry.Text, entry.Way).Marked(UIGameTopMenu.InMenuButtonMarkers[index]);
        var open = tile.Get<OpenUIButton>()!;
        (open.isInMenuWindow, open.needMenuHide, open.isAutoCloseMenu) = (true, entry.ReturnsHere, true);
        if (entry.Badge is { } badge)
            badges.Add(new UIGameTop.BadgeData { Type = badge, BadgeRoot = tile.Owner.NewMark(), IsContainMenu = true });
    }
}
