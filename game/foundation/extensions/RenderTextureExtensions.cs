/*
 * Hands the engine a texture size given as a vector and a sorting layer given by name.
 */
using Engine.Rendering;

public static class RenderTextureExtensions
{
    /// <summary>
    /// The casts drop fractions: 99.9 becomes 99.
    /// </summary>
    public static void Resize(this RenderTexture texture, Vector2 size) => texture.Resize((int)size.X, (int)size.Y);
}

public static class RendererExtensions
{
    public static void SetSortingLayer(this Renderer renderer, string layerName, int order)
        => (renderer.SortingLayer, renderer.SortingOrder) = (SortingLayers.Find(layerName), order);
}
