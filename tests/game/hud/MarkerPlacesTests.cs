using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Game.Tests.Island;
using UI.TweenAnimation;

namespace Game.Tests.Hud;

/// <summary>Markers keep out of the way of the main screen and of each other.</summary>
public sealed class MarkerPlacesTests
{
    /// <summary>Large enough for a gap in the main screen to be too small.</summary>
    sealed class Sign : WorldSpaceUIBase
    {
        public override bool GivesWay => true;
        protected override bool IsAdjustScreenBounds => true;
        public override Rect Room => new(-120, 0, 240, 260);
        protected override Vector3 GetWorldPosition() => (Vector3)Given!;
    }

    /// <summary>As small as any.</summary>
    sealed class Gift : WorldSpaceUIBase
    {
        public override bool GivesWay => true;
        protected override bool IsAdjustScreenBounds => true;
        public override Rect Room => new(-75, 0, 150, 160);
        protected override bool CanVisible() => Manager.IsVisibleByGameUI;
        protected override Vector3 GetWorldPosition() => (Vector3)Given!;
    }

    /// <summary>Leaves the screen with its house.</summary>
    sealed class Fan : WorldSpaceUIBase
    {
        public override bool GivesWay => true;
        public override Rect Room => new(-120, 0, 240, 260);
        protected override Vector3 GetWorldPosition() => (Vector3)Given!;
    }

    /// <summary>Many products side by side.</summary>
    sealed class Row : WorldSpaceUIBase
    {
        public override bool GivesWay => true;
        public override Rect Room => new(-200, 0, 400, 120);
        protected override Vector3 GetWorldPosition() => Vector3.Zero;
    }

    /// <summary>Products over a house.</summary>
    sealed class Products : WorldSpaceUIBase
    {
        public override bool GivesWay => true;
        protected override bool LiesBehind => true;
        public override Rect Room => new(-200, 0, 400, 120);
        protected override Vector3 GetWorldPosition() => (Vector3)Given!;
    }

    /// <summary>What somebody says who passes.</summary>
    sealed class Words : WorldSpaceUIBase
    {
        protected override bool Walks => true;
        public override Rect Room => new(-120, 0, 240, 260);
        protected override Vector3 GetWorldPosition() => Vector3.Zero;
    }

    readonly Lookout lookout = new();

    /// <summary>One marker, below a main screen that has no parts yet.</summary>
    (UIGameTop Top, WorldSpaceUIBase Marker) OpenAlone<T>(WorldSpaceUIType type, Vector3 place = default) where T : WorldSpaceUIBase, new()
    {
        MarkerCanvas.Open((type, SceneObject.DraftRect("marker").Add<T>()));
        var top = GameUI.I.m_Top = SceneObject.DraftRect("top").Add<UIGameTop>();
        var marker = GameUI.I.WorldSpaceUI.Open(type, place);
        lookout.Wait(1);
        return (top, marker);
    }

    /// <summary>Another marker opens in front of a sign. Nearer to the camera, it comes first.</summary>
    (WorldSpaceUIBase Sign, Vector3 Before) OpenInFront(WorldSpaceUIManager markers, WorldSpaceUIType other)
    {
        GameUI.I.m_Top = SceneObject.DraftRect("top").Add<UIGameTop>();
        var sign = markers.Open(WorldSpaceUIType.MissionCompleteIconForObject, Vector3.Zero);
        lookout.Wait(1);
        var before = sign.Transform.Position;
        markers.Open(other, Vector3.Normalize(lookout.Control.CachedTransform.Position) / 100f);
        lookout.Wait(2);
        return (sign, before);
    }

    [Theory]
    [InlineData(WorldSpaceUIType.MissionCompleteIconForObject, true)]
    [InlineData(WorldSpaceUIType.TextBalloon, false)]
    public void In_view_it_makes_room_for_its_like_not_for_who_passes(WorldSpaceUIType other, bool makesRoom)
    {
        var markers = MarkerCanvas.Open(
            (WorldSpaceUIType.MissionCompleteIconForObject, SceneObject.DraftRect("sign").Add<Sign>()),
            (WorldSpaceUIType.TextBalloon, SceneObject.DraftRect("words").Add<Words>()));
        var (sign, before) = OpenInFront(markers, other);
        Assert.Equal(makesRoom, Vector3.Distance(before, sign.Transform.Position) > 50);
    }

