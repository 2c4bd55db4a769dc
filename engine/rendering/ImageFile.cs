/*
 * Reads and writes image files through SkiaSharp. Load and SavePng deal with paths and leave the
 * work to Decode and EncodePng, while both JPEG methods go through PackJpeg. Pixels are pinned and
 * handed to Skia without a copy, so each call has to finish inside its fixed block.
 */
using SkiaSharp;

namespace Engine.Rendering;

/// <summary>Textures from and to image files.</summary>
public static class ImageFile
{
    /// <summary>How hard a PNG is packed, from 1 to 9.</summary>
    const int UsualEffort = 6;

    public static Texture Load(string path) => Decode(File.ReadAllBytes(path), path);

    public static unsafe Texture Decode(ReadOnlySpan<byte> data, string name)
    {
        using var codec = SKCodec.Create(new MemoryStream(data.ToArray()))
            ?? throw new InvalidDataException($"{name} is no image that can be read");
        // Whatever the file holds is converted to four bytes a pixel with colours not multiplied
        // by alpha, the same form that EncodePng declares. A picture of 2 by 3 takes 24 bytes.
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        fixed (byte* first = pixels)
            if (codec.GetPixels(info, (nint)first) != SKCodecResult.Success)
                throw new InvalidDataException($"{name} is a damaged or cut-off image");
        return new Texture(info.Width, info.Height, pixels) { Name = name };
    }

    public static unsafe void SavePng(Texture texture, string path, int effort = UsualEffort)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        // Encoding ends before the file is opened, so a failure there leaves an existing file as
        // it was.
        File.WriteAllBytes(path, EncodePng(texture, effort));
    }

    /// <param name="picture">Its transparency is lost.</param>
    /// <param name="quality">Up to 100.</param>
    public static byte[] EncodeJpeg(Texture picture, int quality)
    {
        using var data = PackJpeg(picture.Pixels, picture.Width, picture.Height, quality);
        return data.ToArray();
    }

    /// <param name="pixels">A byte for each.</param>
    /// <param name="width">Of a row.</param>
    /// <param name="height">The number of rows.</param>
    /// <param name="quality">Up to 100.</param>
    public static byte[] EncodeGreyJpeg(ReadOnlySpan<byte> pixels, int width, int height, int quality)
    {
        using var data = PackJpeg(pixels, width, height, quality, SKColorType.Gray8);
        return data.ToArray();
    }

    /// <summary>
    /// The pixels must fill width * height * 4 bytes, or width * height for Gray8, with no padding
    /// between rows. The caller owns the result and has to dispose of it.
    /// </summary>
    internal static unsafe SKData PackJpeg(
        ReadOnlySpan<byte> pixels, int width, int height, int quality, SKColorType kind = SKColorType.Rgba8888)
    {
        fixed (byte* first = pixels)
        {
            using var pixmap = new SKPixmap(new SKImageInfo(width, height, kind, SKAlphaType.Opaque), (nint)first);
            return pixmap.Encode(new SKJpegEncoderOptions(quality)) ?? throw new InvalidOperationException("the picture can't be packed");
        }
    }

    public static unsafe byte[] EncodePng(Texture texture, int effort = UsualEffort)
    {
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (byte* first = texture.Pixels)
        {
            using var pixmap = new SKPixmap(info, (nint)first);
            // Sub stores each byte as its difference from the pixel to the left. PNG loses
            // nothing, so effort changes only time and size.
            using var data = pixmap.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, effort));
            return data?.ToArray() ?? throw new InvalidOperationException($"{texture} holds no pixels to save");
        }
    }
}
