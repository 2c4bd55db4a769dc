using System.Diagnostics;
using Engine.Input;
using Engine.Rendering;
using Engine.UI;

namespace Engine;

/// <summary>
/// Plays the real game like a player who knows where to go, undisturbed by whoever sits at the machine. It waits for
/// conditions, never for a time.
/// </summary>
public sealed class Journey
{
    const float Step = 1f / 30f;

    /// <summary>How long all journeys have played, as the game sees it. Any thread may ask.</summary>
    public static TimeSpan Played => TimeSpan.FromTicks(Interlocked.Read(ref played));

    static long played;

    GameLoop loop = null!;
    int frames;

    public Journey(GameLoop loop) => GoOn(loop);

    /// <summary>The program has begun anew, in another window.</summary>
    public void GoOn(GameLoop next)
    {
        loop = next;
        loop.Window.TakesInput = false;
    }

    /// <summary>Whoever waits longer than this has met a fault.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>So much has to pass in the game too, however long a busy machine takes over it.</summary>
    public TimeSpan PatienceInGame { get; init; }

    /// <summary>
    /// One frame of so many is drawn, and those that the game wants to photograph. Without a graphics card a picture takes
    /// as long as dozens of steps.
    /// </summary>
    public int FramesAPicture { get; set; } = 1;

    /// <summary>Tells what the player sees, for whoever reads that something was waited for in vain.</summary>
    public Func<string> Situation { get; init; } = static () => "";

    /// <summary>Called before each frame, and may hold it up.</summary>
    public Action? BeforeFrame { get; set; }

    public Hand Hand { get; } = new();

    /// <summary>Plays on until the condition holds.</summary>
    public void Until(Func<bool> condition, string what)
    {
        var (started, before) = (Stopwatch.GetTimestamp(), Played);
        while (!condition())
        {
            if (Stopwatch.GetElapsedTime(started) > Patience && Played - before >= PatienceInGame)
                throw new TimeoutException($"waited {(Played - before).TotalSeconds:0} s of the game in vain: {what}\n{Situation()}");
            Frame();
        }
    }

    /// <summary>Touches an object as soon as it is there with nothing in front of it.</summary>
    public void Tap(string path)
    {
        Until(() => Hand.TryFind(path) is { } target && IsInReach(target), $"'{path}' can be touched");
        Play(Hand.Tap(path));
    }

    public void Tap(SceneObject target)
    {
        Until(() => IsInReach(target), $"'{target.Path}' can be touched");
        Play(Hand.Tap(target));
    }

    public void Type(string path, string text)
    {
        Tap(path);
        Play(Hand.Type(text));
    }

    /// <summary>Lets the hand finish, and the game answer.</summary>
    public void Play(Hand hand)
    {
        Until(() => hand.Done, "the hand is done");
        Frame();
    }

    /// <summary>The player closes the window, and the game goes on for as long as any program does then.</summary>
    public void Leave()
    {
        var leaving = AppLife.Leave();
        for (var end = Played + GameLoop.LongestFarewell; !leaving.IsCompleted && Played < end;)
            Frame();
    }

    void Frame()
    {
        BeforeFrame?.Invoke();
        Interlocked.Add(ref played, TimeSpan.FromSeconds(Step).Ticks);
        loop.Frame(Step, ++frames % FramesAPicture == 0 || loop.IsPictureAwaited);
    }

    public void SavePicture(string file)
    {
        loop.Draw();
        ImageFile.SavePng(loop.Picture(), file, effort: 1);
    }

    /// <summary>It is on the screen, nothing lies in front of it, and the player has had time to see it.</summary>
    public static bool IsInReach(SceneObject target)
        => target.Transform is not RectTransform rect
            || Hand.CenterOf(target) is var place && Rect.FromMinMax(default, Display.Size).Contains(place)
                && Touchables.At(place)?.Transform.IsChildOf(rect) == true && !QuickTaps.IsSecond(place);
}
