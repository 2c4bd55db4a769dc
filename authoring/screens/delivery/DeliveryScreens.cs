using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The screens on which something on the field is given what it needs: what it takes above, what the player has below.</summary>
sealed class DeliveryScreens : IContent
{
    /// <summary>What isn't complete comes back when the player leaves.</summary>
    const string Hint = "ぜんぶ そろったら タップして わたそう";

    const float BalloonWidth = 760, BalloonHeight = 236, Away = 460;

    public void Declare(ContentList list) => list.Screen<UIBuildTop>(UIBuildTop.AssetPath, Make);

    /// <summary>All that every such screen has.</summary>
    public static void Make(SceneObject top, UIBuildTopBase screen)
    {
        screen.dropTargetRect = DeliveryBar.AddTarget(top);
        screen.dropItemAmount = DeliveryBar.AddCounts(screen.dropTargetRect);
        screen.dropItem = DeliveryBar.Add(top, screen.dropTargetRect, Hint);
        screen.info = AddBalloon(top);
        AddHouse(screen.info);
        screen.headerFooter = AddHeader(top, MarkerName.Wasteland_Button_Back);
        screen.mainTransition = top.Add<SimpleTweenSequencePlayer>();
        screen.mainTransition.list = [Moves.RiseIn(Away, "sheet"), Moves.SinkOut(Away, "sheet")];
        screen.mainTransition.isPlayOnEnable = false;
    }

    /// <summary>Lies in the screen of a place, and comes when that is to rise.</summary>
    /// <param name="screen">Of the place.</param>
    /// <param name="addInfo">Makes what tells of the next level.</param>
    public static T AddLevelUp<T>(
        SceneObject screen, Func<SceneObject, Place, UINextLevelInfoBase> addInfo,
        float infoHeight = 316) where T : UIFacilityLevelUpBuild
    {
        var owner = screen.Box("LevelUpBuild", Place.Fill());
        var panel = owner.Add<T>();
        panel.dropTargetRect = DeliveryBar.AddTarget(owner);
        panel.dropItemAmount = DeliveryBar.AddCounts(panel.dropTargetRect);
        var card = owner.Box("Next", Place.At(0.5f, 0, 0, 352, 880, infoHeight));
        card.Tag("sheet");
        var beside = card.Add<WideWindowPlace>();
        (beside.widePosition, beside.wideRise) = (-Style.Margin, 200);
        card.Panel("Paper", Place.Fill());
        card.Plate("Title", Place.At(0, 1, 28, 24, 250, 56), TextIdFacilityAndExpedition.Facility_LevelUp_Info_NextGrade.Word(), Style.Sea);
        panel.nextLevelInfo = addInfo(card, Place.Fill(24, 16, 24, 16));
        card.Add<Button>().Heard().Calls(panel.nextLevelInfo.OnPushInfo);
        panel.dropItem = DeliveryBar.Add(owner, panel.dropTargetRect, Hint);
        (panel.lvLimitRoot, panel.lvLimitLabel, panel.lvLimitText) = AddLevelLimit(owner);
        panel.info = AddBalloon(owner);
        panel.transitionSequence = owner.Add<SimpleTweenSequencePlayer>();
        panel.transitionSequence.list = [Moves.RiseIn(Away, "sheet"), Moves.SinkOut(Away, "sheet")];
        panel.transitionSequence.isPlayOnEnable = false;
        owner.SetActive(false);
        return panel;
    }

    /// <summary>Takes the place of the bar while the player's level is too low.</summary>
    public static (SceneObject Root, Label Label, Label Level) AddLevelLimit(SceneObject owner)
    {
        var root = owner.Panel("TooEarly", Place.At(0.5f, 0, 0, 28, 1032, 300));
        return (
            root, root.Text("Label", Place.Top(48, 80, 60), "", Style.Body.Centered() with { Size = 44 }),
            root.LevelDisc("Level", Place.Center(0, -44, 132, 132), ""));
    }

    /// <summary>Leaves room for the player's coins beside the title.</summary>
    public static UIHeaderFooter AddHeader(SceneObject top, MarkerName back)
    {
        var header = top.Header("", back);
        Place.At(0, 1, 190, -44, 520, 124).Apply(header.titleRoot.RectTransform);
        return header;
    }

