using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdMewkinDetailUI;

namespace Mewkin2;

/// <summary>
/// All about one Mewkin: what it is good at, and who it is. Arrows lead to its
/// neighbours in the list that it was opened from.
/// </summary>
public abstract class UIMewkinDetailBase : AppStackableUIBase<UIMewkinDetailBase.Param>
{
    public class Param : AppUIStackerDefaultParam
    {
        /// <summary>One of the player's, or a kind that may come one day.</summary>
        public IMewkinData mewkinData = null!;

        /// <summary>In the order in which the player saw them.</summary>
        public IMewkinData[] mewkinDataList = [];

        /// <summary>The player is about to leave.</summary>
        public Action? OnEscapeBegin;

        /// <summary>The player has left, and the Mewkin may not be the same.</summary>
        public Action? OnCloseHasUpdatedMewkinData;
    }

    public enum ViewType
    {
        Param = 0,
        Profile = 1,
    }

    static readonly Category[] texts = [Category.MewkinDetailUI];

    public UITransitionBase transition = null!;
    public UIHeaderFooter headerFooter = null!;
    public UITabRoot tabWindow = null!;
    public SceneObject paramTabContent = null!, profileTabContent = null!;
    public UIParamListWindow paramListWindow = null!;

    /// <summary>What it does best, beside who it is.</summary>
    public UIParamListItem? uiParam;
    public UIProfileListItem uiProfilePersonality = null!, uiProfileBirthDay = null!, uiProfileFavorite = null!;
    public Label flavorText = null!;

    /// <summary>In the colours of what it does best.</summary>
    public Image backGround = null!, gradation = null!;

    public SceneObject leftArrow = null!, rightArrow = null!;
    public UITransitionSlide m_TransitionSlide = null!;

    readonly HiddenHud hud = new();
    protected Param param = null!;

    /// <summary>The neighbours in the list; none at its ends.</summary>
    IMewkinData? prevMewkinData, nextMewkinData;

    public bool HasMewkinDataUpdated { get; protected set; }

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        hud.Hide();
        tabWindow.OnClick.Add(OnClickTab);
        return TaskSteps.Run(async () =>
        {
            await TextHolder.I.LoadAwaitable(texts);
            UpdateView();
            headerFooter.Show();
            m_TransitionSlide.Show();
        });
    }

    void OnClickTab(int index)
    {
        paramTabContent.SetActive(index == (int)ViewType.Param);
        profileTabContent.SetActive(index == (int)ViewType.Profile);
    }

    void UpdateView()
    {
        var mewkin = param.mewkinData;
        headerFooter.ChangeTitleImmidiate(mewkin.CharaName);
        if (UserCharaParamView.GetHighestParam(mewkin) is { } best && ServerDataManager.I.CharaParam.Get(best.Id) is { } colors)
            (backGround.Color, gradation.Color) = (Utility.StringToColor(colors.BgColor), Utility.StringToColor(colors.GradationColor));
        paramListWindow.Setup(mewkin);
        RegistPrevAndNextMewkinData();
        leftArrow.SetActive(prevMewkinData is not null);
        rightArrow.SetActive(nextMewkinData is not null);
        // Of one that nobody has met yet there is nothing to tell, and some have no talents.
        tabWindow.Owner.SetActive(mewkin is UserChara { Params: not null });
        tabWindow.ChangeTab(mewkin.CharaParams is null ? (int)ViewType.Profile : (int)ViewType.Param);
        UpdateProfileView(mewkin);
        UpdateParamView(mewkin);
        UpdateMewkinView(mewkin);
    }

    void UpdateProfileView(IMewkinData mewkin)
    {
        var (profile, own) = (mewkin.UniqueProfile, mewkin as UserChara);
        uiProfilePersonality.Setup(Text(MewkinDetailProfilePersonaliry), profile?.GetPersonalityName());
        uiProfileBirthDay.Setup(Text(MewkinDetailProfileMeetAt), own is null ? null : $"{own.MeetAt:yyyy/M/d}");
        uiProfileFavorite.Setup(Text(MewkinDetailProfileFavorite), profile?.GetFavoriteItemName());
        flavorText.Text = UIMewkinDetail.PhraseOf(mewkin);
    }

    void UpdateParamView(IMewkinData mewkin)
    {
        var best = UserCharaParamView.GetHighestParam(mewkin);
        uiParam?.Setup(best, best is null ? null : mewkin.GetLimitParam(best.Id));
    }

    /// <summary>Shows the Mewkin itself.</summary>
    protected abstract void UpdateMewkinView(IMewkinData mewkin);

    void RegistPrevAndNextMewkinData()
    {
        var list = param.mewkinDataList;
        var index = Array.FindIndex(list, mewkin => mewkin.UniqueCharaId == param.mewkinData.UniqueCharaId);
        (prevMewkinData, nextMewkinData) = index < 0
            ? (null, null)
            : (list.ElementAtOrDefault(index - 1), list.ElementAtOrDefault(index + 1));
    }

    public void OnClickLeftArrow() => ChangeMewkinDetail(prevMewkinData, UITransitionSlide.SlideDirection.Right);
    public void OnClickRightArrow() => ChangeMewkinDetail(nextMewkinData, UITransitionSlide.SlideDirection.Left);

    /// <summary>One leaves to one side, and the next comes from the other.</summary>
    void ChangeMewkinDetail(IMewkinData? target, UITransitionSlide.SlideDirection direction)
    {
        if (m_TransitionSlide.CurrentState != UITransitionState.Show || target is null)
            return;
        m_TransitionSlide.SetDirection(direction);
        m_TransitionSlide.Hide(() =>
        {
            // As it is now: since the list was made the player may have given it another name.
            param.mewkinData = ServerDataManager.I.UserChara.Get(target.UniqueCharaId) ?? target;
            UpdateView();
            m_TransitionSlide.ReverseDirection();
            m_TransitionSlide.Show();
        });
    }

    public void OnClickDelete()
    {
        HasMewkinDataUpdated = true;
        ServiceLocator<ICharaManager>.Instance.CreateDeleteCharasConfirmationDialog(
            [param.mewkinData], OpenDialog, LeaveGone);
    }

    /// <summary>Back to the others.</summary>
    void LeaveGone()
    {
        if (!this.IsAlive())
            return;
        IsPlayCancelSE = false;
        OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        param.OnEscapeBegin?.Invoke();
        base.OnEscape(onComplete);
    }

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        TextHolder.I.Unload(texts);
        if (HasMewkinDataUpdated)
            param.OnCloseHasUpdatedMewkinData?.Invoke();
        return null;
    }
}
