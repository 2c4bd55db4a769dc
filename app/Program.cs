using App;
using Engine.Rendering;
using Engine.Sound;
using Mewkin2.Native;

SystemMemory.ShareArenas();
TaskScheduler.UnobservedTaskException += static (_, e) => Faults.Warn($"a task that nobody awaited failed: {e.Exception.InnerException}");
try
{
    Run(Options.Read(args));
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

static void Run(Options options)
{
    if (options.List)
        Console.WriteLine(string.Join(Environment.NewLine, FindShows().Keys));
    else if (options.Icon is { } icon)
        ImageFile.SavePng(AppIcon.Read(), icon);
    else if (options.Gallery is not null)
    {
        using var data = ShowFolder.Make();
        Gallery.Make(FindShows(), options);
    }
    else if (options.Show is { } name)
        Show(name, options);
    else if (options.Bench)
        LoadTimes.Run(options.Width, options.Height);
    else if (options.Film)
        FilmMinute.Run(options.Width, options.Height);
    else
        Play(options);
}

static SortedDictionary<string, Action> FindShows()
    => Shows.FindAll(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetName().Name!.StartsWith("Mewkin", StringComparison.Ordinal)));

static void Show(string name, Options options)
{
    using var data = ShowFolder.Make();
    if (!FindShows().TryGetValue(name, out var show))
        throw new OptionException($"nothing is called '{name}'; --list shows the names");
    using var window = new Window("Mewkin", options.Width, options.Height);
    using var sound = new SoundOutput();
    var loop = new GameLoop(window);
    if (options.Bench)
    {
        Bench.Run(name, show, loop);
        return;
    }
    show();
    GoOn(loop, options);
}

static void Play(Options options)
{
    // Whoever wants a picture only may play beside that.
    var isPlayed = options.Shot is null;
    using var only = isPlayed ? OnlyGame.Begin() : null;
    if (isPlayed && only is null)
        return;
    using var game = new LocalGame();
    var (width, height) = options.HasSize || !isPlayed
        ? (options.Width, options.Height)
        : Window.SizeThatFits(options.Width, options.Height);
    using var window = new Window("Mewkin", width, height);
    if (isPlayed)
        window.SetIcon(AppIcon.Read());
    using var sound = new SoundOutput();
    var loop = new GameLoop(window);
    LocalGame.Begin();
    if (!isPlayed)
        LocalGame.AwaitStart(new Journey(loop) { Patience = TimeSpan.FromMinutes(2) });
    GoOn(loop, options, () => only?.Answer(window));
}

// Until the window closes, or the picture is taken.
static void GoOn(GameLoop loop, Options options, Action? onFrame = null)
{
    if (options.Shot is { } shot)
    {
        ImageFile.SavePng(FilmStrip.Take(loop, options.Frames, options.Moments), shot);
        return;
    }
    var mirror = options.Mirror is { } file ? new Mirror(loop, file) : null;
    loop.Run(() =>
    {
        onFrame?.Invoke();
        mirror?.Renew();
    });
}
