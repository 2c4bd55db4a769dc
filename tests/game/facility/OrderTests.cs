using Mewkin2.Net;

namespace Game.Tests.Facilities;

public sealed class OrderTests : IDisposable
{
    readonly Bakery bakery = new();

    public void Dispose() => bakery.Dispose();

    void Order() => bakery.House.AddCreationReserve(new CreateData(5), []);

    [Fact]
    public void Taps_in_a_row_are_one_request_and_none_waits_longer_than_two_seconds()
    {
        for (var tap = 0; tap < 4; tap++)
        {
            Order();
            bakery.Step(0.5f);
        }
        bakery.Step(0.5f);
        Order();
        Assert.True(bakery.House.IsCreationRequesting);
        bakery.Step(2f);
        Assert.Equal([4, 1], bakery.Orders.Select(static order => order.Loaves));
        Assert.Equal(2f, bakery.Orders[0].At, 0.15f);
        Assert.Equal(3.3f, bakery.Orders[1].At, 0.15f);
        Assert.False(bakery.House.IsCreationRequesting);
    }

    [Theory, InlineData(false, 5), InlineData(true, 7)]
    public void What_was_ordered_since_is_used_up_whatever_the_answer_to_an_earlier_order_says(bool isRefused, int left)
    {
        bakery.Data.Recipe.Save([
            new Recipe { RecipeId = 5, RecipeMaterial = [new RecipeMaterial { ItemId = Bakery.FlourId, UseCount = 1 }] },
        ]);
        bakery.Data.UserItem.Save([new UserItem { ItemId = Bakery.FlourId, Amount = bakery.Flour = 10 }]);
        var flour = bakery.Data.UserItem.Get(Bakery.FlourId)!;
        void Order(int loaves)
        {
            for (var loaf = 0; loaf < loaves; loaf++)
                this.Order();
        }

        Order(3);
        bakery.House.TryRequestCreationReserveWithPool();
        Order(2);
        bakery.Step(0.1f);
        Assert.Equal((7, 5), (bakery.Flour, flour.Amount));
        bakery.IsRefusing = isRefused;
        bakery.Step(1f);
        Assert.Equal(left, flour.Amount);
    }

    [Fact]
    public void A_refused_order_sends_everybody_home_again()
    {
        var mike = bakery.Settle("mike");
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.Step(0.2f);
        bakery.IsRefusing = true;
        Order();
        bakery.House.TryRequestCreationReserveWithPool();
        Assert.True(bakery.House.IsWorking);
        bakery.Step(0.5f);
        Assert.False(bakery.House.IsWorking);
        Assert.Null(mike.WorkingFacility);
        Assert.False(bakery.House.IsCreationRequesting);
    }

    [Fact]
    public void Whoever_could_not_be_replaced_keeps_the_place()
    {
        bakery.Record.AssignSlots![0]!.SetUserCharaId("mike");
        bakery.IsRefusing = true;
        var change = bakery.House.RequestUpdateAssign(0, "tama", isForce: false, TestContext.Current.CancellationToken);
        bakery.Step(0.2f);
        Assert.True(change.IsFaulted);
        Assert.Equal("mike", bakery.Record.AssignSlots[0]!.AssignUserCharaId);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_player_hears_whether_an_order_is_cancelled(bool isRefusing)
    {
        bakery.Bake("loaf", 60);
        bakery.IsRefusing = isRefusing;
        bool? isCancelled = null;
        bakery.House.CancelCreationImpl(null, answer => isCancelled = answer);
        bakery.Step(0.2f);
        Assert.Equal(!isRefusing, isCancelled);
    }
}
