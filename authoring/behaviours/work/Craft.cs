using System.Numerics;
using Authoring.Clay;
using Authoring.Models.Houses.Insides;
using Mewkin2;

namespace Authoring.Behaviours.Work;

/// <summary>
/// What goes on inside a house: the stage with its places, tools, doors, machines and lines, and the shift of each who works
/// there. Whatever it declares is known by a number, in the house as in the behaviours.
/// </summary>
abstract class Craft(ClayModel stage)
{
    /// <summary>A spot on the floor, and which way one looks there; 0 is towards the player.</summary>
    public sealed record Place(Vector3 At, float Yaw);

    /// <summary>A part of the stage that swings open about its pivot, by so many degrees.</summary>
    public sealed record DoorLeaf(string Part, Vector3 Turn, DoorControl.SEType Sound);

    /// <summary>A part of the stage that moves in its own way, with a clip for work; the clip moves the joint "part".</summary>
    public sealed record Machine(string Part, Func<Engine.Animation.AnimationClip> Work, bool ByScript);

    /// <summary>Products on their way, part by part of the stage, from point to point.</summary>
    public sealed record Line(string[] Products, Stop[] Way, float Speed, float Every, bool ByScript);

    /// <summary>A point of a line, and how long products rest there.</summary>
    public sealed record Stop(float X, float Y, float Z, float Pause = 0f);

    readonly List<Func<WorkerRootStateMachine>> shifts = [];

    public ClayModel Stage => stage;
    public List<Place> Places { get; } = [];
    public List<Place> Starts { get; } = [];
    public List<string> Tools { get; } = [];
    public List<DoorLeaf> Doors { get; } = [];
    public List<Machine> Machines { get; } = [];
    public List<Line> Lines { get; } = [];

    /// <summary>Effects in the room and, above the roof, those that tell from outside that somebody works.</summary>
    public List<(Vector3 At, int Effect, bool OnlyOutside, bool ByScript)> Effects { get; } = [];

    public IEnumerable<WorkerRootStateMachine> Shifts => shifts.Select(static make => make());

    protected int Spot(float x, float z, float yaw = 0f)
    {
        Places.Add(new(new(x, Furniture.Floor, z), yaw));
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
    protected int Moves(string part, Func<Engine.Animation.AnimationClip> work, bool byScript = false)
    {
        Machines.Add(new(part, work, byScript));
        return Machines.Count - 1;
    }

    protected void Makes(float speed, float every, string[] products, params Stop[] way) => Lines.Add(new(products, way, speed, every, false));

    /// <summary>The next who works here begins at that spot.</summary>
    protected void Shift(int spot, string name, Action<Shift> plan)
    {
        Starts.Add(Places[spot]);
        shifts.Add(() =>
        {
            var shift = new Shift(name, this);
            plan(shift);
            return shift.Make();
        });
    }
}
