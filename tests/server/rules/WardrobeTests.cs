namespace Server.Tests;

/// <summary>Who wears what, and who goes.</summary>
public sealed class WardrobeTests : IDisposable
{
    const int Kerchief = 1107, Shades = 1401;

    readonly Settled island = new();

    public void Dispose() => island.Dispose();

    Player Player => island.Player;

    UserChara Mewkin(int kind) => Player.Mewkins.First(mewkin => mewkin.CharaId == kind);

    [Fact]
    public void Glasses_that_somebody_is_born_with_are_no_costume()
    {
        new Belongings(Player).Give(ItemCategory.Chara, 1009, 1);

        Assert.Equal(0, Mewkin(1009).CharaModelSet.FaceAccessoryId);
        Assert.Null(Player.Costumes.Find(Shades));
    }

    [Fact]
    public void Whoever_leaves_leaves_the_clothes_behind()
    {
        var leaving = Mewkin(1001);
        new Farewells(Player).Release([leaving.UserCharaId]);

        Assert.Null(Player.Mewkins.Find(leaving.UserCharaId));
        Assert.Equal((1, 0), (Player.Costumes.Get($"{Kerchief}").Amount, Player.Costumes.Get($"{Kerchief}").UseAmount));
    }

    [Fact]
    public void Nobody_is_sent_away_from_work_or_from_an_empty_island()
    {
        string[] all = [.. Player.Mewkins.Select(static mewkin => mewkin.UserCharaId)];
        // Somebody on the other island is no help here.
        new Belongings(Player).Give(ItemCategory.Chara, 1009, 1);
        Mewkin(1009).AreaId = 102;
        island.Refuses(() => new Farewells(Player).Release(all));
        var locked = Mewkin(1000);
        locked.IsLock = true;
        island.Refuses(() => new Farewells(Player).Release([locked.UserCharaId]));
        island.Refuses(() => new Farewells(Player).Release([]));
        island.Refuses(() => new Farewells(Player).Release(["nobody"]));
        Assert.Equal(all.Length + 1, Player.Mewkins.Count);
    }
}
