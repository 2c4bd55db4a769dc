using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The earth of one plot.</summary>
public sealed class FacilityProductionCell : FacilityProductionCellBase
{
    /// <summary>Shown while something grows: damp earth.</summary>
    public SceneObject? dampEarth;

    /// <summary>For crops that want to stand in water.</summary>
    public SceneObject? landWaterObj;

    PlantGroup plantGroup = null!;

    public FacilityGrid OwnerGrid { get; private set; } = null!;

    public override bool IsWaiting => plantGroup.IsEmpty;
    public override bool IsGrowth => plantGroup.IsGrowth;
    public override bool IsHervest => plantGroup.IsHervest;

    /// <inheritdoc cref="PlantGroup.TemplateId"/>
    public int TemplateId => plantGroup.TemplateId;

    /// <summary>Since it was sown, in seconds.</summary>
    internal long Elapsed => ServerDataManager.I.Time.CurrentUnixTime - startTime;

    protected override void OnCreate()
    {
        plantGroup = new PlantGroup(this);
        dampEarth.SetActiveCheck(false);
    }

    public void SetFacilityGrid(FacilityGrid grid) => OwnerGrid = grid;

    public override bool IsUnder(Vector2 finger)
        => CameraManager.I.Main.ScreenPointToRay(finger).Meet(Transform.Position, Vector3.UnitY) is { } ground && OwnerGrid.Covers(ground);

    public void UpdatePositionId() => UserAreaPositionId = OwnerGrid.PositionInfo?.UserAreaPositionId ?? "";

    /// <param name="recipeId">What grows.</param>
    /// <param name="templateId">How it looks.</param>
    /// <param name="template">Its stages.</param>
    /// <param name="useTime">Seconds until it is ripe.</param>
    /// <param name="startedAt">By the server's clock.</param>
    public void StartGrowth(int recipeId, int templateId, Template template, int useTime, long startedAt)
    {
        (this.recipeId, startTime) = (recipeId, startedAt);
        dampEarth.SetActiveCheck(true);
        plantGroup.StartGrowth(templateId, template, useTime);
    }

    /// <summary>Once a frame. Nothing grows under the player's hands.</summary>
    public void Tick()
    {
        if (!OwnerGrid.IsEditMode && !IsCollecting)
            plantGroup.Update();
    }

    /// <summary>The player can have it.</summary>
    internal void OnRipe()
    {
        dampEarth.SetActiveCheck(false);
        if (owner.IsAlive())
        {
            owner.UpdateReceivableItemCount();
            ((FacilityProductionControl)owner).TellReady();
        }
    }

    /// <summary>The player has it: it flies off, and the earth is free as soon as it is gone.</summary>
    public async Task OnCollect()
    {
        if (!IsHervest)
            return;
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        SoundEffects.Play(SE_ID.Falm_Collect);
        DropCollectItem();
        await plantGroup.Collect(DestroyToken);
        ResetPlant();
    }

    void DropCollectItem()
    {
        if (Creation is not { } creation || GameUI.GetInstance()?.Top.OrNull()?.ItemInventory is not { } baskets)
            return;
        var place = Transform.Position + new Vector3(0, 0.5f, 0);
        foreach (var itemId in creation.ItemDic.Keys)
            ServerDataManager.I.Item.Get(itemId).LoadIconOrNone(cache: true)
                .HandTo(icon => baskets.ShowItem(ItemCategory.Item, place, icon));
        if (creation.Exp >= 1)
            baskets.ShowExp(new UIItemInventory.ShowExpParam(place, 1), DestroyToken).Forget();
    }

    public void ResetPlant()
    {
        ResetCreationData();
        plantGroup.ResetGrowth();
        dampEarth.SetActiveCheck(false);
    }

    public void SetActiveHervestEffect(bool isOn) => plantGroup.SetActiveHervestEffect(isOn);

    public override void UpdateVanish(float value)
    {
        base.UpdateVanish(value);
        SetActiveHervestEffect(value > 0f);
    }

    protected override void OnDestroy() => plantGroup?.Release();
}
