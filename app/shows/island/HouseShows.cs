/*
 * Stages houses with Mewkins at work: single interiors, a parcel being opened, and large towns for
 * benchmarks. LookInto chooses the first house, runs Work to open the island with jobs assigned,
 * and then enters the view of that house. BeginWork saves the item and recipe tables and leaves
 * slots and jobs to Employ. Build instead starts work on the running island and lets Grow add
 * Mewkins and houses, employing everyone anew.
 */
using System.Collections;
using System.Numerics;
using Mewkin2.Net;
using Server;
using Vorneth;
using Vorneth.StateMachineAssets;

namespace App.Shows;

/// <summary>Houses with Mewkins at work.</summary>
static class HouseShows
{
    /// <summary>
    /// Also the value LookInto puts back into SampleIsland.FirstHouse, and the kind of house Grow
    /// fills the town with.
    /// </summary>
    internal const int Bakery = 1001;

    [Show("houses-at-work")]
    static void Work()
    {
        CameraShows.Open(BeginWork);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.Distance = 30;
    }

    [Show("house-view")]
    static void Bread() => LookInto(Bakery);

    [Show("house-jam")]
    static void Jam() => LookInto(1002);

    [Show("house-fish")]
    static void Fish() => LookInto(1003);

    [Show("house-flowers")]
    static void Flowers() => LookInto(1004);

    [Show("house-wood")]
    static void Wood() => LookInto(1005);

    [Show("house-cafe")]
    static void Coffee() => LookInto(1006);

    [Show("house-mill")]
    static void Flour() => LookInto(1007);

    [Show("house-milk")]
    static void Milk() => LookInto(1008);

    [Show("house-honey")]
    static void Honey() => LookInto(1009);

    [Show("house-eggs")]
    static void Eggs() => LookInto(1010);

    [Show("house-yarn")]
    static void Yarn() => LookInto(1011);

    /// <summary>What no quality shows by itself: the mirror in the yarn house.</summary>
    [Show("house-mirror")]
    static void Mirror()
    {
        // The switch is static and outlives the show, so it is turned off again when the world
        // ends. It is set before the house is opened.
        QualityManager.IsEnableMirror = true;
        World.Ended += static () => QualityManager.IsEnableMirror = false;
        LookInto(1011);
    }

    [Show("house-ice")]
    static void Ice() => LookInto(1121);

    [Show("house-lanterns")]
    static void Lanterns() => LookInto(1122);

    [Show("house-soap")]
    static void Soap() => LookInto(1123);

    [Show("house-buns")]
    static void Buns() => LookInto(1101);

    [Show("house-tea")]
    static void Tea() => LookInto(1102);

    [Show("house-pottery")]
    static void Pottery() => LookInto(1103);

    /// <summary>From the side, where a wall would be in the way.</summary>
    [Show("house-side")]
    static void Aside()
    {
        LookInto(Bakery);
        var (camera, isThere) = (CameraManager.I.Control, false);
        // The cast below needs the facility view to be the current state, and the move starts from
        // its default mode.
        SampleIsland.WaitFor(() => camera.CurrentState is CameraControlStateFacilityView { CurrentViewModeType: FacilityViewScene.ViewModeType.Default });
        ((IFacilityViewCamera)camera.CurrentState!)
            .MoveAndLook(() => isThere = true, FacilityViewScene.ViewModeType.ViewMode, isSkip: false);
        // The turn waits for the callback of the move, so it is applied to a camera that has
        // arrived.
        SampleIsland.WaitFor(() => isThere);
        camera.AddRotation(new Vector2(0, 55), isClamp: true);
    }

