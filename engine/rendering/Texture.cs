namespace Engine.Rendering;

public enum TextureFilter { Smooth, Sharp }

public enum TextureWrap { Clamp, Repeat }

/// <summary>
/// An image of four bytes a pixel (R, G, B, A; straight alpha; first row on top), uploaded when <see cref="Version"/>
/// has grown. Texture coordinates begin at the bottom left, whatever the order of the rows. What comes from a package
/// stays packed in memory, and can't be edited.
/// </summary>
[SavedBy(typeof(TextureCodec))]
public class Texture : Asset
{
    readonly PackedPixels? packed;
    byte[] pixels;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"{pixels.Length} bytes are no image of {width} × {height}");
        (Width, Height, this.pixels) = (width, height, pixels ?? []);
    }

    internal Texture(int width, int height, PackedPixels packed) : this(width, height) => this.packed = packed;

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>None if its content lies on the graphics side only. <see cref="PixelRows"/> looks through large ones without unpacking them.</summary>
    public byte[] Pixels => packed?.Unpack(Width * Height * 4) ?? pixels;

    internal bool HasPixels => packed is not null || pixels.Length > 0;
    public TextureFilter Filter { get; set; }
    public TextureWrap Wrap { get; set; }
    public bool Mipmaps { get; set; }
    public int Version { get; private set; } = 1;

    /// <summary>Four white pixels, for shaders that get no texture.</summary>
    public static Texture White { get; } = new(2, 2, [.. Enumerable.Repeat((byte)255, 16)]) { Name = "White" };

    static int lastUid;
    internal int Uid { get; } = Interlocked.Increment(ref lastUid);
    internal TextureStore? Store;
    internal uint Handle;
    internal int UploadedVersion;

    public void Changed() => Changed(0, Height);

    /// <summary>Only these rows differ, counted from the top; what was not uploaded yet adds up.</summary>
    public void Changed(int firstRow, int rows)
    {
        ChangedRows = ChangedRows.Count == 0
            ? (firstRow, rows)
            : (Math.Min(firstRow, ChangedRows.First), Math.Max(firstRow + rows, ChangedRows.First + ChangedRows.Count) - Math.Min(firstRow, ChangedRows.First));
        Version++;
    }

    /// <summary>The rows to upload; whoever uploads them resets it.</summary>
    public (int First, int Count) ChangedRows { get; internal set; }

    /// <summary>For a destroyed one that somebody may still refer to for long.</summary>
    internal void DropPixels() => pixels = [];

    internal PackedPixels Pack() => packed ?? new PackedPixels(pixels);

    internal Stream? OpenPacked() => packed?.Open();

    protected override void OnDestroy()
    {
        GC.SuppressFinalize(this);
        GraphicsDevice.Current?.Forget(this);
    }

    ~Texture()
    {
        if (Handle != 0)
            DroppedAssets.Add(this);
    }
}
