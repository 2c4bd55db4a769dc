namespace Vorneth;

/// <summary>The secrets of the encrypted preferences.</summary>
public abstract class CryptoPrefsConfig
{
    /// <summary>16, 24 or 32 ASCII characters, used as they are.</summary>
    public abstract string GetKey();

    /// <summary>The initialisation vector as Base64 text.</summary>
    public abstract string GetIV();
}
