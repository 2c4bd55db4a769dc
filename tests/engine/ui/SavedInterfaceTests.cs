/*
 * Checks that an interface survives being made into a template, written to a package and read
 * back, and that copying it is quick. BuildPanel makes a panel with a picture, a counter, a button
 * and a title; the first test saves it, puts the loaded copy into a holder elsewhere and taps its
 * button. The second copies a template straight from memory.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

public sealed class Counter : Component
{
    /// <summary>
    /// Shows whether the button's bound call reached the counter of the same copy.
    /// </summary>
    public int Count;
    public void Add(int by) => Count += by;
}

public class SavedInterfaceTests
{
    readonly Stage stage = new();

    SceneObject BuildPanel()
    {
        // The texture takes 8 * 8 * 4 = 256 bytes, four for each pixel.
        var panel = stage.Box<Image>("Panel", 100, 100, 400, 300);
        (panel.Sprite, panel.Kind) =
            (new Sprite(new Texture(8, 8, new byte[256])) { Border = new Vector4(2), PixelsPerUnit = 2 }, ImageKind.Sliced);
        panel.Rect.Stretch(new Vector4(10));
        var counter = panel.Owner.Add<Counter>();
        var button = stage.Box<Image>("Add", 10, 10, 100, 50, panel.Transform).Owner.Add<Button>();
        // The method and its argument are bound by themselves, not wrapped in a lambda, and the
        // saved copy has to call them again.
        button.Click.Bind(counter.Add, 3);
        var label = SceneObject.Rect("Title", panel.Transform).Add<Label>();
        label.Rect.Stretch(new Vector4(0, 200, 0, 0));
        (label.Text, label.Style) = ("ねこ", new TextStyle { Size = 40, Align = TextAlign.Center });
        return panel.Owner;
    }

    [Fact]
    public void A_screen_from_a_package_looks_and_works_as_it_was_made()
    {
        var builder = new PackageBuilder("ui");
        builder.Add("panel", Template.From(BuildPanel()));
        var file = new MemoryStream();
        builder.Save(file);
        using var package = Package.Open(file.ToArray(), "ui");

        var holder = stage.Box("Holder", 500, 500, 300, 300);
        var panel = package.Load<Template>("panel")!.Instantiate(holder);
        stage.Step();
        // The panel it was made from still stands on the canvas, so the path through the holder is
        // needed to tap the copy.
        stage.Play(stage.Hand.Tap("Holder/Panel/Add"));

        Assert.Equal(3, panel.Get<Counter>()!.Count);
        Assert.Equal(new Rect(510, 510, 280, 280), panel.RectTransform.WorldRect);
        // The second margin is the lower one: within the panel's height of 280, 200 below leave 80
        // for the title, starting at 510 + 200.
        Assert.Equal(new Rect(510, 710, 280, 80), panel.FindPath("Title")!.RectTransform.WorldRect);
        var label = panel.Find<Label>()!;
        Assert.Equal(("ねこ", 40, TextAlign.Center), (label.Text, label.Style.Size, label.Style.Align));
        var image = panel.Get<Image>()!;
        Assert.Equal((ImageKind.Sliced, new Vector4(2)), (image.Kind, image.Sprite!.Border));
    }

    [Fact]
    public void Fifty_interface_objects_are_copied_quickly()
    {
        var screen = stage.Box("Screen", 0, 0, 500, 500);
        // With the screen itself these make fifty objects.
        for (var i = 0; i < 49; i++)
            stage.Box<Image>("Part", i, i, 10, 10, screen).Owner.Add<Button>();
        var template = Template.From(screen.Owner);
        SceneObject? copy = null;
        // The previous copy is destroyed in the step before, so that copies don't pile up on the
        // canvas; the first time there is none.
        Timing.AssertWithin(0.4, () => copy = template.Instantiate(stage.Canvas.Transform), before: () => copy?.DestroyNow());
    }
}
