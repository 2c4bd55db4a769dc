namespace Vorneth.Net;

public sealed class UserAgent
{
    static readonly Lazy<UserAgent> instance = new(() => new UserAgent());

    readonly string cached = $"{AppInfo.Identifier}/{AppInfo.Version} ({AppInfo.OperatingSystem}; {AppInfo.DeviceModel})";

    public static string Value => instance.Value.ToString();

    public override string ToString() => cached;
}
