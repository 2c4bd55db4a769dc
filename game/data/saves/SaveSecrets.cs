using System.Buffers.Text;
using System.Security.Cryptography;

namespace Mewkin2;

/// <summary>
/// The key and the initialisation vector of everything that is saved. Both may be set (SAVE_KEY, SAVE_IV); otherwise
/// each device makes its own on the first start, and keeps them beside the saves. Damaged ones are made anew: what was
/// saved with them counts as damaged too.
/// </summary>
static class SaveSecrets
{
    const int KeyLength = 32;
    const int IVLength = 24;

    static readonly Lock gate = new();
    static (string Folder, string Key, string IV)? loaded;

    public static string Key => AppSettings.Get("SAVE_KEY", "") is { Length: > 0 } key ? key : OfDevice().Key;

    public static string IV => AppSettings.Get("SAVE_IV", "") is { Length: > 0 } iv ? iv : OfDevice().IV;

    static (string Folder, string Key, string IV) OfDevice()
    {
        lock (gate)
        {
            if (loaded is { } known && known.Folder == AppFolders.Data)
                return known;
            var path = Path.Combine(AppFolders.Data, "save.key");
            var text = File.Exists(path) ? File.ReadAllText(path) : "";
            if (text.Length != KeyLength + IVLength || !Base64.IsValid(text, out var bytes) || bytes != BytesOf(text.Length))
            {
                text = RandomText(KeyLength) + RandomText(IVLength);
                AtomicFile.Write(path, text);
                if (!OperatingSystem.IsWindows())
                    File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }
            var secrets = (AppFolders.Data, text[..KeyLength], text[KeyLength..]);
            loaded = secrets;
            return secrets;
        }
    }

    /// <summary>Base64 without padding: four characters for three bytes.</summary>
    static string RandomText(int length) => Convert.ToBase64String(RandomNumberGenerator.GetBytes(BytesOf(length)));

    static int BytesOf(int length) => length / 4 * 3;
}
