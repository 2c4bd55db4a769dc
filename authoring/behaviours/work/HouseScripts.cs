using Mewkin2.VisualScripting.FacilityChara;
using Mewkin2.VisualScripting.Playable;

namespace Authoring.Behaviours.Work;

/// <summary>The behaviours of a house that has an inside.</summary>
public static class HouseScripts
{
    /// <summary>How many can work in a house.</summary>
    public static int PlacesIn(int house)
        => ContentList.Classes().OfType<IWorkplace>().FirstOrDefault(placed => placed.Number == house)?.Places ?? 0;

    internal static FacilityAIHolder Make(Craft craft, DataAsset? customers = null)
    {
        Shift[] shifts = [.. craft.Shifts];
        CraftCheck.Run(craft, [.. shifts.Select(static shift => shift.Walks)]);
        foreach (var own in craft.OwnWays)
            CraftCheck.Run(craft, [.. shifts.Select((shift, slot) => (slot == own.Slot ? own.Shift : shift).Walks)]);
        var isShop = customers is not null;
        return new()
        {
            ConductorAI = Conductor(isShop, shifts.SelectMany(static shift => shift.Colleagues).Distinct()),
            WorkerAIBySlots = [.. shifts.Select((shift, slot) => new FacilityAIHolder.WorkTree
            {
                DefaultAI = Finish(shift, craft, isShop), SpecialAI =
                [
                    .. craft.OwnWays.Where(own => own.Slot == slot).Select(own => Finish(own.Shift.For(own.Mewkin), craft, isShop)),
                ],
            })],
            CustomerAI = customers,
            PathActionHolder = new PathActionHolder { Name = "ways" },
        };
    }

    /// <summary>What everybody does at any work: sees to customers, greets, looks forward to the evening, and to being looked at.</summary>
    static WorkerRootStateMachine Finish(Shift shift, Craft craft, bool isShop)
        => (isShop ? shift.Serve() : shift).Greet().Soon(20).ShowOff().Make(craft.Doorway is not null);

    /// <summary>What the house tells everybody about somebody's place.</summary>
    internal enum Presence { Away, Standing, Seated }

    internal static string PresenceOf(int slot) => $"Presence {slot}";

    /// <summary>
    /// The props of a house go by themselves. It opens the counter, and looks
    /// now and then after those whom others count on.
    /// </summary>
    static FacilityConductorRootStateMachine Conductor(bool isShop, IEnumerable<int> watched)
    {
        var conductor = new Machine<FacilityConductorRootStateMachine>("conductor");

        // One customer at a time at the counter.
        var open = conductor.Start(
            "Open", isShop ? [new Mewkin2.VisualScripting.Transaction.Line.Create { Name = "open the counter" }] : []);
        var rest = conductor.State("Conduct", Steps.Wait(2));
        open.To(rest, When.Done);
        StateMaker[] before = [rest];
        foreach (var slot in watched)
        {
            var look = conductor.State($"Look at {slot}", new Transfer { Name = "that one", Slot = slot });
            StateMaker[] notes =
            [
                .. Enum.GetValues<Presence>().Select(how => conductor.State($"{slot} is {how}", Steps.Write(PresenceOf(slot), (int)how))),
            ];
            look.To(
                notes[(int)Presence.Away], When.Done,
                When.Not(new CheckWorkeState { Name = "at work", WorkerState = StateWork.State.Working }))
                .To(notes[(int)Presence.Standing], When.Done, new CheckWorkerStyleType
                {
                    Name = "on its feet",
                    WorkStyleType = WorkStylePostureType.Standing,
                })
                .To(notes[(int)Presence.Seated], When.Done);
            foreach (var state in before)
                state.To(look, When.Done);
            before = notes;
        }
        foreach (var state in before.Except([rest]))
            state.To(rest, When.Done);
        return conductor;
    }
}
