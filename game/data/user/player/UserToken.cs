namespace Mewkin2.Net;

[Serializable]
public partial class UserToken
{
    public int TokenId;
    public int Amount;
}
