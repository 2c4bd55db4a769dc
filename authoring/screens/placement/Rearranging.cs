using System.Numerics;
using Engine;
using Engine.UI;
using Mewkin2;

namespace Authoring.Screens;

/// <summary>The screen around the island while the player rearranges it. Its middle stays free for the island.</summary>
sealed class Rearranging : IContent
{
    const float BoardHeight = 372, TabHeight = 104;

    public void Declare(ContentList list) => list.Screen<UIMultipleEditModeTop>(UIMultipleEditModeTop.AssetPath, Make);

    static void Make(SceneObject top, UIMultipleEditModeTop screen)
    {
        var body = top.Box("Body", Place.Fill());
        screen.transition = body.Transition(Moves.Of("come"), Moves.Of("go"));
        MakeTitle(body, screen);
        MakeToggles(body, screen);
        MakeBoard(top, body.Box("Board", Place.Bottom(0, BoardHeight + TabHeight)), screen);
    }

    static void MakeTitle(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.titleText = body.Sign("Title", Place.At(0.5f, 1, 0, -24, 560, 112), "");
        screen.subTitleText = body.Surface("Note", Place.At(0.5f, 1, 0, -142, 460, 60), "pill").Owner.Text("Text", Place.Fill(24, 4, 24, 4), "", Style.Small.Centered());
        body.IconButton("Back", Place.At(0, 1, 28, -24, 120, 112), Style.No, Icons.Get("back")).Calls(screen.OnClickBack);
    }

    /// <summary>At the right edge, where a thumb reaches them.</summary>
    static void MakeToggles(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.hideModeToggle = Add("Hide", "hide", 0);
        screen.hideModeToggle.Changed.Bind(screen.OnChangeHideMode);
        screen.floorModeToggle = Add("Floors", "floors", 1);
        screen.floorModeToggle.Changed.Bind(screen.OnChangeFloorMode);

        Toggle Add(string name, string icon, int row)
        {
            var owner = body.Surface(name, Place.At(1, 1, -28, -180 - row * 148, 128, 128), "card").Owner;
            var toggle = owner.Add<Toggle>();
            toggle.Target = owner.Picture("Icon", Place.Fill(18, 18, 18, 18), Icons.Get(icon));
            toggle.Mark = owner.Picture("On", Place.At(1, 0, 10, -6, 56, 56), Icons.Get("done"));
            return toggle;
        }
    }

    /// <summary>The way of working on its tabs, and below them the shelf, or the box for what is put away.</summary>
    static void MakeBoard(SceneObject top, SceneObject board, UIMultipleEditModeTop screen)
    {
        var shelf = screen.shelfTop = board.Add<UIMultipleEditModeShelfTop>();
        var sliding = board.Box("Sliding", Place.Fill());
        var transition = sliding.Transition(Moves.RiseIn(BoardHeight + TabHeight), Moves.SinkOut(BoardHeight + TabHeight));
        (transition.isInitialShow, shelf.selfAnimation) = (true, transition);
        screen.modeTabs = sliding.Tabs("Modes", Place.Top(0, TabHeight, 120), "しまう", "もようがえ");
        // The player begins with the second one, so it stands on the left.
        var (store, rearrange) = (screen.modeTabs.tabs[0].Owner.RectTransform, screen.modeTabs.tabs[1].Owner.RectTransform);
        (store.AnchorMin, store.AnchorMax, rearrange.AnchorMin, rearrange.AnchorMax) = (rearrange.AnchorMin, rearrange.AnchorMax, store.AnchorMin, store.AnchorMax);
        var paper = sliding.Surface("Paper", Place.Fill(-30, -60, -30, TabHeight - 20), "panel").Owner;
        paper.Transform.SetAsFirstSibling();
        screen.remodelingRoot = sliding.Box("Remodeling", Place.Fill(16, 16, 16, TabHeight + 12));
        screen.storageRoot = sliding.Box("Storage", Place.Fill(0, 0, 0, TabHeight));
        shelf.decoShelf = DecoLists.Shelf(screen.remodelingRoot, Place.Fill());
        shelf.selfHeadPos = board.Box("Head", Place.Top(40, 0)).RectTransform;
        shelf.applyObjectIcon = top.ThingIcon<UIThumbnailBase>("Lifted", Place.Center(0, 0, 200, 200));
        MakeBox(screen.storageRoot, screen);
    }

    /// <summary>A box that takes in what is swept up.</summary>
    static void MakeBox(SceneObject root, UIMultipleEditModeTop screen)
    {
        screen.storageTarget = root.Picture("Box", Place.At(0.5f, 0, 0, 168, 180, 180), Icons.Get("bag")).Rect;
        screen.selectedCount = root.Surface("Count", Place.At(0.5f, 0, 118, 176, 96, 76), "pill").Owner.Text("Text", Place.Fill(), "0", Style.Number.Centered());
        screen.oneBackButton = root.Button("Undo", Place.At(0.5f, 0, -252, 32, 440, 120), Style.Calm, "ひとつ もどす", Icons.Get("undo")).Calls(screen.OnClickBackOne);
        screen.checkButton = root.Button("Store", Place.At(0.5f, 0, 252, 32, 440, 120), Style.Go, "しまう", Icons.Get("check")).Calls(screen.OnClickCheck);
    }
}
