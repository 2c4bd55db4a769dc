using System.Security.Cryptography;

namespace Server;

/// <summary>The grown-ups' password, as something that can be checked and not read.</summary>
[Serializable]
public sealed class FamilyLock
{
    const int Length = 4, Rounds = 100_000;

    public byte[] Salt = [];
    public byte[] Hash = [];

    /// <summary>A grown-up has agreed to what is bought next.</summary>
    public bool IsOpen;

    public static FamilyLock Of(string? password)
    {
        if (password is not { Length: Length })
            throw Refusal.NotPossible();
        var salt = RandomNumberGenerator.GetBytes(16);
        return new FamilyLock { Salt = salt, Hash = HashOf(password, salt) };
    }

    public bool OpensWith(string? password)
        => password is { Length: Length } && CryptographicOperations.FixedTimeEquals(Hash, HashOf(password, Salt));

    /// <summary>Each password is good for one purchase.</summary>
    public void LetSpend()
    {
        if (!IsOpen)
            throw new Refusal("おとなの人の パスワードが いります。");
        IsOpen = false;
    }

    static byte[] HashOf(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, 32);
}
