using Authoring.Clay;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;
using Engine.Animation;
using SkiaSharp;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours.Work;

/// <summary>
/// What goes on inside a house: the stage with its places, tools, doors, machines and lines, and the shift of each who works
/// there. Whatever it declares is known by a number, in the house as in the behaviours.
/// </summary>
abstract partial class Craft(ClayModel? stage)
{
    /// <summary>A spot, and which way one looks there; 0 is towards the player. On a part that moves, it moves along.</summary>
    public sealed record Place(Vector3 At, float Yaw, string? On = null);

    /// <summary>A part of the stage that swings open about its pivot, by so many degrees.</summary>
    public sealed record DoorLeaf(string Part, Vector3 Turn, DoorControl.SEType Sound);

    /// <summary>
    /// A part of the stage that moves while there is work, as a clip says or round
    /// and round. What is heavy runs up and slows down.
    /// </summary>
    public sealed record Machine(string Part, Func<AnimationClip>? Work, Vector3 Turn, bool ByScript, bool IsHeavy = false);

    /// <summary>Hangs down from where it is made, and grows as long as a script wants it.</summary>
    public sealed record Cloth(Vector3 At, Vector2 Size, Color[] Colors);

    /// <summary>A part of the stage that hops when the player taps it, with a sound; some lead to a screen.</summary>
    public sealed record Curio(string Part, uint Sound, string Opens);

    /// <summary>
    /// A way that leads around things, point by point; the points are called by their
    /// numbers, and at some of them there is something to do.
    /// </summary>
    public sealed record Way(bool IsRing, Vector3[] Points)
    {
        public List<(int Point, int Percent, Func<UniversalActionParam[]> Steps)> Errands { get; } = [];

        /// <summary>Whoever comes by does this, so many times in a hundred.</summary>
        public Way At(int point, int percent, Func<UniversalActionParam[]> steps)
        {
            Errands.Add((point, percent, steps));
            return this;
        }
    }

    readonly List<(string Name, Place Start, Action<Shift> Plan)> plans = [];
    readonly List<(int Slot, int Mewkin, string Name, Action<Shift> Plan)> ownWays = [];

    /// <summary>None where the house is open anyway.</summary>
    public ClayModel? Stage => stage;

    public List<Place> Places { get; } = [];
    public List<Place> Starts { get; } = [];
    public List<string> Tools { get; } = [];
    public List<DoorLeaf> Doors { get; } = [];
    public List<Machine> Machines { get; } = [];
    public List<Way> Ways { get; } = [];
    public List<ProductLine> Lines { get; } = [];
    public List<Cloth> Cloths { get; } = [];

    public List<Curio> Curios { get; } = [];

    /// <summary>Parts that scripts show, hide and fade.</summary>
    public List<string> Named { get; } = [];

    /// <summary>Where it steams inside, as long as there is work.</summary>
    public List<Vector3> Steams { get; } = [];

    /// <summary>The two hands of the clock on the wall.</summary>
    public (string Hour, string Minute)? Clock { get; protected init; }

    /// <summary>Embers that glow up with the work.</summary>
    public List<(Vector3 At, float Size)> Glows { get; } = [];

    /// <summary>What the front door sounds like.</summary>
    public DoorControl.SEType FrontDoor { get; private set; } = DoorControl.SEType.WoodDoor;

    /// <summary>Among the house's machines and lines, which scripts know by number.</summary>
    public int NumberOf(ProductLine line) => Machines.Count + Lines.IndexOf(line);

    public int NumberOf(Cloth cloth) => Machines.Count + Lines.Count + Cloths.IndexOf(cloth);

    /// <summary>What one hears of it, again and again.</summary>
    public Func<Cue>? Sound { get; private set; }

    /// <summary>A <see cref="BGM_ID"/>, for whoever looks in; -1 where the island's music goes on.</summary>
    public int Music { get; private set; } = -1;

    /// <summary>The pictures of what is made here, by the items' numbers.</summary>
    public Dictionary<int, Action<SKCanvas>> Products { get; } = [];

    /// <summary>How one moves in the clothes that suit the house, and in no others.</summary>
    public string Swagger { get; private set; } = "pause_proud";

    /// <summary>Where it smokes while somebody works; that is how one tells from outside.</summary>
    public List<Vector3> Chimneys { get; } = [];

    /// <summary>Where those who work there step out for a moment; none where the door stays shut.</summary>
    public Vector3? Doorway { get; private set; }

