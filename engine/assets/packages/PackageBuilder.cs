using System.IO.Compression;
using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Puts assets into a package. What they refer to comes along, except assets that were added to or loaded from another
/// package, which are linked: add everything to all packages before saving the first.
/// </summary>
public sealed class PackageBuilder(string name)
{
    readonly List<(string Path, Asset Asset)> entries = [];
    readonly List<PackageLink> links = [];
    readonly Dictionary<Asset, int> references = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<SavedType, int> layouts = [];

    public string Name { get; } = name;

    /// <summary>The packages that this one links to; known once it was saved.</summary>
    public IEnumerable<string> Needs => links.Select(l => l.Package).Distinct();

    /// <summary>Several assets may share a path if their types differ, such as a texture and its sprite.</summary>
    public void Add(string path, Asset asset)
    {
        foreach (var (taken, other) in entries)
            if (taken == path && other.GetType() == asset.GetType())
                throw new ArgumentException($"package {Name} has a {asset.GetType().Name} at '{path}' already");
        asset.Address = new AssetAddress(Name, path);
        entries.Add((path, asset));
        references.Add(asset, entries.Count);
    }

    /// <summary>Writes the file in one go, so that nobody meets half of it. Gives the package's CRC-32.</summary>
    public uint Save(string file)
    {
        var unfinished = file + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        uint crc;
        using (var stream = File.Create(unfinished))
            crc = Save(stream);
        File.Move(unfinished, file, overwrite: true);
        return crc;
    }

    public uint Save(Stream stream)
    {
        var contents = new List<AssetWriter>();
        // The list grows while it is written: each asset brings those it refers to.
        for (var i = 0; i < entries.Count; i++)
            contents.Add(ContentOf(entries[i].Asset));
        var packed = new byte[contents.Count][];
        Parallel.For(0, packed.Length, i => packed[i] = Pack(contents[i].Content));

        var index = Index(contents, packed);
        var packedIndex = Pack(index);
        var crc = Crc32.HashToUInt32(packedIndex);
        var header = new PackageHeader(PackageHeader.RightMagic, PackageHeader.RightVersion, crc, packedIndex.Length, index.Length);
        stream.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<PackageHeader>(in header)));
        stream.Write(packedIndex);
        foreach (var content in packed)
            stream.Write(content);
        return crc;
    }

    AssetWriter ContentOf(Asset asset)
    {
        var writer = new AssetWriter(this);
        try
        {
            writer.WriteText(asset.Name);
            if (asset is Template template)
                writer.WriteTemplate(template);
            else if (AssetCodec.For(asset.GetType()) is { } codec)
                codec.WriteAny(asset, writer);
            else
                writer.WriteRecord(asset);
        }
        catch (Exception error) when (error is not PackageException)
        {
            throw new PackageException($"package {Name}: {asset} can't be saved: {error.Message}", error);
        }
        return writer;
    }

    byte[] Index(List<AssetWriter> contents, byte[][] packed)
    {
        var writer = new AssetWriter(this);
        writer.WriteText(Name);
        writer.Write(layouts.Count);
        foreach (var (type, _) in layouts.OrderBy(l => l.Value))
        {
            writer.WriteText(type.ToString());
            writer.Write(type.Fields.Length);
            foreach (var field in type.Fields)
            {
                writer.WriteText(field.Name);
                writer.WriteText(field.Kind.ToString());
            }
        }
        writer.Write(links.Count);
        foreach (var link in links)
        {
            writer.WriteText(link.Package);
            writer.WriteText(link.Path);
            writer.WriteText(link.TypeName);
        }
        var offset = 0L;
        writer.Write(entries.Count);
        for (var i = 0; i < entries.Count; i++)
        {
            writer.WriteText(entries[i].Path);
            writer.WriteText(entries[i].Asset.GetType().ToString());
            writer.Write(offset);
            writer.Write(packed[i].Length);
            writer.Write(contents[i].Content.Length);
            writer.Write(Crc32.HashToUInt32(packed[i]));
            writer.WriteArray(contents[i].References.ToArray());
            offset += packed[i].Length;
        }
        return writer.Content.ToArray();
    }

    static byte[] Pack(ReadOnlySpan<byte> content)
    {
        var packed = new MemoryStream();
        using (var pack = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            pack.Write(content);
        return packed.ToArray();
    }

    /// <summary>0 for none, above it an asset of this package, below it a link.</summary>
    internal int ReferenceTo(Asset? asset)
    {
        if (!asset.IsAlive())
            return 0;
        if (references.TryGetValue(asset, out var known))
            return known;
        if (asset.Address is { } address && address.Package != Name)
        {
            // An asset that was let go and loaded again is still the same one.
            var link = new PackageLink(address.Package, address.Path, asset.GetType().ToString());
            if (!links.Contains(link))
                links.Add(link);
            return references[asset] = -(links.IndexOf(link) + 1);
        }
        entries.Add(("", asset));
        return references[asset] = entries.Count;
    }

    internal int LayoutOf(SavedType type)
    {
        if (!layouts.TryGetValue(type, out var index))
            layouts.Add(type, index = layouts.Count);
        return index;
    }
}
