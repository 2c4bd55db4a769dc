using Engine.Animation;
using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The tickets, and all about the one that is chosen.</summary>
sealed class TicketScreen : IContent
{
    const float HeaderHeight = 200, BestHeight = 136, BottomHeight = 520;
    const string Main = "main", Left = "left";

    public void Declare(ContentList list) => list.Screen<UIPuzzleTop>(UIPuzzleTop.AssetPath, Make);

    static void Make(SceneObject top, UIPuzzleTop screen)
    {
        screen.canvas = top.Add<Canvas>();
        // The hills behind the board, without their village: the tickets would hide half of it.
        var sky = top.Picture("Sky", Place.Center(0, 0, 1080, 1920), PuzzlePictures.Get("sky"));
        sky.TouchTarget = true;
        sky.Owner.Add<Button>().Calls(screen.OnClickBeside);
        sky.Owner.Add<UIFullScreenBG>().image = sky;

        var info = top.Box("Best", Place.Top(HeaderHeight + 8, BestHeight - 8));
        info.Tag(Left);
        var records = info.Box("Column", Place.Column(1000, 0, 0));
        PutRight(records, 0);
        var best = MakeBest(records);

        var main = top.Box("Main", Place.Fill());
        main.Tag(Main);
        // What lies between the tickets belongs to their list.
        main.Add<Button>().Calls(screen.OnClickBeside);
        var column = main.Box("Column", Place.Column(1032, BottomHeight, HeaderHeight + 16 + BestHeight));
        var beside = screen.ticketPlace = column.Add<WideWindowPlace>();
        beside.wideAnchor = 0;
        beside.widePosition = 36;
        beside.wideRise = BestHeight;
        beside.wideGrowth = BottomHeight - 24 + BestHeight;
        screen.sortFilterListManager = column.SortButton("Sort", Place.At(0, 1, 12, 0, 440, 112));
        column.Button(
            "Helpers", Place.At(1, 1, -12, 0, 420, 112), Style.Calm, TextIdGame.ItemDialog_PuzzleSkill_Name.Word(),
            Icons.Get("heart")).Calls(screen.OnClickPuzzleSkill);
        column.HelpButton(Place.At(0.5f, 1, 10, 0, 116, 112), nameof(UIOpen.OpenHelpMenuForPuzzleSelect));
        screen.scrollView = column.GridList("Tickets", Place.Fill(0, 0, 0, 116), 4, 48, 4).Marked(MarkerName.Puzzle_Top_ScrollView);
        screen.cell = MakeCell(column);
        screen.emptyView = main.Card("Empty", Place.Center(0, -90, 900, 440)).Owner.Transform.Parent!.Owner;
        screen.emptyView.EmptyNote("Note", Place.Center(0, -24, 900, 440), "チケットが ありません", "おねがいや レベルアップの ごほうびで もらえます。");
        // Until the server has told.
        screen.emptyView.SetActive(false);
        screen.waiting = MakeWaiting(main);
        screen.bottom = MakeBottom(main, screen, best);

        screen.itemInventory = ItemInventory.Add(top, Place.At(0, 0.5f, 0, 26, 430, 620), cell: 102);

        top.Header("").Owner.SetActive(false);

        screen.mainTransition = main.Moving(
            Moves.RiseIn(900, Main), Moves.SinkOut(1900, Main), Moves.RiseIn(900, Main), Moves.SinkOut(1900, Main));
        screen.leftTransition = info.Moving(Moves.RiseIn(-700, Left), Moves.SinkOut(-700, Left));
    }

    /// <summary>Stands where the chosen ticket will lie, and behind it afterwards.</summary>
    static SceneObject MakeWaiting(SceneObject main)
    {
        var place = main.Box("Waiting", Place.At(0.5f, 0, 0, 60, 900, 300));
        PutRight(place, 200);
        place.Picture("Cat", Place.At(0, 0, 20, 0, 250, 250), Icons.Get("cat-happy")).Owner.Add<SimpleTweenSequencePlayer>().list =
        [
            Moves.Bob(12, 1.6f),
        ];
        place.Balloon("Words", Place.At(1, 0.5f, -20, 20, 570, 130), "どの チケットで あそぶ？", tailAt: null);
        return place;
    }

    /// <summary>Wide windows have room beside the tickets.</summary>
    static void PutRight(SceneObject owner, float rise)
    {
        var wide = owner.Add<WideWindowPlace>();
        (wide.widePosition, wide.wideRise) = (-Style.Gap, rise);
    }

