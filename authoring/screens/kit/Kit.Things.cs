using Engine.Rendering;
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>What shows a thing of the game: its icon, how many there are of it, and what it costs.</summary>
public static partial class Kit
{
    /// <summary>For numbers that lie on a picture.</summary>
    static readonly TextStyle OnPicture = (Style.Number with { Size = 34 }).Outlined(Color.White);

    /// <summary>A picture that is fetched when it is needed; paw prints walk by meanwhile.</summary>
    public static ImageWithLoading LoadedPicture(this SceneObject parent, string name, Place place)
    {
        var image = parent.Picture(name, place, null);
        (image.KeepAspect, image.Enabled) = (true, false);
        return image.Owner.Add<ImageWithLoading>();
    }

    /// <summary>Paw prints that walk by while something is fetched.</summary>
    public static UILoadingItem LoadingMark(this SceneObject parent, string name, Place place)
    {
        var image = parent.Picture(name, place, LoadingFrames.All[0]);
        var mark = image.Owner.Add<UILoadingItem>();
        (mark.loadingImg, mark.loadingSprites) = (image, LoadingFrames.All);
        return mark;
    }

    /// <summary>The bare icon of a thing.</summary>
    public static T ThingIcon<T>(this SceneObject parent, string name, Place place) where T : UIThumbnailBase, new()
    {
        var icon = parent.Box(name, place).Add<T>();
        icon.iconImage = icon.Owner.LoadedPicture("Icon", Place.Fill()).Get<Image>()!;
        return icon;
    }

    /// <summary>An icon in its frame, which comes and goes with it.</summary>
    public static UIThumbnailBase FramedIcon(this SceneObject parent, string name, Place place)
    {
        var well = parent.Surface(name, place, "well");
        well.TouchTarget = false;
        var thumbnail = well.Owner.Add<UIThumbnailBase>();
        thumbnail.iconImage = well.Owner.LoadedPicture("Icon", Place.Fill(12, 12, 12, 12)).Get<Image>()!;
        return thumbnail;
    }

    /// <summary>A touch tells what it is.</summary>
    /// <param name="thing">Knows what it shows.</param>
    /// <param name="picture">Takes the touch; by default that of the thing itself.</param>
    public static UIItemInfoAttach TellsItsName(this Component thing, Component? picture = null)
    {
        (picture ?? thing).Get<Image>()!.TouchTarget = true;
        return thing.Owner.Add<UIItemInfoAttach>();
    }

    /// <summary>A number that counts up, and turns red while it is too small.</summary>
    public static UIItemAmount Amount(this SceneObject parent, string name, Place place, TextStyle? style = null)
    {
        var label = parent.Text(name, place, "", style ?? OnPicture);
        var amount = label.Owner.Add<UIItemAmount>();
        (amount.amountText, amount.isUseComma) = (label, true);
        return amount;
    }

    /// <summary>A framed icon with name, amount and the marks of something special.</summary>
    public static UIThumbnail Thumbnail(this SceneObject parent, string name, Place place)
    {
        var well = parent.Surface(name, place, "well");
        well.TouchTarget = false;
        var owner = well.Owner;
        var thumbnail = owner.Add<UIThumbnail>();
        thumbnail.loadingImage = owner.LoadedPicture("Icon", Place.Fill(12, 12, 12, 12));
        thumbnail.iconImage = thumbnail.loadingImage.Get<Image>();
        thumbnail.uiItemAmount = owner.Amount("Amount", Place.Bottom(2, 44, 8));
        thumbnail.nameText = owner.Text(
            "Name", new Place(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 1), new Vector2(0, -4), new Vector2(32, 72)),
            "", Style.Small.Centered());
        thumbnail.eventBadge = Tag("Event", Style.Sea, "おまつり");
        thumbnail.limitBadge = Tag("Limited", Style.Mark, "げんてい");
        thumbnail.achievementBadge = owner.Picture("Achievement", Place.At(1, 1, 16, 16, 60, 60), Icons.Get("done")).Owner;
        thumbnail.achievementBadge.SetActive(false);
        return thumbnail;

