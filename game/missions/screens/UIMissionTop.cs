/*
 * Shows the mission list as a full screen and keeps it invisible until it is filled. OnCreate
 * makes it transparent; OnOpen hides the game's header, loads the texts, starts the day, fills the
 * list and only then makes it visible. OnClose gives the header back the view that OnOpen
 * remembered. Leaving runs through EscapeAwait, which OnEscape calls only when the shield isn't
 * filled.
 */
using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's wishes, on a screen of their own.</summary>
public sealed class UIMissionTop : AppStackableUIBase<AppUIStackerDefaultParam>, IFullScreenUI
{
    public const string AssetPath = "UI/Mission/MissionTop";

    static readonly int[] loadSEIDs = [SE_ID.DailyMission_Cleared_Move, SE_ID.DailyMission_Complete];
    static readonly int[] effects = [EffectId.Mission_Clear_Stamp, EffectId.Mission_DailyComplete_Stamp];

    public UIMissionList m_missionList = null!;
    public UIHeaderFooter headerFooter = null!;

    UITransitionBase? m_Transition;
    CanvasGroup canvasGroup = null!;
    UIGameTopHeader.ViewType prevViewType;

    public string Title => Text(TextIdMissionUI.Title);

    static UIGameTopHeader? Header => GameUI.IsValid ? GameUI.I.Top.OrNull()?.Header : null;

    public override UITransitionBase? GetTransition() => m_Transition;

    /// <summary>It can't be seen before its list is complete.</summary>
    protected override void OnCreate()
    {
        m_Transition = Get<UITransitionBase>();
        canvasGroup = Get<CanvasGroup>()!;
        canvasGroup.Alpha = 0f;
    }

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        // Read before the header is changed, or None would be restored on closing. Without a
        // header the field keeps its value.
        prevViewType = Header?.NextView ?? prevViewType;
        Header?.ChangeVisible(UIGameTopHeader.ViewType.None);
        yield return TaskSteps.Run(MissionScreenTexts.Load);
        UIEffects.Preload(effects);
        foreach (var id in loadSEIDs)
            SoundEffects.Prepare(id);
        headerFooter.ChangeTitle(Title);
        headerFooter.Show();
        yield return TaskSteps.Run(GameManager.I.MissionController.StartDay);
        // Starts only when StartDay has finished, so the list is filled after whatever that has
        // changed.
        yield return m_missionList.Init();
        canvasGroup.Alpha = 1f;
    }

    public override IEnumerator? OnShow()
    {
        ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.Mission);
        return null;
    }

    public override IEnumerator? OnClose()
    {
        Header?.ChangeVisible(prevViewType, isImmediate: true);
        return null;
    }

    public void OnTapClose() => OnEscape(null);

    /// <summary>The player can't leave while something is on its way.</summary>
    public override void OnEscape(Action? onComplete)
    {
        GameUI.I.Stacker.Get<UIIslandMenuDialog>()?.UpdateBadge();
        // With the shield filled the screen stays open, yet onComplete still runs so that its
        // caller isn't left waiting. Its call is therefore no proof that the screen has closed.
        if (CommonUI.I.Shield.IsFilled)
            onComplete?.Invoke();
        else
            EscapeAwait(onComplete).Forget();
    }

    /// <summary>Leaves in any case, and ends on the island.</summary>
    public async Task EscapeAwait(Action? onComplete = null)
    {
        // Passes the base method, not the override, which would test the shield and lead back
        // here.
        await this.Leave(base.OnEscape);
        onComplete?.Invoke();
    }
}
