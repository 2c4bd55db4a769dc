using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Where the processor draws, the driver prepares triangles faster than it draws them, and until then each takes half a
/// kilobyte. So before it goes on to the next portion, its thread waits until no more than two are left. The game itself
/// doesn't wait.
/// </summary>
sealed class Backlog
{
    readonly GL gl;

    /// <summary>One for each portion that may be under way, the next included. With one less, cores run out of work.</summary>
    readonly uint[] queries = new uint[3];
    int ended;

    public Backlog(GL gl)
    {
        this.gl = gl;
        gl.GenQueries(queries);
    }

    /// <summary>The oldest, which is the next one to be used again.</summary>
    uint Oldest => queries[ended % queries.Length];

    /// <summary>To be called before the portion is handed over.</summary>
    public void EndPortion()
    {
        gl.BeginQuery(QueryTarget.AnySamplesPassed, Oldest);
        gl.EndQuery(QueryTarget.AnySamplesPassed);
        ended++;
    }

    /// <summary>What depends on a query's result waits for it. This triangle is never drawn, since nothing was counted.</summary>
    public void Await()
    {
        if (ended < queries.Length)
            return;
        gl.BeginConditionalRender(Oldest, ConditionalRenderMode.Wait);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.EndConditionalRender();
    }
}
