/*
 * Builds the lottery's main screen and wires it to UILotteryTop. Make stacks the keeper, the
 * header and the stall, and fills the stall with a strip of lotteries, a window with a dressed
 * figure, a row of links, the draw buttons and small print. The helpers return finished parts or
 * set the fields themselves. Parts that depend on the lottery at hand, such as the tab template,
 * the draw buttons and the hint, are left switched off. AddDrawButtons serves the result screen
 * too.
 */
using Engine.Text;
using Engine.UI;
using Engine.Video;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The keeper stands behind his stall; on it are the lotteries, what can be won, and the buttons to draw.</summary>
sealed class LotteryTopScreen : IContent
{
    /// <summary>
    /// The stall's height is also the distance of its rise and fall and the measure for the keeper,
    /// so they stay in step when it changes.
    /// </summary>
    const float StallHeight = 1250, WindowHeight = 560;

    const float ButtonWidth = 230, ButtonHeight = 216;

    /// <summary>How lessons know them.</summary>
    static readonly (string Button, MarkerName Name)[] DrawButtonNames =
        [
            ("Tickets", MarkerName.Lottery_Top_ExecButton_Ticket),
            ("Rubies", MarkerName.Lottery_Top_ExecButton_StarRuby),
            ("ManyRubies", MarkerName.Lottery_Top_ExecButton_StarRuby10),
        ];

    public void Declare(ContentList list) => list.Screen<UILotteryTop>(UILotteryTop.AssetPath, Make);

