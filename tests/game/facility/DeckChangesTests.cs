using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests.Facilities;

public class DeckChangesTests
{
    readonly PlayerData player = new();
    readonly Server server = new();

    public DeckChangesTests() => ServiceLocator<INetworkManager>.Bind(server);

    static UserStoreSlot Counter(string mewkin) => new() { UserStoreId = "store", UserStoreSlotId = "counter", UserCharaId = mewkin };

    [Fact]
    public async Task The_server_hears_once_who_serves_in_the_end()
    {
        var deck = new SceneObject("deck").Add<UIPlacementMewkin>();
        deck.AddChangedFacilitySlotList(Counter("tama"));
        deck.AddChangedFacilitySlotList(new UserFacilitySlot { UserFacilityId = "bakery" });
        deck.AddChangedFacilitySlotList(Counter("mike"));

        await deck.SendPlacementMewkinData();
        await deck.SendPlacementMewkinData();

        Assert.Equal(["mike"], server.Told);
        Assert.Equal("mike", player.Data.UserStore.Get("store")!.Slots![0].UserCharaId);
    }

    sealed class Server : QuietNetwork
    {
        public readonly List<string?> Told = [];

        public override IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            if (api.Param is not StoreAssignRequest { UserStoreSlots: { } slots })
                throw new NotSupportedException(api.Path);
            Told.AddRange(slots.Select(static slot => slot.UserCharaId));
            var answer = new Future<TResponse>();
            answer.Success(
                (TResponse)(object)new StoreAssignResponse { UserStores = [new UserStore { UserStoreId = "store", Slots = slots }] });
            return answer;
        }
    }
}