        SceneObject Tag(string tag, Color color, string text)
        {
            var plate = owner.Plate(tag, Place.At(0, 1, -12, 14, 152, 46), text, color).Owner.Transform.Parent!.Owner;
            plate.SetActive(false);
            return plate;
        }
    }

    /// <summary>Mewkins and tickets reach beyond their frame; in one smaller than this they are smaller, too.</summary>
    const float FullPrize = 150;

    /// <summary>A framed picture of any reward; where wanted with how many of it the player has.</summary>
    public static UIThumbnailReward Reward(this SceneObject parent, string name, Place place, bool isShowAmount = false)
    {
        var well = parent.Surface(name, place, "well");
        well.TouchTarget = false;
        var owner = well.Owner;
        var reward = owner.Add<UIThumbnailReward>();
        reward.isShowAmount = isShowAmount;
        var inside = Place.Fill(12, 12, 12, 12);
        reward.mewkinIcon = owner.MewkinPrize("Mewkin", Place.Center(0, 0, 172, 172));
        reward.itemIcon = owner.ThingIcon<UIThumbnailBase>("Item", inside);
        reward.itemUIAddColor = reward.itemIcon.iconImage.Owner.Add<UIAddColor>();
        reward.buildingIcon = owner.ThingIcon<UIThumbnailBase>("Building", inside);
        reward.treasureItem = owner.ThingIcon<UIThumbnailTreasure>("Treasure", inside);
        reward.treasureItem.unknownRoot = Fixed("Unknown", "help", reward.treasureItem.Owner).Owner;
        reward.goldIcon = Fixed("Ruby", "ruby").Owner.Add<UIGoldIcon>();
        reward.coinIcon = owner.Coin("Coin", inside);
        reward.lotteryTicketIcon = Fixed("LotteryTicket", "ticket");
        reward.lotteryCoinIcon = Fixed("LotteryCoin", "lottery");
        reward.expIcon = Fixed("Exp", "exp");
        reward.openAreaTokenIcon = Fixed("Token", "elixir");
        reward.puzzleTicket = owner.PuzzleTicket("PuzzleTicket", Place.Center(0, 0, 148, 182));
        reward.puzzleSkillItem = owner.Box("PuzzleSkill", Place.Fill()).Helper(inside);
        if (place.Size.X is > 0 and < FullPrize)
            reward.mewkinIcon.Transform.LocalScale = reward.puzzleTicket.Transform.LocalScale = new Vector3(place.Size.X / FullPrize);
        reward.itemAmount = owner.Amount("Amount", Place.Bottom(2, 44, 8));
        reward.clothesRarityIcon = owner.Picture("Rarity", Place.At(0, 1, -12, 12, 72, 72), null);
        reward.clothesMotionIconObj = owner.Picture("Motion", Place.At(1, 1, 12, 12, 60, 60), Icons.Get("music")).Owner;
        return reward;

        Image Fixed(string part, string icon, SceneObject? holder = null)
        {
            var image = (holder ?? owner).Picture(part, holder is null ? inside : Place.Fill(), Icons.Get(icon));
            image.KeepAspect = true;
            return image;
        }
    }

    /// <summary>One of the helpers of the puzzle, with how many there are of it.</summary>
    /// <param name="owner">Becomes it.</param>
    /// <param name="icon">The place of its picture.</param>
    public static UIPuzzleSkillItemThumbnail Helper(this SceneObject owner, Place icon)
    {
        var thumbnail = owner.Add<UIPuzzleSkillItemThumbnail>();
        thumbnail.icons = [.. new[] { 4, 5, 6 }.Select(id => owner.Picture($"Icon{id}", icon, PuzzlePictures.Helper(id)).Owner)];
        thumbnail.amount = owner.Amount("Amount", Place.Bottom(16, 52, 24));
        return thumbnail;
    }

    public static UIPuzzleTicket PuzzleTicket(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var ticket = owner.Add<UIPuzzleTicket>();
        ticket.bgNormal = Ground("normal");
        ticket.bgSilver = Ground("silver");
        ticket.bgGold = Ground("gold");
        ticket.bgRainbow = Ground("rainbow");
        ticket.bgChallengeCombo = Ground("combo");
        ticket.bgChallengeAll = Ground("all");
        ticket.holoImages = [Foil(ticket.bgGold), Foil(ticket.bgRainbow)];
        ticket.image = owner.LoadedPicture(
            "Icon", new Place(new Vector2(0.19f, 0.34f), new Vector2(0.81f, 0.85f), new Vector2(0.5f), default, default));
        ticket.starNormal = Stars(1);
        ticket.starSilver = Stars(2);
        ticket.starGold = Stars(3);
        ticket.starRainbow = Stars(4);
        ticket.starChallengeCombo = Sign("warning");
        ticket.starChallengeAll = Sign("puzzle");
        return ticket;

        SceneObject Ground(string kind) => owner.Picture(kind, Place.Fill(), TicketCards.Get(kind)).Owner;
        RawImage Foil(SceneObject ground)
        {
            var foil = ground.Box("Foil", Place.Fill()).Add<RawImage>();
            (foil.Source, foil.TouchTarget) = (ContentBuild.Get<Texture>(TicketCards.Foil), false);
            return foil;
        }

        SceneObject Stars(int count) => Sign($"rarity-{count}");
        SceneObject Sign(string icon)
        {
            var sign = owner.Picture(
                icon, new Place(new Vector2(0.2f, 0.05f), new Vector2(0.8f, 0.34f), new Vector2(0.5f), default, default),
                Icons.Get(icon));
            sign.KeepAspect = true;
            return sign.Owner;
        }
    }

    /// <summary>A number between a minus and a plus.</summary>
    public static UIQuantity Quantity(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var quantity = owner.Add<UIQuantity>();
        quantity.minusButton = owner.IconButton("Minus", Place.At(0, 0.5f, 0, 0, 124, 120), Style.Calm, Icons.Get("minus"))
            .Sounds(ButtonSE.SEType.RaiseAndLower).Calls(quantity.Minus);
        quantity.plusButton = owner.IconButton("Plus", Place.At(1, 0.5f, 0, 0, 124, 120), Style.Calm, Icons.Get("plus"))
            .Sounds(ButtonSE.SEType.RaiseAndLower).Calls(quantity.Plus);
        quantity.countText = owner.Surface("Field", Place.Fill(148, 12, 148, 12), "field").Owner
            .Text("Count", Place.Fill(12, 4, 12, 4), "", (Style.Number with { Size = 52 }).Centered());
        return quantity;
    }

    public static UIPriceTag PriceTag(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Surface(name, place, "pill").Owner;
        var tag = owner.Add<UIPriceTag>();
        tag.icon = owner.Picture("Icon", Place.At(0, 0.5f, -8, 2, 76, 76), Icons.Get("coin"));
        tag.textPrice = owner.Text("Price", Place.Fill(76, 10, 32, 6), "", Style.Number);
        return tag;
    }

    /// <summary>The coin of the island where the player is.</summary>
    public static Image Coin(this SceneObject parent, string name, Place place, UICoinIcon.Size size = UICoinIcon.Size.S)
    {
        var picture = parent.Picture(name, place, Icons.Get(size == UICoinIcon.Size.S ? "coin" : "coin-large"));
        picture.KeepAspect = true;
        picture.Owner.Add<UICoinIcon>().coinSize = size;
        return picture;
    }

    /// <summary>What is counted beside it.</summary>
    public static Image Counted(this SceneObject parent, string name, Place place, string icon)
        => icon == "coin" ? parent.Coin(name, place) : parent.Picture(name, place, Icons.Get(icon));

    /// <summary>A button with that coin.</summary>
    public static Button CoinButton(this SceneObject parent, string name, Place place, ButtonKind kind, string text)
    {
        var button = parent.Button(name, place, kind, text, Icons.Get("coin"));
        button.Owner.FindByName("Icon")!.Add<UICoinIcon>();
        return button;
    }

    /// <summary>The sign of coins, or that of rubies.</summary>
    public static UICurrencyIcon Currency(this SceneObject parent, string name, Place place)
    {
        var icon = parent.Box(name, place).Add<UICurrencyIcon>();
        icon.coinIcon = icon.Owner.Coin("Coin", Place.Fill()).Owner.Get<UICoinIcon>()!;
        icon.goldIcon = icon.Owner.Picture("Ruby", Place.Fill(), Icons.Get("ruby")).Owner.Add<UIGoldIcon>();
        return icon;
    }

    /// <summary>What something costs in the shop.</summary>
    public static UIItemPrice Price(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Surface(name, place, "pill").Owner;
        var (price, icon) = (owner.Add<UIItemPrice>(), Place.At(0, 0.5f, 4, 2, place.Size.Y * 0.8f, place.Size.Y * 0.8f));
        price.currencyIcon = owner.Currency("Currency", icon);
        price.isUseComma = true;
        price.amountText = owner.Text(
            "Price", Place.Fill(place.Size.Y * 0.8f, 4, 16, 2), "",
            (Style.Number with { Size = place.Size.Y * 0.44f, Wrap = false }).Centered());
        return price;
    }

    /// <summary>A bar with its percentage above it.</summary>
    public static UIDownloadProgress Progress(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var bar = owner.Add<UIDownloadProgress>();
        bar.progress = owner.Gauge("Gauge", Place.Bottom(0, 48), 0);
        bar.progressText = owner.Text("Percent", Place.Fill(0, 52, 8, 0), "0%", Style.Number with { Size = 32 });
        return bar;
    }

    /// <summary>A clock with the time that is left.</summary>
    public static UIRemainingTimeText RemainingTime(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var time = owner.Add<UIRemainingTimeText>();
        owner.Picture("Clock", Place.At(0, 0.5f, 0, 0, 48, 48), Icons.Get("clock"));
        time.timeText = owner.Text("Time", Place.Fill(60, 0, 0, 0), "", Style.Body with { Wrap = false });
        return time;
    }
}
