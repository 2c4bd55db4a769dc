using System.Diagnostics;
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Vorneth;
using Vorneth.CanvasUIExtension;

namespace App.Shows;

/// <summary>Taps screens open and prints how long each keeps the finger waiting: the first time, and again.</summary>
static class OpeningTimesShow
{
    [Show("opening-times")]
    static void OpeningTimes()
    {
        CommonShows.OpenWithServer();
        Measure().Forget();
    }

    static async Task Measure()
    {
        await Wait.UnscaledSeconds(1f);
        (string Name, Action Open)[] screens =
        [
            (
                "dialog",
                () => GameUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, UIDialog.Param.Create(UIDialog.Type.YesNo, "しつもん", "ねむい？"))),
            ("news", () => UINewsTop.Open(isFromMenu: false, "", null, UINewsTop.TabType.News)),
            ("terms", () => GameUI.I.Stacker.Open<UIDialogWebView>(
                UIDialogWebView.AssetPath,
                new UIDialogWebView.Param(WebPageUrls.Terms, "りようきやく", UIDialogWebView.ButtonType.Close))),
        ];
        foreach (var time in new[] { "first", "again" })
            foreach (var (name, open) in screens)
                Console.WriteLine($"{name,-8} {time,-6} {await OpenByTap(open)}");
    }

    /// <summary>From the finger's lifting to the first picture of the screen, which is closed again then.</summary>
    public static async Task<string> OpenByTap(Action open)
    {
        var button = SceneObject.Rect("Open", GameUI.I.Transform).Add<TouchArea>().Owner.Add<Button>();
        button.Owner.RectTransform.Size = new Vector2(400, 400);
        await Wait.NextFrame();
        var (begun, frame) = (0L, 0);
        button.Click.Add(() =>
        {
            (begun, frame) = (Stopwatch.GetTimestamp(), Clock.Frame);
            open();
        });
        new Hand().Tap(button.Owner);
        var stacker = GameUI.I.Stacker;
        await Wait.Until(() => (stacker.Peek as ITransitionUI)?.GetTransition()?.CurrentState is UITransitionState.Showing
            or UITransitionState.Show);
        // Its first picture is drawn at the end of this frame.
        await Wait.NextFrame();
        var took = $"{Stopwatch.GetElapsedTime(begun).TotalMilliseconds,6:0} ms in {Clock.Frame - frame} frames";
        button.Owner.Destroy();
        await Wait.Until(() => !stacker.IsProcessing);
        await stacker.Pop();
        return took;
    }
}
