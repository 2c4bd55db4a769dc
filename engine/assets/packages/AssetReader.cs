/*
 * Turns the unpacked content of one asset, or of a package's index, back into values. A single
 * position moves forward as Take hands out bytes, so calls must follow the order in which the
 * values were written. A record begins with the index of its layout, by which Fill then reads
 * field after field straight into the object's memory. Asset references go through the package,
 * which may read another asset with a reader of its own before this one continues.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>The content of one asset, value by value. Whatever doesn't fit throws; the package reports it.</summary>
public sealed class AssetReader
{
    readonly Package package;
    readonly UnpackedContent content;
    /// <summary>
    /// Null when the content is an index or an asset read again; ReadStored then copies the bytes.
    /// </summary>
    readonly Func<int, int, StoredBytes>? store;
    int at;
    /// <summary>
    /// Stays empty unless a template is read; ReadPart looks up the template's own parts in it by
    /// number.
    /// </summary>
    object[] parts = [];

    /// <param name="package">Whose asset it is.</param>
    /// <param name="content">What is read now.</param>
    /// <param name="store">Makes a stretch of the content available later, from its start and length.</param>
    internal AssetReader(Package package, UnpackedContent content, Func<int, int, StoredBytes>? store = null)
        => (this.package, this.content, this.store) = (package, content, store);

    public T Read<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    internal void ReadBytes(Span<byte> into) => Take(into.Length).CopyTo(into);

    public T[] ReadArray<T>() where T : unmanaged
    {
        // ReadCount limits elements, not bytes: with 10 bytes left a count of 4 passes, but four
        // ints need 16 and Take throws.
        var count = ReadCount();
        return count < 0 ? [] : MemoryMarshal.Cast<byte, T>(Take(checked(count * Unsafe.SizeOf<T>()))).ToArray();
    }

    /// <summary>An array that stays where it is.</summary>
    /// <param name="now">The same, for as long as the asset is read.</param>
    internal StoredBytes ReadStored(out ReadOnlySpan<byte> now)
    {
        var count = Math.Max(0, ReadCount());
        var start = at;
        now = Take(count);
        return store?.Invoke(start, count) ?? new StoredBytes(now.ToArray());
    }

    public string? ReadText()
    {
        var count = ReadCount();
        return count < 0 ? null : Encoding.UTF8.GetString(Take(count));
    }

    /// <summary>
    /// When two assets refer to each other, one of them comes back from here before its fields are
    /// filled.
    /// </summary>
    public T? ReadAsset<T>() where T : Asset => package.Resolve(Read<int>()) switch
    {
        null => null,
        T asset => asset,
        var other => throw new InvalidDataException($"{other} stands where a {typeof(T).Name} belongs"),
    };

    /// <summary>A number of elements that may follow, or -1 for none at all.</summary>
    internal int ReadCount()
    {
        // Presumes at least one byte for each element, so a damaged count throws before an array
        // of that size is made.
        var count = Read<int>();
        return count >= -1 && count <= content.Length - at ? count : throw new InvalidDataException($"{count} elements can't follow");
    }

    internal T[] ReadMany<T>(Func<T> one)
    {
        var items = new T[Math.Max(0, ReadCount())];
        for (var i = 0; i < items.Length; i++)
            items[i] = one();
        return items;
    }

    internal T? ReadRecord<T>() where T : class
    {
        var layout = package.Layout(Read<int>());
        if (layout is null)
            return null;
        if (!layout.Type.IsAssignableTo(typeof(T)))
            throw new InvalidDataException($"a {layout.Type} stands where a {typeof(T)} belongs");
        // Nested records recurse; this throws where a stack overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var record = layout.Saved.New();
        Fill(record, layout);
        return (T)record;
    }

    /// <summary>
    /// Fills a value where it lies, without calling AfterLoad on it; the stored type must be
    /// exactly this one.
    /// </summary>
    internal void ReadFields(SavedType type, ref byte place)
    {
        if (package.Layout(Read<int>()) is not { } layout || layout.Saved != type)
            throw new InvalidDataException($"this is no {type}");
        Fill(ref place, layout);
    }

    /// <summary>Fills an asset or component that exists already, so that others could refer to it.</summary>
    internal void ReadInto(object made)
    {
        if (package.Layout(Read<int>()) is not { } layout || layout.Type != made.GetType())
            throw new InvalidDataException($"this is no {made.GetType()}");
        Fill(made, layout);
    }

    void Fill(object record, PackageLayout layout)
    {
        // Assets get no AfterLoad here: Package.Load runs it once all assets of that load are
        // filled.
        Fill(ref SavedType.DataOf(record), layout);
        if (record is not Asset)
            (record as ISaveHooks)?.AfterLoad();
    }

    void Fill(ref byte place, PackageLayout layout)
    {
        foreach (var field in layout.Fields)
        {
            // ReadCount must run first, as it moves the position past the length: from 100 with a
            // length of 8, end is 104 + 8 = 112.
            var end = ReadCount() + at;
            field?.Kind.Read(ref Unsafe.Add(ref place, field.Value.Offset), this);
            if (field is not null && at != end)
                throw new InvalidDataException($"{layout.Type}.{field.Value.Name} has another length");
            // Where the layout has no field to fill, this passes over its bytes.
            at = end;
        }
    }

    /// <summary>The bare tree; <see cref="FillTemplate"/> reads the fields once others can refer to it.</summary>
    internal Template ReadTemplate()
    {
        var template = new Template(ReadTree(null));
        parts = template.Parts;
        return template;
    }

    internal void FillTemplate()
    {
        foreach (var part in parts)
            if (part is Component component)
                ReadInto(component);
    }

    SceneObject ReadTree(Transform? parent)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var name = ReadText() ?? "";
        var tag = ReadText() ?? "";
        var (layer, active, keep) = (Read<int>(), Read<bool>(), Read<bool>());
        var components = ReadCount();
        // The first component has to be the Transform and is read here, so the loop below starts
        // at 1.
        var made = SceneObject.Resting(
            name, ReadComponent() as Transform ?? throw new InvalidDataException($"{name} has no place"), parent);
        made.SetMarks(layer, tag, active, keep);
        for (var i = 1; i < components; i++)
            made.Attach(ReadComponent());
        var children = ReadCount();
        for (var i = 0; i < children; i++)
            ReadTree(made.Transform);
        return made;
    }

    Component ReadComponent()
        => HookTable.New(package.Layout(Read<int>())?.Type ?? throw new InvalidDataException("a component has no class"));

    internal T? ReadPart<T>() where T : class
    {
        var index = Read<int>();
        if (index == -1)
            return null;
        // -1 is no part; -2 is followed by a template reference and an index into that template;
        // from 0 up the number counts in this template.
        var from = index == -2 ? ReadAsset<Template>()?.Parts ?? [] : parts;
        if (index == -2)
            index = Read<int>();
        return index >= 0 && index < from.Length && from[index] is T part
            ? part
            : throw new InvalidDataException($"no {typeof(T).Name} stands at {index}");
    }

    ReadOnlySpan<byte> Take(int count)
    {
        // Subtracting keeps a huge count from overflowing, as at + count could.
        if (count < 0 || count > content.Length - at)
            throw new InvalidDataException("it ends too early");
        at += count;
        return content.Bytes.Slice(at - count, count);
    }
}
