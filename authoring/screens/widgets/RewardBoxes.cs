using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Rewards that pop up in their boxes, one after the other.</summary>
sealed class RewardBoxes : IContent
{
    const int Columns = 4, Places = 8;
    public static readonly Vector2 BoxSize = new(188, 236);

    const string BoxPath = "UI/Wasteland/TreasureBoxRewardItem";

    public void Declare(ContentList list)
    {
        list.BuiltIn(BoxPath, static () => Template.From(MakeBox(Kit.New("Box", Place.Center(0, 0, BoxSize.X, BoxSize.Y)))));
        list.Screen<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, Make);
        list.Screen<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.ExpeditionAssetPath, Make);
    }

    static void Make(SceneObject top, UITreasureBoxRewardDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.effectBGParent = top.Box("Sparkle", Place.Center(0, 0, 0, 0)).Transform;
        top.Box("Skip", Place.Fill()).Add<TouchArea>().Owner.Add<Button>().Calls(dialog.SkipShowRewardAnimation);
        dialog.window = top.Frame(new Vector2(Style.MediumFrame.X, 936), "", canClose: false);
        var panel = dialog.window.Owner;
        // A tap on the boxes shows the rest, as one beside the frame does.
        panel.FindByName("Paper")!.Get<Image>()!.TouchTarget = false;
        dialog.transition = panel.PopTransition();
        dialog.sequencePlayer = panel.Add<SimpleTweenSequencePlayer>();
        (dialog.sequencePlayer.list, dialog.sequencePlayer.isPlayOnEnable) = ([Moves.PopIn()], false);

        var grid = panel.Box("Places", Place.Fill(56, 172, 56, 104)).Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Align) = (BoxSize, new Vector2(24, 28), new Vector2(0.5f));
        (dialog.rewardItemRoot, dialog.columns, dialog.rowHeight) = (grid.Owner, Columns, BoxSize.Y + grid.Spacing.Y);
        for (var i = 0; i < Places; i++)
            MakeBox(grid.Owner.Box($"Place{i}", Place.Center(0, 0, BoxSize.X, BoxSize.Y)));

        // A part of the third line shows that there is more, and lets the list go on to it.
        dialog.scrollView = panel.GridList("List", Place.Top(84, 640, 24), Columns, left: 32);
        dialog.rewardItem = ContentBuild.Get<Template>(BoxPath).Root;

        dialog.footer = panel.Box("Footer", Place.Bottom(36, 124));
        dialog.footer.Button("Close", Place.Center(0, 0, 420, 116), Style.Go, "やったね！").Calls(dialog.window.OnClickCancel);
    }

    static SceneObject MakeBox(SceneObject top) => AddBox(top).Owner;

    /// <summary>A reward in its box.</summary>
    public static UITreasureBoxRewardItem AddBox(SceneObject top)
    {
        var box = top.Add<UITreasureBoxRewardItem>();
        box.canvasGroup = top.Add<CanvasGroup>();
        var life = top.Box("Life", Place.Fill());
        box.transition = life.Add<SimpleTweenSequencePlayer>();
        (box.transition.list, box.transition.isPlayOnEnable, box.ShowAnimSEDelay) = ([Moves.PopIn()], false, 60);
        box.boxImagesNormal = [life.Surface("Normal", Place.Fill(-8, -8, -8, -8), "card").Owner];
        var rare = life.Surface("Rare", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        box.boxImagesRare = [rare, life.Picture("Star", Place.At(0, 0, -14, -12, 56, 56), Icons.Get("star")).Owner];
        box.thumbnailReward = life.Reward(
            "Reward",
            new Place(new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0, -12), new Vector2(164, 164)));
        box.thumbnailReward.TellsItsName();
        box.amountText = life.Text("Amount", Place.Bottom(8, 48, 12), "", (Style.Number with { Size = 36 }).Centered());
        var fresh = life.Plate("New", Place.At(1, 1, 2, 14, 92, 44), "NEW", Style.Mark);
        box.newBadgeObj = fresh.Owner.Transform.Parent!.Owner;
        return box;
    }
}
