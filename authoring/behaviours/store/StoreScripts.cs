using Authoring.Areas;
using Mewkin2.VisualScripting.PlayableChara;
using Mewkin2.VisualScripting.UI;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours.Stores;

/// <summary>
/// What goes on in the store: whoever serves is glad of every customer, and the customers move up, wish, thank and leave.
/// </summary>
sealed class StoreScripts : IContent
{
    const string Order = "Order",
        OrderNow = "OrderCopy",
        LineSpeed = "LineSpeed",
        ReplaceSpeed = "ReplaceSpeed",
        IsChangingPlaces = "ReplaceOrderFlg";
    const string IsComplete = "IsComplete",
        HasEverything = "StartComplete",
        GotSomething = "IsGetAction",
        IsTapped = "TapAction",
        NobodyThere = "NoCustomerMode",
        TellsOfNobody = "NoOrdersVisibleFlag";

    static readonly string[] FromOutside =
    [
        Order, OrderNow, LineSpeed, ReplaceSpeed, IsChangingPlaces, IsComplete, HasEverything, GotSomething, IsTapped,
        NobodyThere, "OpenUI", "IsBoundAction", "LineOK",
    ];

    public void Declare(ContentList list) => list.Add(StoreAIHolder.GetAssetPath(StoreControl.FacilityId), static () => new StoreAIHolder
    {
        ConductorAI = Conduct(), WorkerAiData = [new() { aiData = Serve() }], InStoreAiData = Shop(), FieldLineAiData = Queue(),
        PathActionHolder = new PathActionHolder { Name = "ways" },
    });

    static FacilityConductorRootStateMachine Conduct()
    {
        var machine = new Machine<FacilityConductorRootStateMachine>("store");
        machine.Start("Conduct", new Mewkin2.VisualScripting.InfinityWait { Name = "conduct" });
        return machine;
    }

    static UniversalActionParam Gesture(string name, int times = 1) => Steps.Play(Acts.Of($"seq_store_{name}", name, times));
    static UniversalConditionParam HasMoved => When.Not(new Mewkin2.VisualScripting.Common.Conditinal.EqualInt { Name = "same place" }
        .Reads(static p => p.Value1, Order).Reads(static p => p.Value2, OrderNow));
    static UniversalConditionParam MakesRoom => When.Not(new Mewkin2.VisualScripting.Common.Conditinal.EqualInt { Name = "at the counter" }
        .Reads(static p => p.Value1, OrderNow));
    static UniversalActionParam Remember => new Vorneth.VisualScripting.UniversalActions.WriteIntActionParam
    {
        Name = "remember the place", Target = Order,
    }.Reads(static p => p.Value, OrderNow);

    static CustomerRootStateMachine Shop()
    {
        var shop = new Machine<CustomerRootStateMachine>("customer").Given(FromOutside);
        var go = shop.Start("Go", Remember, Walk(LineSpeed));
        // While they pass each other, somebody else may be asked to the counter. The wish to
        // change is forgotten first, or it would begin for ever.
        var turn = shop.State("Turn", Steps.Write(IsChangingPlaces, false));
        var pass = shop.State("Change places", Remember, Walk(ReplaceSpeed));
        var aside = shop.State("Make room", Remember, WalkAround(ReplaceSpeed));
        var wish = shop.State("Wish", new StoreShowBalloon { Name = "wish" }.Reads(static p => p.Index, Order));
        var wait = shop.State("Wait", new Mewkin2.VisualScripting.InfinityWait { Name = "wait" });
        var fidget = shop.State("Fidget", Gesture("gaze"));
        var take = shop.State("Take", Steps.Write(GotSomething, false), Steps.CalmDown(), Gesture("joy"), Steps.Feel(EmotionID.Onpu));
        var greet = shop.State("Greet", Steps.Write(IsTapped, false), Gesture("wave"), Steps.Mew());
        var thank = shop.State("Thank", Gesture("hop", 2), Steps.Feel(EmotionID.Heart), Steps.Mew());
        var hide = shop.State("Be silent", new StoreHideBalloon { Name = "be silent" });
        var leave = shop.Exit("Leave", new StoreHideBalloon { Name = "be silent" }, Steps.CalmDown());

        foreach (var walk in (StateMaker[])[go, pass, aside])
            walk.To(leave, When.True(IsComplete)).To(turn, When.True(IsChangingPlaces)).To(wish, When.Done);
        turn.To(aside, When.Done, MakesRoom).To(pass, When.Done);
        wish.To(wait, When.Done);
        wait.To(leave, When.True(IsComplete))
            .To(thank, When.True(HasEverything))
            .To(hide, HasMoved)
            .To(take, When.True(GotSomething))
            .To(greet, When.True(IsTapped))
            .To(fidget, When.After(5f, 6f));
        foreach (var act in (StateMaker[])[fidget, take, greet])
            act.To(leave, When.True(IsComplete)).To(thank, When.True(HasEverything)).To(wait, When.Done);
        thank.To(leave, When.True(IsComplete)).To(thank, When.Done);
        hide.To(turn, When.True(IsChangingPlaces)).To(go, When.Done);
        return shop;
    }

    static UniversalActionParam Walk(string speed)
        => new MoveToTransform { Name = "go" }.Reads(static p => p.Target, Order).Reads(static p => p.Speed, speed);

    /// <summary>Behind the others: whoever is asked to the counter comes the short way.</summary>
    static UniversalActionParam WalkAround(string speed)
        => new MoveToTransformViaPath { Name = "go around", PathId = StorePlace.WayBehind, IgnorePathUsed = true }
            .Reads(static p => p.Target, Order).Reads(static p => p.Speed, speed);

    /// <summary>Outside there is nothing to do but to look forward to it.</summary>
    static CustomerRootStateMachine Queue()
    {
        var queue = new Machine<CustomerRootStateMachine>("line").Given(FromOutside);
        var stand = queue.Start("Stand", Steps.Wait(3f, 6f));
        var look = queue.State("Look around", Gesture("gaze"));
        var hum = queue.State("Hum", Steps.Feel(EmotionID.Onpu), Steps.Wait(1.6f));
        var still = queue.State("Still", Steps.CalmDown());
        stand.To(look, When.Done, When.Chance(60)).To(hum, When.Done);
        look.To(stand, When.Done);
        hum.To(still, When.Done);
        still.To(stand, When.Done);
        return queue;
    }

    static CommonRootStateMachine Serve()
    {
        var serve = new Machine<CommonRootStateMachine>("clerk").Given(FromOutside);
        var stand = serve.Start("Stand", Steps.Write(TellsOfNobody, false), Steps.Wait(5f, 5f));
        var tidy = serve.State("Tidy up", Gesture("gaze"));
        var thank = serve.State("Thank", Steps.Write(IsComplete, false), Gesture("bow"));
        var greet = serve.State("Greet", Steps.Write(IsTapped, false), Gesture("wave"), Steps.Mew());
        var alone = serve.State(
            "Alone", Steps.Write(TellsOfNobody, true), new Mewkin2.VisualScripting.InfinityWait { Name = "wait for somebody" });
        stand.To(alone, When.True(NobodyThere)).To(thank, When.True(IsComplete)).To(greet, When.True(IsTapped)).To(tidy, When.Done);
        foreach (var act in (StateMaker[])[tidy, thank, greet])
            act.To(stand, When.Done);
        alone.To(stand, When.False(NobodyThere)).To(greet, When.True(IsTapped));
        return serve;
    }
}
