/*
 * Works out how loud each group of sounds is, and moves gradually between named sets of levels.
 * TransitionTo puts the present weights into leaving and the new ones into weights; Step, called
 * with the time passed, raises blend from 0 to 1 and settles each group. Settle turns the level
 * into a factor that includes the parent's, which is handed to the audio thread by volatile writes
 * and reads. The codec stores groups, exposed names and snapshots, but neither levels set by code
 * nor a running transition.
 */
namespace Engine.Sound;

/// <summary>
/// The groups that sounds belong to, by path ("Master/Effects/Voices"). A group's level is its exposed value where
/// code has set one, else a blend of the snapshots; the levels of the groups above count too. Levels are decibels.
/// </summary>
[SavedBy(typeof(SoundMixCodec))]
public sealed class SoundMix : Asset
{
    public const float Silence = -80f;

    readonly List<SoundGroup> groups = [];
    readonly Dictionary<string, SoundGroup> exposed = [];
    readonly Dictionary<string, SoundSnapshot> snapshots = [];
    readonly Dictionary<SoundSnapshot, float> weights = [];
    /// <summary>
    /// The weights being faded out, counted with 1 - blend; null once blend has reached 1.
    /// </summary>
    Dictionary<SoundSnapshot, float>? leaving;
    float blend = 1, blendSpeed;

    internal IReadOnlyList<SoundGroup> Groups => groups;
    internal IReadOnlyDictionary<string, SoundGroup> Exposed => exposed;
    internal IEnumerable<SoundSnapshot> Snapshots => snapshots.Values;

    /// <summary>The mix that the frame moves on.</summary>
    public static SoundMix? Current { get; set; }

    public SoundGroup Group(string path)
    {
        if (FindGroup(path) is { } known)
            return known;
        var cut = path.LastIndexOf('/');
        // The recursion adds missing groups above before this one, which gives the order that Step
        // relies on. In an empty mix "Master/Effects/Voices" adds "Master", then "Master/Effects",
        // then itself.
        var group = new SoundGroup(path, cut < 0 ? null : Group(path[..cut]));
        groups.Add(group);
        return group;
    }

    public SoundGroup? FindGroup(string path) => groups.Find(g => g.Path == path);

    /// <summary>Lets code set the level of a group by a name of its own.</summary>
    public void Expose(string parameter, string path) => exposed[parameter] = Group(path);

    /// <summary>
    /// False for an unknown name. The level is only noted here and reaches the gain with the next
    /// Step.
    /// </summary>
    public bool SetLevel(string parameter, float decibels)
    {
        if (!exposed.TryGetValue(parameter, out var group))
            return false;
        group.Set = decibels;
        return true;
    }

    /// <summary>
    /// The set value comes first, so that a level just set can be read back before the next Step
    /// has settled it.
    /// </summary>
    public float? GetLevel(string parameter) => exposed.TryGetValue(parameter, out var group) ? group.Set ?? group.Level : null;

    /// <summary>Groups that a snapshot does not name stand at 0.</summary>
    public SoundSnapshot AddSnapshot(string name, params (string Path, float Level)[] levels)
    {
        // Groups not known yet are made here. A path given twice throws, and so does a snapshot
        // name already taken in the line below.
        var snapshot = new SoundSnapshot(name, levels.ToDictionary(l => Group(l.Path), l => l.Level));
        snapshots.Add(name, snapshot);
        // The first snapshot is in force at once with full weight; later ones wait for a
        // transition.
        if (weights.Count == 0)
            weights[snapshot] = 1;
        return snapshot;
    }

    public SoundSnapshot? FindSnapshot(string name) => snapshots.GetValueOrDefault(name);

    public void TransitionTo(SoundSnapshot snapshot, float seconds) => TransitionTo([(snapshot, 1f)], seconds);

    /// <summary>Moves from what is heard now to a weighted blend of snapshots.</summary>
    public void TransitionTo(ReadOnlySpan<(SoundSnapshot Snapshot, float Weight)> target, float seconds)
    {
        // Has to come before weights and blend change, because it is computed from both.
        leaving = CurrentWeights();
        weights.Clear();
        var sum = 0f;
        foreach (var (_, weight) in target)
            sum += weight;
        // Weights are made to sum to 1, so 1 and 3 become 0.25 and 0.75. Where the sum isn't above
        // 0 they all become 0, and groups without a set level head for 0 decibels.
        foreach (var (snapshot, weight) in target)
            weights[snapshot] = sum > 0 ? weight / sum : 0;
        (blend, blendSpeed) = seconds > 0 ? (0, 1 / seconds) : (1, 0);
        // No time passes, but a transition of 0 seconds has blend at 1 already, so this drops the
        // old weights and applies the new levels at once.
        Step(0);
    }

