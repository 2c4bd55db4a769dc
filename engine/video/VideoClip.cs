namespace Engine.Video;

/// <summary>A video from a package. Players unpack it piece by piece.</summary>
[SavedBy(typeof(VideoClipCodec))]
public sealed class VideoClip : Asset
{
    readonly byte[] content;

    /// <param name="content">What a <see cref="VideoWriter"/> wrote.</param>
    public VideoClip(byte[] content, string name = "video")
    {
        (this.content, Name) = (content, name);
        using var reader = Open();
        (Width, Height, Length) = (reader.Width, reader.Height, reader.Length);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    internal VideoReader Open() => new(new MemoryStream(content, writable: false), Name);

    sealed class VideoClipCodec : AssetCodec<VideoClip>
    {
        public override void Write(VideoClip asset, AssetWriter writer) => writer.WriteArray(asset.content);
        public override VideoClip Read(AssetReader reader) => new(reader.ReadArray<byte>());
    }
}
