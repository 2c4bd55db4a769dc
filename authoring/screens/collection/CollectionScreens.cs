using System.Numerics;
using Engine;
using Engine.Text;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The collection book.</summary>
sealed class CollectionScreens : IContent
{
    const string CellPath = "UI/Collection/CollectionListCell", RewardPath = "UI/Collection/CollectionRewardListCell";
    const int Steps = 5;

    public void Declare(ContentList list)
    {
        list.Screen<UICollection>(UICollection.AssetPath, MakeBook);
        list.BuiltIn(CellPath, static () => Template.From(MakeCell()));
        list.Screen<UICollectionDetailDialog>(UICollectionDetailDialog.AssetPath, MakeDetail);
        list.Screen<UICollectionRewardDialog>(UICollectionRewardDialog.AssetPath, MakeRewards);
        list.BuiltIn(RewardPath, static () => Template.From(MakeReward()));
    }

    static void MakeBook(SceneObject top, UICollection screen)
    {
        screen.transition = top.Transition(Moves.Of("in", new TweenDataFade { Curve = Curve.Linear(0, 0, 0.16f, 1) }), Moves.Of("out", new TweenDataFade { Curve = Curve.Linear(0, 1, 0.12f, 0) }));
        top.Ground();
        screen.headerFooter = top.Header("");
        var body = top.Box("Body", Place.Column(984, 32, 196));
        screen.tabRoot = body.Tabs("Tabs", Place.Top(8, 116, 24), "てづくり", "さかな", "たから", "たてもの");
        var panel = body.Panel("Panel", Place.Fill(0, 0, 0, 124));
        screen.listPages = new CanvasGroup[screen.tabRoot.tabs.Length];
        screen.scrollViews = new Vorneth.CanvasUIExtension.ScrollView[screen.tabRoot.tabs.Length];
        for (var i = 0; i < screen.listPages.Length; i++)
        {
            var page = panel.Box($"Page{i}", Place.Fill(16, 132, 16, 20));
            screen.listPages[i] = page.Add<CanvasGroup>();
            screen.scrollViews[i] = page.GridList("List", Place.Fill(), columns: 4, left: 18, spacing: 16);
        }
        screen.checkBadges = [.. screen.tabRoot.tabs.Select(static tab => tab.Owner.NewMark())];
        screen.listCell = ContentBuild.Get<Template>(CellPath);
        var footer = panel.Box("Footer", Place.Bottom(20, 100, 40));
        screen.collectionFooter = footer.Add<UICollectionFooter>();
        footer.Picture("Book", Place.At(0, 0.5f, 60, 0, 84, 84), Icons.Get("book"));
        screen.collectionFooter.collectCount = footer.Text("Known", Place.At(0, 0.5f, 160, 0, 240, 70), "", Style.Number);
        footer.Picture("Star", Place.At(0.5f, 0.5f, 80, 0, 84, 84), Icons.Get("star"));
        screen.collectionFooter.rewardCount = footer.Text("Steps", Place.At(0.5f, 0.5f, 260, 0, 260, 70), "", Style.Number);
    }

