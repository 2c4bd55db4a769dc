using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Plays a talk over the field: words, answers, and whatever those who talk do meanwhile.</summary>
public sealed partial class UITalkTop : AppStackableUIBase<UITalkTop.Param>
{
    public const string AssetPath = "UI/Communication/TalkTop";

    /// <summary>Above whoever talks, where experience comes from.</summary>
    static readonly Vector3 ExpShowOffset = new(0, 0.5f, 0);

    const float ExpDelay = 0.5f;

    static readonly int[] chatTalkIds =
    [
        11, 12, 13, 14, 15, 21, 22, 23, 24, 25, 31, 32, 33, 34, 35, 41, 42, 43, 44, 45, 51, 52, 53, 54, 55,
    ];

    public enum Category
    {
        Front = 0,
        FieldTalk = 1,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Category Categoty;
        public MewkinBase? Target;
        public string? TargetUID;

        /// <summary>Below 1 one of the usual chats, by chance.</summary>
        public int TalkId = -1;

        /// <summary>The script's whole name, before any number.</summary>
        public string StrTalkId = "";

        public TalkType TalkType;
        public string UserMissionId = "";
        public bool ShouldSendFinish, IsField, IsForceUserChatData;
        public bool IsGetExp = true;
        public Action? OnClose;
    }

    public UIMessage uiMessage = null!;
    public UITalkSelectionList uiSelection = null!;

    /// <summary>As long as it is there, a tap goes on with the talk.</summary>
    public SceneObject tapScreenObj = null!;

    public SceneObject skipBtn = null!;
    public UITalkSubMenu uiSubMenu = null!;

    /// <summary>Pictures, one a layer.</summary>
    public Image[] imageIconList = [], imageBgList = [];

    public SceneObject toolButtonsRoot = null!;
    public UIMessageInfoControl? infoControl;

    /// <summary>Places for those who talk. The player's partner stands in the first.</summary>
    public TalkMewkinController[] talkMewkinList = [];

    readonly CancellationTokenSource playing = new();
    Param param = new();
    AdventureCtrl? adventureCtrl;
    UITransitionSplitMove? transition;
    bool isFieldFirstOpen, hasBegun, isClosing;

    /// <summary>Ends with the script, however it ends.</summary>
    CancellationToken Playing => playing.Token;

    public AdventureCtrl? AdventureCtrl => adventureCtrl;

    protected override void OnCreate() => transition = Get<UITransitionSplitMove>();

