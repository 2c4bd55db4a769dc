using System.Numerics;
using Silk.NET.OpenGL;
using GlFormat = Silk.NET.OpenGL.PixelFormat;

namespace Engine.Rendering;

/// <summary>Brings textures to the graphics side, and pixels back from it.</summary>
sealed class TextureStore(GraphicsDevice device)
{
    sealed record PendingRead(uint Buffer, nint Fence, int Size, BytesArrived Arrived, Action? Lost);

    /// <summary>Large images go in strips of so many bytes, through the same memory.</summary>
    const int StripSize = 1 << 20;

    /// <summary>Images of so few pixels stay: the room that they take isn't worth unpacking them again and again.</summary>
    const int Small = 128 * 128;

    /// <summary>Those of so many bytes leave only when they take more than so many together.</summary>
    const int Handy = 1 << 19, MostHandy = 12 << 20;

    /// <summary>So many of them are looked after with each picture.</summary>
    const int Round = 4;

    /// <summary>Whoever can wait gets images of more pixels unpacked beside the game.</summary>
    const int Large = 1 << 20;

    readonly List<PendingRead> reads = [];
    readonly List<WeakReference<Texture>> passing = [];
    readonly PixelRows whole = new(), part = new();
    readonly SmallerImages smallerImages = new();
    byte[] rows = [];
    GpuBuffer? staging;
    int looked;
    (Texture Image, Task<UnpackedContent> Pixels)? unpacking;

    /// <summary>What the handy ones take: counted in this round so far, and in the last one.</summary>
    long counted, handy;

    GL Gl => device.Gl;

    public SampleRooms SampleRooms => field ??= new SampleRooms(device, this);

    public bool IsReading => reads.Count > 0;

    public void Prepare(Texture texture)
    {
        if (texture.Store != this)
            Adopt(texture);
        texture.LastPicture = Clock.UnscaledNow;
        if (texture.UploadedVersion == texture.Version && texture.Patches.Count == 0)
            return;
        if (texture.IsGone)
            throw new InvalidOperationException($"{texture} was destroyed and can't be drawn");
        if (texture is RenderTexture { Depths: { } depths })
            Prepare(depths);
        if (texture is RenderTexture { Second: { } second })
            Prepare(second);
        var isNew = texture.Handle == 0;
        if (isNew)
            texture.Handle = Gl.GenTexture();
        else
            device.EndPiece();
        if (isNew && (texture.IsPacked && texture.Width * texture.Height > Small || texture is RenderTexture { IsFleeting: true }))
            passing.Add(new WeakReference<Texture>(texture));
        device.BindForEdit(texture.Handle);
        if (texture is RenderTexture target)
            Allocate(target);
        else
            Upload(texture, isNew);
        texture.DropPatches();
        texture.UploadedVersion = texture.Version;
    }

    /// <summary>For whoever asks again with the next picture, as long as it isn't there.</summary>
    public bool TryPrepare(Texture texture)
    {
        if (texture.IsPacked && texture.Width * texture.Height > Large && (texture.Store != this || texture.Handle == 0))
        {
            if (unpacking?.Image != texture)
                unpacking = (texture, Task.Run(texture.Unpack));
            if (!unpacking.Value.Pixels.IsCompleted)
                return false;
        }
        Prepare(texture);
        return true;
    }

    UnpackedContent? TakeUnpacked(Texture texture)
    {
        if (unpacking is not { } ready || ready.Image != texture)
            return null;
        unpacking = null;
        return ready.Pixels.IsCompletedSuccessfully ? ready.Pixels.Result : null;
    }

    /// <summary>Looks after a few images a picture, so that no picture is late.</summary>
    public void LetRest()
    {
        for (var i = 0; i < Round && passing.Count > 0; i++)
            LetNextRest();
        SampleRooms.LetRest();
    }

    void LetNextRest()
    {
        if (++looked >= passing.Count)
            (looked, handy, counted) = (0, counted, 0);
        if (passing[looked].TryGetTarget(out var texture) && texture.Handle != 0)
        {
            var isHandy = texture.IsPacked && RoomOf(texture) <= Handy;
            counted += isHandy ? RoomOf(texture) : 0;
            if (!Clock.IsLongAgo(texture.LastPicture, device.Way.ImagesRest) || isHandy && handy <= MostHandy)
                return;
            device.Forget(texture);
            // Whoever sees it next may be farther away.
            if (texture.Mipmaps)
                texture.Halvings = null;
        }
        passing[looked] = passing[^1];
        passing.RemoveAt(passing.Count - 1);
    }

