using Engine.Rendering;

namespace Mewkin2;

/// <summary>Marks what would go into storage if the player put something here.</summary>
sealed class OverrideGridControl
{
    /// <summary>Above the mats of the things themselves.</summary>
    const int Order = 2;

    readonly List<SpriteRenderer> marks = [];

    public void ShowOverrideGrid(IGridObject target, ParkControl park, Vector2Int start)
    {
        HideOverrideGrid();
        if (!SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite))
            return;
        var count = 0;
        foreach (var covered in DecoMoveControl.FindCovered(target, park, start))
        {
            if (count == marks.Count || !marks[count].IsAlive())
                marks.Insert(count, DecoManager.I.MakeMat("OverGrid", Order));
            var mark = marks[count++];
            (mark.Sprite, mark.Color, mark.AboveEverything) = (DecoManager.I.DecoGridSpriteFix, DecoManager.I.OverrideColor, true);
            mark.Owner.SetActiveCheck(true);
            DecoManager.I.LayMat(mark, covered.EditParam!.Park, covered.EditParam.Point, covered.EditParam.Size);
        }
    }

    public void HideOverrideGrid()
    {
        foreach (var mark in marks)
            if (mark.IsAlive())
                mark.Owner.SetActiveCheck(false);
    }
}
