using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A trip is prepared: where it leads, what is taken along, and who goes.</summary>
public abstract class UITripTop<TParam> : AppStackableUIBase<TParam> where TParam : AppUIStackerDefaultParam
{
    protected const int AnimIndex_In = 0, AnimIndex_Out = 1;
    const float CoinPulseTime = 0.3f, TimeToSeeThemOff = 1.2f;

    public UIHeaderFooter headerFooter = null!;
    public SimpleTweenSequencePlayer transition = null!;

    /// <summary>Where it can lead.</summary>
    public UIExpeditionLocationItem[] locationItems = [];

    /// <summary>Who goes: their number, and a mark while nobody does.</summary>
    public Label selectCountLabel = null!;
    public SceneObject assgignAlertObject = null!;

    /// <summary>What else goes out of sight together with the panels.</summary>
    public SceneObject[] besideRoots = [];

    bool isView;
    int currentTransitionIndex = -1;

    protected bool IsClosing { get; private set; }
    protected abstract TripControl Place { get; }
    protected abstract string Title { get; }
    protected static UIGameTop? Hud => GameUI.IsValid ? GameUI.I.Top.OrNull() : null;

    /// <summary>The scene lets the player look around, or frames the place again.</summary>
    protected abstract void ShowAround(bool isOn);

    protected void Arrive()
    {
        InputManager.OnTapUpGlobal += OnTapUp;
        Hud?.ChangeVisible(TransitionAnchor.Header);
        headerFooter.ChangeTitleImmidiate(Title);
        headerFooter.Show();
        ShowTravellers();
        Transition(AnimIndex_In).Forget();
    }

    protected void Depart() => InputManager.OnTapUpGlobal -= OnTapUp;

    protected void ShowTravellers()
    {
        UpdateAssignCountText();
        EmitCollectEvent();
    }

    void UpdateAssignCountText()
    {
        selectCountLabel.Text = $"{Place.Travellers.Count}/{Place.MostTravellers}";
        assgignAlertObject.SetActive(Place.Travellers.Count == 0);
    }

    /// <summary>Everybody at the place hears that it begins.</summary>
    void EmitCollectEvent()
    {
        foreach (var mewkin in Place.Travellers)
            mewkin.AIRunner.OrNull()?.Peek()?.Context.Events.Emit("Collect");
        Place.NpcMewkin?.Blackboard?.Set("Collect", true);
    }

    /// <summary>Ends when the panels are in their places.</summary>
    protected async Task Transition(int index, bool isSkip = false)
    {
        if (index == currentTransitionIndex)
            return;
        currentTransitionIndex = index;
        foreach (var beside in besideRoots)
            beside.SetActive(index == AnimIndex_In);
        await transition.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = index }, isSkip, DestroyToken);
    }

    /// <summary>Others may want to go.</summary>
    public virtual void OnClickAssignInfo()
        => Stacker?.Push<UIExpeditionAssignList>(UIExpeditionAssignList.AssetPath, new UIExpeditionAssignList.Param
        {
            maxCount = Place.MostTravellers, selectedCharaList = [.. Place.Travellers], enableFader = true,
            canHideAnimation = false, OnDecide = ChangeAssign,
        });

    void ChangeAssign(List<PlayerMewkin> chosen)
    {
        Place.ChangeTravellers(chosen);
        ShowTravellers();
    }

    /// <summary>If the server doesn't agree, everything is as before.</summary>
    protected async Task SendStartApi(Func<Task> request, Action onStarted)
    {
        var header = Hud?.Header;
        header?.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.Coin, true);
        try
        {
            await request();
        }
        catch (NetworkManager.NotifyException)
        {
            return;
        }
        finally
        {
            header?.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.Coin, false);
        }
        onStarted();
        header?.CoinUIUpdateAnim(CoinPulseTime, 0f, DestroyToken).Forget();
        Hud?.UpdateMewkinAmount();
        // Nothing was called off.
        IsPlayCancelSE = false;
        OnCloseButton();
        // One of the island's buttons comes up where this one was: whoever taps twice doesn't mean it.
        using var hold = CommonUI.KeepTouchesOff();
        await Wait.Seconds(TimeToSeeThemOff);
    }

    /// <returns>Whether somebody goes, and the fee can be paid; otherwise the player was told.</returns>
    protected bool CanStart(int coins) => CheckMewkinCount() && TryCoinCheck(coins);

    bool CheckMewkinCount() => Place.Travellers.Count > 0 || (HasFriendsToAsk ? AskWhoGoes() : ShowMekwinLessDialog());

    static bool HasFriendsToAsk => ServiceLocator<ICharaManager>.Instance?.GetAllExplorableMewkin().Length > 0;

    /// <summary>The player has sent everybody away again.</summary>
    /// <returns>Never true.</returns>
    bool AskWhoGoes()
    {
        OnClickAssignInfo();
        return false;
    }
    bool TryCoinCheck(int coins) => ServerDataManager.I.User?.Coin >= coins || ShowItemLackDialog(ItemCategory.Coin, coins);

    /// <returns>Never true.</returns>
    protected virtual bool ShowMekwinLessDialog() => ShowItemLackDialog(ItemCategory.Chara, 1);

    /// <returns>Never true: the trip can't begin.</returns>
    bool ShowItemLackDialog(ItemCategory category, int count)
    {
        Stacker?.Push<UIItemLackDialog>(UIItemLackDialog.AssetPath, new UIItemLackDialog.Param
        {
            ItemCategory = category,
            NeedCount = count,
            OnClickOK = static way => UIOpen.LeaveForLack(way).Forget(),
        });
        return false;
    }

    public void OnCloseButton()
    {
        if (!IsClosing)
            OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        if (isView)
        {
            EndViewMode();
            onComplete?.Invoke();
            return;
        }
        IsClosing = true;
        if (IsPlayCancelSE)
            PlayCancelSE();
        Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        try
        {
            if (Stacker is { } stacker && stacker.Holds(this))
                await stacker.Pop();
        }
        finally
        {
            AppGameScene.PopScene();
            OnLeft();
            Hud?.ChangeVisible(TransitionAnchor.All);
            onComplete?.Invoke();
        }
    }

    protected virtual void OnLeft() { }

    /// <summary>A tap beside the screen leads home; from a look around, back to the screen.</summary>
    protected virtual void OnTapUp(Vector2 position, SceneObject? tapped)
    {
        if (CommonUI.I.Shield.IsFilled || Stacker?.Peek != this)
            return;
        if (isView)
            EndViewMode();
        else if (tapped is null)
            OnCloseButton();
    }

    /// <summary>The player looks around without the screen.</summary>
    public void OnClickViewMode()
    {
        isView = true;
        Hud?.ChangeVisible(TransitionAnchor.None);
        Transition(AnimIndex_Out).Forget();
        headerFooter.Hide();
        ShowAround(isOn: true);
    }

    void EndViewMode()
    {
        isView = false;
        Hud?.ChangeVisible(TransitionAnchor.Header);
        Transition(AnimIndex_In).Forget();
        headerFooter.Show();
        ShowAround(isOn: false);
    }
}
