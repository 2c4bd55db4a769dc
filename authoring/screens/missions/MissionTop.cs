using Engine.UI;
using Multilingual;
using UI.TweenAnimation;
using static Mewkin2.UIMissionList;

namespace Authoring.Screens;

/// <summary>The list of the player's wishes.</summary>
sealed class MissionTop : IContent
{
    const float Width = 984, RowWidth = 928, RowHeight = 176, RowGap = 14, TabsHeight = 108, TrackHeight = 312;
    const int DailyMissions = 5;

    static readonly (GroupType Type, string Text, string Icon, TextIdMissionUI Title)[] Tabs =
    [
        (GroupType.Main, "いつでも", "wish", TextIdMissionUI.MissionTitleMain),
        (GroupType.Daily, "きょう", "clock", TextIdMissionUI.MissionTitleDaily),
        (GroupType.Event, "おまつり", "star", TextIdMissionUI.MissionTitleEvent),
    ];

    public void Declare(ContentList list) => list.Screen<UIMissionTop>(UIMissionTop.AssetPath, Make);

    static void Make(SceneObject top, UIMissionTop screen)
    {
        top.Add<CanvasGroup>();
        top.Transition(
            Moves.Of("in", new TweenDataFade { Curve = Curve.Linear(0, 0, 0.16f, 1) }),
            Moves.Of("out", new TweenDataFade { Curve = Curve.Linear(0, 1, 0.12f, 0) }));
        top.Ground();
        screen.headerFooter = top.Header("", MarkerName.Mission_BackButton);
        var body = top.Box("Body", Place.Column(Width, 32, 196));
        var list = screen.m_missionList = body.Add<UIMissionList>();
        Fill(body, list);
        // Where two wishes lie side by side, the island's progress stands beside the title, and leaves its room to them.
        body.Widens(RowWidth + Style.Gap, list.scrollViewWithPaging).followers =
        [
            Aside(screen.headerFooter.titleRoot, 0, 190),
            Aside(body, 0.5f, rise: 156, growth: 156),
            Aside(list.areaMissionProgress.Owner, 1),
            Aside(list.dailyMissionListLayoutGroup.Owner, 0),
            Aside(list.dailyMissionListLayoutGroup.Transform.Parent!.Owner, 0.5f, growth: -TrackHeight),
            Aside(list.dailyComplete.Owner, 1, rise: DailyMissions * (RowHeight + RowGap) - TrackHeight),
        ];
    }

