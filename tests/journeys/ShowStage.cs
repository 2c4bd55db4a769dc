using App;
using Engine;
using Engine.Rendering;
using Mewkin2;

namespace Journeys.Tests;

/// <summary>A window in which one thing is shown, and the faults that were reported meanwhile.</summary>
sealed class ShowStage : IDisposable
{
    public static readonly SortedDictionary<string, Action> All = Shows.FindAll(typeof(LocalGame).Assembly, typeof(World).Assembly, typeof(GameManager).Assembly);

    readonly Action<string> usual = Engine.Faults.Sink;
    readonly Window window;
    readonly GameLoop loop;
    int frames;

    public ShowStage()
    {
        _ = new World();
        window = new Window("Mewkin", 540, 960);
        loop = new GameLoop(window);
        Engine.Faults.Sink = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal))
                Faults.Add(line);
        };
    }

    public List<string> Faults { get; } = [];

    public void Open(string name) => All[name]();

    /// <summary>One frame. Every third is drawn, which takes most of the time without a graphics card.</summary>
    public void Play() => loop.Frame(1 / 30f, ++frames % 3 == 0);

    public void Dispose()
    {
        Engine.Faults.Sink = usual;
        World.End();
        window.Dispose();
        // The journeys download what they need.
        AssetBundleResources.LocalContent = "";
    }
}
