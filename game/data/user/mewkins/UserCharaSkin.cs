/*
 * Stores one skin by id; the same id is the record's key.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserCharaSkin : IServerData<int>
{
    public int CharaSkinId;

    public int GetKey() => CharaSkinId;
}
