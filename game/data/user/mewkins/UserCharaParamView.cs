namespace Mewkin2.Net;

/// <summary>An ability of a Mewkin and its points.</summary>
[Serializable]
public partial class UserCharaParamView
{
    public int Id;
    public int Level;
}
