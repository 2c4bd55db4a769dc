using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What an asset is read from, or a large image. It is much memory for a moment, so it comes from the system and goes back
/// there; the runtime would keep it for minutes.
/// </summary>
sealed unsafe class UnpackedContent(int length) : IDisposable
{
    byte* first = (byte*)NativeMemory.Alloc((nuint)length);

    ~UnpackedContent() => NativeMemory.Free(first);

    public int Length { get; private set; } = length;

    public Span<byte> Bytes => new(first, Length);

    public Stream Open() => new UnmanagedMemoryStream(first, Length);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        NativeMemory.Free(first);
        first = null;
        Length = 0;
    }
}
