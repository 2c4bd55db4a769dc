using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Something that stands among the images of a canvas without being one: a live model, particles. It is drawn in the
/// order of the tree, so it tells the canvas when it comes or goes (<see cref="Canvas.MarkOrder"/>), and leaves drawing
/// to it as long as <see cref="Canvas.Above"/> finds one.
/// </summary>
public interface ICanvasDrawable
{
    /// <summary>What it covers in the world, so that images beside it still share their draw calls.</summary>
    Rect Area { get; }

    void Draw(in CanvasPass pass);
}

/// <summary>
/// How to draw at one place of a canvas. The scissor is set to <see cref="Clip"/>
/// already. Depth is fresh; whoever writes to it clears it again.
/// </summary>
/// <param name="Device">What to draw with.</param>
/// <param name="View">From the world to the camera.</param>
/// <param name="Projection">From the camera to the picture.</param>
/// <param name="Clip">The visible part of the world's plane.</param>
/// <param name="Alpha">What the groups above leave of its opacity.</param>
public readonly record struct CanvasPass(GraphicsDevice Device, Matrix4x4 View, Matrix4x4 Projection, Rect Clip, float Alpha);
