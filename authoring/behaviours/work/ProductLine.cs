using Authoring.Effects;
using Engine.Animation;
using Engine.Particles;
using static Mewkin2.FacilityLoopCreateObject.Product;

namespace Authoring.Behaviours.Work;

/// <summary>
/// Something on its way through a house, from point to point, and what becomes of it there:
/// <code>Makes("product_dough", 0.4f, 3, …).Becomes("product_loaf").At(1, ProductLine.Rest(1.2f), ProductLine.Show(1))</code>
/// </summary>
sealed class ProductLine(string product, Vector3[] way, float speed, float every)
{
    const float AtOnce = -1f;

    readonly List<(int Point, Action<SceneObject>[] What)> errands = [];

    /// <summary>Parts of the stage; the first one is seen from the beginning.</summary>
    public List<string> Looks { get; } = [product];

    public Vector3[] Way => way;
    public float Speed => speed;
    public float Every => every;

    /// <summary>Nothing is made before somebody says so.</summary>
    public bool IsByScript { get; private set; }

    /// <summary>What it lies on moves along.</summary>
    public bool IsOnBelt { get; private set; }

    /// <summary>Who praises it sees it hop.</summary>
    public bool CanHop { get; private set; }

    /// <summary>What the rare one's animator understands.</summary>
    public const string IsLeaving = "IsLeaving";

    /// <summary>One in so many is something else, which may have a way of its own to leave.</summary>
    public (string Look, int OneIn, Func<AnimationClip>? Leaves)? Rare { get; private set; }

    /// <summary>Products are numbered in the order in which they come; the rare one is the last.</summary>
    public int RareNumber => Rare!.Value.OneIn - 1;

    public ProductLine Rarely(string look, int oneIn, Func<AnimationClip>? leaves = null)
    {
        Rare = (look, oneIn, leaves);
        return this;
    }

    /// <summary>All others pass by.</summary>
    public ProductLine ForTheRareOne(int point, params Action<SceneObject>[] what) => At(point, place =>
    {
        var known = place.FindAll<FacilityLoopActionBase>(inactive: true).ToArray();
        foreach (var errand in what)
            errand(place);
        foreach (var added in place.FindAll<FacilityLoopActionBase>(inactive: true).Except(known))
            added.ignoreProductIds = [.. Enumerable.Range(0, RareNumber)];
    });

    /// <summary>Chips fly there while something is on its way between two points.</summary>
    public ProductLine Sheds(int from, int to, Vector3 at, Color color)
    {
        ParticleEffect? chips = null;
        return At(from, point =>
        {
            chips = Living.Bits(point.Transform.Parent!.Parent!, at, "dot", [color], 14, 0.06f, goesOn: true).Add<ParticleEffect>();
            var play = point.Add<FacilityLoopEffectPlayAction>();
            (play.targetEffect, play.delay) = (chips, AtOnce);
        }).At(to, point =>
        {
            var stop = point.Add<FacilityLoopEffectStopAction>();
            (stop.targetEffect, stop.delay) = (chips, AtOnce);
        });
    }

    public ProductLine Becomes(string look)
    {
        Looks.Add(look);
        return this;
    }

    public ProductLine ByHand()
    {
        IsByScript = true;
        return this;
    }

    public ProductLine OnBelt()
    {
        IsOnBelt = true;
        return this;
    }

    public ProductLine Hops()
    {
        CanHop = true;
        return this;
    }

    public ProductLine At(int point, params Action<SceneObject>[] what)
    {
        errands.Add((point, what));
        return this;
    }

    /// <param name="points">Of the finished house.</param>
    public void Lay(Transform points)
    {
        foreach (var (point, what) in errands)
            foreach (var errand in what)
                errand(points.Child(point).Owner);
    }

    /// <summary>It lies there for a while.</summary>
    public static Action<SceneObject> Rest(float seconds) => point =>
    {
        var rest = point.Add<FacilityLoopStopAction>();
        (rest.type, rest.time) = (FacilityLoopStopAction.Type.Product, seconds);
    };

    /// <summary>From here on it also looks like this.</summary>
    public static Action<SceneObject> Show(int look, float after = 0f) => point =>
    {
        var show = point.Add<FacilityLoopVisibleAction>();
        show.slot = look;
        show.effectType = VisibleEffectType.Scale;
        show.effTime = 0.25f;
        show.delayTime = after;
    };

    /// <summary>Everybody in the house knows from now on.</summary>
    public static Action<SceneObject> Tell(string what) => point => point.Add<FacilityLoopWriteBoolAction>().blackboardKey = what;

    /// <summary>Whoever looks for it finds it under this key.</summary>
    public static Action<SceneObject> Offer(string key) => point => point.Add<FacilityLoopWriteProductAction>().blackboardKey = key;

    /// <summary>Everybody in the house finds its number under this key.</summary>
    public static Action<SceneObject> Name(string key) => point => point.Add<FacilityLoopWriteProductIdAction>().blackboardKey = key;

    /// <summary>That one goes no further.</summary>
    public static Action<SceneObject> End(int number) => point => point.Add<FacilityLoopEndAction>().targetIds = [number];

    /// <summary>Off the line, while it rests.</summary>
    public static Action<SceneObject> Stray(Vector3 to, float seconds) => point =>
    {
        var move = point.Add<FacilityLoopMoveAction>();
        (move.targetPath, move.time) = (new SceneObject("astray", point.Transform.Parent!.Parent).Transform, seconds);
        move.targetPath.LocalPosition = to;
    };

    /// <summary>In its own way, and that is the last of it.</summary>
    public static Action<SceneObject> Leave() => point =>
    {
        var leave = point.Add<FacilityLoopPlayAnimationAction>();
        (leave.AnimationBoolKey, leave.endDelete) = (IsLeaving, true);
    };

    /// <param name="machine">By its number.</param>
    public static Action<SceneObject> Run(int machine, bool isRun = true) => point =>
    {
        var run = point.Add<FacilityLoopPlayableAction>();
        (run.playableId, run.isRun, run.delay) = (machine, isRun, AtOnce);
    };

    /// <summary>A cloud of steam or flour.</summary>
    public static Action<SceneObject> Puff(float after = AtOnce) => point =>
    {
        var cloud = new SceneObject("puff", point.Transform);
        var puffs = cloud.Add<ParticleSystem>();
        (puffs.Duration, puffs.Emitter) = (0.4f, new Emitter
        {
            Sprites = Effect.Paper("puff"), Bursts = [new(4)], Shape = EmitterShape.Ball(0.08f),
            Colors = [Color.White, Color.Hex("#FFF6E0")], Lifetime = (0.6f, 0.9f), Speed = (0.15f, 0.3f), Force = new(0, 0.4f, 0),
            Size = (0.14f, 0.24f), Angle = (0, 360), SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        });
        cloud.Add<ParticleRenderer>();
        var play = point.Add<FacilityLoopEffectPlayAction>();
        (play.targetEffect, play.delay) = (cloud.Add<ParticleEffect>(), after);
    };
}
