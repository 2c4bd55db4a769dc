using System.Diagnostics;

namespace Authoring;

/// <summary>What a build is to make: all of it; what the game needs to begin; or the rest, while somebody plays already.</summary>
public enum ContentPart { All, First, Rest }

/// <summary>What an earlier build left.</summary>
public enum ContentState
{
    /// <summary>Nothing that the game could begin with.</summary>
    Missing,

    /// <summary>All of it, as another program made it.</summary>
    Old,

    /// <summary>The first part. Clients know of the rest by promises.</summary>
    Begun,

    /// <summary>All of it, but the manifest still has the promises.</summary>
    Unreleased,

    Current,
}

public sealed partial class ContentBuild
{
    static readonly TimeSpan BetweenSaves = TimeSpan.FromSeconds(5);

    /// <summary>A newer program that was built meanwhile goes on with the rest itself.</summary>
    static readonly DateTime Compiled = File.GetLastWriteTimeUtc(typeof(ContentBuild).Assembly.Location);

    long savedAt = Stopwatch.GetTimestamp();

    /// <summary>Whether the last build was made by this very program and is still there.</summary>
    public static ContentState Look(string target)
    {
        var index = ContentIndex.Read(target);
        if (index.Program != Marks.Program
            || !index.Entries.All(e => e.Value.IsPromise || index.Knows(ContentFolder.FileOf(FolderOf(target, e.Value.Place), e.Key))))
            return index.IsWhole ? ContentState.Old : ContentState.Missing;
        return !index.IsWhole ? ContentState.Begun : index.IsReleased ? ContentState.Current : ContentState.Unreleased;
    }

    /// <summary>Tells clients what became of the promises. Those that play already keep to what they know.</summary>
    public static void Release(string target)
    {
        using var hold = BuildLock.Take(target);
        var index = ContentIndex.Read(target);
        ContentRelease.Write(index, target);
        index.IsReleased = true;
        index.Write(target);
    }

    IEnumerable<ContentItem> ItemsOf(ContentPart part) => part switch
    {
        ContentPart.First => list.Items.Where(ContentOrder.IsFirst),
        ContentPart.Rest => RestInOrder(),
        _ => list.Items,
    };

    /// <summary>What somebody waits for comes before all others.</summary>
    IEnumerable<ContentItem> RestInOrder()
    {
        var (content, asked) = (new BuiltContent(target), 0);
        foreach (var item in list.Items.OrderBy(ContentOrder.Turn))
        {
            if (File.GetLastWriteTimeUtc(typeof(ContentBuild).Assembly.Location) != Compiled)
                yield break;
            var wanted = content.ReadWanted();
            for (; asked < wanted.Length; asked++)
                if (list.Find(wanted[asked]) is { } first)
                    yield return first;
            yield return item;
        }
    }

    /// <summary>Clients are told of what is still to be made. What lies there of it is older than the promise.</summary>
    void PromiseRest(ContentIndex index)
    {
        var version = Guid.NewGuid();
        foreach (var item in list.Items)
            if (!index.Entries.ContainsKey(item.Path) && !ContentOrder.IsFirst(item))
            {
                index.Entries[item.Path] = ContentIndex.Entry.Promise(item.Place, Marks.Of($"{version} {item.Path}"));
                if (File.Exists(FileOf(item)))
                    File.Delete(FileOf(item));
            }
        new BuiltContent(target).BeginRest();
    }

    /// <summary>A build that is ended midway is gone on with from here. Whoever looks on is told how far it is.</summary>
    void SaveNowAndThen()
    {
        var last = Interlocked.Read(ref savedAt);
        if (Stopwatch.GetElapsedTime(last) < BetweenSaves
            || Interlocked.CompareExchange(ref savedAt, Stopwatch.GetTimestamp(), last) != last)
            return;
        var index = KeepEarlier(Known(before.Program));
        index.Write(target);
        var left = index.Entries.Values.Count(static entry => entry.IsPromise);
        Console.WriteLine($"{left} pictures, models and sounds still to be made");
    }

    string? PromisedVersion(ContentItem item)
        => before.Entries.GetValueOrDefault(item.Path) is { IsPromise: true } promise ? promise.Version : null;

    /// <summary>What the rest hasn't come to yet stays as the first part left it: made, or promised.</summary>
    ContentIndex KeepEarlier(ContentIndex index)
    {
        foreach (var (path, entry) in before.Entries)
            index.Entries.TryAdd(path, entry);
        return index;
    }
}
