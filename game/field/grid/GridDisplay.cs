/*
 * Keeps at most one living sprite for the cells of an object. Show and Follow choose how it looks
 * and leave the rest to Lay, which creates it, switches it on and places it. Hide only switches it
 * off, so the next Lay can use it again, while Dispose destroys it.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>The mat on the ground that shows which cells an object takes. It is made when it is needed.</summary>
sealed class GridDisplay(GridObjectEditParam place) : IDisposable
{
    SpriteRenderer? gridBgSprite;

    public void Show(bool isDark)
    {
        if (DecoManager.GetInstance() is not { } decos)
            return;
        Lay(place.Park, place.Point, decos.DecoGridSpriteFix);
        gridBgSprite?.Color = isDark ? decos.GridDarkColor : Color.White;
    }

    public void Follow(ParkControl park, Vector2Int start, bool isAvailable, bool isMoveStart)
    {
        // The start of a move outranks isAvailable: even blocked cells get the fixed sprite then.
        if (DecoManager.GetInstance() is { } decos)
            Lay(park, start, isMoveStart ? decos.DecoGridSpriteFix : isAvailable ? decos.DecoGridSpriteFree : decos.DecoGridSpriteError);
    }

    public void Hide()
    {
        if (gridBgSprite.IsAlive())
            gridBgSprite.Owner.SetActiveCheck(false);
    }

    void Lay(ParkControl park, Vector2Int start, Sprite? sprite)
    {
        if (!gridBgSprite.IsAlive())
            gridBgSprite = DecoManager.I.CreateGridSprite($"{place.GridObject.name}_Grid");
        gridBgSprite.Owner.SetActiveCheck(true);
        gridBgSprite.Sprite = sprite;
        // Size is read anew at each call, so after a quarter turn 2 by 1 cells become 1 by 2 here.
        DecoManager.I.LayMat(gridBgSprite, park, start, place.Size);
    }

    public void Dispose()
    {
        if (gridBgSprite.IsAlive())
            gridBgSprite.Owner.Destroy();
    }
}
