using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Takes what was read back; the bytes are gone after the call.</summary>
public delegate void BytesArrived(ReadOnlySpan<byte> bytes);

/// <summary>
/// The graphics side: draw calls with their state, targets and textures. Remembers what is set, so that setting the
/// same again costs nothing. Left as it is between frames; whoever calls <see cref="Gl"/> directly ends with <see cref="Reset"/>.
/// </summary>
public sealed class GraphicsDevice : IDisposable
{
    readonly uint[] bound = new uint[16];
    readonly TextureStore textures;
    readonly HeldSigns? signs;
    uint program, vertexArray, imageBuffer, targetBuffer;
    int activeUnit = -1;
    DrawState? state;
    RenderTexture? target;
    bool targetKnown, isClipped;
    long handedOver;

    /// <summary>Where in the target its buffers begin.</summary>
    Vector2 corner;

    /// <param name="find">Finds the functions of OpenGL.</param>
    /// <param name="way">How to draw; by default as it suits the driver.</param>
    public GraphicsDevice(Func<string, nint> find, DrawingWay? way = null)
    {
        Gl = GL.GetApi(find);
        var version = Gl.GetStringS(StringName.Version) ?? "no version";
        Gl.GetInteger(GetPName.MajorVersion, out var major);
        Gl.GetInteger(GetPName.MinorVersion, out var minor);
        if (major < 3 || major == 3 && minor < 3)
            throw new WindowException($"OpenGL 3.3 is needed; this machine offers {version}");
        Description = $"{Gl.GetStringS(StringName.Renderer)}, OpenGL {version}";
        Way = way ?? DrawingWay.For(Description);
        DrawsMany = major > 4 || major == 4 && minor >= 3;
        SharesMemory = major > 4 || major == 4 && minor >= 4;
        KeepsSizes = major > 4 || major == 4 && minor >= 2;
        Gl.GetInteger((GetPName)GLEnum.MaxSamples, out var samples);
        MostSamples = samples;
        textures = new TextureStore(this);
        Progress = new DrawingProgress(Gl);
        signs = DriverFaults.FreesSignsTooSoon(Description) ? new HeldSigns(Gl) : null;
        Current = this;
        Reset();
        Opened?.Invoke();
    }

    /// <summary>Drawing that works without a graphics card may look at each pixel just once.</summary>
    internal int MostSamples { get; }

    /// <summary>The device of the open window; null in programs without one.</summary>
    public static GraphicsDevice? Current { get; private set; }

    /// <summary>Another window is there; what was painted for an earlier one is gone.</summary>
    internal static event Action? Opened;

    /// <summary>What is shown next may have little in common with what was.</summary>
    internal static event Action? ImagesRested;

    public GL Gl { get; }
    public string Description { get; }

    public DrawingWay Way { get; }

    /// <summary>Whether one call can draw several meshes; from OpenGL 4.3 on.</summary>
    internal bool DrawsMany { get; }

    /// <summary>Whether drawing can read what the game writes into memory that both share; from OpenGL 4.4 on.</summary>
    internal bool SharesMemory { get; }

    /// <summary>Whether an image can get all its memory in one step; from OpenGL 4.2 on.</summary>
    internal bool KeepsSizes { get; }

    internal DrawingProgress Progress { get; }

    /// <summary>The number of the one that is drawn.</summary>
    internal int Picture { get; private set; }

    /// <summary>Counted since <see cref="BeginFrame"/>.</summary>
    public int DrawCalls { get; private set; }
    public long Triangles { get; private set; }

    public void BeginFrame()
    {
        Picture++;
        DroppedAssets.Free();
        MeshBuffers.Tidy();
        UnseenMeshes.LetLeave();
        (DrawCalls, Triangles, handedOver) = (0, 0, 0);
        textures.FinishReads();
        textures.LetRest();
    }

