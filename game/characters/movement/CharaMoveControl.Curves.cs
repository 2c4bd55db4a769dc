using Vorneth.Sequences;

namespace Mewkin2;

public sealed partial class CharaMoveControl
{
    Tween? pathCurveMoveTween;

    public void MovePathCurve(MovePath movePath, float moveSpeed, bool isApplyRotation, Sequence? sequence, Action? onComplete)
        => MovePathCurve(movePath.Points, moveSpeed, isApplyRotation, sequence, onComplete);

    /// <summary>Glides through all points at an even pace.</summary>
    /// <param name="isApplyRotation">At the end it is turned as the last point is.</param>
    public void MovePathCurve(MovePathPoint[] points, float moveSpeed, bool isApplyRotation, Sequence? sequence, Action? onComplete)
    {
        MoveStop(false);
        moveType = MoveType.Curve;
        var end = points[^1].Locator;
        var places = Array.ConvertAll(points, point => point.Locator.Position);
        var length = Vector3.Distance(Place.Position, places[0]);
        for (var i = 1; i < places.Length; i++)
            length += Vector3.Distance(places[i - 1], places[i]);
        MoveSpeed = moveSpeed;
        var director = sequence is null ? null : owner?.Director;
        if (director is not null)
        {
            director.Prepare(sequence!, false);
            director.Play(sequence!, PlayerMode.Loop);
        }
        pathCurveMoveTween = Place.FollowPath(places, length / moveSpeed, facing: true).Ease(Ease.Linear).OnComplete(() =>
        {
            if (end.IsAlive())
            {
                Place.Position = end.Position;
                if (isApplyRotation)
                    Place.Rotation = end.Rotation;
            }
            director?.Stop();
            MoveStop(false);
            onComplete?.Invoke();
        });
    }

    void EndCurve()
    {
        var tween = pathCurveMoveTween;
        pathCurveMoveTween = null;
        tween?.Kill();
    }
}
