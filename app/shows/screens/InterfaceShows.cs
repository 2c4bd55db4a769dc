/*
 * Builds screens of the common interface from sample data. The methods marked Show are the entry
 * points, and they all pass through OpenCanvases, directly or by way of List, before they touch
 * CommonUI.I or GameUI.I, because that call puts both canvases into the scene. Dialogs and Clouds
 * then start endless loops that run on after the entry point has returned. The two list shows
 * share List and differ only in the Runner that keeps one of them moving.
 */
using System.Collections;
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Vorneth;
using Vorneth.CanvasUIExtension;

namespace App.Shows;

/// <summary>The common interface with sample data: what opens above the island.</summary>
static class InterfaceShows
{
    /// <summary>The two canvases of the game on a plain sky.</summary>
    public static void OpenCanvases()
    {
        LocalContent.Mount();
        // The sky gets a canvas of its own with a negative order, so that it stays behind canvases
        // of a higher order, whatever is opened on them later.
        var ground = SceneObject.Rect("Ground").Add<Canvas>();
        ground.Order = -10;
        var sky = SceneObject.Rect("Sky", ground.Transform).Add<Image>();
        sky.Rect.Stretch();
        sky.Color = Color.Hex("#BFE8F5");
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        Assets.Load<Template>("UI/GameUI").Instantiate();
        // The main screen shows a player's things, and there is no player.
        GameUI.I.TopRoot!.Owner.SetActive(false);
    }

