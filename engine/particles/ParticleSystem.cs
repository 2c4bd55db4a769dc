using System.Numerics;
using System.Runtime.InteropServices;
using Engine.UI;

namespace Engine.Particles;

/// <summary>
/// Sends out particles as an <see cref="Emitter"/> says, on the field or among the images of a canvas; a
/// <see cref="ParticleRenderer"/> beside it shows them. The object's size counts for everything: distances, speeds, sizes.
/// </summary>
[FrameOrder(900)]
public sealed class ParticleSystem : Component
{
    /// <summary>Longer steps are cut, so that a slow frame changes no path.</summary>
    const float LongestStep = 1 / 20f;

    static readonly List<ParticleSystem> Found = [];

    [Saved] Emitter? emitter;
    ParticleCloud? cloud;
    Chance chance;
    uint seed;
    bool held, crossed, fresh;
    float time, waiting, owedByTime, owedByWay;
    double lived;
    Canvas? home;
    Matrix4x4 lastPlace;

    /// <summary>How long it sends out particles, in seconds; a loop begins anew then.</summary>
    [field: Saved] public float Duration { get; set; } = 1;
    [field: Saved] public bool Loop { get; set; }
    [field: Saved] public float StartDelay { get; set; }
    [field: Saved] public float Speed { get; set; } = 1;
    [field: Saved] public bool PlayOnEnable { get; set; } = true;

    /// <summary>Goes on while the game's time stands still.</summary>
    [field: Saved] public bool Unscaled { get; set; }

    /// <summary>Particles stay in the world where they were born; otherwise they move along with the object.</summary>
    [field: Saved] public bool LeavesBehind { get; set; }

    /// <summary>A loop that is in full swing as soon as it begins, like smoke that has always been there.</summary>
    [field: Saved] public bool StartsFull { get; set; }

    /// <summary>Multiplied with the lifetime of each particle from now on.</summary>
    [field: Saved] public float LifetimeMultiplier { get; set; } = 1;

    /// <summary>Multiplied with the colours of all particles.</summary>
    [field: Saved] public Color Tint { get; set; } = Color.White;

    /// <summary>Sends out <see cref="HeirCount"/> of its own particles wherever one of these ends.</summary>
    [field: Saved] public ParticleSystem? Heir { get; set; }
    [field: Saved] public int HeirCount { get; set; } = 1;

    public Emitter? Emitter
    {
        get => emitter;
        set
        {
            if (emitter == value)
                return;
            emitter = value;
            cloud?.Clear();
            cloud = null;
        }
    }

    public bool IsEmitting { get; private set; }

    /// <summary>It sends out particles, will do so after its delay, or some still live.</summary>
    public bool IsPlaying => !held && (IsEmitting || Count > 0);

    /// <summary>How many live.</summary>
    public int Count => cloud?.Count ?? 0;

    /// <summary>How long its particles live at most, in seconds.</summary>
    public float StartLifetime => (emitter?.Lifetime is { } spread ? Math.Max(spread.From, spread.To) : 0) * LifetimeMultiplier;

    internal ParticleCloud? Cloud => cloud;

    /// <summary>Grows with everything that a picture of it shows.</summary>
    internal uint Moves { get; private set; } = 1;

    /// <summary>From the space in which its particles move into the world.</summary>
    internal Matrix4x4 Space => LeavesBehind ? Matrix4x4.Identity : Transform.LocalToWorld;

    internal float Scale => LeavesBehind ? 1 : Size;

    float Size
    {
        get
        {
            var scale = Vector3.Abs(Transform.LossyScale);
            return (scale.X + scale.Y) / 2;
        }
    }

    /// <summary>Begins, or goes on where <see cref="Simulate"/> has brought it. While it sends out particles it just goes on.</summary>
    public void Play(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
            if (system.ActiveAndEnabled)
                system.Begin();
    }

    /// <summary>Sends out no more; what lives runs out by itself.</summary>
    public void Stop(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
            (system.IsEmitting, system.held) = (false, false);
    }

    /// <summary>Lets all living particles vanish at once.</summary>
    public void Clear(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
            system.Empty();
    }

