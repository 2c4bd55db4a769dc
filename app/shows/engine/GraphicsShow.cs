/*
 * Shows nine ways to draw a picture in a grid of cards, and a faded layer with a hole above them.
 * Sample builds each card with the same cat and then lets a small action change it, so a new way
 * needs only one more call. Cut is the action for the masks and swaps the cat for stripes, which
 * make the cut edge plain to see. The hole is added last and works on the faded layer alone.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>The ways in which an image can be drawn, cut and faded, on a camera of the interface.</summary>
static class GraphicsShow
{
    static Sprite Cat => Icon("cat");

    [Show("graphics")]
    static void Build()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        canvas.Camera = InterfaceCamera.Create("Interface camera");
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), default, new Vector2(1008, 1260));
        Dress(panel, Skin("panel"));
        // Three columns of 288 with gaps of 16 take 896 of the 920, and three rows of 360 take
        // 1112 of the 1180. A tenth sample would need a fourth row.
        var cells = List<GridLayout>(panel.Transform, new Vector2(0, -630), new Vector2(920, 1180));
        (cells.CellSize, cells.Spacing) = (new Vector2(288, 360), new Vector2(16));

        Sample(cells, "みぎへ 60%", i => (i.Kind, i.FillWay, i.FillAmount) = (ImageKind.Filled, FillWay.Right, 0.6f));
        Sample(cells, "まわる 70%", i => (i.Kind, i.FillWay, i.FillAmount) = (ImageKind.Filled, FillWay.Clockwise, 0.7f));
        Sample(cells, "ならべる", i => (i.Kind, i.Sprite) = (ImageKind.Tiled, Icon("paw")));
        Sample(cells, "まるく きる", i => Cut(i, MaskShape.Circle));
        Sample(cells, "あなを あける", i => Cut(i, MaskShape.Circle, inverse: true));
        Sample(cells, "ねこの かたち", i => Cut(i, MaskShape.Sprite));
        Sample(cells, "はんぶん きえる", i => i.Owner.Add<CanvasGroup>().Alpha = 0.4f);
        Sample(cells, "いろを かける", i => i.Tint = Color.Hex("#FF5C8A"));
        Sample(cells, "かたむく", i => i.Rect.LocalEuler = new Vector3(0, 0, 25));
        AddHole(canvas.Transform);
    }

    /// <summary>
    /// The change runs after the cat is set, so it may replace the sprite, as the tiled sample does
    /// with the paw.
    /// </summary>
    static void Sample(GridLayout cells, string name, Action<Image> change)
    {
        var cell = SceneObject.Rect(name, cells.Transform).Add<Image>();
        Dress(cell, Skin("card"));
        var image = Box<Image>("Image", cell.Transform, new Vector2(0.5f, 1), new Vector2(0, -150), new Vector2(220));
        image.Sprite = Cat;
        change(image);
        Write("Name", cell.Transform, name, 30, Ink).Rect.OffsetMax = new Vector2(0, -270);
    }

    /// <summary>Puts stripes below the image and cuts them with its rectangle.</summary>
    static void Cut(Image image, MaskShape shape, bool inverse = false)
    {
        // Only the picture is switched off; its object stays, carries the mask and holds the
        // stripes. Left on, the whole cat would be drawn as well.
        image.Enabled = false;
        var mask = image.Owner.Add<Mask>();
        (mask.Shape, mask.Sprite, mask.Inverse) = (shape, Cat, inverse);
        // An inverse mask keeps what lies outside it. At the full 220 it would swallow nearly all
        // of the stripes, so it shrinks to 120 and leaves a rim of 50 at each side.
        if (inverse)
            mask.Rect.SizeDelta = new Vector2(120);
        // Six stripes of 38 centred from -95 to 95 reach from -114 to 114 and so cover the height
        // of 220.
        for (var i = 0; i < 6; i++)
            Box<Image>(
                "Stripe", image.Transform, new Vector2(0.5f), new Vector2(0, i * 38 - 95),
                new Vector2(220, 38)).Color = Color.Hex(i % 2 == 0 ? "#FF9A4D" : "#7CCBC0");
    }

    static void AddHole(Transform canvas)
    {
        var fade = Box<Image>("Fade", canvas, new Vector2(0.5f), default, new Vector2(1200, 2600));
        fade.Color = Color.Hex("#7A6FA8").WithAlpha(0.45f);
        // The mask is a sibling of the faded layer and not its parent, so CutsOnly has to name
        // what it cuts. The cards below and the hint stay whole.
        var hole = Box<Mask>("Hole", canvas, new Vector2(0.5f), new Vector2(0, 30), new Vector2(380, 380));
        (hole.Shape, hole.Inverse, hole.CutsOnly) = (MaskShape.Circle, true, fade);
        var hint = Write("Hint", canvas, "ここを さわってね", 52, Color.White, new TextStyle
        {
            Weight = FontWeight.ExtraBold, Outline = 6, OutlineColor = Color.Hex("#7A6FA8"),
        });
        hint.Rect.OffsetMax = new Vector2(0, -1500);
    }
}
