using VornethNative;

namespace Vorneth.Plugins;

/// <summary>A desktop has no sheet with friends: the words go to the clipboard, and the folder with the picture opens.</summary>
public static class ShareUtility
{
    public static void Share(string message, string mediaFilePath)
    {
        Clipboard.Copy(message);
        SystemBrowser.ShowFolder(Path.GetDirectoryName(mediaFilePath)!);
    }
}
