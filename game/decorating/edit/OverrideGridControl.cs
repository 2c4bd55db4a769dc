using Engine.Rendering;

namespace Mewkin2;

/// <summary>Marks what would go into storage if the player put something here.</summary>
sealed class OverrideGridControl
{
    /// <summary>Above the mats of the things themselves.</summary>
    const int Order = 2;

    readonly List<SpriteRenderer> gridSpriteList = [];

    public void ShowOverrideGrid(IGridObject target, ParkControl park, Vector2Int start)
    {
        HideOverrideGrid();
        if (!SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite))
            return;
        var count = 0;
        foreach (var covered in DecoMoveControl.FindCovered(target, park, start))
        {
            var mark = GetOrCreateGridSprite(count++);
            (mark.Sprite, mark.Color, mark.AboveEverything) = (DecoManager.I.DecoGridSpriteFix, DecoManager.I.OverrideColor, true);
            mark.Owner.SetActiveCheck(true);
            DecoManager.I.LayMat(mark, covered.EditParam!.Park, covered.EditParam.Point, covered.EditParam.Size);
        }
    }

    SpriteRenderer GetOrCreateGridSprite(int index)
    {
        if (index == gridSpriteList.Count || !gridSpriteList[index].IsAlive())
            gridSpriteList.Insert(index, DecoManager.I.CreateGridSprite("OverGrid", Order));
        return gridSpriteList[index];
    }

    public void HideOverrideGrid()
    {
        foreach (var mark in gridSpriteList)
            if (mark.IsAlive())
                mark.Owner.SetActiveCheck(false);
    }
}
