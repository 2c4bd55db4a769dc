using System.Numerics;
using Engine.UI;

namespace Game.Tests.Foundation;

public class InterfaceExtensionTests
{
    readonly World world;
    readonly Transform canvas;

    public InterfaceExtensionTests()
    {
        Display.Set(1000, 1000);
        world = new World();
        canvas = SceneObject.Rect("Canvas").Add<Canvas>().Transform;
        canvas.Owner.Get<Canvas>()!.Reference = new Vector2(1000, 1000);
        world.Step(0.1f);
    }

    RectTransform Box(string name, Transform parent, Rect place)
    {
        var box = SceneObject.Rect(name, parent).RectTransform;
        box.Pin(Vector2.Zero, place.Min, place.Size);
        return box;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5)]
    [InlineData(1)]
    public void An_entry_is_scrolled_to_where_it_is_wanted(float pivot)
    {
        var view = Box("List", canvas, new Rect(100, 0, 300, 100)).Owner.Add<ScrollRect>();
        view.Content = Box("Content", view.Transform, new Rect(0, 0, 1300, 100));
        view.Content.Pivot = new Vector2(pivot, 0);
        var entry = Box("Entry", view.Content, new Rect(600, 0, 100, 100));

        Assert.Equal(0.6f, view.ScrollToHorizontalBeLeft(entry), 1e-3f);
        Assert.Equal(100, entry.WorldRect.X, 0.1f);
        view.ScrollToHorizontalBeRight(entry);
        Assert.Equal(300, entry.WorldRect.X, 0.1f);
        view.ScrollToHorizontalCentering(entry);
        Assert.Equal(200, entry.WorldRect.X, 0.1f);

        Assert.True(view.IsInRectHorizontal(entry));
        view.NormalizedPosition = Vector2.Zero;
        Assert.False(view.IsInRectHorizontal(entry));
        Assert.Equal(0, view.ScrollToVerticalBeTop(entry));
    }

    [Fact]
    public void The_interface_is_dimmed_but_for_what_is_highlighted_and_the_top_layer()
    {
        var plain = Box("Plain", canvas, new Rect(0, 0, 100, 100)).Owner.Add<Image>();
        var shown = Box("Shown", canvas, new Rect(0, 0, 100, 100)).Owner.Add<Image>();
        var top = Box("Top", canvas, new Rect(0, 0, 100, 100)).Owner.Add<Image>();
        top.Owner.Layer = LayerDefine.SystemGUI;
        var off = shown.Owner.Add<Button>();
        world.Step(1);

        Utility.StartGlobalUIFade();
        Utility.StartUIHighlight(shown.Owner);
        off.Interactable = false;
        world.Step(1);
        Assert.Equal(0.5f, plain.ShownTint.R);
        Assert.Equal((Color.White, Color.White), (shown.ShownTint, top.ShownTint));

        Utility.EndUIHighlight(shown.Owner);
        Assert.Equal(0.5f, shown.ShownTint.R);
        Utility.EndGlobalUIFade();
        world.Step(1);
        Assert.Equal((Color.White, off.DisabledTint), (plain.ShownTint, shown.ShownTint));
    }

    [Fact]
    public void Points_of_the_screen_and_the_canvas_match()
    {
        var root = canvas.Owner.Get<Canvas>()!;
        Assert.Equal(new Vector2(-400, 250), root.ScreenToLocalPosition(new Vector2(100, 750)));
        Assert.Equal(new Vector3(100, 750, 0), root.ScreenToWorldPosition(new Vector2(100, 750)));
        Assert.Equal(new Vector2(-400, 250), root.WorldToLocalPosition(new Vector3(100, 750, 0)));
    }
}
