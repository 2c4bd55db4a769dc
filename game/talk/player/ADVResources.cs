/*
 * Holds what a talk needs, one store for each kind, and gets it in two steps: keys are queued
 * without duplicates, then Load fetches what is queued. ADVResource does this for things that are
 * found again by key; its subclasses supply LoadOne and may turn keys away before they are queued.
 * Sounds and effects are merely preloaded with their managers, and the camera's flight is written
 * into its own command, so these have no lookup here. Load can be called again once more keys have
 * been added.
 */
using Engine.Rendering;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Things of one kind, by their keys. What is there already isn't loaded again.</summary>
public abstract class ADVResource<TKey, T> where TKey : notnull
{
    readonly List<TKey> needLoadList = [];
    readonly Dictionary<TKey, T> loaded = [];

    /// <summary>
    /// False as soon as Load has begun, since the list is emptied before the first thing is
    /// fetched; it doesn't tell that loading is done.
    /// </summary>
    public bool IsNeedLoad => needLoadList.Count > 0;

    protected IEnumerable<T> Loaded => loaded.Values;

    /// <summary>
    /// Null means that there is nothing to keep: the key isn't stored, Find gives null for it, and
    /// a later Want queues it again.
    /// </summary>
    protected abstract Task<T?> LoadOne(TKey key, CancellationToken cancellation);

    protected void Want(TKey key)
    {
        if (!needLoadList.Contains(key) && !loaded.ContainsKey(key))
            needLoadList.Add(key);
    }

    public async Task Load(CancellationToken cancellation)
    {
        // Works on a copy, because keys may be added during the awaits below. Those stay in the
        // list for the next Load and don't disturb this loop.
        TKey[] wanted = [.. needLoadList];
        needLoadList.Clear();
        foreach (var key in wanted)
        {
            // Stored before cancellation is looked at, so that a thing which arrived just then is
            // still known to Loaded, and an inhabitant can still be destroyed.
            if (await LoadOne(key, cancellation) is { } thing)
                loaded[key] = thing;
            cancellation.ThrowIfCancellationRequested();
        }
    }

    protected T? Find(TKey key) => loaded.GetValueOrDefault(key);

    /// <summary>
    /// The loader isn't given the cancellation; Load looks at it between one key and the next.
    /// </summary>
    protected static async Task<TAsset> Content<TAsset>(string path) where TAsset : Asset
        => await ServiceLocator<IContentLoader>.Instance.LoadAsync<TAsset>(path);
}

/// <summary>Inhabitants who aren't on the field yet.</summary>
public sealed class ADVResourceNPC : ADVResource<int, UniqueNPC>
{
    public void Add(int id) => Want(id);

    protected override async Task<UniqueNPC?> LoadOne(int id, CancellationToken cancellation)
    {
        var charas = ServiceLocator<ICharaManager>.Instance;
        // Somebody who is on the field already gives null and so never gets into Loaded. If 7 is
        // there and 8 isn't, only 8 is created, and Destroy removes 8 and leaves 7 alone.
        return charas.GetUniqueNPCById(id) is null ? await charas.CreateUniqueNpcMewkin(id, cancellation) : null;
    }

    public void Destroy()
    {
        foreach (var npc in Loaded)
            Utility.DestroySceneObject(npc);
    }
}

public sealed class ADVResourceImageIcon : ADVResource<(ImageIconType Type, string Id), Sprite>
{
    /// <summary>Only items and pictures of the talk's own have something to load.</summary>
    public void Add(ImageIconType type, string id)
    {
        if (type is ImageIconType.Item or ImageIconType.Path)
            Want((type, id));
    }

    protected override async Task<Sprite?> LoadOne((ImageIconType Type, string Id) key, CancellationToken cancellation)
    {
        if (key.Type == ImageIconType.Path)
            return await Content<Sprite>(key.Id);
        // For an item the id must be a number that the item data knows. Anything else, such as
        // "abc", gives null, and GetImage then finds nothing.
        return int.TryParse(key.Id, out var id) && ServerDataManager.I.Item.TryGet(id, out var item)
            ? await item.LoadIconAsync(cache: true, cancellation)
            : null;
    }

    /// <summary>
    /// The type is part of the key: "12" as an item and "12" as a path are two different pictures.
    /// </summary>
    public Sprite? GetImage(ImageIconType type, string id) => Find((type, id));
}

public sealed class ADVResourceImageBG : ADVResource<string, Sprite>
{
    public void Add(ImageBgType type, string path)
    {
        if (type != ImageBgType.Null)
            Want(path);
    }

