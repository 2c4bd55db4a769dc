using Engine.UI;
using Mewkin2.Net;
using static Multilingual.TextIdMewkinDetailUI;

namespace Mewkin2;

/// <summary>Clothes are tried on at once, and are the Mewkin's own when the player says so.</summary>
public sealed class UIMewkinDetailClothes : UIMewkinDetailPage
{
    const string ReactClothesChangeSequence = "ui/mewkindetail/seqg_ui_mewkindetail_clothes_changed";

    static readonly CharaModelType[] parts = [CharaModelType.Body, CharaModelType.Head, CharaModelType.FaceAccessory];

    public UIMewkinDetailClothesList clothesList = null!;
    public Button buttonAllRemove = null!;
    public Button buttonApply = null!;
    public Button buttonMeet = null!;

    /// <summary>What differs from what it wears: another costume, or none.</summary>
    readonly Dictionary<CharaModelType, CostumeCopy?> selectedDict = [];

    /// <summary>The player came for this one, and has agreed that whoever wears it gives it away.</summary>
    CostumeCopy? wished;

    public override Task Setup()
    {
        selectedDict.Clear();
        buttonMeet.Interactable = screen.PlayerMewkin.IsInArea;
        var wish = screen.CurrentParam;
        clothesList.Setup(() => screen.UserChara, OnChangeCloth, wish.userCharaModel, wish.wearAreaId, wish.wearerId);
        wish.userCharaModel = null;
        wished = selectedDict.Values.FirstOrDefault();
        CheckButtonEnabled();
        if (ServiceLocator<ITutorials>.Instance is { IsFeatureTutorial: false } tutorials)
            tutorials.IfNeedPlayFeatureTutorial(FeatureTutorialType.MewkinClothes);
        return ChangeTransition(AnimIndex_Show);
    }

    /// <summary>The player has taken a costume out, or wants to see the Mewkin without one.</summary>
    public void OnChangeCloth(CharaModelType part, CostumeCopy? copy)
    {
        UpdateSelectedDict(part, copy);
        CheckButtonEnabled();
        ReloadModel();
    }

    void UpdateSelectedDict(CharaModelType part, CostumeCopy? copy)
    {
        var model = copy?.Costume.CharaModelId ?? CharaModel.GetDefaultModelId(part);
        if (model == GetWearModelIdByGenreId(part))
            selectedDict.Remove(part);
        else
            selectedDict[part] = copy;
    }

    void ReloadModel()
    {
        var currentModelSet = new CharaModelSet();
        foreach (var part in parts)
            currentModelSet.Wear(part, ModelOf(part));
        screen.Dress(currentModelSet, screen.UserChara.SkinId).Forget();
    }

    int ModelOf(CharaModelType part)
        => selectedDict.TryGetValue(part, out var copy)
            ? copy?.Costume.CharaModelId ?? CharaModel.GetDefaultModelId(part)
            : GetWearModelIdByGenreId(part);

    void CheckButtonEnabled()
    {
        CheckAllRemoveButtonEnabled();
        CheckApplyButtonEnabled();
    }

    void CheckAllRemoveButtonEnabled()
        => buttonAllRemove.Interactable = Array.Exists(parts, part => ModelOf(part) != CharaModel.GetDefaultModelId(part));
    void CheckApplyButtonEnabled() => buttonApply.Interactable = selectedDict.Count > 0;

    public void OnClickAllRemove()
    {
        clothesList.ClearnSelected();
        selectedDict.Clear();
        foreach (var part in parts)
            if (GetWearModelIdByGenreId(part) != CharaModel.GetDefaultModelId(part))
                selectedDict[part] = null;
        CheckButtonEnabled();
        ReloadModel();
    }

    public void OnClickApply() => RequestCharaEquipApi().Forget();

    async Task RequestCharaEquipApi()
    {
        var request = new CharaEquipApi { Param =
        {
            UserCharaId = screen.UserChara.UserCharaId,
            CostumeData = [.. selectedDict.Select(pick => ToCostumeData(pick.Key, pick.Value))],
        } };
        buttonApply.Interactable = false;
        try
        {
            var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(request, isSheild: true);
            selectedDict.Clear();
            FieldClothes.Update(response.UserStorage?.UserChara);
            SoundEffects.Play(SE_ID.Change_Model_SE_ID);
            clothesList.ClearnSelected();
            clothesList.ReloadData();
            React().Forget();
        }
        finally
        {
            if (this.IsAlive())
                CheckButtonEnabled();
        }
    }

    /// <summary>Where no copy hangs in the wardrobe, the very one that the player took is meant.</summary>
    CostumeData ToCostumeData(CharaModelType part, CostumeCopy? copy)
    {
        var worn = copy is not null && (copy == wished || !copy.Costume.HasFreeCostume) ? copy : null;
        return new()
        {
            CostumeType = part,
            CharaModelId = copy?.Costume.CharaModelId ?? 0,
            UnEquipAreaId = worn?.WearingAreaId ?? 0,
            UnEquipUserCharaId = worn?.WearChara?.UserCharaId,
        };
    }

    async Task React()
    {
        var reactionSequences = await ServiceLocator<IContentLoader>.Instance.LoadAsync<SequenceGroup>(ReactClothesChangeSequence);
        if (this.IsAlive())
            screen.React(reactionSequences.GetRandom().Sequence);
    }

    public override void OnClickReturn() => LeaveFor(MewkinDetailClothesAlert, UIMewkinDetail.ReturnLabel, screen.Leave).Forget();
    public void OnClickChangeSkin() => LeaveFor(
        MewkinDetailClthesAlert_ToSkin, Text(MewkinDetailClthesAlert_ToSkin_Button), () => screen.SetupSkin().Forget()).Forget();
    public override void OnClickMeet()
        => LeaveFor(MewkinDetailClthesAlert_ToMeet, Text(MewkinDetailClthesAlert_ToMeet_Button), () => screen.GoToSee().Forget()).Forget();

    /// <summary>What was tried on goes back to the wardrobe, if the player agrees.</summary>
    async Task LeaveFor(Multilingual.TextIdMewkinDetailUI question, string yes, Action go)
    {
        if (selectedDict.Count > 0)
        {
            if (await CommonUI.I.OpenDialogAsync(
                UIDialog.Type.YesNoNegative, UIMewkinDetail.DialogTitle, Text(question), yes,
                token: DestroyToken) != UIDialog.Result.YES)
                return;
            selectedDict.Clear();
            ReloadModel();
        }
        go();
    }
}
