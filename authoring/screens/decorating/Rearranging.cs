using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>The screen around the island while the player rearranges it. Its middle stays free for the island.</summary>
sealed class Rearranging : IContent
{
    const float BoardHeight = 372, TabHeight = 104, KindWidth = 136;

    public void Declare(ContentList list) => list.Screen<UIMultipleEditModeTop>(UIMultipleEditModeTop.AssetPath, Make);

    static void Make(SceneObject top, UIMultipleEditModeTop screen)
    {
        var body = top.Box("Body", Place.Fill());
        screen.transition = body.Transition(Moves.FadeIn(0.15f), Moves.FadeOut(0.12f));
        screen.frame = body.Surface("Frame", Place.Fill(), "frame");
        screen.frame.TouchTarget = false;
        MakeTitle(body, screen);
        MakeToggles(body, screen);
        MakeWaysToStorage(body, screen);
        MakeBoard(top, body.Box("Board", Place.Bottom(0, BoardHeight + TabHeight)), screen);
    }

    static void MakeTitle(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.titleText = body.Sign("Title", Place.At(0.5f, 1, -90, -24, 520, 112), "");
        screen.titleBase = screen.titleText.Owner.FindInParents<Image>(inactive: true)!;
        screen.subTitleText = body.Surface("Note", Place.At(0.5f, 1, 0, -142, 460, 60), "pill").Owner
            .Text("Text", Place.Fill(24, 4, 24, 4), "", Style.Small.Centered());
        body.IconButton("Back", Place.At(0, 1, 28, -24, 120, 112), Style.No, Icons.Get("back")).Calls(screen.OnClickBack);
    }

    /// <summary>At the right edge, where a thumb reaches them.</summary>
    static void MakeToggles(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.hideModeToggle = Add("Hide", "hide", 0);
        screen.hideModeToggle.Changed.Bind(screen.OnClickChangeHideMode);
        screen.floorModeToggle = Add("Floors", "floors", 1);
        screen.floorModeToggle.Changed.Bind(screen.OnClickChangeFloorMode);

        Toggle Add(string name, string icon, int row)
        {
            var owner = body.Surface(name, Place.At(1, 1, -28, -180 - row * 148, 128, 128), "card").Owner;
            var toggle = owner.Add<Toggle>().Heard();
            toggle.Target = owner.Picture("Icon", Place.Fill(18, 18, 18, 18), Icons.Get(icon));
            toggle.Mark = owner.Picture("On", Place.At(1, 0, 10, -6, 56, 56), Icons.Get("done"));
            return toggle;
        }
    }

    /// <summary>Below the toggles, as on the main screen.</summary>
    static void MakeWaysToStorage(SceneObject body, UIMultipleEditModeTop screen)
    {
        screen.facilityButtonAnimation = Add("Build", "build", "たてる", nameof(UIOpen.OpenFacilityBuildingMenu), 0);
        screen.decoButtonAnimation = Add("Deco", "decorate", "かざる", nameof(UIOpen.OpenDecoBuildingMenu), 1);

        UITransitionTweenAnimation Add(string name, string icon, string text, string way, int row)
        {
            var transition = body.Tile(name, Place.At(1, 1, -20, -484 - row * 186, 168, 172), icon, text, way).Owner.PopTransition();
            transition.isInitialShow = true;
            // Wide windows are too low for them: there they stand beside the toggles.
            var wide = transition.Owner.Add<WideWindowPlace>();
            (wide.widePosition, wide.wideRise) = (-180, 304);
            return transition;
        }
    }

