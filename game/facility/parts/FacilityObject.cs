namespace Mewkin2;

/// <summary>A thing within a house that is tapped on its own while the player looks inside. It leads to a screen.</summary>
public sealed class FacilityObject : ObjectBase
{
    /// <summary>The name of the screen.</summary>
    public string action = "";

    protected override void OnCompleteInit()
    {
        foreach (var collider in CollidersInFacility)
        {
            var receiver = collider.Owner.GetOrAdd<TapEventReceiver>();
            receiver.SetOnTapDown(OnTapDown);
            receiver.SetOnTapLeave(OnTapLeave);
            receiver.SetOnTapUp(OnTapUp);
        }
    }

    protected override void OnTapDown() => SetColor(TapDownColor);
    protected override void OnTapLeave() => SetDefaultColor();

    protected override void OnTapUp()
    {
        SetDefaultColor();
        OnTapAction();
    }

    protected override void OnTapAction() => UIOpen.Open(action);
}
