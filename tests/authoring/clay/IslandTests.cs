/*
 * Lays a grid of half-unit squares over each park of both islands and checks the centre of each
 * square: as high as the park's middle, well inland and off the paths.
 */
using System.Numerics;
using Authoring.Models.Islands;
using Xunit;

namespace Authoring.Tests.Clay;

public class IslandTests
{
    [Fact]
    public void Parks_are_level_dry_and_crossed_by_no_path()
    {
        foreach (var (island, park) in ((Island[])[Island.First, Island.Second])
            .SelectMany(static island => island.Parks.Select(park => (island, park))))
        {
            var corner = park.Middle - park.Size / 2f;
            for (var row = 0; row < park.Rows; row++)
                for (var column = 0; column < park.Columns; column++)
                {
                    // Half a square is added so that centres are measured: column 0 lies 0.25 from
                    // the corner, column 1 lies 0.75. The grid fills the park when its size is
                    // half of columns by rows.
                    var square = corner + new Vector2(column + 0.5f, row + 0.5f) * 0.5f;
                    Assert.Equal(island.Height(park.Middle), island.Height(square), 0.03f);
                    Assert.True(island.Inland(square) > 2.6f, $"park {park.Id} reaches the beach at {square}");
                    Assert.True(island.FromPath(square) > 0f, $"a path crosses park {park.Id} at {square}");
                }
        }
    }
}
