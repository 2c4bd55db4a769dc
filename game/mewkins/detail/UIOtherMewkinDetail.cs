using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdMewkinDetailUI;

namespace Mewkin2;

/// <summary>All about one Mewkin: what it is good at, and who it is. Arrows lead to its neighbours in the list that it was opened from.</summary>
public sealed class UIOtherMewkinDetail : AppStackableUIBase<UIOtherMewkinDetail.Param>
{
    public const string AssetPath = "UI/Common/OtherMewkinDetail";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>One of the player's, or a kind that may come one day.</summary>
        public IMewkinData mewkinData = null!;

        /// <summary>In the order in which the player saw them.</summary>
        public IMewkinData[] mewkinDataList = [];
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
    public SceneObject paramTabContent = null!;
    public SceneObject profileTabContent = null!;
    public UIMewkinManekin mewkinIcon = null!;
    public UIParamListWindow paramListWindow = null!;
    public UIProfileListItem uiProfilePersonality = null!;
    public UIProfileListItem uiProfileBirthDay = null!;
    public UIProfileListItem uiProfileFavorite = null!;
    public Label flavorText = null!;

    /// <summary>In the colour of what it does best.</summary>
    public Image backGround = null!;
    public Image gradation = null!;

    public SceneObject leftArrow = null!;
    public SceneObject rightArrow = null!;
    public SceneObject workingImgRoot = null!;
    public UITransitionSlide m_TransitionSlide = null!;

    readonly HiddenHud hud = new();
    Param param = null!;

    public override UITransitionBase? GetTransition() => transition;

    public static void Open(UIStacker stacker, IMewkinData mewkin, IMewkinData[] list)
        => stacker.Push<UIOtherMewkinDetail>(AssetPath, new Param { mewkinData = mewkin, mewkinDataList = list });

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
        leftArrow.SetActive(Neighbour(-1) is not null);
        rightArrow.SetActive(Neighbour(1) is not null);
        // Of one that nobody has met yet there is nothing to tell, and some have no talents.
        tabWindow.Owner.SetActive(mewkin is UserChara { Params: not null });
        tabWindow.ChangeTab(mewkin.CharaParams is null ? (int)ViewType.Profile : (int)ViewType.Param);
        UpdateProfileView(mewkin);
        UpdateMewkinView(mewkin);
    }

    void UpdateProfileView(IMewkinData mewkin)
    {
        var (profile, own) = (mewkin.UniqueProfile, mewkin as UserChara);
        uiProfilePersonality.Setup(UIMewkinDetail.Text(MewkinDetailProfilePersonaliry), profile?.GetPersonalityName());
        uiProfileBirthDay.Setup(UIMewkinDetail.Text(MewkinDetailProfileMeetAt), own is null ? null : $"{own.MeetAt:yyyy/M/d}");
        uiProfileFavorite.Setup(UIMewkinDetail.Text(MewkinDetailProfileFavorite), profile?.GetFavoriteItemName());
        flavorText.Text = own?.Phrase ?? "";
    }

    void UpdateMewkinView(IMewkinData mewkin)
    {
        mewkinIcon.Setup(new UIMewkinManekin.Param { CharaId = mewkin.CharaMasterId, SkinId = mewkin.CharaSkinId, ModelSet = mewkin is UserChara own ? own.MergedCharaModelSet : mewkin.GetCharaModelSet() });
        workingImgRoot.SetActive(ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(mewkin.UniqueCharaId) is { IsWorking: true });
    }

    IMewkinData? Neighbour(int step)
        => Array.FindIndex(param.mewkinDataList, mewkin => mewkin.UniqueCharaId == param.mewkinData.UniqueCharaId) is >= 0 and var index ? param.mewkinDataList.ElementAtOrDefault(index + step) : null;

    public void OnClickLeftArrow() => ChangeMewkinDetail(-1, UITransitionSlide.SlideDirection.Right);
    public void OnClickRightArrow() => ChangeMewkinDetail(1, UITransitionSlide.SlideDirection.Left);

    /// <summary>One leaves to one side, and the next comes from the other.</summary>
    void ChangeMewkinDetail(int step, UITransitionSlide.SlideDirection direction)
    {
        if (m_TransitionSlide.CurrentState != UITransitionState.Show || Neighbour(step) is not { } next)
            return;
        m_TransitionSlide.SetDirection(direction);
        m_TransitionSlide.Hide(() =>
        {
            param.mewkinData = next;
            UpdateView();
            m_TransitionSlide.ReverseDirection();
            m_TransitionSlide.Show();
        });
    }

    public void OnClickDelete()
        => ServiceLocator<ICharaManager>.Instance.CreateDeleteCharasConfirmationDialog([param.mewkinData], OpenDialog, () => GoHome().Forget());

    /// <summary>The room of one who has left is nobody's.</summary>
    static async Task GoHome()
    {
        using (CommonUI.KeepTouchesOff())
            await GameManager.I.ForceBackToGameTop();
    }

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        TextHolder.I.Unload(texts);
        return null;
    }
}