    protected override async Task<Sprite?> LoadOne(string path, CancellationToken cancellation) => await Content<Sprite>(path);

    public Sprite? GetImage(string path) => Find(path);
}

/// <summary>Sounds stay with those who play them.</summary>
public sealed class ADVResourceSE
{
    readonly List<int> needLoadIdList = [];

    public void Add(int id)
    {
        if (!SoundEffects.IsLoaded(id) && !needLoadIdList.Contains(id))
            needLoadIdList.Add(id);
    }

    public async Task Load(CancellationToken cancellation)
    {
        int[] wanted = [.. needLoadIdList];
        needLoadIdList.Clear();
        // One call for the whole batch. Without a sound manager nothing is loaded, though the list
        // has been emptied all the same.
        if (wanted.Length > 0 && SoundManager.IsValid)
            await SoundManager.I.SE.Preload(wanted, cancellation);
    }
}

/// <summary>Gestures, alone and in groups.</summary>
public sealed class ADVResrouceSequence
{
    public static readonly string PathPrefix = "chara/seq_mk_talk_", PathPrefix_Group = "chara/";
    public const string Walk = "walk", Run = "run";

    /// <summary>
    /// Makes the protected Want and Find reachable for the outer class, and adds the path: "walk"
    /// is fetched from "chara/seq_mk_talk_walk" but kept under "walk".
    /// </summary>
    sealed class Sequences : ADVResource<string, Sequence>
    {
        public void Add(string name) => Want(name);
        public Sequence? Get(string name) => Find(name);
        protected override async Task<Sequence?> LoadOne(string name, CancellationToken cancellation)
            => await Content<Sequence>(PathPrefix + name);
    }

    sealed class Groups : ADVResource<string, SequenceGroup>
    {
        public void Add(string name) => Want(name);
        public SequenceGroup? Get(string name) => Find(name);
        protected override async Task<SequenceGroup?> LoadOne(string name, CancellationToken cancellation)
            => await Content<SequenceGroup>(PathPrefix_Group + name);
    }

    readonly Sequences sequences = new();
    readonly Groups groups = new();

    /// <param name="name">In any case.</param>
    public void Add(string name) => sequences.Add(name.ToLowerInvariant());

    /// <summary>
    /// Unlike the names of single gestures, the file name is taken as it is, so GetFromGroup must
    /// be given the same spelling.
    /// </summary>
    public void AddGroup(string fileName) => groups.Add(fileName);

    public async Task Load(CancellationToken cancellation)
    {
        await sequences.Load(cancellation);
        await groups.Load(cancellation);
    }

    /// <summary>
    /// Lower case here has to match lower case in Add, or "Walk" would be loaded and never found.
    /// </summary>
    public Sequence? Get(string name) => sequences.Get(name.ToLowerInvariant());

    /// <summary>One of them, by chance.</summary>
    public (Sequence? Sequence, bool IsLoop) GetFromGroup(string fileName) => groups.Get(fileName)?.GetRandom() ?? default;
}

/// <summary>The talk's flight of the camera; there is one at most.</summary>
public sealed class ADVResrouceAnimationCamera
{
    CmdAnimationCamera? command;

    public void Set(CmdAnimationCamera command) => this.command = command;

    /// <summary>Without its flight the talk goes on all the same.</summary>
    public async Task Load(CancellationToken cancellation)
    {
        // Also covers a talk without a flight, where the command is still null.
        if (command is not { FileName.Length: > 0 } || !CameraManager.IsValid)
            return;
        try
        {
            // The camera is handed over through the command itself, so whoever plays that command
            // finds it there.
            command.VirtualCamera = await CameraManager.I.LoadVirtualCameraObj(command.FileName, cancellation);
        }
        catch (Exception error)
        {
            Faults.Warn($"the camera's flight {command.FileName} can't be loaded: {error.Message}");
        }
    }

    public void Destroy() => command = null;
}

public sealed class ADVResrouceEffect
{
    readonly HashSet<int> effectIdSet = [];

    public void Add(int id) => effectIdSet.Add(id);

    public async Task Load(CancellationToken cancellation)
    {
        // Id 0 is left out only here, not in Add: from 0, 3 and 5 just 3 and 5 are preloaded.
        int[] wanted = [.. effectIdSet.Where(static id => id != 0)];
        effectIdSet.Clear();
        if (EffectManager.IsValid)
            foreach (var id in wanted)
                await EffectManager.I.Preload(id, cancellation);
    }
}
