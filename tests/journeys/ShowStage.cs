using App;

namespace Journeys.Tests;

/// <summary>A window in which one thing is shown.</summary>
sealed class ShowStage : IDisposable
{
    public static readonly SortedDictionary<string, Action> All = Shows.FindAll(
        typeof(LocalGame).Assembly, typeof(World).Assembly, typeof(GameManager).Assembly);

    readonly ShowWindow? own;
    readonly GameLoop loop;
    int frames;

    /// <param name="shared">Outlives this stage; none for one of its own.</param>
    public ShowStage(ShowWindow? shared = null)
    {
        _ = new World();
        loop = new GameLoop((shared ?? (own = new ShowWindow())).Window);
    }

    public void Open(string name) => All[name]();

    /// <summary>One frame that nobody sees, as soon as all that it needs is loaded.</summary>
    public static void Step()
    {
        Elsewhere.LetCatchUp();
        World.Current.Step(1 / 30f);
    }

    /// <summary>One frame. Every seventh is drawn, which takes most of the time without a graphics card.</summary>
    public void Play() => loop.Frame(1 / 30f, ++frames % 7 == 0 || loop.IsPictureAwaited);

    public void Dispose()
    {
        World.End();
        // Pictures that are still on their way back would arrive in the next show, with nobody to take them.
        while (loop.Window.Graphics.IsReading)
            loop.Window.Graphics.BeginFrame();
        own?.Dispose();
        // The journeys download what they need.
        AssetBundleResources.LocalContent = "";
    }
}

/// <summary>For many shows in a row: in a new window all shaders would have to be translated again.</summary>
public sealed class ShowWindow : IDisposable
{
    public Window Window { get; } = new("Mewkin", 540, 960);

    public void Dispose() => Window.Dispose();
}
