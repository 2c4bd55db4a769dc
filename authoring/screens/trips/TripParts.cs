/*
 * Supplies the pieces shared by the port and expedition screens, and builds the dialog for
 * choosing who goes. AddFrame comes first for a trip screen: it tags the sheet, creates the
 * transition and the header, and sets besideRoots, on which TakeAlong and the callers depend.
 * AddLocation and AddHurry build a place tile and a time-saving dialog and return them for the
 * caller to place or extend. Tags connect the moves to their objects, so a tag and the name used
 * in a move have to stay the same.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What the screens of the port and of expeditions have in common, and the list of those who would like to go.</summary>
sealed class TripParts : IContent
{
    /// <summary>
    /// How far the sheet travels to leave the window. The port's sheet is 1150 high and starts 24
    /// up, so its top is at 1174; a taller one needs a longer way.
    /// </summary>
    const float Away = 1200;

    /// <summary>Below a place, for two lines.</summary>
    public const float NameHeight = 60;

    public void Declare(ContentList list) => list.Screen<UIExpeditionAssignList>(UIExpeditionAssignList.AssetPath, MakeFriends);

    /// <summary>Who goes, a look around, and the way the sheet comes in.</summary>
    public static void AddFrame<T>(
        SceneObject top, SceneObject sheet, UITripTop<T> screen,
        MarkerName back = MarkerName.Undefined) where T : AppUIStackerDefaultParam
    {
        // The moves below find the sheet by this tag, while their player sits on the top object.
        sheet.Tag("sheet");
        // Beside the buttons at the right edge.
        sheet.Add<WideWindowPlace>().widePosition = -2 * Style.Margin - 120;
        screen.transition = top.Add<SimpleTweenSequencePlayer>();
        (screen.transition.list, screen.transition.isPlayOnEnable) = ([Moves.RiseIn(Away, "sheet"), Moves.SinkOut(Away, "sheet")], false);
        screen.headerFooter = DeliveryScreens.AddHeader(top, back);
        var side = screen.headerFooter.Owner.Box("Side", Place.Fill());
        screen.besideRoots = [side];
        // The side buttons are 112 high and 132 apart, at -190 and -322, which leaves gaps of 20.
        // The next free spot is -454, where expeditions put their help button.
        side.IconButton("View", Place.At(1, 1, -Style.Margin, -190, 120, 112), Style.Calm, Icons.Get("search"))
            .Calls(screen.OnClickViewMode);
        var friends = side.IconButton("Friends", Place.At(1, 1, -Style.Margin, -322, 120, 112), Style.Calm, Icons.Get("paw"))
            .Calls(screen.OnClickAssignInfo);
        screen.selectCountLabel = friends.Owner.Plate("Count", Place.At(0.5f, 0, 0, -16, 104, 46), "");
        // Keeps the parent of what Badge returns, so switching it off hides the whole badge and
        // not just its sign.
        screen.assgignAlertObject = friends.Owner.Badge("!").Transform.Parent!.Owner;
    }

    /// <summary>What tells of the place's level makes room together with the sheet.</summary>
    public static void TakeAlong<T>(UITripTop<T> screen, SceneObject level) where T : AppUIStackerDefaultParam
    {
        // Has to match the tag in Shown, or the level stays visible when the sheet leaves.
        level.Tag("level");
        // Replaces the list from AddFrame with the same two moves of the sheet, each with a switch
        // for the level added. On the way in the value is 1 from the start, which brings back a
        // level that was switched off; on the way out it falls from 1 to 0 within 0.1 seconds.
        screen.transition.list =
        [
            Moves.Of("in", [.. Moves.RiseIn(Away, "sheet").Tweens, Shown((0, 1), (0.1f, 1))]),
            Moves.Of("out", [.. Moves.SinkOut(Away, "sheet").Tweens, Shown((0, 1), (0.1f, 0))]),
        ];

        static TweenDataSetActive Shown(params (float, float)[] keys) => new() { TargetTag = "level", Curve = Moves.Through(keys) };
    }

    /// <summary>A place to go to.</summary>
    public static UIExpeditionLocationItem AddLocation(SceneObject parent, string name, Place place, bool hasName)
    {
        var owner = parent.Box(name, place);
        var location = owner.Add<UIExpeditionLocationItem>();
        // With a name, the bottom 60 are left free for it. The frame, the icon and the lock use
        // the same offset, so all of them stay on the square above the text.
        var well = owner.Surface("Well", Place.Fill(0, hasName ? NameHeight : 0, 0, 0), "card");
        // Sticks out 6 around the well: with a name its bottom is at 60 - 6 = 54, without one at
        // -6. It starts hidden and leaves touches to the well.
        var chosen = owner.Surface("Chosen", Place.Fill(-6, hasName ? NameHeight - 6 : -6, -6, -6), "card-chosen");
        (chosen.TouchTarget, location.frame) = (false, chosen.Owner);
        location.frame.SetActive(false);
        location.locationIcon = owner.ThingIcon<UIThumbnailBase>("Icon", Place.Fill(8, hasName ? NameHeight + 6 : 6, 8, 4));
        // Without a name, nameText is left unset.
        if (hasName)
            location.nameText = owner.Text(
                "Name", Place.Bottom(-2, NameHeight, -4), "", Style.Small.Centered() with { Size = 26, LineHeight = 1.1f });
        location.btn = owner.Add<Button>().Calls(location.OnClickButtonListener).Heard();
        // The box itself has no picture, so the button shows its state on the well.
        location.btn.Target = well;
        // Unlike the cover of a locked trade this one lets touches through, so a locked place
        // still calls OnClickButtonListener.
        var cover = owner.Surface("Locked", Place.Fill(0, hasName ? NameHeight : 0, 0, 0), "well");
        (cover.Color, cover.TouchTarget, location.lockRoot) = (new Color(1, 1, 1, 0.82f), false, cover.Owner);
        cover.Owner.Picture("Lock", Place.Center(0, 16, 56, 56), Icons.Get("lock"));
        location.lockLvText = cover.Owner.Text("Level", Place.Bottom(8, 40), "", Style.Number.Centered() with { Size = 30 });
        return location;
    }

    /// <summary>Brings everybody back at once.</summary>
    public static SceneObject AddHurry<T>(SceneObject top, UITripTimeSaving<T> dialog, string title) where T : AppUIStackerDefaultParam
    {
        (dialog.window, dialog.transition) = top.Dialog(new(Style.MediumFrame.X, 760), title);
        // Returned in the end so that callers can add what is being hurried, in the space above
        // the time.
        var panel = dialog.window.Owner;
        dialog.timeText = panel.Text("Time", Place.Top(320, 80, 40), "", (Style.Number with { Size = 60 }).Centered());
        var track = panel.Surface("Track", Place.Top(420, 40, 100), "track").Owner;
        dialog.timeSlider = track.Add<UISlider>();
        // Anchored at the left edge with its pivot there too, so a change of width keeps the left
        // end in place. At 32 high it leaves 4 above and below in the track of 40.
        dialog.timeSlider.gauge = track.Surface(
            "Fill",
            new Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(4, 0), new Vector2(728, 32)),
            "fill").Rect;
        dialog.timeSlider.rightOffset = 32;
        var pay = panel.Button("Pay", Place.Bottom(60, 140, 290), Style.Go, "0", Icons.Get("ruby")).Calls(dialog.OnClickReduceTime);
        // The price is the button's own label, found by its name. If Button named it otherwise,
        // this would fail while building.
        dialog.priceSingleText = pay.Owner.FindByName("Text")!.Get<Label>()!;
        return panel;
    }

    static void MakeFriends(SceneObject top, UIExpeditionAssignList list)
    {
        (list.window, list.transition) = top.Dialog(new(Style.LargeFrame.X, 1480), "");
        var panel = list.window.Owner;
        // The grid ends 200 above the bottom, clear of the button that reaches from 40 to 170.
        list.grid = MewkinLists.MewkinGrid(panel.Box("Friends", Place.Fill(-8, 0, -8, 52)), bottom: 200, left: 10);
        list.selectCountLabel = panel.Plate("Chosen", Place.At(1, 0, -48, 78, 150, 60), "", Style.Calm.Bottom);
        list.changeExecuteButton = panel.Button("Decide", Place.At(0.5f, 0, 20, 40, 420, 130), Style.Go, "これで いく！")
            .Calls(list.OnClickDecide);
    }
}
