/*
 * Shows one mission's rewards while the main screen's parts are hidden, then brings those parts
 * back. OnOpen hides them through HiddenHud, loads the texts and fills the window; OK and escape
 * both end in Close. When the mission brought experience and the main screen is alive, Close
 * starts ShowExp, which shows the gauge and restores the rest once it is done. Otherwise OnClose
 * restores everything at once. HiddenHud remembers what was visible and serves the dialog for
 * several missions as well.
 */
using System.Collections;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows what one mission has brought.</summary>
public sealed class UIMissionRewardDialog : AppStackableUIBase<UIMissionRewardDialog.Param>, INoticeScreen
{
    public const string AssetPath = "UI/Mission/UI_Mission_RewardDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserMission Mission;
        public readonly Action? OnOpen, OnClosed;

        public Param(UserMission mission, Action? onOpen = null, Action? onClosed = null)
        {
            Mission = mission;
            OnOpen = onOpen;
            OnClosed = onClosed;
            canHideAnimation = false;
            enableFader = true;
        }

        /// <summary>For a reward that no mission brought.</summary>
        public static Param Create(Reward reward, Action? onOpen = null, Action? onClosed = null)
            => new(new UserMission { Name = "", Rewards = [reward] }, onOpen, onClosed);
    }

    public UITransitionBase m_Transition = null!;
    public UIWindow window = null!;
    public UIMissionContent? content;
    public Transform expAnimationStartTrans = null!;

    Param? m_Param;
    readonly HiddenHud hud = new();
    /// <summary>
    /// Settled in Close before the pop and read in OnClose: true leaves the restoring to ShowExp,
    /// false leaves it to OnClose.
    /// </summary>
    bool hasExpReward;

    public override UITransitionBase? GetTransition() => m_Transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        m_Param = param;
        // Comes before the first yield, so the main screen's parts are already gone while the
        // texts load.
        hud.Hide();
        yield return TaskSteps.Run(MissionScreenTexts.Load);
        window.Setup(Text(TextIdCommon.CommonDialogTitle), null, OnClickOK, OnClickOK);
        SoundEffects.Play(SE_ID.UI_ReceivingRewardOpenDialog);
        content?.Show(param!.Mission);
        param!.OnOpen?.Invoke();
    }

    public void OnClickOK()
    {
        // Ignores the button while another screen lies on top or the dialog is on no stack.
        // OnEscape reaches Close without this test.
        if (Stacker?.Peek == this)
            Close(null);
    }

    public override void OnEscape(Action? onComplete) => Close(onComplete);

    void Close(Action? onComplete)
    {
        // The gauge of the main screen takes the experience up.
        hasExpReward = Array.Exists(m_Param?.Mission.Rewards ?? [], static reward => reward.Type == ItemCategory.UserExp)
            && GameUI.IsValid && GameUI.I.Top.IsAlive();
        // Started before the pop, while the start position can still be read from the dialog. It
        // isn't awaited, so the dialog closes as the experience flies.
        if (hasExpReward)
            ShowExp().Forget();
        Stacker!.Pop(this).ObserveComplete(onComplete);
    }

    Task ShowExp()
    {
        // Copied to locals because the callback below may run when this dialog is long closed.
        var (top, before) = (GameUI.I.Top, hud.Before);
        // Adds the gauge to what was visible earlier; if that was nothing, the gauge stands alone.
        top.ChangeVisible(before | TransitionAnchor.Exp);
        var shown = top.Visible;
        return top.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(expAnimationStartTrans.Position, 1)
        {
            IsForce = true, IsFrontLayer = true, IsScreenPos = true, OnComplete = () =>
            {
                // Whoever has gone on meanwhile sees what belongs there.
                if (top.IsAlive() && top.Visible == shown)
                    top.ChangeVisible(before);
            },
        });
    }

    public override IEnumerator? OnClose()
    {
        // Restoring here despite experience would cut the animation short: with nothing visible
        // before, the gauge would be hidden at once.
        if (!hasExpReward)
            hud.Restore(isImmediate: true);
        m_Param?.OnClosed?.Invoke();
        return null;
    }
}

/// <summary>The main screen makes room for a dialog, and looks the same afterwards.</summary>
sealed class HiddenHud
{
    /// <summary>
    /// Null means that there is nothing to restore: Hide hasn't run, Restore has, or no HUD was
    /// there. None is different, a HUD that showed no parts, and is restored as such.
    /// </summary>
    TransitionAnchor? before;

    /// <summary>The parts that were there.</summary>
    public TransitionAnchor Before => before ?? TransitionAnchor.None;

    /// <param name="except">The parts that stay.</param>
    public void Hide(TransitionAnchor except = TransitionAnchor.None)
    {
        // Read before the change below, or the hidden state would be remembered. For the same
        // reason a second Hide must not come before Restore.
        before = ServiceLocator<IGameHud>.Instance?.VisibleAnchor;
        // Above other screens the gauge is there alone, until experience has arrived at it.
        if (before == TransitionAnchor.Exp)
            before = TransitionAnchor.None;
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(except, isImmediate: true);
    }

    public void Restore(bool isImmediate)
    {
        if (before is { } visible)
            ServiceLocator<IGameHud>.Instance?.ChangeVisible(visible, isImmediate);
        // Makes a second Restore do nothing, so it can't overwrite what others have shown since.
        before = null;
    }
}
