using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The collection book.</summary>
sealed class CollectionScreens : IContent
{
    const string CellPath = "UI/Collection/CollectionListCell",
        TreasurePath = "UI/Collection/CollectionListCellTreasure",
        RewardPath = "UI/Collection/CollectionRewardListCell";
    const int Steps = 5;

    /// <summary>What is made, caught, found and built.</summary>
    static readonly string[] kinds = ["bread", "fish", "present", "build"];

    /// <summary>Where they come from.</summary>
    static readonly string[] places = ["みんなで つくっています。", "つりさんばしの 下に います。", "ききゅうが とおくで ひろってきます。", "みんなが はたらく ところです。"];

    public void Declare(ContentList list)
    {
        list.Screen<UICollection>(UICollection.AssetPath, MakeBook);
        list.BuiltIn(CellPath, static () => Template.From(MakeCell<UICollectionListCell>(hasSteps: true)));
        list.BuiltIn(TreasurePath, static () => Template.From(MakeCell<UICollectionListCellTreasure>(hasSteps: false)));
        list.Screen<UICollectionDetailDialog>(UICollectionDetailDialog.AssetPath, MakeDetail);
        list.Screen<UICollectionRewardDialog>(UICollectionRewardDialog.AssetPath, MakeRewards);
        list.Screen<UICollectionRewardTreasureDialog>(UICollectionRewardTreasureDialog.AssetPath, MakeTreasure);
        list.BuiltIn(RewardPath, static () => Template.From(MakeReward()));
    }

    static void MakeBook(SceneObject top, UICollection screen)
    {
        screen.transition = top.Transition(
            Moves.Of("in", new TweenDataFade { Curve = Curve.Linear(0, 0, 0.16f, 1) }),
            Moves.Of("out", new TweenDataFade { Curve = Curve.Linear(0, 1, 0.12f, 0) }));
        top.Ground();
        screen.headerBG = top.Picture("Head", Place.Top(0, 260), null);
        screen.headerFooter = top.Header("");
        var body = top.Box("Body", Place.Column(984, 32, 196));
        screen.tabRoot = body.Tabs("Tabs", Place.Top(8, 116, 24), "てづくり", "さかな", "たから", TextIdCollectionUI.Detail_Title_Facility.Word());
        var panel = body.Panel("Panel", Place.Fill(0, 0, 0, 124));
        screen.listPages = new CanvasGroup[screen.tabRoot.tabs.Length];
        screen.scrollViews = new Vorneth.CanvasUIExtension.ScrollView[screen.tabRoot.tabs.Length];
        screen.listNotes = new Label[screen.tabRoot.tabs.Length];
        for (var i = 0; i < screen.listPages.Length; i++)
        {
            var page = panel.Box($"Page{i}", Place.Fill(16, 132, 16, 20));
            screen.listPages[i] = page.Add<CanvasGroup>();
            screen.scrollViews[i] = page.GridList("List", Place.Fill(), columns: 4, left: 18, spacing: 16);
            screen.listNotes[i] = page.SleepsBelow(screen.scrollViews[i], places[i]);
        }
        body.Widens(230, screen.scrollViews);
        screen.checkBadges = [.. screen.tabRoot.tabs.Select(static tab => tab.Owner.NewMark())];
        (screen.listCell, screen.listCellTreasure) = (ContentBuild.Get<Template>(CellPath), ContentBuild.Get<Template>(TreasurePath));
        var footer = panel.Box("Footer", Place.Bottom(20, 100, 40));
        screen.collectionFooter = footer.Add<UICollectionFooter>();
        screen.collectionFooter.categoryIcons =
        [
            .. kinds.Select(kind => footer.Picture(kind, Place.At(0, 0.5f, 60, 0, 84, 84), Icons.Get(kind)).Owner),
        ];
        screen.collectionFooter.collectCount = footer.Text("Known", Place.At(0, 0.5f, 160, 0, 240, 70), "", Style.Number);
        var steps = screen.collectionFooter.crownRoot = footer.Box("Steps", Place.Fill());
        steps.Picture("Star", Place.At(0.5f, 0.5f, 80, 0, 84, 84), Icons.Get("star"));
        screen.collectionFooter.rewardCount = steps.Text("Count", Place.At(0.5f, 0.5f, 260, 0, 260, 70), "", Style.Number);
    }

