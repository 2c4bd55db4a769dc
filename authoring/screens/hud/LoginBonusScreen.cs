/*
 * Builds the login bonus card, the cat that greets on it and the stamp for its days. Declare
 * registers the three separately: Make builds the card, Welcome the cat's model under a path of
 * its own, and PaintStamp the picture that Cell later fetches by the Stamp key, which must be
 * known by then. Make fills the fields of UILoginBonus and calls Cell once for each look, so the
 * component gets four switched-off templates. PlainCell lends the normal one to other dialogs.
 */
using Authoring.Characters;
using Authoring.Models;
using Engine.Animation;
using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;
using Look = Mewkin2.UILoginBonus.BackgroundType;

namespace Authoring.Screens;

/// <summary>The card of the week: seven fields, and a paw that stamps them.</summary>
sealed class LoginBonusScreen : IContent
{
    /// <summary>
    /// Used both to register the picture and to fetch it in Cell.
    /// </summary>
    const string Stamp = "ui/hud/stamp";

    public void Declare(ContentList list)
    {
        list.Screen<UILoginBonus>(UILoginBonus.AssetPath, Make);
        list.Add(UILoginBonus.GreeterPath, static () => MewkinContent.Tree("greeter", Welcome));
        list.BuiltIn(Stamp, () => Painter.Draw(160, 160, PaintStamp));
    }

    /// <summary>A ring of ink with a paw in it.</summary>
    static void PaintStamp(SkiaSharp.SKCanvas canvas)
    {
        var ink = Style.Mark.WithAlpha(0.86f);
        // Turns whatever is drawn after it about the middle of the 160 by 160 picture, so it has
        // to come before the strokes.
        canvas.RotateDegrees(-14, 80, 80);
        // An arc that ends exactly where it starts draws nothing, so it stops 0.1 short at 79.9
        // and Z closes the gap. The radius follows from the start: 80 - 12 = 68, and 80 - 26 = 54
        // for the inner ring.
        canvas.Stroke("M80 12 A68 68 0 1 1 79.9 12 Z", ink, 9);
        canvas.Stroke("M80 26 A54 54 0 1 1 79.9 26 Z", ink, 3);
        canvas.Fill("M80 74 C98 74 110 92 110 104 C110 116 98 117 80 112 C62 117 50 116 50 104 C50 92 62 74 80 74 Z", ink);
        foreach (var (x, y) in ((float, float)[])[(50, 72), (69, 52), (91, 52), (110, 72)])
            canvas.Fill(Painter.Round(x - 10, y - 12, 20, 24, 10), ink);
    }

