/*
 * Shows decorations and facilities being placed, stored, sold and tapped. Nearly all of it goes
 * the same way: open an island or player, wait until the game or a screen is ready, then open a
 * dialog or act as a player would, by a click handler or a Hand. Some shows build on others, so
 * ShowSaleQuestion runs ShowSale, which runs ShowStorage, and a change to an early one reaches the
 * later ones. Records are saved to ServerDataManager before the screen that displays them is
 * opened.
 */
using System.Collections;
using System.Numerics;
using Engine.Input;
using Mewkin2.Net;
using Multilingual;
using Server;

namespace App.Shows;

/// <summary>Things that are moved about on the island.</summary>
static class PlacementShows
{
    /// <summary>
    /// Serves both as the Id of a placed decoration and as the DecoId of its table row.
    /// </summary>
    const int Bench = 101001;

    /// <summary>A bench that was taken up and turned.</summary>
    [Show("edit-bench")]
    static void EditBench()
    {
        var bench = TakeUp(Bench);
        // TakeUp has already put the bench into edit mode, which the loop in Turn needs in order
        // to begin at all.
        bench.StartRoutine(Turn(bench));
    }

    /// <summary>The screen on which many things are moved at once.</summary>
    [Show("rearranging")]
    public static void Rearrange()
    {
        // PutAway and DragOffShelf start from here too; neither may touch the edit screen until it
        // is on top of the stack and has finished processing, so each waits for that itself.
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        MultipleEditModeUtility.StartMultipleEditMode();
    }

