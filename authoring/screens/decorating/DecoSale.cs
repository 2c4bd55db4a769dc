using Engine.UI;

namespace Authoring.Screens;

/// <summary>Decorations that are sold out of the storage.</summary>
static class DecoSale
{
    const float BarHeight = 132;

    /// <param name="holder">Takes the list of decorations, and below it what belongs to selling.</param>
    /// <param name="facilityTab">Rests meanwhile.</param>
    public static UIFacilityDeco_Deco Make(SceneObject holder, Button facilityTab)
    {
        var sale = holder.Add<UIFacilityDeco_Deco>();
        sale.facilityTab = facilityTab;
        sale.shelf = DecoLists.Grid(holder, Place.Fill(0, BarHeight, 0, 0), columns: 4);
        sale.restingBar = holder.Box("Resting", Place.Bottom(0, BarHeight));
        sale.shelf.sortFilterListManager = sale.restingBar.SortButton("Sort", Place.At(0, 0.5f, 4, 0, 508, 112));
        sale.searchButton = sale.restingBar.IconButton("Search", Place.At(0, 0.5f, 522, 0, 116, 112), Style.Calm, Icons.Get("search"))
            .Calls(sale.OnClickSearch);
        sale.sellButton = sale.restingBar.CoinButton("Sell", Place.At(1, 0.5f, -4, 0, 226, 112), Style.Calm, "売る").Calls(sale.OnClickSell);
        var bar = holder.Box("Choice", Place.Bottom(0, BarHeight));
        sale.saleItemSelect = bar.Add<UISaleItemSelect>();
        sale.saleItemSelect.resetButton = bar.IconButton("Reset", Place.At(0, 0.5f, 4, 0, 116, 108), Style.No, Icons.Get("undo"))
            .Calls(sale.saleItemSelect.OnClickReset);
        sale.saleItemSelect.selectedCountText = bar.Text(
            "Kinds", Place.At(0, 0.5f, 134, 0, 116, 60), "", (Style.Number with { Size = 36 }).Centered());
        sale.saleItemSelect.coinAmountText = bar.CurrencyPill("Coins", Place.At(0, 0.5f, 270, 0, 250, 84), "coin", "0");
        sale.saleItemSelect.rubyAmountText = bar.CurrencyPill("Rubies", Place.At(0, 0.5f, 270, 84, 250, 84), "ruby", "0");
        sale.saleCoinRoot = bar.FindByName("Coins")!.RectTransform;
        sale.saleOKButton = bar.Button("Ok", Place.At(1, 0.5f, -4, 0, 300, 112), Style.Go, "売る").Calls(sale.OnClickSaleOK);
        return sale;
    }

    public static void MakeQuestion(SceneObject top, UISaleConfirmDialog dialog)
    {
        const int columns = 5;
        const float size = 140, gap = 12;
        (dialog.window, dialog.transition) = top.GrowingDialog(Style.SmallFrame.X, "売りますか？");
        var panel = dialog.window.Owner;
        SceneObject[] rows = [panel.Line("Things", size), panel.Line("More", size)];
        dialog.secondRow = rows[1];
        dialog.cells = [.. Enumerable.Range(0, UISaleItemSelect.MaxItemCount).Select(i =>
        {
            var icon = rows[i / columns].FramedIcon(
                $"Thing{i}", Place.Center((i % columns - (columns - 1) / 2f) * (size + gap), 0, size, size));
            return new UISaleConfirmDialog.UISaleItemCell
            {
                itemIcon = icon,
                amountText = icon.Owner.Text("Amount", Place.Bottom(2, 44, 8), "", (Style.Number with { Size = 34 }).Outlined(Color.White)),
            };
        })];
        (dialog.beforeCoinText, dialog.afterCoinText) = Sum("Coins", "coin");
        (dialog.beforeRubyText, dialog.afterRubyText) = Sum("Rubies", "ruby");
        var buttons = panel.Line("Buttons", 124);
        buttons.Button("Cancel", Place.At(0, 0.5f, 8, 0, 350, 116), Style.No, "やめる").Calls(dialog.window.OnClickCancel);
        buttons.CoinButton("Ok", Place.At(1, 0.5f, -8, 0, 350, 116), Style.Go, "売る").Calls(dialog.window.OnClickOk);

        (Label Before, Label After) Sum(string name, string icon)
        {
            var line = panel.Line(name, 72);
            line.Counted("Icon", Place.At(0.5f, 0.5f, -300, 0, 72, 72), icon);
            line.Picture("Arrow", Place.At(0.5f, 0.5f, 30, 0, 56, 56), Icons.Get("next"), Style.Faint);
            return (
                line.Text("Before", Place.At(0.5f, 0.5f, -130, 0, 240, 64), "", Style.Number.Centered()),
                line.Text("After", Place.At(0.5f, 0.5f, 190, 0, 240, 64), "", Style.Number.Centered(), Style.Mark));
        }
    }
}
