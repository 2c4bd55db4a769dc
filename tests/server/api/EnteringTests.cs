using Engine.Physics;
using Multilingual;

namespace Server.Tests;

/// <summary>The field of the game, filled by a server.</summary>
public sealed class EnteringTests : IDisposable
{
    /// <summary>Every model is a box.</summary>
    sealed class Shelf : IContentLoader, ITextSetLoader
    {
        public IFuture<T> LoadAsync<T>(string path) where T : Asset
        {
            var (box, future) = (SceneObject.Draft(path), new Future<T>());
            box.Add<BoxCollider>();
            if (Template.From(box) is T model)
                future.Success(model);
            else
                future.Fail(new FileNotFoundException(path));
            return future;
        }

        public void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError)
            => onComplete?.Invoke(new TextSet());
    }

    readonly RunningServer server = new();
    readonly GameClient game = new();

    [Fact]
    public async Task A_new_players_island_holds_its_gifts()
    {
        game.LogIn();
        var shelf = new Shelf();
        ServiceLocator<IContentLoader>.Bind(shelf);
        TextHolder.I.Initialize(shelf, default);
        new SceneObject("decorations").Add<DecoManager>();
        var field = new SceneObject("field").Add<FieldManager>();

        var entering = field.Enter(
            Scene.Load(Template.From(Draw())), FieldManager.DefaultArea, changeBGM: false, TestContext.Current.CancellationToken);
        World.Current.StepUntil(() => entering.IsCompleted);

        Assert.True(entering.IsCompletedSuccessfully, $"{entering.Exception}");
        await new SceneObject("houses").Add<FacilityManager>().CreateCurrentAreaFacilities(TestContext.Current.CancellationToken);
        var area = field.CurrentArea!;
        Assert.Equal([1001, 1007, 2002], area.GetFacilityAll().Select(facility => facility.Data!.FacilityId));
        Assert.NotEmpty(area.GetDecoAll());
        Assert.All(area.GetObjectAll(), placed => Assert.Contains(((ObjectBase)placed).PlacementPark!, area.GetParkAll()));
        Assert.Empty(server.Faults);
    }

    SceneObject Draw()
    {
        var root = SceneObject.Draft("area");
        root.Add<AreaControl>();
        foreach (var plan in game.Data.Park.GetAll())
            new SceneObject("park", root.Transform).Add<ParkControl>().ParkId = plan.ParkId;
        return root;
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }
}
