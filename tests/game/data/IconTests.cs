using Engine.Rendering;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Data;

public sealed class IconTests : IDisposable, IContentLoader
{
    readonly GameData game = new();
    readonly Dictionary<string, Sprite> icons = [];
    readonly List<string> asked = [];

    public IconTests() => ServiceLocator<IContentLoader>.Bind(this);

    public void Dispose()
    {
        ServiceLocator<IContentLoader>.Unbind(this);
        game.Dispose();
    }

    IFuture<T> IContentLoader.LoadAsync<T>(string path)
    {
        asked.Add(path);
        var load = new Future<T>();
        if (icons.TryGetValue(path, out var icon))
            load.Success((T)(object)icon);
        else
            load.Fail(new FileNotFoundException(path));
        return load;
    }

    Sprite Put(string path) => icons[path] = new Sprite(new Texture(1, 1)) { Name = path };

    [Fact]
    public void An_icon_is_kept_but_its_placeholder_is_not()
    {
        var placeholder = Put("item/icn_itm_99999900");
        var item = new Item { AssetPrefixId = 123 };
        Sprite? shown = null;

        item.LoadIcon(icon => shown = icon);
        Assert.Same(placeholder, shown);
        var real = Put("item/icn_itm_00000123");
        item.LoadIcon(icon => shown = icon, cache: false);
        Assert.Same(real, shown);
        Assert.Null(item.CachedIcon);

        item.LoadIcon();
        asked.Clear();
        item.LoadIcon(icon => shown = icon);
        Assert.Empty(asked);

        real.Destroy();
        item.LoadIcon();
        Assert.Single(asked);
    }

    public static TheoryData<IIconRecord, string> Paths => new()
    {
        { new Area { AreaId = 101 }, "ui/areaicon/ui_areaicon_0101 ui/areaicon/ui_areaicon_9001" },
        { new CharaModel { AssetPrefixId = 2001 }, "chara/icn_chr_10002001 chara/icn_chr_19999999" },
        { new CharaParamSetting { CharaParamId = 4 }, "ui/param/mewkinparam_ability004" },
        { new Deco { AssetPrefixId = 12 }, "deco/icn_dec_000012" },
        {
            new Facility { AssetPrefixId = 31, SkinId = 2, ObjectSize = new ObjectSize { X = 9, Y = 11 } },
            "facility/icn_fct_003102 facility/icn_fct_999100" },
        {
            new Facility { AssetPrefixId = 31, ObjectSize = new ObjectSize { X = 10, Y = 10 } },
            "facility/icn_fct_003100 facility/icn_fct_999200" },
        { new Fishing { FishingId = 3 }, "facility/icn_fct_702100 facility/icn_fct_999100" },
        { new Npc { NpcId = 7 }, "chara/icn_chr_20007" },
        { new PuzzlePiece { RewardType = ItemCategory.Coin }, "ui/puzzle/ui_puzzle_icon_coin_000 puzzle/icn_pzl_02012400" },
    };

    [Theory]
    [MemberData(nameof(Paths), DisableDiscoveryEnumeration = true)]
    public void Icons_lie_where_content_puts_them(IIconRecord record, string paths)
    {
        var isCalled = false;
        record.LoadIcon(_ => isCalled = true);

        Assert.Equal(paths, string.Join(' ', asked));
        Assert.False(isCalled);
    }

    [Theory]
    [InlineData(ItemCategory.Item, 1, true)]
    [InlineData(ItemCategory.Item, 2, false)]
    [InlineData(ItemCategory.Deco, 9, false)]
    [InlineData(ItemCategory.Coin, 0, false)]
    public void Rewards_borrow_icons_and_end_without_one(ItemCategory type, int id, bool hasIcon)
    {
        game.Manager.Item.Save([new Item { ItemId = 1, AssetPrefixId = 5 }, new Item { ItemId = 2 }]);
        Put("item/icn_itm_00000005");

        Sprite?[] shown = [];
        new Reward(type, id, 1).LoadIcon(icon => shown = [icon]);

        Assert.Equal(hasIcon, Assert.Single(shown) is not null);
    }

    [Fact]
    public void A_puzzle_shows_the_coins_of_the_island_it_is_played_on()
    {
        var piece = new PuzzlePiece { RewardType = ItemCategory.Coin };
        foreach (var areaId in (int[])[101, 102])
        {
            game.Manager.User = new User { CurrentAreaId = areaId };
            var coin = Put(string.Format(PuzzlePiece.CoinIconNamePath, areaId));
            Sprite? shown = null;
            piece.LoadIcon(icon => shown = icon);
            Assert.Same(coin, shown);
        }
    }
}
