namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleTopRequest;

[Serializable]
public partial class PuzzleTopResponse : AppResponse
{
    /// <summary>The item that stands for the longest combo.</summary>
    public int MaxComboItemId = 10060020;
}
