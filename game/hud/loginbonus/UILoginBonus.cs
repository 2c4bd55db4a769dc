using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The card with the gifts for coming back. Today's gets its stamp while the player looks on.</summary>
public sealed class UILoginBonus : AppStackableUIBase<UILoginBonus.Param>, INoticeScreen
{
    public static readonly string AssetPath = "UI/LoginBonus/LoginBonus";
    public const string GreeterPath = "ui/loginbonus/greeter";

    public enum State { Init = 0, Showing = 1, Stamp = 2, Wait = 3, Closing = 4 }

    /// <summary>The looks of the fields on the card.</summary>
    public enum BackgroundType { Normal = 1, Gold = 2, Rainbow = 3, NoAmount = 999 }

    [Serializable]
    public class CellData
    {
        public BackgroundType BackgroundType;
        public UILoginBonusCell CellTemplate = null!;
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public required UserLoginBonusPopup UserLoginBonusPopup;

        /// <summary>Called once the screen has closed.</summary>
        public Action? OnClose;

        /// <summary>Another card follows.</summary>
        public bool ExistNext;
    }

    const int In = 0, Out = 1;

    /// <summary>Seconds from field to field, before the stamp, and to look at it.</summary>
    public float delayCell = 0.1f, delayStamp = 0.5f, afterStamp = 1f;

    /// <summary>Everything arrives and leaves together.</summary>
    public SimpleTweenSequencePlayer decorationPlayer = null!;

    public UILoginBonusEventBand uiEventBand = null!;
    public Button button = null!;
    public RectTransform cellRoot = null!;
    public LayoutGroup cellLayoutGroup = null!;
    public CellData[] cellDatas = [];

    /// <summary>What the card stands on, unless it brings its own art.</summary>
    public SceneObject defaultResources = null!;

    /// <summary>Where somebody stands who is glad that the player is back.</summary>
    public Transform greeterPlace = null!;

    /// <summary>Hold the card's own art.</summary>
    public RectTransform mobileRoot = null!, bgsRoot = null!, bandLRoot = null!, bandRRoot = null!;

    readonly List<UILoginBonusCell> cells = [];

    /// <summary>Hides everything while it gets ready.</summary>
    CanvasGroup canvasGroup = null!;

    readonly CancellationTokenManager cancellation = new();
    Param param = null!;

    public State CurrentState { get; private set; }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        IsPlayCancelSE = false;
        button.Interactable = false;
        (canvasGroup = Owner.GetOrAdd<CanvasGroup>()).Alpha = 0f;
        GameUI.I.Top.CloseItemCollecting();
        var bonus = this.param.UserLoginBonusPopup.LoginBonus;
        uiEventBand.Setup(this.param.UserLoginBonusPopup);
        SetupResources(bonus);
        InitCell(bonus);
        // They came before anybody could mark them as new.
        DecoUtil.CheckDecoReward([
            .. bonus.Rewards.Where(reward => reward.DayCount == this.param.UserLoginBonusPopup.Day).Select(static reward => reward.Reward),
        ]);
        return bonus.Resouces is null ? TaskSteps.Run(Welcome) : null;
    }

    void SetupResources(LoginBonus bonus)
    {
        defaultResources.SetActive(bonus.Resouces is null);
        if (bonus.Resouces?.Instantiate(Transform) is not { } art)
            return;
        var parts = art.Get<UILoginBonusResources>()!;
        parts.mobile.Transform.SetParent(mobileRoot, keepWorld: false);
        parts.bgs.Transform.SetParent(bgsRoot, keepWorld: false);
        parts.bandL.Transform.SetParent(bandLRoot, keepWorld: false);
        parts.bandR.Transform.SetParent(bandRRoot, keepWorld: false);
        art.SetActive(false);
    }

    /// <summary>The card comes up when somebody is there to hold it.</summary>
    async Task Welcome()
    {
        if (await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(GreeterPath) is { } greeter && greeterPlace.IsAlive())
            greeter.Instantiate(greeterPlace);
    }

    void InitCell(LoginBonus bonus)
    {
        foreach (var reward in bonus.Rewards)
        {
            if (GetCellData(bonus.IsDaily ? BackgroundType.NoAmount : (BackgroundType)reward.BackgroundType) is not { } data)
                continue;
            var cell = data.CellTemplate.Owner.Copy(cellRoot).Get<UILoginBonusCell>()!;
            cell.Owner.SetActive(true);
            cell.Setup(reward, param.UserLoginBonusPopup.Day);
            cells.Add(cell);
        }
    }

    CellData? GetCellData(BackgroundType backgroundType) => Array.Find(cellDatas, data => data.BackgroundType == backgroundType);

    public override IEnumerator? OnShow()
    {
        Play(cancellation.CreateToken()).Forget();
        return null;
    }

    /// <summary>A tap ends it early.</summary>
    async Task Play(CancellationToken token)
    {
        try
        {
            (CurrentState, canvasGroup.Alpha) = (State.Showing, 1f);
            SoundEffects.Play(SE_ID.LoginBonus_Show);
            await decorationPlayer.PlayAsync(In, token: token);
            await Task.WhenAll(cells.Select((cell, i) => cell.PlayShow(delayCell * i, token)));
            await Wait.Seconds(delayStamp, token);
            CurrentState = State.Stamp;
            if (cells.Find(static cell => cell.IsDay) is { } today)
            {
                // The stamp comes down in front of the other days, which stay where they are.
                cellLayoutGroup.Enabled = false;
                today.Transform.SetAsLastSibling();
                today.PlayStampAnimation();
                await Wait.Seconds(afterStamp, token);
            }
            Finish();
        }
        catch (OperationCanceledException) { }
    }

    void Finish()
    {
        cancellation.Delete();
        (CurrentState, button.Interactable) = (State.Wait, true);
    }

    /// <summary>A tap anywhere shows the card as it will be.</summary>
    public void Skip()
    {
        if (CurrentState is not (State.Showing or State.Stamp))
            return;
        cancellation.Cancel();
        decorationPlayer.Skip();
        foreach (var cell in cells)
            cell.Skip();
        Finish();
    }

    public void OnClickOK()
    {
        Skip();
        OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        if (CurrentState == State.Wait)
            Leave().Forget();
        onComplete?.Invoke();
    }

    async Task Leave()
    {
        CurrentState = State.Closing;
        button.Interactable = false;
        using (CommonUI.KeepTouchesOff())
            await decorationPlayer.PlayAsync(Out);
        base.OnEscape(null);
    }

    public override IEnumerator? OnClose()
    {
        cancellation.Cancel();
        param.OnClose?.Invoke();
        return null;
    }
}
