using System.Runtime.InteropServices;

namespace Mewkin2;

/// <summary>
/// Keeps markers from covering each other: whoever would do so moves aside, as little as possible, and comes back as soon
/// as there is room. Where no place nearby is free, it covers a little of the others, or hides a little of itself, rather than
/// hang over what it doesn't belong to. Mewkins pass below them; a finger on its way to a marker must find it where it was.
/// Those that wait at an edge of the screen take what is left there, in whole and beside all that belongs to the main screen.
/// </summary>
sealed class MarkerPlaces
{
    /// <summary>Half a marker's shorter side each, and a gap; upwards comes first, because markers hang over things.</summary>
    static readonly Vector2[] ways =
    [
        // What lies only just below it costs no more than a small step.
        new(0, 0), new(0, 0.25f), new(0, 0.5f),
        new(0, 1), new(-1, 0), new(1, 0), new(-1, 1), new(1, 1), new(0, 2), new(-2, 0), new(2, 0), new(-2, 1),
        new(2, 1), new(-1, 2), new(1, 2),
        new(-2, 2), new(2, 2), new(0, -1), new(-1, -1), new(1, -1), new(-2, -1), new(2, -1), new(0, 3), new(0, -2), new(-1, -2),
        new(1, -2), new(-3, 0), new(3, 0),
        new(0, -3), new(-1, -3), new(1, -3), new(0, -4), new(-1, -4), new(1, -4), new(-3, 1), new(3, 1), new(-3, -1), new(3, -1),
        new(0, 4), new(-4, 0), new(4, 0),
        // Out from under a corner of the main screen.
        new(-2, -2), new(2, -2), new(-2, -3), new(2, -3), new(-3, -2), new(3, -2), new(-3, -3), new(3, -3),
        new(-4, -2), new(4, -2), new(-4, -3), new(4, -3),
    ];

    /// <summary>Pixels between two markers, and how much more must be free before one goes home.</summary>
    const float Gap = 4f, HomeGap = 16f;

    /// <summary>Those at an edge stand in a row along it: the middle of the screen belongs to the Mewkins.</summary>
    const float Inwards = 4f;

    /// <summary>The share of the way that is left after a frame of the phone.</summary>
    const float Lag = 0.7f;

    /// <summary>Who has found no place looks again after so many frames.</summary>
    const int Patience = 10;

    /// <summary>In a crowd it changes its place only for one that is clearly better.</summary>
    const float Loyalty = 0.7f;

    /// <summary>To go as far as it is large is as bad as to cover this share of it.</summary>
    const float Distance = 0.3f;

    /// <summary>With more of it below the main screen or beyond the edge, it is hardly seen: that counts so many times.</summary>
    const float MostHidden = 0.3f, Unseen = 10f;

    /// <summary>Who would be where alone, and at which edge; nobody for what stands fast.</summary>
    record struct Wish(WorldSpaceUIBase? Marker, AdjustWorldUIDirection Edge, Rect Home);

    List<Wish> wishes = new(128), lastWishes = new(128);

    /// <summary>For each marker among the wishes.</summary>
    readonly List<Rect> rooms = new(64);

    /// <summary>
    /// By then everybody has looked for a better place, and nobody has found one: as long as all wish the same, they stay.
    /// </summary>
    int restFrom;

    readonly List<Rect> taken = new(128);
    readonly PriorityQueue<Rect, float> open = new();

    /// <summary>Many ways lead to the same place; one look at it is enough.</summary>
    readonly HashSet<Vector2Int> known = [];

    /// <summary>So many of the taken places, the first ones, belong to the main screen.</summary>
    int mainScreenParts;

    static Rect Screen => Rect.FromMinMax(Vector2.Zero, Display.Size);

    public void Settle(List<WorldSpaceUIBase> markers, ReadOnlySpan<Rect> mainScreen)
    {
        if (!HasAnyToMove(markers))
            return;
        TakeWishes(markers, mainScreen);
        if (!CollectionsMarshal.AsSpan(wishes).SequenceEqual(CollectionsMarshal.AsSpan(lastWishes)))
            restFrom = Clock.Frame + 2 * Patience;
        if (Clock.Frame < restFrom)
            FindRooms();
        var (first, kept) = (wishes.Count - rooms.Count, PhoneFrames.Kept(Lag));
        for (var i = 0; i < rooms.Count; i++)
            wishes[first + i].Marker!.MoveAside(rooms[i].Min - wishes[first + i].Home.Min, kept);
        (wishes, lastWishes) = (lastWishes, wishes);
    }

    void TakeWishes(List<WorldSpaceUIBase> markers, ReadOnlySpan<Rect> mainScreen)
    {
        taken.Clear();
        taken.AddRange(mainScreen);
        if (GameUI.I.PopupController.OrNull()?.Passing is { } news)
            taken.Add(news.Owner.RectTransform.WorldRect);
        if (GameUI.I.ScreenPull.OrNull()?.Offered is { } island)
            taken.Add(island.WorldRect);
        mainScreenParts = taken.Count;
        foreach (var marker in markers)
            if (marker is { IsSeen: true, MovesAside: false, Walks: false })
                taken.Add(marker.ScreenRoom);
        wishes.Clear();
        foreach (var thing in taken)
            wishes.Add(new(null, default, thing));
        foreach (var marker in markers)
            if (marker is { IsSeen: true, MovesAside: true, WithinCameraView: true })
                wishes.Add(new(marker, default, marker.ScreenRoom));
        foreach (var marker in markers)
            if (marker is { IsSeen: true, WithinCameraView: false })
                wishes.Add(new(marker, marker.currentDirection, marker.ScreenRoom));
    }

