/*
 * Lesson steps that hold the lesson until a screen, a marker, a level or a moment has been
 * reached. WaitActionBaseImpl asks IsOver on every update and terminates at the first true, so a
 * condition that already holds costs a single update. Many steps also decide in OnInitialize
 * whether the overlay blocks touches; they call the base first, because it fetches the ui on which
 * that is set. A step that doesn't touch the overlay leaves it as the step before had it.
 */
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that wait for screens, for scenes and for time to pass.

[UniversalAction(PathPrefix.Tutorial + "待つ/会話の終わり"), Desc("会話が終わるまで待ちます。")]
public sealed class WaitFinishTalk : WaitActionBase
{
    public override IUniversalAction Derive() => new WaitFinishTalkImpl();
}

public sealed class WaitFinishTalkImpl : WaitActionBaseImpl<WaitFinishTalk>
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(false);
    }

    /// <summary>
    /// No scene on top counts as over too. The talk has to be open before this step first updates,
    /// or the lesson goes straight on.
    /// </summary>
    protected override bool IsOver() => AppGameSceneManager.Instance?.GetPeekScene() is not TalkUISceneBase;

    /// <summary>
    /// Closes the overlay again however the step ends, so no touch slips through before the next
    /// step sets its own rule.
    /// </summary>
    protected override void OnTerminate() => SetTutorialUIRaycastTarget(true);
}

[UniversalAction(PathPrefix.Tutorial + "待つ/島の画面"), Desc("島だけが見えるまで待ちます。")]
public sealed class WaitForMainScene : WaitActionBase
{
    [Slot("CheckCommonUI"), Desc("共通ダイアログも閉じるまで待つ")] public bool CheckCommonUI = true;
    [Slot("EnabelFree"), Desc("待つ間も操作できる")] public bool EnabelFree;

    public override IUniversalAction Derive() => new WaitForMainSceneImpl();
}

public sealed class WaitForMainSceneImpl : WaitActionBaseImpl<WaitForMainScene>
{
    ParameterBinding<bool> m_EnabelFree = "EnabelFree", m_CheckCommonUI = "CheckCommonUI";
    bool checkCommonUI;

    /// <summary>
    /// The overlay of the lesson may itself lie on this stack and mustn't block its own step. It is
    /// excused only when alone: a dialog together with TutorialUI makes a count of 2 and isn't
    /// free.
    /// </summary>
    static bool IsCommonUIFree => CommonUI.I.Stacker.Count == 0 || CommonUI.I.Stacker is { Count: 1, Peek: TutorialUI };

    protected override void OnInitialize()
    {
        base.OnInitialize();
        checkCommonUI = m_CheckCommonUI.Resolve(this);
        var isFree = m_EnabelFree.Resolve(this);
        // The two settings are opposites: a player who may act gets an open overlay, and ui is
        // told that the lesson is waiting for him.
        SetTutorialUIRaycastTarget(!isFree);
        ui.OrNull()?.IsAwaitingPlayer = isFree;
    }

    // Whoever brings a new bench from the shop needs the camera first, and both would wait for ever.
    static bool IsBusy => CommonUI.I.Shield.IsFilled || ServiceLocator<IGameHud>.Instance is { IsEditing: true };

    /// <summary>From then on nothing more can be opened, which would lie before what the next part points at.</summary>
    protected override bool IsOver()
    {
        // All conditions have to hold in the same update. Common dialogs matter only if the slot
        // asks for it; a filled shield or editing always delays the end.
        if (GameManager.I is not { IsGameTop: true, IsGameStart: true } || IsBusy || checkCommonUI && !IsCommonUIFree)
            return false;
        // Changing things inside a question is fine here, as the base terminates right after the
        // first true and doesn't ask again.
        SetTutorialUIRaycastTarget(true);
        // Whoever was touched until now would stay presented behind the words that follow.
        GameUI.I.Top.OrNull()?.MewkinInfo.Close();
        return true;
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        // Also reached when the state is left early, so the mark on the shared ui can't outlive
        // the wait.
        ui.OrNull()?.IsAwaitingPlayer = false;
    }
}

