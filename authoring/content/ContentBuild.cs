using System.Collections.Concurrent;
using Authoring.Code;

namespace Authoring;

/// <summary>Makes what is missing or out of date, side by side, and leaves the rest alone.</summary>
public sealed partial class ContentBuild
{
    /// <summary>The piece being made on this thread, with the other pieces that it asked for.</summary>
    sealed record Work(ContentBuild Build, ContentItem Item)
    {
        public readonly HashSet<string> Uses = new(StringComparer.OrdinalIgnoreCase);
        public readonly HashSet<string> Rules = [];
    }

    static readonly AsyncLocal<Work?> Current = new();
    static readonly Func<PackageBuilder, string, uint> Save = static (package, file) => package.Save(file);

    /// <summary>
    /// Names the content folder of another working copy, if there is one. What is there already as this build would make
    /// it is copied.
    /// </summary>
    const string NeighbourVariable = "MEWKIN_CONTENT_NEIGHBOUR";

    readonly ContentList list;
    readonly string target;
    readonly string? neighbour = Environment.GetEnvironmentVariable(NeighbourVariable);
    readonly Dictionary<string, string> recipes;
    readonly ContentIndex before, beside;
    readonly ConcurrentDictionary<string, Lazy<ContentIndex.Entry>> entries = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, string> waiting = new(StringComparer.OrdinalIgnoreCase);
    int made;

    ContentBuild(ContentList list, string target)
    {
        (this.list, this.target) = (list, target);
        // All of them first: what is made may change the values that others go by.
        recipes = list.Items.AsParallel().Select(static item => KeyValuePair.Create(item.Path, CodeReach.KeyOf(item.Make, Save)))
            .ToDictionary(StringComparer.OrdinalIgnoreCase);
        before = ContentIndex.Read(target);
        beside = neighbour is null ? new ContentIndex() : ContentIndex.Read(neighbour);
    }

    public static string FolderOf(string target, ContentPlace place) => Path.Combine(target, place.ToString().ToLowerInvariant());

    /// <summary>Another piece of content, to be used or referred to by the one being made. It is built first where needed.</summary>
    public static T Get<T>(string path) where T : Asset
    {
        var work = Current.Value ?? throw new InvalidOperationException("other content is there only while content is made");
        var item = work.Build.list.Find(path)
            ?? throw new KeyNotFoundException($"there is no content '{path}'{work.Build.list.Like(path)}");
        work.Build.Await(item, work);
        return Assets.Load<T>(path);
    }

    /// <summary>The asset, if nothing speaks against it.</summary>
    internal static Asset Checked(Asset? asset)
    {
        if (asset is null)
            throw new InvalidOperationException("nothing was made: the function that makes it gave null");
        if (ContentRules.NameFor(asset) is { } rules)
        {
            Current.Value?.Rules.Add(rules);
            ContentRules.Check(rules, asset);
        }
        return asset;
    }

    /// <summary>How many packages were made, and what went wrong.</summary>
    public static (int Made, IReadOnlyCollection<ContentException> Errors) Run(
        ContentList list, string target, ContentPart part = ContentPart.All)
    {
        using var hold = BuildLock.Take(target);
        var build = new ContentBuild(list, target);
        Assets.Mount(new ContentFolder(FolderOf(target, ContentPlace.BuiltIn)));
        Assets.Mount(new ContentFolder(FolderOf(target, ContentPlace.Packages)));
        var errors = new ConcurrentBag<ContentException>();
        // Who waits for another piece leaves a core to others.
        ThreadPool.SetMinThreads(2 * Environment.ProcessorCount, 1);
        // A piece of music takes some hundred MB while it is made, and whoever plays meanwhile needs the machine too.
        var most = part switch
        {
            ContentPart.First => -1,
            ContentPart.Rest => Math.Max(1, Environment.ProcessorCount / 2),
            _ => Environment.ProcessorCount,
        };
        var items = build.ItemsOf(part);
        using var progress = part == ContentPart.Rest ? null : new Progress(items.Count());
        Parallel.ForEach(
            Partitioner.Create(items, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = most }, item =>
            {
                try
                {
                    build.Ensure(item);
                    if (part == ContentPart.Rest)
                        build.SaveNowAndThen();
                    progress?.Step();
                }
                catch (ContentException error)
                {
                    errors.Add(error);
                }
            });
        build.Finish(part, errors.IsEmpty ? Marks.Program : "");
        return (build.made, [.. errors.DistinctBy(e => e.Message).OrderBy(e => e.Message, StringComparer.Ordinal)]);
    }