    /// <summary>What is still shown is unpacked again for the next picture.</summary>
    public void LetAllRest()
    {
        foreach (var reference in passing)
            if (reference.TryGetTarget(out var texture) && texture.IsPacked)
                device.Forget(texture);
        passing.RemoveAll(static reference => !reference.TryGetTarget(out var texture) || texture.IsPacked);
        unpacking = null;
    }

    /// <summary>What an earlier window's device knew of it went with that device.</summary>
    void Adopt(Texture texture)
    {
        (texture.Store, texture.Handle, texture.UploadedVersion) = (this, 0, 0);
        if (texture is RenderTexture target)
        {
            target.FrameBuffer = 0;
            target.DepthHandle = 0;
            target.SamplesHandle = 0;
            target.ColorBuffer = 0;
        }
    }

    void Upload(Texture texture, bool isNew)
    {
        var halvings = texture.Halvings ??= 0;
        var (width, height) = (Math.Max(1, texture.Width >> halvings), Math.Max(1, texture.Height >> halvings));
        var levels = texture.Mipmaps ? 1 + BitOperations.Log2((uint)Math.Max(width, height)) : 1;
        if (isNew)
        {
            SetSampling(texture);
            TakeRoom(texture.IsCoverage ? InternalFormat.R8 : InternalFormat.Rgba8, FormatOf(texture), width, height, levels);
            if (texture.IsCoverage)
                Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, [
                    (int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.Red,
                ]);
        }
        // By way of a buffer: the driver fetches the pixels when it comes to it, and the game goes on.
        if (!DriverFaults.ScramblesStagedImages)
            staging ??= new GpuBuffer(device, BufferTargetARB.PixelUnpackBuffer);
        if (texture.UploadedVersion != texture.Version && !texture.IsPatchwork)
            WriteWhole(texture, width, height, device.Way.MakesSmallerImages ? levels : 1);
        foreach (var patch in texture.Patches)
            Write(texture, part.Begin(patch.Pixels), patch.X, patch.Y, patch.Width, patch.Y + patch.Height);
        Gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, 0);
        if (texture.Mipmaps && !device.Way.MakesSmallerImages)
            Gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>Without pixels yet. Drivers that work in a thread of their own clear the memory there, and the game goes on.</summary>
    unsafe void TakeRoom(InternalFormat kept, GlFormat given, int width, int height, int levels)
    {
        if (device.KeepsSizes)
        {
            Gl.TexStorage2D(TextureTarget.Texture2D, (uint)levels, (SizedInternalFormat)kept, (uint)width, (uint)height);
            return;
        }
        for (var level = 0; level < levels; level++)
            Gl.TexImage2D(
                TextureTarget.Texture2D, level, kept, (uint)Math.Max(1, width >> level), (uint)Math.Max(1, height >> level), 0,
                given, PixelType.UnsignedByte, null);
    }

    static GlFormat FormatOf(Texture texture) => texture.IsCoverage ? GlFormat.Red : GlFormat.Rgba;

    void WriteWhole(Texture texture, int width, int height, int levels)
    {
        using var smaller = levels > 1 ? smallerImages.Begin(width, height) : null;
        using var unpacked = TakeUnpacked(texture);
        using var pixels = whole.Begin(texture, unpacked);
        (pixels.IsHalved, pixels.Smaller) = (texture.Halvings > 0, smaller);
        Write(texture, pixels, 0, 0, width, height);
        for (var level = 1; level < levels; level++, smaller!.Halve())
            Write(texture, part.Begin(smaller!.Pixels), 0, 0, smaller.Width, smaller.Height, level);
    }

    void Write(Texture texture, PixelRows pixels, int x, int from, int width, int to, int level = 0)
    {
        var strip = Math.Max(1, StripSize / (width * texture.PixelSize));
        for (var first = from; first < to; first += strip)
            WriteStrip(texture, pixels, x, first, width, Math.Min(first + strip, to), level);
    }

