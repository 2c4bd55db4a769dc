/*
 * Paints the parts of a cat as separate sprites and builds the looping movement for them. Declare
 * registers the parts under one folder, and Get fetches them from there by the same short names.
 * Run aims its moves at tags such as hind and far-fore, not at sprites, so the figure must carry
 * those tags.
 */
using Engine.Rendering;
using UI.TweenAnimation;
using static Authoring.Painter;

namespace Authoring;

/// <summary>A cat of paper with joints, seen from the side.</summary>
public sealed class RunningCat : IContent
{
    const string Folder = "ui/running-cat/";

    /// <summary>Tints the legs on the other side.</summary>
    public static readonly Color Far = new(0.86f, 0.8f, 0.86f);

    static readonly Color Fur = Color.Hex("#F2A03F"),
        Shade = Color.Hex("#DE8530"),
        Light = Color.Hex("#FFF1DC"),
        Dark = Color.Hex("#4A2F22");

    public static Sprite Get(string part) => ContentBuild.Get<Sprite>(Folder + part);

    public void Declare(ContentList list)
    {
        list.BuiltIn(Folder + "body", () => Draw(140, 72, canvas =>
        {
            canvas.Fill(Round(2, 2, 136, 68, 34), Fur);
            canvas.Fill("M6 50 Q70 74 134 50 Q126 70 104 70 H36 Q14 70 6 50 Z", Shade);
            canvas.Stroke("M44 6 V22 M64 5 V24 M84 6 V22", Shade, 8);
        }));
        list.BuiltIn(Folder + "leg", () => Draw(32, 60, canvas =>
        {
            canvas.Fill(Round(3, 2, 26, 56, 13), Fur);
            canvas.Fill(Round(3, 38, 26, 20, 10), Light);
        }));
        list.BuiltIn(Folder + "tail", () => Draw(80, 72, canvas =>
        {
            canvas.Stroke("M70 56 Q34 60 30 36 Q27 18 14 16", Fur, 18);
            // Goes over the last bit of the tail at the same width, so the tip changes colour
            // without a step in the outline.
            canvas.Stroke("M21 19 Q18 16 14 16", Shade, 18);
        }));
        list.BuiltIn(Folder + "head", () => Draw(104, 96, canvas =>
        {
            // The ears come before the head, which then hides where they begin.
            canvas.Fill("M14 48 L18 10 Q20 4 26 8 L50 26 Z M90 48 L86 10 Q84 4 78 8 L54 26 Z", Fur);
            canvas.Fill(Round(6, 18, 92, 74, 37), Fur);
            canvas.Fill(Round(42, 58, 44, 28, 14), Light);
            canvas.Fill(Round(40, 44, 11, 16, 5.5f), Dark);
            canvas.Fill(Round(76, 44, 11, 16, 5.5f), Dark);
            canvas.Stroke("M55 67 Q59 73 64 67 Q69 73 73 67", Dark, 4);
        }));
    }

    /// <summary>A gallop: fore and hind legs swing against each other while the body bounces.</summary>
    public static TweenDataSequence Run()
    {
        const float stride = 0.42f;
        var run = Moves.Of("run",
            Swing("hind", 38), Swing("far-hind", 30, 0.08f), Swing("fore", -38), Swing("far-fore", -30, 0.08f),
            Swing("tail", 14), Swing("head", 5),
            new TweenDataMove { TargetTag = "cat", TargetAxis = Axis.Y, Curve = Moves.Through((0, 0), (stride / 2, 16), (stride, 0)) });
        run.IsLoop = true;
        return run;

        // Nine keys follow one turn of a cosine. With an angle of 38 the limb is at 38 at the
        // start, 0 at 0.105, -38 at 0.21 and 38 again at 0.42, so the loop closes without a jump.
        // A late of 0.08 shifts the swing by that share of a stride.
        static TweenDataRotateAxis Swing(string limb, float angle, float late = 0) => new()
        {
            TargetTag = limb,
            TargetAxis = Axis.Z,
            Curve = Moves.Through([
                .. Enumerable.Range(0, 9).Select(i => (i * stride / 8, angle * MathF.Cos((i / 8f - late) * MathF.Tau))),
            ]),
        };
    }
}
