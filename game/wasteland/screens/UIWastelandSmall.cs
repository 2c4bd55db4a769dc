using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// A small palette beside something wild: the player drags the tool onto it. A tap on another one brings the palette there.
/// </summary>
public sealed class UIWastelandSmall : AppStackableUIBase<UIWastelandSmall.Param>
{
    public const string AssetPath = "UI/Wasteland/WastelandPalette";

    const int Index_Anim_In = 0, Index_Anim_Out = 1;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public DecoWasteland Target = null!;
    }

    public float durationMoveCamera = 0.2f;
    public Ease easeMoveCamera = Ease.InOutQuint;
    public float coinUIScaleDuration = 0.13f, coinUIStartDelay;
    public UIHeaderFooter headerFooter = null!;

    /// <summary>Goes with the target.</summary>
    public RectTransform rootTrans = null!;

    /// <summary>The palette is as much lower where no coins are asked for.</summary>
    public float coinLine;

    public UIItemAmount hasAmount = null!;
    public Label needAmount = null!;
    public UIWastelandSmallCell item = null!;
    public SceneObject coinRoot = null!, lackBadge = null!;
    public UIItemAmount coinAmount = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    /// <summary>From the target to the palette, as the camera sees it.</summary>
    public Vector3 posOffset_M = new(-0.7f, 0.4f, 0f);

    IDisposable? aboveEverything;
    bool isRemoving;
    float height;

    public DecoWasteland? Target { get; private set; }

    /// <summary>Called when something was cleared.</summary>
    [field: NotSaved] public Action? OnRemoval { get; set; }

    WastelandInfo Info => Target!.WastelandInfo!;
    static int Coins => ServerDataManager.I.User?.Coin ?? 0;

    protected override void OnCreate()
    {
        height = rootTrans.SizeDelta.Y;
        rootTrans.Owner.SetActive(false);
    }

    public override IEnumerator OnOpen(Param? param)
    {
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.Wasteland]));
        headerFooter.ChangeTitle(Text(TextIdWasteland.Scene_Title));
        headerFooter.Show();
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.Header);
        InputManager.OnTapUpGlobal += OnTapUp;
        ChangeTarget(param!.Target);
    }

    void OnTapUp(Vector2 position, SceneObject? touched)
    {
        if (isRemoving || ServerDataManager.I.User is not { IsTutorialEnd: true })
            return;
        if (touched.OrNull()?.FindInParents<DecoWasteland>() is { TakesTool: true } piece)
            ChangeTarget(piece);
        else
            OnEscape(null);
    }

    public void ChangeTarget(DecoWasteland piece)
    {
        aboveEverything?.Dispose();
        Target = piece;
        aboveEverything = RenderingUtility.SetMostTopMaterialParameters(piece.Owner);
        rootTrans.Owner.SetActive(true);
        PlacePalette();
        var camera = CameraManager.I.Control;
        camera.MoveLookAtAndDistance(
            piece.CachedTransform.Position, camera.Distance, durationMoveCamera, easeMoveCamera, autoXRotation: true);
        piece.PreloadRemovalTemplate().Forget();
        UpdateData(isDelivering: false);
    }

    protected override void OnLateUpdate() => PlacePalette();

    void PlacePalette()
    {
        if (!Target.IsAlive())
            return;
        var camera = CameraManager.I.Main;
        var seen = camera.OnScreen(Target.CachedTransform.Position + Vector3.Transform(posOffset_M, camera.transform.Rotation));
        rootTrans.Position = new Vector3(Canvas.FromScreen(rootTrans, seen), 0f);
    }

    void UpdateData(bool isDelivering)
    {
        var (toolId, removalItemAmount) = (Info.RemovalItemAmount.ItemId, Info.RemovalItemAmount.Amount);
        if (UserItem.GetIfNoExistCreate(toolId) is not { } useItem)
            return;
        hasAmount.UpdateData(useItem.Amount, removalItemAmount, 0f);
        needAmount.Text = $"{removalItemAmount}";
        coinRoot.SetActive(Info.RequiredCoin > 0);
        rootTrans.SizeDelta = rootTrans.SizeDelta with { Y = Info.RequiredCoin > 0 ? height : height - coinLine };
        coinAmount.UpdateData(Info.RequiredCoin, 0, 0f);
        lackBadge.SetActive(!isDelivering && Coins < Info.RequiredCoin);
        item.Setup(Target!, useItem, removalItemAmount, OnUseItem);
        sequencePlayer.Play(Index_Anim_In);
    }

    /// <param name="tellShortage">Set while the player has too little of the tool.</param>
    void OnUseItem(Action? tellShortage)
    {
        if (tellShortage is not null)
            tellShortage();
        else if (Coins < Info.RequiredCoin)
            TellLackOfCoins().Forget();
        else if (!isRemoving)
            Remove().Forget();
    }

    async Task TellLackOfCoins()
    {
        rootTrans.Owner.SetActive(false);
        var body = Text(TextIdWasteland.Error_Dialog_NoCoin, Info.RequiredCoin - Coins);
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, Text(TextIdCommon.CommonDialogTitle), body);
        OnEscape(null);
    }

    /// <summary>The tool falls onto it; what comes of it is seen on the bare island.</summary>
    async Task Remove()
    {
        var piece = Target!;
        isRemoving = true;
        try
        {
            using var touches = CommonUI.KeepTouchesOff();
            using var header = new FrozenHeader(UIGameTopHeader.ViewType.Coin);
            sequencePlayer.Play(Index_Anim_Out);
            GameUI.I.WorldSpaceUI.OpenFarmlandPlantingEffect(piece.Owner, item.icon.Sprite, UIFarmlandPlantingIcon.Type.Wasteland);
            await piece.RequestRemovalApi(DestroyToken);
            header.Keep();
        }
        catch
        {
            isRemoving = false;
            if (this.IsAlive())
                UpdateData(isDelivering: false);
            throw;
        }
        GameUI.I.Top.Header.CoinUIUpdateAnim(coinUIScaleDuration, coinUIStartDelay).Forget();
        piece.CanOpenUI = false;
        OnRemoval?.Invoke();
        piece.PlayItemCatchAndRemoval();
        OnEscape(null);
    }

    public override IEnumerator? OnClose()
    {
        LetGo();
        headerFooter.Hide();
        return null;
    }

    void LetGo()
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        aboveEverything?.Dispose();
        aboveEverything = null;
    }

    protected override void OnDestroy() => LetGo();
}
