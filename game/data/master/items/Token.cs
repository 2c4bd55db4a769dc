namespace Mewkin2.Net;

/// <summary>A currency that opens island areas; each kind has a paid and a free token.</summary>
[Serializable]
public partial class Token : IServerData<int>, IFixedData
{
    public int TokenId;
    public TokenType Type;
    public int AssetPrefixId;
    public string Name;
    public bool IsPaid;

    public int GetKey() => TokenId;
}

public enum TokenType
{
    AreaOpenToken = 1,
}
