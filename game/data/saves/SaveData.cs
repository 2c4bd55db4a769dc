using System.Security.Cryptography;
using System.Text.Json;

namespace Mewkin2;

/// <summary>Small values kept between runs, encrypted: flags, counters, choices, what a feature resumes with.</summary>
public static class SaveData
{
    public class Config : CryptoPrefsConfig
    {
        public override string GetKey() => SaveSecrets.Key;
        public override string GetIV() => SaveSecrets.IV;
    }

    /// <summary>The form in which arrays are stored.</summary>
    class SaveDummyClass<T>
    {
        public T[]? Array;
    }

    /// <summary>Comes before any other use.</summary>
    public static void Init() => CryptoPrefs.Initialize<Config>();

    public static bool HasData(string key) => CryptoPrefs.HasKey(key);

    public static void Save(string key, string text) => CryptoPrefs.SetString(key, text);

    public static void Save(string key, int value) => CryptoPrefs.SetInt(key, value);

    public static void Save(string key, bool flag) => Save(key, flag ? 1 : 0);

    public static void Save<T>(string key, T value) => Save(key, Json.Write(value));

    public static void Save<T>(string key, T[] values) => Save(key, Json.Write(new SaveDummyClass<T> { Array = values }));

    public static void Delete(string key) => CryptoPrefs.DeleteKey(key);

    /// <summary>Empty when there is none.</summary>
    public static string Load(string key)
    {
        try
        {
            return CryptoPrefs.GetString(key, "");
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Faults.Report($"the saved value '{key}' is damaged and counts as missing: {error.Message}");
            return "";
        }
    }

    /// <summary>0 when there is none.</summary>
    public static int LoadInt(string key) => int.TryParse(Load(key), out var value) ? value : 0;

    public static bool LoadFlag(string key) => LoadInt(key) == 1;

    /// <summary>Null when there is none, or none that can be read.</summary>
    public static T? Load<T>(string key)
    {
        if (Load(key) is not { Length: > 0 } text)
            return default;
        try
        {
            return Json.Read<T>(text);
        }
        catch (JsonException error)
        {
            Faults.Report($"the saved value '{key}' is damaged and counts as missing: {error.Message}");
            return default;
        }
    }

    public static T[]? LoadArray<T>(string key) => Load<SaveDummyClass<T>>(key)?.Array;
}