    /// <summary>
    /// Brings it forward by some time at once, from its beginning or from where it is. If it wasn't playing it then stands
    /// still there until it is played.
    /// </summary>
    public void Simulate(float seconds, bool withChildren = true, bool restart = true)
    {
        foreach (var system in Family(withChildren))
        {
            var played = system.IsPlaying;
            if (restart)
                system.Restart(system.seed);
            system.Advance(seconds);
            system.held = !played;
        }
    }

    /// <summary>Sends out some at once, whatever it does otherwise.</summary>
    public void Emit(int count) => Emit(count, null, 0);

    ReadOnlySpan<ParticleSystem> Family(bool withChildren)
    {
        Found.Clear();
        if (withChildren)
            Owner.FindAll(Found, inactive: true);
        else
            Found.Add(this);
        return CollectionsMarshal.AsSpan(Found);
    }

    void Begin()
    {
        if (!IsEmitting && !held)
            Restart((uint)GlobalRandom.Range(1, int.MaxValue), clear: false);
        held = false;
    }

    void Restart(uint newSeed, bool clear = true)
    {
        if (clear)
        {
            Empty();
            lived = 0;
        }
        seed = newSeed == 0 ? 1 : newSeed;
        chance = new Chance(seed);
        time = 0;
        waiting = StartDelay;
        owedByTime = 0;
        owedByWay = 0;
        fresh = true;
        IsEmitting = emitter is not null;
    }

    void Empty()
    {
        cloud?.Clear();
        Moves++;
    }

    protected override void OnCreate()
    {
        if (emitter is not null)
            cloud = new ParticleCloud(emitter);
    }

    protected override void OnEnable()
    {
        home = Canvas.Above(Transform);
        if (PlayOnEnable)
            Begin();
    }

    protected override void OnDisable()
    {
        (IsEmitting, held) = (false, false);
        Empty();
    }

    protected override void OnParentChanged()
    {
        var canvas = Canvas.Above(Transform);
        crossed |= canvas != home;
        home = canvas;
    }

    protected override void OnLateUpdate()
    {
        if (IsPlaying)
            Advance((Unscaled ? Clock.UnscaledDelta : Clock.Delta) * Speed);
    }

    void Advance(float seconds)
    {
        if (emitter is null)
            return;
        cloud ??= new ParticleCloud(emitter);
        if (fresh)
            seconds += Settle();
        if (crossed)
            CarryAlong();
        var steps = Math.Max(1, (int)MathF.Ceiling(seconds / LongestStep - 0.01f));
        for (var i = 0; i < steps; i++)
            Step(seconds / steps);
        lastPlace = Transform.LocalToWorld;
        Moves++;
    }

    /// <summary>Whoever plays an effect may put it in its place afterwards, so its way begins with the first step.</summary>
    /// <returns>How much time to make up for.</returns>
    float Settle()
    {
        fresh = false;
        if (Count > 0)
            return 0;
        (lastPlace, crossed) = (Transform.LocalToWorld, false);
        return StartsFull && Loop ? StartLifetime : 0;
    }

    void Step(float seconds)
    {
        lived += seconds;
        var around = Around();
        cloud!.Step(seconds, around, Heir is null ? null : this);
        if (waiting >= seconds)
            waiting -= seconds;
        else if (IsEmitting)
        {
            var left = seconds - waiting;
            waiting = 0;
            Send(left);
        }
        cloud.Measure(seconds, Space);
    }

    Surroundings Around()
    {
        var force = emitter!.Force - new Vector3(0, emitter.Gravity, 0);
        if (LeavesBehind)
            return new Surroundings(force * Size, Size, Transform.Position, Vector3.UnitY, lived);
        // Up stays up, however the object is turned.
        var back = Quaternion.Inverse(Transform.Rotation);
        return new Surroundings(Vector3.Transform(force, back), 1, default, Vector3.Transform(Vector3.UnitY, back), lived);
    }

    /// <summary>Lets the emitter's own time pass, over the end of a loop if need be.</summary>
    void Send(float seconds)
    {
        SendOnWay();
        var whole = Math.Max(Duration, 0.01f);
        while (time + seconds >= whole)
        {
            SendBetween(time, whole, time + seconds - whole);
            seconds -= whole - time;
            time = 0;
            if (Loop)
                continue;
            IsEmitting = false;
            return;
        }
        SendBetween(time, time + seconds, 0);
        time += seconds;
    }

