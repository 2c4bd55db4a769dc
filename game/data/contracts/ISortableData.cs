namespace Mewkin2;

/// <summary>The keys by which lists sort a record.</summary>
public interface ISortableData
{
    int SortId { get; }
    string SortName { get; }
    int SortNum { get; }
    DateTime SortDate { get; }
    int SortRarity { get; }
    int SortParamTotal { get; }
    int SortParam(int id);
}
