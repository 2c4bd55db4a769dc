using System.Diagnostics;
using Engine.Rendering;

namespace Engine;

/// <summary>Runs frames in a window: events, the world's step, the picture.</summary>
public sealed class GameLoop(Window window)
{
    readonly FrameRenderer frames = new(window.Graphics);
    long last = Stopwatch.GetTimestamp();

    public Window Window { get; } = window;

    public void Run()
    {
        while (!Window.CloseWanted)
            Frame();
    }

    /// <summary>One frame at the display's pace.</summary>
    public void Frame()
    {
        var now = Stopwatch.GetTimestamp();
        Frame((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
        last = now;
    }

    /// <summary>One frame of the given length; tests and pictures choose it.</summary>
    public void Frame(float seconds)
    {
        Window.TakeEvents();
        World.Current.Step(seconds);
        Draw();
        Window.Present();
    }

    /// <summary>The picture of the last frame.</summary>
    public Texture Picture() => Window.Graphics.Read(frames.Display, frames.Display.Width, frames.Display.Height);

    void Draw()
    {
        frames.Draw();
        frames.Show(Window.Width, Window.Height);
    }
}