[UniversalAction(PathPrefix.Tutorial + "待つ/パズルの開始"), Desc("パズルがはじまるまで待ちます。")]
public sealed class WaitForPuzzleStart : WaitActionBase
{
    public override IUniversalAction Derive() => new WaitForPuzzleStartImpl();
}

public sealed class WaitForPuzzleStartImpl : WaitActionBaseImpl<WaitForPuzzleStart>
{
    /// <summary>
    /// Without GameUI the top screen is null, and the step goes on waiting, as it does while the
    /// board still holds its entry.
    /// </summary>
    protected override bool IsOver() => TopScreen is UIPuzzleBoardPlay { IsEntryWait: false };
}

[UniversalAction(PathPrefix.Tutorial + "待つ/秒数"), Desc("操作を止めて、決まった秒数を待ちます。")]
public sealed class WaitForSeconds : WaitActionBase
{
    [Slot("Seconds")] public float seconds;
    [Slot("EndSubShield"), Desc("終わったら操作できるようにする")] public bool EndSubShield = true;

    public override IUniversalAction Derive() => new WaitForSecondsImpl();
}

public sealed class WaitForSecondsImpl : WaitActionBaseImpl<WaitForSeconds>
{
    ParameterBinding<float> m_Seconds = "Seconds";
    ParameterBinding<bool> m_EndSubShield = "EndSubShield";
    double endTime;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The moment is fixed on entry, not counted down per frame: entered at 100 with 1.5
        // seconds, the step ends on the first update at 101.5 or later. Zero or less ends it on
        // the first update.
        endTime = Clock.Now + m_Seconds.Resolve(this);
        SetTutorialUIRaycastTarget(true);
    }

    protected override bool IsOver()
    {
        if (Clock.Now < endTime)
            return false;
        // Left off, the overlay stays closed for the next step, with no gap in which the player
        // could touch something.
        if (m_EndSubShield.Resolve(this))
            SetTutorialUIRaycastTarget(false);
        return true;
    }
}

[UniversalAction(PathPrefix.Tutorial + "待つ/シールド"), Desc("共通のシールドがなくなるまで待ちます。")]
public sealed class WaitForUnShield : WaitActionBase
{
    public override IUniversalAction Derive() => new WaitForUnShieldImpl();
}

public sealed class WaitForUnShieldImpl : WaitActionBaseImpl<WaitForUnShield>
{
    /// <summary>
    /// Doesn't wait for a shield to appear first: if none is filled on the first update, it is
    /// over.
    /// </summary>
    protected override bool IsOver() => !CommonUI.I.Shield.IsFilled;
}

[UniversalAction(PathPrefix.Tutorial + "待つ/配置モード"), Desc("配置のボタンが出るまで待ちます。")]
public sealed class WaitForDecoMode : WaitActionBase
{
    [Slot("IsLock")] public bool isLock;

    public override IUniversalAction Derive() => new WaitForDecoModeImpl();
}

public sealed class WaitForDecoModeImpl : WaitActionBaseImpl<WaitForDecoMode>
{
    ParameterBinding<bool> m_IsLock = "IsLock";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // True blocks touches during the wait; false leaves the player free, for instance to open
        // the placing mode himself.
        SetTutorialUIRaycastTarget(m_IsLock.Resolve(this));
    }

    /// <summary>
    /// Missing GameUI or missing buttons mean not yet, unlike a missing scene in WaitFinishTalk,
    /// which means over.
    /// </summary>
    protected override bool IsOver() => GameUI.IsValid && GameUI.I.editButtons is { IsShow: true };
}

[UniversalAction(PathPrefix.Tutorial + "待つ/マーカー"), Desc("マーカーが画面に出るまで待ちます。")]
public sealed class WaitFoundMarker : WaitActionBase
{
    [Slot("Key")] public MarkerName key;
    [Slot("IsLock")] public bool isLock;

    public override IUniversalAction Derive() => new WaitFoundMarkerImpl();
}

