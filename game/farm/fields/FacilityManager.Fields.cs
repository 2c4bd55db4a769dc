using Mewkin2.Net;

namespace Mewkin2;

// A field is one record with many plots. The plots lie in the parks; the field itself is only where they come together.
public sealed partial class FacilityManager
{
    /// <summary>All plots of a kind belong to the same one.</summary>
    async Task<GridManager> GetFacilityGridRoot(IUserFacility record, UserFacilityPosition? position, CancellationToken token)
    {
        if (FacilityList.OfType<GridManager>().FirstOrDefault(field => field.Data?.FacilityId == record.FacilityId) is { } there)
            return there;
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(record.GetManagerTemplatePath());
        token.ThrowIfCancellationRequested();
        var field = template.Instantiate(new SceneObject("field", CachedTransform).Transform).Get<GridManager>()!;
        (field.Data, field.PositionData) = (record, position);
        field.Init();
        field.Build();
        field.SetUpRendering();
        field.SetUpPhysics();
        FacilityList.Add(field);
        await field.Preload(token);
        return field;
    }

    /// <summary>A field has many plots, everything else one place.</summary>
    async Task CreateFacilityGridAll(IUserFacility record, UserFacilityPosition position, CancellationToken token)
    {
        foreach (var place in position.PositionInfo!)
            await CreateFacility(new CreateFacilityParam(record, position, place), token);
    }

    /// <returns>Whether it was the field's last one.</returns>
    static bool ForgetPlot(FacilityGrid plot)
    {
        // A plot itself only knows those that were there before it.
        if (plot.RootFacility.OrNull()?.PositionData is not { PositionInfo: { } places } position)
            return true;
        position.PositionInfo = Array.FindAll(places, place => place.UserAreaPositionId != plot.PositionInfo?.UserAreaPositionId);
        return position.PositionInfo.Length == 0;
    }

    /// <summary>Its last plot has gone.</summary>
    public void RemoveRoot(GridManager field)
    {
        if (!FacilityList.Remove(field))
            return;
        field.RemoveSlotAll(isPlayeSE: false, isRemoveFacilitySlot: true);
        field.CachedTransform.Parent!.Owner.Destroy();
    }

    /// <summary>Some field has it in the ground.</summary>
    public bool IsCreationGrowthOrHervest(int itemId) => FacilityList.OfType<GridManager>().Any(field => field.IsCreatingItem(itemId));
}
