using Engine.Input;
using Multilingual;

namespace Mewkin2;

// The back key where no screen is open: it closes news, the menu or the bag, or asks whether to leave the island.
public sealed partial class UIGameTop
{
    bool m_BackkeyON;

    static bool IsFree => CommonUI.I.Stacker.IsEmpty && IsUncovered;
    static bool IsUncovered => GameUI.I.Stacker.IsEmpty && AppGameSceneManager.Instance is not { IsBusy: true }
        && GameManager.IsValid && GameManager.I.IsInGameScene && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true }
        && !CommonUI.I.Shield.IsFilled;

    public bool IsBackkeyGameTop => IsFree && IsVisible(TransitionAnchor.All);

    /// <summary>A lesson may wait meanwhile for the player to be back on the island.</summary>
    public bool IsBackKeyGameTopMenu => (CommonUI.I.Stacker.IsEmpty || CommonUI.I.IsLetThrough) && IsUncovered
        && !GameUI.I.Stacker.IsPushing && m_Menu.IsOpen;

    public void UpdateGameTopBackkey()
    {
        if (!PlayerInput.BackPressed || m_BackkeyON || !m_visibleComplete)
            return;
        if (IsFree && GameUI.I.PopupController.OrNull()?.Staying is { } news)
            news.OnClickCloseButton();
        else if (IsBackkeyGameTop && m_Left.itemInventory.CanHide)
            m_Left.itemInventory.Close(isPlayCloseSE: true);
        else if (IsBackkeyGameTop)
            AskToLeave().Forget();
        else if (IsBackKeyGameTopMenu)
            m_Menu.OnClickClose();
    }

    async Task AskToLeave()
    {
        m_BackkeyON = true;
        try
        {
            var answer = await CommonUI.I.OpenDialogAsync(
                UIDialog.Type.YesNo, Text(TextIdCommon.CommonDialogTitle), Text(TextIdGame.BackToTitle), "OK");
            if (answer == UIDialog.Result.YES)
                AppGameScene.ReturnTitle();
        }
        finally
        {
            m_BackkeyON = false;
        }
    }
}