    /// <summary>The first row of an image is on top, the first one here at the bottom, as in render textures.</summary>
    unsafe void WriteStrip(Texture texture, PixelRows pixels, int x, int from, int width, int to, int level)
    {
        var length = width * texture.PixelSize;
        var size = (to - from) * length;
        if (rows.Length < size)
            rows = new byte[size];
        for (var row = to - 1; row >= from; row--)
            pixels.Read(rows.AsSpan((row - from) * length, length));
        staging?.Upload<byte>(rows.AsSpan(0, size), often: true);
        fixed (byte* first = rows)
            Gl.TexSubImage2D(
                TextureTarget.Texture2D, level, x, Math.Max(1, texture.Height >> texture.Halvings!.Value + level) - to, (uint)width,
                (uint)(to - from), FormatOf(texture), PixelType.UnsignedByte, staging is null ? first : null);
    }

    void SetSampling(Texture texture)
    {
        var smooth = texture.Filter == TextureFilter.Smooth;
        var magnify = smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest;
        var shrink = texture.Mipmaps ? TextureMinFilter.LinearMipmapNearest : smooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest;
        var wrap = texture.Wrap == TextureWrap.Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        Set(TextureParameterName.TextureMagFilter, (int)magnify);
        Set(TextureParameterName.TextureMinFilter, (int)shrink);
        Set(TextureParameterName.TextureWrapS, (int)wrap);
        Set(TextureParameterName.TextureWrapT, (int)wrap);
    }

    void Set(TextureParameterName name, int value) => Gl.TexParameter(TextureTarget.Texture2D, name, value);