    /// <summary>Forgets what is set, after foreign calls.</summary>
    public void Reset()
    {
        Array.Fill(bound, uint.MaxValue);
        program = uint.MaxValue;
        vertexArray = uint.MaxValue;
        activeUnit = -1;
        state = null;
        targetKnown = false;
        Gl.Disable(EnableCap.ScissorTest);
        isClipped = false;
        Gl.FrontFace(FrontFaceDirection.CW);
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        Gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
    }

    internal void UseProgram(uint handle)
    {
        if (program != handle)
            Gl.UseProgram(program = handle);
    }

    internal void BindVertexArray(uint handle)
    {
        if (vertexArray != handle)
            Gl.BindVertexArray(vertexArray = handle);
    }

    /// <summary>Brings a texture there before anybody sees it, while there is time.</summary>
    internal void Expect(Texture texture) => textures.Prepare(texture);

    /// <inheritdoc cref="TextureStore.TryPrepare"/>
    internal bool TryExpect(Texture texture) => textures.TryPrepare(texture);

    /// <summary>Puts a texture on a unit, uploading what has changed in it.</summary>
    public void Bind(int unit, Texture texture)
    {
        textures.Prepare(texture);
        if (texture is RenderTexture { IsMeansStale: true } samples)
            TakeMeans(samples);
        if (texture is RenderTexture && bound[unit] != texture.Handle)
            EndPiece();
        BindHandle(unit, texture.Handle);
    }

    /// <summary>Makes one colour of each pixel's samples (resolve).</summary>
    internal void TakeMeans(RenderTexture samples)
    {
        samples.IsMeansStale = false;
        // Whoever reads the picture may draw within a limit, which would hold for the copy too.
        var (goesOn, wasClipped) = (targetKnown, isClipped);
        Clip(false);
        Blit(samples.FrameBuffer, samples.Sampled with { X = 0, Y = 0 }, samples.ColorBuffer, samples.Sampled);
        targetKnown = goesOn;
        ReturnToTarget();
        Clip(wasClipped);
    }

    internal void BindHandle(int unit, uint handle, TextureTarget kind = TextureTarget.Texture2D)
    {
        if (bound[unit] == handle)
            return;
        Activate(unit);
        Gl.BindTexture(kind, bound[unit] = handle);
    }

    void Activate(int unit)
    {
        if (activeUnit != unit)
            Gl.ActiveTexture(TextureUnit.Texture0 + (activeUnit = unit));
    }

    /// <summary>Binds for an upload, on the last unit, which shaders leave alone.</summary>
    internal void BindForEdit(uint handle)
    {
        Activate(bound.Length - 1);
        Gl.BindTexture(TextureTarget.Texture2D, bound[^1] = handle);
    }

    /// <summary>Makes a buffer of shared shader values readable in all programs that tied a block to the slot.</summary>
    public void BindValues(uint slot, GpuBuffer values) => Gl.BindBufferBase(BufferTargetARB.UniformBuffer, slot, values.Handle);

    /// <summary>Loaded images and meshes leave the graphics side at once, for moments after which others are shown.</summary>
    internal void LetImagesRest()
    {
        textures.LetAllRest();
        MeshBuffers.LetRest();
        ImagesRested?.Invoke();
    }

    internal void Forget(Texture texture)
    {
        if (texture.Store == textures)
            ForgetHandle(texture.Handle);
        if (texture == target)
            targetKnown = false;
        textures.Delete(texture);
    }

    /// <summary>Another texture may get its number.</summary>
    internal void ForgetHandle(uint handle) => bound.AsSpan().Replace(handle, uint.MaxValue);

    public void Apply(in DrawState wanted)
    {
        if (state == wanted)
            return;
        StateChanges.Apply(Gl, state, wanted);
        state = wanted;
    }

