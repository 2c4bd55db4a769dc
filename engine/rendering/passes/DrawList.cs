using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Some instances of a part of a mesh. What follows each other with the same look is drawn by one call (batching).</summary>
struct DrawBatch
{
    public ulong Key, Look, Keywords;
    public Mesh Mesh;

    /// <summary>None in shadow maps.</summary>
    public Material? Material;
    public ValueTable? Values;
    public int FirstIndex, IndexCount;
    public int FirstInstance, Count;
    public bool Above;
}

/// <summary>
/// What one view shows, as few draw calls: opaque parts with equal keys together and the near ones first, then
/// transparent ones from far to near.
/// </summary>
/// <param name="bones">Of those whose skin moves.</param>
/// <param name="room">For so many parts; more are welcome.</param>
sealed class DrawList(BoneBuffer? bones = null, int room = 64)
{
    /// <summary>For a full island, which shows some hundreds of parts.</summary>
    public const int UsualRoom = 1024;

    /// <summary>
    /// Opaque parts are sorted into so many steps: the first ones by their
    /// distance, the others, for small parts, by their look.
    /// </summary>
    const int Steps = 128, DepthSteps = 96;

    /// <summary>What reaches fewer pixels from its middle hides next to nothing.</summary>
    const float Small = 28;

    struct Item
    {
        public Renderer Renderer;
        public int Part;
        public float Depth;
        public int Batch;
        public bool Above, IsSmall;
        public int Coarseness;
        public int Step;

        public readonly int Count => Math.Max(1, Renderer.Copies);
    }

    readonly List<Item> opaque = new(room), transparent = new(room);

    /// <summary>
    /// What may cast shadows into the view, in it or not. Where it lies stands here too: most are left out for that alone.
    /// </summary>
    readonly List<(Renderer Renderer, Bounds Place)> casters = new(room);

    readonly int[] stepStarts = new int[Steps + 1];
    int[] order = new int[room];
    ulong[] sortKeys = new ulong[room];
    int[] table = new int[(int)BitOperations.RoundUpToPowerOf2((uint)room)];
    DrawBatch[] batches = new DrawBatch[room / 2];
    Instance[] instances = new Instance[room];
    int instanceCount, batchCount;
    CameraView view;

    public ReadOnlySpan<DrawBatch> Opaque => batches.AsSpan(0, OpaqueCount);
    public ReadOnlySpan<DrawBatch> Transparent => batches.AsSpan(OpaqueCount, batchCount - OpaqueCount);
    public ReadOnlySpan<Instance> Instances => instances.AsSpan(0, instanceCount);
    int OpaqueCount { get; set; }

    /// <summary>Below 1, meshes become coarse a little sooner than they otherwise would.</summary>
    public float Fineness { get; init; } = 1f;

    /// <summary>The box around all that is in view, covered or not.</summary>
    public Bounds Seen { get; private set; }

    /// <summary>Lists the parts of all renderers in view.</summary>
    public void CollectParts(ReadOnlySpan<Renderer> renderers, in CameraView view)
    {
        Clear();
        this.view = view;
        for (var at = 0; at < renderers.Length; at++)
        {
            Expect(renderers, at, view.LayerMask);
            var renderer = renderers[at];
            if ((view.LayerMask & 1 << renderer.Owner.Layer) == 0 || !renderer.Prepare())
                continue;
            if (renderer.CastsShadow)
                casters.Add((renderer, renderer.WorldBounds));
            if (!view.Frustum.Sees(renderer.WorldBounds))
                continue;
            Seen = Seen.With(renderer.WorldBounds);
            if (view.Hidden is { } hidden && hidden.Covers(renderer.WorldBounds))
                continue;
            renderer.Dress();
            renderer.Seen(view.Camera);
            if (bones is not null)
                renderer.FirstBone = renderer.WriteBones(bones);
            var depth = view.DepthOf(renderer.WorldBounds.Center);
            var (pixelsPerUnit, reach) = (view.PixelsPerUnit(depth), renderer.WorldBounds.Extents.Length());
            var coarseness = renderer.CurrentMesh!.CoarsenessFor(pixelsPerUnit * renderer.Scale * Fineness);
            // By their far ends the ground comes after all that stands on it, and is shaded only where it shows.
            var farEnd = depth + reach;
            for (var i = 0; i < renderer.Parts.Length; i++)
                if (renderer.Parts[i].Material is { } material)
                {
                    if (material.MainTexture is { Mipmaps: true } texture)
                        texture.See(
                            renderer.Copies > 0
                                ? 0
                                : renderer.CurrentMesh.TextureAUnit * MathF.Sqrt((float)texture.Width * texture.Height)
                                    / (pixelsPerUnit * renderer.Scale));
                    var above = renderer.AboveEverything || renderer.Parts[i].Above;
                    var isOpaque = material.Queue < RenderQueue.Sky && !above;
                    (isOpaque ? opaque : transparent)
                        .Add(new Item
                        {
                            Renderer = renderer, Part = i, Depth = isOpaque ? farEnd : depth, Above = above,
                            IsSmall = reach * pixelsPerUnit < Small, Coarseness = coarseness,
                        });
                }
        }
        BatchOpaque();
        BatchTransparent();
    }

