using System.Numerics;

namespace Game.Tests.Ui;

public class PictureSizeTests
{
    [Theory]
    [InlineData(1080, 2340, 1080, 1920, 1316.25f, 2340)]
    [InlineData(1920, 1080, 1000, 1000, 1920, 1920)]
    public void A_background_leaves_no_edge_free(float width, float height, float pictureWidth, float pictureHeight, float x, float y)
        => Assert.Equal(new Vector2(x, y), UIFullScreenBG.Cover(new Vector2(width, height), new Vector2(pictureWidth, pictureHeight)));

    [Theory]
    [InlineData(2000, 1000, 2000)]
    [InlineData(1200, 1000, 1000)]
    public void Only_wide_screens_are_filled_to_their_sides(float width, float height, float side)
        => Assert.Equal(new Vector2(side), UIFullScreenWithAspectRatio.Fit(new Vector2(width, height), new Vector2(1000)));
}
