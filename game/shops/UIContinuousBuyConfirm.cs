/*
 * Shows what is to be paid, its price, and the player's rubies before and after, and passes yes or
 * no to the caller. OnOpen remembers which parts of the HUD are visible, hides them and fills the
 * screen. OnAnswered stores the answer and brings the HUD back, and OnClose hands the stored
 * answer to Param.OnClosed, so the answer has to be stored before the screen closes.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks before something that stands on the island already is paid with rubies.</summary>
public sealed class UIContinuousBuyConfirm : UIQuestion<UIContinuousBuyConfirm.Param, bool>
{
    public const string AssetPath = "UI/Shop/ContinuousBuyConfirm";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>What is paid.</summary>
        public IGridObject? GridObject;

        public int Price;
        public ItemCategory PriceType;
        public Action<bool>? OnClosed;

        public Param() => isForegroundTopUI = true;
    }

    /// <summary>Rubies of one kind.</summary>
    [Serializable]
    public sealed class CurrencyInfo
    {
        public Label beforeValueText = null!, afterValueText = null!;

        public void Setup(int beforeValue, int usedValue)
            => (beforeValueText.Text, afterValueText.Text) = ($"{beforeValue}", $"{beforeValue - usedValue}");
    }

    public UITransitionBase m_Transition = null!;
    public UIThumbnailBase icon = null!;
    public UICurrencyIcon m_PriceIcon = null!;
    public SceneObject bothGoldRootObj = null!, goldOnlyRootObj = null!;
    public CurrencyInfo bothFreeGoldInfo = new(), bothPaidGoldInfo = new(), paidGoldOnlyInfo = new();

    /// <summary>
    /// Kept when OnOpen gets null, so that neither it nor OnClose has to check.
    /// </summary>
    Param param = new();
    TransitionAnchor prevTransitionAnchor = TransitionAnchor.All;
    bool isClickOk;

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    public override UITransitionBase GetTransition() => m_Transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        // Read before the next line hides the HUD, or None would be what comes back later. Without
        // a HUD the old value stays, at first All.
        prevTransitionAnchor = Hud?.VisibleAnchor ?? prevTransitionAnchor;
        Hud?.ChangeVisible(TransitionAnchor.None);
        m_PriceIcon.ChangeIcon(this.param.PriceType);
        ShowRubies(
            ServerDataManager.I.UserGold ?? new UserGold(), this.param.Price,
            isPaidOnly: this.param.PriceType == ItemCategory.StarRuby);
        icon.SetIcon(this.param.GridObject switch
        {
            DecoControl deco => ServerDataManager.I.Deco.Get(deco.Id),
            FacilityControl { Data: { } facility } => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, facility.FacilityId)),
            _ => null,
        });
        return null;
    }

    /// <summary>Those that were given are spent first.</summary>
    void ShowRubies(UserGold held, int price, bool isPaidOnly)
    {
        goldOnlyRootObj.SetActive(isPaidOnly);
        bothGoldRootObj.SetActive(!isPaidOnly);
        // With 30 free, 50 paid and a price of 40, free goes from 30 to 0 and paid from 50 to 40.
        // For star rubies the whole price comes off the paid ones, 50 to 10.
        var free = Math.Min(held.FreeGold, price);
        paidGoldOnlyInfo.Setup(held.PaidGold, price);
        bothFreeGoldInfo.Setup(held.FreeGold, free);
        bothPaidGoldInfo.Setup(held.PaidGold, price - free);
    }

    public void OnClickOK() => Answer(true);
    public void OnClickNo() => OnEscape(null);

    protected override void OnAnswered(bool given)
    {
        isClickOk = given;
        Hud?.ChangeVisible(prevTransitionAnchor);
    }

    public override IEnumerator? OnClose()
    {
        param.OnClosed?.Invoke(isClickOk);
        return null;
    }
}
