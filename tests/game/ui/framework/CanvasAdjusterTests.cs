using System.Numerics;
using Engine.UI;

namespace Game.Tests.Ui;

public class CanvasAdjusterTests
{
    [Fact]
    public void A_canvas_keeps_clear_of_notches_and_its_layout_keeps_its_size()
    {
        Display.Set(540, 1060, safeArea: new Rect(0, 40, 540, 960));
        var world = new World();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        canvas.Owner.Add<CanvasAdjuster>();
        world.Step(1 / 30f);

        Assert.Equal(new Vector2(1080, 1920), canvas.Rect.Size);
        Assert.Equal(new Rect(0, 40, 540, 960), canvas.Rect.WorldRect);

        Display.Set(540, 960);
        world.Step(1 / 30f);
        Assert.Equal(new Rect(0, 0, 540, 960), canvas.Rect.WorldRect);
    }
}
