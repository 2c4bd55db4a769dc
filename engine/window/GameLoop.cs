using System.Diagnostics;
using Engine.Rendering;

namespace Engine;

/// <summary>Runs frames in a window: events, the world's step, the picture.</summary>
public sealed class GameLoop(Window window)
{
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

    /// <summary>Draws the frame again and gives its picture.</summary>
    public Texture Picture()
    {
        Draw();
        return Window.Graphics.Read(null, Window.Width, Window.Height);
    }

    void Draw()
    {
        var graphics = Window.Graphics;
        graphics.BeginFrame();
        graphics.SetTarget(null, Window.Width, Window.Height);
        graphics.Clear(Color.Hex("#BFE8F5"));
    }
}
