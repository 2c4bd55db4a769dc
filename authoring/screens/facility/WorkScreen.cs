using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The screen of a house at work: the house above, and a sheet with its queue and recipes below.</summary>
sealed class WorkScreen : IContent
{
    const float SheetWidth = 1032, SheetHeight = 812, SheetWay = 1100, WayUp = 1300;

    public void Declare(ContentList list)
    {
        list.Screen<UIAssign>(UIAssign.AssetPath, Make);
        list.Screen<UIAssignAlertDialog>(UIAssignAlertDialog.AssetPath, WorkAlert.Make);
    }

    static void Make(SceneObject top, UIAssign screen)
    {
        screen.allCanvasGroup = top.Add<CanvasGroup>();
        screen.transition = top.Add<SimpleTweenSequencePlayer>();
        (screen.transition.list, screen.transition.isPlayOnEnable) = ([ComeIn(), GoOut(), MakeRoom(), GoAway()], false);
        screen.root = top.Box("Root", Place.Fill());
        var above = screen.root.Box("Above", Place.Fill());
        above.Tag("above");
        AddSide(screen, above);
        AddLevel(screen, above);
        screen.uiAssignItemInventory = ItemInventory.Add(above, Place.At(0, 0.5f, 0, 236, 396, 400), cell: 92);
        AddSheet(screen);
        screen.uIPlacement = WorkerList.Add(top, SheetWidth);
        screen.uiAssignLevelUpBuild = DeliveryScreens.AddLevelUp<UIFacilityLevelUpBuild>(top, LevelScreens.AddInfo, infoHeight: 440);
        screen.header = DeliveryScreens.AddHeader(top, MarkerName.Assign_Button_Close);
    }

    static TweenDataSequence ComeIn()
        => Moves.Of("come-in", [.. Moves.RiseIn(SheetWay, "sheet").Tweens, .. Moves.RiseIn(-WayUp, "above").Tweens]);
    static TweenDataSequence GoOut() => Moves.Of("go-out", [.. Moves.SinkOut(SheetWay, "sheet").Tweens]);
    static TweenDataSequence GoAway()
        => Moves.Of("go-away", [.. Moves.SinkOut(SheetWay, "sheet").Tweens, .. Moves.SinkOut(-WayUp, "above").Tweens]);
    static TweenDataSequence MakeRoom() => Moves.Of("make-room", [.. Moves.SinkOut(-WayUp, "above").Tweens]);

    /// <summary>Who works here, and a look at the house without the sheet.</summary>
    static void AddSide(UIAssign screen, SceneObject above)
    {
        var side = above.Box("Side", Place.At(1, 1, -Style.Margin, -44, 124, 268));
        var wide = side.Add<WideWindowPlace>();
        (wide.widePosition, wide.wideRise) = (-SheetWidth - 2 * Style.Gap - Style.Margin, -900);
        screen.reserveViewButtonCanvasGroup = side.Add<CanvasGroup>();
        screen.buttonPlacement = side.IconButton("Workers", Place.At(0.5f, 1, 0, 0, 124, 120), Style.Calm, Icons.Get("paw"))
            .Calls(screen.OnClickWorkerSelectBtn).Marked(MarkerName.Assign_Button_ChangeWorker);
        screen.buttonView = side.IconButton("View", Place.At(0.5f, 0, 0, 0, 124, 120), Style.Calm, Icons.Get("search"))
            .Calls(screen.OnClickViewMode).Marked(MarkerName.Assign_Button_ViewMode);
    }

