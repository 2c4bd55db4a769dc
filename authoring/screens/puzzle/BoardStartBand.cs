using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>A band across the screen: the task of a problem, and its prize.</summary>
static class BoardStartBand
{
    const string Band = "band", Prize = "prize";

    public static CanvasUIPuzzleStartBand Make(SceneObject top)
    {
        var owner = top.Box("StartBand", Place.Fill());
        var band = owner.Add<CanvasUIPuzzleStartBand>();
        owner.Picture("Dark", Place.Fill(-8, -8, -8, -8), null, Style.Dim).TouchTarget = true;
        owner.Add<Button>().Calls(band.OnTap);
        var cloth = owner.Box("Cloth", new Place(new(0, 0.5f), new(1, 0.5f), new(0.5f), default, new(0, 620)));
        cloth.Tag(Band);
        band.comboBg = cloth.Picture("Combo", Place.Fill(-8, 0, -8, 0), null, Color.Hex("#F2785C")).Owner;
        band.allEraseBg = cloth.Picture("All", Place.Fill(-8, 0, -8, 0), null, Color.Hex("#9178CF")).Owner;
        cloth.Picture("Top", Place.Top(0, 12), null, Style.Coin);
        cloth.Picture("Bottom", Place.Bottom(0, 12), null, Style.Coin);
        band.textQuota = cloth.IconText(
            "Task", Place.Center(0, 218, 1000, 100), Style.Title.Outlined(Style.Ink, 7) with { Size = 46, Wrap = false },
            Style.OnDark);
        band.textQuotaLeft = cloth.Text(
            "Comfort", Place.Center(0, 146, 900, 56), "いそがなくて だいじょうぶ！", Style.Body.Centered().Outlined(Style.Ink, 6),
            Style.OnDark);
        band.labelReward = cloth.Text(
            "Label", Place.Center(0, 36, 500, 60), "", Style.Body.Centered().Outlined(Style.Ink, 6), Style.OnDark);
        band.rewardItem = PrizeItem(cloth, "Prize", Place.Center(0, -122, 220, 220));
        (band.delayTime, band.delayRewardShow) = (1.2f, 0.1f);
        band.transition = owner.Moving(Moves.PopIn(Band), Moves.PopOut(Band));
        return band;
    }

    public static UIPuzzleRewardItem PrizeItem(SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var item = owner.Add<UIPuzzleRewardItem>();
        var body = item.contentsRoot = owner.Box("Body", Place.Fill());
        body.Tag(Prize);
        body.Surface("Well", Place.Fill(), "card").TouchTarget = false;
        item.icon = body.LoadedPicture("Icon", Place.Fill(24, 44, 24, 12));
        item.itemAmount = body.Amount("Amount", Place.Bottom(8, 64, 14), (Style.Number with { Size = 52 }).Outlined(Color.White, 8));
        item.itemAmount.Owner.Tag("amount");
        item.transition = owner.Moving(
            Moves.PopIn(Prize),
            Grow(1, 1.12f),
            Grow(1.12f, 1),
            Moves.Of("shake", new TweenDataScale { TargetTag = "amount", Curve = Moves.Through((0, 1), (0.03f, 1.2f), (0.07f, 1)) }));
        return item;
    }

    static TweenDataSequence Grow(float from, float to)
        => Moves.Of("grow", new TweenDataScale { TargetTag = Prize, Curve = Moves.Through((0, from), (0.12f, to)) });
}
