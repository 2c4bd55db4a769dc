using System.Numerics;

namespace Engine.UI;

/// <summary>Something that hides parts of what is drawn below its object, and keeps touches from them.</summary>
interface IClip
{
    /// <summary>Whether it holds for what lies below; holes in a single graphic don't.</summary>
    bool HoldsBelow { get; }

    /// <summary>The part of the world's plane outside of which nothing shows.</summary>
    Rect Area { get; }

    bool LetsThrough(Vector2 world);
}
