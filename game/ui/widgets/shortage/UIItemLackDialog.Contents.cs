/*
 * Fills the body of the shortage dialog for the kind of thing in param.ItemCategory. ShowContent
 * hides the pictures, then one method per kind switches on its picture and its ways and returns
 * the sentence for bodyLabel. OnOpen must have stored param and bound the buttons before, since
 * these methods only make parts visible.
 */
using Mewkin2.Net;
using Multilingual;
using static Multilingual.TextIdFacilityAndExpedition;
using static Multilingual.TextIdGame;

namespace Mewkin2;

/// <summary>What the dialog shows and says of each kind of thing.</summary>
public partial class UIItemLackDialog
{
    void ShowContent()
    {
        rewardThumbnail?.Owner.SetActive(false);
        mewkinRootObj.SetActiveCheck(false);
        foreach (var thumbnail in itemThumbnails)
            thumbnail.Owner.SetActive(false);
        // The arms do more than make text: they also activate the parts that belong to the kind.
        // An unlisted kind gets an empty body and no way.
        bodyLabel.Text = param.ItemCategory switch
        {
            ItemCategory.Chara => ShowMewkin(),
            ItemCategory.Item => ShowItem(),
            ItemCategory.Coin => ShowCoins(),
            ItemCategory.StarRuby or ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => ShowRubies(),
            ItemCategory.Token => ShowToken(),
            _ => "",
        };
    }

    string ShowItem()
    {
        Show(PuzzleGroup);
        // MoveArea, FixedFacility and a Normal item that is not on sale match no case and go
        // straight to the common ending, without the shop button.
        switch (param.Type)
        {
            case Type.NotEnoghMaterial:
                ShowMaterials();
                return Text(AssignAlertDialog_Material_Coution);
            case Type.NotEnoughToken:
                return "";
            case Type.CropMaterial:
                ShowItems(param.ItemId);
                ShowOkOnly();
                return Text(AssignAlertDialog_FarmMaterial_Coution, param.Item?.Name);
            case Type.Normal when ItemSources.IsOnSale(ShopItemCategory.Material, param.ItemId):
                Show(shopButton?.Owner);
                break;
        }
        ShowItems(param.ItemId);
        return Text(Dialog_Lack_Item_Body, param.Item?.Name);
    }

    void ShowMaterials()
    {
        ShowItems([.. MaterialCheck.GetMissing(param.ItemId).Select(static material => material.ItemId)]);
        // UIItemLackDialogHint puts the way it found into ButtonType before this runs, so the
        // close button gives way to OK only if it found none.
        if (param.ButtonType == ButtonType.None)
            ShowOkOnly();
    }

    void ShowItems(params int[] ids)
    {
        // Zip ends with the shorter side: of five ids three thumbnails show the first three, and
        // with one id the other two stay hidden.
        foreach (var (thumbnail, id) in itemThumbnails.Zip(ids))
        {
            thumbnail.Owner.SetActive(true);
            thumbnail.SetIconByItemID(id);
        }
    }

    void ShowOkOnly()
    {
        Show(okButton?.Owner);
        closeButton?.Owner.SetActive(false);
    }

    string ShowCoins()
    {
        // With NeedCount 500 an ItemAmount of 120 gives 380 missing; an ItemAmount of 0 falls back
        // to the player's coins, so 200 of them give 300.
        var held = param.ItemAmount >= 1 ? param.ItemAmount : Data.User?.Coin ?? 0;
        ShowReward(held);
        Show(PuzzleGroup);
        Show(storeButton?.Owner);
        return Text(Dialog_Lack_Common_Body, Text(TextIdCommon.CoinName), Utility.FormatNumber(param.NeedCount - held));
    }

    string ShowRubies()
    {
        var held = param.ButtonType == ButtonType.PaidRuby ? Data.UserGold?.PaidGold ?? 0 : Data.UserGold?.Sum ?? 0;
        ShowReward(held);
        return Text(Dialog_RubyLackExplanation_Body, param.NeedCount - held);
    }

    string ShowToken()
    {
        var held = Data.UserToken.GetSum(param.ItemId);
        ShowReward(held);
        Show(PuzzleGroup);
        Show(buyTokenButton?.Owner);
        var missing = param.NeedCount - held;
        // Needing 10 and holding 4 names 6 as missing. Holding 10 or more would make that zero or
        // negative, so another text is used.
        return missing > 0 ? Text(Dialog_TokenLackExplanation_Body, missing) : Text(Dialog_Lack_Item_Token_Add);
    }

    string ShowMewkin()
    {
        Show(mewkinRootObj);
        // The picture is of the first Mewkin the player has, not of param.ItemId.
        if (Data.Chara.GetAll().FirstOrDefault() is { } somebody)
            mewkinThumbnail?.Setup(UIMewkinManekin.Param.Of(somebody.CharaId));
        Show(shopButton?.Owner);
        return Text(AssignAlertDialog_MewkinNeed_Hint);
    }

    void ShowReward(int held)
    {
        if (rewardThumbnail is null)
            return;
        Show(rewardThumbnail.Owner);
        rewardThumbnail.Setup(new Reward(param.ItemCategory, param.ItemId, held));
        // What counts here may be less than all that the player has.
        rewardThumbnail.itemAmount?.UpdateData(held, param.NeedCount, 0f);
    }

    /// <summary>The button with its badges.</summary>
    protected SceneObject? PuzzleGroup => puzzleButton?.Transform.Parent?.Owner;

    static void Show(SceneObject? part) => part.SetActiveCheck(true);
}