    /// <summary>The way of working on its tabs, and below them the shelf, or the box for what is put away.</summary>
    static void MakeBoard(SceneObject top, SceneObject board, UIMultipleEditModeTop screen)
    {
        var shelf = screen.shelfTop = board.Add<UIMultipleEditModeShelfTop>();
        var folding = board.Box("Folding", Place.Fill());
        shelf.rootAnimation = Sinking(folding, BoardHeight);
        var sliding = folding.Box("Sliding", Place.Fill());
        shelf.selfAnimation = Sinking(sliding, BoardHeight + TabHeight);
        screen.modeTabs = sliding.Tabs(
            "Modes",
            Place.Top(0, TabHeight, 120),
            TextIdMultipleEditMode.StorageTitleText.Word(),
            TextIdPark.EditParkTitle.Word());
        // The player begins with the second one, so it stands on the left.
        var (store, rearrange) = (screen.modeTabs.tabs[0].Owner.RectTransform, screen.modeTabs.tabs[1].Owner.RectTransform);
        (store.AnchorMin, store.AnchorMax, rearrange.AnchorMin, rearrange.AnchorMax) =
            (rearrange.AnchorMin, rearrange.AnchorMax, store.AnchorMin, store.AnchorMax);
        var paper = sliding.Surface("Paper", Place.Fill(-30, -60, -30, TabHeight - 36), "panel").Owner;
        paper.Transform.SetAsFirstSibling();
        var remodeling = sliding.Box("Remodeling", Place.Fill(16, 16, 16, TabHeight + 12));
        var storage = sliding.Box("Storage", Place.Fill(0, 0, 0, TabHeight));
        screen.editModeParamList =
        [
            new() { Type = MultipleEditModeUtility.EditModeType.Remodeling, Root = remodeling },
            new()
            {
                Type = MultipleEditModeUtility.EditModeType.Storage,
                Root = storage,
                TitleBaseColor = Color.Hex("#FFC9B0"),
                FrameColor = Style.Go.Top,
            },
        ];
        MakeShelves(remodeling, shelf, screen.decoButtonAnimation.Owner);
        shelf.selfHeadPos = board.Box("Head", Place.Top(40, 0)).RectTransform;
        var lifted = top.ThingIcon<UIThumbnailBase>("Lifted", Place.Center(0, 0, 200, 200));
        shelf.applyObjectIcon = lifted.Owner.Add<UIApplyObjectIcon>();
        shelf.applyObjectIcon.icon = lifted;
        lifted.Owner.SetActive(false);
        shelf.info = MakeInfo(top);
        MakeBox(storage, screen);
    }

    /// <summary>Stands above the finger.</summary>
    static UIBuildingMenuInfo MakeInfo(SceneObject top)
    {
        var owner = top.Box("Info", Place.Center(0, 0, 560, 180));
        var info = owner.Add<UIBuildingMenuInfo>();
        info.offsetY = 300;
        info.nameText = owner.Balloon("Paper", Place.Fill(), "");
        info.nameText.Rect.OffsetMin = new Vector2(28, 80);
        info.transAnimation = owner.PopTransition();
        (info.iconS, info.iconM, info.iconL) = (Size("S", "小さめ"), Size("M", "ふつう"), Size("L", "大きめ"));
        return info;

        RectTransform Size(string name, string text)
            => owner.Plate(name, Place.At(0.5f, 0, 0, 26, 200, 52), text, Style.Leaf).Owner.Transform.Parent!.Owner.RectTransform;
    }

    static UITransitionTweenAnimation Sinking(SceneObject part, float way)
    {
        var transition = part.Transition(Moves.RiseIn(way), Moves.SinkOut(way));
        transition.isInitialShow = true;
        return transition;
    }

    /// <summary>Houses or decorations; what is to be seen is chosen at the side. The handle lies beside the tabs.</summary>
    static void MakeShelves(SceneObject root, UIMultipleEditModeShelfTop shelf, SceneObject toStorage)
    {
        shelf.tabRoot = root.Box("Shelves", Place.At(0, 0.5f, 0, 0, KindWidth - 16, 300)).Add<UITabRoot>();
        shelf.tabRoot.canChangeSibling = false;
        shelf.tabRoot.tabs =
        [
            MakeKind(shelf.tabRoot, UIMultipleEditModeShelfTop.ViewType.Facility, "build"),
            MakeKind(shelf.tabRoot, UIMultipleEditModeShelfTop.ViewType.Deco, "decorate"),
        ];
        shelf.newDecoBadge = [shelf.tabRoot.tabs[^1].Owner.NewMark(), toStorage.NewMark()];
        shelf.facilityShelf = MakeFacilities(root.Box("Facilities", Place.Fill(KindWidth, 0, 0, 0)));
        shelf.decoShelf = DecoLists.Shelf(root, Place.Fill(KindWidth, 0, 0, 0));
        var handle = root.IconButton("Fold", Place.At(1, 1, 4, TabHeight + 8, 108, 100), Style.Calm, Icons.Get("down"))
            .Calls(shelf.OnClickHandle);
        // One hears the shelf itself.
        handle.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;
        shelf.handleHideIcon = handle.Owner.FindByName("Icon")!;
        shelf.handleShowIcon = shelf.handleHideIcon.Transform.Parent!.Owner.Picture(
            "Up", Place.Center(0, 0, 76, 76), Icons.Get("up")).Owner;
    }

