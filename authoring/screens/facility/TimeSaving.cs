/*
 * Builds the dialog that offers to finish one order or all of them for rubies. Make gets the
 * window first, as both offers are set into it, then fills each half through Offer for the card
 * and Price for the button. The orders themselves are drawn by WorkQueue.Make, large for the
 * single one and small in a grid for all.
 */
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Two offers side by side: to finish one thing for rubies, or all of them.</summary>
sealed class TimeSaving : IContent
{
    /// <summary>As many as a queue can hold.</summary>
    const int Places = 8;

    public void Declare(ContentList list) => list.Screen<UITimeSaving>(UITimeSaving.AssetPath, Make);

    static void Make(SceneObject top, UITimeSaving dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new(Style.LargeFrame.X, 820), "いそぎますか？");
        var panel = dialog.window.Owner;

        var single = Offer(panel, "Single", 0, "これだけ");
        dialog.reserveSingleItem = WorkQueue.Make(single, "Order", Place.At(0.5f, 1, 0, -130, 236, 236), isFirst: true);
        (dialog.singleButton, dialog.priceSingleText) = Price(single);
        dialog.singleButton.Calls(dialog.OnClickReduceSingle);

        var all = Offer(panel, "All", 1, "ぜんぶ");
        // The group covers the whole right half, so orders, title and price fade as one.
        dialog.cellAllRoot = all.Add<CanvasGroup>();
        var grid = all.Box("Orders", Place.Top(104, 352, 24)).Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Align) = (new Vector2(112), new Vector2(8), new Vector2(0.5f));
        dialog.createReserveItems = [.. Enumerable.Range(0, Places)
            .Select(i => WorkQueue.Make(grid.Owner, $"Order{i}", Place.Center(0, 0, 112, 112), isFirst: false))];
        // The dots are made after the eight orders and so come last in the grid. That is nine
        // cells, and three rows need 3 × 112 + 2 × 8 = 352, the height of the grid.
        dialog.dotLine = grid.Owner.Box("More", Place.Center(0, 0, 112, 112));
        dialog.dotLine.Text("Dots", Place.Fill(), "…", Style.Body.Centered() with { Size = 64 });
        (dialog.allButton, dialog.priceAllText) = Price(all);
        dialog.allButton.Calls(dialog.OnClickReduceAll);
    }

    static SceneObject Offer(SceneObject panel, string name, int column, string title)
    {
        // Dividing by 2f keeps the halves: column 1 runs from 0.5 to 1. Each half loses 28 per
        // side and is moved 12 inwards, so 40 stay free at the outer edge and 32 between the two.
        var card = panel.Box(name, new Place(
            new Vector2(column / 2f, 0),
            new Vector2((column + 1) / 2f, 1),
            new Vector2(0.5f),
            new Vector2(column == 0 ? 12 : -12, -18),
            new Vector2(-56, -148)));
        card.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        card.Text("Title", Place.Top(28, 60, 24), title, Style.Body.Centered() with { Size = 44 });
        return card;
    }

    static (Button, Label) Price(SceneObject card)
    {
        var button = card.Button("Pay", Place.Bottom(36, 120, 36), Style.Go, "0", Icons.Get("ruby"));
        // The label is found by the name "Text" that Button gives it. The marks only quiet the
        // compiler: without such a child this throws.
        return (button, button.Owner.FindByName("Text")!.Get<Label>()!);
    }
}
