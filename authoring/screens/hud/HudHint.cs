/*
 * Builds the hint, a balloon with a cat at its left: Make places the box, puts the pop transition
 * on an inner root and gives the balloon a button that calls OnTap.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>A cat above the left tiles that knows what to do next.</summary>
static class HudHint
{
    public static UIGameTopHint Make(SceneObject margin)
    {
        // The left tiles end at 36 + 2 * 172 + 14 = 394, so 412 leaves 18 between.
        var box = margin.Box("Hint", Place.At(0, 0, 36, 412, 660, 150));
        // Wide windows have room beside the tiles.
        var wide = box.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (0, HudScreen.LeftTilesEnd + Style.Gap, -376);
        var hint = box.Add<UIGameTopHint>();
        var root = hint.root = box.Box("Root", Place.Fill());
        hint.transition = root.PopTransition();
        var paper = root.Surface("Balloon", Place.Fill(96, 2, 0, 2), "balloon");
        paper.Owner.Add<Button>().Heard().Calls(hint.OnTap);
        // The cat belongs to it.
        paper.Owner.Box("Face", Place.Fill(-96, -2, 0, -2)).Add<TouchArea>();
        hint.textMission = paper.Owner.Text("Text", Place.Fill(72, 18, 40, 18), "", Style.Body with { Size = 34, LineHeight = 1.2f });
        // All three lie on the same spot, so one at a time may be enabled; Cat starts with the
        // plain one.
        hint.icons = [Cat("cat"), Cat("cat-happy"), Cat("cat-surprised")];
        return hint;

        Image Cat(string icon)
        {
            var cat = root.Picture(icon, Place.At(0, 0.5f, 0, 0, 150, 150), Icons.Get(icon));
            cat.Enabled = icon == "cat";
            return cat;
        }
    }
}
