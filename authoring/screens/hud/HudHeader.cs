/*
 * Builds the row of counters at the top of the main screen, the present button below it and the
 * basket at the left edge. Make creates one sliding part, has Counter assemble a pill, icon,
 * number and tween player for each currency, and keeps the results in the header's ViewDatas.
 * Counter adds a plus button and an Info box only where a currency has more to show. Two buttons
 * and the item inventory are borrowed from the left part of the UIGameTop, so that part must be
 * complete before Make runs.
 */
using Engine.UI;
using UI.TweenAnimation;
using Currency = Mewkin2.UIGameTopCurrency.CurrencyType;
using View = Mewkin2.UIGameTopHeader.ViewType;

namespace Authoring.Screens;

/// <summary>The counters at the upper right. Those that the open screen needs stand side by side.</summary>
static class HudHeader
{
    public static UIGameTopHeader Make(SceneObject margin, UIGameTop top)
    {
        // Stretched between both upper corners: a width of -72 with the right edge at -36 leaves
        // 36 free on either side. The way of 510 has to lift the present tile out of sight too,
        // whose lower edge lies 36 + 148 + 300 = 484 below the top.
        var header = margin.Part<UIGameTopHeader>(
            "Header", new Place(new Vector2(0, 1), Vector2.One, new Vector2(1, 1), new Vector2(-36, -36), new Vector2(-72, 148)),
            Axis.Y, 510);
        var row = header.Owner.Box("Counters", Place.Fill());
        var line = row.Add<HorizontalLayout>();
        (line.Spacing, line.Align) = (40, new Vector2(1, 0.5f));
        // What is always there comes last, so that the others join it without a push.
        header.ViewDatas =
        [
            Counter(row, View.LotteryTicket, Currency.LotteryTicket, "ticket", 210, header.OnClickLotteryTicket),
            Counter(row, View.AreaOpenToken, Currency.AreaOpenToken, "elixir", 280, header.OnClickToken),
            Counter(row, View.Gold, Currency.Gold, "ruby", 316, header.OnClickGold),
            Counter(row, View.Coin, Currency.Coin, "coin", 300),
        ];
        // Picked by position: the ticket has to stay first in the list above and, for the coin
        // icon below, the coin last.
        header.ViewDatas[0].Root.Add<UIExItemCount>();
        var coin = header.ViewDatas[^1].CurrencyUI.iconTrans.Owner;
        header.coinIcon = coin.Add<UICoinIcon>();
        (header.m_ShopButton, header.m_PuzzleButton) = (top.m_Left.shopButton, top.m_Left.puzzleButton);
        var presents = header.presentBoxButton = header.Owner.Tile(
            "Presents", Place.At(1, 0, 0, -300, 150, 160), "present", "とどいた",
            "OpenPresentBox").Marked(MarkerName.MainUI_Button_PresentBox_Bottom).Owner.Add<UIPresentBoxButton>();
        presents.transition = presents.Owner.PopTransition();
        presents.Owner.SetActive(false);
        header.uiAssignItemInventory = top.m_Left.itemInventory;
        header.inventoryIcon = MakeBasket(margin);
        return header;
    }

    /// <summary>
    /// The layout places the root while the animations move only the child tagged slide, so the two
    /// do not fight over one position. A null onClick leaves the pill without a button, as with the
    /// coin.
    /// </summary>
    static UIGameTopHeader.ViewData Counter(SceneObject row, View view, Currency currency, string icon, float width, Action? onClick = null)
    {
        var root = row.Box($"{view}", Place.Center(0, 0, width, 88));
        var slide = root.Box("Slide", Place.Fill());
        slide.Tag("slide");
        var pill = slide.Surface("Pill", Place.Fill(20, 0, 0, 0), "pill").Owner;
        var counter = slide.Add<UIGameTopCurrency>();
        counter.currencyType = currency;
        counter.iconTrans = slide.Picture("Icon", Place.At(0, 0.5f, -12, 3, 92, 92), Icons.Get(icon)).Rect;
        counter.flash = counter.iconTrans.Owner.Moving(Flash);
        // Settles three things: the space right of the number (96 instead of 32, for a plus button
        // 72 wide), the button itself and the info box. HudScreen hangs a badge on the button of
        // AreaOpenToken and would throw without it.
        var hasMore = currency is Currency.Gold or Currency.AreaOpenToken;
        counter.amountText = pill.Text("Amount", Place.Fill(68, 10, hasMore ? 96 : 32, 6), "0", Style.Number);
        counter.textTrans = counter.amountText.Rect;
        counter.amountNoEnough = slide.Picture("Missing", Place.At(1, 1, 10, 10, 44, 44), Icons.Get("warning")).Owner;
        counter.amountNoEnough.SetActive(false);
        if (hasMore)
            counter.addButton = pill.IconButton("Add", Place.At(1, 0.5f, -4, 0, 72, 68), Style.Go, Icons.Get("plus"))
                .Calls(counter.OnPushAdd).Roomy();
        if (onClick is not null)
            pill.Add<Button>().Heard().Calls(onClick);
        counter.addAnimation = root.Add<SimpleTweenSequencePlayer>();
        counter.addAnimation.isPlayOnEnable = false;
        // Pairs are time and value. "in" starts 200 up, dips to -8 at 0.16 and rests at 0.24;
        // "shrink" starts at the 1.15 where "swell" ends, so they join without a jump.
        counter.addAnimation.list =
        [
            Move("in", (0, 200), (0.16f, -8), (0.24f, 0)), Move("out", (0, 0), (0.14f, 200)),
            Move("gain", (0, 0), (0.1f, 10), (0.28f, 0)), Swell("swell", 1, 1.15f), Swell("shrink", 1.15f, 1),
        ];
        return new UIGameTopHeader.ViewData
        {
            Type = view,
            Root = root,
            CurrencyUI = counter,
            TweenSequencePlayer = counter.addAnimation,
            CurrencyInfo = hasMore ? Info(root, currency) : null,
        };
    }

