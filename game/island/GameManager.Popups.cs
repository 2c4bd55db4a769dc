using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// What comes up by itself while the player looks at the island.
public sealed partial class GameManager
{
    const float NewDayCheckTime = 5f;

    bool isLooking, looksAgain, isPlayingLoginBonus, isWelcoming, isWelcomed;

    /// <summary>The gifts are shown even though something else would hold them back.</summary>
    public bool IsForceShowLoginBonus;

    public bool IsPlayingLoginBonus => isPlayingLoginBonus;

    /// <summary>
    /// Whoever frees the island's view calls it. One thing comes up after the other: a call meanwhile only makes it look
    /// again from the beginning.
    /// </summary>
    public async Task TryShowFieldPopup()
    {
        if (!IsGoodMoment())
            return;
        looksAgain = true;
        if (isLooking)
            return;
        isLooking = true;
        try
        {
            while (looksAgain && IsGoodMoment())
            {
                looksAgain = false;
                await ShowWhatIsDue();
            }
        }
        finally
        {
            isLooking = false;
        }
    }

    /// <summary>A level-up comes first, waits for nothing else, and calls at its end.</summary>
    bool IsGoodMoment() => CanShowPopup && !(Hud is { } hud && (hud.TryLevelUp() || hud.IsWaitingStartLevelUp));

    async Task ShowWhatIsDue()
    {
        await MissionController.StartDay();
        await PlayLoginBonus();
        if (looksAgain || !CanShowPopup
            || ServerDataManager.I.UserLoginBonusPopups is not { Length: > 0 } && PresentBoxController.TellOfLastDay())
            return;
        await ServerDataManager.I.TryShowGeneralPopup();
        if (looksAgain || !CanShowPopup)
            return;
        LeadOn();
        ShowWhatIsOwed();
        StoreReviewUtil.TryRequestInAppReview();
    }

    /// <summary>To the next of the main lessons. The first loaf is warm: only after it newcomers are told where they are.</summary>
    public void LeadOn()
    {
        if (IsWelcomeDue)
            WelcomeNewcomer(Welcome!).Forget();
        else if (ServerDataManager.I.User is { IsTutorialEnd: false, CurrentTutorialId: not FirstTutorialId } user)
            Tutorials?.Set(user.CurrentTutorialId);
    }

    /// <summary>
    /// What is told once in a player's life hangs on a moment, and the player may have sailed on just then, or ended the
    /// program: whoever is here and free is told now. One thing at a time; the end of each looks for the next.
    /// </summary>
    void ShowWhatIsOwed()
    {
        if (IsWelcomeDue || Tutorials is not { IsTutorial: false, IsFeatureTutorial: false } lessons)
            return;
        if (IsThicketGone && lessons.IfNeedPlayFeatureTutorial(FeatureTutorialType.FixedFacility)
            || FacilityManager.GetInstance()?.ShowMissedRepair() == true)
            return;
        if (ServerDataManager.I.UserLotteryTicket is [{ Amount: > 0 }, ..])
            PlayLotteryTicketTutorial();
    }

    /// <summary>The place behind it can be mended, and nobody has done so yet.</summary>
    static bool IsThicketGone => ServerDataManager.I.FixedAreaFacility.GetAllByList().Any(static place => place is
    {
        UnlockConditionType: Mewkin2.Net.ConditionType.Dismantled, UnlockConditionParameter: Wasteland.LessonObjectId,
        Record.Status: FixedAreaFacilityStatus.Broken,
    } && place.AreaId == PlayerArea.Id);

    bool IsWelcomeDue => !isWelcomed && !IsFirstLesson && Welcome is not null;

    /// <summary>The player still looks down from the map, or waits for the loaf.</summary>
    static bool IsFirstLesson => ServerDataManager.I is { User: { IsTutorialEnd: false } user, Tutorial: var lessons }
        && lessons.GetAll().Select(static lesson => lesson.Id).Order().Take(2).Contains(user.CurrentTutorialId);

    static Conversation? Welcome => ServerDataManager.I.UserConversation.GetByConversationId(Conversation.Welcome) is null
        ? null
        : ServerDataManager.I.Conversation.Get(Conversation.Welcome);

    /// <summary>Nobody comes to the island for the first time without being awaited.</summary>
    async Task WelcomeNewcomer(Conversation welcome)
    {
        if (isWelcoming)
            return;
        isWelcoming = true;
        await Wait.Until(() => CanShowPopup && !IsCovered, DestroyToken);
        Hud?.ChangeVisible(TransitionAnchor.None);
        GameUI.I.WorldSpaceUI.HideCharaBallon();
        try
        {
            await OpeningManager.Play(DestroyToken);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            error.Report("the opening broke off, and the player is welcomed all the same");
        }
        finally
        {
            Hud?.ChangeVisible(TransitionAnchor.All);
            GameUI.GetInstance()?.WorldSpaceUI.ShowCharaBallon();
        }
        using (CommonUI.KeepTouchesOff())
        {
            welcome.Play();
            isWelcomed = true;
            await Wait.Until(() => !CanShowPopup, DestroyToken);
        }
        await Wait.Until(() => CanShowPopup && !IsCovered, DestroyToken);
        await TryShowFieldPopup();
    }

