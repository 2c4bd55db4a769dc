using System.Numerics;
using Vorneth.Debugs;

namespace Game.Tests.Foundation;

public class DebugStyleTests
{
    [Fact]
    public void The_area_keeps_its_proportions_within_the_padding_and_text_grows_with_it()
    {
        Display.Set(1000, 1708);
        var style = new DebugStyle();
        Assert.Equal(26, style.GetFontSize());

        style.FixedAspectRatio = true;
        style.AspectRatio = new Vector2(1, 1);
        style.HorizontalPadding = new Vector2(50, 0);
        Assert.Equal(new Rect(100, 404, 900, 900), style.GetScreenRect());
    }
}
