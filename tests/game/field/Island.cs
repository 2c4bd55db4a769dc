using System.Numerics;
using Engine.Physics;
using Game.Tests.Data;
using Mewkin2.Net;
using Multilingual;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests.Field;

/// <summary>A small area with one park, and a server and a shelf of templates that say what stands there.</summary>
sealed class Island : QuietNetwork, IContentLoader, IGameSession, IDisposable
{
    sealed class Texts : ITextSetLoader
    {
        public void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError)
            => onComplete?.Invoke(new TextSet());
    }

    public const int AreaId = 101, ParkId = 101001;

    readonly GameData data = new();

    public Island()
    {
        data.World.TakeThread();
        TextHolder.I.Initialize(new Texts(), default);
        ServiceLocator<INetworkManager>.Bind(this);
        ServiceLocator<IContentLoader>.Bind(this);
        ServiceLocator<IGameSession>.Bind(this);
        Data.Park.Save([new Park { ParkId = ParkId, AreaId = AreaId }]);
        Data.User = new User { CurrentAreaId = AreaId };
        Field = new SceneObject("field").Add<FieldManager>();
        new SceneObject("decorations").Add<DecoManager>();
    }

    public ServerDataManager Data => data.Manager;
    public FieldManager Field { get; }
    public AreaControl Area => Field.CurrentArea!;

    /// <summary>What the server answers; without it, the player can't enter.</summary>
    public AreaTopResponse? Top { get; set; } = new();

    /// <summary>It agrees to everything, with nothing to tell.</summary>
    public bool IsWilling { get; set; }

    /// <summary>What the game has asked it.</summary>
    public List<object> Asked { get; } = [];

    /// <summary>By path. What isn't here fails to load.</summary>
    public Dictionary<string, Asset> Shelf { get; } = new() { [$"ui/areaimage/areaimage_{AreaId:D4}"] = new AreaImageResourceHolder() };

    public bool IsGameStart => true;
    public bool IsPause { get; set; }
    public void Pause() => IsPause = true;
    public void Resume() => IsPause = false;

    public static SceneObject Scene(Action<SceneObject>? with = null)
    {
        var root = SceneObject.Draft("scn_ter_0101");
        var area = root.Add<AreaControl>();
        var points = new MovePointData[64];
        for (var i = 0; i < points.Length; i++)
            points[i] = new MovePointData(i, new Vector3(i % 8 - 3.5f, 0, i / 8 - 3.5f));
        area.SetMovePointAsset(new MovePointAsset(points, new Bounds(new Vector3(-4), new Vector3(4)), 1.5f));
        var park = new SceneObject("park", root.Transform).Add<ParkControl>();
        (park.ParkId, park.Width, park.Height) = (ParkId, 16, 16);
        with?.Invoke(root);
        return root;
    }

    public static Template House(string name)
    {
        var house = SceneObject.Draft(name);
        house.Add<DecoControl>();
        house.Add<BoxCollider>().Size = new Vector3(1f, 2f, 1f);
        return Template.From(house);
    }

    public void PutDeco(int id, int x, int y)
    {
        Data.Deco.Save(new Deco { DecoId = id, AssetPrefixId = id, ObjectSize = new ObjectSize { X = 2, Y = 2 } }, true);
        Data.UserDeco.Save(new UserDeco { UserDecoId = $"{id}", DecoId = id }, true);
        Top!.DecoPositionInfo =
        [
            .. Top.DecoPositionInfo ?? [], new DecoPosition($"{id}", new(x, y), DecoManager.DirectionType.Forward, ParkId),
        ];
    }

    public void Enter(SceneObject? scene = null) => Await(Field.Enter(Engine.Scene.Load(Template.From(scene ?? Scene())), AreaId, false));

    public void Await(Task task)
    {
        for (var frame = 0; !task.IsCompleted && frame < 3000; frame++)
            Step();
        task.GetAwaiter().GetResult();
    }

    public void Step() => data.World.Step(1 / 30f);

    public override IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
    {
        Asked.Add(api.Param!);
        return Answer(
            Top is TResponse top ? top : IsWilling ? Activator.CreateInstance<TResponse>() : default,
            new NetworkManager.NotifyException());
    }

    IFuture<T> IContentLoader.LoadAsync<T>(string path) => Answer(Shelf.GetValueOrDefault(path) as T, new FileNotFoundException(path));

    static Future<T> Answer<T>(T? found, Exception refusal)
    {
        var answer = new Future<T>();
        if (found is null)
            answer.Fail(refusal);
        else
            answer.Success(found);
        return answer;
    }

    public void OnLevelUp() { }
    public void ReloadMissionList() { }
    public void UpdatePresentButton() { }
    public void PlayLotteryTicketTutorial() { }
    public void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish) { }

    public void Dispose()
    {
        World.End();
        SynchronizationContext.SetSynchronizationContext(null);
        data.Dispose();
    }
}
