using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Mewkin2;

/// <summary>
/// One larger text kept between runs in an encrypted file of its own. A file that was damaged is never half-read: it is
/// set aside, and <see cref="IsDamaged"/> tells of it until the text is saved anew or deleted.
/// </summary>
public partial class FileSaveData
{
    readonly string fileName;
    readonly string saveFilePath;
    readonly IFileSaveDataCrypto crypto = new DefaultFileSaveDataCrypto();

    FileSaveData(string folder, string name)
    {
        fileName = Path.GetFileName(name);
        saveFilePath = Path.Combine(AppFolders.Data, folder, Path.GetDirectoryName(name) ?? "");
    }

    public static FileSaveData Create(string name) =>
        new(CacheName().IsMatch(name) ? SaveDataManager.PATH_CACHE : SaveDataManager.PATH_SAVE_DATA, name);

    /// <summary>What the server can give again: the fixed data with their versions.</summary>
    [GeneratedRegex(@"SaveFixedDataVersion|^SaveFixedSummaryData_\d+|^FixedData")]
    private static partial Regex CacheName();

    public bool Exists => File.Exists(GetPath());

    /// <summary>Something was saved here, but it can't be read any more.</summary>
    public bool IsDamaged => !TryGet(out _) && (Exists || File.Exists(AsidePath));

    public string GetPath() => Path.Combine(saveFilePath, TextCipher.GetHash(fileName));

    string AsidePath => GetPath() + ".damaged";

    public bool TryGet(out string text)
    {
        text = "";
        if (!Exists)
            return false;
        try
        {
            text = Verified(crypto.Decrypt(File.ReadAllText(GetPath())));
            return true;
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Faults.Report($"the saved file '{fileName}' is damaged and set aside: {error.Message}");
            File.Move(GetPath(), AsidePath, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Report($"the saved file '{fileName}' can't be read: {error.Message}");
        }
        return false;
    }

    /// <summary>The content, told by the hash before it to be whole.</summary>
    string Verified(string text)
    {
        var end = text.IndexOf('_');
        if (end < 0 || end + 1 == text.Length || !text.AsSpan(0, end).SequenceEqual(crypto.GetHash(text[(end + 1)..])))
            throw new FormatException("its hash does not fit");
        return text[(end + 1)..];
    }

    /// <summary>Empty when there is no text that can be read.</summary>
    public string GetData()
    {
        TryGet(out var text);
        return text;
    }

    /// <summary>A new object when there is none that can be read.</summary>
    public T GetData<T>() where T : new()
    {
        try
        {
            return TryGet(out var text) && Json.Read<T>(text) is { } data ? data : new T();
        }
        catch (JsonException error)
        {
            Faults.Report($"the saved file '{fileName}' holds no {typeof(T).Name}: {error.Message}");
            return new T();
        }
    }

    /// <summary>An empty text leaves the file as it is.</summary>
    public void Save(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        AtomicFile.Write(GetPath(), crypto.Encrypt($"{crypto.GetHash(text)}_{text}"));
        File.Delete(AsidePath);
    }

    public void Save(int value) => Save(value.ToString(CultureInfo.InvariantCulture));

    public void SetData<T>(T data) => Save(Json.Write(data));

    public void Delete()
    {
        if (!Directory.Exists(saveFilePath))
            return;
        File.Delete(GetPath());
        File.Delete(AsidePath);
    }
}
