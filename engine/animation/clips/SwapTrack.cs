namespace Engine.Animation;

/// <summary>Exchanges an asset over time: the sprites of a small film, or a material.</summary>
[Serializable]
sealed class SwapTrack
{
    [Saved] readonly TrackTarget target;
    [Saved] readonly float[] times = [];
    [Saved] readonly Asset?[] assets = [];

    SwapTrack() { }

    public SwapTrack(TrackTarget target, float[] times, Asset?[] assets)
        => (this.target, this.times, this.assets) = (target, times, assets);

    public TrackTarget Target => target;

    public Asset? At(float time)
    {
        var at = times.Length - 1;
        while (at > 0 && times[at] > time)
            at--;
        return assets[at];
    }
}
