using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>The tables that clients keep, each under a hash of its own: whoever knows that hash has the table.</summary>
public sealed class FixedTables
{
    readonly Dictionary<string, FixedDataList> byHash = [];

    public FixedDataSummary[] Summaries { get; }

    /// <summary>Changes when any table does.</summary>
    public int Version { get; }

    public FixedTables(FixedDataList tables)
    {
        var summaries = new List<FixedDataSummary>();
        foreach (var (number, field) in typeof(FixedDataList).GetFields().Index())
        {
            if (field.GetValue(tables) is not Array rows)
                continue;
            var alone = new FixedDataList();
            field.SetValue(alone, rows);
            string hash = Convert.ToHexStringLower(SHA256.HashData(Wire.Format.Serialize(alone)));
            byHash.Add(hash, alone);
            summaries.Add(new FixedDataSummary { FixedDataTableId = number + 1, Hash = hash });
        }
        Summaries = [.. summaries];
        Version = BinaryPrimitives.ReadInt32LittleEndian(
            SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(byHash.Keys)))) & int.MaxValue;
    }

    public FixedDataList? Find(string? hash) => hash is not null && byHash.TryGetValue(hash, out var table) ? table : null;
}
