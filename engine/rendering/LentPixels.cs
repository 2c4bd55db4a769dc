using System.Buffers;

namespace Engine.Rendering;

/// <summary>Memory for a piece of an image that somebody works on for a moment.</summary>
static class LentPixels
{
    /// <summary>More bytes than these are seldom needed, and whoever lends them would keep them.</summary>
    const int MostLent = 1 << 20;

    /// <returns>At least so many bytes, with anything in them.</returns>
    public static byte[] Take(int size) => size > MostLent ? GC.AllocateUninitializedArray<byte>(size) : ArrayPool<byte>.Shared.Rent(size);

    public static void Return(byte[] pixels)
    {
        if (pixels.Length <= MostLent)
            ArrayPool<byte>.Shared.Return(pixels);
    }
}
