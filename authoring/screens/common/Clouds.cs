using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The clouds that close over the screen. Each side is a bank of puffs, the nearer ones larger and quicker.</summary>
sealed class Clouds : IContent
{
    const string Art = "ui/cloud/";

    /// <summary>Covers a screen of the widest shape from its edge to beyond the middle.</summary>
    const int Width = 1900, Height = 2600;

    /// <summary>Clouds are soft: one pixel does for four of these units.</summary>
    const int Coarse = 4;

    sealed record Layer(string Name, int Seed, string Light, string Shade, float Reach, float Late);

    /// <summary>The farthest comes first and reaches least.</summary>
    static readonly Layer[] Layers =
    [
        new("far", 3, "#D3E8F6", "#B9D8EE", 60, 0f),
        new("middle", 8, "#EAF4FB", "#CDE3F3", 150, 0.05f),
        new("near", 12, "#FFFFFF", "#DCEAF7", 250, 0.1f),
    ];

    public void Declare(ContentList list)
    {
        foreach (var layer in Layers)
            list.BuiltIn(Art + layer.Name, () => Bank(layer));
    }

    /// <summary>Puffs like scales, each row before the one above it; every second one reaches over the right side.</summary>
    static Sprite Bank(Layer layer) => Painter.Draw(Width / Coarse, Height / Coarse, canvas =>
    {
        const int row = 46, column = 76;
        var (chance, light, shade) = (new Random(layer.Seed), Color.Hex(layer.Light), Color.Hex(layer.Shade));
        var edge = Width / Coarse - 70f;
        canvas.Fill(Painter.Round(-40, -40, edge + 40, Height / Coarse + 80, 0), shade);
        for (var i = -1; i * row < Height / Coarse + row; i++)
            for (var x = edge - (i & 1) * column / 2; x > -column; x -= column)
            {
                var size = 46 + 16 * chance.NextSingle();
                canvas.Fill(Painter.Round(x - size, i * row + 14 * chance.NextSingle() - size, size * 2, size * 2, size), light, shade);
            }
    }, density: 1);

    public static TransitionCloud Make(SceneObject parent)
    {
        var top = parent.Box("Clouds", Place.Fill());
        var cloud = top.Add<TransitionCloud>();
        cloud.seDelay = 0.28f;
        cloud.leftTrans = Half(top, "Left", 0);
        cloud.rightTrans = Half(top, "Right", 1);
        cloud.transitionAnim = top.Transition(
            Moves.Of("close", [.. Slides("left", -1, true), .. Slides("right", 1, true)]),
            Moves.Of("open", [.. Slides("left", -1, false), .. Slides("right", 1, false)]));
        return cloud;
    }

    static RectTransform Half(SceneObject top, string name, int side)
    {
        var half = top.Box(name, Place.Fill());
        foreach (var layer in Layers)
        {
            var bank = half.Picture(layer.Name, Place.Center(0, 0, Width, Height), ContentBuild.Get<Sprite>(Art + layer.Name));
            // Both halves reach over the middle, so that nothing shines through.
            bank.Rect.Pivot = new Vector2(1, 0.5f);
            bank.Rect.AnchoredPosition = new Vector2(side == 0 ? layer.Reach : -layer.Reach, side * 90);
            bank.Rect.LocalScale = new Vector3(side == 0 ? 1 : -1, 1, 1);
            bank.TouchTarget = true;
            bank.Owner.Tag($"{name.ToLowerInvariant()}-{layer.Name}");
        }
        return half.RectTransform;
    }

    static IEnumerable<AbstractTweenData> Slides(string side, int way, bool closes)
    {
        const float away = 1100, last = 0.1f;
        foreach (var layer in Layers)
        {
            var (early, late) = (last - layer.Late, layer.Late);
            yield return new TweenDataMove
            {
                TargetTag = $"{side}-{layer.Name}",
                TargetAxis = Axis.X,
                Curve = closes
                    ? new Curve(
                        new CurveKey(late, way * away, 0, -way * away * 3.6f),
                        new CurveKey(late + 0.36f, -way * 30),
                        new CurveKey(late + 0.52f, 0))
                    : new Curve(
                        new CurveKey(early, 0),
                        new CurveKey(early + 0.1f, -way * 36),
                        new CurveKey(early + 0.45f, way * away, way * away * 4.1f, 0)),
            };
        }
    }
}
