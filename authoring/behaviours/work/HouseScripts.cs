using Mewkin2;

namespace Authoring.Behaviours.Work;

/// <summary>The behaviours of every house that has an inside, by the numbers of the houses.</summary>
public sealed class HouseScripts : IContent
{
    /// <summary>The model's number, and what is done there.</summary>
    internal static readonly (int House, Func<Craft> Craft)[] All =
    [
        (1001, static () => new Baking()), (1002, static () => new JamMaking()), (1003, static () => new Fishing()), (1004, static () => new Floristry()), (1005, static () => new Woodworking()),
        (1006, static () => new CoffeeMaking()), (1007, static () => new Milling()), (1008, static () => new Dairying()), (1009, static () => new HoneyMaking()), (1010, static () => new EggGathering()),
        (1011, static () => new WoolWorking()), (1012, static () => new Farming()), (9034, static () => new HouseBuilding()),
    ];

    internal static Craft? Of(int house) => All.FirstOrDefault(entry => entry.House == house).Craft?.Invoke();

    /// <summary>How many can work in a house.</summary>
    public static int PlacesIn(int house) => Of(house)?.Starts.Count ?? 0;

    public void Declare(ContentList list)
    {
        foreach (var (house, craft) in All)
            list.Add(FacilityAIHolder.GetAssetPath(house), () => MakeScripts(craft()));
    }

    static FacilityAIHolder MakeScripts(Craft craft)
    {
        Shift[] shifts = [.. craft.Shifts];
        CraftCheck.Run(craft, [.. shifts.Select(static shift => shift.Walks)]);
        return new()
        {
            ConductorAI = Conductor(),
            WorkerAIBySlots = [.. shifts.Select(static shift => new FacilityAIHolder.WorkTree { DefaultAI = shift.Make() })],
            PathActionHolder = new PathActionHolder { Name = "ways" },
        };
    }

    /// <summary>The props of a house go by themselves; it only has to be there, for the shared blackboard to live.</summary>
    static FacilityConductorRootStateMachine Conductor()
    {
        var conductor = new Machine<FacilityConductorRootStateMachine>("conductor");
        conductor.Start("Conduct", new Mewkin2.VisualScripting.InfinityWait { Name = "conduct" });
        return conductor;
    }
}
