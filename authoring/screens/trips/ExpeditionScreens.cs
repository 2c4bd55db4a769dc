/*
 * Builds the scene objects for four expedition screens and puts them into the fields of their UI
 * components. Declare pairs an asset path with a build method, which receives the root object and
 * the component to fill. The main screen takes its frame from TripParts before it adds place tiles
 * and the info box, since the frame supplies besideRoots. The hurry dialog is also put together
 * from TripParts, while the reward list and the welcome screen are built with local helpers.
 * Labels start out empty, and buttons are bound to methods of the component.
 */
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Below the balloon: eight places to go to, and what others have found there.</summary>
sealed class ExpeditionScreens : IContent
{
    const float SheetHeight = 1036, Size = 232;
    const int Places = 8, Recommended = 4, Finds = 4;

    public void Declare(ContentList list)
    {
        list.Screen<UIExpeditionTop>(UIExpeditionTop.AssetPath, Make);
        list.Screen<UIExpeditionRewardInfo>(UIExpeditionRewardInfo.AssetPath, MakeRewards);
        list.Screen<UIExpeditionTimeSaving>(UIExpeditionTimeSaving.AssetPath, MakeHurry);
        list.Screen<UIExpeditionResult>(UIExpeditionResult.AssetPath, MakeWelcome);
    }

    static void Make(SceneObject top, UIExpeditionTop screen)
    {
        var sheet = top.Panel("Sheet", Place.At(0.5f, 0, 0, 24, 1032, SheetHeight));
        // Has to come before the rest: AddFrame fills besideRoots, and the help button below is
        // hung from its first entry.
        TripParts.AddFrame(top, sheet, screen, MarkerName.Expedition_Button_Back);
        // Four to a row: i % 4 gives the column and i / 4 the row. Columns are 244 apart and rows
        // 304, as the name below a tile adds 60 to its height. Place 5 is thus in column 1, row 1,
        // at 34 + 244 = 278 across and -36 - 304 = -340 down. The last column ends at 998, which
        // leaves the same 34 at the right of the 1032 wide sheet.
        screen.locationItems = [.. Enumerable.Range(0, Places).Select(i => TripParts.AddLocation(
            sheet, $"Place{i}",
            Place.At(0, 1, 34 + i % 4 * (Size + 12), -36 - i / 4 * (Size + TripParts.NameHeight + 12), Size, Size + TripParts.NameHeight),
            hasName: true))];
        screen.locationItems[0].Owner.Marked(MarkerName.Expedition_Button_Place);
        sheet.Divider("Line", Place.Bottom(372, 8, 20));
        AddInfo(sheet, screen);
        screen.besideRoots[0].HelpButton(Place.At(1, 1, -Style.Margin, -454, 120, 112), nameof(UIOpen.OpenHelpMenuForExpedition));
    }

    static void AddInfo(SceneObject sheet, UIExpeditionTop screen)
    {
        var owner = sheet.Box("Info", Place.Bottom(20, 350, 24));
        var info = screen.locationInfo = owner.Add<UIExpeditionLocationInfo>();
        // The question and the details fill the same box, so they lie over each other unless one
        // of the two roots is switched off.
        info.emptyRoot = owner.Text("Choose", Place.Fill(), "どこへ いこうかな？", Style.Body.Centered() with { Size = 46 }, Style.Faint).Owner;
        info.enableRoot = owner.Box("Chosen", Place.Fill());
        var chosen = info.enableRoot;
        info.locationNameLabel = chosen.Text(
            "Name", Place.At(0, 1, 20, -6, 620, 64), "",
            Style.Body with { Size = 42, Weight = FontWeight.ExtraBold, Wrap = false, SmallestSize = 28 });
        info.descriptionLabel = chosen.Text("Description", Place.At(0, 1, 390, -66, 456, 116), "", Style.Small);
        info.listItems = [.. Enumerable.Range(0, Recommended).Select(i => AddThing(chosen, i))];
        chosen.IconButton("All", Place.At(1, 1, -12, -60, 116, 112), Style.Calm, Icons.Get("search")).Calls(screen.OnClickRewardItemList);
        // Fact reads chosen, which therefore has to be assigned before this first call. It hands
        // back the label and leaves the icon beside it as fixed decoration.
        info.timeLabel = Fact("Time", "clock", 104);
        info.coinLabel = Fact("Fee", "coin", 24);
        info.startAdventureButton = chosen.Button("Start", Place.At(1, 0, -12, 24, 560, 130), Style.Go, "いってらっしゃい！", Icons.Get("journey"))
            .Waiting().Calls(screen.OnClickStartAdventure).Marked(MarkerName.Expedition_Button_Decide);

        Label Fact(string name, string icon, float up)
        {
            var fact = chosen.Box(name, Place.At(0, 0, 16, up, 360, 64));
            fact.Counted("Icon", Place.At(0, 0.5f, 0, 0, 60, 60), icon);
            return fact.Text("Text", Place.Fill(74, 0, 0, 0), "", Style.Number with { Align = TextAlign.Left });
        }
    }

