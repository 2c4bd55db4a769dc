using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests;

public class FacilityRequestTests
{
    readonly PlayerData player = new();
    readonly Server server = new();

    public FacilityRequestTests() => ServiceLocator<INetworkManager>.Bind(server);

    [Fact]
    public async Task An_emptied_fishing_spot_names_every_place_and_nobody()
    {
        player.Data.Facility.Save(new Fishing { FishingId = 1, SpotCount = 3 }, single: true);
        player.Data.UserFacility.Save(new UserFishing { UserFishingId = "pier", FishingId = 1 }, single: true);

        await player.Data.UserFacility.Get("pier")!.RequestEmptySlotAllApi();

        var sent = Assert.IsType<FishingAssignRequest>(server.Sent.Single());
        Assert.Equal([(0, null), (1, null), (2, null)], sent.FishingAssign!.Select(place => (place.SpotNo, place.UserCharaId)));
    }

    [Fact]
    public void Cancelling_names_the_plot_of_the_run()
    {
        var farm = player.Build(FacilityType.Farmland);
        var answered = 0;
        farm.CancelOperation(_ => answered++, null, null);
        farm.CancelOperation(_ => answered++, null, new UserFacilityCreation
        {
            UserFacilityCreationId = "seeds",
            UserAreaPositionId = "plot",
        });

        Assert.Equal([null, "plot"], server.Sent.Cast<FacilityCancelOperationRequest>().Select(request => request.UserAreaPositionId));
        Assert.Equal(2, answered);
    }

    /// <summary>Notes what is sent and answers with nothing new.</summary>
    sealed class Server : QuietNetwork
    {
        public readonly List<object?> Sent = [];

        public override void Request<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isShield)
        {
            Sent.Add(api.Param);
            api.OnSuccess?.Invoke(Activator.CreateInstance<TResponse>());
        }

        public override IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            Request(api, isSheild);
            var answer = new Future<TResponse>();
            answer.Success(Activator.CreateInstance<TResponse>());
            return answer;
        }
    }
}
