using System.Diagnostics;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using Engine.Input;
using Engine.Rendering;

namespace Engine;

/// <summary>Runs frames in a window: events, the world's step, the picture.</summary>
public sealed class GameLoop
{
    /// <summary>Nobody sees a minimised game; it only has to keep its appointments.</summary>
    static readonly TimeSpan PaceUnseen = TimeSpan.FromSeconds(0.1);

    /// <summary>While the player works in another window, this one leaves the machine to it.</summary>
    static readonly TimeSpan PaceBehind = TimeSpan.FromSeconds(1 / 31.0);

    /// <summary>Nobody waits longer for the window to close.</summary>
    internal static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(1);

    readonly FrameRenderer frames;
    readonly Action showLate;

    /// <summary>How long the main thread worked on showing the last picture.</summary>
    TimeSpan showing;
    long last = Stopwatch.GetTimestamp();
    Rect? typing;

    public GameLoop(Window window)
    {
        Window = window;
        frames = new FrameRenderer(window.Graphics);
        showLate = Show;
        // What the program awaits before the first frame resumes within the frames too.
        World.Current.TakeThread();
    }

    public Window Window { get; }

    /// <summary>How long the main thread worked on the last frame, up to handing over the picture.</summary>
    public TimeSpan OwnTime { get; private set; }

    /// <summary>The game takes a photograph or a film, and can't go on with it unless the next frame is drawn.</summary>
    public bool IsPictureAwaited => MWExt_RenderingHookPoint.IsWatched || Window.Graphics.IsReading;

    /// <summary>Plays until the player has enough, or throws what keeps the game from going on.</summary>
    public void Run(Action? afterFrame = null)
    {
        using var shutdown = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        Window.HeldUp = PlayOn;
        try
        {
            while (!Window.CloseWanted && !AppLife.QuitWanted)
                FrameInTime(afterFrame);
            var (leaving, asked) = (AppLife.Leave(), Stopwatch.GetTimestamp());
            while (!leaving.IsCompleted && Stopwatch.GetElapsedTime(asked) < LongestFarewell)
                FrameInTime(afterFrame);
        }
        finally
        {
            Window.HeldUp = null;
            AppLife.Quit();
            World.End();
        }
        if (AppLife.Failure is { } failure)
            ExceptionDispatchInfo.Throw(failure);
    }

    void FrameInTime(Action? afterFrame)
    {
        var started = Stopwatch.GetTimestamp();
        var length = SecondsSinceLast();
        Frame(FramePace.Even(length), isDrawn: !Window.IsCovered);
        if (AppLife.IsInFront && !AppLife.IsPaused && !Window.IsCovered && World.Current.StepsAPicture == 1)
            FramePace.Count(length);
        else
            FramePace.Pause();
        afterFrame?.Invoke();
        var left = Pace - Stopwatch.GetElapsedTime(started);
        if (left > TimeSpan.Zero)
            Thread.Sleep(left);
    }

    /// <summary>
    /// The system ends the program, or somebody at a terminal does: all is kept as if the
    /// player had closed the window. Whoever insists needn't wait.
    /// </summary>
    static void Leave(PosixSignalContext signal) => (signal.Cancel, AppLife.QuitWanted) = (!AppLife.QuitWanted, true);

    /// <summary>Who waits for the game to load mostly does so in another window: that takes no longer.</summary>
    TimeSpan Pace => AppLife.IsPaused ? PaceUnseen : AppLife.IsInFront || World.Current.StepsAPicture > 1 ? Window.Pace : PaceBehind;

    /// <summary>One frame at the display's pace.</summary>
    public void Frame() => Frame(SecondsSinceLast());

    float SecondsSinceLast()
    {
        var (before, now) = (last, Stopwatch.GetTimestamp());
        last = now;
        return (float)Stopwatch.GetElapsedTime(before, now).TotalSeconds;
    }

    /// <summary>The frames that are due while the window waits for its events.</summary>
    void PlayOn()
    {
        if (Stopwatch.GetElapsedTime(last) >= Pace)
            Play(SecondsSinceLast(), isDrawn: true, ThreadTime.Used);
    }

    /// <summary>One frame of the given length; tests and pictures choose it, and whether it is seen.</summary>
    public void Frame(float seconds, bool isDrawn = true)
    {
        var before = ThreadTime.Used;
        Window.TakeEvents();
        Play(seconds, isDrawn, before);
    }

    void Play(float seconds, bool isDrawn, TimeSpan before)
    {
        Step(seconds);
        OfferTyping();
        // A minimised window shows nothing.
        if (AppLife.IsPaused || !isDrawn)
            return;
        var isLate = Window.Graphics.Way.ShowsLate;
        showing = TimeSpan.Zero;
        frames.Draw(isLate ? showLate : null);
        OwnTime = ThreadTime.Used - before - showing;
        if (!isLate)
            Show();
        if (World.Current.StepsAPicture > 1)
            frames.TranslateAhead();
    }

    /// <summary>Brings the finished picture onto the screen.</summary>
    void Show()
    {
        var before = ThreadTime.Used;
        frames.Show(Window.Width, Window.Height);
        Window.Present();
        showing = ThreadTime.Used - before;
    }

    /// <summary>As soon as nobody waits any more, the picture comes.</summary>
    static void Step(float seconds)
    {
        var steps = World.Current.StepsAPicture;
        for (var i = 0; i < steps && (i == 0 || World.Current.StepsAPicture > 1); i++)
            World.Current.Step(seconds / steps);
    }

    /// <summary>Opens the input method beside whoever is typed into.</summary>
    void OfferTyping()
    {
        Window.ShapePointer(TextEntry.IsPointedAt);
        var wanted = TextEntry.Receiver is { } receiver ? receiver.Cursor : (Rect?)null;
        if (wanted == typing)
            return;
        typing = wanted;
        Window.EnterText(wanted is not null, wanted ?? default);
    }

    /// <summary>The picture of the last frame.</summary>
    public Texture Picture() => Window.Graphics.Read(frames.Display, frames.Display.Width, frames.Display.Height);

    /// <summary>Draws what is there now, without a step of the world.</summary>
    public void Draw() => frames.Draw();
}
