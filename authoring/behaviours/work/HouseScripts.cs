using Engine;
using Mewkin2;

namespace Authoring.Behaviours.Work;

/// <summary>The behaviours of a house that has an inside.</summary>
public static class HouseScripts
{
    /// <summary>How many can work in a house.</summary>
    public static int PlacesIn(int house) => ContentList.Classes().OfType<IWorkplace>().FirstOrDefault(placed => placed.Number == house)?.Places ?? 0;

    internal static FacilityAIHolder Make(Craft craft, DataAsset? customers = null)
    {
        Shift[] shifts = [.. craft.Shifts];
        CraftCheck.Run(craft, [.. shifts.Select(static shift => shift.Walks)]);
        return new()
        {
            ConductorAI = Conductor(),
            WorkerAIBySlots = [.. shifts.Select(static shift => new FacilityAIHolder.WorkTree { DefaultAI = shift.Make() })],
            CustomerAI = customers,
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