    /// <summary>Draws into this texture from now on, or into the window (null, with the window's size).</summary>
    public void SetTarget(RenderTexture? into, int windowWidth = 0, int windowHeight = 0)
    {
        if (into is not null)
            textures.Prepare(into);
        var buffer = into?.FrameBuffer ?? 0;
        if (!targetKnown || targetBuffer != buffer)
        {
            EndPiece();
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        }
        (target, targetBuffer, targetKnown) = (into, buffer, true);
        corner = default;
        if (into is { Samples: > 1 })
        {
            textures.SampleRooms.Use(into);
            into.IsMeansStale = true;
            corner = into.Sampled.Min;
        }
        Gl.Viewport(-(int)corner.X, -(int)corner.Y, (uint)(into?.Width ?? windowWidth), (uint)(into?.Height ?? windowHeight));
        SetClip(null);
    }

    /// <summary>
    /// Draws into the colours of the present target alone, until it is set again;
    /// see <see cref="RenderTexture.IsLikeWindow"/>.
    /// </summary>
    internal void LeaveDepthAside()
    {
        if (target is not { IsLikeWindow: true, HasDepth: true })
            return;
        EndPiece();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, targetBuffer = target.ColorBuffer);
    }

    /// <summary>To be called by whoever binds another frame buffer in passing.</summary>
    internal void ReturnToTarget()
    {
        if (targetKnown)
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, targetBuffer);
    }

    /// <summary>Only pixels within the rectangle are drawn; null lifts the limit.</summary>
    public void SetClip(Rect? area)
    {
        Clip(area is not null);
        if (area is not { } a)
            return;
        a = a.Moved(-corner);
        var (left, bottom) = ((int)MathF.Round(a.X), (int)MathF.Round(a.Y));
        Gl.Scissor(left, bottom, (uint)Math.Max(0, (int)MathF.Round(a.Right) - left), (uint)Math.Max(0, (int)MathF.Round(a.Top) - bottom));
    }

    void Clip(bool on)
    {
        if (isClipped == on)
            return;
        isClipped = on;
        if (on)
            Gl.Enable(EnableCap.ScissorTest);
        else
            Gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Clears the target's colour (unless null), depth and stencil.</summary>
    public void Clear(Color? color, bool depth = true)
    {
        Apply(DrawState.Opaque);
        var mask = depth ? ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit : 0;
        if (depth)
            Gl.StencilMask(255);
        if (color is { } c)
        {
            Gl.ClearColor(c.R, c.G, c.B, c.A);
            mask |= ClearBufferMask.ColorBufferBit;
        }
        Gl.Clear(mask);
        signs?.Expect();
        EndPiece();
    }

    /// <summary>What is drawn next within the rectangle lies behind something.</summary>
    public void Hide(Rect area)
    {
        if (area.IsEmpty)
            return;
        Apply(DrawState.Opaque);
        SetClip(area);
        Gl.ClearDepth(0d);
        Gl.Clear(ClearBufferMask.DepthBufferBit);
        Gl.ClearDepth(1d);
        SetClip(null);
    }

    /// <param name="firstIndex">Where the triangles begin in the index buffer.</param>
    /// <param name="count">How many indices to draw.</param>
    public unsafe void DrawIndexed(int firstIndex, int count)
    {
        Gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(firstIndex * sizeof(int)));
        Count(count / 3);
    }

    /// <summary>Draws from the inputs of instances as they are pointed at.</summary>
    internal unsafe void Draw(in DrawCommand command)
    {
        Gl.DrawElementsInstancedBaseVertex(
            PrimitiveType.Triangles, command.IndexCount, DrawElementsType.UnsignedShort,
            (void*)(command.FirstIndex * sizeof(ushort)), command.Instances, command.FirstVertex);
        Count(command.Triangles);
    }

    /// <summary>Draws some of the commands in the buffer that is bound for them. Needs <see cref="DrawsMany"/>.</summary>
    internal unsafe void Draw(ReadOnlySpan<DrawCommand> commands, int from, int to)
    {
        while (from < to)
        {
            var (first, triangles) = (from, 0L);
            while (from < to && triangles < Way.Portion)
                triangles += commands[from++].Triangles;
            Gl.MultiDrawElementsIndirect(
                PrimitiveType.Triangles, DrawElementsType.UnsignedShort, (void*)(first * sizeof(DrawCommand)),
                (uint)(from - first), 0);
            Count(triangles);
        }
    }

    public void Draw(int firstVertex, int count)
    {
        Gl.DrawArrays(PrimitiveType.Triangles, firstVertex, (uint)count);
        Count(count / 3);
    }

    void Count(long triangles)
    {
        DrawCalls++;
        Triangles += triangles;
        signs?.Expect();
        if (Triangles - handedOver < Way.Portion)
            return;
        handedOver = Triangles;
        HandOver();
    }

    /// <summary>To be called where the driver may treat what is drawn next as another piece of work.</summary>
    internal void EndPiece() => signs?.Hold();

    /// <summary>Lets the drawing begin, if it hasn't yet.</summary>
    internal void HandOver()
    {
        EndPiece();
        Gl.Flush();
    }

    /// <summary>Copies a picture into another one, or into the window (null), scaled to its size.</summary>
    public void Copy(RenderTexture from, RenderTexture? to, int width, int height)
    {
        SetClip(null);
        textures.Prepare(from);
        if (to is not null)
            textures.Prepare(to);
        if (from.IsMeansStale)
            TakeMeans(from);
        Blit(
            from.ReadBuffer, SizeOf(from), to?.FrameBuffer ?? 0, new Rect(0, 0, width, height),
            from.IsDepth ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Copies an image into a picture, scaled to its size.</summary>
    public void Copy(Texture from, RenderTexture to)
    {
        SetClip(null);
        from.Show(halvings: 0);
        textures.Prepare(from);
        textures.Prepare(to);
        if (imageBuffer == 0)
            imageBuffer = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, imageBuffer);
        Gl.FramebufferTexture2D(
            FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, from.Handle, 0);
        // Nothing can be scaled into samples, and whoever reads the picture looks at their means.
        Blit(imageBuffer, SizeOf(from), to.ReadBuffer, SizeOf(to));
        to.IsMeansStale = false;
    }

    static Rect SizeOf(Texture texture) => new(0, 0, texture.Width, texture.Height);

    void Blit(uint source, Rect part, uint to, Rect place, ClearBufferMask what = ClearBufferMask.ColorBufferBit)
    {
        EndPiece();
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        targetKnown = false;
        var filter = part.Size == place.Size ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        Gl.BlitFramebuffer(
            (int)part.X, (int)part.Y, (int)part.Right, (int)part.Top, (int)place.X, (int)place.Y, (int)place.Right,
            (int)place.Top, what, filter);
    }

    /// <summary>The pixels of a render texture, or of the window (null), at once; waits for the drawing to end.</summary>
    public Texture Read(RenderTexture? from, int width, int height)
    {
        BeginRead(from, width, height);
        return textures.Read(width, height);
    }

    /// <summary>The pixels as soon as they are there, some frames later; nothing waits for them. A card may lose them.</summary>
    public void ReadLater(RenderTexture from, Action<Texture> arrived, Action? lost = null)
    {
        var (width, height) = (from.Width, from.Height);
        ReadBytesLater(from, bytes => arrived(TextureStore.TopRowFirst(bytes.ToArray(), width, height)), lost);
    }

    /// <summary>
    /// The same as bare bytes, the lowest row first: four a pixel, or one in a mask. Either they arrive, or they are lost.
    /// </summary>
    public void ReadBytesLater(RenderTexture from, BytesArrived arrived, Action? lost = null)
    {
        BeginRead(from, from.Width, from.Height);
        textures.ReadLater(from, arrived, lost);
    }

    /// <summary>Pixels are on their way back; they arrive when a later picture begins.</summary>
    internal bool IsReading => textures.IsReading;

    void BeginRead(RenderTexture? from, int width, int height)
    {
        EndPiece();
        if (from is not { Samples: > 1 })
        {
            SetTarget(from, width, height);
            return;
        }
        if (from.IsMeansStale)
            TakeMeans(from);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, from.ColorBuffer);
        targetKnown = false;
    }

    public void Dispose()
    {
        if (Current == this)
            Current = null;
        Gl.Dispose();
    }
}