    static UITabItem MakeKind(UITabRoot tabs, UIMultipleEditModeShelfTop.ViewType view, string icon)
    {
        var own = tabs.Owner.Box($"{view}", Place.At(0.5f, 1 - (int)view, 0, 0, KindWidth - 16, 142));
        var tab = own.Add<UITabItem>();
        tab.inactiveRoot = own.Surface("Rest", Place.Fill(-8, -8, -8, -8), "card").Owner;
        tab.activeRoot = own.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        own.Picture("Icon", Place.Center(0, 0, 96, 96), Icons.Get(icon));
        tab.button = own.Add<Button>();
        tab.button.DisabledTint = Color.White;
        tab.button.Click.Bind(tabs.OnClickTab, (int)view);
        return tab;
    }

    static UIMultipleEditModeShelf_Facility MakeFacilities(SceneObject holder)
    {
        const float height = 268;
        var shelf = holder.Add<UIMultipleEditModeShelf_Facility>();
        shelf.emptyBG = holder.EmptyNote("Empty", Place.Fill(), "たてものは みんな 島に あります", "しまうと、ここに ならびます。");
        shelf.scrollView = holder.SideList("List", Place.Fill());
        shelf.cell = holder.Box("Cell", Place.Center(0, 0, 236, height));
        shelf.cell.Surface("Card", Place.Fill(-8, -8, -8, -8), "card");
        var cell = shelf.cell.Add<UIFacilityShelfItem>();
        StorageDialogs.AddIcon(cell, Place.At(0.5f, 1, 0, -8, 160, 160));
        cell.nameText = shelf.cell.Text("Name", Place.Bottom(12, 80, 4), "", Style.Small.Centered());
        cell.finger = DecoLists.MakeFinger(shelf.cell);
        cell.buttonHandler = cell.finger.buttonHandler;
        shelf.cell.Add<Button>().Calls(cell.OnTap);
        shelf.cell.SetActive(false);
        return shelf;
    }

    /// <summary>A box that takes in what is swept up.</summary>
    static void MakeBox(SceneObject root, UIMultipleEditModeTop screen)
    {
        var box = root.Box("Box", Place.At(0.5f, 0, 0, 168, 500, 180));
        screen.storageTarget = box.Add<UIMultipleEditModeStorageTarget>();
        screen.storageTarget.storageTargetParams =
        [
            Slot(UIMultipleEditModeShelfTop.ViewType.Facility, "build", 0),
            Slot(UIMultipleEditModeShelfTop.ViewType.Deco, "decorate", 1),
        ];
        screen.selectedCount = root.Surface("Count", Place.At(0.5f, 0, 0, 220, 120, 76), "pill").Owner
            .Text("Text", Place.Fill(), "0", Style.Number.Centered());
        screen.oneBackButton = root.Button("Undo", Place.At(0.5f, 0, -252, 32, 440, 120), Style.Calm, "ひとつ もどす", Icons.Get("undo"))
            .Calls(screen.OnClickBackOne);
        screen.checkButton = root.Button(
            "Store", Place.At(0.5f, 0, 252, 32, 440, 120), Style.Go, TextIdMultipleEditMode.StorageTitleText.Word(),
            Icons.Get("check")).Calls(screen.OnClickCheck);

        UIMultipleEditModeStorageTarget.StorageTargetParam Slot(UIMultipleEditModeShelfTop.ViewType type, string icon, int side)
        {
            var slot = box.Surface($"{type}", Place.At(side, 0.5f, 0, 0, 172, 172), "well").Owner;
            return new()
            {
                Type = type,
                TargetRect = slot.RectTransform,
                IconRect = slot.Picture("Icon", Place.Center(0, 0, 124, 124), Icons.Get(icon)).Rect,
            };
        }
    }
}
