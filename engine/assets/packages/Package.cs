using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// An open package. Its assets are read when first asked for, together with all they refer to, and live on when the
/// package is closed. A load either succeeds as a whole or throws one <see cref="PackageException"/>.
/// </summary>
public sealed class Package : IDisposable
{
    /// <summary>One load at a time: packages refer to each other, and two loads could wait for each other.</summary>
    static readonly Lock Loading = new();
    static readonly ConcurrentDictionary<string, Package> Opened = new();
    static readonly List<(Package Package, int Index)> Fresh = [];

    /// <summary>What closed packages have lent. Whoever opens one of them again gets the same assets, not second ones.</summary>
    static readonly ConcurrentDictionary<(string Name, uint Crc), WeakReference<Asset>?[]> Left = new();

    /// <summary>How often assets went with their package. What others lent before may refer to them, and is not lent again.</summary>
    static int clearances;

    readonly PackageFile file;
    readonly PackageLayout[] layouts;
    readonly PackageLink[] links;
    readonly PackageEntry[] entries;
    /// <summary>Assets being read or read already; <see cref="ready"/> holds those that may be handed out.</summary>
    readonly Asset?[] loaded;
    readonly Asset?[] ready;

    /// <summary>Those that the package no longer holds itself; while others do, they stay the same ones.</summary>
    readonly WeakReference<Asset>?[] lent;

    /// <summary>Contents that are about to be read.</summary>
    readonly UnpackedContent?[] unpacked;
    readonly ILookup<string, int> paths;
    readonly int openedAfter = clearances;
    bool closed;

    Package(PackageFile file, string source)
    {
        (this.file, Source) = (file, source);
        using var index = file.UnpackIndex();
        var reader = new AssetReader(this, index);
        Name = reader.ReadText() ?? "";
        layouts = reader.ReadMany(() => new PackageLayout(Text(), reader.ReadMany(() => (Text(), Text()))));
        links = reader.ReadMany(() => new PackageLink(Text(), Text(), Text()));
        entries = reader.ReadMany(() => new PackageEntry(
            Text(), Text(), reader.Read<long>(), reader.Read<int>(), reader.Read<int>(), reader.Read<uint>(),
            reader.ReadArray<int>()));
        (loaded, ready) = (new Asset?[entries.Length], new Asset?[entries.Length]);
        lent = Left.TryRemove((Name, Crc), out var left) ? left : new WeakReference<Asset>?[entries.Length];
        unpacked = new UnpackedContent?[entries.Length];
        paths = Enumerable.Range(0, entries.Length).Where(i => entries[i].Path != "")
            .ToLookup(i => entries[i].Path, StringComparer.OrdinalIgnoreCase);

        string Text() => reader.ReadText() ?? "";
    }

    public string Name { get; }

    /// <summary>The file, for messages.</summary>
    public string Source { get; }

    /// <summary>Stands for the whole content.</summary>
    public uint Crc => file.Crc;

    public IEnumerable<string> Paths => paths.Select(p => p.Key);

    /// <summary>The packages that must be open before assets that link to them are loaded.</summary>
    public IEnumerable<string> Needs => links.Select(l => l.Package).Distinct();

    /// <param name="crc">What the package's CRC-32 must be; 0 for any.</param>
    /// <param name="offset">Where the package begins in the file.</param>
    public static Package Open(string file, uint crc = 0, long offset = 0)
    {
        Stream stream;
        try
        {
            stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new PackageException($"{file} can't be opened: {error.Message}", error);
        }
        return Open(stream, file, crc, offset);
    }

    public static Package Open(byte[] bytes, string source, uint crc = 0, long offset = 0)
        => Open(new MemoryStream(bytes, writable: false), source, crc, offset);

    /// <summary>Keeps the stream, which must allow seeking, until the package is closed.</summary>
    public static Package Open(Stream stream, string source, uint crc = 0, long offset = 0)
    {
        try
        {
            stream.Position = offset;
            var package = new Package(new PackageFile(stream, crc), source);
            return Opened[package.Name] = package;
        }
        catch (Exception error)
        {
            stream.Dispose();
            throw Damaged(source, error);
        }
    }

