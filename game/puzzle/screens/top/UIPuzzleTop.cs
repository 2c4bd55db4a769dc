/*
 * Runs the screen where the player picks a puzzle ticket. OnOpen looks for a kept game, starts the
 * music and the background, and sends a request; its answer leads to SetupList, which builds the
 * list from the tickets held. Taps and preselected tickets both end in Choose, which keeps
 * SelectedPass, the marks in the list, the inventory and the bottom panel in step. If a kept game
 * exists, RequestApi goes on to resume it instead of waiting for a choice. Leave undoes what
 * OnOpen did to sound and camera before the screen is popped.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Where the player chooses a ticket and begins.</summary>
public sealed partial class UIPuzzleTop : AppStackableUIBase<UIPuzzleTop.Param>, ISearchableScrollView<int>
{
    public const string AssetPath = "UI/Puzzle/Top/PuzzleTop";
    /// <summary>
    /// From FarIndex on, a ticket is scrolled to before its cell is looked up.
    /// </summary>
    const int PuzzleBGMId = 40, ScrollContentCount = 20, FarIndex = 10, SelectSE = 13;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public PuzzlePass? SelectPuzzlePass;

        /// <summary>Null when the screen is to load it itself.</summary>
        public PuzzleBg? PuzzleBgData;
    }

    /// <summary>
    /// The values are indexes into the sequences of mainTransition, as those of LeftTransition are
    /// for leftTransition, so reordering either side plays the wrong animation.
    /// </summary>
    enum Transition
    {
        ShowMainUI = 0,
        HideMainUI = 1,
        ShowExChange = 2,
        HideExChange = 3,
    }

    enum LeftTransition
    {
        In = 0,
        Out = 1,
    }

    public ScrollView scrollView = null!;
    public UIPuzzleTopCell cell = null!;
    public SceneObject emptyView = null!;

    /// <summary>The tickets leave the room beside them to the chosen one.</summary>
    public WideWindowPlace ticketPlace = null!;

    /// <summary>Asks for a ticket to be chosen.</summary>
    public SceneObject waiting = null!;
    public SortFilterListManager sortFilterListManager = null!;
    public UIPuzzleTopBottom bottom = null!;
    public SimpleTweenSequencePlayer mainTransition = null!;
    public SimpleTweenSequencePlayer leftTransition = null!;
    public UIAssignItemInventory itemInventory = null!;
    public Canvas canvas = null!;
    public Engine.Rendering.Sprite? normalTicketBg, grayTicketBg;

    readonly CancellationTokenManager puzzleTopAPICTM = new();
    Param param = new();
    PuzzleBg? puzzleBgData;
    PuzzleTopResponse? response;
    /// <summary>
    /// The first list has all usable tickets, the second those that the sort dialog let through, in
    /// the order shown. Index in the data is the place in the second once OnDecideSort has run.
    /// </summary>
    List<UIPuzzleTopCell.Data> cellDataList = [], filteredList = [];
    /// <summary>
    /// isShowed keeps OnShow from opening twice; OpenBoard clears it so that the return from a game
    /// opens the screen afresh. isEscape is set once by Leave and stays set.
    /// </summary>
    bool noNeedOpenAnim, isShowed, isEscape;
    Interlude? music;
    /// <summary>
    /// So far back that no first tap can pass for a quick second one.
    /// </summary>
    double selectedAt = double.MinValue;

    public UserPuzzlePass? SelectedPass { get; private set; }
    public bool IsStartPuzzle { get; set; }

    static UIItemCollecting? Collecting => GameUI.I.Top?.ItemCollecting;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        // Read before the request starts, because OnShow, RequestApi and OnEscape all decide by
        // it.
        resumeData = SaveData.Load<PuzzleSaveData>(PuzzleSaveData.Key);
        if (SoundManager.IsValid)
        {
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, 1f);
            music = SoundManager.I.BGM.Bring(PuzzleBGMId);
        }
        CameraManager.I.Cover(this, true);
        LoadBackground().Forget();
        bottom.Init(OnTicketGradeUP);
        // Puts everything at its hidden end at once, so that OnShow has something to slide in.
        Play(Transition.HideMainUI, LeftTransition.Out, isImmediate: true);
        bottom.UpdateInfo(null, isGradeUp: false);
        RequestApi(isFirst: true, puzzleTopAPICTM.CreateToken()).Forget();
        return null;
    }

    async Task LoadBackground() => puzzleBgData = param.PuzzleBgData ?? await AssetBundleResources.LoadAsync<PuzzleBg>(PuzzleBg.AssetPath);

    /// <summary>
    /// The callback hangs on the left transition alone; whoever waits for it does not wait for the
    /// main one.
    /// </summary>
    void Play(Transition main, LeftTransition left, bool isImmediate = false, Action? onEnd = null)
    {
        mainTransition.Play((int)main);
        leftTransition.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)left, onEnd = onEnd });
        if (!isImmediate)
            return;
        mainTransition.Skip();
        leftTransition.Skip();
    }

    public override IEnumerator? OnShow()
    {
        if (isShowed)
            yield break;
        isShowed = true;
        PutCollectingAside();
        Play(Transition.ShowMainUI, LeftTransition.In);
        ShowHeaderFooter(Text(TextIdPuzzleUI.UITitle));
        if (noNeedOpenAnim)
        {
            noNeedOpenAnim = false;
            yield break;
        }
        // Gives the screen one frame before the curtain opens.
        yield return null;
        // With a kept game the curtain stays as it is, since Resume leads straight on to the
        // board.
        if (resumeData is null)
            PuzzleCurtain.Open().Forget();
    }

    async Task RequestApi(bool isFirst, CancellationToken token)
    {
        try
        {
            response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new PuzzleTopApi(), isSheild: false);
        }
        catch when (this.IsAlive())
        {
            // The player gets out from behind the curtain. A game that was left waits until the next time.
            resumeData = null;
            PuzzleCurtain.Open().Forget();
            throw;
        }
        // Leave and OnDestroy cancel the token, so an answer that comes too late does not rebuild
        // the list.
        token.ThrowIfCancellationRequested();
        // The tickets come from ServerDataManager rather than from the response, so this has to
        // wait until the request is through.
        SetupList(isFirst, playShowAnimation: true);
        await CheckSelectPuzzlePass(checkRarity: false);
        token.ThrowIfCancellationRequested();
        bottom.TopInfo.Setup(response);
        // Comes last, when the list behind the board is complete.
        if (resumeData is { } kept)
            await Resume(kept, token);
    }

    void SetupList(bool isFirst, bool playShowAnimation)
    {
        // Filtering comes before numbering, so the indexes have no gaps: amounts of 2, 0 and 1
        // give two rows, 0 and 1. The pattern also drops tickets without a PuzzlePass, which is
        // why later code may read it without a null check.
        cellDataList =
        [
            .. ServerDataManager.I.UserPuzzlePass
                .GetAll().Where(static held => held.Amount > 0 && held.PuzzlePass is { IsOtherAreaPuzzlePass: false })
                .Select((held, i) => new UIPuzzleTopCell.Data(held, i, OnSelected)),
        ];
        // The scroll view is built from the cell template just once; later loads only exchange its
        // data.
        if (isFirst)
            scrollView.Build(cellDataList, cell.Owner, ScrollContentCount);
        else
            scrollView.Rebuild(cellDataList);
        emptyView.SetActive(cellDataList.Count == 0);
        waiting.SetActive(cellDataList.Count > 0);
        ticketPlace.IsNeeded = cellDataList.Count > 0;
        sortFilterListManager.Setup(new SortFilterListManager.Param
        {
            ViewType = UISortFilterDialog.ViewType.Puzzle,
            DataList = [.. cellDataList],
            OnDecideSort = OnDecideSort,
        });
        FillInventory(null);
        // On the first load OnShow plays this transition.
        if (!isFirst && playShowAnimation)
            Play(Transition.ShowMainUI, LeftTransition.In);
    }

    void FillInventory(RecipeMaterial[]? materials)
        => itemInventory.SetupByPuzzle(materials, cellDataList.Select(static data => data.Pass.PuzzlePass!), show: false);

    /// <summary>
    /// The indexes are given out anew, because CheckSelectPuzzlePass scrolls by them and they have
    /// to match the order on screen.
    /// </summary>
    void OnDecideSort(List<ISortableData> sorted)
    {
        filteredList = [.. sorted.Cast<UIPuzzleTopCell.Data>()];
        foreach (var (index, data) in filteredList.Index())
            data.Index = index;
        scrollView.Rebuild(filteredList);
    }

    /// <summary>Chooses the ticket that the player was led here for.</summary>
    async Task CheckSelectPuzzlePass(bool checkRarity)
    {
        if (param.SelectPuzzlePass is not { } wanted)
            return;
        // The wish is good for one time; left in place, it would choose the ticket again after
        // each reload.
        param.SelectPuzzlePass = null;
        // Lets a frame pass after the list was rebuilt, before its cells are searched.
        await Wait.NextFrame(DestroyToken);
        // The very same ticket is preferred. If it is no longer held, one of equal rarity whose
        // main piece gives the same reward will do, and with neither nothing is chosen.
        if ((cellDataList.Find(data => data.Pass.PuzzlePassId == wanted.PuzzlePassId)
            ?? cellDataList.Find(data => IsLike(data.Pass.PuzzlePass!, wanted))) is not { } found)
            return;
        // A ticket at index 9 is looked up directly, one at index 10 is scrolled to first, since
        // FindCell sees only cells that hold data at the moment.
        if (found.Index >= FarIndex)
        {
            scrollView.ScrollTo(found.Index, 0f, 100000f);
            await Wait.Until(() => !scrollView.IsAutoScrolling, DestroyToken);
        }
        // Here checkRarity is passed on as isGradeUp, so it affects the bottom panel and not the
        // search.
        if (FindCell(data => data == found) is { } shown)
            Choose(shown, checkRarity);
    }

    /// <summary>Of the same grade, and about the same thing.</summary>
    static bool IsLike(PuzzlePass pass, PuzzlePass wanted)
        => pass.Rarity == wanted.Rarity && (pass.GetMainPuzzlePiece(), wanted.GetMainPuzzlePiece()) is ({ } own, var piece)
            && own.RewardType == piece?.RewardType && own.RewardId == piece.RewardId;

    /// <summary>
    /// Searches the cells that exist in the scroll view, not the list of data; null can therefore
    /// also mean that the ticket has no cell just now.
    /// </summary>
    UIPuzzleTopCell? FindCell(Predicate<UIPuzzleTopCell.Data> isWanted)
        => scrollView.Content?.Owner.FindAll<UIPuzzleTopCell>().FirstOrDefault(shown => shown.CurrentData is { } data && isWanted(data));

    /// <summary>A tap on the chosen ticket puts it back, but not the second of two that chose it.</summary>
    public void OnSelected(UIPuzzleTopCell tapped, bool isGradeUp)
    {
        // With a TwiceTime of 0.3, taps at 10.0 and 10.2 choose the ticket and keep it, while taps
        // at 10.0 and 10.5 choose it and put it back.
        if (tapped.CurrentData!.Pass == SelectedPass && Clock.Now - selectedAt < QuickTaps.TwiceTime)
            return;
        selectedAt = Clock.Now;
        SoundEffects.Play(SelectSE);
        Choose(tapped, isGradeUp);
    }

    void Choose(UIPuzzleTopCell chosen, bool isGradeUp)
    {
        itemInventory.Close();
        var pass = chosen.CurrentData!.Pass;
        // Works as a switch: choosing the selected ticket again clears the selection. Callers that
        // want a ticket selected for certain have to clear SelectedPass first.
        SelectedPass = SelectedPass == pass ? null : pass;
        foreach (var data in filteredList)
            data.IsSelected = data.Pass.UserPuzzlePassId == SelectedPass?.UserPuzzlePassId;
        // Passing the present position keeps the list from jumping when only the marks have
        // changed.
        scrollView.Rebuild(filteredList, scrollView.NormalizedPosition);
        // If the ticket's main piece gives an item, the inventory is narrowed to that item with
        // the amount held, or 0 if the player has none. Other rewards, and no selection, bring
        // back the general contents.
        if (SelectedPass?.PuzzlePass?.GetMainPuzzlePiece() is { RewardType: ItemCategory.Item } piece)
        {
            FillInventory([
                new RecipeMaterial { ItemId = piece.RewardId, UseCount = ServerDataManager.I.UserItem.Get(piece.RewardId)?.Amount ?? 0 },
            ]);
            itemInventory.ResetScroll();
        }
        else
            FillInventory(null);
        bottom.UpdateInfo(SelectedPass, isGradeUp);
    }

    void OnTicketGradeUP(UserPuzzlePass upgraded)
    {
        // The list is rebuilt from the data held now, and the upgraded ticket is then found in it
        // like one the player was led to.
        param.SelectPuzzlePass = upgraded.PuzzlePass;
        // Without this, Choose could take the upgraded ticket for the selected one and put it
        // back.
        SelectedPass = null;
        SetupList(isFirst: false, playShowAnimation: false);
        CheckSelectPuzzlePass(checkRarity: true).Forget();
    }

    /// <summary>The player's things give way again.</summary>
    public void OnClickBeside() => itemInventory.Close();

    public void OnClickPuzzleSkill()
    {
        bottom.PausePlayButtonAnimation();
        // The button rests while the dialog is open and beats again through OnClose.
        UIPuzzleSkillItemDialog.Open(new UIPuzzleSkillItemDialog.Param { IsDialog = true, OnClose = bottom.RestartPlayButtonAnimation });
    }

    public override void OnEscape(Action? onComplete)
    {
        // While a kept game is being resumed, the key is answered but the player stays on the way
        // to the board.
        if (resumeData is null)
            Answer().Forget();
        else
            onComplete?.Invoke();

        async Task Answer()
        {
            try
            {
                await Leave();
            }
            finally
            {
                // The caller hears back even if Leave fails or returns early.
                onComplete?.Invoke();
            }
        }
    }

    /// <summary>Back to the island.</summary>
    public async Task Leave()
    {
        // Only the first call gets through, so a second one during the awaits cannot pop another
        // screen.
        if (isEscape || !Stacker.IsAlive())
            return;
        isEscape = true;
        using var hold = CommonUI.KeepTouchesOff();
        // Cancelled before the first await, so that an answer arriving during the way out changes
        // nothing more.
        puzzleTopAPICTM.Cancel();
        EndSound();
        await CameraManager.I.Uncover(this);
        HideHeaderFooter();
        ShowCollecting();
        // Comes last, after the camera, header and panel are back in place for the screen below.
        await Stacker.Pop();
    }

    /// <summary>Where the player left it, whatever a game has done with it.</summary>
    static void ShowCollecting()
    {
        // Does nothing when there is no panel or it has no Param to tell its usual anchor.
        if (Collecting is not { Param: { } param } panel)
            return;
        panel.ChangePositionAnchor(param.PositionAnchor);
        panel.ChangeVisible(true, false);
    }

    /// <summary>In wide windows it would lie over the tickets.</summary>
    static void PutCollectingAside()
    {
        if (Display.IsWide)
            Collecting?.ChangePositionAnchor(UIItemCollecting.PositionAnchor.CenterBottom);
    }

    /// <summary>The island is heard again, however the player leaves.</summary>
    void EndSound()
    {
        // Leave and OnDestroy both come here. The music field marks whether there is anything to
        // undo, so the mixer is set back just once.
        if (music is null || !SoundManager.IsValid)
            return;
        SoundManager.I.MixerControl.TransitionToPrev(1f);
        music.Dispose();
        music = null;
    }

    /// <summary>
    /// Covers the case that the screen goes away without Leave; after Leave, EndSound has nothing
    /// left to do.
    /// </summary>
    protected override void OnDestroy()
    {
        EndSound();
        puzzleTopAPICTM.Cancel();
        if (CameraManager.IsValid)
            CameraManager.I.Cover(this, false);
    }

    /// <summary>For pictures of tickets outside this list.</summary>
    public static void SetupPuzzleTicketBg(PuzzlePass pass, Image bgImg)
    {
        // The sprites belong to this screen, so if the stacker does not have it the image is left
        // as it is.
        if (GameUI.I.Stacker.Get<UIPuzzleTop>() is { } top)
            bgImg.DrawSprite(pass.PuzzlePassType == PuzzlePassType.Removal ? top.grayTicketBg : top.normalTicketBg);
    }

    int ISearchableScrollView<int>.DataListCount => filteredList.Count;
    bool ISearchableScrollView<int>.IsInitialized => scrollView.IsInitialized;
    int ISearchableScrollView<int>.GetIndex(int key, int listId)
        => response is null ? -1 : Array.FindIndex(ServerDataManager.I.UserPuzzlePass.GetAll(), held => held.PuzzlePassId == key);
    /// <summary>
    /// The key is a PuzzlePassId; the result is null while no cell holds that ticket.
    /// </summary>
    RectTransform? ISearchableScrollView<int>.GetElement(int key, int listId)
        => FindCell(data => data.Pass.PuzzlePassId == key)?.RectTransform;
}
