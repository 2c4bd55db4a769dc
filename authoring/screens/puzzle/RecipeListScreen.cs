using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What the board can bring: for chains, for points, and for taking all at once.</summary>
sealed class RecipeListScreen : IContent
{
    const string Steps = "steps";
    const float RowHeight = 160, Width = 840;

    static readonly Place Row = new(
        new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), default, new Vector2(Width, RowHeight));

    public void Declare(ContentList list) => list.Screen<UIPuzzleRecipeList>(UIPuzzleRecipeList.AssetPath, Make);

    static void Make(SceneObject top, UIPuzzleRecipeList screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1150), "あつまるもの");
        var panel = screen.window.Owner;
        var view = panel.Box("List", Place.Fill(24, 32, 24, 84));
        view.Add<TouchArea>();
        view.Add<RectClip>().Softness = new Vector2(0, 32);
        screen.scrollView = view.Add<ScrollRect>();
        screen.scrollView.Horizontal = false;
        var content = view.Box("Content", new Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), default, default));
        screen.scrollView.Content = content.RectTransform;
        var column = content.Column(new Vector4(24, 24, 24, 24), 20);
        column.ControlHeight = false;
        content.Add<SizeFitter>().Vertical = FitMode.Preferred;

        var models = panel.Box("Models", Place.Center(0, 0, 0, 0));
        screen.chainCell = Chain(models);
        screen.scoreCell = Score(models);
        screen.eraseCell = Erase(models);
        screen.labelCell = Label(models);
        models.SetActive(false);
    }

    static UIPuzzleRecipeListCellChain Chain(SceneObject parent)
    {
        var owner = parent.Box("Chain", Row);
        var cell = owner.Add<UIPuzzleRecipeListCellChain>();
        // Unfolding changes the height of the steps themselves.
        owner.Column(default, 8).ControlHeight = false;
        owner.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var head = owner.Box("Top", Place.Top(0, RowHeight));
        head.Card("Ground", Place.Fill());
        cell.topCell = Item(head, "Best", Place.Fill(24, 0, 130, 0));
        cell.openBtnObj = head.IconButton("Open", Place.At(1, 0.5f, -12, 0, 104, 98), Style.Calm, Icons.Get("down"))
            .Calls(cell.OnClickOpen).Owner;
        cell.closeBtnObj = head.IconButton("Close", Place.At(1, 0.5f, -12, 0, 104, 98), Style.No, Icons.Get("up"))
            .Calls(cell.OnClickClose).Owner;

        var steps = cell.subMenuRoot = owner.Box("Steps", Place.Top(0, RowHeight));
        steps.Tag(Steps);
        var items = steps.Box("Items", Place.Fill());
        cell.subMenuItems = items.RectTransform;
        var grid = items.Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2(Width / 3 - 8, RowHeight - 12), new Vector2(8, 12));
        cell.subMenuItem = Item(steps, "Step", Place.Center(0, 0, Width / 3 - 8, RowHeight - 12), isSmall: true);
        cell.subMenuItem.Owner.SetActive(false);
        cell.subMenuVerticalLineRoot = steps.Box("Upright", Place.Center(0, 0, 0, 0)).RectTransform;
        cell.subMenuHorizontalLineRoot = steps.Box("Across", Place.Top(0, 0)).RectTransform;
        cell.subMenuHorizontalLine = steps.Divider("Line", Place.Top(0, 8)).Owner;
        cell.subMenuHorizontalLine.SetActive(false);
        cell.subMenuTransition = steps.Transition(
            Moves.Of("unfold", new TweenDataFade { TargetTag = Steps, Curve = Curve.Linear(0, 0, 0.15f, 1) }),
            Moves.Of("fold", new TweenDataFade { TargetTag = Steps, Curve = Curve.Linear(0, 1, 0.1f, 0) }));
        return cell;
    }

    /// <summary>So many pieces, and what they bring.</summary>
    static UIPuzzleRecipeListCellChainItem Item(SceneObject parent, string name, Place place, bool isSmall = false)
    {
        var owner = parent.Box(name, place);
        var item = owner.Add<UIPuzzleRecipeListCellChainItem>();
        var size = isSmall ? 62 : 104;
        var step = isSmall ? 64 : 112;
        item.icon = owner.Picture("Piece", Place.At(0, 0.5f, 4, 0, size, size), null);
        item.icon.KeepAspect = true;
        item.chainCount = owner.Text(
            "Count", Place.At(0, 0.5f, step, 0, isSmall ? 60 : 110, 80), "",
            (Style.Number with { Size = isSmall ? 38 : 60 }).Centered());
        owner.Picture(
            "Arrow", Place.At(0, 0.5f, isSmall ? 122 : 240, 0, isSmall ? 32 : 64, isSmall ? 32 : 64), Icons.Get("next"),
            Style.Go.Bottom);
        item.cellReward = isSmall ? SmallReward(owner) : ResultScreen.RewardCell(owner, "Reward", Place.At(0, 0.5f, 330, 0, 320, 100));
        return item;
    }

    static UIPuzzleRecipeListCellReward SmallReward(SceneObject owner)
    {
        var reward = ResultScreen.RewardCell(owner, "Reward", Place.At(0, 0.5f, 156, 0, 118, 70));
        reward.icon.Rect.SizeDelta = new Vector2(52, 52);
        reward.textCount.Rect.AnchoredPosition = new Vector2(28, 0);
        reward.textCount.Rect.SizeDelta = new Vector2(-56, 0);
        reward.textCount.Style = reward.textCount.Style with { Size = 32 };
        reward.isPlus = false;
        return reward;
    }

    static UIPuzzleRecipeListCellScore Score(SceneObject parent)
    {
        const int Rows = 5;
        var owner = parent.Box("Score", Row with { Size = new Vector2(Width, 110 + Rows * 84) });
        var cell = owner.Add<UIPuzzleRecipeListCellScore>();
        owner.Card("Ground", Place.Fill());
        owner.Text("Label", Place.At(0, 1, 28, -18, 380, 64), "スコアボーナス", Style.Body with { Size = 40, Weight = FontWeight.ExtraBold });
        owner.Picture("Star", Place.At(1, 1, -230, -20, 60, 60), Icons.Get("star"));
        cell.currentScore = owner.Text("Now", Place.At(1, 1, -28, -18, 190, 64), "", Style.Number);
        cell.verticalLine = owner.Picture("Line", Place.At(0, 0, 60, 28, 1, 10), null, Style.PaperEdge);
        cell.scoreCellRoot = owner.Box("Steps", Place.Fill(0, 16, 0, 94));
        for (var row = 0; row < Rows; row++)
        {
            var step = cell.scoreCellRoot.Box($"Step{row}", Place.Top(row * 84, 80, 28));
            step.Text("Score", Place.At(0, 0.5f, 70, 0, 240, 70), "", Style.Number with { Align = TextAlign.Left });
            step.Picture("Arrow", Place.At(0, 0.5f, 330, 0, 52, 52), Icons.Get("next"), Style.Go.Bottom);
            ResultScreen.RewardCell(step, "Reward", Place.At(0, 0.5f, 420, 0, 320, 76));
        }
        return cell;
    }

    static UIPuzzleRecipeListCellErase Erase(SceneObject parent)
    {
        var owner = parent.Box("Erase", Row);
        var cell = owner.Add<UIPuzzleRecipeListCellErase>();
        owner.Card("Ground", Place.Fill());
        cell.label = owner.Text("Label", Place.Fill(28, 12, 330, 12), "", Style.Body);
        cell.cellReward = ResultScreen.RewardCell(owner, "Reward", Place.At(1, 0.5f, -24, 0, 290, 100));
        return cell;
    }

    static UIPuzzleRecipeListCellLabel Label(SceneObject parent)
    {
        var owner = parent.Box("Task", Row with { Size = new Vector2(Width, 110) });
        var cell = owner.Add<UIPuzzleRecipeListCellLabel>();
        cell.insertText = owner.IconText("Text", Place.Fill(), Style.Body.Centered() with { Size = 38, Wrap = false });
        return cell;
    }
}