    bool IPopupPresenter.IsReady => !IsCovered;

    /// <summary>What the server wants the player to read. Ends when it is closed.</summary>
    async Task IPopupPresenter.Show(GeneralPurposePopup popup)
    {
        if (popup.Type == GeneralPurposePopupType.Text)
        {
            await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, popup.Title, popup.Content);
            return;
        }
        var stacker = GameUI.I.Stacker;
        var page = popup.Type == GeneralPurposePopupType.WebView
            ? await stacker.Open<IStackableUI>(
                UIDialogWebView.AssetPath,
                new UIDialogWebView.Param(popup.Content, popup.Title, UIDialogWebView.ButtonType.Close) { enableFader = true })
            : await stacker.Open<IStackableUI>(UINewsTop.AssetPath, new UINewsTop.Param
            {
                NewsURL = popup.Content,
                FirstTabType = popup.Type == GeneralPurposePopupType.NewsWebView ? UINewsTop.TabType.News : UINewsTop.TabType.Important,
            });
        await Wait.Until(() => !stacker.Holds(page), DestroyToken);
    }

    /// <summary>
    /// Whoever looks at the island when a day begins sees its gifts arrive, though
    /// nothing was touched. So does whoever rose during a story.
    /// </summary>
    async Task AwaitNewDays()
    {
        while (true)
        {
            await Wait.Seconds(NewDayCheckTime, DestroyToken);
            Visits.Note();
            if (CanShowPopup && IsUndisturbed
                && (MissionController.IsDayOver || ServerDataManager.I.UserLoginBonusPopups is { Length: > 0 }
                    || Hud is { IsWaitingStartLevelUp: true }))
                TryShowFieldPopup().Forget();
        }
    }

    public async Task PlayLoginBonus()
    {
        var data = ServerDataManager.I;
        if (data.UserLoginBonusPopups is not { Length: > 0 } popups)
        {
            IsForceShowLoginBonus = false;
            return;
        }
        if (isPlayingLoginBonus || Tutorials is { IsTutorial: true }
            || ServiceLocator<ILoginBonusScreens>.Instance is not { } screens || !(IsForceShowLoginBonus || IsUndisturbed))
            return;
        // Others may come meanwhile.
        (isPlayingLoginBonus, IsForceShowLoginBonus, data.UserLoginBonusPopups) = (true, false, null);
        try
        {
            await ShowGifts(screens, popups);
        }
        finally
        {
            isPlayingLoginBonus = false;
        }
    }

    static async Task ShowGifts(ILoginBonusScreens screens, UserLoginBonusPopup[] popups)
    {
        using (CommonUI.KeepTouchesOff())
        {
            await LoadPictures(popups);
            await screens.Open();
        }
        try
        {
            for (var i = 0; i < popups.Length; i++)
                await screens.Show(popups[i], existNext: i < popups.Length - 1);
        }
        finally
        {
            await screens.Close();
        }
    }

    /// <summary>A card comes up with all that is on it.</summary>
    static async Task LoadPictures(UserLoginBonusPopup[] popups)
    {
        var loading = CommonUI.IsValid ? CommonUI.I.Loading.OrNull() : null;
        loading?.AddShowCount();
        try
        {
            foreach (var popup in popups)
                await LoadBackground(popup.LoginBonus);
            await Task.WhenAll(popups.SelectMany(static popup => popup.LoginBonus.Rewards ?? [])
                .Select(static day => Grantable.LoadIconAsync(day.Reward.Type, day.Reward.Id)));
        }
        finally
        {
            loading?.SubShowCount();
        }
    }

    static bool IsUndisturbed => ServerDataManager.I.User is { IsTutorialEnd: true } && !IsCovered;
    static bool IsCovered => CommonUI.IsValid && CommonUI.I.Shield.IsFilled || IsCloudy;

    /// <summary>Without its art the gift is shown all the same.</summary>
    static async Task LoadBackground(LoginBonus bonus)
    {
        if (string.IsNullOrEmpty(bonus.BackgroundAssetName) || bonus.Resouces is not null)
            return;
        try
        {
            bonus.Resouces = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(
                UILoginBonusResources.GetAssetPath(bonus.BackgroundAssetName));
        }
        catch (Exception error)
        {
            Faults.Warn($"the art of login bonus {bonus.LoginBonusId} can't be loaded: {error.Message}");
        }
    }
}
