using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Authoring;

/// <summary>Where a piece of content goes: with the program, or to the content server.</summary>
public enum ContentPlace { BuiltIn, Packages }

/// <summary>One package to be: its path, how its assets are made, and the line that says so.</summary>
public sealed record ContentItem(string Path, ContentPlace Place, Action<PackageBuilder> Make, string File, int Line);

/// <summary>Everything there is to build, by path.</summary>
public sealed class ContentList
{
    readonly ConcurrentDictionary<string, ContentItem> items = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<ContentItem> Items => items.Values.OrderBy(static item => item.Path, StringComparer.Ordinal);

    /// <summary>What there is, for content that tells of other content.</summary>
    public string Summary => string.Join('\n', Items.Select(static item => $"{item.Place} {item.Path}"));

    public ContentItem? Find(string path) => items.GetValueOrDefault(path);

    /// <summary>For whoever mistyped a path: what else lies in its folder.</summary>
    internal string Like(string path)
    {
        var folder = path[..(path.LastIndexOf('/') + 1)];
        var others = items.Keys.Where(other => other.StartsWith(folder, StringComparison.OrdinalIgnoreCase))
            .Select(other => other[folder.Length..]).Order(StringComparer.Ordinal).ToArray();
        return folder == "" || others.Length == 0
            ? ""
            : $"; {folder} has {string.Join(", ", others.Take(40))}{(others.Length > 40 ? ", …" : "")}";
    }

    /// <summary>A package for the content server, holding one asset and what it refers to.</summary>
    public void Add(string path, Func<Asset> make, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => Add(path, ContentPlace.Packages, p => p.Add(NameOf(path), ContentBuild.Checked(make())), file, line);

    /// <summary>The same with several assets, each under a name of its own.</summary>
    public void AddMany(string path, Action<PackageBuilder> make, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => Add(path, ContentPlace.Packages, make, file, line);

    /// <summary>An asset that comes with the program and is there before anything was downloaded.</summary>
    public void BuiltIn(string path, Func<Asset> make, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => Add(path, ContentPlace.BuiltIn, p => p.Add(NameOf(path), ContentBuild.Checked(make())), file, line);

    /// <summary>For what several pieces of content need and any of them may declare: whoever does says the same.</summary>
    public void AddOnce(string path, Action<PackageBuilder> make, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => items.TryAdd(path, new ContentItem(path, ContentPlace.Packages, make, file, line));

    /// <summary>What the asset at a path is called.</summary>
    public static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    void Add(string path, ContentPlace place, Action<PackageBuilder> make, string file, int line)
    {
        var item = new ContentItem(path, place, make, file, line);
        if (items.GetOrAdd(path, item) is var other && !ReferenceEquals(other, item))
            throw new ContentException(file, line, $"'{path}' is declared already, in {ContentException.Short(other.File)}({other.Line})");
    }

    /// <summary>All that declares content.</summary>
    internal static IEnumerable<IContent> Classes() => typeof(ContentList).Assembly.GetTypes()
        .Where(static type => type.IsAssignableTo(typeof(IContent)) && type is { IsAbstract: false, IsInterface: false })
        .Select(static type => (IContent)Activator.CreateInstance(type)!);

    public static ContentList FromAllClasses()
    {
        var list = new ContentList();
        try
        {
            // Side by side, since each has to be compiled first.
            Parallel.ForEach(Classes(), one => one.Declare(list));
        }
        catch (AggregateException error)
        {
            ExceptionDispatchInfo.Throw(error.InnerExceptions[0]);
        }
        return list;
    }
}
