/*
 * Brings up to three Mewkins to a house with a shop and points the camera there once one has
 * bought something. The steps depend on each other: the game has to be running before the shop is
 * looked up, a worker must be at work before anybody is invited, and a sale must be through before
 * the camera turns.
 */
using System.Numerics;
using Vorneth;

namespace App.Shows;

/// <summary>Visitors buy something at a house.</summary>
static class PassersByShows
{
    /// <summary>
    /// Searched anew at each use; the first facility with a shop counts, and using it fails if
    /// there is none.
    /// </summary>
    static FacilityControl House => FacilityManager.I.FacilityList.Find(static house => house.Shop is not null)!;

    [Show("shop-queue")]
    static void Queue()
    {
        CameraShows.Open(static () => HouseShows.BeginWork(static house => house.FacilityId == HouseShows.Bakery));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var shop = House.Shop!;
        SampleIsland.WaitFor(() => shop.GetWorker() is { Worker.StateWork.IsWorking: true });
        // Squared distance gives the same order as distance; with fewer than three free Mewkins,
        // just those come.
        foreach (var passer in ServiceLocator<ICharaManager>.Instance.GetAllFreeMewkin(CharaFlag.PlayerMewkin)
            .OrderBy(static mewkin => Vector3.DistanceSquared(mewkin.CachedTransform.Position, House.CachedTransform.Position))
            .Take(3))
            shop.InviteCustomer(passer, isImmediate: true);
        SampleIsland.WaitFor(() => shop.CustomerList.Any(
            static customer => customer.StateShopping is { Transaction.CurrentState: WorkTransaction.State.Saled }));
        CameraManager.I.Control.LookAtPosition = House.CachedTransform.Position + new Vector3(0, 0, -2);
        CameraManager.I.Control.Distance = 20f;
    }
}