    public static Place BelowTitle(float width, float height) => Place.At(0, 1, 190 + (520 - width) / 2, -176, width, height);

    /// <summary>Over who builds. In wide windows it would cover them, but for the room beside the title.</summary>
    static UIBuildTopInfo AddBalloon(SceneObject top)
    {
        var info = AddInfo(top);
        var wide = info.Owner.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, 170);
        return info;
    }

    /// <summary>What a site will become, on the balloon's edge, so that the materials keep their room.</summary>
    static void AddHouse(UIBuildTopInfo info)
    {
        var disc = info.balloonImageRoot = info.Owner.Picture(
            "House", Place.At(1, 0.5f, 136, 4, 176, 176), Skins.Get("disc"), Style.PaperEdge).Owner;
        disc.Picture("Ground", Place.Fill(5, 7, 5, 4), Skins.Get("disc"), Style.Card);
        info.balloonImage = disc.Picture("Icon", Place.Center(0, 6, 132, 132), null);
        info.balloonImage.KeepAspect = true;
        disc.SetActive(false);
    }

    /// <summary>What it takes.</summary>
    public static UIBuildTopInfo AddInfo(SceneObject top)
    {
        var owner = top.Box("Info", Place.At(0.5f, 1, 0, -208, BalloonWidth, BalloonHeight));
        var info = owner.Add<UIBuildTopInfo>();
        info.balloonTransition = owner.Add<SimpleTweenSequencePlayer>();
        (info.balloonTransition.list, info.balloonTransition.isPlayOnEnable) = ([Moves.PopIn(), Moves.PopOut()], false);
        var paper = owner.Surface("Paper", Place.Fill(), "balloon");
        paper.TouchTarget = false;
        (info.mainBGImages, info.completeColor) = ([paper], Color.Hex("#E6F7C9"));
        info.costLabel = owner.Text(
            "Label", Place.Top(24, 44, 40), "", Style.Small.Centered() with { Weight = FontWeight.ExtraBold }, Style.Faint);
        var row = owner.Box("Materials", Place.Fill(32, 24, 32, 68)).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (12, new Vector2(0.5f));
        info.cellRoot = row.Transform;
        for (var i = 0; i < DeliveryBar.Slots; i++)
            AddMaterial(row.Owner, i);
        info.coinAmount = AddCoins(row.Owner);
        info.coinRoot = info.coinAmount.Transform.Parent!.Owner;
        return info;
    }

    static UIItemAmount AddCoins(SceneObject row)
    {
        var pill = row.Surface("Coins", Place.Center(0, 0, 214, 80), "pill").Owner;
        pill.Coin("Icon", Place.At(0, 0.5f, -8, 2, 76, 76));
        var amount = pill.Amount("Amount", Place.Fill(66, 6, 24, 4), Style.Number);
        amount.isUseAlertColor = false;
        return amount;
    }

    /// <summary>One thing that is asked for, with how many and a tick when it is there.</summary>
    public static UIStoreInfoItemCell AddMaterial(SceneObject row, int number)
    {
        var owner = row.Box($"Material{number}", Place.Center(0, 0, 110, 132));
        var cell = owner.Add<UIStoreInfoItemCell>();
        cell.icon = owner.LoadedPicture("Icon", Place.At(0.5f, 1, 0, 0, 104, 104));
        cell.countText = owner.Text("Count", Place.Bottom(0, 46), "", (Style.Number with { Size = 36 }).Centered().Outlined(Color.White));
        cell.checkMark = owner.Picture("Check", Place.At(1, 1, 10, 8, 60, 60), Icons.Get("done")).Owner;
        cell.checkMarkPlayer = cell.checkMark.Add<SimpleTweenSequencePlayer>();
        (cell.checkMarkPlayer.list, cell.checkMarkPlayer.isPlayOnEnable) = ([Moves.PopIn()], false);
        cell.checkMark.SetActive(false);
        cell.TellsItsName(cell.icon);
        return cell;
    }
}
