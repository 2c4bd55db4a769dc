using Engine.Rendering;
using static Authoring.Painter;

namespace Authoring;

/// <summary>Paw prints that walk by where an icon is still on its way.</summary>
public sealed class LoadingFrames : IContent
{
    const string Folder = "ui/loading/";
    const int Count = 4;

    public static Sprite[] All => [.. Enumerable.Range(0, Count).Select(static i => ContentBuild.Get<Sprite>(Folder + i))];

    public void Declare(ContentList list)
    {
        for (var i = 0; i < Count; i++)
        {
            var newest = i;
            list.BuiltIn(Folder + i, () => Draw(128, 128, canvas =>
            {
                for (var step = 0; step < Count; step++)
                    Paw(22 + step * 28, step % 2 == 0 ? 76 : 52, Style.Wood.WithAlpha(Strength((newest - step + Count) % Count)));

                void Paw(float x, float y, Color color)
                {
                    canvas.Fill(Round(x - 9, y - 6, 18, 15, 7.5f), color);
                    foreach (var (toe, up) in new[] { (-9f, 9f), (0f, 14f), (9f, 9f) })
                        canvas.Fill(Round(x + toe - 4, y - up - 5, 8, 9, 4), color);
                }
            }));
        }
    }

    /// <summary>Older prints fade.</summary>
    static float Strength(int age) => age switch { 0 => 0.7f, 1 => 0.4f, 2 => 0.2f, _ => 0.08f };
}
