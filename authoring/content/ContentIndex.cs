using System.Text.Json;
using Engine;

namespace Authoring;

/// <summary>What the last build made, for the next one.</summary>
public sealed class ContentIndex
{
    public const string FileName = "index.json";

    /// <param name="Key">Changes whenever the content could come out differently.</param>
    /// <param name="Place">With the program, or on the content server.</param>
    /// <param name="Version">Stands for the package's bytes.</param>
    /// <param name="Crc">The package's CRC-32.</param>
    /// <param name="Size">In bytes.</param>
    /// <param name="Uses">The packages it was made with.</param>
    /// <param name="Rules">What was checked, see <see cref="ContentRules"/>.</param>
    /// <param name="Needs">The packages it links to, without which it can't be read.</param>
    public sealed record Entry(string Key, ContentPlace Place, string Version, uint Crc, long Size, string[] Uses, string[] Rules, string[] Needs);

    /// <summary>The program that made all of it; empty when something went wrong.</summary>
    public string Program { get; set; } = "";

    public SortedDictionary<string, Entry> Entries { get; init; } = new(StringComparer.Ordinal);

    /// <summary>What a program with other entries left says nothing.</summary>
    static readonly JsonSerializerOptions Strict = new() { RespectRequiredConstructorParameters = true };

    public static ContentIndex Read(string folder)
    {
        try
        {
            return JsonSerializer.Deserialize<ContentIndex>(File.ReadAllText(Path.Combine(folder, FileName)), Strict) ?? new ContentIndex();
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            return new ContentIndex();
        }
    }

    public void Write(string folder) => AtomicFile.Write(Path.Combine(folder, FileName), JsonSerializer.SerializeToUtf8Bytes(this));
}