    void Await(ContentItem item, Work work)
    {
        waiting[work.Item.Path] = item.Path;
        for (var next = item.Path; next is not null; next = waiting.GetValueOrDefault(next))
            if (string.Equals(next, work.Item.Path, StringComparison.OrdinalIgnoreCase))
                throw new InvalidOperationException($"'{item.Path}' is made with '{work.Item.Path}', and that with this");
        Ensure(item);
        waiting.TryRemove(work.Item.Path, out _);
        work.Uses.Add(item.Path);
    }

    ContentIndex.Entry Ensure(ContentItem item)
        => entries.GetOrAdd(item.Path, _ => new Lazy<ContentIndex.Entry>(() => Kept(item) ?? Copied(item) ?? Make(item))).Value;

    string FileOf(ContentItem item) => FileOf(item, target);
    static string FileOf(ContentItem item, string folder) => ContentFolder.FileOf(FolderOf(folder, item.Place), item.Path);

    ContentIndex.Entry? Kept(ContentItem item) => Found(item, before, target);

    ContentIndex.Entry? Copied(ContentItem item)
    {
        if (neighbour is null || Found(item, beside, neighbour) is not { } entry)
            return null;
        var (file, unfinished) = (FileOf(item), FileOf(item) + ".new");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Copy(FileOf(item, neighbour), unfinished, overwrite: true);
        File.Move(unfinished, file, overwrite: true);
        return entry with { Version = PromisedVersion(item) ?? entry.Version };
    }

    /// <summary>What an earlier build made, if this one would make the same.</summary>
    ContentIndex.Entry? Found(ContentItem item, ContentIndex index, string folder)
        => index.Entries.TryGetValue(item.Path, out var entry) && entry.Place == item.Place && index.Knows(FileOf(item, folder))
            && entry.Recipe == RecipeOf(item, entry.Rules) && entry.Uses.All(used => used.Value == StateOf(used.Key)) ? entry : null;

    string RecipeOf(ContentItem item, string[] rules)
        => Marks.Of($"{Marks.Tools} {item.Path} {recipes[item.Path]} {string.Join(' ', rules.Select(ContentRules.KeyOf))}");

    /// <summary>What somebody finds who loads a piece of content, with all that it links to.</summary>
    string StateOf(string path) => list.Find(path) is { } item && Ensure(item) is var entry
        ? Marks.Of($"{entry.Version} {string.Join(' ', entry.Needs.Select(StateOf))}")
        : "gone";

    ContentIndex.Entry Make(ContentItem item)
    {
        var asker = Current.Value;
        var work = Current.Value = new Work(this, item);
        try
        {
            var builder = new PackageBuilder(item.Path);
            item.Make(builder);
            var crc = Save(builder, FileOf(item));
            Interlocked.Increment(ref made);
            var uses = work.Uses.Order(StringComparer.Ordinal).ToDictionary(static path => path, StateOf);
            string[] rules = [.. work.Rules.Order(StringComparer.Ordinal)];
            var bytes = File.ReadAllBytes(FileOf(item));
            return new ContentIndex.Entry(
                RecipeOf(item, rules), item.Place, PromisedVersion(item) ?? Marks.Of(bytes), crc, bytes.Length, uses, rules,
                [.. builder.Needs]);
        }
        catch (Exception error)
        {
            throw ContentException.From(item, error);
        }
        finally
        {
            Current.Value = asker;
        }
    }

    void Finish(ContentPart part, string program)
    {
        var index = Known(program);
        if (part == ContentPart.First)
            PromiseRest(index);
        else if (part == ContentPart.Rest)
            KeepEarlier(index);
        foreach (var (path, entry) in before.Entries)
            if (list.Find(path) is not { } item || item.Place != entry.Place)
                File.Delete(ContentFolder.FileOf(FolderOf(target, entry.Place), path));
        // The index comes last: with it, the next build takes all of this for done.
        index.IsReleased = part != ContentPart.Rest;
        if (index.IsReleased)
            ContentRelease.Write(index, target);
        index.Write(target);
        if (index.IsWhole)
            new BuiltContent(target).EndRest();
    }

    /// <summary>What is there by now. What failed throws again, and is left out: the next build tries it anew.</summary>
    ContentIndex Known(string program)
    {
        var index = new ContentIndex { Program = program };
        foreach (var (path, entry) in entries)
            if (entry.IsValueCreated)
                index.Entries[path] = entry.Value;
        return index;
    }
}
