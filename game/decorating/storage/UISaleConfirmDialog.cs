using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows what leaves the storage and what the player has afterwards, and then sells it.</summary>
public sealed class UISaleConfirmDialog : AppStackableUIBase<UISaleConfirmDialog.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <param name="choice">What is to be sold.</param>
        /// <param name="onSell">Told how many coins that brought.</param>
        public Param(UISaleItemSelect choice, Action<int> onSell) => (Choice, OnSell, IsDialog) = (choice, onSell, true);

        public UISaleItemSelect Choice { get; }
        public Action<int> OnSell { get; }
    }

    [Serializable]
    public sealed class UISaleItemCell
    {
        public UIThumbnailBase itemIcon = null!;
        public Label amountText = null!;
    }

    public const string AssetPath = "UI/FacilityDeco/SaleConfirmDialog";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UISaleItemCell[] cells = [];

    /// <summary>Holds the second half of them.</summary>
    public SceneObject secondRow = null!;

    public Label beforeRubyText = null!;
    public Label afterRubyText = null!;
    public Label beforeCoinText = null!;
    public Label afterCoinText = null!;

    Param param = null!;
    int acquiredRubys, acquiredCoins;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(OnClickOK, () => OnEscape(null));
        var sold = this.param.Choice.DataList;
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].itemIcon.Owner.SetActiveCheck(i < sold.Count);
            if (i >= sold.Count)
                continue;
            cells[i].itemIcon.SetIcon(sold[i].Deco);
            cells[i].amountText.Text = $"{sold[i].SaleAmount}";
        }
        secondRow.SetActiveCheck(sold.Count > cells.Length / 2);
        (acquiredRubys, acquiredCoins) = this.param.Choice.Worth;
        beforeRubyText.Transform.Parent!.Owner.SetActiveCheck(acquiredRubys > 0);
        var (heldRubies, heldCoins) = (ServerDataManager.I.UserGold?.Sum ?? 0, ServerDataManager.I.User?.Coin ?? 0);
        (beforeRubyText.Text, afterRubyText.Text) = ($"{heldRubies}", $"{heldRubies + acquiredRubys}");
        (beforeCoinText.Text, afterCoinText.Text) = ($"{heldCoins:#,0}", $"{heldCoins + acquiredCoins:#,0}");
        return null;
    }

    void OnClickOK() => Sell().Forget();

    async Task Sell()
    {
        using var hold = CommonUI.KeepTouchesOff();
        var (choice, header) = (param.Choice, GameUI.I.Top.Header);
        var request = new DecoSellRequest
        {
            Sales = [.. choice.DataList.Select(static owned => new DecoSale { UserDecoId = owned.UserDecoId, Amount = owned.SaleAmount })],
        };
        header.IsDisableUpdateCoinAmount = true;
        if (await NetworkManager.Ask(new DecoSellApi { Param = request }) is null)
        {
            header.IsDisableUpdateCoinAmount = false;
            return;
        }
        OnEscape(() => param.OnSell(acquiredCoins));
    }
}