    /// <summary>The middle of a looking-glass, and its size.</summary>
    public (Vector3 At, Vector2 Size)? Glass { get; private set; }

    /// <summary>One for each who works there; in the order of the <see cref="Starts"/>.</summary>
    public IEnumerable<Shift> Shifts
    {
        get
        {
            foreach (var (name, start, plan) in plans)
            {
                var shift = new Shift(name, this).From(start);
                plan(shift);
                yield return shift;
            }
        }
    }

    /// <summary>How some do it, whom one knows by their number in the game's tables.</summary>
    public IEnumerable<(int Slot, int Mewkin, Shift Shift)> OwnWays
    {
        get
        {
            foreach (var (slot, mewkin, name, plan) in ownWays)
            {
                var shift = new Shift(name, this).From(Starts[slot]);
                plan(shift);
                yield return (slot, mewkin, shift);
            }
        }
    }

    protected int Spot(float x, float z, float yaw = 0f, float y = 0f, string? on = null)
    {
        Places.Add(new(new(x, Furniture.Floor + y, z), yaw, on));
        return Places.Count - 1;
    }

    protected int Tool(string part)
    {
        Tools.Add(part);
        return Tools.Count - 1;
    }

    protected int Door(string part, float x = 0f, float y = 0f, float z = 0f, DoorControl.SEType sound = DoorControl.SEType.NoBellWoodDoor)
    {
        Doors.Add(new(part, new(x, y, z), sound));
        return Doors.Count - 1;
    }

    /// <summary>Moves while there is work or, if a script says so, when that wants it.</summary>
    protected int Moves(string part, Func<AnimationClip> work, bool byScript = false, bool isHeavy = false)
        => Add(new Machine(part, work, default, byScript, isHeavy));

    /// <summary>In degrees per second about its pivot.</summary>
    protected int Turns(string part, float x = 0f, float y = 0f, float z = 0f, bool byScript = false)
        => Add(new Machine(part, null, new(x, y, z), byScript));

    int Add(Machine machine)
    {
        Machines.Add(machine);
        return Machines.Count - 1;
    }

    /// <param name="first">Where it begins: 0 is in front, 180 at the back.</param>
    protected int Ring(Vector3 middle, float radius, int points, float first = 0f)
    {
        Ways.Add(new(true, [.. Enumerable.Range(0, points)
            .Select(i => middle + Vector3.Transform(new(0, 0, radius), Angles.FromEuler(0, first + i * 360f / points, 0)))]));
        return Ways.Count - 1;
    }

    protected string Part(string name)
    {
        Named.Add(name);
        return name;
    }

    protected void Answers(string part, uint sound, string opens = "") => Curios.Add(new(part, sound, opens));

    protected ProductLine Makes(string product, float speed, float every, params Vector3[] way)
    {
        Lines.Add(new(product, way, speed, every));
        return Lines[^1];
    }

    protected Cloth Weaves(Vector3 at, float width, float height, params Color[] colors)
    {
        Cloths.Add(new(at, new(width, height), colors));
        return Cloths[^1];
    }

    protected void Opens(DoorControl.SEType sound) => FrontDoor = sound;
    protected void Steam(float x, float y, float z) => Steams.Add(new(x, y, z));
    protected void Glow(Vector3 at, float size) => Glows.Add((at, size));
    protected void Sounds(Func<Cue> cue) => Sound = cue;
    protected void Plays(int music) => Music = music;
    protected void Product(int item, Action<SKCanvas> picture) => Products.Add(item, picture);
    protected void LeadsOut(float x, float z) => Doorway = new(x, 0, z);

    /// <summary>The number of the front door: it comes after those inside.</summary>
    protected int WayOut => Doors.Count;

    protected void Mirrors(Vector3 at, float width, float height) => Glass = (at, new(width, height));
    protected void ShowsOff(string motion) => Swagger = motion;
    protected void Smokes(float x, float y, float z) => Chimneys.Add(new(x, y, z));

    /// <summary>The next who works here begins at that spot.</summary>
    protected void Shift(int spot, string name, Action<Shift> plan)
    {
        Starts.Add(Places[spot]);
        plans.Add((name, Places[spot], plan));
    }

    /// <summary>Somebody whom everybody knows does it in its own way.</summary>
    protected void OwnWay(int slot, int mewkin, string name, Action<Shift> plan) => ownWays.Add((slot, mewkin, name, plan));
}
