using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A balloon as wide as its words need, which the next touch after the one that opened it closes.</summary>
public abstract class ItemBalloonBase<T> : FrontUIBase<T> where T : FrontUIParamBase
{
    public float textMargin = 24f;
    public float minWidth = 208f;
    public UITransitionBase transition = null!;

    /// <summary>The balloon stands. Until then the touch that opened it is not over.</summary>
    bool isInited;

    protected sealed override UITransitionBase? GetTransition() => transition;

    /// <summary>In the next frame, when the words have their measure.</summary>
    protected void LayOut(Image bg, Label name, Label? value = null)
    {
        isInited = false;
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return null;
            var width = name.PreferredWidth + (value is null ? 0 : value.PreferredWidth + textMargin);
            bg.Rect.SetSize(0, Math.Max(minWidth, width + 2 * textMargin));
            GameUI.I.FrontUI.KeepOnScreen(bg.Rect);
            isInited = true;
        }
    }

    public sealed override void OnTapScreenEnd(Vector2 position) => CloseWhenLaidOut();
    public sealed override void OnDraggScreen(Vector2 position) => CloseWhenLaidOut();

    void CloseWhenLaidOut()
    {
        if (isInited)
            Close();
    }
}
