/*
 * Builds two loading curtains, one with a ticket and garlands for puzzles and one with a drum for
 * the lottery. Declare registers the cloth under a path from which Half later fetches it as a
 * sprite. Half hangs one side and tags it, and Sides makes the closing and opening moves that find
 * both sides and the thing in the middle by their tags. The puzzle curtain also gets garlands,
 * which have transitions of their own and start one after the other.
 */
using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>The curtain before and after a puzzle: two halves of cloth, and garlands that come down with them.</summary>
sealed class Curtain : IContent
{
    /// <summary>
    /// The sides serve as object names and as tags. Ticket tags whatever grows in the middle, a
    /// ticket or a drum.
    /// </summary>
    const string Left = "left", Right = "right", Ticket = "ticket", ClothPath = "ui/loading/curtain";

    /// <summary>Half of the widest window, measured in the layout.</summary>
    const float HalfWidth = 1760;

    public void Declare(ContentList list)
    {
        list.BuiltIn(ClothPath, static () => PuzzleStage.Curtain([Style.Roof], null));
        list.Screen<UILoadingAnimation>(UILoadingAnimation.AssetPath, Make);
        list.Screen<UILotteryLoadingAnimation>(UILotteryLoadingAnimation.AssetPath, MakeForLottery);
    }

    static void Make(SceneObject top, UILoadingAnimation screen)
    {
        var root = screen.curtainRoot = top.Box("Curtain", Place.Fill());
        // A pivot of 1 puts the cloth's right edge on the middle, so it covers the left; 0 does
        // the reverse.
        screen.curtainImages = [Half(root, Left, 1), Half(root, Right, 0)];
        var curtain = root.Transition(Sides(isClosing: true), Sides(isClosing: false));
        // The curtain is at index 0, so garland i is at i + 1. The count of eight has to match the
        // rows of threads, as a ninth garland would index past the end.
        screen.transAnimations = [curtain, .. Enumerable.Range(0, 8).Select(i => Ornament(root, i))];
        screen.ticket = root.PuzzleTicket("Ticket", Place.Center(0, -60, TicketCards.Size.X * 2, TicketCards.Size.Y * 2));
        screen.ticket.Owner.Tag(Ticket);
    }

    static void MakeForLottery(SceneObject top, UILotteryLoadingAnimation screen)
    {
        var root = top.Box("Curtain", Place.Fill());
        Half(root, Left, 1);
        Half(root, Right, 0);
        // Carries the ticket's tag so that the scaling in Sides applies to the drum as well.
        root.Picture("Drum", Place.Center(0, 0, 300, 300), Icons.Get("lottery")).Owner.Tag(Ticket);
        screen.trasnsition = root.Transition(Sides(isClosing: true), Sides(isClosing: false));
    }

    /// <summary>Hangs from the middle to its side.</summary>
    static Image Half(SceneObject root, string side, float pivot)
    {
        // Anchored to the middle across and stretched from bottom to top. The 16 is added to the
        // window's height, so the cloth reaches 8 beyond it at both ends. It is a touch target and
        // keeps touches from what lies behind.
        var cloth = root.Picture(
            side,
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(pivot, 0.5f), default, new Vector2(HalfWidth, 16)),
            ContentBuild.Get<Sprite>(ClothPath));
        (cloth.Kind, cloth.TouchTarget) = (ImageKind.Tiled, true);
        cloth.Owner.Tag(side);
        return cloth;
    }

    static TweenDataSequence Sides(bool isClosing)
    {
        // While closing, the halves meet at 0.5 seconds; the thing in the middle waits until 0.4,
        // overshoots to 1.1 at 0.55 and rests at 1 by 0.65. While opening it is gone at 0.12, long
        // before the halves are away at 0.45.
        return Moves.Of(isClosing ? "close" : "open", Side(Left, -HalfWidth), Side(Right, HalfWidth),
            new TweenDataScale
            {
                TargetTag = Ticket,
                Curve = isClosing
                    ? Moves.Through((0, 0), (0.4f, 0), (0.55f, 1.1f), (0.65f, 1))
                    : Moves.Through((0, 1), (0.12f, 0), (0.45f, 0)),
            });

        TweenDataMove Side(string side, float way) => new()
        {
            TargetTag = side, TargetAxis = Axis.X,
            Curve = isClosing ? Moves.Through((0, way), (0.5f, 0)) : Moves.Through((0, 0), (0.45f, way)),
        };
    }

    /// <summary>Of twelve threads across, those of each garland.</summary>
    static readonly int[][] threads = [[1, 4, 8, 11], [2, 9], [6], [3, 10], [5], [7], [], []];

    /// <summary>
    /// Stars and hearts on threads, which swing. The first garland comes with
    /// the curtain, the others while it stays closed.
    /// </summary>
    static UITransitionTweenAnimation Ornament(SceneObject root, int index)
    {
        // Garlands 6 and 7 have no threads: the box stays empty but still gets its transition.
        var garland = root.Box($"Ornament{index}", Place.Fill());
        foreach (var i in threads[index])
        {
            // The remainder varies the length without chance, between 260 and 519: thread 3 gives
            // 291 % 260 = 31 and so 291, thread 1 gives 357.
            var thread = garland.Box($"Thread{i}", Place.At(i / 12f, 1, 0, 40, 8, 260 + i * 97 % 260));
            thread.Picture("Thread", Place.Fill(), null, Style.Coin);
            thread.Picture("Star", Place.At(0.5f, 0, 0, -60, 96, 96), Icons.Get(i % 2 == 0 ? "star" : "heart"));
            // Angle and time depend on the thread, so neighbours swing out of step: thread 5
            // swings 5 degrees to each side in 1.7 + 0.23 = 1.93 seconds.
            thread.Add<SimpleTweenSequencePlayer>().list = [Swing(3 + i % 3, 1.7f + i % 4 * 0.23f)];
        }
        // Garland 3 waits above the window until 0.75, dips to -28 at 0.97 and settles at 1.09.
        // The first starts at once and is down at 0.34, before the cloth has closed.
        var late = 0.25f * index;
        return garland.Transition(
            Moves.Of("come", new TweenDataMove
            {
                TargetAxis = Axis.Y,
                Curve = Moves.Through((0, 700), (late, 700), (late + 0.22f, -28), (late + 0.34f, 0)),
            }), Moves.SinkOut(-700));
    }

    static TweenDataSequence Swing(float angle, float seconds)
    {
        // Starts and ends at the same angle, so the loop has no jump.
        var swing = Moves.Of("swing", new TweenDataRotateAxis
        {
            TargetAxis = Axis.Z,
            Curve = Moves.Through((0, -angle), (seconds / 2, angle), (seconds, -angle)),
        });
        swing.IsLoop = true;
        return swing;
    }
}
