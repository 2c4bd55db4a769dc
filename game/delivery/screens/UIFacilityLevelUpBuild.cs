using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// The player throws the builder beside a house what its next level takes. Then the server is asked,
/// and the screen around it shows what has come of it.
/// </summary>
public class UIFacilityLevelUpBuild : Component
{
    public sealed class Param
    {
        public FacilityControlBase Place = null!;

        /// <summary>The player's record of the place.</summary>
        public string PlaceId = "";

        /// <summary>The one that is to be reached.</summary>
        public ILevelUpBuild Level = null!;
        public LevelupBuildObject ReserveBuild = null!;
        public UIHeaderFooter HeaderFooter = null!;

        /// <summary>From here on the player can't go back.</summary>
        public Action? OnStartLevelUp;

        /// <summary>The server has refused, and the player may try again.</summary>
        public Action? OnTakenBack;
        public Action? OnCompleteLevelupApi;
        public Action<UIItemLackDialog.TransitionParam>? OnTapLackExplanationDialogMove;
    }

    public enum TransitionType { In = 0, Out = 1 }

    const TextIdFacilityAndExpedition Text_LvUp_NoEnoughLabel = TextIdFacilityAndExpedition.Facility_LevelUp_NoEnoghLevel;
    const float CoinDuration = 0.3f, AimDuration = 0.3f;

    /// <summary>What was handed over is counted there, side by side, and the last number still has to fit in.</summary>
    const float FarthestTarget = 0.79f;

    public SimpleTweenSequencePlayer transitionSequence = null!;
    public UIBuildTopDropItem dropItem = null!;
    public UIBuildTopInfo info = null!;
    public UINextLevelInfoBase nextLevelInfo = null!;
    public float dropItemAmountCountUpDuration = 1f;
    public Vector3 dropTargetOffset = new(0, 0.3f, 0);
    public UIItemAmount[] dropItemAmount = [];
    public RectTransform dropTargetRect = null!;

    /// <summary>Tells from which level of the player on it goes on.</summary>
    public SceneObject lvLimitRoot = null!;
    public Label lvLimitText = null!, lvLimitLabel = null!;

    Param param = null!;
    ILevelUpBuild data = null!;

    DeliveryDesk Desk => field ??= new DeliveryDesk(dropItem, info, dropItemAmount, dropItemAmountCountUpDuration);

    public bool IsShow { get; private set; }

    static UIGameTop? Hud => GameUI.GetInstance()?.Top.OrNull();
    protected virtual string Title => Text(TextIdFacilityAndExpedition.Facility_LevelUp_Title);

    public async Task Show(Param param, CancellationToken token)
    {
        if (IsShow)
            return;
        (IsShow, this.param, data) = (true, param, param.Level);
        Hud?.Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, data.GetRequireCoin(), isShowBadge: true);
        Hud?.ChangeVisible(TransitionAnchor.Header);
        await DeliveryResources.Load(data.GetPlanningRequireItemIds());
        token.ThrowIfCancellationRequested();
        Owner.SetActive(true);
        param.HeaderFooter.ChangeTitleImmidiate(Title);
        if (!dropItem.IsInited)
            await dropItem.Init();
        dropItem.OnStartShow();
        Desk.Begin(GetWishes());
        Desk.ShowInfo();
        nextLevelInfo.Setup(param.Place, data);
        ShowLimit();
        await transitionSequence.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = (int)TransitionType.In }, token: token);
        if (data.CanLevelUp)
            await Desk.InitDropItem(data.GetPlanningRequireItemIds(), token);
        CheckLevel(data);
    }

    /// <summary>The player has seen what is next: it is new no longer.</summary>
    protected virtual void CheckLevel(ILevelUpBuild next)
    {
        var level = (IFacilityLevel)next;
        ServerDataManager.I.FacilityLevel.CheckedFacilityLevel(level.TypeOfIFacility, level.FacilityId, level.Level);
    }

    void ShowLimit()
    {
        lvLimitRoot.SetActive(!data.CanLevelUp);
        lvLimitLabel.Text = Text(Text_LvUp_NoEnoughLabel);
        lvLimitText.Text = data.NeedUserLevel.ToString();
        foreach (var cell in info.Cells)
            cell.Get<UIItemInfoAttach>()?.ChangeShowUserAmount(!data.CanLevelUp);
    }

    DeliveryDesk.Wishes GetWishes() => new()
    {
        Plan = data, Receiver = param.ReserveBuild.BuildingMewkin, Stacker = GameUI.I.Stacker, CanPay = CanPay,
        Request = Request, OnArrive = OnArrive, OnDone = () => param.OnCompleteLevelupApi?.Invoke(),
        OnTakenBack = OnTakenBack, OnTapLackExplanationDialogMove = way => param.OnTapLackExplanationDialogMove?.Invoke(way),
        CanDrop = static () => GameUI.I.Stacker.Peek is not IAssignGradeupableUI { CurrentState: not IAssignGradeupableUI.State.FacilityLevelUp },
    };

    /// <summary>The camera has reached the builder: things must be dropped there.</summary>
    public void OnCompleteMoveCamera()
    {
        var screen = CameraManager.I.Main.WorldToScreenPoint(param.ReserveBuild.CarryPosition + dropTargetOffset);
        dropTargetRect.Position = new Vector3(
            Canvas.FromScreen(dropTargetRect, new Vector2(Math.Min(screen.X, Display.Size.X * FarthestTarget), screen.Y)),
            dropTargetRect.Position.Z);
    }

    bool CanPay()
    {
        if (ServerDataManager.I.User?.Coin >= data.GetRequireCoin())
            return true;
        GameUI.I.Stacker.Open<UIItemLackDialog>(UIItemLackDialog.AssetPath, new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.Coin, NeedCount = data.GetRequireCoin(),
            OnClickOK = way => param.OnTapLackExplanationDialogMove?.Invoke(way),
        }).Forget();
        param.ReserveBuild.ResetCarry();
        return false;
    }

    void OnArrive(Item item, bool isClick)
    {
        param.ReserveBuild.OnThrowItem(item.ItemId, isClick);
        param.ReserveBuild.BuildingMewkin.OrNull()?.Model.AimStart(
            new LookAtFeature.Data(CameraManager.I.Control.CachedTransform), AimDuration);
    }

    void OnTakenBack()
    {
        param.ReserveBuild.OrNull()?.ResetCarry();
        param.OnTakenBack?.Invoke();
    }

    /// <summary>The builder has everything first.</summary>
    async Task<bool> Request()
    {
        param.OnStartLevelUp?.Invoke();
        await Wait.Until(() => Desk.Reserve.IsAllArrived, DestroyToken);
        using var header = new FrozenHeader(UIGameTopHeader.ViewType.Coin);
        await data.RequestApi(param.PlaceId, data.Level);
        header.Keep();
        Hud?.UIExp.UpdateExp(isImmediate: false);
        await PlaySubCoins();
        return true;
    }

    Task PlaySubCoins() => Hud?.Header.CoinUIUpdateAnim(CoinDuration, 0f, DestroyToken) ?? Task.CompletedTask;

    /// <summary>Whatever was thrown and not used is the player's again.</summary>
    public async Task Hide(bool isSkip)
    {
        if (!IsShow)
            return;
        IsShow = false;
        Hud?.Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);
        Hud?.ChangeVisible(TransitionAnchor.None);
        Desk.ResetReserveItemCount();
        Desk.Release();
        await transitionSequence.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = (int)TransitionType.Out }, isSkip);
        if (this.IsAlive())
            Owner.SetActive(false);
    }

    protected override void OnDestroy() => Desk.Release();
}