    /// <summary>One after the other: each leaves free what those before it have taken.</summary>
    void FindRooms()
    {
        rooms.Clear();
        foreach (var (marker, edge, home) in wishes)
        {
            if (marker is null)
                continue;
            var room = edge == AdjustWorldUIDirection.None ? Place(marker, home) : PlaceAtEdge(home, edge);
            taken.Add(room);
            rooms.Add(room);
        }
    }

    static bool HasAnyToMove(List<WorldSpaceUIBase> markers)
    {
        foreach (var marker in markers)
            if (marker is { IsSeen: true, MovesAside: true })
                return true;
        return false;
    }

    Rect PlaceAtEdge(Rect home, AdjustWorldUIDirection edge)
    {
        var (least, most) = (new Vector2(Gap), Screen.Max - home.Size - new Vector2(Gap));
        var isUpright = edge is AdjustWorldUIDirection.Left or AdjustWorldUIDirection.Right;
        return FindNearest(
            home.Moved(Vector2.Clamp(home.Min, least, Vector2.Max(least, most)) - home.Min),
            isUpright ? new Vector2(Inwards, 1f) : new Vector2(1f, Inwards));
    }

    /// <summary>
    /// Whatever covers a place has to be passed on one of its sides. So the ways past one thing after the other, the shortest
    /// first, lead to the nearest free place.
    /// </summary>
    /// <param name="start">Where it would be alone.</param>
    /// <param name="cost">Of a pixel across and of one up.</param>
    Rect FindNearest(Rect start, Vector2 cost)
    {
        open.Clear();
        known.Clear();
        open.Enqueue(start, 0f);
        while (open.TryDequeue(out var room, out _))
        {
            if (FindCovered(room, Gap) is not { } thing)
                return room;
            var gone = room.Min - start.Min;
            var between = thing.Center - room.Center;
            var apart = (thing.Size + room.Size) / 2f + new Vector2(Gap + 1f);
            // Nobody turns back: that would lead to where another way has been.
            if (gone.X >= 0f)
                Try(new(between.X + apart.X, 0f));
            if (gone.X <= 0f)
                Try(new(between.X - apart.X, 0f));
            if (gone.Y >= 0f)
                Try(new(0f, between.Y + apart.Y));
            if (gone.Y <= 0f)
                Try(new(0f, between.Y - apart.Y));

            void Try(Vector2 way)
            {
                var there = room.Moved(way);
                if (IsOnScreen(there) && known.Add(new((int)MathF.Round(there.X), (int)MathF.Round(there.Y))))
                    open.Enqueue(there, Vector2.Dot(Vector2.Abs(gone + way), cost));
            }
        }
        return start;
    }

    Rect Place(WorldSpaceUIBase marker, Rect home)
    {
        // A crowd has no room for everybody: it needn't look for it all the time.
        if (marker.NextLook <= Clock.Frame)
        {
            var before = marker.Way;
            marker.Way = FindWay(home, before, out var isFound);
            marker.NextLook = isFound ? 0 : Clock.Frame + Patience + taken.Count % Patience;
            if (marker.Way != before)
                restFrom = Clock.Frame + 2 * Patience;
        }
        return Go(home, marker.Way);
    }

    /// <param name="home">Where it belongs.</param>
    /// <param name="before">The way that it took last.</param>
    /// <param name="isFound">Some place nearby is free.</param>
    int FindWay(Rect home, int before, out bool isFound)
    {
        isFound = true;
        // It leaves the screen with what it marks.
        if (!Screen.Contains(home.Center) || IsFree(home, before == 0 ? Gap : HomeGap))
            return 0;
        for (var way = 1; way < ways.Length; way++)
            if (ways[way].LengthSquared() <= 1f && IsFree(Go(home, way), way < before ? HomeGap : Gap))
                return way;
        isFound = false;
        var (best, least) = (0, float.PositiveInfinity);
        for (var way = 0; way < ways.Length; way++)
            if (Cost(home, Go(home, way)) * (way == before ? Loyalty : 1f) is var cost && cost < least)
                (best, least) = (way, cost);
        return best;
    }

    /// <summary>In pixels that are covered.</summary>
    float Cost(Rect home, Rect room)
    {
        var (area, gone) = (room.Width * room.Height, Vector2.Abs(room.Min - home.Min));
        var (hidden, covered) = (area - Shared(room, Screen), 0f);
        for (var i = 0; i < mainScreenParts; i++)
            hidden += Shared(room, taken[i]);
        for (var i = mainScreenParts; i < taken.Count; i++)
            covered += Shared(room, taken[i]);
        return covered + hidden * (hidden > MostHidden * area ? Unseen : 1f)
            + Distance * (gone.X * room.Height + gone.Y * room.Width);
    }

    static float Shared(Rect one, Rect other)
    {
        var shared = one.Intersect(other);
        return shared.Width * shared.Height;
    }

    /// <summary>A wide marker takes short steps too: otherwise it would end over something else.</summary>
    static Rect Go(Rect home, int way) => home.Moved(ways[way] * (MathF.Min(home.Width, home.Height) / 2f + Gap));

    bool IsFree(Rect room, float gap) => IsOnScreen(room) && FindCovered(room, gap) is null;
    static bool IsOnScreen(Rect room) => Screen.Contains(room.Min) && Screen.Contains(room.Max);

    Rect? FindCovered(Rect room, float gap)
    {
        var (min, max) = (room.Min - new Vector2(gap), room.Max + new Vector2(gap));
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(taken))
            if (other.X < max.X && other.Y < max.Y && other.Right > min.X && other.Top > min.Y)
                return other;
        return null;
    }
}
