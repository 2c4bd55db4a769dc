namespace Mewkin2.Net;

[Serializable]
public partial class UserChangeNameRequest
{
    public string Name;
}

[Serializable]
public partial class UserChangeNameResponse : AppResponse
{
    /// <summary>The name holds a word that is not allowed.</summary>
    public bool IsNgWord;
}
