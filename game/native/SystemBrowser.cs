using System.Diagnostics;

namespace VornethNative;

/// <summary>Opens addresses outside the game.</summary>
public static class SystemBrowser
{
    /// <summary>Starts the system's program for an address; tests may listen instead.</summary>
    public static Action<Uri> Opener { get; set; } = Start;

    /// <summary>Only pages and mails: any other address could start anything.</summary>
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
            return false;
        return TryStart(uri);
    }

    /// <summary>Shows a folder in the system's program for files.</summary>
    public static bool ShowFolder(string path) => Directory.Exists(path) && TryStart(new Uri(Path.GetFullPath(path)));

    static bool TryStart(Uri uri)
    {
        try
        {
            Opener(uri);
            return true;
        }
        catch (Exception error) when (error is System.ComponentModel.Win32Exception or PlatformNotSupportedException
            or FileNotFoundException)
        {
            Faults.Warn($"no program opens {uri.Scheme} addresses: {error.Message}");
            return false;
        }
    }

    static void Start(Uri address)
    {
        // Windows itself knows what opens pages, and wants a folder's own name. Its end keeps a program of that name from being meant.
        if (OperatingSystem.IsWindows())
        {
            var target = address.IsFile ? Path.Join(address.LocalPath, @"\") : address.AbsoluteUri;
            Process.Start(new ProcessStartInfo(target) { UseShellExecute = true })?.Dispose();
            return;
        }
        // As one argument and without a shell: nothing in the address is read as a command.
        Process.Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address.AbsoluteUri]).Dispose();
    }
}
