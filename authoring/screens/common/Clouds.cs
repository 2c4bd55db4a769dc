using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The clouds that close over the screen. Each side is a bank of puffs, the nearer ones larger and quicker.</summary>
sealed class Clouds : IContent
{
    const string Art = "ui/cloud/bank", ArtFar = "ui/cloud/bank-far";

    /// <summary>Covers a screen of the widest shape from its edge to beyond the middle.</summary>
    const int Width = 1900, Height = 2600;

    public void Declare(ContentList list)
    {
        list.BuiltIn(Art, () => Bank(7, Color.White, Color.Hex("#DDEBF7")));
        list.BuiltIn(ArtFar, () => Bank(3, Color.Hex("#E4F1FA"), Color.Hex("#C6DFF2")));
    }

    /// <summary>Puffs up and down the inner edge, and a full body behind them; drawn at a quarter of its size, for clouds are soft.</summary>
    static Sprite Bank(int seed, Color light, Color shade) => Painter.Draw(Width / 4, Height / 4, canvas =>
    {
        var chance = new Random(seed);
        var puffs = new List<(float X, float Y, float Size)>();
        for (var y = -20f; y < Height / 4 + 40; y += 34 + 14 * chance.NextSingle())
            puffs.Add((Width / 4 - 92 + 24 * chance.NextSingle(), y, 46 + 22 * chance.NextSingle()));
        canvas.Fill(Painter.Round(-40, -40, Width / 4 - 60, Height / 4 + 80, 40), light);
        foreach (var (x, y, size) in puffs)
            canvas.Fill(Painter.Round(x - size, y - size + 9, size * 2, size * 2, size), shade);
        foreach (var (x, y, size) in puffs)
            canvas.Fill(Painter.Round(x - size - 5, y - size, size * 2, size * 2 - 4, size), light);
    });

    public static TransitionCloud Make(SceneObject parent)
    {
        var top = parent.Box("Clouds", Place.Fill());
        var cloud = top.Add<TransitionCloud>();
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
        foreach (var (layer, art) in new[] { ("far", ArtFar), ("near", Art) })
        {
            var bank = half.Picture(layer, Place.At(0.5f, 0.5f, 0, 0, Width, Height), ContentBuild.Get<Sprite>(art));
            // The near bank reaches a little over the middle, the far one shows beyond it while they move.
            bank.Rect.Pivot = new Vector2(1, 0.5f);
            bank.Rect.AnchoredPosition = new Vector2(side == 0 ? 120 : -120, 0);
            bank.Rect.LocalScale = new Vector3(side == 0 ? 1 : -1, 1, 1);
            bank.TouchTarget = true;
            bank.Owner.Tag($"{name.ToLowerInvariant()}-{layer}");
        }
        return half.RectTransform;
    }

    static IEnumerable<AbstractTweenData> Slides(string side, int way, bool closes)
    {
        const float away = 1500;
        foreach (var (layer, late) in new[] { ("far", 0f), ("near", 0.12f) })
            yield return new TweenDataMove
            {
                TargetTag = $"{side}-{layer}",
                TargetAxis = Axis.X,
                Curve = closes
                    ? new Curve(new CurveKey(late, way * away, 0, -way * away * 3.2f), new CurveKey(late + 0.5f, -way * 26), new CurveKey(late + 0.68f, 0))
                    : new Curve(new CurveKey(0.12f - late, 0), new CurveKey(0.22f - late, -way * 30), new CurveKey(0.75f - late, way * away, way * away * 3f, 0)),
            };
    }
}