    unsafe void Allocate(RenderTexture target)
    {
        SetSampling(target);
        SampleRooms.Forget(target);
        var (inner, outer, type) = target.Format switch
        {
            PixelFormat.Mask => (InternalFormat.R8, GlFormat.Red, PixelType.UnsignedByte),
            PixelFormat.Depth or PixelFormat.Distance => (
                InternalFormat.DepthComponent16, GlFormat.DepthComponent, PixelType.UnsignedShort),
            PixelFormat.HighRange => (InternalFormat.Rgba16f, GlFormat.Rgba, PixelType.HalfFloat),
            _ when target.IsLikeWindow && device.Way.OrdersLikeWindow => (InternalFormat.Rgba, GlFormat.Bgra, PixelType.UnsignedByte),
            _ => (InternalFormat.Rgba8, GlFormat.Rgba, PixelType.UnsignedByte),
        };
        Gl.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)target.Width, (uint)target.Height, 0, outer, type, null);
        if (target.Format == PixelFormat.Depth)
        {
            Set(TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
            Set(TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
            Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, [1f, 1f, 1f, 1f]);
            Set(TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToBorder);
            Set(TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToBorder);
        }
        if (target.FrameBuffer == 0)
            target.FrameBuffer = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);
        Attach(target);
        var status = Gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        device.ReturnToTarget();
        if (status != GLEnum.FramebufferComplete)
            throw new WindowException(
                $"{target} ({target.Width} × {target.Height}, {target.Format}) can't be drawn into: {status}");
    }

    void Attach(RenderTexture target)
    {
        var place = target.IsDepth ? FramebufferAttachment.DepthAttachment : FramebufferAttachment.ColorAttachment0;
        if (target.Samples > 1 || target is { IsLikeWindow: true, HasDepth: true })
            AddColorBuffer(target);
        if (target.Samples > 1)
            AddBuffer(ref target.SamplesHandle, target, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        else
            Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, target.Handle, 0);
        if (target.IsDepth)
        {
            Gl.DrawBuffer(DrawBufferMode.None);
            Gl.ReadBuffer(ReadBufferMode.None);
        }
        if (target.Depths is { } depths)
            Gl.FramebufferTexture2D(
                FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, depths.Handle, 0);
        if (target.Second is { } second)
        {
            Gl.FramebufferTexture2D(
                FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment1, TextureTarget.Texture2D, second.Handle, 0);
            Gl.DrawBuffers([DrawBufferMode.ColorAttachment0, DrawBufferMode.ColorAttachment1]);
        }
        if (target.HasDepth)
            AddBuffer(ref target.DepthHandle, target, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
    }

    /// <summary>The texture gets a buffer of its own.</summary>
    void AddColorBuffer(RenderTexture target)
    {
        if (target.ColorBuffer == 0)
            target.ColorBuffer = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.ColorBuffer);
        Gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, target.Handle, 0);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.FrameBuffer);
    }

    void AddBuffer(ref uint handle, RenderTexture target, InternalFormat format, FramebufferAttachment place)
    {
        if (handle == 0)
            handle = Gl.GenRenderbuffer();
        // Samples get their room when somebody draws.
        var (width, height) = target.Samples > 1 ? (1, 1) : (target.Width, target.Height);
        SizeBuffer(handle, target, format, width, height);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, handle);
    }

    public void SizeSamples(RenderTexture target, int width, int height)
    {
        SizeBuffer(target.SamplesHandle, target, InternalFormat.Rgba8, width, height);
        if (target.HasDepth)
            SizeBuffer(target.DepthHandle, target, InternalFormat.Depth24Stencil8, width, height);
    }

    void SizeBuffer(uint handle, RenderTexture target, InternalFormat format, int width, int height)
    {
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, handle);
        Gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer, target.Samples > 1 ? (uint)Math.Min(target.Samples, device.MostSamples) : 0, format,
            (uint)width, (uint)height);
    }

    public void Delete(Texture texture)
    {
        if (texture.Store != this)
            return;
        if (texture.Handle != 0)
            Gl.DeleteTexture(texture.Handle);
        texture.Handle = 0;
        texture.UploadedVersion = 0;
        if (texture is not RenderTexture target || target.FrameBuffer == 0)
            return;
        SampleRooms.Forget(target);
        // Names that are 0 are passed over.
        Gl.DeleteFramebuffers([target.FrameBuffer, target.ColorBuffer]);
        Gl.DeleteRenderbuffers([target.DepthHandle, target.SamplesHandle]);
        target.FrameBuffer = 0;
        target.DepthHandle = 0;
        target.SamplesHandle = 0;
        target.ColorBuffer = 0;
    }

    static long RoomOf(Texture texture)
        => (long)texture.Width * texture.Height * texture.PixelSize >> 2 * texture.Halvings.GetValueOrDefault();

    public unsafe Texture Read(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        fixed (byte* first = pixels)
            Gl.ReadPixels(0, 0, (uint)width, (uint)height, GlFormat.Rgba, PixelType.UnsignedByte, first);
        return TopRowFirst(pixels, width, height);
    }

    public unsafe void ReadLater(RenderTexture from, BytesArrived arrived, Action? lost)
    {
        var (format, bytes) = from.Format == PixelFormat.Mask ? (GlFormat.Red, 1) : (GlFormat.Rgba, 4);
        var size = from.Width * from.Height * bytes;
        var buffer = Gl.GenBuffer();
        Gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        Gl.BufferData(BufferTargetARB.PixelPackBuffer, (nuint)size, null, BufferUsageARB.StreamRead);
        Gl.ReadPixels(0, 0, (uint)from.Width, (uint)from.Height, format, PixelType.UnsignedByte, null);
        Gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        reads.Add(
            new PendingRead(buffer, Gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None), size, arrived, lost));
    }

    /// <summary>In the order in which they were asked for.</summary>
    public void FinishReads()
    {
        while (reads.Count > 0 && Gl.ClientWaitSync(reads[0].Fence, SyncObjectMask.Bit, 0) is var state and not GLEnum.TimeoutExpired)
        {
            var read = reads[0];
            reads.RemoveAt(0);
            Finish(read, isLost: state == GLEnum.WaitFailed);
        }
    }

    unsafe void Finish(PendingRead read, bool isLost)
    {
        Gl.DeleteSync(read.Fence);
        Gl.BindBuffer(BufferTargetARB.PixelPackBuffer, read.Buffer);
        var first = isLost ? null : Gl.MapBufferRange(BufferTargetARB.PixelPackBuffer, 0, (nuint)read.Size, MapBufferAccessMask.ReadBit);
        Gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        try
        {
            if (first is null)
                read.Lost?.Invoke();
            else
                read.Arrived(new ReadOnlySpan<byte>(first, read.Size));
        }
        catch (Exception error)
        {
            Faults.Report($"a picture that was read back: {error}");
        }
        // Its mapping ends with it.
        Gl.DeleteBuffer(read.Buffer);
    }

    public static Texture TopRowFirst(byte[] pixels, int width, int height)
    {
        var row = new byte[width * 4];
        for (var y = 0; y < height / 2; y++)
        {
            var upper = pixels.AsSpan(y * row.Length, row.Length);
            var lower = pixels.AsSpan((height - 1 - y) * row.Length, row.Length);
            upper.CopyTo(row);
            lower.CopyTo(upper);
            row.CopyTo(lower);
        }
        return new Texture(width, height, pixels);
    }
}
