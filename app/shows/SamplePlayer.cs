/*
 * Sets up a player with items, tokens and money for the interface screens. Open prepares the
 * canvases and the sample island's records, then adds further tables and replaces the user and the
 * gold. OpenWithItems builds on Open and makes up as many kinds of items as asked. All of it is
 * written to the shared ServerDataManager, so later writes decide what the screens show.
 */
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>A player who has some of everything, for the screens that show it.</summary>
static class SamplePlayer
{
    public static ServerDataManager Data => ServerDataManager.I;

    /// <summary>The game's canvases, its tables and the player's things, without a server.</summary>
    public static void Open()
    {
        InterfaceShows.OpenCanvases();
        SaveData.Init();
        // This creates the data manager, so nothing may be saved through Data before it.
        SampleIsland.Open();
        // The island loads only three categories of text; the screens need the rest as well.
        Multilingual.TextHolder.I.Load([.. Enum.GetValues<Multilingual.Category>()]);
        FillTables(new GameTables());
        // Takes the place of the user that the island's set-up wrote.
        Data.User = new User { Id = "MEW-2048-7731", Name = "みけむすび", CurrentAreaId = 101, IsTutorialEnd = true };
        Data.UserGold = new UserGold { PaidGold = 100, FreeGold = 20 };
        // The amounts are uneven on purpose of the formula and stay below 1000: item 3 gets 63,
        // item 12 gets 1008 % 1000 = 8, and item 0 gets none.
        Data.UserItem.Save([
            .. Data.Item.GetAll().Select(static (item, i) => new UserItem { ItemId = item.ItemId, Amount = i * i * 7 % 1000 }),
        ]);
        Data.UserToken.Save([.. Data.Token.GetAll().Select(static token => new UserToken { TokenId = token.TokenId, Amount = 12 })]);
    }

    /// <summary>With so many kinds of items, each of which looks like one of the game's.</summary>
    public static void OpenWithItems(int count)
    {
        Open();
        // Read before the new items are saved, because they borrow picture, name and type from
        // these. The index wraps: with ten known items, number 12 looks like number 2. At least
        // one has to be known.
        var known = Data.Item.GetAll();
        Data.Item.Save([.. Enumerable.Range(0, count).Select(i => new Item
        {
            ItemId = 20_000_000 + i,
            AssetPrefixId = known[i % known.Length].AssetPrefixId,
            Name = $"{known[i % known.Length].Name} {i}ごう",
            ItemType = known[i % known.Length].ItemType,
        })]);
        // The ids repeat those of the items above, so each item has its amount. Amounts run from 0
        // to 998 and then start over.
        Data.UserItem.Save([.. Enumerable.Range(0, count).Select(static i => new UserItem { ItemId = 20_000_000 + i, Amount = i % 999 })]);
    }

    /// <summary>As after the player has seen them all.</summary>
    public static Task LoadItemIcons() => Task.WhenAll(Data.Item.GetAll().Select(static item => item.LoadIconAsync()));

    /// <summary>
    /// Needs the data manager to exist already, as it saves straight into it.
    /// </summary>
    internal static void FillTables(GameTables tables)
    {
        Data.Item.Save(tables.Fixed.Items);
        Data.StoreItem.Save(tables.Fixed.StoreItem);
        Data.CharaModel.Save(tables.Fixed.CharaModel);
        Data.FacilityPlan.Save(tables.Fixed.FacilityPlan);
        Data.Token.Save(tables.Fixed.Token);
        Data.DecoRewardRate.Save(tables.Master.DecoRewardRate);
        Data.FacilityAnimal.Save(tables.Fixed.FacilityAnimal);
        Data.FacilityAnimalType.Save(tables.Fixed.FacilityAnimalType);
        Data.Recipe.Save(tables.Master.Recipe ?? tables.Fixed.Recipe);
        // The passes below point to this piece by its number 1, so the two have to change
        // together.
        Data.PuzzlePiece.Save([new PuzzlePiece { PuzzlePieceId = 1, RewardType = ItemCategory.Item, RewardId = 10100002 }]);
        // One pass for each rarity, with the rarity's value as its id, which keeps the ids apart.
        Data.PuzzlePass.Save([.. Enum.GetValues<PuzzlePassRarity>().Select(static rarity => new PuzzlePass
        {
            PuzzlePassId = (int)rarity, Name = "まるパンの パズル", Rarity = rarity, MainPuzzlePieceId = 1,
            PuzzlePassType = PuzzlePassType.FacilityProduct,
        })]);
    }
}
