namespace Mewkin2;

/// <summary>Hides the content of saved files and tells whether it is whole.</summary>
public interface IFileSaveDataCrypto
{
    string GetHash(string text);
    string Encrypt(string text);
    string Decrypt(string text);
}

public class DefaultFileSaveDataCrypto : IFileSaveDataCrypto
{
    readonly TextCipher cipher = new(SaveSecrets.Key, SaveSecrets.IV);

    public string GetHash(string text) => TextCipher.GetHash(text);
    public string Encrypt(string text) => cipher.Encrypt(text);
    public string Decrypt(string text) => cipher.Decrypt(text);
}
