/*
 * Opens the screens for Mewkins and their clothes: detail pages, lists, choices, the clothes shelf
 * and the shop. Most shows start with Open, which hands HudShows.Open a step that fills the
 * records with coats and costumes before the game scene is made. Shows build on each other, so a
 * deeper screen is reached by calling the show of the screen below it and waiting until GameUI's
 * stacker has that screen on top and is no longer processing. The shop has records of its own, and
 * the shows of newcomers use the picture shelf instead of the island.
 */
using Mewkin2.Net;
using Multilingual;
using Vorneth;

namespace App.Shows;

/// <summary>Where the player looks after Mewkins.</summary>
static class DressingShows
{
    /// <summary>
    /// Looked up anew at each use. It needs an opened island with at least one Mewkin, since before
    /// that there is no manager to ask.
    /// </summary>
    static UserChara First => (UserChara)ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkinData()[0];

    /// <summary>The island of somebody who has a few of everything to wear.</summary>
    static void Open() => HudShows.Open(static () =>
    {
        // All of this runs after the sample records exist and before the scene is created, so the
        // island starts with the full wardrobe.
        SaveData.Init();
        var data = ServerDataManager.I;
        var tables = new Server.GameTables();
        TextHolder.I.LoadAwaitable([Category.SortFilter]).Forget();
        data.CharaPersonality.Save(tables.Master.CharaPersonality);
        data.Item.Save(tables.Fixed.Items);
        // Gives the player every coat of the master table whose id is below 9.
        data.UserCharaSkin.Save([.. data.CharaSkin.GetAll().Where(static coat => coat.CharaSkinId < 9)
            .Select(static coat => new UserCharaSkin { CharaSkinId = coat.CharaSkinId })]);
        // One record for each costume that isn't a default. Amounts go round 1, 2, 3 and the dates
        // lie a day apart, so the records differ in both: the fifth (i = 4) has amount 2 and a
        // date four days after the Unix epoch.
        data.UserCharaModel.Save([
            .. data.CharaModel.GetAll().Where(static model => !model.IsDefault).Select(static (model, i) => new UserCharaModel
            {
                UserCharaModelId = $"{model.CharaModelId}",
                CharaModelId = model.CharaModelId,
                Amount = 1 + i % 3,
                ObtainedAt = DateTime.UnixEpoch.AddDays(i),
            }),
        ]);
    });

