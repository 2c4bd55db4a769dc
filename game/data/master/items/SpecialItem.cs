/*
 * Master record of a special item, keyed by SpecialItemId, with its texts and its start and end
 * dates.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class SpecialItem : IServerData<int>
{
    public int SpecialItemId;
    public int SpecialItemType;
    public string Name;
    public string Description;
    public DateTime StartAt;
    public DateTime EndAt;

    public int GetKey() => SpecialItemId;
}
