/*
 * Stores a texture as its size, its sampling settings and its compressed pixels, in the same order
 * both ways; pixels that are packed already are written as they are.
 */
namespace Engine.Rendering;

sealed class TextureCodec : AssetCodec<Texture>
{
    const int LargestSide = 16384;

    public override void Write(Texture asset, AssetWriter writer)
    {
        if (!asset.HasPixels)
            throw new InvalidOperationException("its pixels are not in memory");
        writer.Write(asset.Width);
        writer.Write(asset.Height);
        writer.Write(asset.Filter);
        writer.Write(asset.Wrap);
        writer.Write(asset.Mipmaps);
        asset.Pack().Write(writer);
    }

    public override Texture Read(AssetReader reader)
    {
        var (width, height) = (reader.Read<int>(), reader.Read<int>());
        // Checked before the sizes are multiplied: even at the limit, 16384 × 16384 × 4 is 2^30
        // bytes, which still fits an int.
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide)
            throw new InvalidDataException($"no texture is {width} × {height} pixels large");
        var (filter, wrap, mipmaps) = (reader.Read<TextureFilter>(), reader.Read<TextureWrap>(), reader.Read<bool>());
        return new Texture(
            width, height, PackedPixels.Read(reader, width * height * 4)) { Filter = filter, Wrap = wrap, Mipmaps = mipmaps };
    }
}
