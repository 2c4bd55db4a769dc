using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Marks the records of tables that come with the application.</summary>
public interface IMasterDataRecord;

public interface IMasterDataTable
{
    Type RecordType { get; }
    void AddRecord(IMasterDataRecord record);
}

/// <summary>A table of fixed records that comes with the application, not from the server.</summary>
public abstract class MasterDataTable<T, K> : DataAsset, IMasterDataTable
    where T : class, IMasterDataRecord, IServerData<K> where K : notnull
{
    public List<T> items = [];

    public Type RecordType => typeof(T);

    public static TTable? LoadFromAsset<TTable>() where TTable : MasterDataTable<T, K> =>
        Assets.Find<TTable>($"Data/{typeof(TTable).Name}");

    public T? Get(K key) => items.Find(item => Comparer<K>.Default.Compare(item.GetKey(), key) == 0);

    public List<T> Get(Predicate<T> match) => items.FindAll(match);

    public void AddRecord(IMasterDataRecord record)
    {
        if (record.GetType() != RecordType)
            throw new ArgumentException($"Record type unmatched.\nthis:{RecordType.Name}, record is {record.GetType().Name}");
        items.Add((T)record);
    }
}

public class CommunicationMstTbl : MasterDataTable<CommunicationMst, int>;
