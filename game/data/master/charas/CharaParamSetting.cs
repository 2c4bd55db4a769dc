namespace Mewkin2.Net;

/// <summary>How one work ability is named and coloured; the colours are HTML colour texts.</summary>
[Serializable]
public partial class CharaParamSetting : IServerData<int>
{
    public int CharaParamId; // a CharaParam value
    public int Order;
    public string Name;
    public string BgColor;
    public string GradationColor;
    public string BaseColor;
    public string TagColor;

    public int GetKey() => CharaParamId;
}
