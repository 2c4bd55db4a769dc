using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Nothing to do but to watch: one Mewkin after the other, from close by.</summary>
public sealed class UIFocusMode : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/FocusMode/FocusMode";

    const float ChangeTargetSpan = 8f;

    /// <summary>Brings the buttons back, wherever it is touched.</summary>
    public Button m_Back = null!;

    public UIHeaderFooter m_Header = null!;
    public UITransitionTweenAnimation m_Transition = null!;

    /// <summary>Says that nobody is there to be watched.</summary>
    public SceneObject emptyNote = null!;

    public FocusModeCamera m_Camera = new();

    Holds.Hold? fieldHold;
    PlayerMewkin[] playerMewkins = [];
    int currentIndex;
    double changeTime;

    static CanvasGroup Markers => GameUI.I.WorldSpaceUI.canvasGroup;

    public override UITransitionBase? GetTransition() => m_Transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        fieldHold = InputManager.I.KeepBlocked().Lasting();
        Markers.Alpha = 0f;
        m_Back.Owner.SetActive(false);
        playerMewkins = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();
        m_Header.Show();
        m_Camera.Start();
        currentIndex = GlobalRandom.Range(0, playerMewkins.Length);
        ChangeTarget();
        return null;
    }

    protected override void OnUpdate()
    {
        if (fieldHold is null)
            return;
        if (Time.time - changeTime >= ChangeTargetSpan)
            ChangeTarget();
        m_Camera.Update();
    }

    /// <summary>Those who are indoors or away are passed over.</summary>
    void ChangeTarget()
    {
        changeTime = Time.time;
        for (var i = 0; i < playerMewkins.Length; i++)
        {
            var mewkin = playerMewkins[currentIndex];
            currentIndex = (currentIndex + 1) % playerMewkins.Length;
            if (mewkin is not { IsGone: false, IsShow: true, Model.IsIndoor: false })
                continue;
            emptyNote.SetActive(false);
            m_Camera.SetTarget(mewkin);
            m_Header.ChangeTitle(mewkin.Name);
            return;
        }
        emptyNote.SetActive(true);
        m_Header.ChangeTitle("");
    }

    public void OnClickNext() => ChangeTarget();

    public void Close() => OnEscape(null);

    /// <summary>The buttons leave the picture to the Mewkin.</summary>
    public void Hide() => Slide(isShow: false).Forget();

    public void Show() => Slide(isShow: true).Forget();

    async Task Slide(bool isShow)
    {
        using var hold = CommonUI.KeepTouchesOff();
        if (isShow)
            m_Back.Owner.SetActive(false);
        await TaskSteps.Await(this, isShow ? m_Transition.ShowAndWait() : m_Transition.HideAndWait(), DestroyToken);
        if (!isShow)
            m_Back.Owner.SetActive(true);
    }

    public override IEnumerator? OnClose()
    {
        GiveBack();
        return null;
    }

    protected override void OnDestroy() => fieldHold?.Dispose();

    void GiveBack()
    {
        fieldHold?.Dispose();
        fieldHold = null;
        Markers.Alpha = 1f;
        m_Camera.End();
    }
}
