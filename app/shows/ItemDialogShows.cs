using Engine;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>The dialogs around the player's things.</summary>
static class ItemDialogShows
{
    static readonly string Plain = UIItemLackDialog.AssetPath, Hint = UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Full);

    static void Open<T>(string path, UIItemLackDialog.Param param) where T : UIItemLackDialog
    {
        SamplePlayer.Open();
        GameUI.I.Stacker.Open<T>(path, param);
    }

    [Show("lack-item")]
    static void LackItem() => Open<UIItemLackDialog>(Plain, new() { ItemId = 10100005, NeedCount = 3 });

    [Show("lack-coins")]
    static void LackCoins() => Open<UIItemLackDialog>(Plain, new() { ItemCategory = ItemCategory.Coin, NeedCount = 1_234_567, ItemAmount = 500 });

    [Show("lack-materials")]
    static void LackMaterials()
    {
        SamplePlayer.Open();
        var recipe = SamplePlayer.Data.Recipe.GetAllByList().MaxBy(static recipe => recipe.MaterialIds.Length)!;
        SamplePlayer.Data.UserItem.Save([.. recipe.MaterialIds.Select(static id => new UserItem { ItemId = id })]);
        GameUI.I.Stacker.Open<UIItemLackDialog>(Plain, new UIItemLackDialog.Param { Type = UIItemLackDialog.Type.NotEnoghMaterial, ItemId = recipe.CreateItemId });
    }

    [Show("lack-token")]
    static void LackToken() => Open<UIItemLackDialog>(Plain, new() { ItemCategory = ItemCategory.Token, ItemId = 1, NeedCount = 20 });

    [Show("lack-hint")]
    static void LackHint() => Open<UIItemLackDialogHint>(Hint, new() { ItemId = 10100005, NeedCount = 3 });

    [Show("lack-ruby")]
    static void LackRuby() => Open<UIItemLackDialogHint>(Hint, new() { ItemCategory = ItemCategory.AnyStarRuby, NeedCount = 300 });
}