    /// <summary>
    /// Sends for those that come next, step by step: the renderer tells its object, and that tells whether the rest is needed.
    /// Four turns lie between two steps, so that what the later one reads has come by then.
    /// </summary>
    static void Expect(ReadOnlySpan<Renderer> renderers, int at, int layers)
    {
        if (at + 12 >= renderers.Length)
            return;
        Soon.Needed(renderers[at + 12], lines: 4);
        Soon.Needed(renderers[at + 8].Owner);
        if ((layers & 1 << renderers[at + 4].Owner.Layer) != 0)
            renderers[at + 4].Expect();
    }

    /// <summary>Lists whole meshes, whatever they wear, for depth alone.</summary>
    public void CollectCasters(ReadOnlySpan<Renderer> casters, in CameraView view, float pixelsPerUnit)
    {
        Clear();
        this.view = view;
        foreach (var renderer in casters)
        {
            if (bones is not null)
                renderer.FirstBone = renderer.WriteBones(bones);
            opaque.Add(new Item
            {
                Renderer = renderer,
                Part = -1,
                Coarseness = renderer.CurrentMesh!.CoarsenessFor(pixelsPerUnit * renderer.Scale, casts: true),
            });
        }
        BatchOpaque();
    }

    /// <summary>Finds those whose shadows a view of the sun may show in what was collected.</summary>
    public void FindCasters(in Frustum sun, HiddenShadows? hidden, List<Renderer> found)
    {
        foreach (ref readonly var caster in CollectionsMarshal.AsSpan(casters))
            if (sun.Sees(caster.Place) && !(hidden is { } shadows && shadows.Hold(caster.Place)))
                found.Add(caster.Renderer);
    }

    /// <summary>Lists one part of a mesh that no renderer shows.</summary>
    public void Take(Mesh mesh, in Matrix4x4 place, Material material, int slot, ValueTable? values)
    {
        Clear();
        var part = new DrawPart();
        part.Resolve(material, values, mesh, slot);
        var (first, count) = mesh.SlotRange(slot);
        batches[0] = new DrawBatch
        {
            Key = part.Key, Look = part.Look, Keywords = part.Keywords, Mesh = mesh, Material = material, Values = values,
            FirstIndex = first, IndexCount = count, Count = 1,
        };
        ref var instance = ref instances[0];
        (instance.Row0, instance.Row1, instance.Row2) = Instance.RowsOf(place);
        instance.FirstBone = 0;
        part.WriteTo(ref instance);
        (batchCount, OpaqueCount, instanceCount) = (1, 1, 1);
    }

    /// <summary>The instances lie behind others.</summary>
    public void ShiftInstances(int by)
    {
        foreach (ref var batch in batches.AsSpan(0, batchCount))
            batch.FirstInstance += by;
    }

    public void Clear()
    {
        opaque.Clear();
        transparent.Clear();
        casters.Clear();
        // What isn't drawn any more must not stay in memory until a frame is as full again.
        batches.AsSpan(0, batchCount).Clear();
        batchCount = 0;
        instanceCount = 0;
        OpaqueCount = 0;
        Seen = Bounds.Empty;
    }

    void BatchOpaque()
    {
        SortByStep();
        Array.Fill(table, -1);
        var items = CollectionsMarshal.AsSpan(opaque);
        foreach (var i in order.AsSpan(0, items.Length))
        {
            ref var item = ref items[i];
            item.Batch = FindBatch(item);
            batches[item.Batch].Count += item.Count;
        }
        MakeRoom(items);
        foreach (ref var batch in batches.AsSpan(0, batchCount))
        {
            batch.FirstInstance = instanceCount;
            instanceCount += batch.Count;
            batch.Count = 0;
        }
        foreach (var i in order.AsSpan(0, items.Length))
        {
            ref var batch = ref batches[items[i].Batch];
            batch.Count += Write(items[i], batch.FirstInstance + batch.Count);
        }
        OpaqueCount = batchCount;
    }

    /// <summary>
    /// Near ones first, in coarse steps: enough to hide most of what lies behind. Small ones come last: they have many
    /// triangles and few pixels, and without a graphics card the pixels of the others are drawn meanwhile.
    /// </summary>
    void SortByStep()
    {
        var items = CollectionsMarshal.AsSpan(opaque);
        if (order.Length < items.Length)
            order = new int[items.Length * 2];
        var (nearest, farthest) = (float.MaxValue, float.MinValue);
        foreach (ref readonly var item in items)
            (nearest, farthest) = (float.MinNative(nearest, item.Depth), float.MaxNative(farthest, item.Depth));
        var scale = farthest > nearest ? (DepthSteps - 1) / (farthest - nearest) : 0;
        Array.Clear(stepStarts);
        foreach (ref var item in items)
        {
            item.Step = item.IsSmall
                ? DepthSteps + (int)(item.Renderer.Parts[item.Part].Look % (Steps - DepthSteps))
                : (int)((item.Depth - nearest) * scale);
            stepStarts[item.Step + 1]++;
        }
        for (var i = 1; i <= Steps; i++)
            stepStarts[i] += stepStarts[i - 1];
        for (var i = 0; i < items.Length; i++)
            order[stepStarts[items[i].Step]++] = i;
    }

