/*
 * Fills pages of small interface parts with sample values, so that their normal, extreme and
 * marked states can be seen side by side. OpenPage sets up the player and places a template under
 * the stacker. The shows then find parts by type or name and feed them from SamplePlayer.Data,
 * which is why the player has to be opened first. Where a page holds many parts of one kind, they
 * are paired with a list by position, so the order in the template and in the list must agree.
 */
using Engine.UI;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>The small parts that every screen uses to show things and numbers.</summary>
static class WidgetShows
{
    /// <summary>
    /// The page is placed under the stacker's transform and not opened through it, so the stacker
    /// doesn't count it as one of its screens.
    /// </summary>
    static SceneObject OpenPage(string name)
    {
        SamplePlayer.Open();
        return Assets.Load<Template>("show/" + name).Instantiate(GameUI.I.Stacker.Transform);
    }

    [Show("widgets")]
    static void Rewards()
    {
        // Stands in place of OpenPage because the page shows characters; the template is therefore
        // placed by hand below.
        PictureShows.OpenWithCharacters();
        // Must be saved before the rewards are listed, as the last of them reads the fourth
        // character from this table.
        SamplePlayer.Data.Chara.Save(new Server.GameTables().Master.Chara);
        var page = Assets.Load<Template>("show/widgets-rewards").Instantiate(GameUI.I.Stacker.Transform);
        // Entries meet the thumbnails by position, so inserting one shifts all that follow, while
        // the marks set below go by object name. The fixed indices need tables long enough, for
        // example six character models.
        Reward[] rewards =
        [
            new(ItemCategory.Item, 10100005, 3),
            new(ItemCategory.Coin, 0, 500),
            new(ItemCategory.StarRuby, 0, 150),
            new(ItemCategory.UserExp, 0, 40),
            new(ItemCategory.Deco, 101008, 1),
            new(ItemCategory.Facility, 1001, 1),
            new(ItemCategory.CharaModel, SamplePlayer.Data.CharaModel.GetAll()[5].CharaModelId, 1),
            new(ItemCategory.PuzzlePass, 3, 1),
            new(ItemCategory.LotteryTicket, 1, 1),
            new(ItemCategory.LotteryCoin, 1, 1),
            new(ItemCategory.Token, SamplePlayer.Data.Token.GetAll()[0].TokenId, 10),
            new(ItemCategory.Recipe, SamplePlayer.Data.Recipe.GetAll()[3].RecipeId, 1),
            new(ItemCategory.FacilityPlan, SamplePlayer.Data.FacilityPlan.GetAll()[0].FacilityPlanId, 1),
            new(ItemCategory.Deco, 101003, 1),
            new(ItemCategory.Item, 10100018, 1),
            new(ItemCategory.Chara, SamplePlayer.Data.Chara.GetAll()[3].CharaId, 1),
        ];
        // Zip ends with the shorter side, so surplus thumbnails stay as the template has them.
        foreach (var (thumbnail, reward) in page.FindAll<UIThumbnailReward>().Zip(rewards))
            thumbnail.Setup(reward);
        page.FindByName("Reward13")!.Get<UIThumbnailReward>()!.SetSilhouette(true);
        page.FindByName("Reward14")!.Get<UIThumbnailReward>()!.SetGrayout(true);
        // The four cases are a plain entry, a very long name with a large amount, a shortfall of 3
        // against 10, and an empty one.
        UIThumbnail.Param[] marked =
        [
            new() { name = "まるパン", amount = 8, isLimited = true },
            new() { name = "おばけかぼちゃパイの つめあわせ（10こ いり）", amount = 1_234_567, isEvent = true },
            new() { name = "ミルク", amount = 3, needAmount = 10, isAchievement = true }, new() { name = "", amount = 0 },
        ];
        foreach (var (thumbnail, param) in page.FindAll<UIThumbnail>().Zip(marked))
        {
            thumbnail.SetParam(param);
            // The amount also picks the icon, and the remainder keeps the index below 20: 8 stays
            // 8, 1,234,567 gives 7.
            thumbnail.LoadingImage!.LoadItemIcon(SamplePlayer.Data.Item.GetAll()[param.amount % 20]);
        }
    }

    [Show("widgets-amounts")]
    static void Amounts()
    {
        var page = OpenPage("widgets-amounts");
        // A name that isn't on the page fails here with a null reference, at the call that
        // mentions it.
        T Part<T>(string name) where T : Component => page.FindByName(name)!.Get<T>()!;
        // The first two sit on either side of a need of 500: 12,480 covers it and 300 doesn't.
        // Counting then tries the largest int, 2,147,483,647, which is the longest number it can
        // be given.
        Part<UIItemAmount>("Enough").UpdateData(12_480, 500, 0);
        Part<UIItemAmount>("Lacking").UpdateData(300, 500, 0);
        Part<UIItemAmount>("Counting").UpdateData(int.MaxValue, 0, 2);
        Part<UIItemAmount>("Capped").UpdateData(1200, 0, 0);
        // 25 hours is one day and one hour, just past the point where a whole day can be counted.
        Part<UIRemainingTimeText>("Time").Setup(SamplePlayer.Data.Time.Now.AddHours(25));
        Part<UIPriceTag>("Price").Setup(Utility.FormatNumber(98_000), UIPriceTag.ColorType.Normal);
        Part<UIQuantity>("Quantity").Setup(new UIQuantity.Param());
        Part<UIDownloadProgress>("Progress").UpdateProgress(1, 3);
        foreach (var (ticket, pass) in page.FindAll<UIPuzzleTicket>().Zip(SamplePlayer.Data.PuzzlePass.GetAll()))
            ticket.Setup(pass);
    }

