/*
 * Plays a restless user at random, to find screens that hang. Mischief opens the game with its
 * server and puts a Kitten on the common interface. At each update the Kitten first checks how
 * long the number of open screens has stayed the same and warns if that is too long; then, after a
 * short rest, it may open a screen, and it either presses Escape or taps a button. Clocks run on
 * unscaled time, so slowed game time doesn't hold them up.
 */
using Engine.Input;
using Engine.UI;

namespace App.Shows;

/// <summary>
/// A kitten walks over the screen: it taps, double taps and presses the back
/// key at the worst moments. Nothing may get stuck.
/// </summary>
static class MischiefShow
{
    sealed class Kitten : Component
    {
        /// <summary>Seconds without a screen that opens or closes, after which something must be wrong.</summary>
        const float Patience = 12;

        /// <summary>
        /// The same seed gives the same row of random choices, so another seed tries another walk.
        /// Text that is no whole number makes the parse throw.
        /// </summary>
        readonly Random chance = new(int.Parse(AppSettings.Get("KITTEN", "1")));
        readonly List<Button> buttons = [];
        float rest, still;
        int open;

        static int OpenScreens => CommonUI.I.Stacker.Count + GameUI.I.Stacker.Count;

        protected override void OnUpdate()
        {
            // Compares with the count of the last update, so this must come before the next line
            // overwrites it. One screen closing as another opens leaves the count equal and passes
            // for stillness.
            still = OpenScreens == open ? still + Clock.UnscaledDelta : 0;
            open = OpenScreens;
            if (still > Patience)
            {
                Faults.Warn(
                    $"stuck under {CommonUI.I.Stacker.Peek ?? GameUI.I.Stacker.Peek}; the shield belongs to: {string.Join(", ", CommonUI.I.Shield.Owners)}");
                // Starts the wait afresh, so a lasting hang is reported about every 12 seconds and
                // not at every update.
                still = 0;
            }
            rest -= Clock.UnscaledDelta;
            if (rest > 0)
                return;
            rest = chance.NextSingle() * 0.25f;
            // Relies on the count taken above: with three or more screens open no further one is
            // added, otherwise one comes about every third time.
            if (open < 3 && chance.Next(3) == 0)
                Open();
            if (chance.Next(5) == 0)
                new Hand().Strike(Key.Escape);
            else
                Tap();
        }

        void Tap()
        {
            // The list is reused between taps, and FindAll is called once for each root to gather
            // into it, so old buttons must go first.
            buttons.Clear();
            foreach (var root in World.Current.Roots)
                root.Owner.FindAll(buttons);
            if (buttons.Count == 0)
                return;
            var place = Hand.CenterOf(buttons[chance.Next(buttons.Count)].Owner);
            // One to three taps, as the upper limit is left out. The place is worked out once, so
            // later taps hit the same spot even if the screen there has changed.
            for (var times = chance.Next(1, 4); times > 0; times--)
                new Hand().Wait(chance.Next(4)).Tap(place);
        }

        void Open()
        {
            var common = CommonUI.I;
            switch (chance.Next(6))
            {
                case 0:
                    common.OpenDialogAsync(UIDialog.Type.YesNo, "しつもん", "ねむい？", "はい", "いいえ").Forget();
                    break;
                case 1:
                    common.Stacker.Open<UIDialogWebView>(
                        UIDialogWebView.AssetPath,
                        new UIDialogWebView.Param(WebPageUrls.Terms, "りようきやく", UIDialogWebView.ButtonType.Close) { enableFader = true });
                    break;
                case 2:
                    UINewsTop.Open(isFromMenu: false, "", null, UINewsTop.TabType.News);
                    break;
                case 3:
                    common.OpenUserNameAlertDialog("なまえは 8もじまでです。");
                    break;
                case 4:
                    common.OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, "おしらせ", "おはよう。"));
                    break;
                case 5:
                    GameUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, UIDialog.Param.Create(UIDialog.Type.OKNo, "しま", "どうする？"));
                    break;
            }
        }
    }

    [Show("mischief")]
    static void Mischief()
    {
        CommonShows.OpenWithServer();
        CommonUI.I.Owner.Add<Kitten>();
    }
}
