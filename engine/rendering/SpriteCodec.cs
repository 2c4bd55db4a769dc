/*
 * Stores a sprite as its texture and then four values, which Read must take back in the order in
 * which Write puts them.
 */
using System.Numerics;

namespace Engine.Rendering;

sealed class SpriteCodec : AssetCodec<Sprite>
{
    public override void Write(Sprite asset, AssetWriter writer)
    {
        writer.WriteAsset(asset.Texture);
        writer.Write(asset.Area);
        writer.Write(asset.Border);
        writer.Write(asset.Pivot);
        writer.Write(asset.PixelsPerUnit);
    }

    public override Sprite Read(AssetReader reader)
    {
        var texture = reader.ReadAsset<Texture>() ?? throw new InvalidDataException("a sprite has no texture");
        // The constructor's argument is evaluated first, then the initializers from top to bottom,
        // so moving a line here changes what is read.
        return new Sprite(texture, reader.Read<Rect>())
        {
            Border = reader.Read<Vector4>(),
            Pivot = reader.Read<Vector2>(),
            PixelsPerUnit = reader.Read<float>(),
        };
    }
}
