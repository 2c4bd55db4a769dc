using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Knows every player by token. Tokens themselves are not kept.</summary>
public sealed class Players(Database database, Island island)
{
    public (Player Player, string Token) Register(string? name)
    {
        name = Arrival.CheckName(name);
        string userId = Belongings.NewId();
        string token = NewToken();
        database.Run("INSERT INTO players (user, token) VALUES ($0, $1)", userId, HashOf(token));
        var player = database.Find("SELECT id FROM players WHERE user = $0", row => Open(row.GetInt64(0)), userId)!;
        Arrival.Settle(player, name);
        return (player, token);
    }

    /// <summary>Who has moved away is not known here any more.</summary>
    public Player? Recognise(string? token) => Find(token) is { } player && !HasMovedAway(player) ? player : null;

    /// <summary>Tells somebody whom nobody recognises why.</summary>
    public Refusal TurnAway(string? token) => Find(token) is null ? Refusal.UnknownToken() : Refusal.MovedAway();

    Player? Find(string? token) => token is null ? null : FindByHash(HashOf(token)) ?? Recover(HashOf(token));

    Player? FindByHash(byte[] token) => database.Find("SELECT id FROM players WHERE token = $0", row => Open(row.GetInt64(0)), token);

    /// <summary>The note of whose token it is may be damaged. The second copy is made anew whenever a token changes.</summary>
    Player? Recover(byte[] token)
    {
        if (database.FindUserInSpare(token) is not { } user)
            return null;
        database.Run("UPDATE players SET token = $0 WHERE user = $1", token, user);
        return FindByHash(token);
    }

    bool HasMovedAway(Player player) => player.Parcels.FirstOrDefault() is { IsArrival: false } parcel && island.Suitcase.IsGone(parcel);

    /// <summary>
    /// Lets in who comes with an island from another computer. It moves when the player enters: until then it lives on where it was.
    /// Whoever asks again, because the answer got lost, finds it here already. Where it has stayed behind, the player is asked
    /// first which of the two shall go on.
    /// </summary>
    public AccountAuthAuthMigrationNumberResponse Arrive(AccountAuthAuthMigrationNumberRequest request, Suitcase.Visit opened)
    {
        var (content, arrival) = opened;
        var resident = Recognise(request.Resident);
        if (resident is not null && resident.UserId != content.UserId)
            throw Suitcase.NoRoomForTwo();
        var known = database.Find("SELECT id FROM players WHERE user = $0", row => Open(row.GetInt64(0)), content.UserId);
        var isOnItsWay = known?.Parcels.FirstOrDefault() is { IsArrival: true };
        var livesHere = known is not null && !isOnItsWay && !HasMovedAway(known);
        var hasEntered = isOnItsWay && known!.Parcels.First().Guest == content.Guest;
        // Its answer may get lost, too: whoever is here keeps the token.
        AccountAuthAuthMigrationNumberResponse LetIn() => new()
        {
            UserId = content.UserId,
            UserToken = resident is not null ? request.Resident! : RenewToken(known!.Id),
            ReadLessons = content.ReadLessons,
        };

        var isHereTwice = livesHere && content.Guest == "" && known!.Parcels.FirstOrDefault()?.Number != arrival.Number;
        if (isHereTwice && request.Choice == IslandChoice.None)
            return new AccountAuthAuthMigrationNumberResponse
            {
                UserId = content.UserId,
                HerePlayedAt = known!.Visits.First().At,
                BroughtPlayedAt = content.PlayedAt,
                HereLevel = LevelOf(known.Areas),
                BroughtLevel = LevelOf(content.Areas),
            };
        if (isHereTwice && request.Choice == IslandChoice.Brought)
        {
            known!.GiveUpMove();
            Expect(content.UserId, arrival);
        }
        if (livesHere || hasEntered)
            return LetIn();
        if (content.Guest != "")
            throw Suitcase.AlreadyOpened();
        // Of an island that comes home, only what it was like back then has stayed.
        known?.Leave();
        string token = NewToken();
        database.Run("INSERT INTO players (user, token) VALUES ($0, $1)", content.UserId, HashOf(token));
        Expect(content.UserId, arrival);
        return new AccountAuthAuthMigrationNumberResponse { UserId = content.UserId, UserToken = token, ReadLessons = content.ReadLessons };
    }

    /// <summary>How far a player has come, also one whose areas got lost.</summary>
    public static int LevelOf(IEnumerable<UserArea> areas) => areas.Select(static area => area.Level).DefaultIfEmpty(1).Max();

    /// <summary>The island comes as soon as the player enters it.</summary>
    void Expect(string userId, Parcel arrival)
        => database.Run(
            "INSERT OR REPLACE INTO records SELECT id, $0, '', $1 FROM players WHERE user = $2", nameof(Parcel),
            Wire.Format.Serialize(arrival), userId);

    /// <summary>The old token stops to count.</summary>
    public string RenewToken(long player)
    {
        string token = NewToken();
        database.Run("UPDATE players SET token = $0 WHERE id = $1", HashOf(token), player);
        return token;
    }

    Player Open(long id) => new(id, database, island);

    static string NewToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
    static byte[] HashOf(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}
