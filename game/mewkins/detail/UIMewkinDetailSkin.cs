/*
 * Lets a coat be tried on before it is paid for, by keeping two ids: the coat the Mewkin has and
 * the one picked in the list. Setup makes both equal and hands OnPushCell to the list. From then
 * on a pick goes through ReloadModel to the screen, while UpdateCosts works out the price, the
 * button and the coin counter. Applying asks the server, and only a request that succeeds moves
 * the first id up to the second. Both ways out pass through GivesUpCoat, which asks the player
 * only while the ids differ.
 */
using Engine.UI;
using Mewkin2.Net;
using static Multilingual.TextIdMewkinDetailUI;

namespace Mewkin2;

/// <summary>Other coats, for coins. Clothes can be laid aside to see them better.</summary>
public sealed class UIMewkinDetailSkin : UIMewkinDetailPage
{
    const float CoinDuration = 1f;

    public UIMewkinDetailSkinList skinList = null!;
    public Button buttonClothesRemove = null!;
    public Button buttonWearClothes = null!;
    public Button buttonApply = null!;
    public UICurrencyIcon currencyIcon = null!;
    public Label costsText = null!;

    int originalSkinId, selectedSkinId;
    /// <summary>
    /// Concerns the preview alone: ReloadModel then dresses the Mewkin in an empty set, and nothing
    /// about it is sent to the server.
    /// </summary>
    bool isRemoveClothes;

    static UIGameTopHeader Header => GameUI.I.Top.Header;

    /// <summary>Nothing to lay aside.</summary>
    bool IsBare => Array.TrueForAll(
        [CharaModelType.Body, CharaModelType.Head, CharaModelType.FaceAccessory],
        part => GetWearModelIdByGenreId(part) == CharaModel.GetDefaultModelId(part));

    public override Task Setup()
    {
        Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        currencyIcon.ChangeIcon(ItemCategory.Coin);
        isRemoveClothes = false;
        originalSkinId = selectedSkinId = screen.UserChara.SkinId;
        skinList.UpdateSkinList(selectedSkinId, OnPushCell);
        UpdateCosts();
        CheckClothesRemoveButtonEnabled();
        return ChangeTransition(AnimIndex_Show);
    }

    void OnPushCell(int skinId)
    {
        if (skinId == selectedSkinId)
            return;
        selectedSkinId = skinId;
        UpdateCosts();
        skinList.UpdateSelected(skinId);
        ReloadModel();
    }

    void UpdateCosts()
    {
        // A coat without an entry in CharaSkin counts as costing 0.
        var price = ServerDataManager.I.CharaSkin.Get(selectedSkinId)?.ChangeCostCoin ?? 0;
        UpdateCostsText(price);
        CheckApplyButtonEnabled(price);
    }

    void UpdateCostsText(int price) => costsText.Text = Utility.FormatNumber(price);

    /// <summary>The counter tells the player what is short, and no longer does when it isn't.</summary>
    void CheckApplyButtonEnabled(int price)
    {
        // With 300 coins, a coat for 500 leaves the button off and hands the counter 500 with a
        // badge. Picking the original coat again hands it 0 and no badge, whatever that coat
        // costs.
        var isOther = selectedSkinId != originalSkinId;
        buttonApply.Interactable = isOther && ServerDataManager.I.User!.Coin >= price;
        Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, isOther ? price : 0, isShowBadge: isOther);
    }

    void ReloadModel() => screen.Dress(isRemoveClothes ? new CharaModelSet() : screen.UserChara.CharaModelSet, selectedSkinId).Forget();

    void CheckClothesRemoveButtonEnabled()
    {
        // Exactly one of the two buttons shows. Dressed gives the remove button, laid aside gives
        // the wear button, and a bare Mewkin gets the wear button too, but greyed, as there is
        // nothing to put back on.
        var isBare = IsBare;
        buttonClothesRemove.Owner.SetActive(!isBare && !isRemoveClothes);
        buttonWearClothes.Owner.SetActive(isBare || isRemoveClothes);
        buttonWearClothes.Interactable = !isBare;
    }

    public void OnClickClothesRemove() => ShowClothes(false);
    public void OnClickWearClothes() => ShowClothes(true);

    void ShowClothes(bool isOn)
    {
        isRemoveClothes = !isOn;
        CheckClothesRemoveButtonEnabled();
        ReloadModel();
    }

    public void OnClickApply() => RequestCharaChangeSkinApi().Forget();

    async Task RequestCharaChangeSkinApi()
    {
        // Off while the answer is awaited, so that a second tap can't send the request again.
        buttonApply.Interactable = false;
        try
        {
            var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new CharaChangeSkinApi { Param = { UserCharaId = screen.UserChara.UserCharaId, CharaSkinId = selectedSkinId } },
                isSheild: true);
            // Reached only when the request hasn't thrown. The ids are now equal, so the
            // UpdateCosts below leaves the button off; after a failure they still differ, and the
            // player can try again.
            originalSkinId = selectedSkinId;
            FieldClothes.Update(response.UserStorage?.UserChara);
            SoundEffects.Play(SE_ID.Change_Model_SE_ID);
            skinList.ReloadData(originalSkinId);
            Header.UpdateCoinNum(isAnimation: true, CoinDuration);
        }
        finally
        {
            // The page may be gone by the time the answer comes.
            if (this.IsAlive())
                UpdateCosts();
        }
    }

    public override void OnClickReturn() => ReturnToClothes().Forget();

    public override void OnClickMeet() => Meet().Forget();

    async Task Meet()
    {
        if (await GivesUpCoat(MewkinDetailSkinAlert_ToMeet, Text(MewkinDetailClthesAlert_ToMeet_Button)))
            await screen.GoToSee();
    }

    /// <summary>The one that was tried on and not bought.</summary>
    async Task<bool> GivesUpCoat(Multilingual.TextIdMewkinDetailUI question, string yes)
        => selectedSkinId == originalSkinId
            || await CommonUI.I.OpenDialogAsync(
                UIDialog.Type.YesNoNegative, UIMewkinDetail.DialogTitle, Text(question), yes,
                token: DestroyToken) == UIDialog.Result.YES;

    async Task ReturnToClothes()
    {
        if (!await GivesUpCoat(MewkinDetailSkinAlert, UIMewkinDetail.ReturnLabel))
            return;
        // Held to the end of the method, so it covers both the transition and the setting up of
        // the clothes page.
        using var hold = CommonUI.KeepTouchesOff();
        (selectedSkinId, isRemoveClothes) = (originalSkinId, false);
        // Relies on the two fields reset just above: it reads them to put the old coat and the
        // clothes back.
        ReloadModel();
        Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);
        Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        await ChangeTransition(AnimIndex_Hide);
        await screen.SetupClothes();
    }
}
