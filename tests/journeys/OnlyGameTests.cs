using App;
using Engine;

namespace Journeys.Tests;

public sealed class OnlyGameTests
{
    [Fact]
    public async Task Whoever_starts_the_game_again_while_it_ends_gets_a_new_one()
    {
        using var first = OnlyGame.Begin()!;
        Assert.Null(OnlyGame.Begin());
        await AppLife.Leave();
        var again = Task.Run(OnlyGame.Begin);
        await Task.Delay(TimeSpan.FromSeconds(0.5), TestContext.Current.CancellationToken);
        first.Dispose();
        using var second = await again;
        Assert.NotNull(second);
        // It is the one that whoever comes next sees.
        Assert.Null(OnlyGame.Begin());
    }
}
