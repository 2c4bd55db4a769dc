using Authoring.Art;
using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What lies over the island at the start: the splash and the title.</summary>
sealed class TitleScreens : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UISplash>(UISplash.AssetPath, MakeSplash);
        list.Screen<UITitle>(UITitle.AssetPath, MakeTitle);
    }

    static void MakeSplash(SceneObject top, UISplash splash)
    {
        splash.durationTime = 0.5f;
        var ground = top.Picture("Ground", Place.Fill(-4, -4, -4, -4), null, Style.Paper);
        ground.TouchTarget = true;
        ground.Owner.Tag("ground");
        ground.Owner.Trail(Style.Wood);
        var cat = top.Box("Middle", Place.Center(0, 40, 600, 600));
        cat.Tag("middle");
        cat.Picture("Shadow", Place.Center(0, -118, 320, 60), Skins.Get("disc"), Style.Shadow.WithAlpha(0.25f));
        cat.Picture("Cat", Place.Center(0, 150, 640, 640), PaintedMewkin.Host.Glad.Cut(640));
        cat.Text("Wish", Place.Center(0, -240, 900, 70), "ゆっくり あそんでいってニャ", Style.Body.Centered() with { Size = 40 });
        splash.sequencePlayer = top.Add<SimpleTweenSequencePlayer>();
        splash.sequencePlayer.isPlayOnEnable = false;
        splash.sequencePlayer.list = [Moves.PopIn("middle"), Moves.Of("out",
            new TweenDataFade { TargetTag = "ground", Curve = Curve.Linear(0.1f, 1, 0.35f, 0) },
            new TweenDataScale { TargetTag = "middle", Curve = Moves.Through((0, 1), (0.08f, 1.08f), (0.24f, 0)) })];
    }

    static void MakeTitle(SceneObject top, UITitle title)
    {
        title.camaeraDelayTime = 0.3f;
        top.Box("Start", Place.Fill()).Add<TouchArea>().Owner.Add<Button>().Calls(title.OnClick);

        var logo = top.Box("Logo", Place.At(0.5f, 1, 0, -130, 960, 480));
        logo.Picture("Name", Place.Fill(), TitleLogo.Get());
        var tap = top.Box("Tap", Place.At(0.5f, 0, 0, 270, 900, 100));
        // Off the feet of who sits there.
        var low = tap.Add<WideWindowPlace>();
        (low.wideAnchor, low.wideRise) = (0.5f, -76);
        tap.Text("Text", Place.Fill(), "タップして はじめる", (Style.Title with { Size = 56 }).Outlined(Style.Ink, 8), Style.OnDark);
        tap.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(14, 1.4f)];
        title.tapButton = tap.Transform;

        var row = top.Box("Buttons", Place.At(0.5f, 0, 0, 84, 1040, 140)).Add<HorizontalLayout>();
        low = row.Owner.Add<WideWindowPlace>();
        (low.wideAnchor, low.wideRise) = (0.5f, -64);
        (row.Spacing, row.Align) = (20, new Vector2(0.5f));
        Button Add(string name, string text, Action press, ButtonKind? style = null)
            => row.Owner.Button(name, Place.Center(0, 0, 245, 116), style ?? Style.Calm, text).Calls(press);
        title.accountButton = Add("Account", TextIdTitle.AccountLogin.Word(), title.OnClickAccountSetting);
        title.inquiryButton = Add("Inquiry", TextIdSetting.Top_Button_Help.Word(), title.OnClickInquiry);
        title.dataSettingButton = Add("Data", TextIdSetting.Top_Button_Data.Word(), title.OnClickDataSetting);
        title.accountDeleteButton = Add("Farewell", "島を けす", title.OpenAccountDeleteDialog, Style.No);
        title.versionText = top.Text(
            "Version", Place.At(1, 0, -32, 20, 400, 44), "",
            (Style.Small with { Align = TextAlign.Right }).Outlined(Style.Ink, 5), Style.OnDark);
        title.transitions =
        [
            logo.Transition(Moves.PopIn(), Moves.PopOut()),
            row.Owner.Transition(Moves.RiseIn(320), Moves.SinkOut(320)),
        ];
    }
}
