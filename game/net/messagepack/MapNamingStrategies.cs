/*
 * Translates field names to wire keys and back, by one of three interchangeable rules. RecordShape
 * packs each key once with OnPack and matches incoming keys against it, but only if OnUnpack turns
 * that key back into the exact field name, so a new strategy should keep the two methods inverse.
 */
using System.Text;

namespace Vorneth.MessagePack;

/// <summary>Converts between the names of a record's fields and the keys on the wire.</summary>
public interface IMapNamingStrategy
{
    string OnPack(string name, MapDefinition definition);
    string OnUnpack(string name, MapDefinition definition);
}

public sealed class DefaultNamingStrategy : IMapNamingStrategy
{
    public string OnPack(string name, MapDefinition definition) => name;
    public string OnUnpack(string name, MapDefinition definition) => name;
}

/// <summary>UserId travels as userId.</summary>
public sealed class CamelCaseNamingStrategy : IMapNamingStrategy
{
    public string OnPack(string name, MapDefinition definition) => char.ToLowerInvariant(First(name)) + name[1..];
    public string OnUnpack(string name, MapDefinition definition) => char.ToUpperInvariant(First(name)) + name[1..];

    /// <summary>
    /// An empty key has no first letter; FormatException is what MessagePackFormatter catches to
    /// attach the input.
    /// </summary>
    static char First(string name) => name.Length > 0 ? name[0] : throw new FormatException("A key is empty");
}

/// <summary>UserId travels as user_id.</summary>
public sealed class SnakeCaseNamingStrategy : IMapNamingStrategy
{
    public string OnPack(string name, MapDefinition definition)
    {
        var key = new StringBuilder(name.Length + 4);
        for (int i = 0; i < name.Length; i++)
        {
            // Only a capital after a lowercase letter starts a new word, so a run of capitals
            // stays together: PlayerID becomes player_id.
            if (i > 0 && char.IsUpper(name[i]) && char.IsLower(name[i - 1]))
                key.Append('_');
            key.Append(char.ToLowerInvariant(name[i]));
        }
        return key.ToString();
    }

    public string OnUnpack(string name, MapDefinition definition)
    {
        var field = new StringBuilder(name.Length);
        // Starts raised so that the first letter becomes a capital; underscores are dropped and
        // raise the next letter, so user_id gives UserId.
        bool raise = true;
        foreach (char c in name)
        {
            if (c != '_')
                field.Append(raise ? char.ToUpperInvariant(c) : c);
            raise = c == '_';
        }
        return field.ToString();
    }
}
