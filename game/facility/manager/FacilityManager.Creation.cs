/*
 * Turns a facility record into a house in the scene: CreateFacility loads the template,
 * instantiates it and gives it to SetUp, which assigns the data, builds it and enters it in
 * FacilityList. Records of another area get null, and so does a load during which the area
 * changed. When setting up or preloading throws, the house is torn down and the exception goes on
 * to the caller.
 */
using Mewkin2.Net;

namespace Mewkin2;

// From a record to a house.
public sealed partial class FacilityManager
{
    /// <summary>Null where nothing is to be put up: the store stands there from the beginning.</summary>
    public async Task<FacilityControl?> CreateFacility(CreateFacilityParam param, CancellationToken token)
    {
        var (data, area) = (param.Data, FieldManager.I.CurrentArea!);
        if (data.AreaId != area.AreaId || data.Facility.FacilityType == (int)FacilityType.Store)
            return null;
        var template = await LoadHouse(data);
        token.ThrowIfCancellationRequested();
        // The player may have left while it was loaded.
        if (FieldManager.I.CurrentArea != area)
            return null;
        // The template itself is asked whether it is a plot, so the grid root is loaded before
        // anything is instantiated.
        var field = template.Root.Get<FacilityGrid>() is null ? null : await GetFacilityGridRoot(data, param.PositionData, token);
        var facility = template.Instantiate(CachedTransform).GetOrAdd<FacilityControl>();
        try
        {
            SetUp(facility, param);
            (facility as FacilityGrid)?.AddFromRoot(field!);
            if (param.IsPreload)
                await facility.Preload(token);
        }
        catch
        {
            // SetUp may already have listed the house; TearDown unlists and destroys it, after a
            // cancellation too.
            TearDown(facility);
            throw;
        }
        return facility;
    }

    void SetUp(FacilityControl facility, CreateFacilityParam param)
    {
        (facility.Data, facility.PositionData, facility.PositionInfo) = (param.Data, param.PositionData, param.PositionInfo);
        facility.Init();
        facility.CachedTransform.LocalScale = new Vector3(param.StartingScale);
        facility.Build();
        facility.SetUpRendering();
        facility.SetUpPhysics();
        if (facility is not FacilityGrid)
            FacilityList.Add(facility);
    }

    /// <summary>What isn't there is stood in for by a parcel.</summary>
    static async Task<Template> LoadHouse(IUserFacility data)
    {
        var content = ServiceLocator<IContentLoader>.Instance;
        try
        {
            return await content.LoadAsync<Template>(data.GetTemplatePath());
        }
        catch (Exception error)
        {
            Faults.Report($"{data.GetTemplatePath()} can't be put up: {error.Message}");
            // A failure here isn't caught again and leaves CreateFacility as an exception.
            return await content.LoadAsync<Template>(data.GetDummyTemplatePath());
        }
    }
}
