using Mewkin2;

namespace Authoring.Behaviours.Work;

/// <summary>The behaviours of every house that has an inside, by the numbers of the houses.</summary>
sealed class HouseScripts : IContent
{
    /// <summary>The model's number, and what is done there.</summary>
    public static readonly (int House, Func<Craft> Craft)[] All = [(1001, static () => new Baking())];

    public static Craft? Of(int house) => All.FirstOrDefault(entry => entry.House == house).Craft?.Invoke();

    public void Declare(ContentList list)
    {
        foreach (var (house, craft) in All)
            list.Add(FacilityAIHolder.GetAssetPath(house), () => MakeScripts(craft()));
    }

    static FacilityAIHolder MakeScripts(Craft craft) => new()
    {
        ConductorAI = Conductor(),
        WorkerAIBySlots = [.. craft.Shifts.Select(static shift => new FacilityAIHolder.WorkTree { DefaultAI = shift })],
        PathActionHolder = new PathActionHolder { Name = "ways" },
    };

    /// <summary>The props of a house go by themselves; it only has to be there, for the shared blackboard to live.</summary>
    static FacilityConductorRootStateMachine Conductor()
    {
        var conductor = new Machine<FacilityConductorRootStateMachine>("conductor");
        conductor.Start("Conduct", new Mewkin2.VisualScripting.InfinityWait { Name = "conduct" });
        return conductor;
    }
}
