using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The screen of fields and barns: the player takes seeds or feed from a tray and drops them where they belong.</summary>
public sealed class UIAssign_Grid : UITrayScreen
{
    public const string AssetPath = "UI/Assign/Assign_Grid";
    const string PalletInfoTypeKeyFormat_AnimalFarm = "PalletInfoType_AnimalFarm_{0}",
        PalletInfoTypeKeyFormat_Farmland = "PalletInfoType_Farmland_{0}";
    const int CompensationDelayFrames = 3;

    bool isDoNotItem;

    protected override string CreatePalletInfoTypeKey() => target is GridManager
        ? string.Format(PalletInfoTypeKeyFormat_Farmland, Facility.FacilityId)
        : string.Format(
            PalletInfoTypeKeyFormat_AnimalFarm,
            ServerDataManager.I.FacilityAnimal.GetAll().FirstOrDefault(animal => animal.FacilityId == Facility.FacilityId)?.Type ?? 0);

    protected override UIProductionPallet.InfoType[] InfoTypes
        => [UIProductionPallet.InfoType.None, UIProductionPallet.InfoType.Name, UIProductionPallet.InfoType.UseTime];

    /// <summary>A higher tray leaves less room above it.</summary>
    public override Vector2 BaseOffset => baseOffset * (uiProductionPallet!.palletItems.Length / (float)pallets[0].palletItems.Length);

    protected override int CardCount => Facility.UnlockRecipeIds?.Length ?? 0;
    protected override bool IsHeldBack => isDoNotItem;
    protected override void SetupPallet(UIProductionPallet pallet) => pallet.Setup(Farm, this);

    protected override IEnumerator? OnOpenImpl()
    {
        Facility.UpdateUserRecipesCache();
        base.OnOpenImpl();
        // What the player came for may be ready, and whoever made it is free again.
        if (target is AnimalFarm)
            Farm.CollectCreationAll();
        CheckEnoughWorkerMewkin();
        if (target is GridManager field && field.FindUsedUp() is { Length: > 0 } missing)
            CompensateSeedlings(missing).Forget();
        else
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(
                target is GridManager ? FeatureTutorialType.Farmland : FeatureTutorialType.AnimalFarm);
        return null;
    }

    /// <summary>Whoever has used up the last seed of a kind gets a new one.</summary>
    async Task CompensateSeedlings(int[] itemIds)
    {
        isDoNotItem = true;
        for (var i = 0; i < CompensationDelayFrames; i++)
            await Wait.NextFrame(DestroyToken);
        var names = string.Join("、", itemIds.Select(static id => ServerDataManager.I.Item.Get(id)?.Name));
        var text = Text(TextIdFacilityAndExpedition.Compensate_Seedling, names);
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdCommon.CommonDialogTitle), text);
        try
        {
            foreach (var itemId in itemIds)
                await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                    new ItemGrantUseUpApi { Param = { ItemId = itemId } }, isSheild: true);
        }
        finally
        {
            isDoNotItem = false;
            if (this.IsAlive())
            {
                SetupPallet(uiProductionPallet!);
                OnShow();
            }
        }
    }

    protected override bool HasWorkers()
    {
        CallWorkersBack();
        if (Facility.IsFullSlot)
            return true;
        OpenAlertDialog(
            IsWorkingEnableByAssignMewkin() ? UIAssignAlertDialog.Type.MewkinAssign : UIAssignAlertDialog.Type.MewkinNeed,
            ResetPallet);
        return false;
    }

    /// <summary>Animals don't get the last seed of a crop that grows nowhere.</summary>
    protected override bool CanSpare(Recipe recipe)
    {
        if (target is GridManager || recipe.RecipeMaterial is not [var feed, ..]
            || ServerDataManager.I.UserItem.Get(feed.ItemId)?.UsableAmount > feed.UseCount || UIRecipeMaterialList.IsGrowing(feed.ItemId))
            return true;
        OpenAlertDialog(UIItemLackDialog.Type.CropMaterial, feed.ItemId, onClose: () => OnEscape(null));
        return false;
    }

    protected override bool IsAtWork(Vector2 position)
    {
        var sight = CameraManager.I.Main.ScreenPointToRay(position);
        IEnumerable<ObjectBase> grounds = target is GridManager field ? field.Grids : [target];
        return grounds.Any(ground => ground.GetFullBounds().IsMetBy(sight, CameraManager.Laycast3DLength));
    }

    public override void TellShortage(Recipe recipe) => Close(null);

    protected override void UpdateWarning()
        => uiWarningInfo.Setup(new UIAssignWarningInfo.Param { Mewkin_RemainNeedAmount = Facility.GetEmptySlotCount() });
}
