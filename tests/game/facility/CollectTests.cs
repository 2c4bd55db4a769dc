using Mewkin2.Net;

namespace Game.Tests.Facilities;

public sealed class CollectTests
{
    readonly FacilityCollectDataControllerManager basket = new();

    static CollectData From(string house, params string[] loaves) => new() { UserFacilityId = house, UserFacilityCreationIds = loaves };

    [Fact]
    public void What_is_collected_during_a_request_goes_with_the_next_and_nothing_goes_twice()
    {
        var told = 0;
        Assert.True(basket.AddCollectData(From("bakery", "a", "b"), () => told++));
        Assert.False(basket.AddCollectData(From("bakery", "b", "c"), () => told++));
        Assert.Equal(["a", "b", "c"], basket.StartCommunication().Single().UserFacilityCreationIds);

        Assert.True(basket.AddCollectData(From("bakery", "c", "d"), () => told += 10));
        Assert.True(basket.HasCollectDataByCreationId("a") && basket.HasCollectDataByCreationId("d"));
        basket.DoSuccess();
        basket.EndCommunition();
        Assert.Equal(1, told);
        Assert.Equal(["d"], basket.StartCommunication().Single().UserFacilityCreationIds);
    }

    [Fact]
    public void The_last_three_who_were_sent_to_a_house_are_asked_first()
    {
        using var bakery = new Bakery();
        PlayerMewkin[] mewkins = [.. ((string[])["mike", "tama", "kuro", "shiro"]).Select(bakery.Settle)];
        bakery.Step(0.2f);
        foreach (var mewkin in mewkins)
            bakery.Manager.RegistAutoAssignHistory("bakery", mewkin.Data.UserCharaId);
        Assert.Equal(mewkins[3], bakery.Manager.GetRecommentAutoAssign("bakery"));
        Assert.Null(bakery.Manager.GetRecommentAutoAssign("mill"));
        Assert.Equal("bakery,shiro,kuro,tama,\n", Preferences.GetText("AutoAssignHistory"));
    }
}
