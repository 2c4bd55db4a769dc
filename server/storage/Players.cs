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
        Arrival.Settle(player, userId, name);
        return (player, token);
    }

    public Player? Recognise(string? token)
        => token == null ? null : database.Find("SELECT id FROM players WHERE token = $0", row => Open(row.GetInt64(0)), HashOf(token));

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
