/*
 * Holds the amount of one token; UserTokenData adds the amounts up by type.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserToken : IServerData<int>
{
    public int TokenId;
    public int Amount;

    public int GetKey() => TokenId;
}