    int FindBatch(in Item item)
    {
        var key = KeyOf(item);
        for (var at = (int)key & table.Length - 1; ; at = at + 1 & table.Length - 1)
        {
            if (table[at] < 0)
            {
                table[at] = AddBatch(item, key);
                var added = table[at];
                if (batchCount * 2 > table.Length)
                    GrowTable();
                return added;
            }
            if (batches[table[at]].Key == key)
                return table[at];
        }
    }

    void GrowTable()
    {
        table = new int[table.Length * 2];
        Array.Fill(table, -1);
        for (var i = 0; i < batchCount; i++)
        {
            var at = (int)batches[i].Key & table.Length - 1;
            while (table[at] >= 0)
                at = at + 1 & table.Length - 1;
            table[at] = i;
        }
    }

    static ulong KeyOf(in Item item)
    {
        var key = item.Part < 0 ? (ulong)item.Renderer.CurrentMesh!.Uid : item.Renderer.Parts[item.Part].Key;
        return item.Part >= 0 && item.Coarseness == 0 ? key : Hashing.Mix(key, (ulong)item.Coarseness + 1);
    }

    int AddBatch(in Item item, ulong key)
    {
        if (batchCount == batches.Length)
            Array.Resize(ref batches, batchCount * 2);
        var mesh = item.Renderer.CurrentMesh!;
        var (first, count) = item.Part < 0 || item.Coarseness > 0 ? mesh.ShapeRange(item.Coarseness) : mesh.SlotRange(item.Part);
        batches[batchCount] = new DrawBatch
        {
            Key = key, Mesh = mesh, FirstIndex = first, IndexCount = count, Above = item.Above,
            Material = item.Part < 0 ? null : item.Renderer.Parts[item.Part].Material,
            Look = item.Part < 0 ? 0 : item.Renderer.Parts[item.Part].Look,
            Keywords = item.Part < 0 ? DrawPart.KeywordsOf(mesh) : item.Renderer.Parts[item.Part].Keywords,
            Values = item.Renderer.OwnValues,
        };
        return batchCount++;
    }

    void BatchTransparent()
    {
        var items = CollectionsMarshal.AsSpan(transparent);
        SortTransparent(items);
        MakeRoom(items);
        foreach (var i in order.AsSpan(0, items.Length))
        {
            var key = KeyOf(items[i]);
            var joins = batchCount > OpaqueCount && batches[batchCount - 1].Key == key && batches[batchCount - 1].Above == items[i].Above;
            var at = joins ? batchCount - 1 : AddBatch(items[i], key);
            if (!joins)
                batches[at].FirstInstance = instanceCount;
            var written = Write(items[i], instanceCount);
            batches[at].Count += written;
            instanceCount += written;
        }
    }

    /// <summary>By "above everything", queue, sorting layer and order, and then the far ones first.</summary>
    void SortTransparent(ReadOnlySpan<Item> items)
    {
        if (order.Length < items.Length)
            order = new int[items.Length * 2];
        if (sortKeys.Length < items.Length)
            sortKeys = new ulong[items.Length * 2];
        for (var i = 0; i < items.Length; i++)
        {
            var renderer = items[i].Renderer;
            var queue = (ulong)Math.Clamp(renderer.Parts[items[i].Part].Material!.Queue, 0, 0xFFF);
            var layer = (ulong)Math.Clamp(renderer.SortingLayer, 0, SortingLayers.Most - 1);
            var sorting = layer << 16 | (uint)(Math.Clamp(renderer.SortingOrder, -0x7FFF, 0x7FFF) + 0x8000);
            // The bits of a positive float order like the float itself.
            var farFirst = uint.MaxValue - BitConverter.SingleToUInt32Bits(Math.Max(0, items[i].Depth));
            sortKeys[i] = (items[i].Above ? 1ul << 63 : 0) | queue << 51 | sorting << 32 | farFirst;
            order[i] = i;
        }
        Array.Sort(sortKeys, order, 0, items.Length);
    }

    void MakeRoom(ReadOnlySpan<Item> items)
    {
        var more = 0;
        foreach (ref readonly var item in items)
            more += item.Count;
        if (instanceCount + more > instances.Length)
            Array.Resize(ref instances, Math.Max(instances.Length * 2, instanceCount + more));
    }

    /// <summary>How many instances it wrote.</summary>
    int Write(in Item item, int at)
    {
        var renderer = item.Renderer;
        if (renderer.Copies > 0)
        {
            renderer.WriteCopies(item.Part, view, instances.AsSpan(at, renderer.Copies));
            return renderer.Copies;
        }
        ref var to = ref instances[at];
        (to.Row0, to.Row1, to.Row2) = (renderer.Row0, renderer.Row1, renderer.Row2);
        to.FirstBone = renderer.FirstBone;
        if (item.Part >= 0)
            renderer.Parts[item.Part].WriteTo(ref to);
        return 1;
    }
}
