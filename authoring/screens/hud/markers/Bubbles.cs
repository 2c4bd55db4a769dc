/*
 * Builds the trees of the markers that float over the island. Each public builder asks
 * MarkerLayer.Marker for a root that already bears the marker's component, fetches that component
 * back and fills its fields. Most hang their content in a balloon from Bubble; those that can lose
 * sight of their place add arrows from Pointers, and Bobbing keeps a picture or word moving. Some
 * buttons are bound to a method here, while others are only stored in a field, which leaves the
 * binding to the component.
 */
using Engine.UI;
using UI.TweenAnimation;
using Edge = Mewkin2.AdjustWorldUIDirection;

namespace Authoring.Screens;

/// <summary>Markers that are a balloon with a picture in it.</summary>
static class Bubbles
{
    /// <summary>
    /// The height to which the tail reaches; the offsets of balloon and tail are both reckoned from
    /// it.
    /// </summary>
    const float Tip = 40;

    /// <summary>White paper whose tail ends at the marker's point.</summary>
    static SceneObject Bubble(SceneObject parent, float width, float height, bool hasTail = true)
    {
        // The balloon is held by the middle of its lower edge, which lies 40 - 28 = 12 above the
        // point, or right on it without a tail. A greater height therefore grows upwards.
        var paper = parent.Surface("Balloon", new Place(
            new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), new Vector2(0, hasTail ? Tip - 28 : 0),
            new Vector2(width, height)), "balloon").Owner;
        // Centred at 18 and 44 high, the tail spans -4 to 40 and so overlaps the paper by 28,
        // which hides the seam. It is the paper's sibling, so whatever moves the returned paper
        // alone leaves the tail behind.
        if (hasTail)
            parent.Picture("Tail", Place.Center(0, Tip - 22, 58, 44), Skins.Get("balloon-tail"));
        return paper;
    }

    /// <summary>Where one goes when the marker's place is out of sight.</summary>
    public static AdjustWorldUIDirectionObject[] Pointers(SceneObject bubble)
    {
        // There is no arrow for the lower edge. The turns fit a picture that points down by
        // itself: 180 makes it point up, 90 right and 270 left.
        return [Pointer(Edge.Top, 0, 96, 180), Pointer(Edge.Left, -96, 10, 270), Pointer(Edge.Right, 96, 10, 90)];

        AdjustWorldUIDirectionObject Pointer(Edge edge, float x, float y, float degrees)
        {
            var arrow = bubble.Picture($"To{edge}", Place.Center(x, y, 54, 62), Skins.Get("pointer"));
            // Whoever touches it means what it belongs to.
            arrow.TouchTarget = true;
            var pointer = arrow.Owner;
            pointer.Transform.LocalEuler = new Vector3(0, 0, degrees);
            // They start switched off, and each is returned with its edge so that the marker can
            // pick the one it needs.
            pointer.SetActive(false);
            return new() { Direction = edge, Object = pointer };
        }
    }

    /// <summary>
    /// The player's play-on-enable setting stays as it is, unlike in DecoReward and Consumption,
    /// whose players are kept in a field to be started from there.
    /// </summary>
    static SimpleTweenSequencePlayer Bobbing(this SceneObject owner, float height = 14, float seconds = 0.9f)
    {
        var player = owner.Add<SimpleTweenSequencePlayer>();
        player.list = [Moves.Bob(height, seconds)];
        return player;
    }

    public static SceneObject MissionBalloon()
    {
        var top = MarkerLayer.Marker<UIMissionBalloon>("MissionBalloon");
        var balloon = top.Get<UIMissionBalloon>()!;
        // The field holds the RectTransform; Owner leads back from it to the object on which
        // children and components are put.
        balloon.paper = Bubble(top, 560, 170).RectTransform;
        balloon.label = balloon.paper.Owner.Text("Text", Place.Fill(44, 24, 44, 26), "", Style.Body.Centered());
        return top;
    }

    public static SceneObject MissionNotification()
    {
        var top = MarkerLayer.Marker<UIMissionNotificationIcon>("MissionNotification");
        var balloon = top.Get<UIMissionNotificationIcon>()!;
        balloon.paper = Bubble(top, 132, 132).RectTransform;
        balloon.paper.Owner.Picture("Wish", Place.Center(0, 2, 84, 84), Icons.Get("wish")).Owner.Bobbing(8);
        balloon.button = balloon.paper.Owner.Add<Button>();
        return top;
    }

    public static SceneObject MissionComplete()
    {
        var top = MarkerLayer.Marker<UIMissionCompleteIcon>("MissionComplete");
        var balloon = top.Get<UIMissionCompleteIcon>()!;
        // A root without size between the marker and its balloon, so that moving or scaling
        // rootRect takes paper, tail and arrows along and leaves the marker's own place alone.
        var root = top.Box("Root", Place.Center(0, 0, 0, 0));
        balloon.rootRect = root.RectTransform;
        balloon.paper = Bubble(root, 140, 140).RectTransform;
        balloon.paper.Owner.Picture("Done", Place.Center(0, -6, 86, 86), Icons.Get("present")).Owner.Bobbing(10);
        balloon.button = balloon.paper.Owner.Add<Button>();
        balloon.adjustDirectionObjects = Pointers(balloon.paper.Owner);
        return top;
    }

    public static SceneObject MissionNew()
    {
        var top = MarkerLayer.Marker<UIMissionNewIcon>("MissionNew");
        var balloon = top.Get<UIMissionNewIcon>()!;
        // Mayors wear hats.
        balloon.worldOffset = new Vector3(0, 0.64f, 0);
        balloon.paper = Bubble(top, 250, 112).RectTransform;
        balloon.paper.Owner.Text("Text", Place.Fill(30, 16, 30, 18), "NEW", Style.Body.Centered() with { Wrap = false }, Style.Mark).Owner
            .Bobbing(6);
        return top;
    }

    public static SceneObject MissionCompleteForObject()
    {
        var top = MarkerLayer.Marker<UIMissionCompleteIconForObject>("MissionCompleteIconForObject");
        var balloon = top.Get<UIMissionCompleteIconForObject>()!;
        // Looks like MissionComplete, but the component gets no hold of paper or button: the tap
        // is bound to OnClick here.
        var paper = Bubble(top, 140, 140);
        paper.Picture("Done", Place.Center(0, -6, 86, 86), Icons.Get("present")).Owner.Bobbing(10);
        paper.Add<Button>().Calls(balloon.OnClick);
        balloon.adjustDirectionObjects = Pointers(paper);
        return top;
    }

    public static SceneObject CharaDetail()
    {
        var top = MarkerLayer.Marker<UICharaDetailIcon>("CharaDetail");
        var balloon = top.Get<UICharaDetailIcon>()!;
        balloon.paper = Bubble(top, 340, 112).RectTransform;
        // The 92 kept free on the right is the room of the info picture: 64 wide and 28 from the
        // edge.
        balloon.label = balloon.paper.Owner.Text("Name", Place.Fill(44, 20, 92, 22), "", Style.Body.Centered() with { Wrap = false });
        balloon.paper.Owner.Picture("More", Place.At(1, 0.5f, -28, 0, 64, 64), Icons.Get("info"), Style.Calm.Bottom);
        balloon.button = balloon.paper.Owner.Add<Button>();
        return top;
    }

    public static SceneObject DecoReward()
    {
        var top = MarkerLayer.Marker<UIDecoRewardBalloon>("DecoReward");
        var balloon = top.Get<UIDecoRewardBalloon>()!;
        // Falls from 1.5 at an input of 20 to 0.9 at 40, so 30 gives 1.2.
        balloon.scaleCurve = Curve.Linear(20, 1.5f, 40, 0.9f);
        // Two tags keep the movements apart: popping and tapping scale the whole body, while
        // waiting lifts just the picture inside it. They can overlap without writing to the same
        // object.
        var body = top.Box("Body", Place.Center(0, 0, 0, 0));
        body.Tag("body");
        var paper = Bubble(body, 132, 132);
        balloon.icon = paper.Picture("Find", Place.Center(0, 2, 88, 88), Icons.Get("star"));
        balloon.icon.Owner.Tag("find");
        paper.Add<Button>().Calls(balloon.OnTap).Heard();
        // Begins and ends at 0, so the loop switched on below closes without a jump.
        var waiting = Moves.Of("wait", new TweenDataMove
        {
            TargetTag = "find",
            TargetAxis = Axis.Y,
            Curve = Moves.Through((0, 0), (0.5f, 10), (1, 0)),
        });
        waiting.IsLoop = true;
        balloon.seqAnimationPLayer = top.Add<SimpleTweenSequencePlayer>();
        balloon.seqAnimationPLayer.isPlayOnEnable = false;
        balloon.seqAnimationPLayer.list =
        [
            Moves.PopIn("body"), Moves.PopOut("body"), waiting,
            Moves.Of("tap", new TweenDataScale { TargetTag = "body", Curve = Moves.Through((0, 1), (0.08f, 1.25f), (0.2f, 1)) }),
        ];
        return top;
    }

    public static SceneObject Planting()
    {
        var top = MarkerLayer.Marker<UIFarmlandPlantingIcon>("FarmlandPlanting");
        var icon = top.Get<UIFarmlandPlantingIcon>()!;
        // No picture yet and no balloon around it. The proportions are kept because the item's
        // picture may not be square.
        icon.itemIcon = top.Picture("Item", Place.Center(0, 0, 130, 130), null);
        icon.itemIcon.KeepAspect = true;
        return top;
    }

    public static SceneObject TapRect()
    {
        var top = MarkerLayer.Marker<UITapActionRect>("CommonTapAction");
        var marker = top.Get<UITapActionRect>()!;
        // 120 by 120 is the size it starts with; the marker holds the rect, and the touch area and
        // button sit on that same object, so they follow when it is resized.
        marker.rect = top.Box("Area", Place.Center(0, 0, 120, 120)).RectTransform;
        marker.rect.Owner.Add<TouchArea>();
        marker.rect.Owner.Add<Button>().Calls(marker.OnTap);
        return top;
    }

    public static SceneObject Consumption()
    {
        var top = MarkerLayer.Marker<UIItemConsumptionIcon>("CoinConsumptionIcon");
        var icon = top.Get<UIItemConsumptionIcon>()!;
        // The line is what the component shifts, and the body inside it is what the tween raises.
        // With one object for both, the tween would overwrite the shift.
        var line = top.Box("Line", Place.Center(0, 0, 320, 80));
        icon.lineHeightOffsetRoot = line.RectTransform;
        var body = line.Box("Body", Place.Fill());
        body.Tag("body");
        icon.currencyIcon = body.Currency("Currency", Place.Center(-90, 0, 76, 76));
        icon.text = body.Text(
            "Amount", Place.Center(50, 0, 200, 80), "",
            (Style.Title with { Wrap = false, Align = Engine.Text.TextAlign.Left }).Outlined(Color.White), Style.Mark);
        icon.sequencePlayer = top.Add<SimpleTweenSequencePlayer>();
        icon.sequencePlayer.isPlayOnEnable = false;
        // One sequence of two tweens: the amount rises by 130 in 1.2, is fully seen from 0.12 to
        // 0.8, and has faded out just as the rise ends.
        icon.sequencePlayer.list = [Moves.Of(
            "rise", new TweenDataMove { TargetTag = "body", TargetAxis = Axis.Y, Curve = Moves.Through((0, 0), (1.2f, 130)) },
            new TweenDataFade { TargetTag = "body", Curve = Moves.Through((0, 0), (0.12f, 1), (0.8f, 1), (1.2f, 0)) })];
        return top;
    }

    public static SceneObject LockHint()
    {
        var top = MarkerLayer.Marker<ContentsLockHintIcon>("ContentsLockHint");
        var hint = top.Get<ContentsLockHintIcon>()!;
        var paper = Bubble(top, 540, 120);
        hint.transition = top.PopTransition();
        paper.Picture("Lock", Place.At(0, 0.5f, 28, 0, 68, 68), Icons.Get("lock"));
        hint.label = paper.Text("Text", Place.Fill(108, 18, 36, 20), "", Style.Small);
        return top;
    }

    /// <summary>Waiting to leave, under way, back home, resting.</summary>
    public static SceneObject Trip<T>(string name, string icon) where T : UITripStatusIcon, new()
    {
        // The marker's name and the picture come from the caller, so different kinds of trips
        // share this one build.
        var top = MarkerLayer.Marker<T>(name);
        var marker = top.Get<T>()!;
        marker.worldOffset = new Vector3(0, 0.5f, 0);
        var ready = State("Ready");
        var running = State("Running");
        var result = State("Result");
        var resting = State("Resting");
        // Nothing but the position in this array tells the states apart, so their order has to
        // stay. None is switched off here; showing the right one is left to the marker.
        marker.stateRoots = [ready, running, result, resting];
        Tappable(Bubble(ready, 132, 132)).Picture("Icon", Place.Center(0, 2, 90, 90), Icons.Get(icon)).Owner.Bobbing(8, 1.4f);
        (marker.timeText, marker.timeProgress) = Clock(running, icon, isRunning: true);
        // The result state alone has a component of its own, with a transition and a root, so that
        // the reward can come and go apart from the marker.
        var reward = result.Add<UIExpeditionRewardIcon>();
        reward.transition = result.PopTransition();
        reward.rootRect = result.Box("Root", Place.Center(0, 0, 0, 0)).RectTransform;
        var home = Tappable(Bubble(reward.rootRect.Owner, 146, 146));
        home.Picture("Icon", Place.Center(0, -6, 90, 90), Icons.Get("present")).Owner.Bobbing(10);
        // The arrows hang on the balloon of the result, so they can be seen only while that state
        // is shown.
        marker.adjustDirectionObjects = Pointers(home);
        (marker.cooltimeText, marker.cooltimeProgress) = Clock(resting, "cat-asleep", isRunning: false);
        return top;

        SceneObject State(string state) => top.Box(state, Place.Center(0, 0, 0, 0));

        SceneObject Tappable(SceneObject paper)
        {
            paper.Add<Button>().Calls(marker.OnClick);
            return paper;
        }

        (Label, Vorneth.CanvasUIExtension.SlicedImageFillHorizon) Clock(SceneObject state, string picture, bool isRunning)
        {
            // Running and resting share this clock. The flag decides just what a tap does: a
            // running trip opens its information, a resting one goes to OnClick like the other
            // balloons.
            var paper = Bubble(state, 260, 128);
            var button = paper.Add<Button>();
            if (isRunning)
                button.Calls(marker.OnClickRunningInfo).Heard();
            else
                button.Calls(marker.OnClick);
            paper.Picture("Icon", Place.At(0, 0.5f, 22, 2, 78, 78), Icons.Get(picture));
            // Text first, then gauge, as the callers take them apart. The gauge stretches with the
            // paper less 140, so it is 260 - 140 = 120 wide, and the shift of 40 to the right
            // clears the picture.
            return (
                paper.Text("Time", Place.Fill(104, 50, 26, 18), "", Style.Number with { Size = 34 }),
                paper.Gauge(
                    "Gauge",
                    new Place(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), new Vector2(40, 28), new Vector2(-140, 30)),
                    0));
        }
    }
}
