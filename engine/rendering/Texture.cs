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

    /// <summary>
    /// None if its content lies on the graphics side only. <see cref="PixelRows"/>
    /// looks through large ones without unpacking them.
    /// </summary>
    public byte[] Pixels => packed?.Unpack(Width * Height * 4) ?? pixels;

    /// <summary>Whether it is only painted over, with one byte a pixel: how much of it white covers.</summary>
    internal bool IsCoverage { get; init; }

    /// <summary>Only its patches are ever seen. What lies between them may be anything.</summary>
    internal bool IsPatchwork { get; init; }

    internal int PixelSize => IsCoverage ? 1 : 4;
    internal bool IsPacked => packed is not null;
    internal bool HasPixels => IsPacked || pixels.Length > 0;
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

    /// <summary>When the last one showed it.</summary>
    internal double LastPicture;

    /// <summary>
    /// 1 if it is halved on its way to the graphics side (without its first mip
    /// level), else 0; unknown before anybody shows it.
    /// </summary>
    internal int? Halvings;

    /// <summary>Drivers take the next smaller form from 1.4 on, and parts of a thing are nearer than its middle.</summary>
    const float Coarse = 1.7f;

    /// <summary>A large image that is shown small takes less memory in half its size. Whoever shows it largest decides.</summary>
    internal void Show(int halvings)
    {
        if (!IsPacked || Mipmaps || Halvings <= halvings)
            return;
        Halvings = halvings;
        GraphicsDevice.Current?.Forget(this);
    }

    /// <summary>
    /// Where it is worth it, a texture that is seen from afar alone does without its finest form (its first mip level), which
    /// drivers wouldn't show. Larger ones stay whole: they would come again too slowly.
    /// </summary>
    /// <param name="density">How many of its pixels fall on one of the picture, across or up.</param>
    internal void See(float density)
    {
        const int largest = 1 << 19;
        var halvings = density > Coarse ? 1 : 0;
        if (!IsPacked || Halvings <= halvings || Width * Height > largest
            || GraphicsDevice.Current is not { Way.HalvesFarImages: true } device)
            return;
        Halvings = halvings;
        device.Forget(this);
    }

    public void Changed() => Version++;

    /// <summary>
    /// What is still to be painted over it, on the graphics side only. That goes with its window, and is missing in
    /// <see cref="Pixels"/>.
    /// </summary>
    internal readonly List<Patch> Patches = [];

    /// <summary>They are painted, or nobody will see them.</summary>
    internal void DropPatches()
    {
        foreach (var patch in Patches)
            LentPixels.Return(patch.Pixels);
        Patches.Clear();
    }

    /// <summary>The same image in the form of a loaded one, for whoever keeps it long and shows it seldom.</summary>
    public Texture Packed()
        => new(Width, Height, packed ?? PackedPixels.Quickly(pixels)) { Name = Name, Filter = Filter, Wrap = Wrap, Mipmaps = Mipmaps };

    internal PackedPixels Pack() => packed ?? new PackedPixels(pixels);

    internal Stream? OpenPacked() => packed?.Open();

    /// <summary>All of a packed one, for whoever needs it for a moment only.</summary>
    internal UnpackedContent Unpack()
    {
        var all = new UnpackedContent(Width * Height * PixelSize);
        using var stream = packed!.Open();
        stream.ReadExactly(all.Bytes);
        return all;
    }

    protected override void OnDestroy()
    {
        GC.SuppressFinalize(this);
        DropPatches();
        GraphicsDevice.Current?.Forget(this);
    }

    ~Texture()
    {
        if (Handle != 0)
            DroppedAssets.Add(this);
    }
}

/// <summary>A part of an image, counted from its top left.</summary>
/// <param name="Pixels">From <see cref="LentPixels"/>; they go back once they are painted.</param>
readonly record struct Patch(int X, int Y, int Width, int Height, byte[] Pixels);
