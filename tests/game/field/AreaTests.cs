using System.Numerics;
using Engine.Physics;
using Engine.Sound;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Field;

public sealed class AreaTests : IDisposable
{
    sealed class Scenery : ObjectBase
    {
        public bool IsBroken;
        public int Ticks;

        protected override void OnInit()
        {
            if (IsBroken)
                throw new InvalidOperationException("broken");
        }

        protected override void OnExecute() => Ticks++;
    }

    /// <summary>Its manager ticks it, as the store's does.</summary>
    sealed class Counter : ObjectBase, IAreaPart
    {
        public bool IsFloorMode;
        public int Ticks;

        bool IAreaPart.IsTickedByArea => false;

        void IAreaPart.OnPrepareArea(AreaControl area) { }
        public override void OnChangeFloorMode(bool isFloorMode) => IsFloorMode = isFloorMode;
        protected override void OnExecute() => Ticks++;
    }

    readonly Island island = new();

    public void Dispose() => island.Dispose();

    DecoControl EnterWithDeco()
    {
        island.PutDeco(1, 4, 6);
        island.Shelf["deco/dec_000001"] = Island.House("dec_000001");
        island.Enter();
        return Assert.Single(island.Area.GetDecoAll());
    }

    [Fact]
    public void Things_stand_where_the_server_says_and_close_the_paths_below()
    {
        var deco = EnterWithDeco();
        Assert.Equal(new Vector3(-1.5f, 0, -0.5f), deco.CachedTransform.Position);
        var path = island.Field.Path;
        Assert.False(path.GetNearPoint(deco.CachedTransform.Position)!.IsWalk(false));

        // However it goes, nothing of it stays behind.
        deco.Owner.Destroy();
        island.Step();
        Assert.True(path.GetNearPoint(new Vector3(-1.5f, 0, -0.5f))!.IsWalk(false));
    }

    [Fact]
    public void What_goes_back_into_storage_leaves_the_ground_to_whoever_stands_there()
    {
        var standing = EnterWithDeco();
        island.Field.OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType.Remodeling);
        var cell = standing.EditParam!.StartDecoGrid!;

        // Where all is full, the player begins above something else.
        var held = standing.PlacementPark!.EditParkDeco(1, "1", cell, new EditModeParam(EditModeFlag.NewPlacement))!;
        DecoManager.I.MoveControl.BackToStock(held);
        Assert.Same(standing, cell.UseDeco);

