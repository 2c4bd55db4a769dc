using Engine.Rendering;

public static class RenderTextureExtensions
{
    public static void Resize(this RenderTexture texture, Vector2 size) => texture.Resize((int)size.X, (int)size.Y);
}

public static class RendererExtensions
{
    /// <summary>There is a single sorting layer; among what it holds the order decides.</summary>
    public static void SetSortingLayer(this Renderer renderer, string layerName, int order) => renderer.SortingOrder = order;
}
