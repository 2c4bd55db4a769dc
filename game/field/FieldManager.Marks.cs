namespace Mewkin2;

// Where the player has been, and what is new to them.
public sealed partial class FieldManager
{
    // How long something counts as new, in minutes.
    [Saved] double movedDecoMinute = 5;
    [Saved] double newDecoMinute = 10;
    [Saved] double newFacilityMinute = 10;

    readonly Dictionary<int, IWastelandData[]> saveWastelandInfos = [];
    int[] arrivedAreaIds = [];

    /// <summary>The area that was just opened; 0 for none.</summary>
    public int NewOpenAreaId { get; private set; }

    /// <summary>The area whose missions were just finished; 0 for none.</summary>
    public int ClearAreaId { get; private set; }

    public void SetNewOpenAreaID(int areaId) => NewOpenAreaId = areaId;
    public bool IsNewOpenArea(int areaId) => areaId != 0 && areaId == NewOpenAreaId;
    public void ResetNewOpenAreaId() => NewOpenAreaId = 0;
    public void SetClearAreaID(int areaId) => ClearAreaId = areaId;
    public bool IsClearArea(int areaId) => areaId != 0 && areaId == ClearAreaId;
    public void ResetClearAreaId() => ClearAreaId = 0;

    public void ReloadAreaIds()
    {
        arrivedAreaIds =
        [
            .. ServerDataManager.I.UserArea.GetAllByList().Where(static area => area.Visited).Select(static area => area.AreaId),
        ];
        if (arrivedAreaIds.Length == 0)
            AddArrivedAreaId(DefaultArea);
        ServiceLocator<IGameHud>.Instance?.UpdateLevelCap();
    }

    public void AddArrivedAreaId(int areaId)
    {
        if (IsArrivedArea(areaId))
            return;
        arrivedAreaIds = [.. arrivedAreaIds, areaId];
        ServiceLocator<IGameHud>.Instance?.UpdateLevelCap();
    }

    public bool IsArrivedArea(int areaId) => arrivedAreaIds.Contains(areaId);

    /// <summary>With a new island the player can rise further than before.</summary>
    public static async Task ShowLevelCapOpenDialog()
    {
        const float pause = 2f;
        const UILevelCapDialog.Type type = UILevelCapDialog.Type.Open;
        using var hold = CommonUI.KeepTouchesOff();
        await Wait.Seconds(pause);
        await CommonUI.I.Stacker.Open<UILevelCapDialog>(UILevelCapDialog.AssetPath(type), new UILevelCapDialog.Param { Type = type });
    }

    public void SaveWastelandData(int areaId, Net.AreaTopResponse? top)
    {
        if (top is null)
            return;
        saveWastelandInfos.Remove(areaId);
        IWastelandData[] infos = [.. top.WastelandInfo ?? [], .. top.DismantlingObjects ?? []];
        if (infos.Length > 0)
            saveWastelandInfos[areaId] = infos;
    }

    public IWastelandData[]? GetSavedWastelandInfo(int areaId) => saveWastelandInfos.GetValueOrDefault(areaId);

    public bool IsInMovedDecoMinute(DateTime time) => IsWithin(time, movedDecoMinute);
    public bool IsInNewDecoMinute(DateTime time) => IsWithin(time, newDecoMinute);
    public bool IsInNewFacilityMinute(DateTime time) => IsWithin(time, newFacilityMinute);

    static bool IsWithin(DateTime time, double minutes) => (DateTime.Now - time).TotalMinutes <= minutes;
}