    [Show("dialog")]
    static void Dialog()
    {
        OpenCanvases();
        var param = UIDialog.Param.Create(UIDialog.Type.YesNo, "おやすみの じかん", "きょうは もう おうちに かえる？\nあしたも いいてんき だニャ。", "かえる", "まだ あそぶ");
        param.enableFader = true;
        CommonUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, param);
    }

    /// <summary>One dialog after the other, each answered by a finger.</summary>
    [Show("dialogs")]
    static void Dialogs()
    {
        OpenCanvases();
        AskForEver().Forget();
    }

    /// <summary>
    /// Walks through the values of UIDialog.Type and starts over after the last, so a type added to
    /// the enum turns up here without a change. A new type is answered with "Yes" unless the switch
    /// below names another button for it.
    /// </summary>
    static async Task AskForEver()
    {
        while (true)
            foreach (var type in Enum.GetValues<UIDialog.Type>())
            {
                // A fresh future for this one dialog. Its Success is hung on OnClosed before the
                // dialog opens, so the answer cannot come before someone listens for it.
                var closed = new Future<UIDialog.Result>();
                var param = UIDialog.Param.Create(type, "しつもん", $"これは {type} の まどニャ。", "そうする");
                (param.enableFader, param.OnClosed) = (true, closed.Success);
                await CommonUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, param);
                // Leaves the dialog in view for a moment before the finger comes down.
                await Wait.Seconds(0.6f);
                // The string is the name of the button to tap, and has to fit the type: OKNo is
                // answered with "Ok", YesNoNegative with "Negative", YesNo with "Yes". The loop
                // goes on only once the dialog reports that it closed, so a tap on a button that
                // isn't there would leave it waiting for good.
                new Hand().Tap(type switch
                {
                    UIDialog.Type.OK or UIDialog.Type.OKNo => "Ok",
                    UIDialog.Type.YesNoNegative => "Negative",
                    _ => "Yes",
                });
                await closed;
            }
    }

    [Show("clouds")]
    static void Clouds()
    {
        OpenCanvases();
        CommonUI.I.StartRoutine(CloseAndOpen());
    }

    /// <summary>
    /// One round covers the screen, fades the tips in over the cloud, holds them for a second and
    /// takes both away in the opposite order. The steps are tasks, and TaskSteps.Run lets the
    /// routine wait for one before it begins the next.
    /// </summary>
    static IEnumerator CloseAndOpen()
    {
        while (true)
        {
            yield return new WaitSeconds(0.5f);
            yield return TaskSteps.Run(() => CommonUI.I.TransitionCloud.ShowCloud());
            yield return TaskSteps.Run(() => CommonUI.I.Tips.SetFade(isIn: true, enableShadow: true));
            yield return new WaitSeconds(1);
            yield return TaskSteps.Run(() => CommonUI.I.Tips.SetFade(isIn: false, enableShadow: true));
            yield return TaskSteps.Run(() => CommonUI.I.TransitionCloud.HideCloud());
        }
    }

    [Show("bench-long-list")]
    static void RunningList() => List().Owner.Add<Runner>();

    /// <summary>Goes down a list as fast as a finger flings it: new rows all the time.</summary>
    sealed class Runner : Component
    {
        /// <summary>
        /// The step grows with the time since the last frame, so the speed stays at 3000 units a
        /// second whatever the frame rate: a Delta of 0.02 moves the content by 60.
        /// </summary>
        protected override void OnUpdate()
            => Get<ScrollView>()!.Content!.AnchoredPosition += new Vector2(0, 3000 * Clock.Delta);
    }

    [Show("list")]
    static void ShowList() => List();

    /// <summary>
    /// Fills a scroll view with 5000 cats and returns it, so that a caller can do more with it, as
    /// RunningList does when it adds its Runner to the owner.
    /// </summary>
    static ScrollView List()
    {
        OpenCanvases();
        var page = Assets.Load<Template>("show/list").Instantiate(GameUI.I.Stacker.Transform);
        // The pattern for the rows. It gets its CatRow before Build receives it, and is switched
        // off so that the pattern itself does not show on the canvas.
        var row = Assets.Load<Template>("show/row").Instantiate(GameUI.I.Transform);
        row.Add<CatRow>();
        row.SetActive(false);
        string[] names = ["みけ", "とら", "くろ", "しろ", "ちゃちゃ", "ぶち", "さび", "はちわれ"];
        // Names and notes come from the number alone, so the list is the same on each run. As 7
        // and 8 share no factor, eight cats in a row get eight different names: cat 1 takes
        // names[7], cat 2 names[6]. Notes use only the first five names, so cat 1 likes names[1]
        // and cat 5 names[0].
        var cats = Enumerable.Range(1, 5000)
            .Select(i => new Cat($"{names[i * 7 % names.Length]}の {i}ばん", $"すきな たべものは {names[i % 5]}やき")).ToArray();
        var list = page.Find<ScrollView>()!;
        list.Build(cats, row, 12);
        return list;
    }

    sealed record Cat(string Name, string Note);

    sealed class CatRow : ScrollViewItemBase<Cat>
    {
        Label? name, note;

        public override bool UpdateData(Cat? cat)
        {
            // The labels are looked up the first time this row is filled and kept, so filling it
            // again with another cat costs no search. The row needs children called "Name" and
            // "Note".
            name ??= Owner.FindByName("Name")!.Get<Label>();
            note ??= Owner.FindByName("Note")!.Get<Label>();
            (name!.Text, note!.Text) = (cat!.Name, cat.Note);
            return false;
        }
    }

    [Show("parts")]
    static void Parts()
    {
        OpenCanvases();
        var page = Assets.Load<Template>("show/parts").Instantiate(GameUI.I.Stacker.Transform);
        var (tabs, chosen) = (page.Find<UITabRoot>()!, page.FindByName("Chosen")!.Get<Label>()!);
        tabs.OnClick.Add(index => chosen.Text = tabs.tabs[index].texts[0].Text);
        tabs.ChangeTab(0);
        var cat = page.FindByName("Cat")!.RectTransform;
        // The cat's place is worked out inside the handler, at the moment of the click, so the
        // hint appears where the cat is by then.
        foreach (var button in page.FindAll<Button>())
            button.Click.Add(() => GameUI.I.FrontUI.Open(
                FrontUIType.HintWindow,
                new UIHintWindow.HintParam("いたた！ …うそだニャ。", Canvas.ToScreen(cat, cat.Position)) { Offset = new Vector3(0, 136, 0) }));
        // This window and the next hang on the same gauge, and their offsets push them apart, 200
        // to the left and 250 to the right.
        GameUI.I.FrontUI.Open(FrontUIType.ItemInfo, new UIItemInfo.InfoParam
        {
            Name = "りんごジャム",
            Amount = 1280,
            EnableUserAmount = true,
            Position = page.FindByName("Gauge2")!.Transform.Position,
            Offset = new Vector3(-200, 30, 0),
        });
        GameUI.I.FrontUI.Open(FrontUIType.AreaDetaiItemInfo, new UIAreaDetailItemInfo.InfoParam
        {
            Name = "はじまりの島",
            Position = page.FindByName("Gauge2")!.Transform.Position,
            Offset = new Vector3(250, 30, 0),
        });
        GameUI.I.FrontUI.Open(FrontUIType.ArrowIcon, new UIArrowIcon.ArrowParam
        {
            Parent = page.FindByName("つくる")!.Transform,
            Position = new Vector3(0, 50, 0),
            Scale = 0.7f,
        });
        // Opens the hint without a finger, by way of the handler added above. It must therefore
        // stay behind the loop over the buttons.
        page.Find<Button>()!.Click.Invoke();
    }
}