    /// <summary>The player never had a windmill: it lies there in its parcel, and opens after a while.</summary>
    [Show("house-parcel")]
    static void Parcel()
    {
        const int windmill = 1007;
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        // The possession is stored before PutOut places the house as a new one.
        ServerDataManager.I.UserFacilityPossession.Save(
            new UserFacilityPossession { FacilityId = windmill, PossessionCount = 1 }, single: true);
        var house = FacilityManager.I.PutOut(
            windmill, CameraManager.I.Control.LookAtPosition, new EditModeParam(EditModeFlag.NewPlacement));
        SampleIsland.WaitFor(() => house.IsCompleted);
        // Runs on unawaited, so the show method returns while the parcel is still closed.
        Open(house.Result!).Forget();

        static async Task Open(FacilityControl house)
        {
            await Wait.Seconds(0.4f);
            await CameraManager.I.Control.MoveLookAtAndDistance(house.CachedTransform.Position, 24f, 0.1f, autoXRotation: true);
            await Wait.Seconds(1.2f);
            // A house without a build direction just stays as it is. The parcel's own destroy
            // token goes along, tying the animation to its life.
            if (house.Owner.Find<FacilityBuildDirection>() is { } parcel)
                await parcel.StartDirection(parcel.DestroyToken);
        }
    }

    /// <summary>As the player sees it who has tapped the house.</summary>
    static void LookInto(int number)
    {
        // Must be set before Work opens the island. Work returns after the game has started, so
        // the usual first house can be restored right away.
        SampleIsland.FirstHouse = number;
        Work();
        SampleIsland.FirstHouse = Bakery;
        var house = FacilityManager.I.GetFacilityByFacilityId(number)!;
        house.StartViewMode();
        CameraManager.I.Control.StartFacilityView(house);
        GameUI.I.Top.Show(false);
        // An empty or absent setting leaves the machines as they are.
        if (AppSettings.Get("BEHAVIOUR", "") is { Length: > 0 } step)
            BeginWith(house, step);
    }

