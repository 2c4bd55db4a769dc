/*
 * Builds the marker that shows a count in one of several looks. Each entry of Looks becomes a
 * label on the same spot, paired with its lowest count, and all of them hang under one body that
 * the motion scales.
 */
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The number over something that is tapped again and again. It grows with what it counts.</summary>
static class TapCount
{
    /// <summary>
    /// Kept in rising order of count, with sizes that rise too: 58, 72, 88. Above is handed on as
    /// MinCount.
    /// </summary>
    static readonly (int Above, float Size, Color Color)[] Looks = [(0, 58, Style.Ink), (4, 72, Color.Hex("#FF7E3D")), (9, 88, Style.Mark)];

    public static SceneObject Make()
    {
        var top = MarkerLayer.Marker<UIFieldSpawnTapCount>("FieldSpawnTapCount");
        var marker = top.Get<UIFieldSpawnTapCount>()!;
        marker.offset = new Vector2(0, 120);
        var body = top.Box("Body", Place.Center(0, 0, 0, 0));
        body.Tag("body");
        marker.fontDatas = [.. Looks.Select(look => new UIFieldSpawnTapCount.FontData
        {
            MinCount = look.Above, TextCount = body.Text(
                $"Above{look.Above}", Place.Center(0, 0, 260, 130), "",
                (Style.Title with { Size = look.Size, Wrap = false }).Centered().Outlined(Color.White), look.Color),
        })];
        marker.sequencePlayer = top.Add<SimpleTweenSequencePlayer>();
        marker.sequencePlayer.isPlayOnEnable = false;
        // Swells from 0.7 to 1.3, then settles at 1, so the number ends at its true size. The
        // target has to match the tag given to body.
        marker.sequencePlayer.list =
        [
            Moves.Of("count", new TweenDataScale { TargetTag = "body", Curve = Moves.Through((0, 0.7f), (0.08f, 1.3f), (0.2f, 1)) }),
        ];
        return top;
    }
}
