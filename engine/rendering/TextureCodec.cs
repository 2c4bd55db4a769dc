namespace Engine.Rendering;

sealed class TextureCodec : AssetCodec<Texture>
{
    const int LargestSide = 16384;

    public override void Write(Texture asset, AssetWriter writer)
    {
        if (asset.Pixels.Length == 0)
            throw new InvalidOperationException("its pixels are no longer in memory");
        writer.Write(asset.Width);
        writer.Write(asset.Height);
        writer.Write(asset.Filter);
        writer.Write(asset.Wrap);
        writer.Write(asset.Mipmaps);
        writer.WriteArray(asset.Pixels);
    }

    public override Texture Read(AssetReader reader)
    {
        var (width, height) = (reader.Read<int>(), reader.Read<int>());
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide)
            throw new InvalidDataException($"no texture is {width} × {height} pixels large");
        var (filter, wrap, mipmaps) = (reader.Read<TextureFilter>(), reader.Read<TextureWrap>(), reader.Read<bool>());
        return new Texture(width, height, reader.ReadArray<byte>()) { Filter = filter, Wrap = wrap, Mipmaps = mipmaps };
    }
}
