namespace Mewkin2;

/// <summary>A way of looking into a facility, which its screens change as they need it.</summary>
public interface IFacilityViewCamera
{
    /// <summary>It is still on its way there.</summary>
    bool IsZooming { get; }

    /// <summary>From the facility to the middle of the view, in place of all other shifts.</summary>
    Vector3? FixedOffset { get; set; }

    /// <param name="onComplete">Called on arrival.</param>
    /// <param name="nextViewModeType">What the screen is for.</param>
    /// <param name="isSkip">At once.</param>
    void MoveAndLook(Action? onComplete, FacilityViewScene.ViewModeType nextViewModeType, bool isSkip);
}
