namespace Mewkin2.Net;

/// <summary>A line of the profile's record list.</summary>
[Serializable]
public partial class UserRecord
{
    public int RecordId;
    public string Name;
    public string Value;
    public string? Unit;
}
