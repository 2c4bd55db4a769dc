using System.Numerics;
using Engine;
using Engine.UI;
using Mewkin2;

namespace Authoring.Screens;

/// <summary>The screen around the island while the player rearranges it. Its middle stays free for the island.</summary>
sealed class Rearranging : IContent
{
    const float ShelfHeight = 380, TabHeight = 100;

    public void Declare(ContentList list) => list.Screen<UIMultipleEditModeTop>(UIMultipleEditModeTop.AssetPath, Make);

    static void Make(SceneObject top, UIMultipleEditModeTop screen)
    {
        var body = top.Box("Body", Place.Fill());
        screen.transition = body.PopTransition();
        MakeTitle(body, screen);
        MakeToggles(body, screen);
        var bottom = body.Box("Bottom", Place.Bottom(0, ShelfHeight + TabHeight));
        screen.remodelingRoot = bottom.Box("Remodeling", Place.Fill());
        screen.storageRoot = bottom.Box("Storage", Place.Fill());
        MakeShelf(screen.remodelingRoot, screen);
        MakeBox(screen.storageRoot, screen);
    }

    static void MakeTitle(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.titleText = body.Sign("Title", Place.At(0.5f, 1, 0, -24, 560, 112), "");
        screen.subTitleText = body.Surface("Note", Place.At(0.5f, 1, 0, -142, 460, 60), "pill").Owner.Text("Text", Place.Fill(24, 4, 24, 4), "", Style.Small.Centered());
        body.IconButton("Back", Place.At(0, 1, 28, -24, 120, 112), Style.No, Icons.Get("back")).Calls(screen.OnClickBack);
        screen.modeTabs = body.Tabs("Modes", Place.At(0.5f, 1, 0, -212, 640, 96), "しまう", "もようがえ");
    }

    /// <summary>At the right edge, where a thumb reaches them.</summary>
    static void MakeToggles(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.hideModeToggle = Add("Hide", "build", 0);
        screen.hideModeToggle.Changed.Bind(screen.OnChangeHideMode);
        screen.floorModeToggle = Add("Floors", "drag", 1);
        screen.floorModeToggle.Changed.Bind(screen.OnChangeFloorMode);

        Toggle Add(string name, string icon, int row)
        {
            var owner = body.Surface(name, Place.At(1, 1, -28, -340 - row * 144, 124, 124), "card").Owner;
            var toggle = owner.Add<Toggle>();
            toggle.Target = owner.Picture("Icon", Place.Fill(18, 18, 18, 18), Icons.Get(icon));
            toggle.Mark = owner.Picture("On", Place.At(1, 0, 10, -6, 56, 56), Icons.Get("done"));
            return toggle;
        }
    }

    static void MakeShelf(SceneObject root, UIMultipleEditModeTop screen)
    {
        var shelf = screen.shelfTop = root.Add<UIMultipleEditModeShelfTop>();
        var board = root.Box("Board", Place.Fill());
        shelf.selfAnimation = board.Transition(Moves.RiseIn(ShelfHeight), Moves.SinkOut(ShelfHeight + TabHeight));
        board.Surface("Paper", Place.Fill(-20, -60, -20, TabHeight - 16), "panel");
        shelf.decoShelf = DecoLists.Shelf(board, Place.Fill(20, 24, 20, 0));
        shelf.selfHeadPos = board.Box("Head", Place.Top(40, 0)).RectTransform;
        shelf.applyObjectIcon = root.ThingIcon<UIThumbnailBase>("Lifted", Place.Center(0, 0, 200, 200));
    }

    /// <summary>A box that takes in what is swept up.</summary>
    static void MakeBox(SceneObject root, UIMultipleEditModeTop screen)
    {
        screen.storageTarget = root.Picture("Box", Place.At(0.5f, 0, 0, 170, 190, 190), Icons.Get("bag")).Rect;
        screen.selectedCount = root.Surface("Count", Place.At(0.5f, 0, 96, 170, 92, 72), "pill").Owner.Text("Text", Place.Fill(), "0", Style.Number.Centered());
        screen.oneBackButton = root.Button("Undo", Place.At(0.5f, 0, -250, 36, 400, 120), Style.Calm, "ひとつ もどす", Icons.Get("undo")).Calls(screen.OnClickBackOne);
        screen.checkButton = root.Button("Store", Place.At(0.5f, 0, 250, 36, 400, 120), Style.Go, "しまう", Icons.Get("check")).Calls(screen.OnClickCheck);
    }
}
