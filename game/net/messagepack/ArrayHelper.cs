namespace Vorneth.MessagePack;

static class ArrayHelper
{
    /// <summary>Doubles a buffer until it holds the length, keeping its content.</summary>
    public static void AdjustSize(ref byte[] buffer, int length)
    {
        if (buffer.Length >= length)
            return;
        long size = buffer.Length;
        while (size < length)
            size *= 2;
        Array.Resize(ref buffer, (int)Math.Min(size, Array.MaxLength));
    }
}
