namespace Vorneth.Net;

public sealed class UserAgent
{
    static readonly Lazy<UserAgent> instance = new(() => new UserAgent());

    /// <summary>A system may have any name, but no request is sent with a header that isn't plain ASCII.</summary>
    readonly string cached = string.Concat(
        $"{AppInfo.Identifier}/{AppInfo.Version} ({AppInfo.OperatingSystem}; {AppInfo.DeviceModel})"
            .Select(static letter => letter is >= ' ' and <= '~' ? letter : '?'));

    public static string Value => instance.Value.ToString();

    public override string ToString() => cached;
}
