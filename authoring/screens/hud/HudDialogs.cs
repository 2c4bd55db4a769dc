using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The smaller screens that open from the main screen.</summary>
sealed class HudDialogs : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIIslandMenuDialog>(UIIslandMenuDialog.AssetPath, MakeIslandMenu);
        list.Screen<UIZoom>(UIZoom.AssetPath, MakeZoom);
        list.Screen<UIFocusMode>(UIFocusMode.AssetPath, MakeFocusMode);
        foreach (var type in Enum.GetValues<UILevelCapDialog.Type>())
            list.Screen<UILevelCapDialog>(UILevelCapDialog.AssetPath(type), MakeLevelCap);
    }

    static void MakeIslandMenu(SceneObject top, UIIslandMenuDialog screen)
    {
        screen.blurImage = top.Glass("Glass");
        screen.blurImage.Owner.Tag("glass");
        var panel = top.Panel("Panel", Place.Center(0, -40, 888, 760));
        panel.Tag("panel");
        screen.transition = top.Transition(
            Fading(Moves.PopIn("panel"), Curve.Linear(0, 0, 0.2f, 1)),
            Fading(Moves.PopOut("panel"), Curve.Linear(0, 1, 0.15f, 0)));
        screen.headerFooter = panel.Box("Header", Place.Top(-60, 140)).Add<UIHeaderFooter>();
        var bar = screen.headerFooter.Owner;
        bar.Transition(Moves.PopIn(), Moves.PopOut());
        screen.headerFooter.title = bar.Sign("Sign", Place.Center(0, 0, 620, 124), "");
        screen.headerFooter.titleRoot = screen.headerFooter.title.Transform.Parent!.Owner;
        panel.CloseButton().Calls(screen.headerFooter.OnClickBack);
        var island = panel.Picture("Island", Place.At(0.5f, 1, 0, -96, 240, 240), Icons.Get("island")).Owner;
        island.Add<AreaImageResourceAdjuster>();
        island.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(10, 2.4f)];
        screen.islandNameText = panel.Text("Name", Place.Top(340, 70, 60), "", Style.Title);
        screen.wishesText = panel.Text("Wishes", Place.Top(412, 46, 60), "", Style.Small.Centered(), Style.Faint);
        screen.missionBadge = EntryButton(panel, -1, "wish", TextIdMissionUI.Title.Word(), "OpenMission")
            .Marked(MarkerName.MainUI_Button_Mission).Owner.NewMark();
        screen.objectiveMissionBadge = Entry(panel, 0, "make", "しゅうり", "OpenObjectiveMission");
        screen.collectionBadge = Entry(panel, 1, "book", TextIdGame.Menu_Collection.Word(), "OpenCollection");
    }

    /// <summary>The glass comes and goes with the panel before it.</summary>
    static TweenDataSequence Fading(TweenDataSequence panel, Curve glass)
    {
        panel.Tweens = [.. panel.Tweens, new TweenDataFade { TargetTag = "glass", Curve = glass }];
        return panel;
    }

    static SceneObject Entry(SceneObject panel, int at, string icon, string text, string way)
        => EntryButton(panel, at, icon, text, way).Owner.NewMark();

    static Button EntryButton(SceneObject panel, int at, string icon, string text, string way)
        => panel.Tile(icon, Place.At(0.5f, 0, at * 264, 80, 236, 200), icon, text, way);

    static void MakeZoom(SceneObject top, UIZoom screen)
    {
        var bar = top.Box("Bar", Place.Bottom(36, 160));
        screen.m_Transition = bar.Transition(Moves.RiseIn(300), Moves.SinkOut(300));
        screen.m_CloseButton = bar.Button("Close", Place.Center(0, 0, 380, 116), Style.No, TextIdCommon.Return.Word(), Icons.Get("back"));
    }

    static void MakeFocusMode(SceneObject top, UIFocusMode screen)
    {
        top.Box("Touch", Place.Fill()).Add<TouchArea>();
        var bars = top.Box("Bars", Place.Fill());
        screen.m_Transition = bars.Transition(Moves.FadeIn(0.2f), Moves.FadeOut(0.2f));
        screen.m_Header = bars.Header("");
        bars.IconButton("Hide", Place.At(0, 0, 48, 48, 124, 120), Style.Calm, Icons.Get("down")).Calls(screen.Hide);
        bars.Button("Next", Place.At(1, 0, -48, 48, 400, 116), Style.Calm, "つぎの子", Icons.Get("next")).Calls(screen.OnClickNext);
        screen.emptyNote = top.Card("Nobody", Place.Center(0, 0, 900, 500)).Owner;
        screen.emptyNote.EmptyNote("Note", Place.Fill(), "だれも いません", "みんなが かえってくるのを まちましょう。");
        screen.m_Back = top.Box("Back", Place.Fill()).Add<Button>();
        screen.m_Back.Owner.Add<TouchArea>();
        screen.m_Back.Calls(screen.Show);
        // From the front at eye height, from the side, from the grass, and over the shoulder.
        screen.m_Camera.focusPatterns =
        [
            .. new Vector3[] { new(1.2f, 2.4f, 11f), new(-9f, 2.8f, 5.6f), new(4f, 1.9f, 9.6f), new(7.4f, 5f, 7f) }.Select(
                static offset => new FocusModeCamera.FocusPettern { Offset = offset }),
        ];
    }

    static void MakeLevelCap(SceneObject top, UILevelCapDialog dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new Vector2(888, 760), "", canClose: false);
        var panel = dialog.window.Owner;
        dialog.levelText = panel.LevelDisc("Disc", Place.At(0.5f, 1, 0, -110, 230, 230), "1");
        dialog.levelText.Style = dialog.levelText.Style with { Size = 96 };
        dialog.description = panel.Text("Text", Place.Fill(64, 210, 64, 350), "", Style.Body.Centered());
        panel.Button("Ok", Place.At(0.5f, 0, 0, 64, 380, 116), Style.Go, "OK").Calls(dialog.window.OnClickOk);
    }
}
