using Mewkin2.Net;

namespace Game.Tests.Facilities;

/// <summary>Who is to work where, before anybody goes there.</summary>
public sealed class SlotListTests : IDisposable
{
    readonly Bakery bakery = new();
    readonly FacilitySlotController list = new();

    public void Dispose() => bakery.Dispose();

    [Fact]
    public void Whoever_has_a_place_already_trades_it()
    {
        var (first, second, third) = (bakery.Settle("first"), bakery.Settle("second"), bakery.Settle("third"));
        list.CreateSlot(bakery.House);
        Assert.Equal([null, null], list.GetEditSlotWorker());
        list.SetOrTradeSlotMewkin(first, 0, bakery.House);
        list.SetOrTradeSlotMewkin(second, 1, bakery.House);
        list.SetOrTradeSlotMewkin(second, 0, bakery.House);
        Assert.Equal([second, first], list.GetEditSlotWorker());
        list.SetOrTradeSlotMewkin(third, 0, bakery.House);
        Assert.Equal([third, first], list.GetEditSlotWorker());
    }

    [Fact]
    public void The_best_are_recommended_each_for_one_place()
    {
        var (_, best, good) = (Settle("clumsy", 1), Settle("best", 9), Settle("good", 5));
        list.CreateSlot(bakery.House, bakery.Record.Facility.GetSlotInfo());
        FacilitySlotController.SetSlotWorkerWithRecommend(bakery.House, list.SlotList);
        Assert.Equal([best, good], list.GetEditSlotWorker());
        Assert.Equal([9, 5], list.SlotList.Select(static slot => slot.GetSlotRequireParamPoint()));
    }

    PlayerMewkin Settle(string id, int skill)
    {
        var mewkin = bakery.Settle(id);
        mewkin.Data.Params = [new UserCharaParamView { Id = (int)CharaParam.COOK, Level = skill }];
        return mewkin;
    }
}