    /// <param name="from">The emitter's time, this moment included.</param>
    /// <param name="to">This one left out.</param>
    /// <param name="ago">How long ago the last moment was.</param>
    void SendBetween(float from, float to, float ago)
    {
        owedByTime += emitter!.Rate * (to - from);
        var count = (int)owedByTime;
        owedByTime -= count;
        for (var i = 0; i < count; i++)
            Emit(1, null, ago + (to - from) * (i + owedByTime) / Math.Max(1, emitter.Rate * (to - from)));
        foreach (var burst in emitter.Bursts)
            for (var i = 0; i < burst.Times; i++)
                if (burst.Time + i * burst.Interval is var at && at >= from && at < to)
                    Emit((int)MathF.Round(chance.Next(burst.Count)), null, ago + to - at);
    }

    /// <summary>Evenly along the way since the last step, whatever the speed.</summary>
    void SendOnWay()
    {
        if (emitter!.RateOverWay <= 0)
            return;
        var (from, to) = (lastPlace.Translation, Transform.Position);
        var way = Vector3.Distance(from, to) / Math.Max(Size, 1e-6f) * emitter.RateOverWay;
        owedByWay += way;
        var count = (int)owedByWay;
        owedByWay -= count;
        for (var i = 0; i < count; i++)
            Emit(1, Vector3.Lerp(to, from, Math.Min(1, (i + owedByWay) / way)), 0);
        lastPlace = Transform.LocalToWorld;
    }

    internal void PassOn(Vector3 place)
    {
        if (Heir is { IsGone: false, ActiveAndEnabled: true } heir)
            heir.Emit(HeirCount, Vector3.Transform(place, Space), 0);
    }

    /// <param name="count">How many.</param>
    /// <param name="at">Where in the world, if not at the object.</param>
    /// <param name="age">How long ago they were born.</param>
    void Emit(int count, Vector3? at, float age)
    {
        if (emitter is null)
            return;
        cloud ??= new ParticleCloud(emitter);
        var around = Around();
        var place = LeavesBehind ? Transform.LocalToWorld : Matrix4x4.Identity;
        if (at is { } world)
            place.Translation = LeavesBehind ? world : Transform.InverseTransformPoint(world);
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref cloud.Add(out var added);
            if (!added)
                return;
            Bear(ref particle, place);
            particle.Age = age;
            cloud.Move(ref particle, age, around);
        }
    }

    void Bear(ref Particle particle, in Matrix4x4 place)
    {
        emitter!.Shape.Pick(ref chance, out var from, out var direction);
        particle.Place = Vector3.Transform(from, place);
        particle.Velocity = Vector3.TransformNormal(direction, place) * chance.Next(emitter.Speed);
        particle.Life = Math.Max(0.01f, chance.Next(emitter.Lifetime) * LifetimeMultiplier);
        particle.Size = chance.Next(emitter.Size) * (LeavesBehind ? Size : 1);
        particle.Angle = chance.Next(emitter.Angle) * (MathF.PI / 180);
        particle.Spin = chance.Next(emitter.Spin) * (MathF.PI / 180);
        particle.Axis = Vector3.Normalize(new Vector3(chance.Signed(), chance.Signed(), chance.Signed() + 0.01f));
        particle.Luck = chance.Next();
        particle.Color = emitter.Colors is { Length: > 0 } colors ? colors[(int)(chance.Next() * colors.Length)] : Color.White;
    }

    /// <summary>The field and a canvas measure differently: what lives keeps its place around the object.</summary>
    void CarryAlong()
    {
        crossed = false;
        var from = lastPlace;
        lastPlace = Transform.LocalToWorld;
        if (!Matrix4x4.Invert(from, out var back))
            return;
        var by = back * lastPlace;
        if (LeavesBehind)
            cloud!.Carry(by, MathF.Cbrt(Math.Abs(by.GetDeterminant())));
        cloud!.Ribbons?.Carry(by);
    }
}