    /// <summary>Whatever is touched now is put away.</summary>
    [Show("putting-away")]
    static void PutAway()
    {
        Rearrange();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false });
        // The tab takes a number, so the order of EditModeType has to match that of the tabs.
        GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.modeTabs.OnClickTab((int)MultipleEditModeUtility.EditModeType.Storage);
    }

    /// <summary>A finger pulls a sunflower off the shelf and puts it on the lawn.</summary>
    [Show("shelf-drag")]
    static void DragOffShelf()
    {
        Rearrange();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false });
        // Cells that are not active are passed over, since First could otherwise give the finger
        // one that is not on display.
        var cell = World.Current.FindAll<UIParkDecoMenuItem>().First(static cell => cell.Owner.Active);
        // The finger stays down from Press to Lift, through both moves, so that it is one single
        // drag.
        new Hand().Press(cell.Owner).Wait(3).Move(new(0, 260), 12).Wait(20).Move(new(60, 100), 20).Wait(10).Lift();
    }

    [Show("storage")]
    static void ShowStorage() => OpenStorage(UIFacilityDecoDialog.ViewType.Deco);

    [Show("storage-facilities")]
    static void ShowFacilities() => OpenStorage(UIFacilityDecoDialog.ViewType.Facility);

    static void OpenStorage(UIFacilityDecoDialog.ViewType view)
    {
        SamplePlayer.Open();
        // Two of each decoration. The DecoId as text doubles as the record's own id, which keeps
        // the ids apart as long as there is one record for each decoration.
        ServerDataManager.I.UserDeco.Save([.. ServerDataManager.I.Deco.GetAll().Select(
            static deco => new UserDeco { UserDecoId = $"{deco.DecoId}", DecoId = deco.DecoId, Amount = 2 })]);
        // One of each facility, at level 2, so that the facility view has something to list as
        // well.
        ServerDataManager.I.UserFacilityPossession.Save([.. ServerDataManager.I.Facility.GetAll().Select(
            static facility => new UserFacilityPossession { FacilityId = facility.FacilityId, PossessionCount = 1, Level = 2 })]);
        GameUI.I.Stacker.Open<UIFacilityDecoDialog>(UIFacilityDecoDialog.AssetPath, new UIFacilityDecoDialog.Param { ShowViewType = view });
    }

    /// <summary>What could be put up now, by size and kind.</summary>
    [Show("deco-menu")]
    static void ShowMenu()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        TextHolder.I.Load([Category.SortFilter]);
        // Amounts run from 1 to 5 and start over: index 0 gets 1, index 4 gets 5, index 5 gets 1
        // again. This shows different counts side by side.
        ServerDataManager.I.UserDeco.Save([.. ServerDataManager.I.Deco.GetAll().Select(
            static (deco, i) => new UserDeco { UserDecoId = $"{deco.DecoId}", DecoId = deco.DecoId, Amount = i % 5 + 1 })]);
        UIOpen.OpenParkDecoMenu();
    }

    /// <summary>A finger asks for the name of one, and then takes it.</summary>
    [Show("deco-menu-pick")]
    static void PickFromMenu()
    {
        ShowMenu();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIParkDecoMenu, IsProcessing: false });
        // The sixth active cell; ElementAt throws if there are fewer than six.
        var cell = World.Current.FindAll<UIParkDecoMenuItem>().Where(static cell => cell.Owner.Active).ElementAt(5);
        // First a long press of 60, then after a pause of 30 a short tap on the same cell, so that
        // the two count as separate touches.
        new Hand().Press(cell.Owner).Wait(60).Lift().Wait(30).Tap(cell.Owner);
    }

    [Show("deco-check")]
    static void ShowCheck()
    {
        HudShows.Open();
        var deco = ServerDataManager.I.Deco.Get(Bench)!;
        var icon = deco.LoadIconAsync();
        // The icon is loaded before the dialog opens, so the dialog does not have to appear
        // without it.
        SampleIsland.WaitFor(() => icon.IsCompleted);
        // Confirming only closes the dialog by popping it off the stack; nothing is built.
        GameUI.I.Stacker.Open<UIParkDecoBuildingCheck>(UIParkDecoBuildingCheck.AssetPath, new UIParkDecoBuildingCheck.Param
        {
            deco = deco, enableFader = true, onCreate = static () => GameUI.I.Stacker.Pop(),
        });
    }

    /// <summary>Two things chosen, and how many of a third.</summary>
    [Show("storage-sale")]
    static void ShowSale()
    {
        ShowStorage();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIFacilityDecoDialog, IsProcessing: false });
        // Single demands exactly one decoration panel in the world and throws otherwise. Sale mode
        // has to be on before the cells are clicked, or the clicks would not choose things for
        // sale.
        World.Current.FindAll<UIFacilityDeco_Deco>().Single().OnClickSell();
        // The filter is lazy: whether a cell is active is read only after the cells before it have
        // been clicked.
        foreach (var cell in World.Current.FindAll<UIParkDecoMenuItem>().Where(static cell => cell.Owner.Active).Take(3))
            cell.OnClick();
    }

    [Show("storage-sale-question")]
    static void ShowSaleQuestion()
    {
        ShowSale();
        World.Current.FindAll<UIFacilityDeco_Deco>().Single().OnClickSaleOK();
    }

    /// <summary>What Mewkins have found where they played.</summary>
    [Show("deco-reward")]
    static void ShowReward()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var bench = FieldManager.I.CurrentArea!.GetDecoAll().Find(static deco => deco.Id == Bench)!;
        CameraManager.I.Control.MoveLookAtAndDistance(bench.CachedTransform.Position, 18f, 0.1f, autoXRotation: true);
        // One row for a single Mewkin and one for two, both with rate 1, saved before the taps
        // below so that the rates are there when the bench is tapped.
        ServerDataManager.I.DecoRewardRate.Save([
            .. new[] { 1, 2 }.Select(static count => new DecoRewardRate { CharaCount = count, RewardRate = 1 }),
        ]);
        bench.Playable!.OnTap();
        bench.Playable.OnTap();
    }

    /// <summary>Somebody takes the car out.</summary>
    [Show("vehicle")]
    static void ShowVehicle()
    {
        const int toyCar = 102801;
        // The car has to be on the island before it can be searched for; First below throws if no
        // VehicleControl is found.
        DecorationShows.Look(101002, 16, [(toyCar, 101002, 8, 4)]);
        var deco = FieldManager.I.CurrentArea!.GetDecoAll().OfType<VehicleControl>().First();
        deco.Playable!.OnTap();
        deco.StartRoutine(Follow(deco));
    }

    static IEnumerator Follow(VehicleControl deco)
    {
        // Has no end of its own. The vehicle keeps moving, so its position is read again every
        // tenth of a second and the camera sent after it.
        while (true)
        {
            CameraManager.I.Control.MoveLookAtAndDistance(deco.Vehicle.CachedTransform.Position, 16f, 0.05f, autoXRotation: true);
            yield return new WaitSeconds(0.1f);
        }
    }

    [Show("notice-board")]
    static void ShowNoticeBoard()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.MoveLookAtAndDistance(DecoManager.I.BBS!.CachedTransform.Position, 18f, 0.1f, autoXRotation: true);
    }

    [Show("storage-detail")]
    static void ShowDetail()
    {
        SamplePlayer.Open();
        // Relies on the sample player owning the bench; without such a record there is nothing to
        // open the dialog with.
        var owned = ServerDataManager.I.UserDeco.GetByDecoId(Bench)!;
        // The handler for building is empty, so that button leads nowhere here.
        GameUI.I.Stacker.Open<UIDecoDetailDialog>(UIDecoDetailDialog.AssetPath, new UIDecoDetailDialog.Param(owned.Deco!)
        {
            UserDeco = owned, OnClickBuild = static _ => { },
        });
    }

    /// <summary>
    /// A house is whatever does not lie on the grid and has at least one recipe; the plot below is
    /// whatever does lie on the grid.
    /// </summary>
    [Show("storage-detail-house")]
    static void ShowHouse() => ShowFacility(static facility => facility is { IsGridFacility: false, Recipes.Length: > 0 });

    [Show("storage-detail-plot")]
    static void ShowPlot() => ShowFacility(static facility => facility.IsGridFacility);

    static void ShowFacility(Func<Facility, bool> isMeant)
    {
        SamplePlayer.Open();
        // Takes the first row in table order that fits, and throws if none does. OfType also drops
        // rows of other types.
        UIFacilityDetailDialog.OpenDialog(ServerDataManager.I.Facility.GetAll().OfType<Facility>().First(isMeant).FacilityId);
    }

    [Show("storage-detail-chances")]
    static void ShowChances()
    {
        SamplePlayer.Open();
        GameUI.I.Stacker.Open<UIDecoRewardRateDialog>(
            UIDecoRewardRateDialog.AssetPath, new AppUIStackerDefaultParam { enableFader = true });
    }

    /// <summary>Every square of the island has something on it, and one thing is moved to and fro.</summary>
    [Show("bench-decorating")]
    static void Crowd()
    {
        // The squares are worked out inside the callback, as the list is built there and not when
        // the show begins.
        CameraShows.Open(static () => SampleIsland.Decorate([.. Squares()]));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        MultipleEditModeUtility.StartMultipleEditMode();
        // Besides the screen, the camera control must be free again, because the piece to be moved
        // is chosen by the point the camera looks at.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false }
            && !CameraManager.I.Control.IsControlStop);
        // The piece nearest to that point, so that the finger starts in the middle of the view.
        var middle = FieldManager.I.CurrentArea!.GetDecoAll().MinBy(
            static deco => Vector3.Distance(deco.CachedTransform.Position, CameraManager.I.Control.LookAtPosition))!;
        middle.StartEditMode(null);
        var hand = new Hand().Press(Hand.CenterOf(middle.Owner)).Wait(4);
        // The moves go in fours, (160, 60), (-160, 60), (160, -60) and (-160, -60), which add up
        // to zero, so the piece does not wander off however long it lasts. The finger is not
        // lifted at the end.
        for (var i = 0; i < 200; i++)
            hand.Move(new Vector2(i % 2 == 0 ? 160 : -160, i % 4 < 2 ? 60 : -60), 12);
    }

    static IEnumerable<(int Id, int Park, int X, int Y)> Squares()
    {
        var tables = new GameTables();
        // Only pieces of 2 by 2 cells are used, to fit the steps of two below. At least one must
        // exist, or the remainder by zero throws.
        var small = tables.Fixed.Deco!.Where(static deco => deco.ObjectSize.ToCells() == new Vector2Int(2, 2))
            .Select(static deco => deco.DecoId).ToArray();
        var count = 0;
        // Goes through each park row by row in steps of two cells, so that neighbours touch
        // without overlapping: a park of 4 by 4 gets (0, 0), (2, 0), (0, 2) and (2, 2). The count
        // runs on from park to park, so the kinds take turns over the whole island and do not
        // begin again with each park.
        foreach (var park in tables.Master.Park!.Cast<ParkRow>())
            for (var y = 0; y < park.Rows; y += 2)
                for (var x = 0; x < park.Columns; x += 2)
                    yield return (small[count++ % small.Length], park.ParkId, x, y);
    }

    static DecoControl TakeUp(int decoId)
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        // The first placed decoration with this id; the lines below fail if the island has none.
        var deco = FieldManager.I.CurrentArea!.GetDecoAll().Find(deco => deco.Id == decoId)!;
        CameraManager.I.Control.LookAtPosition = deco.CachedTransform.Position;
        deco.StartEditMode(null);
        return deco;
    }

    static IEnumerator Turn(DecoControl deco)
    {
        // Flips every two seconds for as long as the decoration is in edit mode, so leaving that
        // mode also ends the routine.
        while (deco.IsEditMode)
        {
            yield return new WaitSeconds(2);
            GameUI.I.editButtons.OnClickFlip();
        }
    }
}
