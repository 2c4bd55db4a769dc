using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// How far the graphics side has come: it draws while the game goes on, and tells by signs (fences) when it is done with all
/// before them. Until then nobody may write where it still reads.
/// </summary>
sealed class DrawingProgress(GL gl)
{
    readonly Queue<nint> fences = new();

    /// <summary>The number of the stretch of drawing that is going on.</summary>
    public int Stretch { get; private set; }

    public bool IsDone(int stretch) => stretch < Stretch - fences.Count;

    /// <summary>To be called when the window has just taken its picture: drivers with a thread of their own answer at once then.</summary>
    public void EndStretch()
    {
        fences.Enqueue(gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None));
        Stretch++;
        while (fences.TryPeek(out var first) && gl.ClientWaitSync(first, default(SyncObjectMask), 0) != GLEnum.TimeoutExpired)
            gl.DeleteSync(fences.Dequeue());
    }

    /// <summary>Waits for all that is under way.</summary>
    public void Finish()
    {
        gl.Finish();
        Stretch++;
        while (fences.TryDequeue(out var fence))
            gl.DeleteSync(fence);
    }
}
