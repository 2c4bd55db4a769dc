/*
 * Lets a sideways drag move the pages by at most one from the current page, then has ChangePage
 * finish the turn or slide back.
 */
using Engine.UI;

namespace Mewkin2;

// A finger turns the pages as well.
public sealed partial class UIHelpMenu : IBeginDrag, IDrag, IEndDrag
{
    bool isSwiping;

    public void OnBeginDrag(PointerEvent e) => isSwiping = !e.LeaveToButton(Owner) && pages.Length > 1 && !isMoving;

    public void OnDrag(PointerEvent e)
    {
        if (isSwiping)
            Place(Math.Clamp(offset - e.Delta.X / Canvas.ScaleAt(Transform) / Step, currentPageIndex - 1f, currentPageIndex + 1f));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!isSwiping)
            return;
        isSwiping = false;
        var way = offset - currentPageIndex;
        // With swipeRaito at 0.25, a drag from page 2 to 2.3 gives 0.3 and turns one page on; 2.2
        // gives 0 and returns.
        var turn = Math.Abs(way) >= swipeRaito ? Math.Sign(way) : 0;
        if (turn != 0 && Exists(currentPageIndex + turn))
            SoundEffects.Play(SE_ID.UI_ApplyClick);
        else
        {
            if (Math.Abs(way) > 0.01f)
                SoundEffects.Play(SE_ID.UI_Error);
            turn = 0;
        }
        ChangePage(turn);
    }
}
