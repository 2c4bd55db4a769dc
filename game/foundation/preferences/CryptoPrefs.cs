/*
 * Stores texts and whole numbers in Preferences, under the hash of their name and encrypted by one
 * shared TextCipher. Initialize has to run before a value is encrypted or decrypted; HasKey,
 * DeleteKey and GetHash work without it. Values written under one key can't be read back after
 * Initialize with a different one.
 */
using System.Globalization;

namespace Vorneth;

/// <summary>Small values by name, kept so that neither the names nor the values can be read on the device.</summary>
public static class CryptoPrefs
{
    static TextCipher? cipher;

    static TextCipher Cipher => cipher ?? throw new InvalidOperationException("not initialized");

    public static void Initialize<T>() where T : CryptoPrefsConfig, new()
    {
        var config = new T();
        cipher = new TextCipher(config.GetKey(), config.GetIV());
    }

    public static void SetString(string key, string value) => Preferences.SetText(GetHash(key), Encrypt(value));

    public static string GetString(string key, string standard)
        => Preferences.GetText(GetHash(key), null) is { } stored ? Decrypt(stored) : standard;

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>A value that is no number reads as 0.</summary>
    public static int GetInt(string key, int standard)
    {
        // The default travels as text and is parsed back: with a standard of -5, a missing name
        // gives -5, while a stored "12a" gives 0.
        var text = GetString(key, standard.ToString(CultureInfo.InvariantCulture));
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
    }

    public static bool HasKey(string key) => Preferences.Has(GetHash(key));
    public static void DeleteKey(string key) => Preferences.Delete(GetHash(key));
    public static string GetHash(string key) => TextCipher.GetHash(key);
    public static string Encrypt(string raw) => Cipher.Encrypt(raw);
    public static string Decrypt(string encrypted) => Cipher.Decrypt(encrypted);
}
