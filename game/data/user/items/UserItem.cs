namespace Mewkin2.Net;

[Serializable]
public partial class UserItem
{
    public int ItemId;
    public int Amount;
}
