using System.Security.Cryptography;
using System.Text;

namespace Vorneth;

/// <summary>Hides the names and the texts that the game keeps on the device: AES in CBC mode, padded with zeros.</summary>
public sealed class TextCipher(string key, string iv)
{
    readonly byte[] keyBytes = Encoding.UTF8.GetBytes(key);
    readonly byte[] vector = Convert.FromBase64String(iv)[..16];

    public string Encrypt(string text) => Convert.ToBase64String(Transform(Encoding.UTF8.GetBytes(text), encrypt: true));

    /// <summary>Text that ends with NUL characters comes back without them: they can't be told from the padding.</summary>
    public string Decrypt(string encrypted)
        => Encoding.UTF8.GetString(Transform(Convert.FromBase64String(encrypted), encrypt: false)).TrimEnd('\0');

    byte[] Transform(byte[] data, bool encrypt)
    {
        using var aes = Aes.Create();
        aes.Key = keyBytes;
        return encrypt
            ? aes.EncryptCbc(data, vector, PaddingMode.Zeros)
            : aes.DecryptCbc(data, vector, PaddingMode.None);
    }

    /// <summary>The name under which something is kept: the MD5 digest in lower-case hexadecimal digits.</summary>
    public static string GetHash(string name) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(name)));
}
