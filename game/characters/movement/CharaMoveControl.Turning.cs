namespace Mewkin2;

public sealed partial class CharaMoveControl
{
    const float StandingRotationAnimSpeed = 0.5f;
    const float SmallTurn = 10f;

    /// <summary>The straight directions of the map, each followed by the slanting one to its right.</summary>
    static readonly Vector3[] directions =
    [
        new(0, 1, 0), new(0.5f, 0.5f, 0), new(1, 0, 0), new(0.5f, -0.5f, 0), new(0, -1, 0), new(-0.5f, -0.5f, 0), new(-1, 0, 0),
        new(-0.5f, 0.5f, 0),
    ];

    int latestTurn;

    public static Vector3 GetDirection(Direction direction, bool isDiag) => directions[(int)direction * 2 + (isDiag ? 1 : 0)];

    /// <summary>The yaw of one of the eight directions, from -180 to 135.</summary>
    public static float GetAngleByNormVec(Vector3 direction)
    {
        var side = direction.X <= 0f ? 1f : -1f;
        return side * (direction.Y - 1f) * 90f;
    }

    public void RotationByType(Direction direction, bool isDiag) => RotationTo(GetDirection(direction, isDiag));
    public void RotationTo(Vector3 direction) => RotationByEulerAngleY(GetAngleByNormVec(direction));
    public void RotationByEulerAngleY(float angleY)
    {
        EndTurn();
        Place.SetLocalEulerAngleY(angleY);
    }

    public void RandomRotation(bool isDiag)
        => RotationTo(directions[isDiag ? GlobalRandom.Range(0, directions.Length) : 2 * GlobalRandom.Range(0, directions.Length / 2)]);

    public void RotationToPosition(Vector3 position)
    {
        EndTurn();
        if (YawTo(position) is { } yaw)
            Place.Rotation = Angles.FromEuler(0, yaw, 0);
    }

    public void RotationToPosition(Vector3 position, float duration, ICompleteAction? onComplete)
        => RotationByEulerAngleY(YawTo(position) ?? Place.Euler.Y, duration, onComplete);

    /// <summary>None for what is right above, below, or here.</summary>
    float? YawTo(Vector3 position)
    {
        var way = position - Place.Position;
        return way.X * way.X + way.Z * way.Z < 1e-8f ? null : Angles.ToEuler(Angles.LookAlong(way)).Y;
    }

    /// <summary>Turns on the spot, with small steps unless it almost looks there. Whatever else turns it meanwhile has its way.</summary>
    public void RotationByEulerAngleY(float angleY, float duration, ICompleteAction? onComplete)
        => Turn(angleY, duration, onComplete).Forget();

    async FrameTask Turn(float angleY, float duration, ICompleteAction? onComplete)
    {
        var turn = ++latestTurn;
        IsStandRotation = Math.Abs(Angles.Delta(Place.Euler.Y, angleY)) > SmallTurn;
        MoveSpeed = StandingRotationAnimSpeed;
        var (from, to) = (Place.Rotation, Angles.FromEuler(0, angleY, 0));
        for (var elapsed = 0f; elapsed < duration; elapsed += Time.deltaTime)
        {
            if (turn == latestTurn)
                Place.Rotation = Quaternion.Slerp(from, to, elapsed / duration);
            await Wait.NextFrame();
            if (!Place.IsAlive())
                return;
        }
        if (turn == latestTurn)
        {
            Place.Rotation = to;
            IsStandRotation = false;
        }
        onComplete.Invoke();
    }

    void EndTurn()
    {
        latestTurn++;
        IsStandRotation = false;
    }
}