    static SceneObject MakeCell()
    {
        var top = Kit.New("Page", Place.Center(0, 0, 214, 256));
        var cell = top.Add<UICollectionListCell>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.iconCompleteBg = top.Surface("Complete", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.idText = top.Text("Number", Place.Top(8, 36, 16), "", Style.Small with { Size = 24 }, Style.Faint);
        cell.itemIcon = top.Picture("Icon", Place.At(0.5f, 0.5f, 0, 8, 136, 136), null);
        cell.itemIcon.KeepAspect = true;
        cell.unknownIconRoot = top.Text("Unknown", Place.At(0.5f, 0.5f, 0, 8, 140, 140), "？", Style.Title.Centered() with { Size = 92 }, Style.PaperEdge).Owner;
        cell.pips = new SceneObject[Steps];
        for (var i = 0; i < Steps; i++)
        {
            var place = Place.At(0.5f, 0, (i - 2) * 38, 12, 36, 36);
            top.Picture($"Dim{i}", place, Icons.Get("star-empty"));
            cell.pips[i] = top.Picture($"Lit{i}", place, Icons.Get("star")).Owner;
        }
        var button = top.Add<Button>();
        button.Target = card;
        button.Calls(cell.OnClick).Heard();
        cell.checkIcon = top.NewMark();
        return top;
    }

    static void MakeDetail(SceneObject top, UICollectionDetailDialog screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1180), "");
        var panel = screen.window.Owner;
        panel.Surface("Well", Place.At(0.5f, 1, 0, -108, 300, 300), "well");
        screen.itemIcon = panel.Picture("Icon", Place.At(0.5f, 1, 0, -138, 240, 240), null);
        (screen.itemIcon.KeepAspect, screen.itemIcon.Enabled) = (true, false);
        screen.newIcon = panel.Plate("New", Place.At(0.5f, 1, -130, -100, 130, 52), "NEW", Style.Mark).Owner.Transform.Parent!.Owner;
        screen.itemInfo = panel.Text("Info", Place.Top(430, 130, 64), "", Style.Body.Centered() with { Size = 34 });
        screen.creationName = panel.Text("Origin", Place.Top(566, 50, 64), "", Style.Small.Centered(), Style.Faint);
        panel.Divider("Line", Place.Top(632, 8, 56));
        screen.recordTitle = panel.Text("RecordTitle", Place.Top(664, 60, 72), "", Style.Body);
        screen.recordCount = panel.Text("RecordCount", Place.Top(664, 60, 72), "", Style.Number with { Align = TextAlign.Right });
        (screen.stepCounts, screen.stepMarks) = (new Label[Steps], new SceneObject[Steps]);
        for (var i = 0; i < Steps; i++)
        {
            var step = panel.Box($"Step{i}", Place.At(0.5f, 1, (i - 2) * 152, -750, 140, 180));
            step.Picture("Dim", Place.At(0.5f, 1, 0, 0, 120, 120), Icons.Get("star-empty"));
            screen.stepMarks[i] = step.Picture("Lit", Place.At(0.5f, 1, 0, 0, 120, 120), Icons.Get("star")).Owner;
            screen.stepCounts[i] = step.Text("Count", Place.Bottom(0, 52), "", Style.Number.Centered() with { Size = 34 });
        }
        screen.recordInfoBtn = panel.Button("Rewards", Place.At(0.5f, 0, 0, 56, 460, 120), Style.Calm, "ごほうびを 見る").Calls(screen.OnClickRecordInfo);
        screen.buttonHandler = top.Box("Skip", Place.Fill());
        screen.buttonHandler.Add<TouchArea>();
        screen.buttonHandler.Add<Button>().Calls(screen.OnTapReceiveAchieved);
    }

    static void MakeRewards(SceneObject top, UICollectionRewardDialog screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 1080), "");
        screen.scrollView = screen.window.Owner.List("Steps", Place.Fill(32, 48, 32, 96), spacing: 16);
        screen.listItem = ContentBuild.Get<Template>(RewardPath);
    }

    static SceneObject MakeReward()
    {
        var top = Kit.New("Step", Place.Center(0, 0, 780, 160));
        var cell = top.Add<UICollectionRewardListCell>();
        top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        top.Picture("Star", Place.At(0, 0.5f, 36, 0, 96, 96), Icons.Get("star"));
        cell.recordCount = top.Text("Count", Place.At(0, 0.5f, 150, 0, 90, 70), "", Style.Number with { Align = TextAlign.Left });
        cell.rewardIcon = top.Reward("Reward", Place.At(1, 0.5f, -250, 0, 128, 128));
        cell.rewardCount = top.Text("Amount", Place.At(1, 0.5f, -40, 0, 190, 70), "", Style.Number);
        cell.completeIcon = top.Plate("Received", Place.At(0, 0.5f, 240, 0, 150, 56), "もらった", Style.Leaf).Owner.Transform.Parent!.Owner;
        return top;
    }
}
