using System.Reflection;

namespace Vorneth.Net;

/// <summary>A record that can be told from others of its kind.</summary>
public interface ISyncData
{
    string GetIdentifier();
}

/// <summary>An object whose fields are records or arrays of records.</summary>
public interface ISyncDataBundle;

/// <summary>A response that brings updated records.</summary>
public interface ISyncDataResponse
{
    ISyncDataBundle? GetUpdated();
}

public interface IDataSynchronizer
{
    void Sync(ISyncDataResponse response);
}

public sealed class SyncDataUpdatedEventArgs(ISyncDataResponse response, ISyncDataBundle srcBundle, ISyncDataBundle destBundle)
{
    public ISyncDataResponse Response { get; } = response;
    public ISyncDataBundle SrcBundle { get; } = srcBundle;
    public ISyncDataBundle DestBundle { get; } = destBundle;
}

/// <summary>Brings the client's bundle of records up to date with what responses carry.</summary>
public sealed class DataSynchronizer(ISyncDataBundle destBundle) : IDataSynchronizer
{
    public delegate void EventDelegate<in TArgs>(TArgs args);

    public event EventDelegate<SyncDataUpdatedEventArgs>? OnUpdated;

    public void Sync(ISyncDataResponse response)
    {
        if (response?.GetUpdated() is { } bundle && Update(bundle))
            OnUpdated?.Invoke(new SyncDataUpdatedEventArgs(response, bundle, destBundle));
    }

    /// <summary>Both bundles are of the same type. Tells whether anything changed.</summary>
    public bool Update(ISyncDataBundle srcBundle)
    {
        bool changed = false;
        foreach (var field in destBundle.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            object? source = field.GetValue(srcBundle);
            if (source is null or Array { Length: 0 })
                continue;
            if (source is ISyncData[] updates && field.GetValue(destBundle) is ISyncData[] known)
                source = Merge(known, updates);
            field.SetValue(destBundle, source);
            changed = true;
        }
        return changed;
    }

    static ISyncData[] Merge(ISyncData[] known, ISyncData[] updates)
    {
        var added = new List<ISyncData>();
        foreach (var update in updates)
        {
            int place = Array.FindIndex(known, data => data.GetIdentifier() == update.GetIdentifier());
            if (place >= 0)
                known[place] = update;
            else
                added.Add(update);
        }
        if (added.Count == 0)
            return known;
        var merged = (ISyncData[])Array.CreateInstance(known.GetType().GetElementType()!, known.Length + added.Count);
        known.CopyTo(merged, 0);
        added.CopyTo(merged, known.Length);
        return merged;
    }
}
