namespace Mewkin2;

/// <summary>The way to other areas: a boat, a bridge, a signpost. Whoever taps it sees the map.</summary>
public sealed class AreaChangeObject : ObjectBase
{
    public int areaId;

    /// <summary>Who hasn't finished the tutorial stays.</summary>
    protected override void OnTapAction()
    {
        if (!TapLog.Refuses(ServiceLocator<ITutorials>.Instance?.IsTutorial == true))
            ServiceLocator<IFieldScreens>.Instance?.OpenMapView();
    }

    public async Task ChangeArea()
    {
        using var _ = CommonUI.KeepTouchesOff();
        await FieldManager.I.MoveArea(areaId);
    }
}
