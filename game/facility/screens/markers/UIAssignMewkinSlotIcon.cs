using System.Collections;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Marks a place in a house where nobody works yet. Touched, it tells what to do.</summary>
public sealed class UIAssignMewkinSlotIcon : WorldSpaceUIBase, IPointerDown, IPointerUp
{
    /// <param name="Position">The place in the house.</param>
    /// <param name="SlotId">Its number.</param>
    /// <param name="OnPointerDown">Hears of each touch.</param>
    public sealed record Param(Vector3 Position, int SlotId, Action<UIAssignMewkinSlotIcon>? OnPointerDown);

    public UITransitionBase transition = null!;

    /// <summary>Waves for attention.</summary>
    public SimpleTweenSequencePlayer showingTween = null!;

    public RectTransform hintPosition = null!;
    public Vector3 worldOffset = new(0f, 0.9f, 0f);
    public float playShowingTweenWaitSec = 0.4f;

    UIHintWindow? hintWindow;

    new Param? Given => base.Given as Param;
    public int SlotId => Given?.SlotId ?? -1;

    protected override UITransitionBase GetTransition() => transition;
    protected override Vector3 GetWorldPosition() => (Given?.Position ?? default) + worldOffset;
    protected override bool CanVisible() => GameManager.IsFacilityView;

    protected override IEnumerator? OnOpened()
    {
        yield return new WaitSeconds(playShowingTweenWaitSec);
        showingTween.PlayAll();
    }

    protected override IEnumerator? OnClose()
    {
        showingTween.Skip();
        CloseAlertWindow();
        return null;
    }

    public void OnPointerDown(PointerEvent e)
    {
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        Given?.OnPointerDown?.Invoke(this);
        if (hintWindow.IsAlive())
            return;
        var text = Text(TextIdFacilityAndExpedition.AssignAlert_TapSlotIcon);
        var place = Canvas.ToScreen(hintPosition, hintPosition.Position);
        hintWindow = GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow, new UIHintWindow.HintParam(text, place, () => hintWindow = null)) as UIHintWindow;
    }

    public void OnPointerUp(PointerEvent e) => SoundEffects.Play(SE_ID.UI_ApplyClick);

    public void CloseAlertWindow() => hintWindow.OrNull()?.Close();
}
