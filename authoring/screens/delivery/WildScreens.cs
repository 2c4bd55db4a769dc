using Engine;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The screens on which something wild is cleared, and the news of what came of it.</summary>
sealed class WildScreens : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIWasteland>(UIWasteland.AssetPath, MakeLarge);
        list.Screen<UIWasteland>(UIWasteland.AssetPath_Small, DeliveryScreens.Make);
        list.Screen<UIRemovalUniqueWastelandDialog>("UI/Wasteland/OpenRiverDialog", MakeRiver);
    }

    /// <summary>Too early, the player reads from which level on it can be done.</summary>
    static void MakeLarge(SceneObject top, UIWasteland screen)
    {
        DeliveryScreens.Make(top, screen);
        screen.dropItemTable = screen.dropItem.Owner;
        (screen.lvLimitRoot, screen.lvLimitLabel, screen.lvLimitText) = DeliveryScreens.AddLevelLimit(top);
    }

    static void MakeRiver(SceneObject top, UIRemovalUniqueWastelandDialog dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        var card = top.Panel("Paper", Place.Center(0, 60, 880, 760));
        card.Tag("card");
        card.Picture("Picture", Place.At(0.5f, 1, 0, -64, 400, 400), Icons.Get("brook"));
        card.Text("Title", Place.Top(476, 80, 48), "小川が ながれだしました！", Style.Title.Centered());
        card.Text("Words", Place.Top(560, 60, 48), "せせらぎが きこえるニャ…", Style.Body.Centered(), Style.Faint);
        dialog.closeButton = card.Button("Close", Place.Bottom(-28, 116, 230), Style.Go, "やったね！");
        dialog.closeButton.Calls(dialog.OnClickClose);
        dialog.mainTransition = top.Add<SimpleTweenSequencePlayer>();
        (dialog.mainTransition.list, dialog.mainTransition.isPlayOnEnable) = ([Moves.PopIn("card"), Moves.PopOut("card")], false);
    }
}
