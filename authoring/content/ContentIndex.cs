using System.Text.Json;
using System.Text.Json.Serialization;

namespace Authoring;

/// <summary>What the last build made, for the next one.</summary>
public sealed class ContentIndex
{
    public const string FileName = "index.json";

    /// <param name="Recipe">Changes with the code, the values and the checks that go into it.</param>
    /// <param name="Place">With the program, or on the content server.</param>
    /// <param name="Version">Stands for the package's bytes.</param>
    /// <param name="Crc">The package's CRC-32.</param>
    /// <param name="Size">In bytes.</param>
    /// <param name="Uses">The packages it was made with, and marks of what they were like.</param>
    /// <param name="Rules">What was checked, see <see cref="ContentRules"/>.</param>
    /// <param name="Needs">The packages it links to, without which it can't be read.</param>
    public sealed record Entry(
        string Recipe, ContentPlace Place, string Version, uint Crc, long Size, Dictionary<string, string> Uses, string[] Rules,
        string[] Needs)
    {
        /// <summary>What clients are told of before it is made. It keeps this version, so that nobody fetches it twice.</summary>
        public static Entry Promise(ContentPlace place, string version) => new("", place, version, 0, 0, [], [], []);

        [JsonIgnore]
        public bool IsPromise => Recipe == "";
    }

    DateTime written;

    /// <summary>The program that made all of it; empty when something went wrong.</summary>
    public string Program { get; set; } = "";

    /// <summary>Whether the manifest tells all that is known. The one of a first part is kept while somebody may play with it.</summary>
    public bool IsReleased { get; set; } = true;

    public SortedDictionary<string, Entry> Entries { get; init; } = new(StringComparer.Ordinal);

    [JsonIgnore]
    public bool IsWhole => Entries.Count > 0 && !Entries.Values.Any(static entry => entry.IsPromise);

    /// <summary>What a program with other entries left says nothing.</summary>
    static readonly JsonSerializerOptions Strict = new() { RespectRequiredConstructorParameters = true };

    public static ContentIndex Read(string folder)
    {
        try
        {
            var file = Path.Combine(folder, FileName);
            var index = JsonSerializer.Deserialize<ContentIndex>(File.ReadAllText(file), Strict) ?? new ContentIndex();
            index.written = File.GetLastWriteTimeUtc(file);
            return index;
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            return new ContentIndex();
        }
    }

    /// <summary>Whether a package is there as this index tells of it. A newer one was left by a build that didn't get to its end.</summary>
    public bool Knows(string package) => File.Exists(package) && File.GetLastWriteTimeUtc(package) <= written;

    public void Write(string folder) => AtomicFile.Write(Path.Combine(folder, FileName), JsonSerializer.SerializeToUtf8Bytes(this));
}
