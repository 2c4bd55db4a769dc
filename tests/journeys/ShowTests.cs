using Engine.Rendering;

namespace Journeys.Tests;

/// <summary>Whatever can be shown on its own: screens, models, effects, scenes.</summary>
public sealed class ShowTests(ShowWindow window) : IClassFixture<ShowWindow>, IDisposable
{
    /// <summary>They show what the engine could do for the game as well.</summary>
    static readonly string[] ofEngine = ["alpha-masks", "effect-bloom", "effect-materials", "graphics", "house-mirror"];

    readonly ShowStage stage = new(window);

    public void Dispose() => stage.Dispose();

    /// <summary>Where several programs share the work, this one's part.</summary>
    internal static (int Number, int Of) Portion { get; set; } = (0, 1);

    /// <summary>Those of the engine come last: what they have translated would be there for the others.</summary>
    public static TheoryData<string> Names =>
    [
        .. ShowStage.All.Keys.Except(ofEngine).Where(static (_, i) => i % Portion.Of == Portion.Number),
        .. Portion.Number == Portion.Of - 1 ? ofEngine : [],
    ];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_without_a_fault(string name)
    {
        string[] late = [.. BuiltinShaders.Late];
        stage.Open(name);
        for (var i = 0; i < 21; i++)
            stage.Play();
        // Players would see the game stand still for a moment. A line in the shader's file lets it come while they wait anyhow.
        if (!ofEngine.Contains(name))
            Assert.Empty(BuiltinShaders.Late.Except(late));
    }
}
