using Engine.Rendering;
using Multilingual;

namespace Server.Tests;

/// <summary>What the player can be given or buy, as the game shows it.</summary>
public sealed class GrantableTests : IDisposable
{
    /// <summary>Has every picture and every text.</summary>
    sealed class Shelf : IContentLoader, ITextSetLoader, ICurrencySprites
    {
        static readonly Sprite picture = new(new Texture(1, 1));

        public IFuture<T> LoadAsync<T>(string path) where T : Asset
        {
            var future = new Future<T>();
            future.Success((T)(object)picture);
            return future;
        }

        public void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError)
            => onComplete?.Invoke(new TextSet(Enum.GetValues<TextIdCommon>().Select(static id => KeyValuePair.Create((int)id, $"{id}"))));

        public Sprite? CoinSprite => picture;
        public Sprite? CoinMSprite => picture;
        public Sprite? ExpSprite => picture;
        public Sprite? LotteryTicketSprite => picture;
        public Sprite? DecoTicketSprite => picture;
        public Sprite? GetGoldSprite(UIGoldIcon.Type type) => picture;
        public Sprite? GetTokenSprite(TokenType type) => picture;
        public Sprite? GetSubscriptionSprite(SubscriptionPassType type) => picture;
    }

    readonly RunningServer server = new();
    readonly GameClient game = new();

    [Fact]
    public void Whatever_the_tables_sell_or_give_has_a_name_and_a_picture()
    {
        game.LogIn();
        var shelf = new Shelf();
        ServiceLocator<IContentLoader>.Bind(shelf);
        ServiceLocator<ICurrencySprites>.Bind(shelf);
        TextHolder.I.Initialize(shelf, default);
        TextHolder.I.Load([Category.Common]);

        var tables = new GameTables();
        var things = TableTests.References().Select(static row => (row.Type, row.Id))
            .Concat(
                tables.Goods.Where(static good => !good.IsSet).Select(static good => (good.Type, Id: good.ContentId))).Distinct().ToArray();
        var faults = new List<string>();
        foreach (var (type, id) in things)
        {
            var thing = new Reward(type, id, 1);
            if (string.IsNullOrEmpty(thing.GetName()))
                faults.Add($"{type} {id} has no name");
            // Mewkins come themselves.
            if (type == ItemCategory.Chara)
                continue;
            if (game.Await(thing.LoadIconAsync(cancellation: TestContext.Current.CancellationToken)) is null)
                faults.Add($"{type} {id} has no picture");
            if (new ShopItemPackage
            {
                ShopItemPackageId = 1,
                Content = [new ShopItem { ItemCategory = (int)type, ContentId = id }],
            }.IconRecord is null)
                faults.Add($"{type} {id} has no picture in the shop");
        }
        Assert.Empty(faults);
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }
}