        // Elsewhere it was the only thing.
        held = standing.PlacementPark!.EditParkDeco(
            1, "2", standing.PlacementPark.Grid[10, 10]!, new EditModeParam(EditModeFlag.NewPlacement))!;
        var place = held.CachedTransform.Position;
        DecoManager.I.MoveControl.BackToStock(held);
        Assert.True(island.Field.Path.GetNearPoint(place)!.IsWalk(false));
    }

    [Fact]
    public void While_only_floors_can_be_touched_nothing_hidden_or_shown_again_gets_in_the_way()
    {
        var deco = EnterWithDeco();
        island.Field.OnChangeFloorMode(true);
        foreach (var isHidden in (bool[])[true, false])
        {
            island.Field.OnChangeHideMode(isHidden);
            Assert.Equal((!isHidden, false), (deco.IsShow, deco.Colliders[0].Enabled));
        }
        island.Field.OnChangeFloorMode(false);
        Assert.True(deco.Colliders[0].Enabled);
    }

    [Theory, InlineData(false, false), InlineData(true, false), InlineData(false, true)]
    public void Below_a_roof_the_ground_stays_free_though_something_was_put_beside_it_while_all_lay_flat(bool isPicked, bool isNextInHand)
    {
        island.PutDeco(1, 4, 6);
        var arbour = SceneObject.Draft("arbour");
        arbour.Add<DecoControl>();
        var roof = arbour.Add<BoxCollider>();
        (roof.Center, roof.Size) = (new Vector3(0, 1.8f, 0), Vector3.One);
        island.Shelf["deco/dec_000001"] = Template.From(arbour);
        island.Enter();
        var deco = Assert.Single(island.Area.GetDecoAll());
        var place = deco.CachedTransform.Position;

        island.Field.OnChangeHideMode(true);
        if (isPicked)
            deco.SelectStorageObject();
        Crate.Put(island.Field.Path, place + new Vector3(2, 0, 0), Vector3.One);
        island.Field.Path.IsLockPath = isNextInHand;
        island.Field.OnChangeHideMode(false);
        if (isPicked)
            deco.UnSelectStorageObject();
        island.Field.Path.IsLockPath = false;
        Assert.Equal(
            [true, false], ((int[])[0, 2]).Select(x => island.Field.Path.GetNearPoint(place + new Vector3(x, 0, 0))!.IsWalk(false)));
    }

    [Fact]
    public void A_fence_keeps_its_rails_when_another_piece_was_held_over_it()
    {
        island.Enter();
        var park = island.Area.GetParkAll()[0];
        var owner = new SceneObject("fence").Add<DecoControl>();
        DecoJoints[] pieces = [.. Enumerable.Range(0, 3).Select(static i => new SceneObject($"piece{i}").Add<DecoJoints>())];
        foreach (var piece in pieces)
            (piece.root, piece.connecterRight) = (piece.Transform, new SceneObject("rail", piece.Transform));
        pieces[0].Join(owner, park, new(2, 2));
        pieces[1].Join(owner, park, new(4, 2));

        pieces[2].Join(owner, park, new(4, 2));
        pieces[2].Join(owner, park, new(2, 2));
        pieces[2].Leave();
        Assert.Equal([true, false, false], pieces.Select(static piece => piece.connecterRight!.Active));
        pieces[1].Leave();
        Assert.False(pieces[0].connecterRight!.Active);
    }

    [Fact]
    public void Whoever_ticks_things_all_of_them_step_back_for_the_floors()
    {
        island.Enter(Island.Scene(static root => new SceneObject("counter", root.Transform).Add<Counter>()));
        var counter = island.Area.Owner.FindByName("counter")!.Get<Counter>()!;
        island.Field.OnChangeFloorMode(true);
        island.Step();
        Assert.Equal((true, 0), (counter.IsFloorMode, counter.Ticks));
    }

    [Theory]
    [InlineData("left", true)]
    [InlineData("another", false)]
    [InlineData(null, false)]
    public void A_puzzle_waits_as_long_as_the_server_knows_it(string? known, bool isWaiting)
    {
        SaveData.Save(PuzzleSaveData.Key, new PuzzleSaveData { StartResponse = new PuzzleStartResponse { UserPuzzleId = "left" } });
        island.Top!.UserPuzzleId = known;
        island.Enter();
        Assert.Equal(isWaiting, SaveData.HasData(PuzzleSaveData.Key));
    }

    [Fact]
    public void One_broken_thing_costs_itself_alone()
    {
        Reports.Expect("scn_ter_0101/broken", "deco/dec_000001");
        Assets.Provide("Field/Parcel", Island.House("Parcel"));
        island.PutDeco(1, 0, 0);
        island.PutDeco(2, 4, 4);
        island.Shelf["deco/dec_000002"] = Island.House("dec_000002");
        island.Enter(Island.Scene(root =>
        {
            new SceneObject("broken", root.Transform).Add<Scenery>().IsBroken = true;
            new SceneObject("sound", root.Transform).Add<Scenery>();
        }));

        Assert.True(island.Area.IsSetUp);
        Assert.Equal(["Parcel", "dec_000002"], island.Area.GetDecoAll().Select(deco => deco.Owner.Name));
        var (broken, sound) = (Find("broken"), Find("sound"));
        var before = sound.Ticks;
        island.Step();
        island.IsPause = true;
        island.Step();
        Assert.Equal((0, before + 1), (broken.Ticks, sound.Ticks));

        Scenery Find(string name) => island.Area.Owner.FindByName(name)!.Get<Scenery>()!;
    }

    [Fact]
    public void What_was_hidden_comes_back_though_it_never_fades_for_the_camera()
    {
        var deco = EnterWithDeco();
        island.Area.HideAllDeco(true, null);
        Assert.False(deco.Colliders[0].Enabled);
        island.Area.ShowAllDeco(true, null);
        Assert.Equal((true, false), (deco.Colliders[0].Enabled, deco.IsApplyVanish));
    }

    [Fact]
    public void Where_no_place_is_without_flaw_the_best_one_counts_and_not_the_nearest()
    {
        island.Enter();
        var parks = island.Area.GetParkAll();
        var place = ParkControl.FindNearest(
            parks, parks[0].CachedTransform.Position,
            static park => new DummyGridObject(park, new(2, 2), DecoManager.DirectionType.Forward),
            static (_, cell) => 1 + cell.Point.X + cell.Point.Y);
        Assert.Equal(new Vector2Int(0, 0), place?.Cell.Point);
    }

    [Fact]
    public void When_all_is_full_the_thing_is_held_where_it_is_seen_best()
    {
        var deco = EnterWithDeco();
        var park = deco.PlacementPark!;
        park.Grid.Close(deco, default, new(park.Grid.Width, park.Grid.Height));
        var place = ParkControl.FindNearest(
            [park], deco.CachedTransform.Position,
            static park => new DummyGridObject(park, new(2, 2), DecoManager.DirectionType.Forward),
            static (_, cell) => cell.Point == new Vector2Int(6, 10) ? 0 : 1);
        Assert.Equal(new Vector2Int(6, 10), place?.Cell.Point);
    }

    [Fact]
    public void A_house_as_long_as_the_park_finds_the_room_beside_what_stands_there()
    {
        var deco = EnterWithDeco();
        var place = ParkControl.FindNearest(
            island.Area.GetParkAll(), deco.CachedTransform.Position,
            static park => new DummyGridObject(park, new(8, 16), DecoManager.DirectionType.Forward));
        Assert.Equal(new Vector2Int(deco.EditParam!.Point.X + deco.EditParam.Size.X, 0), place!.Value.Cell.Point);
    }

    [Fact]
    public void The_next_copy_takes_the_last_free_place_however_far_and_is_held_beside_the_one_before_when_all_is_full()
    {
        var deco = EnterWithDeco();
        var (grid, size) = (deco.PlacementPark!.Grid, deco.EditParam!.Size);
        grid.Close(deco, default, new(grid.Width, grid.Height));
        foreach (var cell in new[] { grid[12, 12], grid[13, 12], grid[12, 13], grid[13, 13] })
            cell!.UseDeco = null;
        Assert.Equal(new Vector2Int(12, 12), Next());
        Assert.True(ParkControl.HasRoom([deco.PlacementPark], size));
        grid.Close(deco, new(12, 12), size);
        Assert.False(ParkControl.HasRoom([deco.PlacementPark], size));
        Assert.Equal(new Vector2Int(deco.EditParam.Point.X, deco.EditParam.Point.Y - size.Y), Next());
        // With the player's leave, others go into storage for it.
        SettingUtil.SetEditModeTypeEnable(SettingUtil.EditModeType.OverWrite, true);
        Assert.True(ParkControl.HasRoom([deco.PlacementPark], size));
        SettingUtil.SetEditModeTypeEnable(SettingUtil.EditModeType.OverWrite, false);

        Vector2Int Next() => ParkControl.FindNext(
            deco, default, park => new DummyGridObject(park, size, DecoManager.DirectionType.Forward))!.Value.Cell.Point;
    }

    /// <summary>A house that has just been built does so while the player holds it.</summary>
    [Fact]
    public void What_takes_its_old_ground_again_before_it_is_put_down_leaves_that_behind()
    {
        var deco = EnterWithDeco();
        var (park, size) = (deco.PlacementPark!, deco.EditParam!.Size);
        deco.ClosePath(isForce: false);
        deco.EditParam.Move(park, deco.EditParam.Point + new Vector2Int(size.X + 2, 0));
        Assert.Equal(size.X * size.Y, Enumerable.Range(0, park.Grid.Width * park.Grid.Height)
            .Count(i => park.Grid[i % park.Grid.Width, i / park.Grid.Width]!.UseDeco == deco));
    }

    [Fact]
    public void A_refused_way_ends_with_a_game_that_goes_on()
    {
        Reports.Expect("area 102 can't be reached");
        island.Top = null;
        Assert.ThrowsAny<Exception>(() => island.Enter());
        Assert.False(island.Area.IsSetUp);

        Assert.ThrowsAny<Exception>(() => island.Await(island.Field.MoveArea(102, TestContext.Current.CancellationToken)));
        Assert.Equal((false, false), (island.IsPause, island.Field.IsMoveArea));
    }

    [Theory]
    [InlineData(0f, -0.5f, "<23, 0, 19> <23, 0, -19> <-11, 0, -19> <-11, 0, 19>")]
    [InlineData(90f, 0f, "<25, 0, -36> <-13, 0, -36> <-13, 0, -2> <25, 0, -2>")]
    public void The_camera_keeps_to_turned_pieces_of_ground(float yaw, float anchor, string corners)
    {
        var range = new CameraMovementRange(new(6, 10, -19), new(34, 9, 38), new(0, 0, anchor)) { EulerAnglesY = yaw };
        range.UpdateBoundsPoints();
        Assert.Equal(corners, string.Join(' ', range.Points.Select(point => new Vector3(MathF.Round(point.X), 0, MathF.Round(point.Z)))));
    }

    [Fact]
    public void Another_area_lies_behind_a_stretch_of_the_edge()
    {
        var box = Bounds.Around(new Vector3(10, 0, 20), new Vector3(40, 1, 60));
        var right = new EdgeLineSegment { anchor = EdgeLineSegment.Anchor.Right, center = 20, size = 10 };
        Assert.Equal(new Vector3(30, 0, 30), right.GetCenterPosition(box));
        Assert.Equal([true, false, false], new[] { 34.9f, 35f, 24f }.Select(z => right.IsTouchedEdge(box, new Vector3(0, 0, z))));
    }

    [Theory]
    [InlineData("06:00", 1)]
    [InlineData("06:20", 2)]
    [InlineData("06:40", 1)]
    [InlineData("12:00", 3)]
    [InlineData("04:00", 4)]
    public void Pieces_take_turns_by_the_hour_and_the_last_go_on_past_midnight(string time, int piece)
    {
        var area = new SceneObject("area").Add<AreaControl>();
        area.Music = [new() { From = 5, Pieces = [1, 2] }, new() { From = 8, Pieces = [3] }, new() { From = 20, Pieces = [4] }];
        Assert.Equal(piece, area.GetBGMId(DateTime.Today + TimeSpan.Parse(time)));
    }

    /// <summary>Music comes when the test wants it.</summary>
    sealed class SlowShelf : IContentLoader
    {
        readonly Dictionary<string, Future<AudioData>> asked = [];

        public IFuture<T> LoadAsync<T>(string path) where T : Asset => (IFuture<T>)(asked[path] = new Future<AudioData>());

        public void Deliver(int piece) => asked[AudioBGMController.PathOf(piece)].Success(
            new AudioData { id = (uint)piece, clip = new SoundClip(new short[SoundClip.Rate], 1) });
    }

    [Fact]
    public void The_islands_next_piece_waits_when_a_house_has_opened_before_it_is_there()
    {
        const int earlier = 1, next = 2, ofHouse = 3;
        island.Enter();
        var (music, shelf) = (new SceneObject("sounds").Add<SoundManager>().BGM, new SlowShelf());
        ServiceLocator<IContentLoader>.Bind(shelf);
        music.PlayOnLoaded(earlier);
        shelf.Deliver(earlier);
        island.Area.SetDaytimeBGM(earlier);
        island.Area.Music = [new() { Pieces = [next] }];
        Wait();
        var house = music.Bring(ofHouse);
        shelf.Deliver(ofHouse);
        Wait();
        shelf.Deliver(next);
        Wait();
        Assert.Equal(ofHouse, music.GetCurrentID());
        house.Dispose();
        Wait();
        Assert.Equal(next, music.GetCurrentID());

        void Wait()
        {
            for (var frame = 0; frame < 180; frame++)
                island.Step();
        }
    }
}