    static SceneObject MakeCell<T>(bool hasSteps) where T : UICollectionListCell, new()
    {
        var top = Kit.New("Page", Place.Center(0, 0, 214, 256));
        var cell = top.Add<T>();
        var card = top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        cell.iconCompleteBg = top.Surface("Complete", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        cell.cellHeadFrame = top.Picture("NumberGround", Place.At(0.5f, 1, 0, -6, 120, 40), null);
        cell.idText = top.Text("Number", Place.Top(8, 36, 16), "", Style.Small.Centered() with { Size = 24 }, Style.Ink);
        cell.itemIcon = top.Picture("Icon", Place.At(0.5f, 0.5f, 0, 8, 136, 136), null);
        cell.itemIcon.KeepAspect = true;
        cell.itemAddColor = cell.itemIcon.Owner.Add<UIAddColor>();
        cell.unknownIconRoot = top.Box("Unknown", Place.At(0.5f, 0.5f, 0, 8, 140, 140));
        cell.unknownIcons = [.. kinds.Select(kind => cell.unknownIconRoot.PaleShape(kind, Place.Fill(), kind))];
        cell.unknownIconRoot.Text("Mark", Place.Fill(), "？", Style.Title.Centered() with { Size = 72 }, Color.White);
        if (hasSteps)
            cell.rewardIcon = LevelScreens.AddGauge(top, Place.Bottom(12, 36), 36);
        var button = top.Add<Button>();
        button.Target = card;
        button.Calls(cell.OnClick).Heard();
        cell.checkIcon = top.NewMark();
        return top;
    }

    static void MakeDetail(SceneObject top, UICollectionDetailDialog screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1300), "");
        var panel = screen.window.Owner;
        panel.Surface("Well", Place.At(0.5f, 1, 0, -108, 300, 300), "well");
        screen.iconFrameComplete = panel.Surface("Complete", Place.At(0.5f, 1, 0, -108, 300, 300), "card-chosen").Owner;
        screen.itemIcon = panel.Picture("Icon", Place.At(0.5f, 1, 0, -138, 240, 240), null);
        (screen.itemIcon.KeepAspect, screen.itemIcon.Enabled) = (true, false);
        screen.itemAddColor = screen.itemIcon.Owner.Add<UIAddColor>();
        screen.unknownIcon = panel.Text(
            "Unknown", Place.At(0.5f, 1, 0, -138, 240, 240), "？", Style.Title.Centered() with { Size = 150 },
            Style.PaperEdge).Owner;
        screen.newIcon = panel.Plate("New", Place.At(0.5f, 1, -130, -100, 130, 52), "NEW", Style.Mark).Owner.Transform.Parent!.Owner;
        screen.itemInfo = panel.Text("Info", Place.Top(430, 130, 64), "", Style.Body.Centered() with { Size = 34 });
        screen.infoItem = AddItem(panel);
        screen.infoFacility = AddFacility(panel);
        screen.infoTreasure = AddTreasure(panel);
        panel.Divider("Line", Place.Top(832, 8, 56));
        screen.recordTitle = panel.Text("RecordTitle", Place.Top(852, 60, 72), "", Style.Body);
        screen.recordCount = panel.Text("RecordCount", Place.Top(852, 60, 72), "", Style.Number with { Align = TextAlign.Right });
        var bar = screen.progressBar = panel.Box("Steps", Place.Top(924, 180)).Add<UICollectionDetailProgressBar>();
        screen.recordCrown = LevelScreens.AddGauge(bar.Owner, Place.Top(0, 120), 120);
        screen.recordCrown.layoutGroup.Spacing = 32;
        bar.levelRoot = bar.Owner.Box("Counts", Place.Fill());
        bar.completeRoot = bar.Owner.Plate(
            "Complete", Place.At(0.5f, 0, 0, 0, 360, 52), "コンプリート！", Style.Go.Bottom).Transform.Parent!.Owner;
        bar.stepCounts = [.. Enumerable.Range(0, Steps).Select(i => bar.levelRoot.Text(
            $"Count{i}", Place.At(0.5f, 0, (i - 2) * 152, 0, 140, 52), "", Style.Number.Centered() with { Size = 34 }))];
        screen.recordInfoBtn = panel.Button("Rewards", Place.At(0.5f, 0, 0, 56, 460, 120), Style.Calm, "ごほうびを 見る")
            .Calls(screen.OnClickRecordInfo);
        screen.buttonHandler = top.Box("Skip", Place.Fill());
        screen.buttonHandler.Add<TouchArea>();
        screen.buttonHandler.Add<Button>().Calls(screen.OnTapReceiveAchieved);
    }

    /// <summary>The house or lure that it comes from.</summary>
    static UICollectionDetailInfoItem AddItem(SceneObject panel)
    {
        var info = panel.Box("Origin", Place.Fill()).Add<UICollectionDetailInfoItem>();
        info.creationTitle = AddTitle(info.Owner, "");
        info.creationInfo = info.Owner.Text("Info", Place.Top(620, 160, 64), "", Style.Body.Centered() with { Size = 34 });
        var origin = info.creationRoot = info.Owner.Surface("Maker", Place.At(0.5f, 1, 0, -624, 620, 168), "card").Owner;
        info.creationIcon = origin.FramedIcon("Icon", Place.At(0, 0.5f, 24, 0, 128, 128));
        info.creationName = origin.Text("Name", Place.Fill(176, 12, 24, 12), "", Style.Body);
        return info;
    }

    static Label AddTitle(SceneObject owner, string words)
        => owner.Text("Title", Place.Top(562, 44, 64), words, Style.Small.Centered(), Style.Faint);

    static UICollectionDetailInfoTreasure AddTreasure(SceneObject panel)
    {
        var info = panel.Box("Treasure", Place.Fill()).Add<UICollectionDetailInfoTreasure>();
        var reward = info.infoRewardRoot = info.Owner.Box("Reward", Place.At(0.5f, 1, 0, -424, 460, 124));
        reward.Text(
            "Title", Place.At(0, 0.5f, 0, 0, 170, 60), TextIdCollectionUI.Detail_Reward_Title.Word(),
            Style.Body with { Size = 34 });
        info.infoRewardItem = reward.Reward("Icon", Place.At(0.5f, 0.5f, 16, 0, 112, 112));
        info.infoRewardAmount = reward.Text("Amount", Place.At(1, 0.5f, 0, 0, 130, 70), "", Style.Number with { Align = TextAlign.Left });
        AddTitle(info.Owner, TextIdCollectionUI.Detail_Place_Title_Treasure.Word());
        info.Owner.Text(
            "Place", Place.Top(620, 160, 64), TextIdCollectionUI.Detail_Place_Info_Treasure.Word(),
            Style.Body.Centered() with { Size = 34 });
        return info;
    }

    static UICollectionDetailInfoFacility AddFacility(SceneObject panel)
    {
        var info = panel.Box("House", Place.Fill()).Add<UICollectionDetailInfoFacility>();
        AddTitle(info.Owner, TextIdCollectionUI.Detail_Place_Title_Facility.Word());
        info.createItemRoot = info.Owner.Box("Recipes", Place.Top(612, 212, 56));
        var grid = info.createItemRoot.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Align) = (new Vector2(100), new Vector2(14, 10), new Vector2(0.5f));
        for (var i = 0; i < UIFacilityDetail_ListItem.Most; i++)
            AddRecipe(grid.Owner, i, 100);
        return info;
    }

    /// <summary>Something that a house makes, or will make from a level on.</summary>
    public static UIFacilityDetail_ListItem AddRecipe(SceneObject grid, int number, float size)
    {
        var owner = grid.Box($"Recipe{number}", Place.Center(0, 0, size, size));
        var recipe = owner.Add<UIFacilityDetail_ListItem>();
        recipe.itemThumbnail = owner.FramedIcon("Icon", Place.Fill());
        recipe.itemThumbnail.TellsItsName();
        recipe.lockLvText = owner.Plate("Level", Place.At(0.5f, 0, 0, -4, 110, 40), "");
        recipe.lockRoot = recipe.lockLvText.Transform.Parent!.Owner;
        return recipe;
    }

    static void MakeRewards(SceneObject top, UICollectionRewardDialog screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 1150), "");
        screen.scrollView = screen.window.Owner.List("Steps", Place.Fill(32, 48, 32, 150), spacing: 16);
        screen.recordInfoText = screen.window.Owner.Text("Counted", Place.At(0, 1, 60, -92, 330, 50), "", Style.Small, Style.Faint);
        screen.rewardInfoText = screen.window.Owner.Text(
            "Reward", Place.At(1, 1, -60, -92, 330, 50), "", Style.Small with { Align = TextAlign.Right }, Style.Faint);
        screen.listItem = ContentBuild.Get<Template>(RewardPath);
    }

    static void MakeTreasure(SceneObject top, UICollectionRewardTreasureDialog screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.SmallFrame.X, 520), "");
        screen.rewardItem = RewardBoxes.AddBox(
            screen.window.Owner.Box("Reward", Place.Center(0, -24, RewardBoxes.BoxSize.X, RewardBoxes.BoxSize.Y)));
    }

    static SceneObject MakeReward()
    {
        var top = Kit.New("Step", Place.Center(0, 0, 780, 160));
        var cell = top.Add<UICollectionRewardListCell>();
        top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        cell.recordCrown = LevelScreens.AddGauge(top, Place.At(0, 1, 28, -24, 240, 46), 46);
        cell.recordCount = top.Text("Count", Place.At(0, 0, 32, 16, 150, 64), "", Style.Number with { Align = TextAlign.Left });
        cell.rewardIcon = top.Reward("Reward", Place.At(1, 0.5f, -250, 0, 128, 128));
        cell.rewardCount = top.Text("Amount", Place.At(1, 0.5f, -40, 0, 190, 70), "", Style.Number);
        cell.completeIcon = top.Plate("Received", Place.At(0, 0, 190, 20, 150, 56), "もらった", Style.Leaf).Owner.Transform.Parent!.Owner;
        return top;
    }
}