    public override UITransitionBase? GetTransition() => isFieldFirstOpen ? null : transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        talklogList = new TalkLogDataList();
        skipBtn.SetActive(true);
        isFieldFirstOpen = this.param.IsField;
        foreach (var image in imageIconList.Concat(imageBgList))
            image.Enabled = false;
        SetActiveTapScreen(false);
        var isDouble = this.param.Target is ManekinMewkin { Original: not null };
        RegistMewkin(this.param.Target, 0, this.param.IsField, isStayEnd: false, isTemporaryMewkin: isDouble, isRegistReplaceName: false);
        uiMessage.Init(this.param.Target);
        uiSubMenu.SetInteractiveBtn(false);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        transition?.SetVisible(TransitionAnchor.All);
        if (!uiSubMenu.IsOpen)
            uiSubMenu.Open();
        return null;
    }

    public override IEnumerator? OnHide()
        => TaskSteps.Run(() => Task.WhenAll(uiMessage.Close(DestroyToken), uiSubMenu.Close(DestroyToken)));

    public override IEnumerator? OnClose()
    {
        playing.Cancel();
        RemoveAllMewkin();
        CleanTempReplaceStrings();
        CountCoins();
        param.OnClose?.Invoke();
        return null;
    }

    protected override void OnDestroy() => playing.Cancel();

    /// <summary>The talk begins to show.</summary>
    public async Task ShowTransition(bool isImmidiate, CancellationToken cancellation = default)
    {
        isFieldFirstOpen = false;
        if (!isClosing)
            uiSubMenu.SetInteractiveBtn(true);
        await uiMessage.Open(isImmidiate, cancellation);
    }

    public async Task HideMessage(CancellationToken cancellation = default)
    {
        if (uiMessage.Owner.Active)
            await uiMessage.Close(cancellation);
    }

    public string GetAssetName() => string.Format(AdventureCtrl.Format_TalkScriptFile, GetScriptName());

    string GetScriptName()
    {
        if (param.StrTalkId != "")
            return param.StrTalkId;
        if (param.TalkType == TalkType.Conversation && !param.IsForceUserChatData)
            return param.TalkId.ToString("00000000");
        return $"tlk_{(param.TalkId < 1 ? chatTalkIds[GlobalRandom.Range(0, chatTalkIds.Length)] : param.TalkId):D7}";
    }

    /// <summary>Loads the talk with all that it needs.</summary>
    /// <returns>False when there is nothing to tell; the screen closes then.</returns>
    public async Task<bool> SetupSenario(Dictionary<string, string>? replaceParams, CancellationToken cancellation = default)
    {
        this.replaceParams = replaceParams ?? CommonReplaceParams;
        SetupCommand();
        if (await LoadScript(cancellation))
        {
            AddMewkinNameTempReplaceString(0);
            return true;
        }
        Close();
        return false;
    }

    /// <summary>A talk that lacks a gesture or a picture isn't played: it would stop in the middle.</summary>
    async Task<bool> LoadScript(CancellationToken cancellation)
    {
        using var hold = CommonUI.KeepTouchesOff();
        CommonUI.I.Loading.AddShowCount();
        try
        {
            if (await ServiceLocator<IContentLoader>.Instance
                .LoadAsync<TalkScriptData>(GetAssetName()) is not { commandList: not null } script)
                return false;
            script.Setup(ReplaceString);
            await adventureCtrl!.LoadScript(script, replaceParams, cancellation);
            return true;
        }
        catch (Exception error)
        {
            Faults.Warn($"{GetAssetName()} can't be played: {error.Message}");
            return false;
        }
        finally
        {
            CommonUI.I.Loading.SubShowCount();
        }
    }

    public Task AddScenario() => adventureCtrl!.AddScriptWithLoad([], replaceParams);

    public void StartScenario()
    {
        hasBegun = true;
        adventureCtrl!.Play(() => RequestClose().Forget());
    }

    /// <summary>Whoever reads the log may finish.</summary>
    public async Task RequestClose(CancellationToken cancellation = default)
    {
        if (isOpenTalkLog)
        {
            if (!canTapCloseTalkLogButton)
                CloseTalkLog();
            await Wait.Until(() => !isOpenTalkLog, cancellation);
        }
        Close();
    }

    public void Close()
    {
        if (isClosing)
            return;
        isClosing = true;
        playing.Cancel();
        SettleFade();
        SettleMusic();
        toolButtonsRoot.SetActive(false);
        // Whoever skips a question leaves nothing to answer.
        uiSelection.Clear();
        infoControl?.Close();
        CleanTempReplaceStrings();
        End().Forget();
    }

    /// <summary>Experience first, then the way out.</summary>
    async Task End()
    {
        try
        {
            TellServer().Forget();
            if (param.IsGetExp && param.Target.IsAlive() && GameUI.IsValid && GameUI.I.Top.OrNull() is { } top)
                await ShowExp(top, param.Target);
        }
        finally
        {
            IsPlayCancelSE = false;
            // The log, or a question, may lie above.
            await Wait.Until(() => Stacker is not { IsProcessing: true }, DestroyToken);
            while (Stacker is { } stacker && stacker.Holds(this))
                await stacker.Pop();
        }
    }

    /// <summary>Whoever was listened to has something else to say next time.</summary>
    async Task TellServer()
    {
        var data = ServerDataManager.I;
        if (!hasBegun || !param.ShouldSendFinish || ServiceLocator<INetworkManager>.Instance is not { } network)
            return;
        if (param.TalkType == TalkType.Conversation)
        {
            if (data.UserConversation.GetByConversationId(param.TalkId) is not { } story)
                return;
            data.UserConversation.Remove(story.GetKey(), single: true);
            await network.RequestAwaitable(
                new TalkHeardApi { IgnoreError = true, Param = { ConversationId = story.ConversationId } }, isSheild: false);
            // It has taught the player something, to be counted where that can be seen.
            await Wait.Until(static () => !GameManager.IsValid || GameManager.I.IsGameTop);
            if (GameUI.IsValid)
                GameUI.I.Top.UIExp.UpdateExp(isImmediate: false);
        }
        else if (param.Target is PlayerMewkin mewkin)
            await network.RequestAwaitable(
                new TalkHeardApi { IgnoreError = true, Param = { UserCharaId = mewkin.Data.UserCharaId, HasCalled = param.IsGetExp } },
                isSheild: false);
    }

    static async Task ShowExp(UIGameTop top, MewkinBase target)
    {
        top.ChangeVisible(TransitionAnchor.Exp | TransitionAnchor.LeftTop, () => top.UIExp.EnableUpdate = true);
        await Wait.Seconds(ExpDelay);
        await top.ItemInventory.ShowExp(
            new UIItemInventory.ShowExpParam(target.CachedTransform.Position + ExpShowOffset, 1) { IsForce = true });
    }

    public void OnTapScreen()
    {
        if (uiMessage.IsAnimationPlay)
            uiMessage.AnimationSkip();
        else
            SetActiveTapScreen(false);
    }

    public void SetActiveTapScreen(bool isActive) => tapScreenObj.SetActiveCheck(isActive);

    public void OnClickSkip()
    {
        if (isClosing || adventureCtrl?.Provider is null)
            return;
        playing.Cancel();
        adventureCtrl.Skip();
        param.Target.OrNull()?.ResetIdleClip();
        RequestClose().Forget();
    }

    /// <summary>The back key skips as well, where that is allowed.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (uiSubMenu.skipButton is { Interactable: true, Owner.Active: true })
            OnClickSkip();
        onComplete?.Invoke();
    }

    public void OnDestroyTalkScene() => adventureCtrl?.Dispose();
}

public enum TalkType
{
    Conversation = 0,
    Chat = 1,
    GiveItem1 = 2,
    GiveItem2 = 3,
}
