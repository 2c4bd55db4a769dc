using Engine;
using Mewkin2;
using Vorneth.VisualScripting;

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
        foreach (var own in craft.OwnWays)
            CraftCheck.Run(craft, [.. shifts.Select((shift, slot) => (slot == own.Slot ? own.Shift : shift).Walks)]);
        var isShop = customers is not null;
        return new()
        {
            ConductorAI = Conductor(isShop),
            WorkerAIBySlots = [.. shifts.Select((shift, slot) => new FacilityAIHolder.WorkTree
            {
                DefaultAI = Finish(shift, craft, isShop), SpecialAI = [.. craft.OwnWays.Where(own => own.Slot == slot).Select(own => Finish(own.Shift.For(own.Mewkin), craft, isShop))],
            })],
            CustomerAI = customers,
            PathActionHolder = new PathActionHolder { Name = "ways" },
        };
    }

    /// <summary>What everybody does at any work: sees to customers, greets, looks forward to the evening, and to being looked at.</summary>
    static WorkerRootStateMachine Finish(Shift shift, Craft craft, bool isShop) => (isShop ? shift.Serve() : shift).Greet().Soon(20).ShowOff().Make(craft.Doorway is not null);

    /// <summary>The props of a house go by themselves; it only has to be there, for the shared blackboard to live.</summary>
    static FacilityConductorRootStateMachine Conductor(bool isShop)
    {
        var conductor = new Machine<FacilityConductorRootStateMachine>("conductor");
        UniversalActionParam conduct = new Mewkin2.VisualScripting.InfinityWait { Name = "conduct" };
        // One customer at a time at the counter.
        conductor.Start("Conduct", isShop ? [new Mewkin2.VisualScripting.Transaction.Line.Create { Name = "open the counter" }, conduct] : [conduct]);
        return conductor;
    }
}