    Dictionary<SoundSnapshot, float> CurrentWeights()
    {
        // Folds a running transition into one set of weights, so that a new one starts without a
        // jump. Halfway from A to B, B has 1 * 0.5 and A gets 1 * (1 - 0.5), which makes 0.5 each.
        var now = weights.ToDictionary(w => w.Key, w => w.Value * blend);
        foreach (var (snapshot, weight) in leaving ?? [])
            now[snapshot] = now.GetValueOrDefault(snapshot) + weight * (1 - blend);
        return now;
    }

    internal void Step(float seconds)
    {
        // A transition of 2 seconds has a speed of 0.5, so a step of 0.5 seconds adds 0.25.
        blend = Math.Min(1, blend + blendSpeed * seconds);
        if (blend >= 1)
            leaving = null;
        // Groups stand behind those above them, so that one pass settles all.
        foreach (var group in groups)
            group.Settle(group.Set ?? LevelBySnapshots(group));
    }

    float LevelBySnapshots(SoundGroup group)
    {
        // The average is taken in decibels, not in gain: a quarter of the way from -20 to 0, the
        // level is -20 * 0.75 + 0 * 0.25 = -15.
        var level = 0f;
        foreach (var (snapshot, weight) in weights)
            level += snapshot.LevelOf(group) * weight * blend;
        if (leaving is not null)
            foreach (var (snapshot, weight) in leaving)
                level += snapshot.LevelOf(group) * weight * (1 - blend);
        return level;
    }
}

public sealed class SoundGroup(string path, SoundGroup? parent)
{
    float gain = 1;

    public string Path { get; } = path;
    public float Level { get; private set; }
    /// <summary>
    /// Null leaves the level to the snapshots.
    /// </summary>
    internal float? Set { get; set; }

    /// <summary>What to multiply a sound of this group with, the groups above included; read on the audio thread.</summary>
    internal float Gain => Volatile.Read(ref gain);

    internal void Settle(float level)
    {
        Level = level;
        // Decibels become a factor: -20 gives 0.1, and -80 or less gives exactly 0 instead of a
        // faint rest. The parent has to be settled earlier in the same pass, or its gain would be
        // that of the step before.
        var own = level <= SoundMix.Silence ? 0 : MathF.Pow(10, level / 20);
        Volatile.Write(ref gain, own * (parent?.Gain ?? 1));
    }
}

public sealed class SoundSnapshot(string name, Dictionary<SoundGroup, float> levels)
{
    public string Name { get; } = name;

    internal IReadOnlyDictionary<SoundGroup, float> Levels => levels;

    internal float LevelOf(SoundGroup group) => levels.GetValueOrDefault(group);
}

sealed class SoundMixCodec : AssetCodec<SoundMix>
{
    public override void Write(SoundMix mix, AssetWriter writer)
    {
        // Groups go first and in list order, so that reading them back keeps parents ahead of
        // their children.
        writer.Write(mix.Groups.Count);
        foreach (var group in mix.Groups)
            writer.WriteText(group.Path);
        writer.Write(mix.Exposed.Count);
        foreach (var (parameter, group) in mix.Exposed)
        {
            writer.WriteText(parameter);
            writer.WriteText(group.Path);
        }
        writer.Write(mix.Snapshots.Count());
        foreach (var snapshot in mix.Snapshots)
        {
            writer.WriteText(snapshot.Name);
            writer.Write(snapshot.Levels.Count);
            foreach (var (group, level) in snapshot.Levels)
            {
                writer.WriteText(group.Path);
                writer.Write(level);
            }
        }
    }

    public override SoundMix Read(AssetReader reader)
    {
        var mix = new SoundMix();
        for (var i = reader.Read<int>(); i > 0; i--)
            mix.Group(Text());
        for (var i = reader.Read<int>(); i > 0; i--)
            mix.Expose(Text(), Text());
        for (var i = reader.Read<int>(); i > 0; i--)
        {
            var name = Text();
            // A snapshot holds each group at most once and all groups have been read by now, so
            // their number limits the array whatever count is stored.
            var levels = new (string, float)[Math.Clamp(reader.Read<int>(), 0, mix.Groups.Count)];
            for (var l = 0; l < levels.Length; l++)
                levels[l] = (Text(), reader.Read<float>());
            // The first snapshot read is the one in force, as AddSnapshot gives it the full
            // weight.
            mix.AddSnapshot(name, levels);
        }
        return mix;

        string Text() => reader.ReadText() ?? "";
    }
}
