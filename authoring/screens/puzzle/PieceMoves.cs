using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>How a piece moves within its place on the board. Where that place is, the game says.</summary>
static class PieceMoves
{
    public const string Body = "body";

    static TweenDataScale Scale(params (float, float)[] points) => new() { TargetTag = Body, Curve = Moves.Through(points) };
    static TweenDataScaleAxis Wide(params (float, float)[] points)
        => new() { TargetTag = Body, TargetAxis = Axis.X, Curve = Moves.Through(points) };
    static TweenDataScaleAxis High(params (float, float)[] points)
        => new() { TargetTag = Body, TargetAxis = Axis.Y, Curve = Moves.Through(points) };
    static TweenDataMove Up(params (float, float)[] points)
        => new() { TargetTag = Body, TargetAxis = Axis.Y, Curve = Moves.Through(points) };
    static TweenDataRotateAxis Turn(params (float, float)[] points)
        => new() { TargetTag = Body, TargetAxis = Axis.Z, Curve = Moves.Through(points) };
    static TweenDataFade Fade(params (float, float)[] points) => new() { TargetTag = Body, Curve = Moves.Through(points) };

    /// <summary>By <see cref="CellAnim"/>.</summary>
    public static TweenDataSequence[] All => [.. Enum.GetValues<CellAnim>().Select(Of)];

    static TweenDataSequence Of(CellAnim kind)
    {
        AbstractTweenData[] tweens = kind switch
        {
            // Lands soft: flat, high, and still.
            CellAnim.Fall =>
            [
                Wide((0, 1), (0.05f, 1.12f), (0.13f, 0.95f), (0.2f, 1)),
                High((0, 1), (0.05f, 0.84f), (0.13f, 1.07f), (0.2f, 1)),
            ],
            CellAnim.Slide => [Turn((0, 0), (0.05f, 7), (0.13f, -4), (0.2f, 0))],
            CellAnim.Stepped => [High((0, 1), (0.05f, 0.92f), (0.14f, 1.03f), (0.2f, 1))],
            CellAnim.Touch => [Scale((0, 1), (0.05f, 0.88f), (0.13f, 1.1f), (0.2f, 1.05f))],
            CellAnim.TouchIdle => [Scale((0, 1.05f), (0.35f, 1.1f), (0.7f, 1.05f)), Turn((0, 0), (0.18f, 3), (0.53f, -3), (0.7f, 0))],
            CellAnim.DeleteOther => [Scale((0, 1), (0.05f, 1.16f), (0.15f, 0)), Fade((0, 1), (0.08f, 1), (0.15f, 0))],
            CellAnim.RewardScale => [Scale((0, 1), (0.07f, 1.2f), (0.18f, 1))],
            CellAnim.Start => [Scale((0, 0), (0.14f, 1.1f), (0.22f, 1))],
            CellAnim.StartMainNotice =>
            [
                Up((0, 0), (0.12f, 26), (0.24f, 0), (0.32f, 9), (0.4f, 0)),
                Turn((0, 0), (0.1f, -8), (0.26f, 6), (0.4f, 0)),
            ],
            CellAnim.MainNotice => [Scale((0, 1), (0.1f, 1.18f), (0.26f, 1))],
            CellAnim.MainNoticeAll =>
            [
                Scale((0, 1), (0.1f, 1.24f), (0.24f, 0.96f), (0.36f, 1)),
                Turn((0, 0), (0.08f, -9), (0.2f, 9), (0.36f, 0)),
            ],
            CellAnim.DeleteSelect => [Scale((0, 1), (0.06f, 0.9f), (0.16f, 1.08f), (0.24f, 1))],
            CellAnim.Change or CellAnim.ExchangeRoulette =>
            [
                Scale((0, 1), (0.12f, 0.2f), (0.28f, 1.2f), (0.4f, 1)),
                Turn((0, 0), (0.28f, 360), (0.4f, 360)),
            ],
            CellAnim.FloatingIn => [Up((0, 0), (0.15f, 12), (0.2f, 9)), Scale((0, 1), (0.15f, 1.1f), (0.2f, 1.07f))],
            CellAnim.FloatingIdle => [Up((0, 9), (0.45f, 14), (0.9f, 9)), Scale((0, 1.07f), (0.9f, 1.07f))],
            CellAnim.FloatingOut => [Up((0, 9), (0.12f, 0)), Scale((0, 1.07f), (0.12f, 1))],
            CellAnim.ExchangeAdjacent => [Up((0, 9), (0.4f, 0)), Scale((0, 1.07f), (0.2f, 1.18f), (0.4f, 1), (0.46f, 0.94f), (0.54f, 1))],
            CellAnim.UndoMoveX or CellAnim.UndoCancelMoveX => [Turn((0, 0), (0.1f, 5), (0.25f, 0))],
            CellAnim.UndoMoveY or CellAnim.UndoCancelMoveY => [High((0, 1), (0.1f, 1.08f), (0.25f, 1))],
            CellAnim.UndoRevival => [Scale((0, 0), (0.16f, 1.14f), (0.26f, 1)), Fade((0, 0), (0.1f, 1), (0.26f, 1))],
            CellAnim.UndoIdle => [Scale((0, 1), (0.4f, 1.05f), (0.8f, 1))],
            CellAnim.UndoConfirm => [Scale((0, 1), (0.08f, 1.15f), (0.2f, 1))],
            CellAnim.UndoCancelRevival => [Scale((0, 1), (0.16f, 0)), Fade((0, 1), (0.16f, 0))],
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        };
        var sequence = Moves.Of(kind.ToString(), tweens);
        sequence.IsLoop = kind is CellAnim.TouchIdle or CellAnim.FloatingIdle or CellAnim.UndoIdle;
        return sequence;
    }
}
