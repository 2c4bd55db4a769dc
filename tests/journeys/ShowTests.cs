namespace Journeys.Tests;

/// <summary>Whatever can be shown on its own: screens, models, effects, scenes.</summary>
public sealed class ShowTests(ShowWindow window) : IClassFixture<ShowWindow>, IDisposable
{
    readonly ShowStage stage = new(window);

    public void Dispose() => stage.Dispose();

    /// <summary>Where several programs share the work, this one's part.</summary>
    internal static (int Number, int Of) Portion { get; set; } = (0, 1);

    public static TheoryData<string> Names => [.. ShowStage.All.Keys.Where(static (_, i) => i % Portion.Of == Portion.Number)];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_without_a_fault(string name)
    {
        stage.Open(name);
        for (var i = 0; i < 21; i++)
            stage.Play();
    }
}
