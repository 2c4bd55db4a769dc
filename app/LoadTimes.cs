using System.Diagnostics;
using Mewkin2.Net;
using Vorneth;

namespace App;

/// <summary>
/// Prints how long each place takes to come, and how much time all processor cores spend on it: for a new player on an
/// empty data folder, and for one who comes back to the folder that <c>MEWKIN_DATA</c> names.
/// </summary>
static class LoadTimes
{
    public static void Run(int width, int height)
    {
        if (AppSettings.Get("DATA", "") == "")
            throw new OptionException("MEWKIN_DATA must name a folder for this: ./bench gives a new one");
        AssetBundleResources.LocalContent = LocalContent.Folder;
        using var game = new LocalGame();
        using var window = new Window("Mewkin", width, height);
        Measure(new GameLoop(window));
        World.End();
    }

    static void Measure(GameLoop loop)
    {
        var journey = new Journey(loop) { Patience = TimeSpan.FromMinutes(2) };
        LocalGame.Begin();
        if (RegisterUtil.IsRegisterd())
        {
            Until(static () => LocalGame.IsOnIsland, "next start to island", isFirst: true);
            return;
        }
        Until(static () => LocalGame.IsAtTitle, "start to title", isFirst: true);
        LocalGame.AwaitStart(journey);
        var registration = ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new UserRegisterApi { Param = { Name = "きなこ" } }, isSheild: true);
        journey.Until(() => registration.Completed, "a player is registered");
        AppGameScene.ReturnTitle();
        journey.Until(static () => !LocalGame.IsAtTitle, "the title goes");
        LocalGame.AwaitStart(journey);

        journey.Hand.Tap("Title/Start");
        Until(static () => LocalGame.IsOnIsland && !CommonUI.I.TransitionCloud.IsActive, "login to island");
        CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNo, "", "").Forget();
        Until(static () => CommonUI.I.Stacker.Peek is UIDialog, "a screen opens");

        void Until(Func<bool> isThere, string what, bool isFirst = false)
        {
            var started = isFirst ? Process.GetCurrentProcess().StartTime : DateTime.Now;
            var cores = isFirst ? TimeSpan.Zero : Environment.CpuUsage.TotalTime;
            do
                loop.Frame();
            while (!isThere());
            Console.WriteLine(
                $"{what,-24} {(DateTime.Now - started).TotalSeconds,7:0.00} s {(Environment.CpuUsage.TotalTime - cores).TotalSeconds,7:0.00} s of all cores");
        }
    }
}
