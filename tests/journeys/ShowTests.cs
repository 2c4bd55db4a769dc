using App;
using Engine;
using Engine.Rendering;
using Mewkin2;
using Xunit;

namespace Journeys.Tests;

/// <summary>Whatever can be shown on its own: screens, models, effects, scenes.</summary>
public sealed class ShowTests : IDisposable
{
    static readonly SortedDictionary<string, Action> All = Shows.FindAll(typeof(LocalGame).Assembly, typeof(World).Assembly, typeof(GameManager).Assembly);

    readonly List<string> faults = [];
    readonly Action<string> usual = Faults.Sink;
    readonly Window window;
    readonly GameLoop loop;

    public ShowTests()
    {
        _ = new World();
        window = new Window("Mewkin", 540, 960);
        loop = new GameLoop(window);
        Faults.Sink = line =>
        {
            if (line.StartsWith("error", StringComparison.Ordinal))
                faults.Add(line);
        };
    }

    public void Dispose()
    {
        Faults.Sink = usual;
        World.End();
        window.Dispose();
        // The journeys download what they need.
        AssetBundleResources.LocalContent = "";
    }

    public static TheoryData<string> Names => [.. All.Keys];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_without_a_fault(string name)
    {
        All[name]();
        for (var i = 0; i < 20; i++)
            loop.Frame(1 / 30f);
        Assert.Empty(faults);
    }
}
