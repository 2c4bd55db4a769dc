/*
 * Builds what the player sees when wild ground is cleared: two layouts of UIWasteland, a small
 * palette, and a dialog for the river that flows again. Declare ties each asset path to a builder,
 * which gets the top object and the screen component, makes the objects and hands them to the
 * component's fields. The palette and the dialog each tag their paper "card" and give a tween
 * player moves that look for that tag, so the word must stay the same in both places.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The screens on which something wild is cleared, and the news of what came of it.</summary>
sealed class WildScreens : IContent
{
    /// <summary>How high the price is. Where no coins are asked for, the palette is as much lower.</summary>
    const float CoinLine = 50;

    public void Declare(ContentList list)
    {
        list.Screen<UIWasteland>(UIWasteland.AssetPath, MakeLarge);
        list.Screen<UIWasteland>(UIWasteland.AssetPath_Small, DeliveryScreens.Make);
        list.Screen<UIWastelandSmall>(UIWastelandSmall.AssetPath, MakePalette);
        list.Screen<UIRemovalUniqueWastelandDialog>("UI/Wasteland/OpenRiverDialog", MakeRiver);
    }

    /// <summary>Too early, the player reads from which level on it can be done.</summary>
    static void MakeLarge(SceneObject top, UIWasteland screen)
    {
        // The shared builder has to run first: it fills dropItem, whose owner is read on the next
        // line. The level limit is then added on top of the finished layout.
        DeliveryScreens.Make(top, screen);
        screen.dropItemTable = screen.dropItem.Owner;
        (screen.lvLimitRoot, screen.lvLimitLabel, screen.lvLimitText) = DeliveryScreens.AddLevelLimit(top);
    }

    /// <summary>Lies at the left of what is to be cleared.</summary>
    static void MakePalette(SceneObject top, UIWastelandSmall screen)
    {
        screen.headerFooter = top.Header("");
        // The player's coins stand beside it.
        Place.At(0, 1, 164, -44, 440, 124).Apply(screen.headerFooter.titleRoot.RectTransform);
        // The anchors are the middle of the screen and the pivot is the right edge, so the palette
        // reaches 260 to the left from there and 165 up and down.
        var place = top.Box(
            "Palette", new Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(1, 0.5f), default, new Vector2(260, 330)));
        (screen.rootTrans, screen.coinLine) = (place.RectTransform, CoinLine);
        var card = place.Panel("Paper", Place.Fill());
        card.Tag("card");
        var well = card.Surface("Tool", Place.At(0.5f, 1, 0, -24, 190, 190), "well");
        screen.item = well.Owner.Add<UIWastelandSmallCell>();
        (screen.item.amountBG, screen.item.icon) = (well, well.Owner.Picture("Icon", Place.Fill(14, 14, 14, 14), null));
        var number = Style.Number.Centered() with { Size = 38 };
        // Owned, slash and needed share one line: 24 + 90 + 30 + 90 + 24 makes 258 of the 260
        // there are, so a wider number needs a wider palette.
        screen.hasAmount = card.Amount("Owned", Place.At(0, 1, 24, -216, 90, 48), number);
        card.Text("Of", Place.At(0.5f, 1, 0, -216, 30, 48), "/", number);
        screen.needAmount = card.Text("Needed", Place.At(1, 1, -24, -216, 90, 48), "", number);
        screen.coinRoot = card.Box("Coins", Place.Bottom(14, CoinLine, 24));
        screen.coinRoot.Coin("Coin", Place.At(0, 0.5f, 10, 0, 48, 48));
        screen.coinAmount = screen.coinRoot.Amount("Price", Place.Fill(62, 0, 10, 0), number);
        // The price keeps its colour when coins are short; the warning picture in lackBadge is
        // there for that.
        screen.coinAmount.isUseAlertColor = false;
        screen.lackBadge = screen.coinRoot.Picture("Lack", Place.At(1, 0.5f, 16, 0, 44, 44), Icons.Get("warning")).Owner;
        screen.sequencePlayer = top.Add<SimpleTweenSequencePlayer>();
        (screen.sequencePlayer.list, screen.sequencePlayer.isPlayOnEnable) = ([Moves.PopIn("card"), Moves.PopOut("card")], false);
    }

    static void MakeRiver(SceneObject top, UIRemovalUniqueWastelandDialog dialog)
    {
        // Made before the paper and thus beneath it, this area fills the screen and takes the taps
        // that miss the card.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var card = top.Panel("Paper", Place.Center(0, 60, 880, 760));
        card.Tag("card");
        card.Picture("Picture", Place.At(0.5f, 1, 0, -64, 400, 400), Icons.Get("brook"));
        card.Text("Title", Place.Top(476, 80, 48), "小川が ながれだしました！", Style.Title.Centered());
        card.Text("Words", Place.Top(560, 60, 48), "せせらぎが きこえるニャ…", Style.Body.Centered(), Style.Faint);
        // The negative offset lets the button hang 28 below the paper's lower edge.
        dialog.closeButton = card.Button("Close", Place.Bottom(-28, 116, 230), Style.Go, "やったね！");
        dialog.closeButton.Calls(dialog.OnClickClose);
        dialog.mainTransition = top.Add<SimpleTweenSequencePlayer>();
        (dialog.mainTransition.list, dialog.mainTransition.isPlayOnEnable) = ([Moves.PopIn("card"), Moves.PopOut("card")], false);
    }
}