    /// <summary>
    /// The colour is added to the icon's own, so ending at black after 0.2 leaves the icon as it
    /// was.
    /// </summary>
    static TweenDataSequence Flash => Moves.Of("flash", new TweenDataAddColor
    {
        FromColor = new Color(0.55f, 0.5f, 0.35f),
        ToColor = Color.Black,
        Curve = Curve.Linear(0, 0, 0.2f, 1),
    });

    static TweenDataSequence Move(string name, params (float, float)[] way)
        => Moves.Of(name, new TweenDataMove { TargetTag = "slide", TargetAxis = Axis.Y, Curve = Moves.Through(way) });
    static TweenDataSequence Swell(string name, float from, float to)
        => Moves.Of(name, new TweenDataScale { TargetTag = "slide", Curve = Moves.Through((0, from), (0.1f, to)) });

    /// <summary>Hangs below its counter.</summary>
    static UIUserCurrencyInfo Info(SceneObject root, Currency currency)
    {
        var box = root.Box("Info", Place.At(0.5f, 0, 0, -100, 330, 84));
        var info = box.Add<UIUserCurrencyInfo>();
        // Counter asks for this box only for Gold and AreaOpenToken, so whatever is not Gold is
        // the token. A third currency would need its own case.
        info.type = currency == Currency.Gold ? UIUserCurrencyInfo.CurrencyType.Gold : UIUserCurrencyInfo.CurrencyType.AreaOpenToken;
        info.transition = box.PopTransition();
        box.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        info.freeLabel = Line("もらった", 16);
        // Nothing is sold, so there is nothing to tell apart.
        info.paidLabel = box.Text("Paid", Place.Fill(), "", Style.Small);
        info.paidLabel.Owner.SetActive(false);
        box.SetActive(false);
        return info;

        // The name is both the object's name and the caption shown; the label handed back is the
        // one for the number.
        Label Line(string name, float from)
        {
            box.Text(name, Place.Top(from, 52, 28), name, Style.Small);
            return box.Text($"{name}Amount", Place.Top(from, 52, 28), "0", Style.Number with { Size = 34 });
        }
    }

    /// <summary>Peeps out at the left edge when something flies home.</summary>
    static UIItemInventoryIcon MakeBasket(SceneObject margin)
    {
        var box = margin.Box("Basket", Place.At(0, 1, 0, -545, 150, 150));
        var basket = box.Add<UIItemInventoryIcon>();
        var bag = box.Picture("Bag", Place.Center(20, 0, 130, 130), Icons.Get("bag"));
        bag.Owner.Tag("bag");
        basket.target = bag.Rect;
        basket.player = box.Add<SimpleTweenSequencePlayer>();
        basket.player.isPlayOnEnable = false;
        // Only the bag moves, not its box. At rest it spans 30 to 160 from the left edge, and -220
        // takes it to -190 to -60, wholly out of sight.
        basket.player.list =
        [
            Slide("open", (0, -220), (0.16f, 12), (0.24f, 0)),
            Moves.Of("catch", new TweenDataScale
            {
                TargetTag = "bag",
                Curve = Moves.Through((0, 1), (0.07f, 1.2f), (0.16f, 0.92f), (0.24f, 1)),
            }),
            Slide("close", (0, 0), (0.16f, -220)),
        ];
        return basket;

        static TweenDataSequence Slide(string name, params (float, float)[] way)
            => Moves.Of(name, new TweenDataMove { TargetTag = "bag", TargetAxis = Axis.X, Curve = Moves.Through(way) });
    }
}
