using System.Buffers.Text;
using System.Security.Cryptography;

namespace Mewkin2;

/// <summary>
/// The key and the initialisation vector of everything that is saved. Both may be set (SAVE_KEY, SAVE_IV); otherwise
/// each device makes its own on the first start, and keeps them beside the saves, twice: an island is lost with them.
/// </summary>
static class SaveSecrets
{
    const int KeyLength = 32;
    const int IVLength = 24;
    const int HashLength = 32;

    static readonly Lock gate = new();
    static (string Folder, string Text)? loaded;

    public static string Key => AppSettings.Get("SAVE_KEY", "") is { Length: > 0 } key ? key : OfDevice()[..KeyLength];

    public static string IV => AppSettings.Get("SAVE_IV", "") is { Length: > 0 } iv ? iv : OfDevice()[KeyLength..];

    static string OfDevice()
    {
        lock (gate)
        {
            if (loaded is not { } known || known.Folder != AppFolders.Data)
                loaded = known = (AppFolders.Data, Load(Path.Combine(AppFolders.Data, "save.key")));
            return known.Text;
        }
    }

    /// <exception cref="StorageException">There is a key that can't be read now, or a new one can't be kept.</exception>
    static string Load(string path)
    {
        // Two copies of the game that start together would make a key each, and the island of one be lost.
        using var turn = AtomicFile.TakeTurn(path + ".turn");
        var (copyPath, trouble) = (path + ".copy", (StorageException?)null);
        var (own, copy) = (Read(path), Read(copyPath));
        var text = IsWhole(copy) ? copy[..^HashLength] : IsKey(own) ? own : null;
        if (text is null && trouble is not null)
            throw trouble;
        var isNew = text is null;
        text ??= RandomText(KeyLength) + RandomText(IVLength);
        try
        {
            if (own != text && trouble is null)
                Write(path, text, isDamaged: own is not null);
            if (!IsWhole(copy) && trouble is null)
                Write(copyPath, text + TextCipher.GetHash(text), isDamaged: copy is not null);
        }
        catch (StorageException) when (!isNew)
        {
            // One of the two is there.
        }
        return text;

        string? Read(string file)
        {
            try
            {
                return File.Exists(file) ? StorageException.Guard(file, () => File.ReadAllText(file)) : null;
            }
            catch (StorageException error)
            {
                trouble = error;
                return null;
            }
        }
    }

    static bool IsWhole([NotNullWhen(true)] string? copy)
        => copy?.Length == KeyLength + IVLength + HashLength && TextCipher.GetHash(copy[..^HashLength]) == copy[^HashLength..];

    static bool IsKey([NotNullWhen(true)] string? text)
        => text?.Length == KeyLength + IVLength && Base64.IsValid(text, out var bytes) && bytes == BytesOf(text.Length);

    static void Write(string path, string text, bool isDamaged) => StorageException.Guard(path, () =>
    {
        if (isDamaged)
            AtomicFile.SetAside(path);
        AtomicFile.WriteForOwner(path, text);
        return path;
    });

    /// <summary>Base64 without padding: four characters for three bytes.</summary>
    static string RandomText(int length) => Convert.ToBase64String(RandomNumberGenerator.GetBytes(BytesOf(length)));

    static int BytesOf(int length) => length / 4 * 3;
}