    [Show("dressing-room")]
    public static void OpenRoom()
    {
        Open();
        UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = First });
        // Callers use the detail screen as soon as this method returns, so it waits until the
        // screen is on top and has settled.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMewkinDetail, IsProcessing: false });
    }

    [Show("dressing-room-coats")]
    static void OpenCoats()
    {
        OpenRoom();
        World.Current.Find<UIMewkinDetail>()!.SetupSkin().Forget();
    }

    [Show("mewkin-profile")]
    static void OpenProfile()
    {
        OpenRoom();
        World.Current.Find<UIMewkinDetail>()!.OnClickProfile();
    }

    /// <summary>What it is good at, and its neighbours in the list.</summary>
    [Show("mewkin-about")]
    static void OpenAbout()
    {
        Open();
        // The whole list goes along with the first Mewkin, so that the screen knows the
        // neighbours.
        UIOtherMewkinDetail.Open(GameUI.I.Stacker, First, ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkinData());
    }

    /// <summary>The other page: who it is.</summary>
    [Show("mewkin-character")]
    static void OpenCharacter()
    {
        OpenAbout();
        // The tab window belongs to the screen, so the tab can change only after the screen has
        // opened.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIOtherMewkinDetail, IsProcessing: false });
        GameUI.I.Stacker.Get<UIOtherMewkinDetail>()!.tabWindow.ChangeTab((int)UIMewkinDetailBase.ViewType.Profile);
    }

    [Show("mewkin-shelf")]
    static void OpenShelf()
    {
        Open();
        UIOpen.OpenMewkinList();
    }

    /// <summary>Everybody in small pictures.</summary>
    [Show("mewkin-overview")]
    static void OpenList()
    {
        Open();
        GameUI.I.Stacker.Open<UIMewkinList>(UIMewkinList.AssetPath, new AppUIStackerDefaultParam());
    }

    /// <summary>Several leave together.</summary>
    [Show("mewkin-farewells")]
    static void OpenFarewells()
    {
        OpenList();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMewkinList, IsProcessing: false });
        GameUI.I.Stacker.Get<UIMewkinList>()!.OnClickDelete();
        // The click on delete opens a second screen, which has to be waited for like the first.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UISelectMultipleChara, IsProcessing: false });
        // ToArray fixes the two rows before the first click, so a click that changes the list
        // can't disturb the loop.
        foreach (var row in GameUI.I.Stacker.Get<UISelectMultipleChara>()!.grid.DataList.Take(2).ToArray())
            row.onClick(row);
    }

    /// <summary>Who is to have a place in a house.</summary>
    [Show("worker-list")]
    static void OpenWorkers()
    {
        Open();
        // The sample needs at least three Mewkins and one house: the third Mewkin is the selected
        // worker, and the slot belongs to the first house.
        GameUI.I.Stacker.Open<UIWorkerList>(UIWorkerList.GetAssetPath(isViewParam: true), new UIWorkerList.WorkerListParam
        {
            SelectedWorker = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[2],
            WorkData = new FacilitySlotInfo(ServerDataManager.I.UserFacility.GetAll()[0], null, CharaParam.COOK, null),
            OnDecide = static _ => { }, enableFader = true,
        });
    }

    /// <summary>One is chosen, with what it can do.</summary>
    [Show("select-chara")]
    static void OpenSelect()
    {
        Open();
        // Numbers 3 and 5 are marked as taken, by the puzzle and by work, and number 1 stays free
        // to be tapped below. The list must therefore hold at least six.
        var mewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkinData();
        var param = new UISelectChara.Data
        {
            LeftViewType = [UISelectChara.ViewType.Parameter, UISelectChara.ViewType.Curriculum], IsUseRemoveCell = true,
            enableFader = true,
            IgnoreDic =
            {
                [mewkins[3].UniqueCharaId] = new(UISelectChara.IgnoreData.IgnoreType.Puzzle),
                [mewkins[5].UniqueCharaId] = new(UISelectChara.IgnoreData.IgnoreType.Working),
            },
        };
        // The asset path depends on the param, so the param has to be complete before this call.
        GameUI.I.Stacker.Open<UISelectChara>(UISelectChara.GetAssetPath(param), param);
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UISelectChara, IsProcessing: false });
        GameUI.I.Stacker.Get<UISelectChara>()!.OnTapped(mewkins[1]);
    }

    [Show("mewkin-treasure")]
    static void OpenTreasure()
    {
        Open();
        var found = new UserItem { ItemId = 10100006, Amount = 3, Item = ServerDataManager.I.Item.Get(10100006) };
        GameUI.I.Stacker.Open<UIMewkinDetailTreasureBoxDialog>(
            UIMewkinDetailTreasureBoxDialog.AssetPath,
            new UIMewkinDetailTreasureBoxDialog.Param(found, 3) { enableFader = true });
    }

    [Show("clothes-shelf")]
    static void OpenClothes()
    {
        Open();
        UIOpen.OpenMewkinClothesList();
    }

    /// <summary>
    /// A copy of costume 1218 that nobody wears. Open must have run, and First throws if no copy is
    /// free.
    /// </summary>
    static CostumeCopy Costume => CostumeCopy.GetFree(ServerDataManager.I.UserCharaModel.Get(1218)!).First();

    /// <summary>
    /// The first copy that somebody is wearing, found by going through the costumes in order. The
    /// pattern leaves out default models and records without a model; First throws if nothing else
    /// is worn.
    /// </summary>
    static CostumeCopy Worn => ServerDataManager.I.UserCharaModel.GetAllByList().Where(
        static costume => costume.CharaModel is { IsDefault: false }).SelectMany(CostumeCopy.GetWornHere).First();

    [Show("clothes-detail")]
    static void OpenCostume()
    {
        OpenClothes();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIClothesShelf, IsProcessing: false });
        UIClothDetailDialog.Open(GameUI.I.Stacker, Costume, static () => { });
    }

    [Show("clothes-change")]
    static void OpenChange()
    {
        Open();
        GameUI.I.Stacker.Open<UIClothesChangeMewkinDialog>(UIClothesChangeMewkinDialog.AssetPath, new UIClothesChangeMewkinDialog.Param
        {
            Copy = Worn, enableFader = true,
        });
    }

    [Show("mewkin-choice")]
    static void OpenChoice()
    {
        Open();
        GameUI.I.Stacker.Open<UISelectMewkin>(
            UISelectMewkin.AssetPath, new UISelectMewkin.Param { CurrentUserCharaIds = [First.UserCharaId] });
    }

    /// <summary>Who would like to live here.</summary>
    [Show("mewkin-shop")]
    static void OpenShop()
    {
        // Calls HudShows.Open directly, so the wardrobe of this class's own Open isn't there; only
        // Invite changes the records.
        HudShows.Open(static () => SampleIsland.Invite(new Server.GameTables()));
        EnterShop();
    }

    /// <summary>
    /// Needs an island that is already open. The level and the goods are saved and the keeper
    /// awaited before the shop is opened, and the method returns when the shop is ready for
    /// touches.
    /// </summary>
    public static void EnterShop()
    {
        ServerDataManager.I.User!.MaxAreaLevel = 6;
        // The function passed in gives 0 for every input, so it brings no chance into the goods.
        // The day comes from the current UTC time.
        ServerDataManager.I.UserShopItemPackages.Save(
            Server.Shop.Shelves(new Server.GameTables(), static _ => 0, areaId: 0, Server.GameClock.DayOf(DateTime.UtcNow)));
        SampleIsland.AwaitKeeper(NPCID.SHOP_KEEPER_ID);
        UIOpen.OpenMewkinShopUI();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMewkinShopTop, IsProcessing: false });
    }

    /// <summary>One of them, in every coat.</summary>
    [Show("mewkin-shop-coats")]
    static void OpenShopCoats()
    {
        OpenShop();
        // Takes the last cell that is visible and not locked; Last throws if there is none.
        World.Current.FindAll<UIMewkinShopTopCell>().Last(
            static cell => cell is { Owner.Active: true, lockRoot.Active: false }).OnPushCell();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMewkinShopSelect, IsProcessing: false });
        // Picks the visible cell before the last: of A, B, C and D it pushes C. At least two cells
        // must be visible.
        World.Current.FindAll<UIMewkinShopSelectCell>().Where(static cell => cell.Owner.Active).Reverse().ElementAt(1).OnPush();
    }

    /// <summary>Seen closely, before it is paid.</summary>
    [Show("mewkin-shop-look")]
    static void OpenShopNotice()
    {
        OpenShopCoats();
        GameUI.I.Stacker.Get<UIMewkinShopSelect>()!.OnPushBuy();
    }

    /// <summary>Somebody new has been called from the shop.</summary>
    [Show("mewkin-joined")]
    static void Join()
    {
        PictureShows.OpenWithCharacters();
        // Newcomers are adopted only after the records have been opened, and there must be at
        // least four for the index below.
        var newcomers = CharactersShow.AdoptAll(ServerDataManager.I, isNewcomers: true);
        CommonUI.I.Stacker.Open<UIMewkinShopDirector>(
            UIMewkinShopDirector.AssetPath, new UIMewkinShopDirector.Param { Mewkin = newcomers[3] });
    }

    /// <summary>Twenty friends who can be called from the shop.</summary>
    [Show("new-friends")]
    static void ShowFriends() => Line(static friend => friend);

    /// <summary>What they wear, on somebody who wears it all with patience.</summary>
    [Show("new-costumes")]
    static void ShowCostumes() => Line(static friend => new UserChara
    {
        UserCharaId = friend.UserCharaId, CharaId = 1000, Chara = ServerDataManager.I.Chara.Get(1000), SkinId = 1,
        Name = ServerDataManager.I.CharaModel.Get(friend.CharaModelSet.BodyModelId)!.Name, CharaModelSet = friend.CharaModelSet,
    });

    /// <summary>
    /// Shows all newcomers on the picture shelf after choose has turned each into the one to be
    /// shown. ShowFriends leaves them as they are, while ShowCostumes puts each one's clothes on
    /// character 1000 and takes the name from the body model. The choice runs after
    /// OpenWithCharacters, because it reads the server data.
    /// </summary>
    static void Line(Func<UserChara, UserChara> choose)
    {
        PictureShows.OpenWithCharacters();
        PictureShows.FillShelf([.. CharactersShow.AdoptAll(ServerDataManager.I, isNewcomers: true).Select(choose)]);
    }
}
