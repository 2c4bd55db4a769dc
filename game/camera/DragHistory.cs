namespace Mewkin2;

/// <summary>The last three steps of a drag, the newest first.</summary>
sealed class DragHistory
{
    const int Length = 3;

    readonly Vector2[] positions = new Vector2[Length];
    readonly Vector3[] moves = new Vector3[Length];
    readonly double[] times = new double[Length];

    public Vector2 Position => positions[0];
    public Vector2 OldestPosition => positions[^1];
    public double OldestTime => times[^1];

    /// <summary>How far the last step would have gone in a frame of a phone.</summary>
    public float PhoneStep
    {
        get
        {
            var seconds = (float)(times[0] - times[1]);
            return moves[0].Length() * (seconds > 0 ? Constant.GameFramePerSecond / seconds : 1);
        }
    }

    public Vector3 WholeMove => moves[0] + moves[1] + moves[2];

    public void Restart(Vector2 position, double time)
    {
        Array.Fill(positions, position);
        Array.Fill(moves, Vector3.Zero);
        Array.Fill(times, time);
    }

    public void Add(Vector2 position, Vector3 move, double time)
    {
        for (var i = Length - 1; i > 0; i--)
            (positions[i], moves[i], times[i]) = (positions[i - 1], moves[i - 1], times[i - 1]);
        (positions[0], moves[0], times[0]) = (position, move, time);
        // A drag that has just begun counts as if it had always moved like this.
        for (var i = 1; i < Length && moves[i].LengthSquared() < 1e-10f; i++)
            moves[i] = move;
    }
}
