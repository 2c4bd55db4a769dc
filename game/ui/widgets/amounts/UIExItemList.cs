/*
 * Shows the tickets handed over in Param in a scroll view, and hides the game's HUD while it is
 * open. OnOpen remembers which HUD anchor was visible, and OnEscape, which the window's close
 * button also reaches, puts it back before the base class closes the screen.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's tickets, and how long they are good for.</summary>
public sealed class UIExItemList : AppStackableUIBase<UIExItemList.Param>
{
    public const string AssetPath = "UI/Common/ExItemList/ExItemList";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public IExItemData[] DataList { get; set; } = [];
        public string Title { get; set; } = "";
        public string CautionText { get; set; } = "";
        public Action? OnClose { get; set; }
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;
    public Label textCaution = null!;

    Action? onClose;
    TransitionAnchor prevTopUITransition;

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        param ??= new Param();
        textCaution.Text = param.CautionText;
        onClose = param.OnClose;
        // Must be read before the next line changes it, or closing would restore None and leave
        // the HUD hidden.
        prevTopUITransition = Hud?.VisibleAnchor ?? TransitionAnchor.None;
        Hud?.ChangeVisible(TransitionAnchor.None);
        scrollView.Build(param.DataList, listItem.Root);
        window.Setup(param.Title, null, null, OnClickClose);
        return null;
    }

    public void OnClickClose() => OnEscape(null);

    public override void OnEscape(Action? onComplete)
    {
        Hud?.ChangeVisible(prevTopUITransition);
        onClose?.Invoke();
        // Cleared so that a second OnEscape does not call the callback again.
        onClose = null;
        base.OnEscape(onComplete);
    }
}
