namespace Mewkin2.Net;

public partial class UserRecord
{
    /// <summary>The value with its unit in smaller letters.</summary>
    public string GetRecordText() => Unit is null ? Value : $"{Value} <size=30>{Unit}";
}
