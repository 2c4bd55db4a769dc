using System.Text;

namespace Vorneth.FileDownload;

/// <summary>Where a version of a file lies in the cache, and how it is recognised there.</summary>
public abstract class CachingStrategy
{
    public static Func<CachingStrategy> Default { get; } = static () => new DefaultCachingStrategy();
    public static Func<CachingStrategy> EmbeddedVersionToName { get; } = static () => new EmbeddedVersionToNameCachingStrategy();
    public static Func<CachingStrategy> EmbeddedVersionToBody { get; } = static () => new EmbeddedVersionToBodyCachingStrategy();

    protected FileDownloader m_Downloader { get; private set; } = null!;

    internal void SetDownloader(FileDownloader downloader) => m_Downloader = downloader;

    /// <summary>Bytes that stand before the file's own.</summary>
    public virtual int HeaderSize => 0;

    public abstract string GetFullPath(string relativeFilePath, string version);

    /// <summary>Finds all versions, and maybe others.</summary>
    public abstract string GetFileNamePattern(string relativeFilePath);

    /// <summary>Whether a file that the pattern found is a version of this one.</summary>
    public virtual bool CheckFileName(string relativeFilePath, string fileName) => true;

    public virtual bool CheckExists(string fullPath, string version) => File.Exists(fullPath);

    protected virtual void WriteHeader(Stream writer, string version) { }

    public void WriteFile(string path, string version, byte[] bytes)
    {
        var unfinished = path + "___tmp";
        using (var writer = File.Create(unfinished))
        {
            WriteHeader(writer, version);
            writer.Write(bytes);
        }
        AtomicFile.Move(unfinished, path);
    }
}

/// <summary>Takes whatever is there, whatever its version.</summary>
public class DefaultCachingStrategy : CachingStrategy
{
    public override string GetFullPath(string relativeFilePath, string version) => m_Downloader.GetFullFilePath(relativeFilePath);
    public override string GetFileNamePattern(string relativeFilePath) => Path.GetFileName(relativeFilePath);
}

/// <summary>Names the file after its version.</summary>
public sealed class EmbeddedVersionToNameCachingStrategy : CachingStrategy
{
    public override string GetFullPath(string relativeFilePath, string version)
        => m_Downloader.GetFullFilePathWithVersion(relativeFilePath, version);
    public override string GetFileNamePattern(string relativeFilePath) => Path.GetFileName(relativeFilePath) + ".*";

    public override bool CheckFileName(string relativeFilePath, string fileName)
        => fileName.StartsWith(Path.GetFileName(relativeFilePath) + ".", StringComparison.Ordinal);
}

/// <summary>Writes the version before the file's own bytes. Only versions of exactly 32 bytes are ever recognised.</summary>
public sealed class EmbeddedVersionToBodyCachingStrategy : DefaultCachingStrategy
{
    const int Hash128ByteLength = 32;

    public override int HeaderSize => Hash128ByteLength;

    public override bool CheckExists(string fullPath, string version)
    {
        if (!File.Exists(fullPath))
            return false;
        Span<byte> header = stackalloc byte[Hash128ByteLength];
        using var file = File.OpenRead(fullPath);
        var length = file.ReadAtLeast(header, header.Length, throwOnEndOfStream: false);
        return Encoding.UTF8.GetString(header[..length]) == version;
    }

    protected override void WriteHeader(Stream writer, string version)
    {
        var header = Encoding.UTF8.GetBytes(version);
        Array.Resize(ref header, Hash128ByteLength);
        writer.Write(header);
    }
}