    static UIPuzzleTopInfo MakeBest(SceneObject owner)
    {
        var best = owner.Add<UIPuzzleTopInfo>();
        owner.Surface("Sheet", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        best.normalRoot = owner.Box("Games", Place.Fill());
        var ranking = best.normalRoot.Box("Ranking", Place.At(0, 0.5f, 6, 0, 120, 120));
        ranking.Add<TouchArea>();
        var crown = ranking.Picture("Crown", Place.Center(0, 0, 84, 84), Icons.Get("ranking"));
        ranking.Add<Button>().Calls(crown.Owner.Add<UIPuzzleTopScoreRanking>().OnClickRanking).Heard().Target = crown;
        best.normalRoot.Text("ScoreLabel", Place.At(0, 1, 120, -10, 300, 40), "さいこうスコア", Style.Small, Style.Faint);
        best.textHightScore = best.normalRoot.Text(
            "Score", Place.At(0, 0, 120, 12, 300, 66), "", Style.Number with { Size = 54, Align = TextAlign.Left });
        best.normalRoot.Text("ComboLabel", Place.At(0, 1, 610, -10, 300, 40), "いちばん つないだ", Style.Small, Style.Faint);
        best.textCombo = best.normalRoot.Text(
            "Combo", Place.At(0, 0, 610, 12, 340, 66), "", Style.Number with { Size = 54, Align = TextAlign.Left });
        best.comboIcon = best.normalRoot.Picture("Piece", Place.At(0, 0.5f, 510, 0, 90, 90), null);
        best.comboIcon.Enabled = false;
        best.challengeRoot = owner.Box("Problems", Place.Fill());
        best.problemLabel = best.challengeRoot.Text("Label", Place.Fill(60, 8, 420, 8), "", Style.Body);
        best.problemCount = best.challengeRoot.Text("Count", Place.Fill(620, 8, 80, 8), "", Style.Number with { Size = 60 });
        return best;
    }

    static UIPuzzleTopCell MakeCell(SceneObject parent)
    {
        var owner = parent.Box("Ticket", Place.Center(0, 0, 230, 290));
        owner.Add<TouchArea>();
        var cell = owner.Add<UIPuzzleTopCell>();
        cell.selectedFrame = owner.Surface("Chosen", Place.Fill(-12, -6, -12, -6), "card-chosen").Owner;
        cell.ticket = owner.PuzzleTicket("Card", Place.Center(0, 4, 212, 260));
        cell.itemAmount = owner.Amount("Amount", Place.Bottom(6, 60, 10), (Style.Number with { Size = 46 }).Outlined(Color.White, 8));
        owner.Add<Button>().Calls(cell.OnPush).Marked(ChildMarkerName.PuzzleListItem_Button);
        owner.SetActive(false);
        return cell;
    }

    static UIPuzzleTopBottom MakeBottom(SceneObject parent, UIPuzzleTop screen, UIPuzzleTopInfo best)
    {
        var owner = parent.Box("Chosen", Place.At(0.5f, 0, 0, 24, 1032, BottomHeight - 48));
        PutRight(owner, 200);
        var bottom = owner.Add<UIPuzzleTopBottom>();
        bottom.topInfo = best;
        var sheet = owner.Panel("Sheet", Place.Fill());
        bottom.bottomTransition = sheet.PopTransition();
        bottom.gradeUpEffectBackParentObj = sheet.Box("LightBehind", Place.At(0, 0.5f, 162, 0, 0, 0));
        var card = sheet.Box("Turning", Place.At(0, 0.5f, 36, 0, TicketCards.Size.X * 1.4f, TicketCards.Size.Y * 1.4f));
        bottom.puzzleTicket = card.PuzzleTicket(TicketMotions.Card, Place.Fill());
        bottom.gradeupAnimationEventReceiver = card.Add<UIPuzzleTicketGradeUpAnimationReceiver>();
        bottom.gradeupAnimationEventReceiver.puzzleTicket = bottom.puzzleTicket;
        bottom.gradeUpTicketAnimator = card.Add<Animator>();
        bottom.gradeUpTicketAnimator.Controller = ContentBuild.Get<AnimationController>(TicketMotions.Controller);
        bottom.gradeUpEffectFrontParentObj = sheet.Box("LightBefore", Place.At(0, 0.5f, 162, 0, 0, 0));

        var normal = sheet.Box("Better", Place.Fill(310, 180, 32, 36));
        var problem = sheet.Box("Task", Place.Fill(310, 180, 32, 36));
        bottom.rootObjs = [normal, problem];
        MakeBetter(bottom, normal);
        MakeTask(bottom, problem);

        bottom.playButton = sheet.Button("Play", Place.At(1, 0, -40, 40, 600, 132), Style.Go, "あそぶ！", Icons.Get("puzzle"))
            .Waiting().Calls(screen.OnPushStart).Marked(MarkerName.Puzzle_Top_Start);
        // The game itself begins with a sound.
        bottom.playButton.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;
        bottom.playButtonAnimation = bottom.playButton.Owner.Add<UIPuzzlePlayButton>();
        return bottom;
    }

    static void MakeBetter(UIPuzzleTopBottom bottom, SceneObject owner)
    {
        var tokens = owner.Surface("Tokens", Place.At(1, 1, 0, 0, 210, 72), "pill").Owner;
        tokens.Picture("Icon", Place.At(0, 0.5f, -10, 0, 70, 70), Icons.Get("elixir"));
        bottom.tokenAmountText = tokens.Text("Amount", Place.Fill(60, 6, 30, 4), "", Style.Number);

        var up = bottom.detailGradeUpObj = owner.Box("GradeUp", Place.Fill(0, 0, 0, 80));
        up.Text("Label", Place.At(0, 1, 0, 80, 430, 72), "もっと いい チケットに！", Style.Body);
        bottom.beforeGradeUpTicket = up.PuzzleTicket("Before", Place.At(0, 0.5f, 8, 0, 120, 147));
        up.Picture("Arrow", Place.At(0, 0.5f, 134, 0, 64, 64), Icons.Get("next"), Style.Go.Bottom);
        bottom.afterGradeUpTicket = up.PuzzleTicket("After", Place.At(0, 0.5f, 204, 0, 120, 147));
        var button = up.Button("Button", Place.At(1, 0.5f, 0, 0, 330, 112), Style.Calm, "", Icons.Get("elixir"))
            .Calls(bottom.OnClickGradeUp);
        bottom.gradeupNeedAmountText = button.Owner.FindByName("Text")!.Get<Label>()!;

        var best = bottom.detailRaimbowObj = owner.Box("Best", Place.Fill(0, 0, 0, 80));
        bottom.raimbowTicket = best.PuzzleTicket("Card", Place.At(0, 0.5f, 8, 0, 120, 147));
        best.Text("Text", Place.Fill(150, 0, 0, 0), "これが いちばん いい チケットです！", Style.Body);
        bottom.detailTokenObj = owner.Text("Token", Place.Fill(0, 0, 0, 80), "船の きっぷを あつめる とくべつな チケットです。", Style.Body).Owner;
    }

    static void MakeTask(UIPuzzleTopBottom bottom, SceneObject owner)
    {
        bottom.challengeBGCombo = owner.Surface("Combo", Place.Top(0, 84), "tag").Owner;
        bottom.challengeBGAll = owner.Surface("All", Place.Top(0, 84), "tag").Owner;
        bottom.challengeBGCombo.Get<Image>()!.Color = Color.Hex("#F2785C");
        bottom.challengeBGAll.Get<Image>()!.Color = Color.Hex("#9178CF");
        bottom.challengeTitleIcon = owner.Picture("Icon", Place.At(0, 1, 22, -6, 72, 72), null);
        bottom.challengeTitle = owner.Text("Title", Place.Top(8, 68, 96), "", Style.Body.Centered().Outlined(Style.Ink, 6), Style.OnDark);
        bottom.challengeInfo = owner.Text("Info", Place.Fill(8, 0, 8, 96), "", Style.Body);
    }
}

/// <summary>A ticket whirls round, and is a better one when it comes to rest.</summary>
sealed class TicketMotions : IContent
{
    public const string Controller = "animation/ctl_puzzle_ticket", Card = "Card";

    public void Declare(ContentList list)
        => list.BuiltIn(Controller, static () => (AnimationController)new ControllerMaker("ctl_puzzle_ticket").Layer("Base")
            .State("rest").State("gradeup", Clip.Make("gradeup", 0.9f)
                .Bone(Card)
                .Yaw((0, 0), (0.45f, 90), (0.9f, 0))
                .Lift((0, 0), (0.4f, 40), (0.9f, 0))
                .Event(0.45f, nameof(UIPuzzleTicketGradeUpAnimationReceiver.GradeUpTicket))));
}