    static void Make(SceneObject top, UILotteryTop lottery)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        // The keeper is made before the stall, which then hides his lower part. His touch area is
        // a separate object with the same height.
        lottery.npcTrans = top.BehindCounter("Keeper", StallHeight, new Vector2(0, -20)).RectTransform;
        top.ClerkTouch(StallHeight).Calls(lottery.OnClickKeeper);
        lottery.uiHeaderFooter = top.Header("", MarkerName.Lottery_BackButton);
        // Two counters stand beside it.
        Place.At(0, 1, 172, -44, 284, 124).Apply(lottery.uiHeaderFooter.titleRoot.RectTransform);
        var life = top.Counter("Stall", StallHeight);
        // In wide windows the counters of the header stand above it.
        life.Add<WideWindowScale>().overhang = 96;
        lottery.transitionTweenAnimation = life.Transition(Moves.RiseIn(StallHeight), Moves.SinkOut(StallHeight));
        var panel = life.Panel("Panel", Place.Fill(20, -60, 20, 40));
        // The note and the offer fill the same panel, so only one of them should be seen at a
        // time. The offer has a canvas group, with which everything in it can be faded together.
        lottery.emptyNote = panel.EmptyNote("Empty", Place.Fill(), "いまは ふくびきが ありません", "また あした 見に きてください。");
        var offer = panel.Box("Offer", Place.Fill());
        lottery.lotteryInfoCanvasGroup = offer.Add<CanvasGroup>();
        // The strip ends at 22 + 176 = 198 from the top, and the window below it starts at 214.
        lottery.caseTabScroll = offer.SideList("Lotteries", Place.Top(22, 176, 20), spacing: 20, margin: 12);
        lottery.caseTabTemplate = MakeTab(offer);
        lottery.pickupItemList = MakeWindow(offer);
        MakeLinks(offer, lottery);
        var buttons = offer.Box("Buttons", Place.Bottom(156, ButtonHeight, 12));
        var row = buttons.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (12, new Vector2(0.5f));
        lottery.openPopupButtonsRoot = buttons.Transform;
        // Four buttons of 230 with three gaps of 12 would take 956 across. The layout closes the
        // gaps of those that are switched off.
        AddDrawButtons(buttons, ButtonWidth);
        // This has to follow AddDrawButtons, and the names must match those given there; a name
        // that isn't found fails here. The buttons are still switched off, so the search has to
        // reach inactive objects. ManyTickets gets no marker, and neither do the copies on the
        // result screen.
        foreach (var (button, name) in DrawButtonNames)
            buttons.FindByName(button)!.Get<UILotteryExecuteButton>()!.executeButton.Marked(name);
        // The hint hangs on the top and not in the stall, so it doesn't move when the stall rises
        // or sinks.
        lottery.lessLotteryTicketHintPlayer = MakeHint(top);
    }

    static SceneObject MakeTab(SceneObject holder)
    {
        var size = LotteryPictures.Size;
        var owner = holder.Box("Lottery", Place.Center(0, 0, size.X, size.Y));
        var cell = owner.Add<UILotteryCaseTabButton>();
        owner.Add<TouchArea>();
        owner.Add<Button>().Heard().Calls(cell.OnClick);
        // A tab holds both looks at once, one upon the other, each with its own canvas group, so
        // choosing a lottery is a matter of showing one and hiding the other. Banner, time and
        // badge exist twice, and have to be filled in both.
        cell.offCaseInfo = Look("Rest", 0.88f);
        cell.onCaseInfo = Look("Chosen", 1f);
        owner.SetActive(false);
        return owner;

        // The scale also decides about the frame: only the look at full size, the chosen one, gets
        // it.
        UILotteryCaseTabButton.CaseInfo Look(string name, float scale)
        {
            var look = owner.Box(name, Place.Fill());
            look.Transform.LocalScale = new Vector3(scale, scale, 1);
            if (scale >= 1f)
                look.Surface("Frame", Place.Fill(-10, -10, -10, -10), "card-chosen").TouchTarget = false;
            var info = new UILotteryCaseTabButton.CaseInfo
            {
                RootCanvas = look.Add<CanvasGroup>(),
                caseImage = look.LoadedPicture("Banner", Place.Fill()),
            };
            // Both looks cover the button on the owner; if they blocked touches, a tap might never
            // reach it.
            info.RootCanvas.BlocksTouches = false;
            info.remainingTimeText = look.RemainingTime("Time", Place.At(1, 0, -8, 4, 214, 40));
            // Starts from the style the label has already, so that only outline and size change.
            // The dark edge keeps the light words readable on the banner.
            info.remainingTimeText.timeText.Style = info.remainingTimeText.timeText.Style.Outlined(Style.WoodEdge, 5) with { Size = 26 };
            info.remainingTimeText.timeText.Color = Style.OnDark;
            info.CheckMarkObj = look.Picture("New", Place.At(1, 1, 10, 10, 44, 44), Skins.Get("badge")).Owner;
            return info;
        }
    }

    /// <summary>Somebody wears what can be won; the player turns them round, or looks at the next ones.</summary>
    static UILotteryPickupItemList MakeWindow(SceneObject holder)
    {
        var owner = holder.Surface("Window", Place.Top(214, WindowHeight, 28), "well").Owner;
        var window = owner.Add<UILotteryPickupItemList>();
        owner.Picture("Shine", Place.At(0, 0.5f, 10, 0, 460, 460), Skins.Get("disc"), Style.Coin.WithAlpha(0.25f));

        // The stage ends at 24 + 430 = 454, and the words begin at 470. Widen one and the other
        // has to give way.
        var stage = owner.Box("Stage", Place.At(0, 0, 24, 40, 430, 480));
        window.model = stage.Add<UILotteryPickupItem>();
        // Fill would stretch the figure with the stage; with both anchors in the middle, the size
        // is a fixed 390 by 440.
        window.model.manekin = stage.Mewkin(
            "Mewkin",
            Place.Fill(20, 0, 20, 40) with { Size = new Vector2(390, 440), AnchorMin = new Vector2(0.5f), AnchorMax = new Vector2(0.5f) });
        window.model.mewkinRoot = window.model.manekin.mewkinPositionAnchor;
        (window.model.defaultAngleX, window.model.defaultAngleZ) = (-8, -8);
        window.model.loading = stage.LoadingMark("Loading", Place.Center(0, 0, 96, 96));
        // Made last, so that it lies over the figure and takes the touches on the whole stage. The
        // words beside it have their own button and swipe, which thus don't mix with turning the
        // figure.
        window.model.inputHandler = stage.Box("Touch", Place.Fill()).Add<InputHandler>();

        var words = owner.Box("Words", Place.Fill(470, 0, 24, 0));
        words.Add<TouchArea>();
        // Tap and swipe live on the same object: a tap opens the information about the figure, a
        // swipe goes to the handler for changing it.
        words.Add<Button>().Heard().Calls(window.OnClickCharaModelInfo);
        words.Add<SwipeEventHandler>().OnSwipe.Bind(window.OnSwipe);
        window.ballRarityIcon = words.LoadedPicture("Ball", Place.At(0, 1, 0, -34, 92, 92)).Get<Image>()!;
        // The ball takes the first 92 of this line. The words are therefore moved aside by 52 and
        // made 108 narrower than the box, instead of filling its width.
        window.charaModelNoticeText = words.Text(
            "Notice", Place.Top(34, 92) with { Position = new Vector2(52, -34), Size = new Vector2(-108, 92) }, "", Style.Small,
            Style.Faint);
        window.charaModelNameText = words.Text(
            "Name", Place.Top(140, 108), "", Style.Body with { Size = 42, Weight = FontWeight.ExtraBold });
        // Icon and film share their middle: 102 + 212 / 2 and 120 + 176 / 2 are both 208. The film
        // leaves 18 of the card to be seen on each side.
        window.charaModelIcon = words.FramedIcon("Icon", Place.At(0.5f, 0, 0, 102, 212, 212));
        window.charaModelIcon.Get<Image>()!.Sprite = Skins.Get("card");
        // It covers the picture of the prize while it runs.
        var film = words.Box("Film", Place.At(0.5f, 0, 0, 120, 176, 176));
        // The film object carries all three components, and the movie player needs the other two
        // handed to it.
        window.videoPlayer = film.Add<UIMoviePlayer>();
        (window.videoPlayer.videoPlayer, window.videoPlayer.rawImage) = (film.Add<VideoPlayer>(), film.Add<RawImage>());
        // It sits on the icon, so the film beside it doesn't pop along. Nothing plays when the
        // object is enabled; the pop has to be started.
        window.itemIconAnimator = window.charaModelIcon.Owner.Add<SimpleTweenSequencePlayer>();
        (window.itemIconAnimator.list, window.itemIconAnimator.isPlayOnEnable) = ([Moves.PopIn()], false);
        // As the plate gives back an inner part, its parent is kept, so that the whole badge comes
        // and goes.
        window.newBadgeRoot = words.Plate("New", Place.At(1, 1, 0, -16, 120, 44), "NEW", Style.Mark).Transform.Parent!.Owner;
        words.IconButton("Before", Place.At(0, 0, -4, 150, 116, 112), Style.Calm, Icons.Get("back"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(window.OnBeforeMovie);
        words.IconButton("Next", Place.At(1, 0, 4, 150, 116, 112), Style.Calm, Icons.Get("next"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(window.OnNextMovie);
        window.indicator = words.PageIndicator("Pages", Place.Bottom(26, 56));
        return window;
    }

    static void MakeLinks(SceneObject holder, UILotteryTop lottery)
    {
        // From the bottom up, the small print ends at 76 + 72 = 148, the draw buttons reach from
        // 156 to 372, and the links begin at 386. Changing one height means moving what is above
        // it.
        var row = holder.Box("Links", Place.Bottom(WindowLinksFrom, 96, 24));
        var small = holder.Box("SmallPrint", Place.Bottom(76, 72, 24));
        Print("Odds", TextIdLotteryUI.Lottery_WebViewTitle_OfferRate, 0).Calls(lottery.OnOfferRate);
        Print("Fund", TextIdSetting.System_Information_Fund, 1).Calls(lottery.OnFund);
        Print("Payments", TextIdSetting.System_Information_Commercial, 2).Calls(lottery.OnCommercial);
        Link("Prizes", TextIdLotteryUI.DetailDialog_Title.Word(), "present", 0).Calls(lottery.OnClickOpenLotteryDetailDialog);
        Link("News", "おしらせ", "news", 1).Calls(lottery.OnNews);
        // The only link that is kept in a field, as a whole object, so it can be hidden without
        // touching the others.
        lottery.scheduleButtonRoot = Link("Schedule", "よてい", "clock", 2).Calls(lottery.OnSchedule).Owner;

        Button Link(string name, string words, string icon, int index)
        {
            // The indexes 0, 1 and 2 become the anchors 0, 0.5 and 1: left, middle and right. The
            // division has to be by 2f, as whole numbers would put the first two on the same spot.
            var button = row.Button(name, Place.At(index / 2f, 0.5f, 0, 0, 308, 92), Style.Calm, words, Icons.Get(icon));
            var label = button.Owner.FindByName("Text")!.Get<Label>()!;
            label.Style = label.Style with { Size = 32 };
            return button.Roomy();
        }

        Button Print(string name, Enum words, int index)
        {
            var label = small.Text(
                name, Place.At(index / 2f, 0.5f, 0, 0, 308, 72), "", Style.Small.Centered() with { Size = 26 },
                Style.Faint).Says(words);
            // A plain label becomes a button here: it has to be a touch target, as there is no
            // other surface to be hit.
            label.TouchTarget = true;
            return label.Owner.Add<Button>().Heard();
        }
    }

    const float WindowLinksFrom = 386;

    /// <summary>One for each size and currency.</summary>
    public static void AddDrawButtons(SceneObject row, float width)
    {
        // The names are looked up by DrawButtonNames, so rename them in both places. Size and
        // currency together tell the four apart; the colour follows the currency alone.
        Add("Tickets", UILotteryExecuteButton.Size.Default, ItemCategory.LotteryTicket, Style.Go);
        Add("ManyTickets", UILotteryExecuteButton.Size.Large, ItemCategory.LotteryTicket, Style.Go);
        Add("Rubies", UILotteryExecuteButton.Size.Default, ItemCategory.AnyStarRuby, Style.Calm);
        Add("ManyRubies", UILotteryExecuteButton.Size.Large, ItemCategory.AnyStarRuby, Style.Calm);

        void Add(string name, UILotteryExecuteButton.Size size, ItemCategory currency, ButtonKind kind)
        {
            var owner = row.Box(name, Place.Center(0, 0, width, ButtonHeight));
            // A layout reads the preferred size, so the row on the stall keeps the given width. In
            // the result screen's box, which has no layout, the size of the place counts.
            owner.Add<LayoutElement>().Preferred = new Vector2(width, ButtonHeight);
            var draw = owner.Add<UILotteryExecuteButton>();
            (draw.buttonSize, draw.costType, draw.interactableDisableColor) = (size, currency, new(1, 1, 1, 0.6f));
            // The price stands over the button: of the 216 in height the button takes 8 to 132,
            // and the pill starts at 216 - 76 = 140.
            var price = owner.Surface("Cost", Place.At(0.5f, 1, 0, 0, 180, 76), "pill").Owner;
            // The ticket is only the first picture, for ruby buttons too. Both sprites are handed
            // over, so that the component can change it by currency.
            draw.icon = price.Picture("Icon", Place.At(0, 0.5f, 16, 2, 64, 64), Icons.Get("ticket"));
            (draw.ticketSprite, draw.aquamarineSprite) = (Icons.Get("ticket"), Icons.Get("ruby"));
            draw.priceText = price.Text("Price", Place.Fill(84, 4, 24, 2), "", Style.Number.Centered());
            draw.executeButton = owner.Button("Draw", Place.Bottom(8, 124, 2), kind, "").Waiting().Calls(draw.OnPressButton);
            // The label is found by its name inside the button, which must have a child "Text". It
            // may wrap, and keeps 14 free on both sides.
            draw.buttonText = draw.executeButton.Owner.FindByName("Text")!.Get<Label>()!;
            (draw.buttonText.Style, draw.buttonText.Owner.RectTransform.OffsetMin, draw.buttonText.Owner.RectTransform.OffsetMax) =
                (draw.buttonText.Style with { Size = 34, Wrap = true }, new Vector2(14, 0), new Vector2(-14, 0));
            // All start hidden; the screen that uses them has to show those that fit the lottery.
            owner.SetActive(false);
        }
    }

    static SimpleTweenSequencePlayer MakeHint(SceneObject top)
    {
        var hint = top.Box(
            "NoTickets",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f), new Vector2(0, 440), new Vector2(820, 180)));
        // On the panel there, too.
        hint.Add<WideWindowPlace>().widePosition = -160;
        hint.Balloon("Words", Place.Fill(), "", null).Says(TextIdLotteryUI.TicketLessAlert);
        // The player sits on the hint itself, which is switched off below. Whoever gets it has to
        // switch its object on and start the sequence, for being enabled doesn't start it.
        var player = hint.Add<SimpleTweenSequencePlayer>();
        (player.list, player.isPlayOnEnable) = ([Moves.Hint(3.2f)], false);
        hint.SetActive(false);
        return player;
    }
}
