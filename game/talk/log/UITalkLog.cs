/*
 * Shows the log of a talk in a window, scrolled to its latest entry. OnOpen sets up the window,
 * waits for the icons, builds the list and scrolls; without any entries it stops after the window.
 */
using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All that was said in a talk, the latest below.</summary>
public sealed class UITalkLog : AppStackableUIBase<UITalkLog.Param>, IFullScreenUI
{
    public const string AssetPath = "UI/Communication/TalkLog";
    const int DefaultListPool = 4;

    /// <summary>Seconds that a picture may take.</summary>
    const float IconPatience = 2;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UITalkTop? UITalkTop;
        public TalkLogDataList? TalkLog;
        public Action? OnClose;
    }

    public UIWindow window = null!;
    public ScrollView scrollView = null!;
    public TalkLogListItem cellTemplate = null!;
    public UITransitionBase transition = null!;

    Param? param;

    public string Title => "会話ログ";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        window.Setup(Title, null, null, OnClickCancel);
        if (param?.TalkLog is not { Count: > 0 } log)
            yield break;
        // Input stays blocked until LoadIcons is over. Without an InputManager the using holds
        // null, which it allows.
        using (InputManager.IsValid ? InputManager.I.KeepBlocked() : null)
            yield return TaskSteps.Run(() => LoadIcons(log));
        scrollView.Build(log.DataList, cellTemplate.Owner, DefaultListPool);
        ScrollToLast();
    }

    /// <summary>So that no row changes its look while it is read. The log opens without those that don't come.</summary>
    static async Task LoadIcons(TalkLogDataList log)
    {
        // One limit for all pictures together, in unscaled time, so that a changed time scale
        // doesn't stretch the wait.
        var until = Clock.UnscaledNow + IconPatience;
        var left = 0;
        foreach (var entry in log.DataList)
            if (entry is MewkinTalkLogDataBase words)
            {
                left++;
                // The icon itself is dropped here, as each row asks for its own again; only the
                // answer counts.
                words.LoadIcon(_ => left--);
            }
        await Wait.Until(() => left <= 0 || Clock.UnscaledNow > until);
    }

    /// <summary>
    /// Needs a log with at least one entry, which OnOpen has checked before it calls this.
    /// </summary>
    public void ScrollToLast() => scrollView.ScrollTo(param!.TalkLog!.Count - 1, 1f, float.MaxValue);

    public override IEnumerator? OnClose()
    {
        param?.OnClose?.Invoke();
        return null;
    }

    public void OnClickCancel() => OnEscape(null);
}
