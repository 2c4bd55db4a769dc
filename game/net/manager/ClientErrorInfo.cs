namespace Mewkin2.Net;

/// <summary>A fault of the client, as a report would carry it.</summary>
[Serializable]
public class ClientErrorInfo
{
    public string? Message;
    public string? Trace;
    public string? BuildVersion;
    public string? Tag;
    public DateTime OccurredAt;
}
