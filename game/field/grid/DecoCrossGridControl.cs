namespace Mewkin2;

/// <summary>The corners of a park's squares, each two cells wide. Its lines show the player where things can go.</summary>
public sealed class DecoCrossGridControl : DecoGridControlBase
{
    public const float CrossGridSize = 1f;

    SceneObject? rootGridLine;

    /// <param name="disabled">Corners around which nothing can stand.</param>
    public DecoCrossGridControl(
        Transform transform, int height, int width, Vector3 start,
        ParkControl.DisableGrid? disabled) : base(transform, height, width, start, CrossGridSize)
        => SetUpUsable(disabled);

    /// <summary>What was marked for a park of another size doesn't count.</summary>
    void SetUpUsable(ParkControl.DisableGrid? disabled)
    {
        if (disabled is null || disabled.Height != Height || disabled.Width != Width)
            return;
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                this[x, y]!.IsPlacement = !disabled[y, x];
    }

    public bool IsActiveGridLine
    {
        get => rootGridLine.IsAlive() && rootGridLine.ActiveSelf;
        set
        {
            if (!rootGridLine.IsAlive())
            {
                if (!value || DecoManager.GetInstance() is not { } decos)
                    return;
                rootGridLine = new SceneObject("RootGridLine", CachedTransform);
                CreateGridLine(decos);
            }
            rootGridLine.SetActiveCheck(value);
        }
    }

    void CreateGridLine(DecoManager decos)
    {
        for (var y = 0; y < Height; y++)
            DrawRuns(decos, Width, x => this[x, y]!);
        for (var x = 0; x < Width; x++)
            DrawRuns(decos, Height, y => this[x, y]!);
    }

    /// <summary>A line for each stretch of neighbours around which things can stand.</summary>
    void DrawRuns(DecoManager decos, int count, Func<int, DecoGrid> at)
    {
        for (var (first, i) = (0, 0); i <= count; i++)
            if (i == count || !at(i).IsPlacement)
            {
                if (i - first > 1)
                    decos.DrawLine(rootGridLine!.Transform, at(first).LocalPos, at(i - 1).LocalPos);
                first = i + 1;
            }
    }
}
