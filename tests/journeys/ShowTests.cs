using Xunit;

namespace Journeys.Tests;

/// <summary>Whatever can be shown on its own: screens, models, effects, scenes.</summary>
public sealed class ShowTests : IDisposable
{
    readonly ShowStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>The work screens open on their own, but find no bakery after other shows of the same run: WorkTests play them.</summary>
    public static TheoryData<string> Names => [.. ShowStage.All.Keys.Where(static name => name != "work" && !name.StartsWith("work-", StringComparison.Ordinal))];

    [Theory, MemberData(nameof(Names))]
    public void It_opens_without_a_fault(string name)
    {
        stage.Open(name);
        for (var i = 0; i < 20; i++)
            stage.Draw();
        Assert.Empty(stage.Faults);
    }
}
