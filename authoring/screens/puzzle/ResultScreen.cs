using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Multilingual;
using Rank = Mewkin2.UIPuzzleResult.ShowRank;

namespace Authoring.Screens;

/// <summary>The end of a game: prizes that pop up, what comes on top of them, and how well it went.</summary>
sealed class ResultScreen : IContent
{
    const string Band = "band", Buttons = "buttons", Bonus = "bonus";

    public void Declare(ContentList list) => list.Screen<UIPuzzleResult>(UIPuzzleResult.AssetPath, Make);

    static void Make(SceneObject top, UIPuzzleResult screen)
    {
        top.Picture("Dark", Place.Fill(-8, -8, -8, -8), null, Style.Dim).TouchTarget = true;
        var sheet = top.Panel("Sheet", Place.Center(0, 60, 984, 1060));
        var wide = sheet.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise, wide.wideGrowth) = (0.5f, -70, -150);
        sheet.Tag(Band);
        var title = sheet.Ribbon("Ribbon", Place.At(0.5f, 1, 0, 70, 900, 180), "").Owner.Transform.Parent!.Owner;
        title.FindByName("Title")!.SetActive(false);
        Label Title(string name)
            => title.Text(name, Place.Fill(92, 34, 92, 8), "", Style.Title.Outlined(Color.Hex("#C9563F")), Style.OnDark);
        screen.titleNormalText = Title("Normal");
        screen.titleProblemText_Sucess = Title("Solved");
        screen.titleProblemText_Fail = Title("Tried");
        screen.bandTransition = sheet.Moving(Moves.PopIn(Band));

        MakeBoard(sheet, screen);
        screen.rewardNormalRoot = Prizes(sheet, "Prizes", 4, 205);
        screen.rewardProblemRoot = Prizes(sheet, "Prize", 1, 260);
        screen.bonusRoot = sheet.Box("Bonuses", Place.Bottom(44, 200, 48));
        for (var row = 0; row < 2; row++)
            BonusRow(screen.bonusRoot, row);
        screen.NoneBonusNormalRewardItemPositionY = -110;

        screen.charaAnimationRoot = sheet.Box("Cats", Place.Fill());
        SceneObject Cat(string icon) => Hop(screen.charaAnimationRoot, icon, Place.At(0, 1, 40, -110, 240, 240), Icons.Get(icon), 0.7f);
        SceneObject Company(string name, string words, Sprite[] who) => ResultScreen.Company(screen.charaAnimationRoot, name, words, who);
        SceneObject Pieces(string name) => Company(name, "また あそぼうね！", PuzzlePictures.PlainPieces[..3]);
        screen.bonusStandIn = Pieces("No bonus");
        screen.bonusStandIn.SetActive(false);
        UIPuzzleResult.DirectorData When(
            SceneObject part, bool normal = false, bool solved = false, bool failed = false, Rank from = Rank.All,
            Rank to = Rank.All) => new()
            {
                Object = part, NormalEnable = normal, ProblemEnable = solved || failed, SuccessEnable = normal || solved,
                FailEnable = failed, ShowRank = from, HideRank = to,
            };
        screen.DirectorDatas =
        [
            When(screen.titleNormalText.Owner, normal: true),
            When(screen.titleProblemText_Sucess.Owner, solved: true),
            When(screen.titleProblemText_Fail.Owner, failed: true),
            When(Cat("cat"), normal: true, from: Rank.NoCombo, to: Rank.Great),
            When(Cat("cat-happy"), normal: true, solved: true, from: Rank.Great, to: Rank.All),
            When(Cat("cat-sad"), failed: true),
            When(Company("Friends", "やったニャ！", [Icons.Get("calico"), Icons.Get("cat-happy"), Icons.Get("clerk")]), solved: true),
            When(Pieces("Left over"), failed: true),
            When(screen.scoreBoardNormalCount.Owner.Transform.Parent!.Owner, normal: true),
            When(screen.scoreBoardProblemText.Owner, solved: true, failed: true),
        ];

