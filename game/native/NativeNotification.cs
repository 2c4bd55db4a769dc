using System.ComponentModel;
using System.Diagnostics;
using VornethNative;

namespace Mewkin2.Native;

/// <summary>Messages of the desktop, which players see whatever program is in front.</summary>
public static class NativeNotification
{
    const string Program = "notify-send";

    /// <summary>Shows a title and a text; tests may listen instead.</summary>
    public static Action<string, string> Presenter { get; set; } = Start;

    /// <summary>The desktop can show them at all.</summary>
    public static bool IsThere => Presenter != Start || NativeUtil.CheckInstallPackage(Program);

    static void Start(string title, string body)
    {
        try
        {
            Process.Start(new ProcessStartInfo(Program, ["--app-name=Mewkin", "--", title, body]))?.Dispose();
        }
        catch (Win32Exception error)
        {
            Faults.Warn($"this desktop shows no messages: {error.Message}");
        }
    }
}
