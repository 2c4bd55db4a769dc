/*
 * Shows a page of facts about the machine, with three buttons that try out saving. The facts are
 * read once while the page is built and don't change afterwards. Each button starts an
 * asynchronous method that writes a picture or a film and prints where it went to the console, so
 * the results are seen there and not on the page.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Vorneth.Codec;
using Vorneth.Net;
using Vorneth.Plugins;
using VornethNative;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>What the game knows of the machine that it runs on. The buttons put a picture and a film into the player's folders.</summary>
static class DeviceShow
{
    [Show("device")]
    static void Build()
    {
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), default, new Vector2(1008, 1500));
        Dress(panel, Skin("panel"));
        // A battery level below zero stands for a machine without one and is shown as such; other
        // levels are printed as a percentage.
        var (battery, locale) = (NativeUtil.GetBatteryLevel(), NativeUtil.GetLocale());
        string[] facts =
        [
            $"{AppInfo.Identifier} {AppInfo.Version}", AppInfo.OperatingSystem, $"{locale.Language} {locale.Region}",
            NativeUtil.IsNetworkConnected() ? "online" : "offline",
            battery.Level < 0 ? "no battery" : $"battery {battery.Level:P0}{(battery.IsCharging ? ", charging" : "")}",
            $"mains: {battery.AcCharge}, USB: {battery.UsbCharge}",
            $"ffmpeg: {NativeUtil.CheckInstallPackage("ffmpeg")}", ImageUtility.GetDirectory(ImageUtility.DirectoryType.Picture),
        ];
        // Rows of 120 every 130 units: the first at -140, the eighth at -1050, which leaves the
        // foot of the panel to the buttons.
        foreach (var (i, fact) in facts.Index())
            Write("Fact", Box<TouchArea>(
                "Row", panel.Transform, new Vector2(0.5f, 1), new Vector2(0, -140 - i * 130),
                new Vector2(900, 120)).Transform, fact, 36, Ink);
        AddButton(-300, "PNG", static () => Save(Icon("photo").Texture));
        AddButton(0, "MP4", Film);
        AddButton(300, "JPG + WAV", FilmLoosely);

        // The name serves as the object's name and as the label. The click doesn't wait for the
        // task, so the page goes on while a film is being made.
        void AddButton(float x, string name, Func<Task> press)
        {
            var button = Box<Image>(name, panel.Transform, new Vector2(0.5f, 0), new Vector2(x, 140), new Vector2(280, 140));
            Dress(button, Skin("card-chosen"));
            button.Owner.Add<Button>().Click.Add(() => press().Forget());
            Write("Name", button.Transform, name, 48, Ink);
        }
    }

    /// <summary>
    /// The path that is printed is the one in the library. The first path is handed over with the
    /// wish to delete it, so it must not be used afterwards.
    /// </summary>
    static async Task Film()
    {
        var path = await PhotoUI.ConcealVideo();
        Console.WriteLine((await ImageUtility.RegisterFileToPhotoLibraryAsync(path, deleteFile: true)).FilePath);
    }

    /// <summary>
    /// Leaves its result in the temporary folder and doesn't register it. The name is fixed, so
    /// each press works on the same path; it is printed without its ending.
    /// </summary>
    static async Task FilmLoosely()
    {
        var path = Path.Combine(Path.GetTempPath(), "mewkin-film.mp4");
        await VornethEncoder.TestEncode(path, isLoose: true);
        Console.WriteLine(Path.ChangeExtension(path, null));
    }

    /// <summary>
    /// Looks the returned address up again, so the line also tells whether the saved picture can be
    /// found.
    /// </summary>
    static async Task Save(Texture picture)
    {
        var saved = await ImageUtility.RegisterTextureToPhotoLibraryAsync(picture);
        Console.WriteLine($"{saved.FilePath}: {ImageUtility.ExistsImageUri(saved.Uri)}");
    }
}
