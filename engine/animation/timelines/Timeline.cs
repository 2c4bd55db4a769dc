namespace Engine.Animation;

/// <summary>
/// What happens when on several tracks, each of which acts on something that a <see cref="TimelineDirector"/> binds to it.
/// </summary>
public sealed class Timeline : DataAsset
{
    [Saved] readonly List<TimelineTrack> tracks = [];

    Timeline() { }

    public Timeline(string name, params TimelineTrack[] tracks) => (Name, this.tracks) = (name, [.. tracks]);

    public IReadOnlyList<TimelineTrack> Tracks => tracks;

    /// <summary>To the end of the last clip or marker, in seconds.</summary>
    public float Length
    {
        get
        {
            var end = 0f;
            foreach (var track in tracks)
                end = Math.Max(end, track.End);
            return end;
        }
    }
}
