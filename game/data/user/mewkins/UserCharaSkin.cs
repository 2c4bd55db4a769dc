namespace Mewkin2.Net;

[Serializable]
public partial class UserCharaSkin
{
    public int CharaSkinId;
}