    static WideWindowPlace Aside(SceneObject part, float anchor, float position = 0, float rise = 0, float growth = 0)
    {
        var wide = part.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise, wide.wideGrowth) = (anchor, position, rise, growth);
        return wide;
    }

    static void Fill(SceneObject body, UIMissionList list)
    {
        list.areaMissionProgress = MakeAreaProgress(body);
        list.tabButtons = [.. Tabs.Select((tab, i) => MakeTab(body, i, tab.Type, tab.Text, tab.Icon))];
        list.groupDataList = [.. Tabs.Select((tab, i) => MakeGroup(list.tabButtons[i], tab.Type, tab.Icon, tab.Title))];
        var panel = body.Panel("Panel", Place.Fill(0, 0, 0, 132 + TabsHeight));
        list.listCanvasGroup = panel.Add<CanvasGroup>();

        list.mainMissionRoot = panel.Box("Main", Place.Fill(16, 148, 16, 20)).RectTransform;
        var main = list.mainMissionRoot.Owner;
        list.scrollViewWithPaging = main.GridList<MissionListScrollView>("List", Place.Fill(), columns: 1, left: 0);
        // The pattern of the rows lies outside what the list shows.
        list.rowTemplate = main.MissionRow("Row", Place.Center(0, 0, RowWidth, RowHeight));
        list.rowTemplate.AddTimeTag();
        list.rowTemplate.Owner.SetActive(false);
        main.SleepsBelow(list.scrollViewWithPaging, "おねがいは まだまだ とどきます。");
        list.emptyObj = main.EmptyNote("Empty", Place.Fill(), "いまは おねがいが ありません", "あしたか、つぎの レベルで また ふえますよ。");
        list.emptyEventObj = main.EmptyNote("EmptyEvent", Place.Fill(), "おまつりの おねがいは ありません", "レベル6から、月・火・木・土よう日に とどきます。");
        MakeAreaComplete(main, list);
        MakeDaily(panel, list);

        list.effectRoot = panel.Box("Effects", Place.Fill()).RectTransform;
        list.followObjectRoot = panel.Box("Followers", Place.Fill()).RectTransform;
        list.buttonAllReceive = panel.Button("ReceiveAll", Place.At(0.5f, 0, 116, 20, 480, 116), Style.Go, "ぜんぶ もらう")
            .Calls(list.OnClickAllReceive);
        panel.IconButton("History", Place.At(0, 0, 36, 20, 128, 116), Style.Calm, Icons.Get("book")).Calls(list.OnClickHistoryButton);
    }

    static UIAreaMissionProgress MakeAreaProgress(SceneObject body)
    {
        var box = body.Surface("Area", Place.At(0.5f, 1, 0, -8, Width, 116), "card").Owner;
        var progress = box.Add<UIAreaMissionProgress>();
        progress.areaIcon = box.Picture("Island", Place.At(0, 0.5f, 20, 0, 96, 96), Icons.Get("island"));
        progress.slider = box.Slider("Gauge", Place.At(0, 0.5f, 140, 0, 560, 48));
        progress.completeBar = box.Ribbon("Complete", Place.At(0, 0.5f, 140, 0, 560, 100), "ぜんぶ できました！").Owner.Transform.Parent!.Owner;
        progress.percentText = box.Text("Count", Place.At(1, 0.5f, -132, 0, 140, 60), "", Style.Number);
        box.Picture("Box", Place.At(1, 0.5f, -20, 0, 92, 92), Icons.Get("present")).Owner.Add<SimpleTweenSequencePlayer>().list =
        [
            Moves.Bob(6, 2),
        ];
        var button = box.Add<Button>();
        button.Calls(progress.OnClick);
        box.Add<ButtonSE>().button = button;
        return progress;
    }

    static UIMissionTabButton MakeTab(SceneObject body, int index, GroupType type, string text, string icon)
    {
        var (left, right) = ((float)index / Tabs.Length, (index + 1f) / Tabs.Length);
        var own = body.Box($"Tab{index}", new Place(
            new Vector2(left, 1), new Vector2(right, 1), new Vector2(0.5f, 1), new Vector2(0, -136),
            new Vector2(-12, TabsHeight)));
        var tab = own.Add<UIMissionTabButton>();
        tab.type = type;
        tab.buttonInactive = own.Surface("Rest", Place.Fill(0, 0, 0, 16), "tab-rest").Owner.RectTransform;
        tab.buttonActive = own.Surface("Chosen", Place.Fill(0, -8, 0, 0), "tab").Owner.RectTransform;
        tab.iconImage = [.. new[] { tab.buttonInactive, tab.buttonActive }.Select(
            look => look.Owner.Picture("Icon", Place.At(0, 0.5f, 20, 0, 64, 64), Icons.Get(icon)))];
        tab.buttonInactive.Owner.Text("Text", Place.Fill(84, 0, 12, 0), text, Style.Body.Centered(), Style.Faint);
        tab.buttonActive.Owner.Text("Text", Place.Fill(84, 0, 12, 0), text, Style.Body.Centered());
        tab.tabButton = own.Add<Button>();
        return tab;
    }

    static GroupData MakeGroup(UIMissionTabButton tab, GroupType type, string icon, TextIdMissionUI title) => new()
    {
        Type = type, IconImage = Icons.Get(icon), TitleId = title, CheckBadge = tab.Owner.NewMark(),
        NoticeBadge = tab.Owner.Box("Notice", Place.At(1, 1, 0, 0, 0, 0)),
    };

    static void MakeAreaComplete(SceneObject main, UIMissionList list)
    {
        list.areaMissionCompleteObject = main.Box("AreaComplete", Place.Fill());
        var root = list.areaMissionCompleteObject;
        list.areaPicture = root.Picture("Island", Place.Center(0, 120, 420, 420), Icons.Get("island"));
        root.Text("Text", Place.Center(0, -180, 820, 120), "この島の おねがいは ぜんぶ かないました。\nみんな、にこにこ しています。", Style.Body.Centered());
        var stampBox = root.Box("Stamp", Place.Center(210, 10, 260, 260));
        var stamp = list.areaMissionCompleteStamp = stampBox.Add<UIAreaMissionCompleteStamp>();
        var image = stampBox.Picture("Image", Place.Fill(), Icons.Get("done"));
        image.Owner.Tag("stamp");
        stamp.hideObjects = [.. new (float X, float Y)[] { (-150, 90), (140, 120), (160, -80) }.Select(
            (at, i) => stampBox.Picture($"Star{i}", Place.Center(at.X, at.Y, 72, 72), Icons.Get("star")).Owner)];
        stamp.animator = stampBox.Add<SimpleTweenSequencePlayer>();
        (stamp.animator.list, stamp.animator.isPlayOnEnable) = ([Moves.Of(UIAreaMissionCompleteStamp.COMPLETE_STAMP_ANIMATION,
            new TweenDataScale { TargetTag = "stamp", Curve = Moves.Through((0, 2.4f), (0.2f, 0.9f), (0.32f, 1)) },
            new TweenDataFade { TargetTag = "stamp", Curve = Curve.Linear(0, 0, 0.12f, 1) })], false);
    }

    /// <summary>The day's few missions, and the way to the box below them. Low windows scroll.</summary>
    static void MakeDaily(SceneObject panel, UIMissionList list)
    {
        var daily = panel.Box("Daily", Place.Fill());
        list.dailyMissionListRoot = daily.RectTransform;
        // How long the day lasts is of no concern to the other wishes.
        list.remainingTimes = [daily.MissionTime("Time", Place.At(0, 0, 184, 50, 180, 56))];
        var view = daily.Box("List", Place.Fill(16, 148, 16, 20));
        view.Add<TouchArea>();
        view.Add<RectClip>().Softness = new Vector2(0, 20);
        var scroll = view.Add<ScrollRect>();
        scroll.Horizontal = false;
        var column = view.Box("Content", new Place(
            new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 1), default,
            new Vector2(2 * RowWidth + Style.Gap, DailyMissions * (RowHeight + RowGap) + TrackHeight + 28)));
        scroll.Content = column.RectTransform;
        var rows = column.Box("Rows", Place.At(0.5f, 1, 0, -12, RowWidth, DailyMissions * (RowHeight + RowGap)));
        list.dailyMissionListLayoutGroup = rows.Add<VerticalLayout>();
        (list.dailyMissionListLayoutGroup.Spacing, list.dailyMissionListLayoutGroup.Align) = (RowGap, new Vector2(0.5f, 1));
        list.dailyMissionListItems =
        [
            .. Enumerable.Range(0, DailyMissions).Select(i => rows.MissionRow($"Row{i}", Place.Center(0, 0, RowWidth, RowHeight))),
        ];
        list.dailyComplete = DailyTrack.Make(column, new Place(
            new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, 8),
            new Vector2(RowWidth, TrackHeight)), DailyMissions);
    }
}
