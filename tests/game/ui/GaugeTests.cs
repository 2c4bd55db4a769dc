/*
 * Checks how a sliced image is cut to its fill amount by reading the mesh after one step. The
 * theory builds a bar, sets the fill, steps the world and compares column positions and texture
 * columns as text.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class GaugeTests
{
    readonly World world = new();

    /// <summary>The first numbers are where the four columns of a bar 100 wide end up, the others the texels they show.</summary>
    [Theory]
    [InlineData(40, 1f, false, "0 20 80 100 | 0 20 80 100")]
    [InlineData(40, 0.5f, false, "0 20 50 50 | 0 20 80 100")]
    [InlineData(40, 0.1f, false, "0 10 10 10 | 0 10 10 10")]
    [InlineData(40, 0.9f, false, "0 20 80 90 | 0 20 80 90")]
    [InlineData(20, 0.05f, false, "0 5 5 5 | 0 10 10 10")]
    [InlineData(20, 0.95f, false, "0 10 90 95 | 0 20 80 90")]
    [InlineData(40, 0.5f, true, "0 20 50 70 | 0 20 80 100")]
    [InlineData(40, 0f, true, "0 20 20 40 | 0 20 80 100")]
    public void A_gauge_is_cut_where_its_filling_ends_and_never_squeezes_its_caps(float height, float fill, bool innerOnly, string expected)
    {
        SceneObject.Rect("canvas").Add<Canvas>();
        var image = SceneObject.Rect("bar", World.Current.FindByName("canvas")!.Transform).Add<Image>();
        image.Rect.Size = new Vector2(100, height);
        (image.Sprite, image.Kind) = (new Sprite(new Texture(100, 40)) { Border = new Vector4(20) }, ImageKind.Sliced);
        // At height 20 the 40 high sprite is halved, so its 20 wide caps take 10. A fill of 0.05
        // then ends at 5 and shows texels up to 10. With innerOnly the caps stay whole: 0.5 of the
        // inner 60 puts the right cap at 50 to 70.
        var gauge = image.Owner.Add<SlicedImageFillHorizon>();
        (gauge.FillAmount, gauge.innerOnly) = (fill, innerOnly);
        world.Step(0.01f);
        var row = image.Mesh!.Vertices[..4].ToArray();
        var left = image.Rect.Rect.Min.X;
        Assert.Equal(
            expected,
            $"{string.Join(' ', row.Select(v => MathF.Round(v.Position.X - left, 2)))} | {string.Join(' ', row.Select(v => MathF.Round(v.Uv.X * 100, 2)))}");
    }
}
