namespace Mewkin2;

/// <summary>Repeats a sound at uneven intervals for as long as its voice exists: a purr now and then, a far call.</summary>
public sealed class IntervalAudio
{
    AudioHandler handler = null!;
    Func<bool>? checkEnable;
    CancellationTokenSource cancellationTokenSource = new();
    float interval, randomRange;

    /// <param name="audioData">Kept in memory by whoever plays it.</param>
    /// <param name="handler">A prepared voice; it stays out of the pool until the handle is released.</param>
    /// <param name="interval">Seconds between two plays, on average.</param>
    /// <param name="randomRange">The part of the interval by which it varies, half of it to each side.</param>
    /// <param name="checkEnable">May skip a play that is due.</param>
    public void Init(AudioData audioData, AudioHandler handler, float interval, float randomRange, Func<bool>? checkEnable = null)
    {
        (this.handler, this.interval, this.checkEnable) = (handler, interval, checkEnable);
        this.randomRange = Math.Clamp(randomRange, 0f, interval);
        handler.IsIntervalPlaying = true;
        cancellationTokenSource = new CancellationTokenSource();
    }

    public bool IsValid => handler.IsValid;
    public bool IsPlaying => handler.IsCheckPlaying;

    public float GetRandomInterval() => interval + interval * randomRange * (GlobalRandom.Range(0f, 1f) - 0.5f);

    public async Task StartIntervalAndPlayAudio()
    {
        while (handler.IsValid)
        {
            while (!handler.IsRegist && handler.IsCheckPlaying)
                await Wait.NextFrame(cancellationTokenSource.Token);
            await WaitAndPlayAudio(GetRandomInterval());
        }
    }

    // A pause holds the countdown; a prepared voice counts as paused but has not begun yet.
    async Task WaitAndPlayAudio(float delay)
    {
        var waited = 0f;
        do
        {
            await Wait.NextFrame(cancellationTokenSource.Token);
            if (!handler.IsPaused || handler.IsRegist)
                waited += Time.deltaTime;
        }
        while (waited < delay && handler.IsValid);
        if (!handler.IsValid || checkEnable?.Invoke() == false)
            return;
        if (handler.IsRegist)
            handler.UnPause(-1f, isImmidiate: true);
        else
            handler.Play();
    }

    public void Pause(bool isImmidiate)
    {
        if (IsPlaying)
            handler.Pause(isImmidiate);
    }

    public void UnPause(float forceTime, bool isImmidiate)
    {
        if (IsPlaying)
            handler.UnPause(forceTime, isImmidiate);
    }

    public void Stop(bool isImmidiate)
    {
        handler.Release(isImmidiate);
        cancellationTokenSource.Cancel();
    }
}
