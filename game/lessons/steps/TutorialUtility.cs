namespace Mewkin2;

/// <summary>Where things on the field lie on the screen, and what lies on the field.</summary>
public static class TutorialUtility
{
    /// <summary>Seconds in which the island comes back.</summary>
    const float Unveiling = 1;

    /// <summary>Nothing lies over the island, and the player holds nothing.</summary>
    public static bool CanVisibleInGameArrow
        => GameManager.IsValid && GameManager.I.IsInGameScene && GameUI.IsValid && GameUI.I.Stacker.IsEmpty
            && ServiceLocator<IGameHud>.Instance is not { IsMenuOpen: true }
        && !IsHolding;

    /// <summary>The player has taken something up, and the buttons around it have to be free.</summary>
    public static bool IsHolding => GameUI.IsValid && GameUI.I.editButtons.OrNull() is { HasTargettingObj: true };

    /// <summary>A step may end behind a curtain that was to stay closed until then.</summary>
    public static void LiftCurtain()
    {
        if (!CommonUI.IsValid || CommonUI.I.Fade is not { IsFadeLock: true } curtain)
            return;
        curtain.IsFadeLock = false;
        curtain.FadeIn(null, Unveiling);
    }

    public static IWasteland? FindWasteland(ParkControl park, Vector2Int cell) => park.Grid.Get(cell)?.UseDeco as IWasteland;

    /// <summary>The first one on that cell of any park.</summary>
    public static IWasteland? FindWasteland(Vector2Int cell)
        => FieldManager.Here?.GetParkAll().Select(park => FindWasteland(park, cell)).FirstOrDefault(
            static wasteland => wasteland is not null);

    /// <summary>The eight corners of a box.</summary>
    public static Vector3[] GetVertices(Bounds bounds)
    {
        var (min, max, size) = (bounds.Center - bounds.Size / 2, bounds.Center + bounds.Size / 2, bounds.Size);
        Vector3 x = new(size.X, 0, 0), y = new(0, size.Y, 0), z = new(0, 0, size.Z);
        return [min, min + x, min + y, min + z, max - x, max - y, max - z, max];
    }

    /// <summary>What surrounds the points on the screen, in pixels.</summary>
    public static Rect CalcRect(Vector3[] vertices)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in vertices)
        {
            var seen = CameraManager.I.Main.OnScreen(vertex);
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }
        return Rect.FromMinMax(min, max);
    }

    /// <summary>The same place in units of the overlay, which differ from pixels in almost every window.</summary>
    public static Rect ToOverlay(Rect screen)
    {
        var canvas = CommonUI.I.Canvas;
        return Rect.FromMinMax(canvas.ScreenToLocalPosition(screen.Min), canvas.ScreenToLocalPosition(screen.Max));
    }
}