    /// <summary>Lines that make room for icons, links and long names.</summary>
    [Show("widgets-words")]
    static void Words()
    {
        var page = OpenPage("widgets-words");
        page.Find<UITextInsertIcon>()!.Setup("あと <item> 3こで かんせい", Item.GetIconPath(10100002));
        page.Find<UICaption>()!.Show("パンが やけるのを まっています", addSuffixAnimation: true);
        page.Find<ScrollViewFooter>()!.Setup(1234, 2000);
        page.Find<UIItemPrice>()!.UpdateData(
            new ShopItemPackage { Costs = [new ObjectAmount { ObjectType = ItemCategory.Coin, Amount = 12_800 }] }, 0, 1f);
        var link = page.Find<UILinkedText>()!;
        // Puts the name of the clicked link into the label, so that a click shows which link was
        // reported.
        link.onClickLink += name => link.Get<Label>()!.Text = $"「{name}」を ひらくニャ";
    }

    /// <summary>Badges beat together, and what lies beyond the island shows at the edges.</summary>
    [Show("widgets-moves")]
    static void Moving()
    {
        // Made before the page, so that a GameManager already exists when the page's parts start.
        new SceneObject("game").Add<GameManager>();
        var page = OpenPage("widgets-moves");
        var pages = page.Find<UIIndicator>()!;
        pages.SetCount(5);
        pages.SetActiveIndex(1);
        var hearts = page.Find<UIMultiIconGauge>()!;
        hearts.Setup(10);
        hearts.UpdateGauge(25);
        var press = page.Find<ButtonLongTap>()!;
        press.clickedAction += () => hearts.UpdateGauge(0);
        var held = 0;
        // The count rises before it is used, so the first long press sets 10 and the second 20. A
        // click empties the gauge but leaves held alone, so the next long press goes on from there
        // with 30.
        press.longTappedAction += () => hearts.UpdateGauge(++held * 10);
        page.FindByName("Pale")!.Get<UIImageGroup>()!.ChangeEnable(false);
        var pull = page.Find<UIScreenPull>()!;
        pull.SetIcon(EdgeLineSegment.Anchor.Right, Assets.Load<Engine.Rendering.Sprite>("ui/icon/ship"), null);
        pull.SetAnchorSize(EdgeLineSegment.Anchor.Right, 0.6f);
    }

    /// <summary>Moods and counters of work, and decorations with their marks.</summary>
    [Show("widgets-work")]
    static void Work()
    {
        var page = OpenPage("widgets-work");
        T Part<T>(string name) where T : Component => page.FindByName(name)!.Get<T>()!;
        // 51 and 50 are neighbours on either side of the step between the two moods, so a shifted
        // limit would show at once.
        Part<UIAssignCondition>("Good").Setup(51);
        Part<UIAssignCondition>("Bad").Setup(50);
        Part<UIAssignFertilizer>("Enough").UpdateAmount(12, animate: true);
        Part<UIAssignFertilizer>("NotEnough").UpdateAmount(0, animate: true);
        // Must be saved before the two reserve buttons are set up, since they ask for levels 2 and
        // 3 of facility 1001. Level 3 needs user level 99, which makes it the locked one.
        SamplePlayer.Data.FacilityLevel.Save([
            new FacilityLevel { FacilityLevelId = 1, FacilityId = 1001, Level = 2 },
            new FacilityLevel { FacilityLevelId = 2, FacilityId = 1001, Level = 3, NeedUserLevel = 99 },
        ]);
        Part<UICreateReserveAdd>("Open").Setup(TypeOfIFacility.Facility, 1001, 2);
        Part<UICreateReserveAdd>("Locked").Setup(TypeOfIFacility.Facility, 1001, 3);
        // Only the first two thumbnails are filled, with amounts 3 and 0, because Zip ends with
        // the list. A click on either toggles its selection.
        foreach (var (thumbnail, amount) in page.FindAll<UIThumbnailDeco>().Zip([3, 0]))
            thumbnail.UpdateData(new UIThumbnailDeco.Data(
                new UserDeco { DecoId = 101001, Amount = amount }, null,
                static chosen => chosen.IsSelected = !chosen.IsSelected));
        Part<UIThumbnailDeco>("Deco2").SetupThumbnail(SamplePlayer.Data.Deco.Get(101003)!);
        Part<UIDecoMenuButton>("Menu").PlayAnimation(UIDecoMenuButton.AnimType.In, null);
    }
}
