using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

// What the screen that rearranges many things tells them all.
public sealed partial class AreaControl
{
    /// <summary>What overgrows the island is neither moved nor put away: fingers reach what lies behind it.</summary>
    public void OnStartMultipleEditMode()
    {
        TellAll(static o => o.OnChangeMultipleEditModeType(EditModeType.Remodeling), static park => park.OnStartMultipleEditMode());
        TapEnableWasteland(false);
    }

    public void OnEndMultipleEditMode()
    {
        TellAll(static o => o.OnChangeMultipleEditModeType(EditModeType.None), static park => park.OnEndMultipleEditMode());
        TapEnableWasteland(true);
    }

    public void OnChangeMultipleEditModeType(EditModeType type)
        => TellAll(o => o.OnChangeMultipleEditModeType(type), park => park.OnChangeMultipleEditModeType(type));
    public void OnChangeHideMode(bool isHideMode)
        => TellAll(o => o.OnChangeHideMode(isHideMode), park => park.OnChangeHideMode(isHideMode));
    public void OnChangeFloorMode(bool isFloorMode)
        => TellAll(o => o.OnChangeFloorMode(isFloorMode), park => park.OnChangeFloorMode(isFloorMode));

    void TellAll(Action<ObjectBase> tellObject, Action<ParkControl> tellPark)
    {
        foreach (var placed in objects)
            if (placed.IsAlive())
                tellObject(placed);
        foreach (var park in GetParkAll())
            tellPark(park);
    }

    /// <summary>The finger sweeps over things to put them away.</summary>
    public void OnDragStorageObject(SceneObject target)
    {
        var found = objects.Find(placed => placed.IsAlive() && placed.HasTapEventReceiver(target)) as IGridObject;
        for (var i = 0; found is null && i < parks.Length; i++)
            found = parks[i].FindDragStorageObject(target);
        found?.SelectStorageObject();
    }
}
