using Authoring.Behaviours;
using Mewkin2.VisualScripting.FacilityChara.Object.Door;
using Mewkin2.VisualScripting.Transaction;
using Mewkin2.VisualScripting.Transaction.Line;
using Vorneth.VisualScripting;

namespace Authoring;

/// <summary>What customers do with what they have bought, as soon as they have it, and what they say.</summary>
sealed record Treat(string Gesture, params string[] Words);

/// <summary>Houses that sell to passers-by: the queue in front of the door, and what a purchase is like.</summary>
static class Shops
{
    /// <summary>From the house's middle to the first in the queue, and from one to the next.</summary>
    const float Front = 1.75f, Distance = 0.75f;
    const int Places = 3;

    public static void Open(SceneObject house)
    {
        var counter = new SceneObject("counter", house.Transform);
        var shop = counter.Add<ShopControl>();
        // Whoever buys stands at the door; the others move up afterwards.
        shop.isAutoLeaveOutLine = false;
        var line = shop.outLineControl.m_LocatorsRoot = new SceneObject("line", counter.Transform).Transform;
        for (var i = 0; i < Places; i++)
        {
            var place = new SceneObject($"place {i}", line).Transform;
            (place.LocalPosition, place.LocalEuler) = (new Vector3(0.25f * i, 0, Front + Distance * i), new Vector3(0, 180, 0));
        }
    }

    /// <summary>Longer than any clerk is busy with something else.</summary>
    const float Patience = 90f;

    /// <summary>It can't wait, steps up to the counter, takes what it gets, pays, and is happy all the way home.</summary>
    /// <param name="frontDoor">Of the house, by its number.</param>
    /// <param name="treat">What it gets.</param>
    public static CustomerRootStateMachine Buy(int frontDoor, Treat treat)
    {
        var buyer = new Machine<CustomerRootStateMachine>("buyer").Given("SaledObject", "Transaction");
        var choose = buyer.Start("Choose", Gesture("gaze"), Steps.Feel(EmotionID.Onpu), Steps.Wait(1f, 1.5f));
        var ask = buyer.State("Ask", Steps.CalmDown(), new JoinLine { Name = "step up" }, new Open
        {
            Name = "open the door", Index = frontDoor,
        });
        var wait = buyer.State("Wait", new WaitServiceOf { Name = "clerk" });
        var tired = buyer.State("No use", Steps.Say("また くるニャ…"), Gesture("pause_shy"));
        var watch = buyer.State("Watch", new WaitState { Name = "goods", TargetState = WorkTransaction.State.Saled });
        var hold = buyer.State(
            "Hold",
            new Mewkin2.VisualScripting.Chara.HoldObject { Name = "hold", Joint = CharaBase.JointType.RightGrip }
                .Reads(static p => p.Target, "SaledObject"),
            Gesture("joy"),
            Steps.Feel(EmotionID.Heart));
        var pay = buyer.State("Pay", new Pay { Name = "pay" }, Steps.Surround(EffectId.ShopCoin), Gesture("bow"));
        // As far as home nobody has ever brought it.
        var enjoy = buyer.State("Enjoy", Steps.CalmDown(), Steps.Mumble(treat.Words), Gesture(treat.Gesture, 2));
        var done = buyer.State("Done", new End { Name = "a good bargain" });
        var leave = buyer.State(
            "Leave",
            Steps.CalmDown(),
            new Close { Name = "close the door", Index = frontDoor },
            new LeaveOutLine { Name = "make room" },
            new Exit { Name = "leave" },
            new Mewkin2.VisualScripting.InfinityWait { Name = "go" });
        choose.To(ask, When.Done, new CanLine { Name = "room at the counter" });
        ask.To(wait, When.Done);
        // Nobody likes to miss that.
        var turn = buyer.State("My turn", Steps.Mumble("ぼくの ばんニャ！", "どれに しようかニャ…"), new WaitServiceOf { Name = "clerk" });
        wait.To(turn, new IsInServiceOf { Name = "the first" }).To(watch, When.Done).To(tired, When.After(Patience));
        turn.To(watch, When.Done).To(tired, When.After(Patience));
        tired.To(leave, When.Done);
        watch.To(hold, When.Done, new IsState { Name = "it has got it", TargetState = WorkTransaction.State.Saled }).To(leave, When.Done);
        hold.To(pay, When.Done);
        pay.To(enjoy, When.Done);
        enjoy.To(done, When.Done);
        done.To(leave, When.Done);
        return buyer;

        static UniversalActionParam Gesture(string name, int times = 1) => Steps.Play(Acts.Of($"seq_buy_{name}", name, times));
    }
}
