using Engine.UI;

namespace Authoring.Screens;

/// <summary>What the player lacks, and the ways to it.</summary>
sealed class Shortage : IContent
{
    const float ThingSize = 172;

    /// <summary>As many things can be missing at once.</summary>
    const int MostThings = 4;

    public void Declare(ContentList list)
    {
        list.Screen<UIItemLackDialog>(UIItemLackDialog.AssetPath, MakePlain);
        list.Screen<UIItemLackDialogHint>(
            UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Full),
            static (top, dialog) => MakeHint(top, dialog, Style.MediumFrame.X));
        list.Screen<UIItemLackDialogHint>(
            UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half),
            static (top, dialog) => MakeHint(top, dialog, Style.SmallFrame.X));
    }

    static void MakePlain(SceneObject top, UIItemLackDialog dialog)
        => (dialog.buyTokenButton, dialog.buyTokenButtonText) = Way(Make(top, dialog, Style.SmallFrame.X), "BuyToken", "elixir");

    /// <returns>What holds the ways.</returns>
    static SceneObject Make(SceneObject top, UIItemLackDialog dialog, float width)
    {
        (dialog.window, dialog.transition) = top.GrowingDialog(width, "", canClose: false);
        var panel = dialog.window.Owner;
        MakeThings(panel.Line("Things", ThingSize), dialog);
        dialog.bodyLabel = panel.Paragraph("Body", "");

        var ways = panel.Box("Ways", Place.Fill());
        ways.Column(default, 44);
        dialog.transitionButtonRoot = ways;
        // Code shows the puzzle's button with the group around it.
        var puzzle = ways.Box("PuzzleGroup", Place.Fill());
        puzzle.Column(default, 0);
        (dialog.puzzleButton, dialog.puzzleButtonText) = Way(puzzle, "Puzzle", "puzzle");
        dialog.puzzleRecommendBadge = Badge(dialog.puzzleButton, "おすすめ");
        dialog.lackTicketBadge = Badge(dialog.puzzleButton, "チケットなし");
        (dialog.shopButton, dialog.shopButtonText) = Way(ways, "Shop", "shop");
        (dialog.storeButton, dialog.storeButtonText) = Way(ways, "Store", "store");
        dialog.storeRecommendBadge = Badge(dialog.storeButton, "おすすめ");

        var leave = panel.Line("Leave", 124).Add<HorizontalLayout>();
        (leave.Align, leave.Spacing) = (new Vector2(0.5f), 40);
        dialog.closeButton = leave.Owner.Button("Close", Place.Center(0, 0, 340, 116), Style.No, "とじる")
            .Calls(dialog.window.OnClickCancel).Marked(MarkerName.ItemLackDialog_Button_Close);
        dialog.okButton = leave.Owner.Button("Ok", Place.Center(0, 0, 340, 116), Style.Go, "OK").Calls(dialog.window.OnClickOk);
        dialog.okButton.Owner.SetActive(false);
        return ways;
    }

    static void MakeThings(SceneObject line, UIItemLackDialog dialog)
    {
        var row = line.Add<HorizontalLayout>();
        (row.Align, row.Spacing) = (new Vector2(0.5f), 16);
        var place = Place.Center(0, 0, ThingSize, ThingSize);
        dialog.itemThumbnails = [.. Enumerable.Range(0, MostThings).Select(i => line.FramedIcon($"Thing{i}", place))];
        foreach (var thing in dialog.itemThumbnails)
            thing.TellsItsName();
        dialog.rewardThumbnail = line.Reward("Reward", place, isShowAmount: true);
        dialog.mewkinRootObj = line.Surface("Mewkin", place, "well").Owner;
        dialog.mewkinThumbnail = dialog.mewkinRootObj.Mewkin("Cat", Place.Center(0, 0, ThingSize - 24, ThingSize - 24));
    }

    static (Button Button, Label Text) Way(SceneObject column, string name, string icon)
    {
        var button = column.Button(name, Place.Fill(), Style.Go, "", Icons.Get(icon));
        button.Owner.Add<LayoutElement>().Preferred = new Vector2(-1, 116);
        return (button, button.Owner.FindByName("Text")!.Get<Label>()!);
    }

    static SceneObject Badge(Button button, string text)
        => button.Owner.Plate("Badge" + text, Place.At(1, 1, 36, 24, 190, 48), text, Style.Mark).Owner.Transform.Parent!.Owner;

    static void MakeHint(SceneObject top, UIItemLackDialogHint dialog, float width)
    {
        var ways = Make(top, dialog, width);
        dialog.hintText = ways.Transform.Parent!.Owner.Paragraph("Hint", "", Style.Body.Centered(), Style.Faint);
        dialog.hintText.Transform.SiblingIndex = ways.Transform.SiblingIndex;
        (dialog.makeButton, dialog.makeButtonText) = Way(ways, "Make", "make");
        dialog.makeIcon = dialog.makeButton.Owner.FindByName("Icon")!.Get<Image>();
        dialog.wayIcons =
        [
            new() { Type = UIItemLackDialog.ButtonType.Shipping, Icon = Icons.Get("ship") },
            new() { Type = UIItemLackDialog.ButtonType.Expedition, Icon = Icons.Get("journey") },
            new() { Type = UIItemLackDialog.ButtonType.Fishing, Icon = Icons.Get("fishing") },
        ];
        (dialog.itemShopButton, dialog.itemShopButtonText) = Way(ways, "ItemShop", "shop");
        (dialog.rubyShopButton, dialog.rubyButtonText) = Way(ways, "RubyShop", "ruby");
        dialog.rubyButtonText.Text = "あつめかたを 見る";
        (dialog.objectiveMissionButton, dialog.objectiveMissionText) = Way(ways, "ObjectiveMission", "wish");
        dialog.objectiveMissionIcon = dialog.objectiveMissionButton.Owner.FindByName("Icon")!.Get<Image>();
    }
}
