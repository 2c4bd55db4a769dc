/*
 * Opens a window with a name field that starts with the present name of the player's Mewkin it was
 * given. `OnOpen` wires the button and fills the field; for another target it leaves through
 * `OnEscape` with the caller's callback.
 */
using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Another name for a Mewkin.</summary>
public sealed class UITalkRename : AppStackableUIBase<UITalkRename.Param>
{
    public const string AssetPath = "UI/Communication/TalkRename";
    const string Title = "なまえへんこう";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public bool IsUserName;
        public MewkinBase? Target;
        public Action? OnComplete;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public DialogContentInputName inputContent = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
        window.Setup(Title, "OK", OnApply, null);
        // A null `param` or `Target` fails this match just as a Mewkin that isn't the player's
        // does, hence the `?.` on the way out.
        if (param?.Target is PlayerMewkin mewkin)
            inputContent.SetDefaultText(((IMewkinData)mewkin.Data).CharaName);
        else
            OnEscape(param?.OnComplete);
        return null;
    }

    public void OnApply() { }

    public void OpenRetryDialog(string message) => OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "エラー", message));
}
