using System.Globalization;
using System.Net.NetworkInformation;

namespace VornethNative;

/// <summary>The country and the language of the player's system, by their codes.</summary>
public readonly record struct LocaleInfo(string Region, string Language);

/// <param name="Level">From 0 to 1; -1 without a battery.</param>
/// <param name="IsCharging">It fills up, or is full.</param>
/// <param name="UsbCharge">Whether it hangs on such a cable.</param>
/// <param name="AcCharge">The same for the mains.</param>
public readonly record struct BatteryStatus(
    float Level, bool IsCharging, BatteryStatus.ChargeStatus UsbCharge, BatteryStatus.ChargeStatus AcCharge)
{
    public enum ChargeStatus { Unavailable = -1, NotPlugged = 0, Plugged = 1 }
}

// What the game can find out about the machine.
public static partial class NativeUtil
{
    /// <summary>Linux keeps a folder there for each battery and each plug.</summary>
    const string PowerFolder = "/sys/class/power_supply";

    public static bool IsNetworkConnected() => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether a program of that name can be started.</summary>
    public static bool CheckInstallPackage(string package_name)
        => (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator)
            .Any(folder => File.Exists(Path.Combine(folder, package_name)));

    /// <summary>As the system is set up: "ja_JP.UTF-8" is Japanese in Japan. Empty where nobody has chosen.</summary>
    public static LocaleInfo GetLocale()
    {
        var name = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(static value => value is { Length: > 0 })
            ?? "";
        return name.Split('.')[0].Split('_') is [var language, var region] ? new LocaleInfo(region, language) : new LocaleInfo("", "");
    }

    public static BatteryStatus GetBatteryLevel()
    {
        var supplies = Directory.Exists(PowerFolder) ? Directory.GetDirectories(PowerFolder) : [];
        var battery = Array.Find(supplies, static supply => Read(supply, "type") == "Battery");
        var level = float.TryParse(Read(battery, "capacity"), NumberStyles.Float, CultureInfo.InvariantCulture, out var percent)
            ? percent / 100f
            : -1f;
        return new BatteryStatus(level, Read(battery, "status") is "Charging" or "Full", PlugOf("USB"), PlugOf("Mains"));

        BatteryStatus.ChargeStatus PlugOf(string kind)
        {
            var plugs = Array.FindAll(supplies, supply => Read(supply, "type") == kind);
            return plugs is [] ? BatteryStatus.ChargeStatus.Unavailable
                : Array.Exists(plugs, static plug => Read(plug, "online") == "1")
                ? BatteryStatus.ChargeStatus.Plugged
                : BatteryStatus.ChargeStatus.NotPlugged;
        }
    }

    static string Read(string? supply, string fact)
    {
        try
        {
            return supply is null ? "" : File.ReadAllText(Path.Combine(supply, fact)).Trim();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
