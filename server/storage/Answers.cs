using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>An answer as it goes out.</summary>
/// <param name="Newcomer">The player whom this answer brought to the island, and who gets a token with it.</param>
/// <param name="IsSecret">It holds something that must not lie around; asked again, the call is done again.</param>
/// <param name="IsPast">The player has asked for other things since.</param>
public sealed record Answer(byte[] Body, long? Newcomer = null, bool IsSecret = false, bool IsPast = false);

/// <summary>Answers are kept for a day: whoever did not get one asks again with the same key, and nothing happens twice.</summary>
sealed class Answers(Database database, GameClock clock)
{
    /// <summary>Players who are not known yet, or not any more, share this place; their keys are random enough.</summary>
    public const long Nobody = 0;

    /// <summary>Its answer holds the whole island: the latest one is enough.</summary>
    static readonly string login = new UserTopApi().Path;

    static readonly TimeSpan KeptFor = TimeSpan.FromDays(1);

    public Answer? Find(long player, string key, string path, byte[] request)
    {
        var found = database.Find(
            """
            SELECT request, body, newcomer, rowid < (SELECT MAX(rowid) FROM answers WHERE player = $0) FROM answers
            WHERE player = $0 AND key = $1
            """,
            row => (
                Request: row.GetFieldValue<byte[]>(0),
                Answer: new Answer(
                    row.GetFieldValue<byte[]>(1), row.IsDBNull(2) ? null : row.GetInt64(2), IsPast: row.GetBoolean(3))), player, key);
        if (found.Answer is not null && !found.Request.AsSpan().SequenceEqual(HashOf(path, request)))
            throw Refusal.Malformed();
        return found.Answer;
    }

    public void Keep(long player, string key, string path, byte[] request, Answer answer)
    {
        long now = clock.Now.Ticks;
        // None comes from the future, unless the clock was wrong.
        database.Run("DELETE FROM answers WHERE time < $0 OR time > $1", now - KeptFor.Ticks, now);
        if (path == login)
            database.Run("DELETE FROM answers WHERE player = $0 AND request = $1", player, HashOf(path, request));
        database.Run(
            "INSERT INTO answers VALUES ($0, $1, $2, $3, $4, $5)", player, key, HashOf(path, request), answer.Body,
            answer.Newcomer ?? (object)DBNull.Value, now);
    }

    static byte[] HashOf(string path, byte[] request) => SHA256.HashData([.. Encoding.UTF8.GetBytes(path), 0, .. request]);
}
