namespace Mewkin2.Puzzle;

/// <summary>Paces steps that may follow one another faster than frames do: several then happen in one frame.</summary>
sealed class StepPace
{
    float left;
    bool isGathering;

    /// <summary>Waits until it is the next step's turn.</summary>
    /// <returns>False when that is at once.</returns>
    public async ValueTask<bool> Next(float interval, CancellationToken token = default)
    {
        if (interval > Time.deltaTime)
        {
            await Wait.Seconds(interval, token);
            return true;
        }
        if (!isGathering)
        {
            (isGathering, left) = (true, Time.deltaTime - interval);
            return false;
        }
        left -= Clock.FixedDelta;
        if (left >= 0f)
            return false;
        (isGathering, left) = (false, 0f);
        await Wait.NextFrame(token);
        return true;
    }
}
