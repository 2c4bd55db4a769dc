using App;
using Engine.Rendering;
using Engine.Sound;
using Mewkin2.Native;

SystemMemory.ShareArenas();
TaskScheduler.UnobservedTaskException += static (_, e) => Faults.Warn($"a task that nobody awaited failed: {e.Exception.InnerException}");
try
{
    Play(Options.Read(args));
    return 0;
}
catch (Exception error) when (error is OptionException or WindowException or TimeoutException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    // Whoever has double-clicked the game sees no terminal.
    if (args.Length == 0 && Console.IsErrorRedirected)
        Tell("みゅーきん", $"{Advise(error)}\n\n{error.Message}");
    return 1;
}

static void Tell(string title, string text)
{
    // Not every Linux has a box that can write Japanese.
    if (OperatingSystem.IsLinux())
        NativeNotification.Presenter(title, text);
    else
        MessageBox.Show(title, text);
}

static string Advise(Exception error) => error switch
{
    WindowException => "ゲームの 画面を ひらけませんでした。\nグラフィックの ドライバーを 新しくして、もういちど ためしてください。",
    DirectoryNotFoundException or FileNotFoundException => "ゲームの ファイルが たりません。\nフォルダーごと コピーしなおしてください。",
    _ => "ゲームを はじめられませんでした。",
};

static void Play(Options options)
{
    if (options.List)
    {
        Console.WriteLine(string.Join(Environment.NewLine, FindShows().Keys));
        return;
    }
    if (options.Icon is { } icon)
    {
        ImageFile.SavePng(AppIcon.Read(), icon);
        return;
    }
    using var data = (options.Show ?? options.Gallery) is null ? null : ShowFolder.Make();
    if (options.Gallery is not null)
    {
        Gallery.Make(FindShows(), options);
        return;
    }
    Action? build = null;
    if (options.Show is { } wanted && !FindShows().TryGetValue(wanted, out build))
        throw new OptionException($"nothing is called '{wanted}'; --list shows the names");
    if (options.Bench && build is null)
    {
        LoadTimes.Run(options.Width, options.Height);
        return;
    }
    var isPlayed = build is null && !options.Film && options.Shot is null;
    using var only = isPlayed ? OnlyGame.Begin() : null;
    if (isPlayed && only is null)
        return;
    using var game = build is null && !options.Film ? new LocalGame() : null;
    var (width, height) = options.HasSize || !isPlayed
        ? (options.Width, options.Height)
        : Window.SizeThatFits(options.Width, options.Height);
    using var window = new Window("Mewkin", width, height);
    if (isPlayed)
        window.SetIcon(AppIcon.Read());
    using var sound = new SoundOutput();
    var loop = new GameLoop(window);
    if (options.Film)
    {
        FilmMinute.Run(loop);
        return;
    }
    if (options.Bench)
    {
        Bench.Run(options.Show!, build!, loop);
        return;
    }
    (build ?? LocalGame.Begin)();
    if (options.Shot is null)
    {
        var mirror = options.Mirror is { } file ? new Mirror(loop, file) : null;
        loop.Run(() =>
        {
            only?.Answer(window);
            mirror?.Renew();
        });
        return;
    }
    if (game is not null)
        LocalGame.AwaitStart(new Journey(loop) { Patience = TimeSpan.FromMinutes(2) });
    ImageFile.SavePng(FilmStrip.Take(loop, options.Frames, options.Moments), options.Shot);
}

static SortedDictionary<string, Action> FindShows()
    => Shows.FindAll(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetName().Name!.StartsWith("Mewkin", StringComparison.Ordinal)));
