/*
 * Opens the dialogs about things the player lacks, looks at or is given, filled with fixed ids and
 * counts. A show first brings up the sample player, or in one case the HUD with filled tables,
 * then saves the extra rows it wants into SamplePlayer.Data, and opens its dialog last. The order
 * matters, because many params carry only an id or are themselves built from those tables. Open,
 * OpenDetail and OpenRewards hold this sequence for the shows that need nothing special.
 */
using Mewkin2.Net;
using Server;

namespace App.Shows;

/// <summary>The dialogs around the player's things.</summary>
static class ItemDialogShows
{
    static readonly string Plain = UIItemLackDialog.AssetPath, Hint = UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Full);

    /// <summary>
    /// Starts the player anew and opens the dialog at once, so a show that has to save rows in
    /// between calls the two steps itself, as LackMaterials does.
    /// </summary>
    static void Open<T>(string path, UIItemLackDialog.Param param) where T : UIItemLackDialog
    {
        SamplePlayer.Open();
        GameUI.I.Stacker.Open<T>(path, param);
    }

    [Show("lack-item")]
    static void LackItem() => Open<UIItemLackDialog>(Plain, new() { ItemId = 10100005, NeedCount = 3 });

    [Show("lack-coins")]
    static void LackCoins()
        => Open<UIItemLackDialog>(Plain, new() { ItemCategory = ItemCategory.Coin, NeedCount = 1_234_567, ItemAmount = 500 });

    [Show("lack-materials")]
    static void LackMaterials()
    {
        SamplePlayer.Open();
        // The recipe with the longest list of materials, to fill the dialog as far as the tables
        // allow. MaxBy gives null for an empty table, so there has to be at least one recipe.
        var recipe = SamplePlayer.Data.Recipe.GetAllByList().MaxBy(static recipe => recipe.MaterialIds.Length)!;
        // One row for each material, with the id set and no amount.
        SamplePlayer.Data.UserItem.Save([.. recipe.MaterialIds.Select(static id => new UserItem { ItemId = id })]);
        GameUI.I.Stacker.Open<UIItemLackDialog>(Plain, new UIItemLackDialog.Param
        {
            Type = UIItemLackDialog.Type.NotEnoghMaterial,
            ItemId = recipe.CreateItemId,
        });
    }

    [Show("lack-token")]
    static void LackToken() => Open<UIItemLackDialog>(Plain, new() { ItemCategory = ItemCategory.Token, ItemId = 1, NeedCount = 20 });

    [Show("lack-mewkin")]
    static void LackMewkin()
    {
        // The tables are filled in a callback handed to HudShows.Open, where the other shows call
        // SamplePlayer.Open.
        HudShows.Open(static () => SamplePlayer.FillTables(new GameTables()));
        GameUI.I.Stacker.Open<UIItemLackDialog>(Plain, new UIItemLackDialog.Param { ItemCategory = ItemCategory.Chara, NeedCount = 1 });
    }

    [Show("lack-hint")]
    static void LackHint() => Open<UIItemLackDialogHint>(Hint, new() { ItemId = 10100005, NeedCount = 3 });

    [Show("lack-ruby")]
    static void LackRuby() => Open<UIItemLackDialogHint>(Hint, new() { ItemCategory = ItemCategory.AnyStarRuby, NeedCount = 300 });

    [Show("item-detail")]
    static void ItemDetail() => OpenDetail(10100005);

    [Show("item-detail-material")]
    static void MaterialDetail() => OpenDetail(10100001);

    /// <summary>Some of its fish lie in the bag, one was never caught.</summary>
    [Show("item-detail-lure")]
    static void LureDetail()
    {
        const int lure = 10100201;
        SamplePlayer.Open();
        var tables = new GameTables().Fixed;
        // Lures and their rewards go in first, because the list of caught fish below is read back
        // out of SamplePlayer.Data.
        SamplePlayer.Data.Lure.Save(tables.Lure);
        SamplePlayer.Data.LureReward.Save(tables.LureReward);
        SamplePlayer.Data.UserLure.Save([
            new UserLure
            {
                // Skip(1) leaves out the first fish of this lure, which makes it the one never
                // caught. Secret ones are counted in.
                LureId = lure,
                ObtainedLureRewardIds = [.. SamplePlayer.Data.LureReward.GetAllByLureId(lure, includeSecret: true).Skip(1)
                    .Select(static fish => fish.LureRewardId)],
            },
        ]);
        ShowDetail(lure);
    }

    static void OpenDetail(int itemId)
    {
        SamplePlayer.Open();
        ShowDetail(itemId);
    }

    /// <summary>
    /// Expects a player who is already open, and an id that the item table knows.
    /// </summary>
    static void ShowDetail(int itemId)
        => GameUI.I.Stacker.Open<UIItemDetailDialog>(
            UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(SamplePlayer.Data.Item.Get(itemId)!));

    [Show("ruby-question")]
    static void RubyQuestion()
    {
        SamplePlayer.Open();
        CommonUI.I.OpenUseGoldConfirmDialog(
            150, isPaidOnly: false, "とくべつな おばけかぼちゃパイの つめあわせ", startAt: SamplePlayer.Data.Time.Now,
            endAt: SamplePlayer.Data.Time.Now.AddDays(7));
    }

    [Show("rewards")]
    static void FewRewards() => OpenRewards(6);

    [Show("rewards-two")]
    static void TwoRewards() => OpenRewards(2);

    /// <summary>More than the frame has places.</summary>
    [Show("rewards-many")]
    static void ManyRewards() => OpenRewards(26);

    /// <summary>
    /// The count includes the coins, which come first: 6 means one coin reward and five items, in
    /// amounts of 3, 6, 9, 12 and 15. It must be at least 1, as Range throws on a negative length.
    /// The index wraps round, so the count may exceed the item table, but the table needs four
    /// items for items[3]. Flags for rare rewards fall on places 2, 7, 12 and so on, counted from
    /// 0, so a show of two has none.
    /// </summary>
    static void OpenRewards(int count)
    {
        SamplePlayer.Open();
        var items = SamplePlayer.Data.Item.GetAll();
        CommonUI.I.Stacker.Open<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, new UITreasureBoxRewardDialog.Param
        {
            rewards =
            [
                new Reward(ItemCategory.Coin, 0, 12_000),
                .. Enumerable.Range(1, count - 1).Select(i => new Reward(ItemCategory.Item, items[i % items.Length].ItemId, i * 3)),
            ],
            isRareRewards = [.. Enumerable.Range(0, count).Select(static i => i % 5 == 2)],
            newRewardIdSet = [items[3].ItemId],
            enableFader = true,
        });
    }
}