    public static Task<Package> OpenAsync(string file, uint crc = 0, long offset = 0) => Task.Run(() => Open(file, crc, offset));

    /// <summary>Reads every byte and throws when one is wrong. What stays unchecked otherwise is checked when it is loaded.</summary>
    public void Check()
    {
        try
        {
            foreach (var entry in entries)
                file.Check(entry);
        }
        catch (Exception error)
        {
            throw Damaged(Source, error);
        }
    }

    public bool Has<T>(string path) where T : Asset => Find(path, typeof(T)) >= 0;

    /// <summary>The asset of that type at that path, or null when the package has none.</summary>
    public T? Load<T>(string path) where T : Asset => (T?)Load(path, typeof(T));

    public Asset? Load(string path, Type type)
    {
        var index = Find(path, type);
        return index < 0 ? null : Load(index);
    }

    public Task<T?> LoadAsync<T>(string path) where T : Asset => Task.Run(() => Load<T>(path));

    /// <summary>Lets every open package's assets go whom nobody else holds; they are read again when asked for.</summary>
    public static void DropUnused()
    {
        lock (Loading)
            foreach (var package in Opened.Values)
                package.LetGo();
    }

    void LetGo()
    {
        for (var i = 0; i < entries.Length; i++)
        {
            if (loaded[i] is not { } asset)
                continue;
            lent[i] = new WeakReference<Asset>(asset);
            loaded[i] = ready[i] = null;
        }
    }

    /// <summary>The asset if it was read already and still lives.</summary>
    Asset? Known(int index)
    {
        if (loaded[index] is null && lent[index] is { } reference && reference.TryGetTarget(out var held))
            loaded[index] = held;
        return loaded[index] is { IsGone: false } living ? living : null;
    }

    /// <summary>Closes the package; its assets stay with whoever holds them unless they are to go too.</summary>
    public void Unload(bool withAssets = false)
    {
        lock (Loading)
        {
            closed = true;
            file.Dispose();
            Opened.TryRemove(KeyValuePair.Create(Name, this));
            if (withAssets)
            {
                for (var i = 0; i < entries.Length; i++)
                    Known(i)?.Destroy();
                clearances++;
                Left.Clear();
            }
            LetGo();
            if (openedAfter == clearances)
                Left[(Name, Crc)] = lent;
        }
    }

    public void Dispose() => Unload();

    Asset Load(int index)
    {
        if (Volatile.Read(ref ready[index]) is { IsGone: false } known)
            return known;
        var ahead = UnpackAhead(index);
        lock (Loading)
        {
            var first = Fresh.Count;
            try
            {
                var asset = Take(index);
                foreach (var (package, i) in CollectionsMarshal.AsSpan(Fresh)[first..])
                    (package.loaded[i] as ISaveHooks)?.AfterLoad();
                foreach (var (package, i) in CollectionsMarshal.AsSpan(Fresh)[first..])
                    Volatile.Write(ref package.ready[i], package.loaded[i]);
                Volatile.Write(ref ready[index], asset);
                return asset;
            }
            catch (Exception error)
            {
                foreach (var (package, i) in CollectionsMarshal.AsSpan(Fresh)[first..])
                    package.loaded[i] = null;
                throw Damaged($"{Source}: {entries[index].Path}", error);
            }
            finally
            {
                Fresh.RemoveRange(first, Fresh.Count - first);
                foreach (var (package, i) in ahead)
                    Interlocked.Exchange(ref package.unpacked[i], null)?.Dispose();
            }
        }
    }