    [Fact]
    public void Products_of_a_nearer_house_hide_no_gift()
    {
        var markers = MarkerCanvas.Open(
            (WorldSpaceUIType.MissionCompleteIconForObject, SceneObject.DraftRect("sign").Add<Sign>()),
            (WorldSpaceUIType.CollectItem, SceneObject.DraftRect("products").Add<Products>()));
        var (gift, before) = OpenInFront(markers, WorldSpaceUIType.CollectItem);
        Assert.Equal((before, gift.Transform), (gift.Transform.Position, gift.Transform.Parent!.Children[^1]));
    }

    [Fact]
    public void Under_a_finger_it_stays_where_it_is_and_in_front()
    {
        var draft = SceneObject.DraftRect("sign").Add<Sign>();
        SceneObject.Rect("button", draft.Transform).Add<Button>();
        MarkerCanvas.Open((WorldSpaceUIType.MissionCompleteIconForObject, draft));
        GameUI.I.m_Top = SceneObject.DraftRect("top").Add<UIGameTop>();
        var sign = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.MissionCompleteIconForObject, Vector3.Zero);
        lookout.Wait(2);
        var (before, button) = (sign.Transform.Position, sign.Owner.Find<Button>()!);
        button.OnPointerDown(new PointerEvent(1, default));
        // Nearer to the camera: it would come first, and take the place.
        GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.MissionCompleteIconForObject, Vector3.Normalize(lookout.Control.CachedTransform.Position) / 100f);
        lookout.Wait(2);
        Assert.Equal((before, sign.Transform), (sign.Transform.Position, sign.Transform.Parent!.Children[^1]));
        button.OnPointerUp(new PointerEvent(1, default));
        lookout.Wait(2);
        Assert.NotEqual((before, sign.Transform), (sign.Transform.Position, sign.Transform.Parent!.Children[^1]));
    }

    [Fact]
    public void A_finger_that_slips_onto_the_next_product_takes_that_one()
    {
        var (first, next) = (Cell("first"), Cell("next"));
        foreach (var (over, taken) in new[] { (next, next), (first, first), (null, first) })
        {
            var finger = new PointerEvent(1, default) { Over = over, Pressed = first, Clicked = first };
            ((IPointerUp)first.Get<UICollectItemOnFacilityIconCell>()!).OnPointerUp(finger);
            Assert.Equal(taken, finger.Clicked);
        }

        static SceneObject Cell(string name)
        {
            var cell = SceneObject.Rect(name);
            cell.Add<Button>();
            cell.Add<UICollectItemOnFacilityIconCell>();
            return cell;
        }
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1920, 1080)]
    public void What_waits_at_the_edge_lies_neither_under_the_main_screen_nor_under_its_like(int width, int height)
    {
        Display.Set(width, height);
        var screen = new Rect(0, 0, width, height);
        MarkerCanvas.Open(
            (WorldSpaceUIType.MissionCompleteIconForObject, SceneObject.DraftRect("sign").Add<Sign>()),
            (WorldSpaceUIType.CollectItem, SceneObject.DraftRect("fan").Add<Fan>()));
        var top = GameUI.I.m_Top = SceneObject.DraftRect("top").Add<UIGameTop>();
        top.coveringRects =
        [
            Part(0, height - 200, 500, 200),
            Part(0, height - 300, 200, 90),
            Part(width - 400, height - 300, 400, 300),
            Part(0, 0, 400, 400),
            Part(width - 200, 0, 200, 500),
            Part(width - 180, height - 500, 180, 160),
        ];
        top.worldUIScreenAdjuster.points =
        [
            Band(AdjustWorldUIDirection.Top, 200, height - 200, width - 400, 2),
            Band(AdjustWorldUIDirection.Bottom, 200, 300, width - 400, 2),
            Band(AdjustWorldUIDirection.Left, 100, 300, 2, height - 500),
            Band(AdjustWorldUIDirection.Right, width - 100, 300, 2, height - 500),
        ];
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 16);
            var signs = new Sign[2];
            foreach (ref var sign in signs.AsSpan())
                sign = (Sign)GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.MissionCompleteIconForObject, new Vector3(40 * cos, 0, 40 * sin));
            var fan = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CollectItem, new Vector3(6 * cos, 0, 6 * sin));
            lookout.Wait(2);
            var rooms = Array.ConvertAll(signs, RoomOf);
            Assert.All(rooms, room => Assert.True(screen.Contains(room.Min) && screen.Contains(room.Max)));
            Assert.DoesNotContain(top.coveringRects, part => Array.Exists(rooms, part.WorldRect.Overlaps));
            Assert.False(rooms[0].Overlaps(rooms[1]));
            Assert.DoesNotContain(rooms, RoomOf(fan).Overlaps);
            fan.Close(isImmediate: true);
            foreach (var sign in signs)
                sign.Close(isImmediate: true);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Among_the_buttons_at_the_lower_edge_it_stays_over_its_place_as_long_as_that_can_be_seen(bool isCovered)
    {
        Display.Set(1920, 1080);
        var (top, sign) = OpenAlone<Sign>(WorldSpaceUIType.MissionCompleteIconForObject);
        var home = sign.Transform.Position;
        top.worldUIScreenAdjuster.points = [Band(AdjustWorldUIDirection.Bottom, 200, home.Y + 300, 1520, 2)];
        top.coveringRects = [Part(home.X + (isCovered ? -50 : 150), 0, 300, home.Y + 100)];
        lookout.Wait(60);
        Assert.Equal(!isCovered, sign.WithinCameraView);
        Assert.Equal(!isCovered, sign.Transform.Position == home);
        Assert.False(top.coveringRects[0].WorldRect.Overlaps(RoomOf(sign)));
    }

    [Theory]
    [InlineData(300, false, true)]
    [InlineData(165, false, true)]
    [InlineData(100, false, true)]
    [InlineData(40, false, false)]
    [InlineData(165, true, false)]
    public void Below_the_upper_edge_it_hangs_over_its_place_as_long_as_that_can_be_seen(int below, bool isCovered, bool isThere)
    {
        Display.Set(1920, 1080);
        var place = new Vector2(960, 1080 - below);
        var (top, gift) = OpenAlone<Gift>(WorldSpaceUIType.MissionCompleteIconForObject, Lookout.GroundAt(place));
        top.worldUIScreenAdjuster.points = [Band(AdjustWorldUIDirection.Top, 200, 760, 1520, 2)];
        top.coveringRects = [Part(isCovered ? 900 : 1100, 900, 300, 180)];
        lookout.Wait(60);
        var at = gift.Transform.Position.AsVector2();
        Assert.Equal((isThere, isThere), (gift.WithinCameraView, Vector2.Distance(place, at) < 80));
        Assert.True(new Rect(0, 0, 1920, 1080).Contains(RoomOf(gift).Max));
        Assert.False(top.coveringRects[0].WorldRect.Overlaps(RoomOf(gift)));
    }

    [Fact]
    public void After_a_screen_it_is_in_its_place_at_once_wherever_the_view_was_meanwhile()
    {
        Display.Set(1920, 1080);
        var (top, gift) = OpenAlone<Gift>(WorldSpaceUIType.MissionCompleteIconForObject, Lookout.GroundAt(new(500, 500)));
        top.worldUIScreenAdjuster.points = [Band(AdjustWorldUIDirection.Left, 100, 300, 2, 500)];
        var (camera, view) = (lookout.Control.CachedTransform.Position, lookout.Control.LookAtPosition);
        var (home, markers) = (gift.Transform.Position, GameUI.I.WorldSpaceUI);
        markers.OnStackChangedGameUI(false);
        lookout.Wait(1);
        Look(Lookout.HalfWidth);
        Assert.False(gift.WithinCameraView);
        Look(0);
        markers.OnStackChangedGameUI(true);
        lookout.Step();
        Assert.Equal(home, gift.Transform.Position);

        void Look(float aside)
        {
            var way = new Vector3(aside, 0, 0);
            lookout.Control.ForceSetPositonAndLookAtPosition(camera + way, view + way);
            lookout.Step(2);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void What_hangs_at_the_upper_edge_comes_down_from_under_the_counters_even_in_a_crowd(int others)
    {
        Display.Set(1080, 1920);
        var (top, fan) = OpenAlone<Fan>(WorldSpaceUIType.CollectItem);
        // The counters lie where it belongs, and it hardly shows below the edge.
        var at = fan.Transform.Position;
        top.coveringRects = [Part(0, at.Y - 100, 1080, 1920)];
        for (var i = 0; i < others; i++)
            GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CollectItem, Vector3.Zero);
        lookout.Wait(60);
        Assert.False(top.coveringRects[0].WorldRect.Overlaps(RoomOf(fan)));
    }

    [Fact]
    public void What_is_wide_finds_the_way_out_from_under_a_corner_of_the_main_screen()
    {
        Display.Set(1920, 1080);
        var (top, row) = OpenAlone<Row>(WorldSpaceUIType.CollectItem);
        var at = row.Transform.Position;
        top.coveringRects = [Part(at.X - 300, at.Y - 5, 1920, 1080), Part(at.X + 100, at.Y - 300, 1920, 280)];
        lookout.Wait(60);
        Assert.DoesNotContain(
            top.coveringRects, part => part.WorldRect.Overlaps(RoomOf(row)));
    }

    [Fact]
    public void Who_had_to_go_far_comes_nearer_as_soon_as_there_is_room()
    {
        Display.Set(1080, 1920);
        var (top, fan) = OpenAlone<Fan>(WorldSpaceUIType.CollectItem);
        var home = fan.Transform.Position;
        top.coveringRects = [Part(home.X - 300, home.Y - 300, 600, 600)];
        lookout.Wait(60);
        Assert.InRange(Vector3.Distance(home, fan.Transform.Position), 300, 500);
        top.coveringRects = [Part(home.X - 20, home.Y + 20, 40, 40)];
        lookout.Wait(60);
        Assert.InRange(Vector3.Distance(home, fan.Transform.Position), 60, 200);
    }

    [Fact]
    public void The_next_island_comes_out_at_the_edge_beside_what_is_finished()
    {
        Display.Set(1080, 1920);
        var (_, fan) = OpenAlone<Fan>(WorldSpaceUIType.CollectItem);
        var island = Part(fan.Transform.Position.X - 100, fan.Transform.Position.Y, 200, 200);
        var pull = GameUI.I.m_ScreenPull = SceneObject.Rect("pull").Add<UIScreenPull>();
        var moves = pull.Owner.Add<SimpleTweenSequencePlayer>();
        moves.list = [new(), new(), new()];
        moves.Init();
        (pull.icons, pull.tweenSequencePlayers) = ([island.Owner.Add<Image>()], [moves]);
        pull.SetIcon(0, new Sprite(Texture.White), null);
        lookout.Wait(60);
        Assert.False(island.WorldRect.Overlaps(RoomOf(fan)));
    }

    [Fact]
    public void A_wide_one_doesnt_make_room_by_going_to_another_house()
    {
        Display.Set(1920, 1080);
        MarkerCanvas.Open((WorldSpaceUIType.CollectItem, SceneObject.DraftRect("row").Add<Row>()));
        var top = GameUI.I.m_Top = SceneObject.DraftRect("top").Add<UIGameTop>();
        var rows = new WorldSpaceUIBase[2];
        foreach (ref var row in rows.AsSpan())
            row = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CollectItem, null);
        lookout.Wait(1);
        // Nothing is free above it.
        top.coveringRects = [Part(0, rows.Min(static row => row.Transform.Position.Y) + 125, 1920, 1080)];
        lookout.Wait(60);
        Assert.InRange(MathF.Abs(rows[0].Transform.Position.X - rows[1].Transform.Position.X), 0, 200);
        Assert.InRange(MathF.Abs(rows[0].Transform.Position.Y - rows[1].Transform.Position.Y), 120, 300);
    }

    [Fact]
    public void It_hides_a_little_of_itself_rather_than_go_to_another_house()
    {
        Display.Set(1920, 1080);
        var (top, row) = OpenAlone<Row>(WorldSpaceUIType.CollectItem);
        var home = row.Transform.Position;
        // There is room for all of it only far above.
        top.coveringRects = [Part(home.X - 590, home.Y - 200, 400, 400), Part(home.X + 160, home.Y - 200, 400, 400)];
        lookout.Wait(60);
        Assert.InRange(Vector3.Distance(home, row.Transform.Position), 0, 60);
    }

    static Rect RoomOf(WorldSpaceUIBase marker) => marker.Room.Moved(marker.Transform.Position.AsVector2());

    static RectTransform Part(float x, float y, float width, float height)
    {
        var part = SceneObject.Rect("part").RectTransform;
        (part.Pivot, part.SizeDelta, part.Position) = (Vector2.Zero, new Vector2(width, height), new Vector3(x, y, 0));
        return part;
    }

    static WorldUIScreenAdjuster.AdjustBounds Band(AdjustWorldUIDirection edge, float x, float y, float width, float height)
        => new() { Direction = edge, Bounds = Part(x, y, width, height) };
}
