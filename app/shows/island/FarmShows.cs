using System.Collections;
using Engine.Input;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>Fields at every stage, and the trays from which they are sown.</summary>
static class FarmShows
{
    const int Field = 1012, Barn = 1013;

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
        Visit(Plots[0].RootFacility!);
    }

    /// <summary>A plot from storage looks for its place.</summary>
    [Show("field-place")]
    static void Place()
    {
        CameraShows.Open(FillRecords);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        FacilityManager.I.PutOut(Field, CameraManager.I.Control.LookAtPosition, new EditModeParam(EditModeFlag.NewPlacement)).Forget();
    }

    /// <summary>Some sleep, some work, and one has something to give.</summary>
    [Show("barn")]
    static void LookAtBarn()
    {
        OpenBarn();
        CameraManager.I.Control.RotationEulerY = 0;
        CameraManager.I.Control.MoveLookAtAndDistance(
            FacilityManager.I.GetFacilityByFacilityId(Barn)!.CachedTransform.Position, 16f, 0.1f, autoXRotation: true);
    }

    [Show("barn-feed")]
    static void Feed()
    {
        OpenBarn();
        Visit((FacilityProductionControl)FacilityManager.I.GetFacilityByFacilityId(Barn)!);
    }

    static void OpenBarn()
    {
        SampleIsland.FirstHouse = Barn;
        CameraShows.Open(FillBarn);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
    }

    static void FillBarn()
    {
        FillRecords();
        var (data, now) = (ServerDataManager.I, DateTime.UtcNow);
        ((UserFacility)data.UserFacility.GetAll().First(static house => house.FacilityId == Barn)).CreationCount = 4;
        data.UserFacilityCreation.Save([
            .. new (int Place, int Recipe)[] { (1, 101301), (2, 101302), (4, 101304) }.Select(work => new UserFacilityCreation
            {
                UserFacilityCreationId = $"animal{work.Place}", UserFacilityId = $"{Barn}", GridNo = work.Place,
                RecipeId = work.Recipe, CreationCount = 2, UseTime = 800, Exp = 2,
                CreationStartDate = now.AddSeconds(-100), CreationEndDate = now.AddSeconds(700),
            })]);
    }

    /// <summary>The old ferry, and what has become of it.</summary>
    [Show("ferry")]
    static void LookAtFerry() => LookAtFerry(FixedAreaFacilityStatus.Broken);

    [Show("ferry-mended")]
    static void LookAtMendedFerry() => LookAtFerry(FixedAreaFacilityStatus.Repaired);

    /// <summary>It has just been mended: a story, then only the ferry can be tapped, and off it goes.</summary>
    [Show("ferry-story")]
    static void TellOfFerry()
    {
        HudShows.Open(static () => SaveFerry(FixedAreaFacilityStatus.Broken));
        LookAtPlace();
        ServerDataManager.I.UserFixedAreaFacility.GetByFixedAreaFacilityId(1)!.Status = FixedAreaFacilityStatus.Repaired;
        FacilityManager.I.GetFixedAreaFacilityPlanning(1)!.Owner.SetActive(false);
        ((MoveAreaTargetControl)FacilityManager.I.GetFixedAreaFacilities(1)[0]).OnRepair();
        GameUI.I.StartRoutine(ReadStory());
    }

    static IEnumerator ReadStory()
    {
        yield return new WaitUntil(static () => GameUI.I.Stacker is { Peek: UIStoryDialog { tapTransition.CurrentState: Vorneth.CanvasUIExtension.UITransitionState.Show }, IsProcessing: false });
        yield return new WaitSeconds(1);
        GameUI.I.Stacker.Peek!.OnEscape(null);
        yield return new WaitUntil(
            static () => CommonUI.I.Stacker is { Peek: UIShieldWithRectHole, IsProcessing: false } && !CommonUI.I.Shield.IsFilled);
        yield return new WaitSeconds(1);
        yield return new Hand().Tap(CameraManager.I.Main.OnScreen(FacilityManager.I.GetFixedAreaFacilities(1)[0].CachedTransform.Position));
    }

    [Show("ferry-deliver")]
    static void Mend()
    {
        LookAtFerry();
        GameUI.I.Top.ChangeVisible(TransitionAnchor.Header, isSkip: true);
        GameUI.I.Stacker.Open<UIFixedAreaFacilityRepairTop>(
            UIFixedAreaFacilityRepairTop.MoveAreaAssetPath,
            new UIBuildTopBase.Param { TargetFacility = FacilityManager.I.GetFixedAreaFacilityPlanning(1)! });
    }

    static void LookAtFerry(FixedAreaFacilityStatus status)
    {
        CameraShows.Open(() =>
        {
            FillRecords();
            SaveFerry(status);
            ServerDataManager.I.Token.Save(new Server.GameTables().Fixed.Token);
            ServerDataManager.I.UserToken.Save([new UserToken { TokenId = 1, Amount = 3 }]);
        });
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        LookAtPlace();
    }

    static void SaveFerry(FixedAreaFacilityStatus status)
    {
        ServerDataManager.I.FixedAreaFacility.Save(new Server.GameTables().Places);
        ServerDataManager.I.UserFixedAreaFacility.Save([
            new UserFixedAreaFacility { UserFixedAreaFacilityId = "ferry", FixedAreaFacilityId = 1, Status = status },
        ]);
    }

    static void LookAtPlace()
    {
        CameraManager.I.Control.RotationEulerY = 0;
        CameraManager.I.Control.MoveLookAtAndDistance(
            FacilityManager.I.GetFixedAreaFacilities(1)[0].CachedTransform.Position, 20f, 0.1f, autoXRotation: true);
    }

    static void Visit(FacilityProductionControl farm)
    {
        farm.TryAutoAssign();
        farm.StartViewMode();
        GameUI.I.Top.Show(false);
        farm.StartCameraView(static () => { });
        farm.OpenWorkScreen(null, null).Forget();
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
        data.UserArea.Save([new UserArea { UserAreaId = "area", AreaId = 101, Level = 12, Coin = 28460, Visited = true }]);
        if (SampleIsland.FieldPlots == 0)
            return;
        var now = DateTime.UtcNow;
        data.UserFacilityCreation.Save([
            .. data.Recipe.GetAll().Where(static recipe => recipe.FacilityId == Field).Select((recipe, i) => new UserFacilityCreation
            {
                UserFacilityCreationId = $"crop{i}", UserFacilityId = $"{Field}", UserAreaPositionId = $"plot{i}",
                GridNo = i + 1, RecipeId = recipe.RecipeId, CreationCount = 2, UseTime = 800, Exp = 2,
                CreationStartDate = now.AddSeconds(-i * 140), CreationEndDate = now.AddSeconds(800 - i * 140),
            })]);
    }
}
