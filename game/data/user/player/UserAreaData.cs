/*
 * Keeps the player's area records and reads coins, level and experience from the one that
 * PlayerArea.Id points at. Records are keyed by UserAreaId, so lookups by area scan the list. Each
 * save compares the level with the last one seen for that area, then refreshes the field's area
 * ids and the coin display.
 */
using Mewkin2.Net;

namespace Mewkin2;

public class UserAreaData : ServerDataModel<UserArea, string>
{
    readonly Dictionary<int, int> prevLevelDict = [];

    /// <summary>An area that was seen before has another level now.</summary>
    public event Action? OnChangeUserLevel;

    public int Level => Current.Level;
    public int Exp => Current.Exp;
    public int NextExp => Current.NextExp;
    public int Coin => Current.Coin;

    /// <summary>
    /// Throws without a record, whereas User.Coin and its like give 0; callers that may come early
    /// use GetByAreaId.
    /// </summary>
    UserArea Current => GetByAreaId(PlayerArea.Id)
        ?? throw new KeyNotFoundException($"The player's current area {PlayerArea.Id} has no record.");

    public UserArea? GetByAreaId(int areaId)
    {
        // Screens ask every frame for coins and level: no closure here.
        for (var index = 0; index < Count; index++)
            if (this[index].AreaId == areaId)
                return this[index];
        return null;
    }

    public bool TryGetByAreaId(int areaId, [NotNullWhen(true)] out UserArea? area) => (area = GetByAreaId(areaId)) is not null;

    public void RemoveArea(int areaId)
    {
        if (TryGetByAreaId(areaId, out var area))
            Remove(area.UserAreaId, single: true);
    }

    protected override void OnSaveItem(UserArea area)
    {
        var isKnown = prevLevelDict.TryGetValue(area.AreaId, out var previousLevel);
        // Stored before the event, so that a save made by a listener compares with the new level.
        // An area's first save only fills the entry and raises nothing.
        prevLevelDict[area.AreaId] = area.Level;
        if (isKnown && previousLevel != area.Level)
            OnChangeUserLevel?.Invoke();
        ServiceLocator<IFieldAreas>.Instance?.ReloadAreaIds();
        ServiceLocator<IGameHud>.Instance?.UpdateCoinNum(isAnimation: false, duration: 1);
    }
}
