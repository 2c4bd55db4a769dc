namespace Mewkin2;

// The way to a house.
public sealed partial class FacilityManager
{
    /// <summary>How far the camera gets in a second, however near it is to the ground.</summary>
    const float VisitSpeed = 30f;

    /// <summary>Looks at a house without coming any closer.</summary>
    public async Task GoToFacility(string userFacilityId, Action? onComplete = null)
    {
        if (GetFacilityById(userFacilityId) is not { CachedTransform.Position: var place })
            return;
        var camera = CameraManager.I.Control;
        using (CommonUI.KeepTouchesOff())
            await camera.MoveLookAtAndDistance(place, camera.Distance, Vector3.Distance(camera.LookAtPosition, place) / VisitSpeed, Ease.InOutQuad, autoXRotation: true);
        onComplete?.Invoke();
    }
}
