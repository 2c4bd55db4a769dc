using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// For <see cref="DriverFaults.FreesSignsTooSoon"/>. The driver's threads tell through a sign in memory (a fence) that a piece
/// of drawing is finished. The driver frees the sign as soon as it has read it, while the last of the threads may still have to
/// write there, into whatever has come to that place by then. A query that counts in the piece holds its sign too. So it stays
/// until nobody can touch it any more.
/// </summary>
sealed class HeldSigns
{
    /// <summary>The driver has up to 64 pieces under way. With twice as many after it, one is over for all threads.</summary>
    const int Kept = 160;

    readonly GL gl;
    readonly uint[] queries = new uint[Kept];
    int last;
    bool isDue;

    public HeldSigns(GL gl)
    {
        this.gl = gl;
        gl.GenQueries(queries);
    }

    /// <summary>Something is drawn.</summary>
    public void Expect() => isDue = true;

    /// <summary>The driver may be about to end a piece.</summary>
    public void Hold()
    {
        if (!isDue)
            return;
        isDue = false;
        last = (last + 1) % Kept;
        gl.BeginQuery(QueryTarget.PrimitivesGenerated, queries[last]);
        gl.EndQuery(QueryTarget.PrimitivesGenerated);
    }
}
