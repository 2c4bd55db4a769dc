using Mewkin2.Net;

namespace Game.Tests.Characters;

/// <summary>Somebody who comes again is the same one, who begins anew.</summary>
public sealed class ReturnTests : IDisposable
{
    readonly Village village = new();

    CharaManager Manager => village.Meadow.Manager;

    public ReturnTests()
    {
        var data = ServerDataManager.Create(new SceneObject("data").Transform);
        data.Chara.Save([new Chara { CharaId = 1, CharaModelSet = new CharaModelSet() }]);
        (village.Resource.DefaultHeadModel, village.Resource.DefaultBodyModel) = (Doll.Clothes("mesh_head"), Doll.Clothes("mesh_body"));
        Manager.npcMewkinMaxEnterNum = 1;
    }

    public void Dispose() => village.Dispose();

    NPCMewkin Visit()
    {
        var visit = Manager.CreateNPCMewkin(village.Meadow[0, 0], isEnter: false);
        village.Meadow.Step(1f);
        return visit.Result!;
    }

    static readonly Dictionary<string, Action<NPCMewkin, Village>> doings = new()
    {
        ["nothing"] = static (_, _) => { },
        ["walks"] = static (mewkin, village) => mewkin.MoveControl.MoveToPoint(village.Meadow[5, 5], null, (Action?)null),
        ["comes in"] = static (mewkin, _) => mewkin.StartEntering(),
        ["dances"] = static (mewkin, _) => mewkin.StartRandomAction(0, 0, null),
        ["is tapped"] = static (mewkin, _) => Village.Tap(mewkin),
        ["stands still"] = static (mewkin, _) => mewkin.Claims.Take(),
        ["is tinted"] = static (mewkin, _) => mewkin.SetColor(Color.Black),
        ["is fading"] = static (mewkin, _) => mewkin.Hide(),
        ["is indoors"] = static (mewkin, _) => mewkin.Model.StartIndoorMode(),
        ["is on a screen"] = static (mewkin, _) => mewkin.Model.StartUIMode(),
        ["looks at somebody"] = static (mewkin, village) => mewkin.Model.AimStart(
            new LookAtFeature.Data { transform = village.Settle(3, 3).CachedTransform }, 0.5f),
        ["makes a face"] = static (mewkin, _) => mewkin.Model.SetEnableMotionUpdate(false),
        ["goes along"] = static (mewkin, _) => mewkin.Owner.Add<TransformFollow>(),
        ["hears of something"] = static (mewkin, _) => mewkin.AIRunner.SetForAll("secret", 1),
        ["rides"] = static (mewkin, _) => mewkin.CachedTransform.SetParent(new SceneObject("boat").Transform),
        ["is large"] = static (mewkin, _) => mewkin.CachedTransform.LocalScale *= 2,
        ["slips through"] = static (mewkin, _) => (mewkin.IsPassThrough, mewkin.VanishTargetValue) = (true, 0.5f),
    };

    public static TheoryData<string> Doings => [.. doings.Keys];

    [Theory, MemberData(nameof(Doings))]
    public void A_visitor_keeps_nothing_of_the_visit_before(string doing)
    {
        var visitor = Visit();
        var first = Traits.Of(visitor.Owner);
        doings[doing](visitor, village);
        village.Meadow.Step(0.1f);
        Manager.RemoveMewkin(visitor, isDestroy: true);
        Assert.Equal((true, 0), (visitor.IsGone, Manager.NPCMewkinCount));
        Assert.Same(visitor, Visit());
        Assert.Same(Manager.CachedTransform, visitor.CachedTransform.Parent);
        var changes = Traits.Changes(first, Traits.Of(visitor.Owner));
        Assert.True(changes == "", changes);
    }

    [Fact]
    public void A_customer_comes_again_for_another_order_with_an_empty_bag()
    {
        var first = Come("first");
        first.SetHoldObject(Bag(first));
        first.SetBagItem(7, isSingle: false, null);
        Manager.RemoveMewkin(first, isDestroy: true);
        Assert.True(first.IsGone);
        var second = Come("second");
        Assert.Same(first, second);
        Assert.Equal(("second", true, false), (second.userStoreOrderId, second.IsHoldedStoreBag, second.Bag!.itemMultiRoot.ActiveSelf));
        Assert.NotSame(second, Come("third"));
    }

    [Fact]
    public void What_one_has_played_with_comes_to_the_next_as_it_was_made()
    {
        var template = SceneObject.Draft("things").Add<HoldObjectGroup>();
        var ball = new SceneObject("ball", template.Transform).Add<HoldObject>();
        Doll.AddPart(ball.Transform, "round");
        (template.Label, template.HoldObjects) = ("toys", [new() { Key = "ball", HoldObject = ball }]);
        var (one, next) = (village.Settle(), village.Settle(2, 2));
        var things = Manager.TakeThings(template, one.CachedTransform);
        var fresh = Traits.Of(things.Owner);

        var held = one.HoldObject(things.GetHoldObject("ball"), CharaBase.JointType.RightGrip)!;
        held.SetColor(Color.Black);
        held.StartIndoorMode();
        held.ApplyVanish(0.5f);
        held.SetLifeTime(1f);
        one.PutGroundHoldingObject(CharaBase.JointType.RightGrip);
        one.ReleaseHoldObject(CharaBase.JointType.RightGrip);
        Manager.PutAway(things);

        Assert.Same(things, Manager.TakeThings(template, next.CachedTransform));
        Assert.Same(next.CachedTransform, things.Transform.Parent);
        Assert.Equal("", Traits.Changes(fresh, Traits.Of(things.Owner)));
    }

    StoreCustomerMewkin Come(string order)
    {
        var coming = Manager.CreateStoreCustomerMewkin(new UserStoreOrder { UserStoreOrderId = order, SkinId = 1 });
        village.Meadow.Step(0.1f);
        return coming.Result;
    }

    static StoreBagHoldObject Bag(StoreCustomerMewkin customer)
    {
        var bag = new SceneObject("bag", customer.CachedTransform).Add<StoreBagHoldObject>();
        (bag.itemRoot, bag.itemMultiRoot, bag.itemSingleRoot) =
            (new("items", bag.Transform), new("several", bag.Transform), new("one", bag.Transform));
        bag.constraintTarget = bag.Transform;
        new SceneObject("picture", bag.itemSingleRoot.Transform).Add<Engine.Rendering.SpriteRenderer>();
        bag.Init(isDuplicatedObject: false);
        return bag;
    }
}
