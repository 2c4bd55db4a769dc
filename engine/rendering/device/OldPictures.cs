using System.Diagnostics;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Without a graphics card, pictures that wait to be drawn have several places, and each place holds on to the images of
/// its last one, also to those that were deleted since. Most places are seldom needed: only a queue of empty pictures
/// behind one that waits for a sign takes them all.
/// </summary>
sealed class OldPictures(GraphicsDevice device)
{
    /// <summary>Deleted images of so many bytes are worth the few milliseconds that it takes to get rid of them.</summary>
    const int MostDeleted = 12 << 20;

    /// <summary>More pictures than ever wait to be drawn, and well below the 64 at which the driver stops queueing for good.</summary>
    const int MostWaiting = 40;

    const string Everywhere = "void main() { gl_Position = vec4(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1, 0, 1); }";

    /// <summary>
    /// It keeps just one core busy, so that the others are free to make the queue. Should the sign never come, all pixels
    /// together wait for a second or two.
    /// </summary>
    const string UntilSign = """
        #extension GL_ARB_shader_storage_buffer_object : require
        buffer Sign { uint isGiven; };
        out float result;
        void main() { int rounds = 0; while (atomicOr(isGiven, 0u) == 0u && rounds < 50000) rounds++; result = float(rounds); }
        """;

    /// <summary>With a single core, or when told to do without threads, the driver draws at once: nothing waits, and it has just one place.</summary>
    static readonly bool isQueueing = CountCores() > 1 && Environment.GetEnvironmentVariable("LP_NUM_THREADS") != "0";

    /// <summary>As large as what one core draws at a time.</summary>
    readonly RenderTexture target = new(64, 64, PixelFormat.Mask, depth: false) { Name = "In the queue" };
    ShaderProgram? waiting;
    VertexArray? noVertices;
    GpuBuffer? sign;
    long deleted;

    /// <summary>An image of this size was deleted, which doesn't mean that it is gone.</summary>
    public void CountDeleted(long bytes) => deleted += bytes;

    /// <summary>Between two pictures.</summary>
    public void Drop()
    {
        if (deleted <= MostDeleted || !device.IsSoftware || !device.DrawsMany || !isQueueing)
            return;
        deleted = 0;
        QueueUp();
    }

    /// <summary>Those that the driver counts: the runtime's number also follows a limit of time, which leaves all of them.</summary>
    static int CountCores()
    {
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsWindows())
            return Environment.ProcessorCount;
        using var program = Process.GetCurrentProcess();
        return BitOperations.PopCount((ulong)program.ProcessorAffinity);
    }

    void QueueUp()
    {
        var gl = device.Gl;
        waiting ??= new ShaderProgram(device, "Queue", Everywhere, UntilSign);
        noVertices ??= new VertexArray(device);
        sign ??= new GpuBuffer(device, BufferTargetARB.ShaderStorageBuffer);
        sign.Upload<uint>([0]);
        gl.BindBufferBase(BufferTargetARB.ShaderStorageBuffer, 0, sign.Handle);
        // Those that are still under way would make the queue too long.
        gl.Finish();
        device.SetTarget(target);
        device.Apply(DrawState.Opaque with { Cull = Cull.None });
        noVertices.Use();
        waiting.Use();
        device.Draw(0, 3);
        device.HandOver();
        for (var i = 0; i < MostWaiting; i++)
        {
            device.Clear(new Color(i / (float)MostWaiting, 0f, 0f), depth: false);
            device.HandOver();
        }
        GiveSign();
    }

    /// <summary>Into the memory that the shader reads, without waiting for it.</summary>
    unsafe void GiveSign()
    {
        var gl = device.Gl;
        gl.BindBuffer(BufferTargetARB.ShaderStorageBuffer, sign!.Handle);
        var isGiven = (uint*)gl.MapBufferRange(BufferTargetARB.ShaderStorageBuffer, 0, sizeof(uint), MapBufferAccessMask.WriteBit | MapBufferAccessMask.UnsynchronizedBit);
        if (isGiven is not null)
            *isGiven = 1;
        gl.UnmapBuffer(BufferTargetARB.ShaderStorageBuffer);
    }
}