        screen.shieldButton = top.Box("Skip", Place.Fill()).Add<Button>().Calls(screen.OnTapSkip);
        screen.shieldButton.Owner.Add<TouchArea>();
        MakeButtons(top, screen);
        screen.detailButton = top.Box("Details", Place.Center(0, 0, 0, 0));
    }

    /// <summary>Sits where otherwise bonuses are: somebody who is glad with the player, or what was left over, with a kind word.</summary>
    static SceneObject Company(SceneObject parent, string name, string words, Sprite[] who)
    {
        var company = parent.Box(name, Place.Bottom(36, 190, 48));
        company.Balloon("Words", Place.At(1, 0.5f, 0, 0, 390, 124), words, tailAt: null);
        foreach (var (i, picture) in who.Index())
            Hop(company, $"Friend{i}", Place.At(0, 0, i * 160, 0, 150, 150), picture, 0.62f + i * 0.11f);
        return company;
    }

    static SceneObject Hop(SceneObject parent, string name, Place place, Sprite picture, float seconds)
    {
        var somebody = parent.Picture(name, place, picture).Owner;
        somebody.Tag(name);
        somebody.Moving(Moves.Bob(24, seconds, name));
        return somebody;
    }

    /// <summary>The longest chain.</summary>
    static void MakeBoard(SceneObject sheet, UIPuzzleResult screen)
    {
        var board = sheet.Box("Record", Place.At(1, 1, -56, -120, 560, 230));
        screen.scoreBoardBase = board.Surface("Plain", Place.Fill(-8, -8, -8, -8), "card").Owner;
        screen.scoreBoardBaseSpecial = board.Surface("Golden", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        var normal = board.Box("Game", Place.Fill());
        screen.scoreBoardNormalLabel = normal.Text("Label", Place.Top(16, 48, 24), "", Style.Body.Centered(), Style.Faint);
        screen.scoreBoardNormalItemIcon = normal.Picture("Icon", Place.At(0, 0, 40, 30, 120, 120), null);
        screen.scoreBoardNormalCount = normal.Text(
            "Count", Place.At(0, 0, 160, 24, 190, 130), "", (Style.Number with { Size = 110 }).Centered());
        screen.scoreBoardNormalLabelUnit = normal.Text("Unit", Place.At(1, 0, -30, 34, 180, 70), "", Style.Body with { Size = 44 });
        // Its number comes in a size of its own, beside which the words are small.
        screen.scoreBoardProblemText = board.Text("Problem", Place.Center(0, 0, 330, 130), "", (Style.Body with { Size = 20 }).Centered());
        screen.scoreBoardProblemText.Owner.Transform.LocalScale = new Vector3(1.7f);
    }

    static RectTransform Prizes(SceneObject sheet, string name, int count, float size)
    {
        var row = sheet.Box(name, Place.Center(0, -60, 900, 260));
        var layout = row.Add<HorizontalLayout>();
        (layout.Spacing, layout.Align) = (24, new Vector2(0.5f));
        for (var i = 0; i < count; i++)
            BoardStartBand.PrizeItem(row, $"Prize{i}", Place.Center(0, 0, size, size)).Owner.SetActive(false);
        row.SetActive(false);
        return row.RectTransform;
    }

    static void BonusRow(SceneObject parent, int index)
    {
        var owner = parent.Box($"Bonus{index}", Place.Top(index * 102, 92));
        owner.Tag(Bonus);
        owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        var row = owner.Add<UIPuzzleResultBonusListCell>();
        row.textBonusName = owner.IconText("Name", Place.Fill(32, 4, 330, 4), Style.Body with { Size = 34, Wrap = false });
        row.textBonusName.layoutGroup.Align = new Vector2(0, 0.5f);
        row.expIcon = owner.Picture("Exp", Place.Center(0, 0, 60, 60), Icons.Get("exp")).Owner;
        row.expText = row.expIcon.Text("Level", Place.Fill(), "", Style.Small.Centered());
        row.expIcon.SetActive(false);
        row.rewardCell = RewardCell(owner, "Prize", Place.At(1, 0.5f, -28, 0, 280, 84));
        row.transition = owner.Moving(Moves.PopIn(Bonus));
        owner.SetActive(false);
    }

    public static UIPuzzleRecipeListCellReward RewardCell(SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var cell = owner.Add<UIPuzzleRecipeListCellReward>();
        cell.icon = owner.Picture("Icon", Place.At(0, 0.5f, 0, 0, 76, 76), null);
        cell.icon.KeepAspect = true;
        cell.textCount = owner.Text("Count", Place.Fill(88, 0, 0, 0), "", Style.Number with { Size = 46, Align = TextAlign.Left });
        return cell;
    }

    static void MakeButtons(SceneObject top, UIPuzzleResult screen)
    {
        screen.bottomRoot = top.Box("Buttons", Place.Center(0, -620, 984, 170));
        screen.bottomRoot.Tag(Buttons);
        var wide = screen.bottomRoot.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, 115);
        // Without another ticket the way back stands alone, in the middle.
        var row = screen.bottomRoot.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (44, new Vector2(0.5f));
        screen.bottomRoot.Button("Close", Place.At(0, 0.5f, 0, 0, 400, 124), Style.Calm, TextIdCommon.Return.Word())
            .Calls(screen.OnPushClose).Marked(MarkerName.Puzzle_Result_End);
        var again = screen.bottomRoot.Button("Again", Place.At(1, 0.5f, 0, 0, 540, 124), Style.Go, "もういちど！")
            .Calls(screen.OnPushRetry).Marked(MarkerName.Puzzle_Result_Retry);
        screen.retryButton = again.Owner.Add<UIPuzzleResultRetryButton>();
        screen.retryButton.puzzleTicket = again.Owner.PuzzleTicket("Ticket", Place.At(0, 0.5f, -24, 8, 118, 145));
        screen.retryButton.itemAmount = again.Owner.Amount("Amount", Place.At(0, 0, -8, -26, 110, 48));
        screen.sequencePlayer = screen.bottomRoot.Moving(Moves.PopIn(Buttons), Moves.PopIn(Buttons));
    }
}