    static UIExpeditionListItem AddThing(SceneObject chosen, int number)
    {
        // A step of 116 with a width of 106 leaves a gap of 10 between neighbours.
        var owner = chosen.Box($"Find{number}", Place.At(0, 1, 20 + number * 116, -72, 106, 106));
        var thing = owner.Add<UIExpeditionListItem>();
        thing.icon = owner.Reward("Thing", Place.Fill());
        thing.iconAttach = thing.icon.TellsItsName();
        return thing;
    }

    static void MakeRewards(SceneObject top, UIExpeditionRewardInfo dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new(Style.MediumFrame.X, 900), "みつかるもの");
        var panel = dialog.window.Owner;
        // The list has to exist before FitsList, which takes it to fit the window to it.
        dialog.scrollView = panel.GridList("Things", Place.Fill(36, 48, 36, 96), 4, 12, 12);
        dialog.window.FitsList(dialog.scrollView);
        // The pattern for the list's cells, kept as itemOriginal. It hangs from the panel and not
        // from the list.
        var owner = panel.Box("Thing", Place.Center(0, 0, 180, 180));
        var cell = dialog.itemOriginal = owner.Add<UIExpeditionRewardInfoListItem>();
        // Both backgrounds cover the same area, 4 beyond the cell at all sides, so the rare one
        // hides the normal one when both are on. The star is a child of the rare one and comes and
        // goes with it.
        cell.bgNormal = owner.Surface("Normal", Place.Fill(-4, -4, -4, -4), "card").Owner;
        cell.bgRare = owner.Surface("Rare", Place.Fill(-4, -4, -4, -4), "card-chosen").Owner;
        cell.icon = owner.Reward("Icon", Place.Fill(14, 14, 14, 14));
        cell.iconAttach = cell.icon.TellsItsName();
        cell.bgRare.Picture("Star", Place.At(0, 0, -10, -10, 56, 56), Icons.Get("star"));
        // Added last so that it lies over the icon and both backgrounds. It takes no touches,
        // which leaves the icon below within reach while the cell is shaded.
        var shade = owner.Surface("Shade", Place.Fill(-4, -4, -4, -4), "well");
        (shade.Color, shade.TouchTarget, cell.shadowObj) = (new Color(1, 1, 1, 0.7f), false, shade.Owner);
    }

    /// <summary>
    /// AddHurry runs first, as an argument, and its panel becomes the parent of the place. The
    /// height is 176 for the picture and 60 for the name below it.
    /// </summary>
    static void MakeHurry(SceneObject top, UIExpeditionTimeSaving dialog)
        => dialog.location = TripParts.AddLocation(
            TripParts.AddHurry(top, dialog, "いそいで かえる？"), "Place", Place.At(0.5f, 1, 0, -80, 184, 176 + TripParts.NameHeight),
            hasName: true);

    static void MakeWelcome(SceneObject top, UIExpeditionResult screen)
    {
        var ribbon = top.Ribbon("Welcome", Place.At(0.5f, 1, 0, -220, 760, 150), "おかえりなさい！");
        // The transition goes on the parent of what Ribbon returns, so everything below that
        // parent moves together. Without a parent this line would fail.
        screen.transition = ribbon.Transform.Parent!.Owner.PopTransition();
        screen.rewardItems = [.. Enumerable.Range(0, Finds).Select(i => AddFind(top, i))];
    }

    /// <summary>Side by side below the ribbon.</summary>
    static UIExpeditionResultRewardItem AddFind(SceneObject top, int number)
    {
        // Counts from the middle of the row: (number - 1.5) * 200 gives -300, -100, 100 and 300.
        // At a width of 176 that leaves gaps of 24, and a different count of finds stays centred.
        var owner = top.Box($"Find{number}", Place.At(0.5f, 1, (number - (Finds - 1) / 2f) * 200, -430, 176, 176));
        var find = owner.Add<UIExpeditionResultRewardItem>();
        find.icon = owner.Reward("Icon", Place.Fill());
        find.amount = owner.Amount("Amount", Place.Bottom(-14, 52));
        return find;
    }
}