    /// <summary>`MEWKIN_BEHAVIOUR=skate` names what whoever can do it in the house begins with.</summary>
    static void BeginWith(FacilityControl house, string step)
    {
        // Needs both the house's AI holder and at least one Mewkin already working there; before
        // that there may be no running machine to reset.
        SampleIsland.WaitFor(() => house.Playable is { AIHolder: not null }
            && ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin().Any(
                mewkin => mewkin.WorkingFacility == house && mewkin.StateWork?.CurrentWorkState == StateWork.State.Working));
        // Only default machines that have a state of exactly this name are changed; other slots
        // keep their start.
        var machines = house.Playable!.AIHolder!.WorkerAIBySlots.Select(static place => place.DefaultAI)
            .OfType<StateMachineAsset>().Where(machine => Array.Exists(machine.States, state => state.Name == step));
        // Every state is written, not just the named one, so the former start loses its mark.
        foreach (var state in machines.SelectMany(static machine => machine.States))
            state.IsStartState = state.Name == step;
        // Comes after the marks, so that a reset machine begins at the new start. It reaches all
        // who work in this house, including those whose machine lacks the step.
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin().Where(mewkin => mewkin.WorkingFacility == house))
            mewkin.AIRunner.Peek()!.ResetHard();
    }

    /// <summary>Every place of every house is taken, and there is something to do for hours.</summary>
    internal static void BeginWork() => BeginWork(static _ => true);

    /// <summary>
    /// The filter decides which stored houses get workers and a job. Houses must be saved before
    /// the call, as they are read from UserFacility here.
    /// </summary>
    internal static void BeginWork(Func<IUserFacility, bool> where)
    {
        var (data, tables) = (ServerDataManager.I, new GameTables());
        data.Item.Save(tables.Fixed.Items);
        data.Recipe.Save(tables.Fixed.Recipe);
        data.Time.SetServerTime(DateTime.UtcNow);
        // The queue hands out each Mewkin once, so nobody is given two places in the same call.
        Employ(data.UserFacility.GetAll().Where(where), new Queue<UserChara>(data.UserChara.GetAll()));
    }

    static void Employ(IEnumerable<IUserFacility> houses, Queue<UserChara> mewkins)
    {
        foreach (var house in houses)
        {
            // Once the queue is empty, the remaining slots are left untouched, but the house still
            // gets its job below.
            foreach (var slot in house.AssignSlots!)
                if (mewkins.TryDequeue(out var mewkin))
                    slot.SetUserCharaId(mewkin.UserCharaId);
            // One job per house, named after it. The 36,000 seconds match the ten hours between
            // start and end, and the house needs at least one recipe.
            ServerDataManager.I.UserFacilityCreation.Save(new UserFacilityCreation
            {
                UserFacilityCreationId = $"job {house.UserFacilityId}", UserFacilityId = house.UserFacilityId,
                RecipeId = house.Facility.Recipes[0].RecipeId, CreationCount = 1,
                UseTime = 36_000, CreationStartDate = DateTime.UtcNow, CreationEndDate = DateTime.UtcNow.AddHours(10),
            }, single: true);
        }
    }

    /// <summary>A whole town: 24 houses, and 40 Mewkins at work in them.</summary>
    [Show("bench-houses")]
    static void Town() => Build(null);

    /// <summary>The same with 300 decorations, and something to tell above 60 things.</summary>
    [Show("bench-full-island")]
    static void FullTown()
    {
        const int floors = 200, others = 100;
        Build(static () => SampleIsland.Decorate([
            .. DecorationShows.Spread(floors, isFloor: true),
            .. DecorationShows.Spread(others, isFloor: false),
        ]));
        // Runs after Build, when the things exist; with fewer than 60 on the island, each gets an
        // icon.
        foreach (var thing in World.Current.FindAll<ObjectBase>().Take(60))
            GameUI.I.WorldSpaceUI.Open(
                WorldSpaceUIType.MissionCompleteIconForObject, new UIMissionCompleteIconForObject.Param(thing, null));
    }

    static void Build(Action? prepare)
    {
        CameraShows.Open(prepare);
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        // Starts the houses that are there already; Grow later employs everybody again, across old
        // and new houses.
        BeginWork();
        var done = FacilityManager.I.StartRoutine(Grow());
        // The routine must be finished before the check below, which would otherwise miss the
        // Mewkins it adds.
        SampleIsland.WaitFor(() => done.Done);
        // A minute at most: one or two may never find the way through so many houses.
        var frames = 60 * 30;
        // Compared before it is counted down, so 1,800 checks may fail and the next one gives up.
        SampleIsland.WaitFor(() => frames-- == 0
            || ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin().All(static mewkin => mewkin.StateWork is { IsWorking: true }));
        CameraManager.I.Control.Distance = 45;
    }

    static IEnumerator Grow()
    {
        var (data, charas, houses) = (ServerDataManager.I, ServiceLocator<ICharaManager>.Instance, FacilityManager.I);
        // Copies existing Mewkins under new ids to fill up to 40. Each is copied once at most, so
        // it takes 20 to reach 40; with 40 or more, Take gets zero or less and yields none.
        UserChara[] more = [.. data.UserChara.GetAll().Take(40 - data.UserChara.Count).Select(static (twin, i) => new UserChara
        {
            UserCharaId = $"twin {i}", CharaId = twin.CharaId, Name = twin.Name, AreaId = twin.AreaId, SkinId = twin.SkinId,
            CharaModelSet = twin.CharaModelSet, CharaUniqueProfile = twin.CharaUniqueProfile,
        })];
        // The records are stored first, then the characters are made from them.
        data.UserChara.Save(more);
        yield return charas.CreatePlayerMewkins(more);
        var parks = FieldManager.I.CurrentArea!.GetParkAll();
        // Counts on from the houses already there, so the island ends with 24, or keeps what it
        // has if there are more.
        for (var i = houses.FacilityCount; i < 24; i++)
        {
            var record = new UserFacility { UserFacilityId = $"twin {i}", FacilityId = Bakery, AreaId = FieldManager.I.CurrentArea.AreaId };
            data.UserFacility.Save(record, single: true);
            // The two remainders spread the houses over 12 by 14 cells: number 10 lands on 6 and
            // 8. The pair repeats only after 28 numbers, so no two below 24 share a cell.
            var place = new PositionInfo(new(i * 3 % 12, i * 5 % 14), 0, parks[i % parks.Length].ParkId);
            // Yielding inside the loop finishes one house before the next begins.
            yield return TaskSteps.Run(
                () => houses.CreateFacility(new CreateFacilityParam(record, new UserFacilityPosition(), place), default));
        }
        // A fresh queue with the twins included goes over all houses from the first, replacing the
        // earlier assignment where it reaches. PrepareWork comes last, once slots and jobs are
        // stored.
        Employ(data.UserFacility.GetAll(), new Queue<UserChara>(data.UserChara.GetAll()));
        yield return TaskSteps.Run(() => houses.PrepareWork(default));
    }
}
