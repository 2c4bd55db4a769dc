/*
 * Sorts presents by expiry alone; one without an expiry gets the earliest possible date.
 */
namespace Mewkin2.Net;

public partial class UserPresent : ISortableData
{
    public int SortId => 0;
    public string SortName => "";
    public int SortNum => 0;
    public DateTime SortDate => ExpireAt ?? DateTime.MinValue;
    public int SortRarity => 0;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;
}
