/*
 * Keeps the characters in step with changes of the field. For a change of area, ResetAllMewkin
 * frees the Mewkins and takes them off their points, and RestartAllMewkin later gives them new
 * ones. MoveStop and ResumeMoveStop work as a pair through moveStopList. The rest moves idlers out
 * from under a placed object and passes edit and floor modes on to all characters.
 */
namespace Mewkin2;

// What happens to everybody when the field changes.
public sealed partial class CharaManager
{
    readonly List<CharaMoveControl> moveStopList = new(64);

    /// <summary>Before an area is left.</summary>
    /// <param name="isAll">Also those who are busy with the tutorial or the store.</param>
    public void ResetAllMewkin(bool isAll)
    {
        // Goes through a copy, so that somebody may drop out of the list while being reset.
        foreach (var mewkin in mewkins.ToArray())
        {
            if (!isAll && (mewkin.IsStateTutorial || mewkin.IsStateStore))
                continue;
            mewkin.ForceFree();
            // A visitor on its way out has that called off; only when there was no exit to cancel
            // is its entering cancelled.
            if (mewkin is NPCMewkin visitor && !visitor.CancelExit())
                visitor.CancelEntering();
            // Asked only now, since the steps above may have ended its stay.
            if (mewkin.IsGone)
                continue;
            mewkin.MoveControl.MoveStop(false);
            // Releases the point it held; with null there is nothing new to lock.
            mewkin.SetMovePoint(null, true);
        }
    }

    /// <summary>In the new area, whoever has no place of their own starts somewhere.</summary>
    public void RestartAllMewkin()
    {
        foreach (var mewkin in mewkins)
        {
            // Comes before the filter, so that tutorial states restart although their Mewkins keep
            // their places.
            mewkin.StateTutorial?.Restart();
            if (!mewkin.IsUpdate || mewkin.IsStateTutorial || mewkin.IsStateStore || mewkin is UniqueNPC { isFreeAction: false })
                continue;
            // Locked at once, so that the next Mewkin in the loop finds this point taken.
            mewkin.SetMovePoint(FieldManager.I.Path.GetRandomFreePoint(), true);
            mewkin.ApplyPositionByMovePoint();
            mewkin.ForceEndRandomAction();
            mewkin.StateFree?.StartOver(pause: 0f);
        }
    }

    public void MoveStop()
    {
        foreach (var chara in charas)
        {
            // Whoever was paused already is left off the list, so ResumeMoveStop wakes only those
            // that were stopped here. A second MoveStop adds nobody twice.
            if (chara.MoveControl.IsMovePause)
                continue;
            chara.MoveControl.MovePause();
            moveStopList.Add(chara.MoveControl);
        }
    }

    public void ResumeMoveStop()
    {
        foreach (var moveControl in moveStopList)
            moveControl.MoveResume();
        moveStopList.Clear();
    }

    /// <summary>Whoever idles where something was just put down hops aside.</summary>
    public void WarpMewkinOnGridObject(IGridObject gridObject)
    {
        var bounds = gridObject.GetFullBounds();
        foreach (var mewkin in mewkins)
        {
            if (!mewkin.IsFree || !bounds.Contains(mewkin.CachedTransform.Position))
                continue;
            // The nearest free point is reached by a hop; when there is none, WarpToFreePoint has
            // to find a place.
            var aside = FieldManager.I.Path.GetNearFreePoint(mewkin.CachedTransform.LocalPosition, false, null);
            mewkin.StateFree?.StartOver(pause: 0f);
            if (aside is null)
                mewkin.WarpToFreePoint();
            else
                mewkin.MoveControl.MoveByJump(aside, mewkin.DestroyToken).Forget();
        }
    }

    public void OnStartMultipleEditMode() => OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType.Remodeling);
    public void OnEndMultipleEditMode() => OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType.None);

    public void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type)
    {
        foreach (var chara in charas)
            chara.OnChangeMultipleEditModeType(type);
    }

    public void OnChangeFloorMode(bool isFloorMode)
    {
        foreach (var chara in charas)
            chara.OnChangeFloorMode(isFloorMode);
    }
}
