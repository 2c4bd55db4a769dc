using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Stepping stones from the day's first mission to its box; a little cat hops along.</summary>
static class DailyTrack
{
    const float Step = 118, First = 92, Height = 84;

    public static UIMissionDailyComplete Make(SceneObject parent, Place place, int steps)
    {
        var root = parent.Box("Track", place);
        root.Surface("Meadow", Place.Fill(-8, -8, -8, -8), "card").Color = Color.Hex("#E7F3C8");
        var track = root.Add<UIMissionDailyComplete>();
        root.Text("Word", Place.At(0, 1, 32, -20, 560, 52), "ぜんぶ かなえると…", Style.Body with { Size = 34 });
        var counts = root.Box("Counts", Place.At(1, 1, -28, -16, 160, 60));
        track.progressCountText = counts.Text("Done", Place.At(0, 0.5f, 0, 0, 64, 60), "", Style.Number with { Size = 44 });
        counts.Text("Of", Place.At(0, 0.5f, 68, 0, 28, 60), "/", Style.Number.Centered());
        track.completeCountText = counts.Text(
            "All", Place.At(0, 0.5f, 100, 0, 64, 60), "", Style.Number with { Align = Engine.Text.TextAlign.Left });

        var way = root.Box("Way", Place.At(0, 0, 0, 24, First + (steps + 1) * Step, 180));
        track.dots = [.. Enumerable.Range(0, steps + 1).Select(i => MakeDot(way, i))];
        track.hana_InProgress = way.Box("Walking", Place.Fill()).Add<CanvasGroup>();
        track.hanaRT = way.Box("Walker", From(0, Height - 8, 112, 112)).RectTransform;
        track.hanaRT.Owner.Picture("Cat", Place.Fill(), Icons.Get("cat"));
        track.hanaSequencePlayer = track.hanaRT.Owner.Add<SimpleTweenSequencePlayer>();
        (track.hanaSequencePlayer.list, track.hanaSequencePlayer.isPlayOnEnable) = ([.. Enumerable.Range(0, steps + 1).Select(Hop)], false);
        track.hana_Achieved = way.Box("Arrived", Place.Fill()).Add<CanvasGroup>();
        track.achivedMewkin = way.Picture("Happy", From(steps, Height - 8, 124, 124), Icons.Get("cat-happy")).Owner;

        track.treasureBox = root.Picture("Box", Place.At(1, 0, -28, 24, 176, 176), Icons.Get("present"));
        (track.treasureBoxSprite_Normal, track.treasureBoxSprite_Received) = (Icons.Get("present"), Icons.Get("star"));
        track.missionItem = root.MissionReward("Bonus", Place.At(1, 0, -152, 92, 100, 100));
        track.baloonBlackObj = track.missionItem.Owner.Surface("Taken", Place.Fill(), "well").Owner;
        track.baloonBlackObj.Get<Image>()!.Color = new Color(1, 1, 1, 0.6f);
        track.stamp = root.Picture("Stamp", Place.At(1, 0, -40, 40, 150, 150), Icons.Get("done")).Owner;
        track.stampEffectRoot = root.Box("Effect", Place.At(1, 0, -116, 112, 0, 0)).Transform;
        return track;
    }

    /// <summary>On the stone with that number.</summary>
    static Place From(int step, float up, float width, float height)
        => new(Vector2.Zero, Vector2.Zero, new Vector2(0.5f, 0), new Vector2(First + step * Step, up), new Vector2(width, height));

    static UIMissionDailyDot MakeDot(SceneObject way, int index)
    {
        var stone = way.Picture($"Stone{index}", From(index, 24, 84, 52), Skins.Get("disc"));
        var dot = stone.Owner.Add<UIMissionDailyDot>();
        (dot.dotImage, dot.defaultDot, dot.clearDot) = (stone, Skins.Get("stone"), Skins.Get("stone-passed"));
        return dot;
    }

    static TweenDataSequence Hop(int step) => Moves.Of($"step-{step}",
        new TweenDataMove
        {
            TargetAxis = Axis.X,
            IsRelative = false,
            Curve = Moves.Through((0, First + Math.Max(0, step - 1) * Step), (0.35f, First + step * Step)),
        },
        new TweenDataMove { TargetAxis = Axis.Y, Curve = Moves.Through((0, 0), (0.17f, 56), (0.35f, 0)) });
}
