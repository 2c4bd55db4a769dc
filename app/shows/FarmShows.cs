using Engine;
using Mewkin2;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>Fields at every stage, and the trays from which they are sown.</summary>
static class FarmShows
{
    const int Field = 1012;

    [Show("field")]
    static void Grow()
    {
        Open();
        CameraManager.I.Control.RotationEulerY = 0;
        CameraManager.I.Control.MoveLookAtAndDistance(Plots[2].CachedTransform.Position, 24f, 0.1f, autoXRotation: true);
    }

    [Show("field-sow")]
    static void Sow()
    {
        Open();
        var field = Plots[0].RootFacility!;
        field.TryAutoAssign();
        field.StartViewMode();
        GameUI.I.Top.Show(false);
        field.StartCameraView(static () => { });
        field.OpenWorkScreen(Plots[8].ProductionCell, null);
    }

    static IReadOnlyList<FacilityGrid> Plots => ((GridManager)FacilityManager.I.GetFacilityByFacilityId(Field)!).Grids;

    static void Open()
    {
        SampleIsland.FieldPlots = 9;
        CameraShows.Open(FillRecords);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
    }

    /// <summary>Eight crops, each a little further on; the last plot is free.</summary>
    static void FillRecords()
    {
        SiteShows.FillRecords();
        var data = ServerDataManager.I;
        data.UserArea.Save([new UserArea { UserAreaId = "area", AreaId = 101, Level = 12, Coin = 1280, Visited = true }]);
        var now = DateTime.UtcNow;
        data.UserFacilityCreation.Save([.. data.Recipe.GetAll().Where(static recipe => recipe.FacilityId == Field).Select((recipe, i) => new UserFacilityCreation
        {
            UserFacilityCreationId = $"crop{i}", UserFacilityId = $"{Field}", UserAreaPositionId = $"plot{i}", GridNo = i + 1, RecipeId = recipe.RecipeId, CreationCount = 2, UseTime = 800, Exp = 2,
            CreationStartDate = now.AddSeconds(-i * 140), CreationEndDate = now.AddSeconds(800 - i * 140),
        })]);
    }
}
