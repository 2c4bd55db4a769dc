using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// What the player can do in the dressing room. Beside the lists a drag turns
/// the Mewkin, and a tap makes it show what it can do.
/// </summary>
public abstract class UIMewkinDetailPage : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    protected const int AnimIndex_Show = 0, AnimIndex_Hide = 1;

    public UIMewkinDetail screen = null!;

    /// <summary>Sequence 0 brings the page, sequence 1 takes it away.</summary>
    public SimpleTweenSequencePlayer transition = null!;

    /// <summary>The page has come up.</summary>
    public abstract Task Setup();

    /// <summary>The way out, from wherever the player called for it.</summary>
    public abstract void OnClickReturn();

    /// <summary>Out to the Mewkin itself.</summary>
    public abstract void OnClickMeet();

    protected Task ChangeTransition(int index) => transition.PlayAsync(index);

    /// <summary>What the Mewkin really wears there, whatever it tries on.</summary>
    protected int GetWearModelIdByGenreId(CharaModelType part) => screen.UserChara.CharaModelSet.GetModelIdByGenreId(part);

    public void OnPointerClick(PointerEvent e) => screen.OnClickMewkin();

    public void OnBeginDrag(PointerEvent e)
    {
        if (!e.LeaveToButton(Owner))
            screen.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e) => screen.OnDrag(e);
    public void OnEndDrag(PointerEvent e) => screen.OnEndDrag(e);
}
