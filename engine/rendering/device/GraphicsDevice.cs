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
    /// <summary>
    /// Without a graphics card one core prepares triangles and the others draw them, but only once they are handed over:
    /// after so many, so that all have work.
    /// </summary>
    const int Portion = 10_000;

    /// <summary>What drivers call themselves where the processor draws.</summary>
    static readonly string[] Processors = ["llvmpipe", "softpipe", "SwiftShader", "Microsoft Basic Render", "Apple Software Renderer"];

    readonly uint[] bound = new uint[16];
    readonly TextureStore textures;
    readonly DriverMemory memory;
    readonly HeldSigns? signs;
    readonly Backlog? backlog;
    uint program, vertexArray, imageBuffer, targetBuffer;
    int activeUnit = -1;
    DrawState? state;
    RenderTexture? target;
    bool targetKnown;
    long handedOver;

    /// <summary>Where in the target its buffers begin.</summary>
    Vector2 corner;

    public GraphicsDevice(Func<string, nint> find)
    {
        Gl = GL.GetApi(find);
        var version = Gl.GetStringS(StringName.Version) ?? "no version";
        Gl.GetInteger(GetPName.MajorVersion, out var major);
        Gl.GetInteger(GetPName.MinorVersion, out var minor);
        if (major < 3 || major == 3 && minor < 3)
            throw new WindowException($"OpenGL 3.3 is needed; this machine offers {version}");
        Description = $"{Gl.GetStringS(StringName.Renderer)}, OpenGL {version}";
        IsSoftware = Array.Exists(Processors, name => Description.Contains(name, StringComparison.OrdinalIgnoreCase));
        DrawsMany = major > 4 || major == 4 && minor >= 3;
        SharesMemory = Description.Contains(Processors[0]) && (major > 4 || major == 4 && minor >= 4);
        KeepsSizes = major > 4 || major == 4 && minor >= 2;
        ForgetsShaders = major > 4 || major == 4 && minor >= 1;
        Gl.GetInteger((GetPName)GLEnum.MaxSamples, out var samples);
        MostSamples = samples;
        memory = new DriverMemory(this);
        textures = new TextureStore(this, memory.OldPictures);
        signs = IsSoftware ? new HeldSigns(Gl) : null;
        backlog = IsSoftware ? new Backlog(Gl) : null;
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

    /// <summary>The processor draws, for want of a graphics card.</summary>
    public bool IsSoftware { get; }

    /// <summary>Whether one call can draw several meshes; from OpenGL 4.3 on.</summary>
    internal bool DrawsMany { get; }

    /// <summary>Whether drawing reads memory of the game as it is, and only until the picture is shown.</summary>
    internal bool SharesMemory { get; }

    /// <summary>Whether an image can get all its memory in one step; from OpenGL 4.2 on.</summary>
    internal bool KeepsSizes { get; }

    /// <summary>Grows when all that was drawn before has read its vertices.</summary>
    internal int Shown { get; private set; }

    /// <summary>Whether the driver can be told that no shader comes for a while; from OpenGL 4.1 on.</summary>
    internal bool ForgetsShaders { get; }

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
        memory.BeginPicture();
    }

    /// <summary>Makes a new shader.</summary>
    internal ShaderProgram Translate(Func<ShaderProgram> make) => memory.Translate(make);

    /// <summary>To be called before the first drawing with a shader.</summary>
    internal void ExpectTranslation() => memory.ExpectTranslation();

    /// <summary>Forgets what is set, after foreign calls.</summary>
    public void Reset()
    {
        Array.Fill(bound, uint.MaxValue);
        (program, vertexArray, activeUnit, state, targetKnown) = (uint.MaxValue, uint.MaxValue, -1, null, false);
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

    internal void TakeMeans(RenderTexture samples)
    {
        samples.IsMeansStale = false;
        // Whoever reads the picture may draw within a limit, which would hold for the copy too.
        var (goesOn, isLimited) = (targetKnown, Gl.IsEnabled(EnableCap.ScissorTest));
        SetClip(null);
        Blit(samples.FrameBuffer, samples.Sampled with { X = 0, Y = 0 }, samples.ColorBuffer, samples.Sampled);
        targetKnown = goesOn;
        ReturnToTarget();
        if (isLimited)
            Gl.Enable(EnableCap.ScissorTest);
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

    /// <summary>Draws into the colours of the present target alone, until it is set again; see <see cref="RenderTexture.IsLikeWindow"/>.</summary>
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
        if (area is not { } a)
        {
            Gl.Disable(EnableCap.ScissorTest);
            return;
        }
        Gl.Enable(EnableCap.ScissorTest);
        a = a.Moved(-corner);
        var (left, bottom) = ((int)MathF.Round(a.X), (int)MathF.Round(a.Y));
        Gl.Scissor(left, bottom, (uint)Math.Max(0, (int)MathF.Round(a.Right) - left), (uint)Math.Max(0, (int)MathF.Round(a.Top) - bottom));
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
        Gl.DrawElementsInstancedBaseVertex(PrimitiveType.Triangles, command.IndexCount, DrawElementsType.UnsignedShort, (void*)(command.FirstIndex * sizeof(ushort)), command.Instances, command.FirstVertex);
        Count(command.Triangles);
    }

    /// <summary>Draws some of the commands in the buffer that is bound for them. Needs <see cref="DrawsMany"/>.</summary>
    internal unsafe void Draw(ReadOnlySpan<DrawCommand> commands, int from, int to)
    {
        while (from < to)
        {
            var (first, triangles) = (from, 0L);
            while (from < to && (!IsSoftware || triangles < Portion))
                triangles += commands[from++].Triangles;
            Gl.MultiDrawElementsIndirect(PrimitiveType.Triangles, DrawElementsType.UnsignedShort, (void*)(first * sizeof(DrawCommand)), (uint)(from - first), 0);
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
        if (!IsSoftware || Triangles - handedOver < Portion)
            return;
        handedOver = Triangles;
        backlog!.EndPortion();
        HandOver();
        backlog.Await();
    }

    /// <summary>To be called where the driver may treat what is drawn next as another piece of work.</summary>
    internal void EndPiece() => signs?.Hold();

    /// <summary>Lets the drawing begin, if it hasn't yet.</summary>
    internal void HandOver()
    {
        EndPiece();
        Gl.Flush();
    }

    /// <summary>The window took its picture, for which it waits.</summary>
    internal void TellShown() => Shown++;

    /// <summary>Waits for all that is under way.</summary>
    internal void Finish()
    {
        Gl.Finish();
        Shown++;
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
        Blit(from.ReadBuffer, SizeOf(from), to?.FrameBuffer ?? 0, new Rect(0, 0, width, height), from.IsDepth ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit);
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
        Gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, from.Handle, 0);
        Blit(imageBuffer, SizeOf(from), to.FrameBuffer, SizeOf(to));
    }

    static Rect SizeOf(Texture texture) => new(0, 0, texture.Width, texture.Height);

    void Blit(uint source, Rect part, uint to, Rect place, ClearBufferMask what = ClearBufferMask.ColorBufferBit)
    {
        EndPiece();
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        targetKnown = false;
        var filter = part.Size == place.Size ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        Gl.BlitFramebuffer((int)part.X, (int)part.Y, (int)part.Right, (int)part.Top, (int)place.X, (int)place.Y, (int)place.Right, (int)place.Top, what, filter);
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

    /// <summary>The same as bare bytes, the lowest row first: four a pixel, or one in a mask. Either they arrive, or they are lost.</summary>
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
