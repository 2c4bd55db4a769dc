using System.Collections;

namespace Vorneth.Sequences;

/// <summary>Tracks that authors keep together; it plays as if they stood alone.</summary>
[Serializable]
public sealed class Group
{
    [Saved] Track[] tracks = [];
    [Saved] string name = "";

    public Group() { }

    public Group(string name, params Track[] tracks) => (this.name, this.tracks) = (name, tracks);

    public string Name => name;
    public Track[] Tracks => tracks;

    /// <summary>How an editor shows it; playing knows nothing of either.</summary>
    [field: Saved] public bool foldout { get; set; }

    /// <inheritdoc cref="foldout"/>
    [field: Saved] public int index { get; set; }

    public bool IsLoaded => Array.TrueForAll(tracks, static t => t.IsLoaded);

    public IEnumerator Load()
    {
        foreach (var track in tracks)
            if (!track.IsLoaded)
                yield return track.Load();
    }

    public IEnumerable<T> GetBehaviours<T>() where T : class => tracks.SelectMany(static t => t.GetBehaviours<T>());

    public GroupContext CreateContext(IDirector? director, SequenceBehaviour? sequence, float frameRate)
        => new(director, sequence, frameRate, tracks);
}
