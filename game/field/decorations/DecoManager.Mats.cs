using Engine.Rendering;

namespace Mewkin2;

// What lies on the ground while the player rearranges things.
public sealed partial class DecoManager
{
    /// <summary>Mats lie above the lines between the cells, and marks above the mats.</summary>
    const int LineOrder = 0, GridBGSortingOrder = 1;

    // The mats below things.
    [field: Saved] public Sprite? DecoGridSpriteFix { get; set; }
    [field: Saved] public Sprite? DecoGridSpriteFree { get; set; }
    [field: Saved] public Sprite? DecoGridSpriteError { get; set; }
    [field: Saved] public Color GridDarkColor { get; set; } = new(0.6f, 0.6f, 0.6f);

    /// <summary>Of what would go into storage.</summary>
    [field: Saved] public Color OverrideColor { get; set; } = new(1f, 0.6f, 0.3f, 0.7f);

    [field: Saved] public Color GridLineColor { get; set; } = Color.White;
    [field: Saved] public float GridLineWidth { get; set; } = 0.05f;
    [field: Saved] public float GridBGOffsetY { get; set; } = 0.04f;

    /// <param name="order">Higher ones lie above.</param>
    public SpriteRenderer CreateGridSprite(string name, int order = GridBGSortingOrder)
    {
        var mat = new SceneObject(name, CachedTransform).Add<SpriteRenderer>();
        mat.SortingOrder = order;
        return mat;
    }

    /// <summary>Covers cells of a park with a mat.</summary>
    public void LayMat(SpriteRenderer mat, ParkControl park, Vector2Int start, Vector2Int size)
    {
        mat.Transform.Position = park.CachedTransform.TransformPoint(
            park.CalculatePosition(start, size) + new Vector3(0, GridBGOffsetY, 0));
        mat.Transform.Euler = new Vector3(90, park.CachedTransform.Euler.Y, 0);
        mat.Size = (Vector2)size * DecoGridControl.DefaultGridSize;
    }

    public void DrawLine(Transform parent, Vector3 from, Vector3 to)
    {
        var (line, above) = (new SceneObject("Line", parent).Add<LineRenderer>(), new Vector3(0, GridBGOffsetY / 2f, 0));
        line.Points = [from + above, to + above];
        line.Width = GridLineWidth;
        line.Color = GridLineColor;
        line.SortingOrder = LineOrder;
    }
}
