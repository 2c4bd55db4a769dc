using System.Security.Cryptography;

namespace Server;

/// <summary>
/// An island on its way to another computer: sealed by a password in a file that its number names. It is packed anew with
/// every change, so that nothing gets lost until the player enters it on the other side; from then on it lives there, and
/// leaves this one. While its folder can't be reached, nothing can change: each call ends in a <see cref="StorageException"/>,
/// until the player gives the move up.
/// </summary>
public sealed class Suitcase(string folder, GameClock clock)
{
    const int Rounds = 200_000, SaltSize = 16, NonceSize = 12, TagSize = 16, ShortestPassword = 8;
    const string Opened = ".opened", Somebody = "?";

    public static readonly TimeSpan HoldsFor = TimeSpan.FromDays(7);

    /// <summary>What is in it.</summary>
    [Serializable]
    public sealed class Content
    {
        public string UserId = "";
        public DateTime ExpireAt;
        public PackedRecord[] Records = [];

        /// <summary>Who has entered with it; nobody else can.</summary>
        public string Guest = "";

        public string? ReadLessons;

        /// <summary>When the player was last on this island.</summary>
        internal DateTime PlayedAt => Array.Find(Records, static record => record.Kind == nameof(LastSeen)) is { } seen
            ? Wire.Format.Deserialize<LastSeen>(seen.Data)!.At
            : ExpireAt - HoldsFor;

        internal IEnumerable<UserArea> Areas => Records.Where(static record => record.Kind == nameof(UserArea))
            .Select(static record => Wire.Format.Deserialize<UserArea>(record.Data)!);
    }

    [Serializable]
    public sealed class PackedRecord
    {
        public string Kind = "", Key = "";
        public byte[] Data = [];
    }

    /// <param name="Content">What is in it.</param>
    /// <param name="Arrival">The note by which its owner may enter.</param>
    public sealed record Visit(Content Content, Parcel Arrival);

    /// <summary>One password is tried after the other, on one core.</summary>
    readonly SemaphoreSlim turn = new(1);

    string FileOf(long number) => Path.Combine(folder, AccountAuthCreateMigrationNumberResponse.FileOf(number));

    /// <summary>Begins to pack. The key that seals it stays with the player's notes; the password is kept nowhere.</summary>
    public Parcel Begin(string? password, string? readLessons)
    {
        if (password is not { Length: >= ShortestPassword })
            throw Refusal.NotPossible();
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return new Parcel
        {
            Number = NewNumber(), ExpireAt = clock.Now + HoldsFor, Salt = salt, Key = KeyOf(password, salt),
            ReadLessons = readLessons,
        };
    }

    long NewNumber()
    {
        while (true)
            if (RandomNumberGenerator.GetInt32(100_000, 1_000_000) * 1_000_000L + RandomNumberGenerator.GetInt32(1_000_000) is var number
                && !File.Exists(FileOf(number)))
                return number;
    }

    static byte[] KeyOf(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, 32);

    /// <summary>Whether the island lives elsewhere by now.</summary>
    public bool IsGone(Parcel parcel) => File.Exists(FileOf(parcel.Number) + Opened);

    public void Pack(Parcel parcel, Content content)
    {
        (content.ExpireAt, content.ReadLessons) = (parcel.ExpireAt, parcel.ReadLessons);
        Seal(parcel, content, FileOf(parcel.Number));
    }

    static void Seal(Parcel parcel, Content content, string path)
    {
        var plain = Wire.Format.Serialize(content);
        var file = new byte[SaltSize + NonceSize + TagSize + plain.Length];
        parcel.Salt.CopyTo(file, 0);
        var nonce = file.AsSpan(SaltSize, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(parcel.Key, TagSize);
        cipher.Encrypt(nonce, plain, file.AsSpan(SaltSize + NonceSize + TagSize), file.AsSpan(SaltSize + NonceSize, TagSize));
        AtomicFile.Write(path, file);
    }

    /// <summary>
    /// Its island stays, travels in another one, or is no more: nobody shall open
    /// it. Where it is out of reach, that can't be helped.
    /// </summary>
    public void Discard(Parcel parcel)
    {
        var path = FileOf(parcel.Number);
        if (parcel.IsArrival || !File.Exists(path))
            return;
        try
        {
            AtomicFile.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"a suitcase can't be thrown away: {error.Message}");
        }
    }

