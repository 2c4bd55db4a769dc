/*
 * Keeps shader values in an array that grows as needed, with one entry for each id. Setters reach
 * their entry through Place, which appends one where the id is new; getters go through Find, which
 * searches from the front and adds nothing. An entry holds a vector, a texture and a matrix side
 * by side, so setting one leaves the others alone. Version lets a reader notice a change without
 * comparing values, while ContentHash compares tables by what they hold.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Shader values by name: a material's, a single renderer's, or the ones that hold for all.</summary>
public sealed class ValueTable
{
    struct Entry
    {
        public int Id;
        public Vector4 Vector;
        public Texture? Texture;
        public Matrix4x4[]? Matrix;
    }

    Entry[] entries = [];
    int count;

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; } = 1;

    public void Set(int id, float value) => Set(id, new Vector4(value, 0, 0, 0));
    public void Set(int id, Color value) => Set(id, (Vector4)value);

    /// <summary>
    /// A first value raises Version twice, once in Place and once here. A first value of zero
    /// raises it only in Place, and the same value again not at all.
    /// </summary>
    public void Set(int id, Vector4 value)
    {
        ref var entry = ref Place(id);
        if (entry.Vector == value)
            return;
        entry.Vector = value;
        Version++;
    }

    public void Set(int id, Texture? value)
    {
        ref var entry = ref Place(id);
        if (entry.Texture == value)
            return;
        entry.Texture = value;
        Version++;
    }

    /// <summary>
    /// Isn't compared with the old matrix, so each call counts as a change.
    /// </summary>
    public void Set(int id, in Matrix4x4 value)
    {
        ref var entry = ref Place(id);
        (entry.Matrix ??= new Matrix4x4[1])[0] = value;
        Version++;
    }

    public void Set(string name, float value) => Set(Shader.Id(name), value);
    public void Set(string name, Vector4 value) => Set(Shader.Id(name), value);
    public void Set(string name, Color value) => Set(Shader.Id(name), value);
    public void Set(string name, Texture? value) => Set(Shader.Id(name), value);
    public void Set(string name, in Matrix4x4 value) => Set(Shader.Id(name), value);

    /// <summary>
    /// Also true for an id that has only a texture or a matrix; the vector is then zero.
    /// </summary>
    public bool TryGet(int id, out Vector4 value)
    {
        var at = Find(id);
        value = at < 0 ? default : entries[at].Vector;
        return at >= 0;
    }

    public Texture? GetTexture(int id) => Find(id) is >= 0 and var at ? entries[at].Texture : null;
    public Matrix4x4? GetMatrix(int id) => Find(id) is >= 0 and var at ? entries[at].Matrix?[0] : null;

    public void Clear()
    {
        if (count == 0)
            return;
        // Place writes only the id of a new entry, so contents left here would come back under
        // another id.
        Array.Clear(entries, 0, count);
        count = 0;
        Version++;
    }

    public void CopyFrom(ValueTable other)
    {
        if (entries.Length < other.count)
            entries = new Entry[other.count];
        Array.Copy(other.entries, entries, other.count);
        // Set writes a matrix into the array that is already there, so two tables sharing one
        // array would change together.
        for (var i = 0; i < other.count; i++)
            entries[i].Matrix = (Matrix4x4[]?)entries[i].Matrix?.Clone();
        count = other.count;
        Version++;
    }

    internal void Write(AssetWriter writer)
    {
        writer.Write(count);
        foreach (var entry in entries.AsSpan(0, count))
        {
            // The name is stored instead of the id, and Read asks Shader.Id for the number again.
            writer.WriteText(Shader.NameOf(entry.Id));
            writer.Write(entry.Vector);
            writer.WriteAsset(entry.Texture);
            writer.WriteArray(entry.Matrix ?? []);
        }
    }

    internal void Read(AssetReader reader)
    {
        for (var left = reader.Read<int>(); left > 0; left--)
        {
            ref var entry = ref Place(Shader.Id(reader.ReadText() ?? ""));
            (entry.Vector, entry.Texture) = (reader.Read<Vector4>(), reader.ReadAsset<Texture>());
            entry.Matrix = reader.ReadArray<Matrix4x4>() is { Length: > 0 } matrix ? matrix : null;
        }
    }

    /// <summary>
    /// The same for equal values, whatever the order in which they were set. Leaves out what may differ between
    /// instances, and what changes nothing: the shader's defaults, or values that lie beneath already.
    /// </summary>
    internal ulong ContentHash(Shader shader, ValueTable? beneath = null)
    {
        var sum = 0ul;
        for (var i = 0; i < count; i++)
        {
            ref readonly var entry = ref entries[i];
            // With a default of (1, 1, 1, 1) that same vector is left out, unless the table
            // beneath holds another. Where neither knows the id, Otherwise gives null, which
            // equals no vector, and the entry counts.
            if (shader.IsPerInstance(entry.Id)
                || entry is { Texture: null, Matrix: null } && entry.Vector == Otherwise(entry.Id, shader, beneath))
                continue;
            var hash = Hashing.Mix((ulong)entry.Id, (ulong)(entry.Texture?.Uid ?? 0));
            hash = Hashing.Mix(hash, entry.Vector);
            foreach (var row in MemoryMarshal.Cast<Matrix4x4, Vector4>(entry.Matrix))
                hash = Hashing.Mix(hash, row);
            sum += hash;
        }
        return sum;
    }

    static Vector4? Otherwise(int id, Shader shader, ValueTable? beneath)
        => beneath is not null && beneath.TryGet(id, out var value) ? value : shader.ValueOf(id)?.Default;

    int Find(int id)
    {
        for (var i = 0; i < count; i++)
            if (entries[i].Id == id)
                return i;
        return -1;
    }

    /// <summary>
    /// The reference points into the array and is good only until the next new id, which may move
    /// the entries. Room grows from 0 to 4, then 8.
    /// </summary>
    ref Entry Place(int id)
    {
        var at = Find(id);
        if (at >= 0)
            return ref entries[at];
        if (count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, count * 2));
        Version++;
        entries[count].Id = id;
        return ref entries[count++];
    }
}
