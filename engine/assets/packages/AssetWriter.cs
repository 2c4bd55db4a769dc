/*
 * Gathers the content of one asset in a byte array that grows as needed, in the order in which
 * AssetReader takes it back. New bytes get their place from Reserve, and asset references are
 * noted in References on the way. WriteTemplate first numbers all objects and components, then
 * writes the bare tree, then the fields of each component, so that WritePart can store even a
 * later part as a number.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Takes the content of one asset. Codecs read back the same values in the same order.</summary>
public sealed class AssetWriter
{
    readonly PackageBuilder package;
    /// <summary>
    /// Compared by identity, so that an overridden Equals can't merge two parts.
    /// </summary>
    readonly Dictionary<object, int> parts = new(ReferenceEqualityComparer.Instance);
    byte[] bytes = new byte[1024];
    int length;

    internal AssetWriter(PackageBuilder package) => this.package = package;

    internal SortedSet<int> References { get; } = [];

    /// <summary>
    /// To be used before the next write, which may replace the array.
    /// </summary>
    internal ReadOnlySpan<byte> Content => bytes.AsSpan(0, length);

    public void Write<T>(T value) where T : unmanaged => MemoryMarshal.Write(Reserve(Unsafe.SizeOf<T>()), in value);

    /// <returns>Where they lie now.</returns>
    internal Span<byte> WriteBytes(ReadOnlySpan<byte> value)
    {
        var place = Reserve(value.Length);
        value.CopyTo(place);
        return place;
    }

    public void WriteArray<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        // The count is in elements: three ints give a 3, then 12 bytes.
        Write(values.Length);
        var content = MemoryMarshal.AsBytes(values);
        content.CopyTo(Reserve(content.Length));
    }

    public void WriteArray<T>(T[] values) where T : unmanaged => WriteArray<T>(values.AsSpan());

    public void WriteText(string? text)
    {
        // Null is stored as -1 and empty text as 0, so ReadText can tell them apart.
        if (text is null)
            Write(-1);
        else
            WriteArray<byte>(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>A reference; the asset comes along in the package unless it belongs to another one.</summary>
    public void WriteAsset(Asset? asset)
    {
        var reference = package.ReferenceTo(asset);
        Write(reference);
        if (reference != 0)
            References.Add(reference);
    }

    internal void WriteRecord(object? record)
    {
        if (record is null)
        {
            Write(-1);
            return;
        }
        // Records that lead back to themselves throw here instead of overflowing the stack.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        (record as ISaveHooks)?.BeforeSave();
        WriteFields(SavedType.For(record.GetType()), ref SavedType.DataOf(record));
    }

    /// <summary>Each field with its length, so that a reader that doesn't know it can pass over it.</summary>
    internal void WriteFields(SavedType type, ref byte place)
    {
        Write(package.LayoutOf(type));
        foreach (var field in type.Fields)
        {
            var start = length;
            // Holds the place of the length, known only after the field: with start at 100 and the
            // end at 112, 112 - 100 - 4 = 8 is stored.
            Write(0);
            field.Kind.Write(ref Unsafe.Add(ref place, field.Offset), this);
            MemoryMarshal.Write(bytes.AsSpan(start), length - start - sizeof(int));
        }
    }

    internal void WriteTemplate(Template template)
    {
        for (var i = 0; i < template.Parts.Length; i++)
            parts.Add(template.Parts[i], i);
        WriteTree(template.Root);
        foreach (var part in template.Parts)
            if (part is Component component)
                WriteRecord(component);
    }

    void WriteTree(SceneObject at)
    {
        WriteText(at.Name);
        WriteText(at.Tag);
        Write(at.Layer);
        Write(at.ActiveSelf);
        Write(at.KeepAcrossScenes);
        Write(at.Components.Count);
        // Only the classes, of which ReadTree takes the first as the Transform; the fields follow
        // after the whole tree.
        foreach (var component in at.Components)
            Write(package.LayoutOf(SavedType.For(component.GetType())));
        Write(at.Transform.ChildCount);
        foreach (var child in at.Transform.Children)
            WriteTree(child.Owner);
    }

    /// <summary>An object or component: of the template being written, or of another one.</summary>
    internal void WritePart(object? part)
    {
        // A part that no longer lives is stored like null.
        if (!part.IsAlive())
        {
            Write(-1);
            return;
        }
        if (parts.TryGetValue(part, out var own))
        {
            Write(own);
            return;
        }
        // Template sets Home on its root, so the search climbs to the top.
        var top = part as SceneObject ?? ((Component)part).Owner;
        while (top.Transform.Parent is { } parent)
            top = parent.Owner;
        if (top.Home is not { } home)
            throw new InvalidOperationException($"{part} is outside of the template that refers to it");
        Write(-2);
        WriteAsset(home);
        Write(Array.IndexOf(home.Parts, part));
    }

    Span<byte> Reserve(int count)
    {
        // At least doubles: with 1000 of 1024 bytes used, 100 more give 2048, but 3000 more give
        // 4000. Spans handed out before still point to the old array.
        if (length + count > bytes.Length)
            Array.Resize(ref bytes, Math.Max(length + count, bytes.Length * 2));
        length += count;
        return bytes.AsSpan(length - count, count);
    }
}
