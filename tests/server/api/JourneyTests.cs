using System.Diagnostics.Metrics;
using Microsoft.Data.Sqlite;

namespace Server.Tests;

public sealed class JourneyTests : IDisposable
{
    const int Bakery = 1001, FishingHut = 1003, Bread = 10100002;

    readonly RunningServer server = new();
    readonly GameClient game = new();

    ServerDataManager Data => game.Data;
    UserFacility FacilityOf(int id) => (UserFacility)Data.UserFacility.GetFacilityById(id).Single();

    [Fact]
    public void A_day_on_the_island_is_there_again_tomorrow()
    {
        game.LogIn();
        var field = game.Send(new AreaTopApi(), request => request.AreaId = 101);
        Assert.Equal(3, field.FacilityPositionInfo!.Length);
        Assert.Equal("モチ", Data.User!.Name);

        // The first loaf is in the oven already.
        var bakery = FacilityOf(Bakery);
        game.Send(new FacilityAddCreateStockApi(), request =>
            (request.UserFacilityId, request.CreateData) = (bakery.UserFacilityId, [new CreateData(100101), new CreateData(100101)]));
        server.Clock.Advance(TimeSpan.FromMinutes(1));
        game.Send(
            new FacilityCollectApi(),
            request => request.CollectData = [.. Data.UserFacilityCreation.GetAllByList().Select(run => new CollectData(run))]);
        Assert.Equal(3, Data.UserItem.Get(Bread)!.Amount);

        game.Send(new MissionReceiveRewardsApi(), request => request.UserMissionId = "1");
        game.Send(
            new FacilityBuildApi(),
            request => (request.FacilityId, request.AreaId, request.PositionInfo) = (FishingHut, 101, Settled.At(0, 2, 101004)));
        game.Send(
            new CharaChangeSkinApi(),
            request => (request.UserCharaId, request.CharaSkinId) = (Data.UserChara.GetAllByList()[0].UserCharaId, 3));
        var before = Look();

        server.Restart();
        game.Restart();
        game.LogIn();
        field = game.Send(new AreaTopApi(), request => request.AreaId = 101);

        Assert.Equal(before, Look());
        Assert.Equal((360 - 150, 3), (Data.User!.Coin, Data.UserItem.Get(Bread)!.Amount));
        Assert.Contains(field.FacilityPositionInfo!, position => position.UserFacilityId == FacilityOf(FishingHut).UserFacilityId);
        Assert.Empty(server.Faults);
    }

    [Fact]
    public void Whoever_played_on_elsewhere_starts_from_the_title()
    {
        game.LogIn();
        string token = game.Token!;
        server.Clock.Advance(TimeSpan.FromMinutes(1));
        game.Await(server.Look(token));
        // In the log it would look like the cause of some other test's failure.
        using var told = new Hearing();
        var failure = Record.Exception(() => game.Send(new AreaTopApi(), request => request.AreaId = 101));
        Assert.IsAssignableFrom<NetworkManager.NetworkException>(failure);
        Assert.Contains("べつの 場所で", string.Concat(told));
        Assert.Equal(1, game.TitleReturns);
    }

    /// <summary>A busy server comes to it only when the player has begun anew from the title.</summary>
    [Fact]
    public void Who_gave_up_a_login_and_made_another_is_not_taken_for_somebody_else()
    {
        game.LogIn();
        server.Clock.Advance(TimeSpan.FromMinutes(1));
        using (var busy = new SqliteConnection($"Data Source={Path.Combine(server.Folder, "players.db")};Pooling=False"))
        {
            busy.Open();
            using var work = busy.BeginTransaction(deferred: false);
            using var patience = new CancellationTokenSource();
            using var arrivals = new MeterListener();
            var arrival = new TaskCompletionSource();
            arrivals.InstrumentPublished = static (instrument, self) =>
            {
                if (instrument.Name == "http.server.active_requests")
                    self.EnableMeasurementEvents(instrument);
            };
            arrivals.SetMeasurementEventCallback<long>((_, _, _, _) => arrival.TrySetResult());
            arrivals.Start();
            var login = server.Send(new UserTopApi().Path, RunningServer.Pack(new UserTopRequest()), game.Token, patience: patience);
            game.Await(arrival.Task);
            patience.Cancel();
            game.Until(() => login.IsCanceled);
        }
        game.Send(new AreaTopApi(), request => request.AreaId = 101);
        Assert.Empty(server.Faults);
    }

    object Look()
        => (Data.User!.Name, Data.User.Coin, Data.User.Exp, Data.User.Level, Data.UserGold!.Sum, Data.UserMission.Get("1")!.Status,
            string.Join(' ', Data.UserItem.GetAllByList().Select(item => $"{item.ItemId}:{item.Amount}")),
            string.Join(' ', Data.UserChara.GetAllByList().Select(mewkin => $"{mewkin.Name}:{mewkin.SkinId}")));

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }
}
