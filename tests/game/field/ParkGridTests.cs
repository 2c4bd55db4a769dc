namespace Game.Tests.Field;

public sealed class ParkGridTests : IDisposable
{
    readonly Island island = new();

    public void Dispose() => island.Dispose();

    /// <summary>Squares are two cells wide. One can be used when the ground carries all its corners.</summary>
    [Theory]
    [InlineData(false, 4, 7)]
    [InlineData(true, 6, 7)]
    public void Nothing_stands_around_a_corner_that_cant_carry_it(bool isBare, int first, int last)
    {
        island.Enter(Island.Scene(root =>
        {
            var park = root.Find<ParkControl>(inactive: true)!;
            park.CreateDisableGridArray(isBare);
            if (!isBare)
                park.AddDisableGrid(3, 3);
            else
                foreach (var corner in new[] { (3, 3), (3, 4), (4, 3), (4, 4) })
                    park.RemoveDisableGrid(corner.Item1, corner.Item2);
        }));
        var grid = island.Area.GetPark(Island.ParkId)!.Grid;
        for (var x = 0; x < grid.Width; x++)
            for (var y = 0; y < grid.Height; y++)
                Assert.Equal(isBare == (x >= first && x <= last && y >= first && y <= last), grid[x, y]!.IsPlacement);
    }
}
