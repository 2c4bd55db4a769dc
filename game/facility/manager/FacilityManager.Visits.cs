namespace Mewkin2;

// The way to a house.
public sealed partial class FacilityManager
{
    /// <summary>Looks at a house without coming any closer.</summary>
    public async Task GoToFacility(string userFacilityId, Action? onComplete = null)
    {
        if (GetFacilityById(userFacilityId) is not { CachedTransform.Position: var place })
            return;
        await CameraManager.I.Control.GoTo(place);
        onComplete?.Invoke();
    }
}