    /// <summary>Above the house's roof, also where the house stands beside the sheet.</summary>
    static void AddLevel(UIAssign screen, SceneObject above)
    {
        const float width = 520, house = 0.29f;
        screen.levelInfoRoot = above.Box("Level", Place.At(0.5f, 1, 0, -176, width, 84));
        var wide = screen.levelInfoRoot.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition) = (house, (house - 0.5f) * width);
        (screen.levelGauge, screen.levelUpButton, screen.levelUpButtonCheckMark) = LevelScreens.AddWay(
            screen.levelInfoRoot, screen.OnClickLevelInfo, screen.OnClickLevelupButton);
        screen.levelUpButtonNoticeMark = screen.levelUpButton.Owner.Plate(
            "New", Place.At(1, 1, 30, 26, 92, 44), "NEW", Style.Mark).Owner.Transform.Parent!.Owner;
    }

    static void AddSheet(UIAssign screen)
    {
        var holder = screen.root.Box("Sheet", Place.At(0.5f, 0, 0, 24, SheetWidth, SheetHeight));
        holder.Tag("sheet");
        holder.Add<WideWindowPlace>().widePosition = -Style.Gap;
        var box = WorkQueue.AddBox(holder);
        var sheet = holder.Panel("Panel", Place.Fill());
        screen.uiCreationReserve = WorkQueue.Add(sheet, Place.Top(-64, 176, 20), box);
        foreach (var place in screen.uiCreationReserve.createReserveItems)
        {
            // Which level opens a place stands in the same list as behind the stars.
            place.unOpenIcon.Add<Button>().Heard().Calls(screen.OnClickLevelInfo);
            // A free one waits for what is chosen, like the button below.
            var free = place.usableRoot.FindByName("Well")!;
            free.Get<Image>()!.TouchTarget = true;
            free.Add<Button>().Heard().Calls(screen.OnClickReserve);
            place.taken = place.createIcon.TellsItsName();
            place.cancelButton = AddTakeBack(place);
        }
        AddDetail(screen, sheet, Place.Top(136, 250, 28));
        screen.uiCreationSelect = RecipeList.Add(sheet, Place.Top(398, 240, 28));
        AddButtons(screen, sheet);
    }

    /// <summary>Small, in the corner: a finger on the rest of the place wants to know what it is.</summary>
    static Button AddTakeBack(UICreateReserveItem place)
    {
        var ground = place.usableRoot.Surface("TakeBack", Place.At(1, 0, 12, place.isFirst ? 24 : -16, 48, 48), "tag");
        ground.Color = Style.No.Bottom;
        ground.Owner.Picture("Minus", Place.Fill(8, 8, 8, 8), Icons.Get("minus"));
        ground.Owner.Box("Room", Place.Fill(-16, -14, -2, -10)).Add<TouchArea>();
        return ground.Owner.Add<Button>().Heard().Calls(place.OnClickCancel);
    }

    /// <summary>The recipe, or in its place what keeps the house from working.</summary>
    static void AddDetail(UIAssign screen, SceneObject sheet, Place place)
    {
        screen.uiCreationDetail = RecipeDetail.Add(sheet, place);
        var notice = sheet.Box("NotEnoughMewkins", place);
        var info = screen.uiNotEnoughMewkin = notice.Add<UINotEnoughMewkinInfo>();
        info.root = notice.Surface("Card", Place.Fill(), "well").Owner;
        info.root.Picture("Cat", Place.At(0, 0.5f, 32, 0, 180, 180), Icons.Get("cat-surprised"));
        info.mainText = info.root.Text("Main", Place.Fill(228, 16, 200, 16), "", Style.Body with { RichText = true });
        info.countText = info.root.Text("Count", Place.At(1, 0.5f, -36, 0, 160, 90), "", Style.Number with { Size = 64, RichText = true });
    }

    static void AddButtons(UIAssign screen, SceneObject sheet)
    {
        screen.cancelButton = sheet.Button("CancelAll", Place.At(0, 0, 28, 40, 232, 112), Style.No, "とりけす")
            .Calls(screen.OnClickCreationCancelAll).Marked(MarkerName.Assign_Button_Cancel);
        screen.reserveBtn = sheet.Button("Make", Place.At(0.5f, 0, 0, 36, 460, 124), Style.Go, TextIdGame.ItemDetail_Button_Make.Word())
            .Waiting().Calls(screen.OnClickReserve).Marked(MarkerName.Assign_Button_Start);
        screen.reserveButton = screen.reserveBtn.Owner.Add<UICreateReserveButton>();
        screen.reserveButton.reserveBtnText = screen.reserveBtn.Owner.FindByName("Text")!.Get<Label>()!;
        screen.uiNotEnoughMaterialBadge = screen.reserveBtn.Owner.Badge("!").Transform.Parent!.Owner;
        screen.fullHintPos = screen.uiCreationReserve.Owner.Box("HintPlace", Place.At(0.5f, 1, 0, 0, 0, 0)).RectTransform;
        screen.recipeHintPos = screen.uiCreationSelect.Owner.Box("HintPlace", Place.At(0.5f, 1, 0, -8, 0, 0)).RectTransform;
        AddWarning(screen, sheet);
    }

    static void AddWarning(UIAssign screen, SceneObject sheet)
    {
        var owner = sheet.Box("Warning", Place.At(1, 0, -28, 30, 232, 136));
        var line = screen.uiWarningInfo = owner.Add<UIAssignWarningInfo>();
        line.root = owner.Surface("Root", Place.Fill(), "well").Owner;
        line.mewkin_Icn = line.root.Picture("Mewkin", Place.At(0, 0.5f, 12, 0, 72, 72), Icons.Get("cat-sad")).Owner;
        line.coin_Icon = line.root.Coin("Coin", Place.At(0, 0.5f, 12, 0, 72, 72));
        line.tmp_RemainNeedAmount = line.root.Text(
            "Amount", Place.Fill(92, 8, 12, 8), "", Style.Small with { Weight = FontWeight.Bold }, Style.Mark);
        var materials = line.root.Box("Materials", Place.Fill());
        materials.Text("Word", Place.Bottom(6, 40), "たりない", Style.Small.Centered() with { Weight = FontWeight.Bold }, Style.Mark);
        var icons = materials.Box("Icons", Place.Fill(8, 46, 8, 4)).Add<HorizontalLayout>();
        (icons.Spacing, icons.Align) = (4, new Vector2(0.5f));
        line.material_Icons =
        [
            .. Enumerable.Range(0, 3).Select(i => icons.Owner.Picture($"Material{i}", Place.Center(0, 0, 72, 84), null)),
        ];
    }
}
