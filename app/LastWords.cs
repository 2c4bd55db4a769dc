using Mewkin2.Native;

namespace App;

/// <summary>Why the game can't go on.</summary>
static class LastWords
{
    /// <summary>Whoever has double-clicked the game sees no terminal, or one that means nothing to them.</summary>
    static bool HasPlayer => Environment.GetCommandLineArgs().Length == 1 && (!OperatingSystem.IsLinux() || Console.IsErrorRedirected);

    /// <summary>Writes it down, for whoever can help.</summary>
    public static bool Note(Exception error)
    {
        Faults.Sink(error is OptionException or WindowException or TimeoutException or DirectoryNotFoundException
            ? error.Message
            : $"the game can't go on: {error}");
        return true;
    }

    public static void Tell(Exception error)
    {
        if (!HasPlayer)
            return;
        var (title, text) = ("みゅーきん", $"{Advise(error)}\n\n{error.GetBaseException().Message}");
        if (GameLog.IsKept)
            text += $"\n\nくわしいことは ここに かいてあります。\n{GameLog.Place}";
        // Not every Linux has a box that can write Japanese.
        if (NativeNotification.IsThere)
            NativeNotification.Presenter(title, text);
        else
            MessageBox.Show(title, text);
    }

    static string Advise(Exception error) => error switch
    {
        WindowException => "ゲームの 画面を ひらけませんでした。\nグラフィックの ドライバーを 新しくして、\nもういちど ためしてください。\n"
            + "リモートデスクトップや 仮想マシンでは、\nあそべないことが あります。",
        DirectoryNotFoundException or FileNotFoundException or PackageException or DllNotFoundException or BadImageFormatException
            => "ゲームの ファイルが たりません。\nフォルダーごと コピーしなおしてください。",
        { InnerException: { } cause } => Advise(cause),
        _ => "おもわぬことが おきて、\nゲームを つづけられません。\nもういちど はじめてみてください。",
    };
}
