namespace Mewkin2;

/// <summary>The last three steps of a drag, the newest first.</summary>
sealed class DragHistory
{
    const int PrevFrameCount = 3;

    readonly Vector2[] prevPos = new Vector2[PrevFrameCount];
    readonly Vector3[] prevMoveDelta = new Vector3[PrevFrameCount];
    readonly double[] prevTime = new double[PrevFrameCount];

    public Vector2 Position => prevPos[0];
    public Vector2 OldestPosition => prevPos[^1];
    public double OldestTime => prevTime[^1];

    /// <summary>How far the last step would have gone in a frame of a phone.</summary>
    public float PhoneStep
    {
        get
        {
            var seconds = (float)(prevTime[0] - prevTime[1]);
            return prevMoveDelta[0].Length() * (seconds > 0 ? Constant.GameFramePerSecond / seconds : 1);
        }
    }

    public Vector3 WholeMove => prevMoveDelta[0] + prevMoveDelta[1] + prevMoveDelta[2];

    public void Restart(Vector2 position, double time)
    {
        Array.Fill(prevPos, position);
        Array.Fill(prevMoveDelta, Vector3.Zero);
        Array.Fill(prevTime, time);
    }

    public void AddPrevData(Vector2 position, Vector3 move, double time)
    {
        for (var i = PrevFrameCount - 1; i > 0; i--)
            (prevPos[i], prevMoveDelta[i], prevTime[i]) = (prevPos[i - 1], prevMoveDelta[i - 1], prevTime[i - 1]);
        (prevPos[0], prevMoveDelta[0], prevTime[0]) = (position, move, time);
        // A drag that has just begun counts as if it had always moved like this.
        for (var i = 1; i < PrevFrameCount && prevMoveDelta[i].LengthSquared() < 1e-10f; i++)
            prevMoveDelta[i] = move;
    }
}