    /// <summary>
    /// Unpacks an asset and all it leads to side by side, since that takes most
    /// of the time, before they are read one by one.
    /// </summary>
    List<(Package Package, int Index)> UnpackAhead(int index)
    {
        List<(Package Package, int Index)> wanted = [(this, index)];
        try
        {
            var seen = wanted.ToHashSet();
            for (var i = 0; i < wanted.Count; i++)
                foreach (var reference in wanted[i].Package.entries[wanted[i].Index].References)
                    if (wanted[i].Package.Follow(reference) is var next && next.Package.ready[next.Index] is null && seen.Add(next))
                        wanted.Add(next);
            if (wanted.Count > 1)
                Parallel.ForEach(wanted, static w => Interlocked.Exchange(
                    ref w.Package.unpacked[w.Index], w.Package.file.Unpack(w.Package.entries[w.Index]))?.Dispose());
        }
        catch (Exception)
        {
            // Reading meets the same fault and reports it.
        }
        return wanted;
    }

    /// <summary>Reads an asset and, on the way, those it refers to. It can be referred to before its fields are filled.</summary>
    Asset Take(int index)
    {
        ObjectDisposedException.ThrowIf(closed, this);
        if (Known(index) is { } known)
            return known;
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var entry = entries[index];
        var type = PackageLayout.FindType(entry.TypeName);
        if (type is null || !type.IsAssignableTo(typeof(Asset)))
            throw new InvalidDataException($"there is no asset class {entry.TypeName}");
        using var content = Interlocked.Exchange(ref unpacked[index], null) ?? file.Unpack(entry);
        var reader = new AssetReader(this, content, (start, length) => file.Store(entry, start, length));
        var name = reader.ReadText() ?? "";
        if (type == typeof(Template))
        {
            var template = reader.ReadTemplate();
            Keep(template);
            reader.FillTemplate();
            return template;
        }
        if (AssetCodec.For(type) is { } codec)
            return Keep(codec.ReadAny(reader));
        var asset = Keep((Asset)SavedType.For(type).New());
        reader.ReadInto(asset);
        if (asset is IReadAgain frugal)
            frugal.Again = file.Share(() => ReadAgain(entry, type));
        return asset;

        Asset Keep(Asset asset)
        {
            asset.Name = name;
            asset.Address = new AssetAddress(Name, entry.Path);
            Fresh.Add((this, index));
            return loaded[index] = asset;
        }
    }

    /// <summary>Its content once more, also when the package is closed.</summary>
    Asset ReadAgain(in PackageEntry entry, Type type)
    {
        using var content = file.Unpack(entry);
        var (reader, asset) = (new AssetReader(this, content), (Asset)SavedType.For(type).New());
        reader.ReadText();
        reader.ReadInto(asset);
        return asset;
    }

    internal Asset? Resolve(int reference)
    {
        if (reference == 0)
            return null;
        var (package, index) = Follow(reference);
        return package.Take(index);
    }

    (Package Package, int Index) Follow(int reference)
    {
        if (reference > 0)
            return (this, reference - 1);
        var link = links[-reference - 1];
        var other = Opened.GetValueOrDefault(link.Package) ?? Assets.OpenPackage(link.Package)
            ?? throw new InvalidDataException($"it needs the package {link.Package}, which is not open");
        foreach (var index in other.paths[link.Path])
            if (other.entries[index].TypeName == link.TypeName)
                return (other, index);
        throw new InvalidDataException($"package {link.Package} has no {link.TypeName} at '{link.Path}'");
    }

    internal PackageLayout? Layout(int index) => index == -1 ? null : layouts[index];

    int Find(string path, Type type)
    {
        foreach (var index in paths[path])
            if (IsOf(entries[index].TypeName, type))
                return index;
        return -1;
    }

    static bool IsOf(string typeName, Type type) => PackageLayout.FindType(typeName)?.IsAssignableTo(type) ?? false;

    static PackageException Damaged(string source, Exception error) => error as PackageException
        ?? new PackageException(
            $"{source} can't be loaded: {(error is InvalidDataException ? error.Message : $"its content is damaged ({error.Message})")}",
            error);
}
