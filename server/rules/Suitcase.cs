using System.Globalization;
using System.Security.Cryptography;

namespace Server;

/// <summary>
/// An island on its way to another computer: sealed by a password in a file that its number names. It is packed anew with
/// every change, so that nothing gets lost until the other side opens it; from then on it lives there, and leaves this one.
/// While its folder can't be reached, nothing can change: each call ends in a <see cref="StorageException"/>.
/// </summary>
public sealed class Suitcase(string folder, GameClock clock)
{
    const int Rounds = 200_000, SaltSize = 16, NonceSize = 12, TagSize = 16, ShortestPassword = 8;
    const string Opened = ".opened";

    static readonly TimeSpan HoldsFor = TimeSpan.FromDays(7);

    /// <summary>What is in it.</summary>
    [Serializable]
    public sealed class Content
    {
        public string UserId = "";
        public DateTime ExpireAt;
        public PackedRecord[] Records = [];
    }

    [Serializable]
    public sealed class PackedRecord
    {
        public string Kind = "", Key = "";
        public byte[] Data = [];
    }

    string FileOf(long number) => Path.Combine(folder, number.ToString("D12", CultureInfo.InvariantCulture) + ".island");

    /// <summary>Begins to pack. The key that seals it stays with the player's notes; the password is kept nowhere.</summary>
    public Parcel Begin(string? password)
    {
        if (password is not { Length: >= ShortestPassword })
            throw Refusal.NotPossible();
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return new Parcel { Number = NewNumber(), ExpireAt = clock.Now + HoldsFor, Salt = salt, Key = KeyOf(password, salt) };
    }

    long NewNumber()
    {
        while (true)
            if (RandomNumberGenerator.GetInt32(100_000, 1_000_000) * 1_000_000L + RandomNumberGenerator.GetInt32(1_000_000) is var number && !File.Exists(FileOf(number)))
                return number;
    }

    static byte[] KeyOf(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, 32);

    /// <summary>Whether the island lives elsewhere by now.</summary>
    public bool IsGone(Parcel parcel) => File.Exists(FileOf(parcel.Number) + Opened);

    public void Pack(Parcel parcel, Content content)
    {
        content.ExpireAt = parcel.ExpireAt;
        var plain = Wire.Format.Serialize(content);
        var file = new byte[SaltSize + NonceSize + TagSize + plain.Length];
        parcel.Salt.CopyTo(file, 0);
        var nonce = file.AsSpan(SaltSize, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(parcel.Key, TagSize);
        cipher.Encrypt(nonce, plain, file.AsSpan(SaltSize + NonceSize + TagSize), file.AsSpan(SaltSize + NonceSize, TagSize));
        AtomicFile.Write(FileOf(parcel.Number), file);
    }

    /// <summary>Its island travels in another one, or is no more: nobody shall open it.</summary>
    public void Discard(Parcel parcel)
    {
        var path = FileOf(parcel.Number);
        if (!parcel.IsArrival && File.Exists(path))
            Guard(path, () => File.Delete(path));
    }

    /// <exception cref="Refusal">There is none of this number, or the password is another one.</exception>
    public (Content Content, bool IsOpened) Open(long number, string? password)
    {
        var path = FileOf(number);
        var isOpened = File.Exists(path + Opened);
        if (!isOpened && !File.Exists(path) || Unseal(StorageException.Guard(path, () => File.ReadAllBytes(isOpened ? path + Opened : path)), password ?? "") is not { } content)
            throw new Refusal("ひきつぎ番号か パスワードが ちがうようです。");
        return content.ExpireAt >= clock.Now ? (content, isOpened) : throw new Refusal("この ひきつぎ番号は 期限が きれています。\nもとの コンピューターで、もういちど つくってください。");
    }

    static Content? Unseal(byte[] file, string password)
    {
        if (file.Length < SaltSize + NonceSize + TagSize)
            return null;
        using var cipher = new AesGcm(KeyOf(password, file[..SaltSize]), TagSize);
        var plain = new byte[file.Length - SaltSize - NonceSize - TagSize];
        try
        {
            cipher.Decrypt(file.AsSpan(SaltSize, NonceSize), file.AsSpan(SaltSize + NonceSize + TagSize), file.AsSpan(SaltSize + NonceSize, TagSize), plain);
            return Wire.Format.Deserialize<Content>(plain);
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    /// <summary>The island has arrived. Where it came from, this is the sign to let it go.</summary>
    public void Arrived(long number)
    {
        var path = FileOf(number);
        if (File.Exists(path))
            Guard(path, () => File.Move(path, path + Opened, overwrite: true));
    }

    static void Guard(string path, Action work) => StorageException.Guard(path, () =>
    {
        work();
        return true;
    });
}

/// <summary>The player's notes of a suitcase that stands ready.</summary>
[Serializable]
public sealed class Parcel
{
    public long Number;
    public DateTime ExpireAt;
    public byte[] Salt = [];
    public byte[] Key = [];

    /// <summary>The player came with it; the place it came from hasn't been told yet.</summary>
    public bool IsArrival;
}
