using System.Runtime.InteropServices;

namespace Vorneth.Net;

/// <summary>What this program tells about itself.</summary>
public static class AppInfo
{
    public static string Identifier => "mewkin";
    public static string Version { get; } = typeof(AppInfo).Assembly.GetName().Version?.ToString(3) ?? "0";
    public static string OperatingSystem => RuntimeInformation.OSDescription;
    public static string DeviceModel => RuntimeInformation.OSArchitecture.ToString();

    /// <summary>Developers see every request in the log, and can answer requests themselves.</summary>
    public static bool IsDebugBuild { get; set; } =
#if DEBUG
        true;
#else
        AppSettings.Get("LOG_REQUESTS", "") != "";
#endif
}