    static void Make(SceneObject top, UILoginBonus screen)
    {
        top.Box("Touch", Place.Fill()).Add<TouchArea>();
        top.Add<Button>().Calls(screen.Skip);
        var card = top.Box("Card", Place.Center(0, 0, 984, 1180));
        // The cat looks out above it.
        card.Add<WideWindowScale>().overhang = 300;
        var wide = card.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, -80);
        screen.bgsRoot = card.Box("Ground", Place.Fill()).RectTransform;
        screen.defaultResources = card.Box("Plain", Place.Fill());
        screen.defaultResources.Panel("Panel", Place.Fill());
        // Stands on the card, and is there every day.
        screen.greeterPlace = screen.defaultResources.Box("Cat", Place.At(0.5f, 1, 0, 326, 300, 320)).MewkinStand(320);
        screen.mobileRoot = card.Box("Mobile", Place.At(0.5f, 1, 0, 312, 984, 250)).RectTransform;
        screen.uiEventBand = Band(card);
        screen.bandLRoot = card.Box("BandLeft", Place.At(0, 1, -20, 84, 190, 190)).RectTransform;
        screen.bandRRoot = card.Box("BandRight", Place.At(1, 1, 20, 84, 190, 190)).RectTransform;
        var days = card.Box("Days", Place.Fill(48, 210, 48, 130)).Add<GridLayout>();
        days.CellSize = new Vector2(206, 370);
        days.Spacing = new Vector2(16, 20);
        days.Count = 4;
        days.Align = new Vector2(0.5f);
        (screen.cellRoot, screen.cellLayoutGroup) = (days.Owner.RectTransform, days);
        // Each look has a template of its own, hung on the card and not in the grid. NoAmount has
        // the same paper as Normal and differs in its type alone. The spread runs the Select at
        // once, so the cells exist when this assignment ends.
        screen.cellDatas = [.. new (Look Type, Color Paper)[]
        {
            (Look.Normal, Style.Card),
            (Look.Gold, Color.Hex("#FFEBB0")),
            (Look.Rainbow, Color.Hex("#FFD9E4")),
            (Look.NoAmount, Style.Card),
        }
            .Select(look => new UILoginBonus.CellData { BackgroundType = look.Type, CellTemplate = Cell(card, look.Type, look.Paper) })];
        screen.button = card.Button("Ok", Place.At(0.5f, 0, 0, 48, 420, 120), Style.Go, "ありがとう！").Waiting().Calls(screen.OnClickOK);
        // After its place, from which the moves count.
        screen.decorationPlayer = card.Add<SimpleTweenSequencePlayer>();
        (screen.decorationPlayer.list, screen.decorationPlayer.isPlayOnEnable) = ([Moves.RiseIn(1500), Moves.SinkOut(1700)], false);
    }

    static void Welcome(Transform root)
    {
        // The lookups below count on AddModel leaving a CharaModelControl and an Animator on the
        // object it returns.
        var model = CharaContent.AddModel(root, MewkinContent.BareSkin()).Owner;
        var greeter = model.Add<UIMewkinModel>();
        greeter.modelControl = model.Get<CharaModelControl>()!;
        greeter.simpleAnimation = model.Get<Animator>()!;
        greeter.skinId = 1;
        greeter.headModelId = 1107;
        greeter.bodyModelId = 1207;
    }

    static UILoginBonusEventBand Band(SceneObject card)
    {
        // What comes back is the label; its parent is the ribbon, which carries the component and
        // takes the banner.
        var title = card.Ribbon("Band", Place.At(0.5f, 1, 0, 64, 860, 150), "");
        var owner = title.Transform.Parent!.Owner;
        var band = owner.Add<UILoginBonusEventBand>();
        band.title = title;
        band.banner = owner.Picture("Banner", Place.Fill(), null);
        band.bannerLoadingItem = owner.LoadingMark("Loading", Place.At(0, 0.5f, 40, 0, 80, 80));
        // The banner and the loading mark were added after the title, so it is moved behind them
        // in the order of children to keep its words on top.
        title.Transform.SetAsLastSibling();
        var period = card.Text("Period", Place.Top(96, 48, 60), "", Style.Small.Centered());
        band.remainingPeriod = period.Owner.Add<UIRemainingPeriod>();
        band.remainingPeriod.timeText = period;
        return band;
    }

    /// <summary>For cards of other dialogs.</summary>
    public static SceneObject PlainCell(SceneObject card) => Cell(card, Look.Normal, Style.Card).Owner;

    /// <summary>
    /// Builds one day and leaves it switched off, as a template. The sequences act on the body, so
    /// the owner keeps its full size in the grid while the body pops or dips.
    /// </summary>
    static UILoginBonusCell Cell(SceneObject card, Look look, Color color)
    {
        var owner = card.Box($"Day{look}", Place.Center(0, 0, 206, 370));
        var cell = owner.Add<UILoginBonusCell>();
        cell.canvasGroup = owner.Add<CanvasGroup>();
        var body = owner.Box("Body", Place.Fill());
        body.Tag("body");
        var paper = body.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        (paper.Color, paper.TouchTarget) = (color, false);
        cell.numberText = body.Plate("Day", Place.At(0.5f, 1, 0, -18, 96, 56), "1", Style.Calm.Top);
        cell.thumbnailReward = body.Reward("Reward", Place.Center(0, 2, 158, 158));
        cell.thumbnailReward.TellsItsName();
        cell.amountText = body.Text("Amount", Place.Bottom(26, 52), "", (Style.Number with { Size = 38 }).Centered());
        // A white veil of 0.6 with the same outline as the paper, reaching 8 beyond the body on
        // each side. It is added before the stamp, so that the stamp's ink isn't paled by it.
        cell.past = body.Surface("Past", Place.Fill(-8, -8, -8, -8), "card").Owner;
        (cell.past.Get<Image>()!.Color, cell.past.Get<Image>()!.TouchTarget) = (new Color(1, 1, 1, 0.6f), false);
        cell.clearStamp = body.Stamp("Stamp", Place.Center(0, 2, 176, 176), ContentBuild.Get<Sprite>(Stamp));
        cell.clearStamp.stampEffectId = EffectId.LoginBonus_Stamp_Start;
        cell.sequencePlayer = owner.Add<SimpleTweenSequencePlayer>();
        cell.sequencePlayer.isPlayOnEnable = false;
        // The second sequence is the card giving way under the paw: it stays at 1 until 0.18, dips
        // to 0.94 at 0.24 and is back at 0.36.
        cell.sequencePlayer.list =
        [
            Moves.PopIn("body"),
            Moves.Of("stamp", new TweenDataScale { TargetTag = "body", Curve = Moves.Through((0.18f, 1), (0.24f, 0.94f), (0.36f, 1)) }),
        ];
        owner.SetActive(false);
        return cell;
    }
}
