using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Without a graphics card, pictures that wait to be drawn have several places, and each place holds on to the images of
/// its last one, also to those that were deleted since. Most places are seldom needed: only a queue of empty pictures
/// behind a slow one takes them all.
/// </summary>
sealed class OldPictures(GraphicsDevice device)
{
    /// <summary>Deleted images of so many bytes are worth the few milliseconds that it takes to get rid of them.</summary>
    const int MostDeleted = 12 << 20;

    /// <summary>More pictures than ever wait to be drawn, and well below the 64 at which the driver stops queueing for good.</summary>
    const int MostWaiting = 40;

    /// <summary>On a busy machine the slow picture may be over too soon. The next one is twice as slow.</summary>
    const int MostAttempts = 5;

    /// <summary>Some milliseconds.</summary>
    const int SlowRounds = 3000;

    const string Everywhere = "void main() { gl_Position = vec4(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1, 0, 1); }";

    /// <summary>It keeps just one core busy, so that the others are free to make the queue.</summary>
    const string Slowly = """
        uniform int Rounds;
        out float result;
        void main() { result = gl_FragCoord.x; for (int i = 0; i < Rounds; i++) result = fract(sin(result) * 7.0); }
        """;

    readonly RenderTexture target = new(16, 16, PixelFormat.Mask, depth: false) { Name = "In the queue" };
    ShaderProgram? slow;
    VertexArray? noVertices;
    long deleted;
    int failures;

    /// <summary>An image of this size was deleted, which doesn't mean that it is gone.</summary>
    public void CountDeleted(long bytes) => deleted += bytes;

    /// <summary>Between two pictures.</summary>
    public void Drop()
    {
        if (deleted > MostDeleted && device.IsSoftware && (QueueUp() || ++failures == MostAttempts))
            (deleted, failures) = (0, 0);
    }

    /// <returns>Whether the slow picture lasted until all others waited.</returns>
    bool QueueUp()
    {
        var gl = device.Gl;
        if (slow is null)
            (slow, noVertices) = (new ShaderProgram(device, "Slow", Everywhere, Slowly), new VertexArray(device));
        device.SetTarget(target);
        device.Apply(DrawState.Opaque with { Cull = Cull.None });
        noVertices!.Use();
        slow.Set(slow.Find("Rounds"), SlowRounds << failures);
        device.Draw(0, 3);
        device.HandOver();
        var head = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        for (var i = 0; i < MostWaiting; i++)
        {
            device.Clear(new Color(i / (float)MostWaiting, 0f, 0f), depth: false);
            device.HandOver();
        }
        var hasLasted = gl.ClientWaitSync(head, 0u, 0) == GLEnum.TimeoutExpired;
        gl.DeleteSync(head);
        return hasLasted;
    }
}
