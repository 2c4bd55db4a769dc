using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Plays the player, for tests and journeys: what it does goes into the <see cref="InputFeed"/> frame by frame, the same
/// road that real fingers take. Yield what a method returns to wait until it is done.
/// </summary>
public sealed class Hand : IPoll
{
    const int FramesToHold = 2;

    static readonly List<Hand> hands = [];
    static long lastPointer = 1000;

    static Hand() => World.Ended += hands.Clear;

    readonly long pointer = ++lastPointer;
    readonly Queue<Action> steps = new();

    /// <summary>Where the first tap goes. It waits as long as it would count as the second of two quick ones.</summary>
    Func<Vector2>? begins;

    public bool Done => steps.Count == 0;

    /// <summary>One step of every hand, at the start of a frame.</summary>
    internal static void Play()
    {
        for (var i = hands.Count - 1; i >= 0; i--)
        {
            if (hands[i].begins is { } where && QuickTaps.IsSecond(where()))
                continue;
            hands[i].begins = null;
            var step = hands[i].steps.Dequeue();
            if (hands[i].Done)
                hands.RemoveAt(i);
            step();
        }
    }

    /// <summary>An active object by its name, or by the end of its path: "Shop/Close".</summary>
    public static SceneObject Find(string path)
        => TryFind(path) ?? throw new InvalidOperationException($"no active object is called '{path}'");

    public static SceneObject? TryFind(string path)
    {
        var slash = path.IndexOf('/');
        var first = slash < 0 ? path : path[..slash];
        foreach (var root in World.Current.Roots)
            if (Search(root.Owner, first, slash < 0 ? null : path[(slash + 1)..]) is { } found)
                return found;
        return null;
    }

    static SceneObject? Search(SceneObject at, string first, string? rest)
    {
        if (!at.Active)
            return null;
        if (at.Name == first && (rest is null ? at : at.FindPath(rest)) is { Active: true } match)
            return match;
        foreach (var child in at.Transform.Children)
            if (Search(child.Owner, first, rest) is { } found)
                return found;
        return null;
    }

    /// <summary>Where the screen shows the middle of an object.</summary>
    public static Vector2 CenterOf(SceneObject target)
    {
        if (target.Transform is RectTransform rect)
            return Canvas.ToScreen(rect, rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
        var middle = target.Find<Renderer>()?.Bounds.Center ?? target.Transform.Position;
        var place = Camera.Main?.WorldToScreen(middle) ?? middle;
        return new Vector2(place.X, place.Y);
    }

    public Hand Tap(string path) => Tap(() => CenterOf(Find(path)));
    public Hand Tap(SceneObject target) => Tap(() => CenterOf(target));
    public Hand Tap(Vector2 position) => Tap(() => position);

    Hand Tap(Func<Vector2> where)
    {
        if (Done)
            begins = where;
        return Press(where).Wait(FramesToHold).Lift();
    }

    /// <summary>Touches and holds.</summary>
    public Hand Press(SceneObject target) => Press(() => CenterOf(target));
    public Hand Press(Vector2 position) => Press(() => position);

    Hand Press(Func<Vector2> where) => Do(() => InputFeed.PointerDown(pointer, at = where()));

    Vector2 at;

    /// <summary>Moves evenly by a distance in pixels.</summary>
    public Hand Move(Vector2 by, int frames = 8)
    {
        for (var i = 0; i < frames; i++)
            Do(() => InputFeed.PointerMove(pointer, at += by / frames));
        return this;
    }

    public Hand Lift() => Do(() => InputFeed.PointerUp(pointer, at));

    public Hand Drag(Vector2 from, Vector2 to, int frames = 8) => Press(from).Move(to - from, frames).Lift();
    public Hand Drag(SceneObject target, Vector2 by, int frames = 8) => Press(target).Move(by, frames).Lift();

    public Hand Wait(int frames)
    {
        for (var i = 0; i < frames; i++)
            Do(static () => { });
        return this;
    }

    public Hand Type(string text) => Do(() => InputFeed.TextEntered(text));

    public Hand Strike(Key key) => Do(() => InputFeed.KeyDown(key)).Do(() => InputFeed.KeyUp(key));

    Hand Do(Action step)
    {
        if (Done)
            hands.Add(this);
        steps.Enqueue(step);
        return this;
    }
}