public sealed class WaitFoundMarkerImpl : WaitActionBaseImpl<WaitFoundMarker>
{
    ParameterBinding<MarkerName> m_Key = "Key";
    ParameterBinding<bool> m_IsLock = "IsLock";
    MarkerName key;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Resolved once, while the marker itself is looked up on every update because it may
        // register at any time.
        key = m_Key.Resolve(this);
        SetTutorialUIRaycastTarget(m_IsLock.Resolve(this));
    }

    protected override bool IsOver() => Manager?.GetMarker(key) is not null;
}

[UniversalAction(PathPrefix.Tutorial + "待つ/リストの中のマーカー"), Desc("リストの項目にマーカーが出るまで待ちます。")]
public sealed class WaitForFindChildMarker : WaitActionBase
{
    [Slot("Key")] public MarkerName key;
    [Slot("ChildMarkerName")] public ChildMarkerName childMarkerName;
    [Slot("Id")] public int Id;

    public override IUniversalAction Derive() => new WaitForFindChildMarkerImpl();
}

public sealed class WaitForFindChildMarkerImpl : WaitActionBaseImpl<WaitForFindChildMarker>
{
    ParameterBinding<MarkerName> m_Key = "Key";
    ParameterBinding<ChildMarkerName> m_ChildMarkerName = "ChildMarkerName";
    ParameterBinding<int> m_Id = "Id";

    /// <summary>
    /// The order matters: the list is asked for its element only after it reports IsInitialized.
    /// Any link still missing, from the manager to the marker on the item, just means another
    /// update of waiting. A message that is still playing holds the step back even if the item is
    /// ready.
    /// </summary>
    protected override bool IsOver()
        => ui is not { IsPlayingMessage: true } && Manager?.GetMarker(m_Key.Resolve(this)) is ScrollViewMarker { ScrollView: { } list }
        && list.Owner.FindInParents<ISearchableScrollView<int>>() is { IsInitialized: true } searchable
        && searchable.GetElement(m_Id.Resolve(this)).GetMarker(m_ChildMarkerName.Resolve(this)) is not null;
}

[UniversalAction(PathPrefix.Tutorial + "待つ/レベルアップの演出"), Desc("レベルアップの演出が終わるまで待ちます。")]
public sealed class WaitForLevelupDirection : WaitActionBase
{
    public override IUniversalAction Derive() => new WaitForLevelupDirectionImpl();
}

public sealed class WaitForLevelupDirectionImpl : WaitActionBaseImpl<WaitForLevelupDirection>
{
    /// <summary>
    /// Compares the level whose show has finished with the level reached. At level 5 with the show
    /// done up to 4 it waits; once that is 5 too, it ends. With no show outstanding it ends at
    /// once.
    /// </summary>
    protected override bool IsOver() => GameUI.I.Top.UIExp.CompleteLvpDirectorLv == PlayerArea.Level;
}

[UniversalAction(PathPrefix.Tutorial + "待つ/レベル"), Desc("島のレベルが上がるまで待ちます。")]
public sealed class WaitForUserLevel : WaitActionBase
{
    [Slot("UserLevel")] public int userLevel;
    [Slot("IsWaitDirector"), Desc("演出も待つ")] public bool isWaitDirector;
    [Slot("IsRaycastOn")] public bool isRaycastOn;

    public override IUniversalAction Derive() => new WaitForUserLevelImpl();
}

public sealed class WaitForUserLevelImpl : WaitActionBaseImpl<WaitForUserLevel>
{
    ParameterBinding<int> m_UserLevel = "UserLevel";
    ParameterBinding<bool> m_IsWaitDirector = "IsWaitDirector", m_IsRaycastOn = "IsRaycastOn";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(m_IsRaycastOn.Resolve(this));
    }

    /// <summary>
    /// At least the level is enough, so a player who is already further isn't held up. For
    /// UserLevel 5, with level 5 reached and the show done up to 4, the step is over without
    /// isWaitDirector and still waits with it.
    /// </summary>
    protected override bool IsOver()
        => (m_IsWaitDirector.Resolve(this) ? GameUI.I.Top.UIExp.CompleteLvpDirectorLv : PlayerArea.Level) >= m_UserLevel.Resolve(this);
}