    /// <exception cref="Refusal">There is none of this number, the password is another one, or it holds no more.</exception>
    public async Task<Visit> Open(long number, string? password)
    {
        await turn.WaitAsync();
        try
        {
            return await Task.Run(() => TryToOpen(number, password));
        }
        finally
        {
            turn.Release();
        }
    }

    Visit TryToOpen(long number, string? password)
    {
        var file = Read(number)
            ?? throw new Refusal(
                $"この ばんごうの ファイルが ありません。\nもとの コンピューターの {AppFolders.NameOf(folder)}から\n「{Path.GetFileName(FileOf(number))}」を コピーして、\nこの コンピューターの おなじ フォルダーに 入れてください。");
        var salt = file.Length >= SaltSize ? file[..SaltSize] : [];
        var arrival = new Parcel
        {
            Number = number, IsArrival = true, Guest = Belongings.NewId(), Salt = salt, Key = KeyOf(password ?? "", salt),
        };
        var content = Unseal(number, file, arrival.Key) ?? throw new Refusal("ひきつぎ ばんごうか パスワードが ちがうようです。");
        arrival.ExpireAt = content.ExpireAt;
        return content.ExpireAt >= clock.Now
            ? new Visit(content, arrival)
            : throw new Refusal(
                "この ひきつぎ ばんごうは つかえる日が すぎています。\nもとの コンピューターで、もういちど つくってください。\nそれでも だめなら、りょうほうの コンピューターの\nとけいが あっているか、たしかめてください。");
    }

    /// <summary>The island as it is now: its old home may have gone on. There, this is the sign to let it go.</summary>
    /// <exception cref="Refusal">It lives on where it was, or with somebody who was quicker.</exception>
    public PackedRecord[] Enter(Parcel arrival)
    {
        var content = (Read(arrival.Number) is { } file ? Unseal(arrival.Number, file, arrival.Key) : null) ?? throw Stays();
        if (content.Guest == arrival.Guest)
            return content.Records;
        if (content.Guest != "" || content.ExpireAt < clock.Now)
            throw Stays();
        content.Guest = arrival.Guest;
        Seal(arrival, content, FileOf(arrival.Number) + Opened);
        // What was opened comes first, also while this one is still there.
        Discard(new Parcel { Number = arrival.Number });
        return content.Records;
    }

    static Refusal Stays()
        => new("この ひきつぎ ばんごうは もう つかえません。\n島は もとの コンピューターに います。\nあたらしい ばんごうで もういちど ひきつげます。", ErrorType.Default, status: 401);

    public static Refusal NoRoomForTwo() => new("ここには もう べつの 島が あります。\nその島が いらなければ、\nタイトルの 「島を けす」で けしてから、\nもういちど ためしてください。");

    public static Refusal AlreadyOpened() => new("この ひきつぎ ばんごうは もう つかわれています。");

    /// <summary>Also one that somebody has entered with.</summary>
    byte[]? Read(long number)
    {
        var path = FileOf(number);
        path = File.Exists(path + Opened) ? path + Opened : path;
        return File.Exists(path) ? StorageException.Guard(path, () => File.ReadAllBytes(path)) : null;
    }

    Content? Unseal(long number, byte[] file, byte[] key)
    {
        if (file.Length < SaltSize + NonceSize + TagSize || key.Length == 0)
            return null;
        using var cipher = new AesGcm(key, TagSize);
        var plain = new byte[file.Length - SaltSize - NonceSize - TagSize];
        try
        {
            cipher.Decrypt(
                file.AsSpan(SaltSize, NonceSize), file.AsSpan(SaltSize + NonceSize + TagSize),
                file.AsSpan(SaltSize + NonceSize, TagSize), plain);
            var content = Wire.Format.Deserialize<Content>(plain)!;
            // Older versions didn't note who it was.
            if (content.Guest == "" && File.Exists(FileOf(number) + Opened))
                content.Guest = Somebody;
            return content;
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }
}

/// <summary>The player's notes of a suitcase that stands ready.</summary>
[Serializable]
public sealed class Parcel
{
    public long Number;
    public DateTime ExpireAt;
    public byte[] Salt = [];
    public byte[] Key = [];

    /// <summary>The player comes with it, but hasn't entered yet: the island still lives where it was.</summary>
    public bool IsArrival;

    /// <summary>By this an arrival is known again, should the computer go off while it enters.</summary>
    public string Guest = "";

    /// <summary>What the player's device has noted of lessons: the server teaches only the main ones.</summary>
    public string? ReadLessons;
}
