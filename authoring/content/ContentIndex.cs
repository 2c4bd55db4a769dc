using System.Text.Json;
using Engine;

namespace Authoring;

/// <summary>What the last build made: for the next build, and for the server that hands the packages out.</summary>
public sealed class ContentIndex
{
    public const string FileName = "index.json";

    /// <param name="Key">Changes whenever the content could come out differently.</param>
    /// <param name="Place">With the program, or on the content server.</param>
    /// <param name="Crc">The package's CRC-32.</param>
    /// <param name="Size">In bytes.</param>
    /// <param name="Uses">The packages it was made with, or links to.</param>
    public sealed record Entry(string Key, ContentPlace Place, uint Crc, long Size, string[] Uses);

    public SortedDictionary<string, Entry> Entries { get; init; } = new(StringComparer.Ordinal);

    public static ContentIndex Read(string folder)
    {
        try
        {
            return JsonSerializer.Deserialize<ContentIndex>(File.ReadAllText(Path.Combine(folder, FileName))) ?? new ContentIndex();
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            return new ContentIndex();
        }
    }

    public void Write(string folder) => AtomicFile.Write(Path.Combine(folder, FileName), JsonSerializer.SerializeToUtf8Bytes(this));
}
