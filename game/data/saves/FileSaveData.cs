using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Mewkin2;

/// <summary>
/// One larger text kept between runs in an encrypted file of its own; what nobody can give again is kept twice. A file
/// that was damaged is never half-read: it is set aside, and <see cref="IsDamaged"/> tells of it until the text is saved
/// anew or deleted.
/// </summary>
public partial class FileSaveData
{
    readonly string fileName;
    readonly string saveFilePath;
    readonly bool isCache;
    readonly IFileSaveDataCrypto crypto = new DefaultFileSaveDataCrypto();

    FileSaveData(bool isCache, string name)
    {
        var folder = isCache ? SaveDataManager.PATH_CACHE : SaveDataManager.PATH_SAVE_DATA;
        this.isCache = isCache;
        fileName = Path.GetFileName(name);
        saveFilePath = Path.Combine(AppFolders.Data, folder, Path.GetDirectoryName(name) ?? "");
    }

    public static FileSaveData Create(string name) => new(ChacheDataKeyPatterns().IsMatch(name), name);

    /// <summary>What the server can give again: the fixed data with their versions.</summary>
    [GeneratedRegex(@"SaveFixedDataVersion|^SaveFixedSummaryData_\d+|^FixedData")]
    private static partial Regex ChacheDataKeyPatterns();

    public bool Exists => File.Exists(GetPath());

    /// <summary>Something was saved here, but it can't be read any more.</summary>
    public bool IsDamaged => !TryGet(out _) && (Exists || File.Exists(AsidePath));

    public string GetPath() => Path.Combine(saveFilePath, TextCipher.GetHash(fileName));

    string CopyPath => GetPath() + ".copy";
    string AsidePath => GetPath() + AtomicFile.Damaged;

    public bool TryGet(out string text)
    {
        if (TryRead(GetPath(), out text))
            return true;
        if (isCache || !TryRead(CopyPath, out text))
            return false;
        TryRestore();
        return true;
    }

    bool TryRead(string path, out string text)
    {
        text = "";
        if (!File.Exists(path))
            return false;
        try
        {
            text = Verified(crypto.Decrypt(File.ReadAllText(path)));
            return true;
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Faults.Report($"the saved file '{fileName}' is damaged and set aside: {error.Message}");
            // What can be fetched again is worth no second one.
            if (isCache)
                Remove(AsidePath);
            AtomicFile.SetAside(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Report($"the saved file '{fileName}' can't be read: {error.Message}");
        }
        return false;
    }

    /// <summary>One that can't be read now is left as it is.</summary>
    void TryRestore()
    {
        try
        {
            if (!Exists)
                AtomicFile.Write(GetPath(), File.ReadAllBytes(CopyPath));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The copy serves next time, too.
        }
    }

    /// <exception cref="StorageException">Something is saved here, and may be whole, but can't be read at present.</exception>
    public void Check()
    {
        if (!TryGet(out _) && Exists)
            StorageException.Guard(GetPath(), () => File.ReadAllText(GetPath()));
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
    /// <exception cref="StorageException">It can't be kept.</exception>
    public void Save(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        var content = crypto.Encrypt($"{crypto.GetHash(text)}_{text}");
        if (!isCache)
        {
            // It may be whole: a new text never takes its place for good.
            if (!TryRead(GetPath(), out _) && Exists)
                AtomicFile.SetAside(GetPath());
            AtomicFile.Write(CopyPath, content);
        }
        AtomicFile.Write(GetPath(), content);
        ForgetAside();
    }

    public void Save(int value) => Save(value.ToString(CultureInfo.InvariantCulture));

    public void SetData<T>(T data) => Save(Json.Write(data));

    public void Delete()
    {
        if (!Directory.Exists(saveFilePath))
            return;
        Remove(GetPath());
        Remove(CopyPath);
        ForgetAside();
    }

    /// <summary>Somebody may have put a folder in its place. What lies in there isn't ours, unless it is the cache.</summary>
    void Remove(string path)
    {
        if (!Directory.Exists(path))
            AtomicFile.Delete(path);
        else if (isCache)
            AtomicFile.DeleteFolder(path);
        else
            AtomicFile.SetAside(path);
    }

    /// <summary>Nobody asks for it any more, but somebody may still save something out of it.</summary>
    void ForgetAside()
    {
        if (isCache)
            Remove(AsidePath);
        else
            AtomicFile.Keep(AsidePath);
    }
}
