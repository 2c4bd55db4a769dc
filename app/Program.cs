using App;
using Engine.Rendering;
using Engine.Sound;

SystemMemory.ShareArenas();
TaskScheduler.UnobservedTaskException += static (_, e) => Faults.Warn($"a task that nobody awaited failed: {e.Exception.InnerException}");
AppDomain.CurrentDomain.UnhandledException += static (_, e) =>
{
    LastWords.Note((Exception)e.ExceptionObject);
    LastWords.Tell((Exception)e.ExceptionObject);
};
try
{
    Run(Options.Read(args));
    return 0;
}
// It is noted before anything is closed: what fails then must not hide it.
catch (Exception error) when (LastWords.Note(error))
{
    LastWords.Tell(error);
    return 1;
}

static void Run(Options options)
{
    if (options.List)
        Console.WriteLine(string.Join(Environment.NewLine, FindShows().Keys));
    else if (options.Icon is { } icon)
        AppIcon.Save(icon);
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
    if (isPlayed)
        GameLog.Begin();
    using var game = new LocalGame();
    var isOwnSize = isPlayed && !options.HasSize;
    var (width, height) = isOwnSize ? WindowSize.Find(options) : (options.Width, options.Height);
    using var window = new Window("Mewkin", width, height);
    if (isPlayed)
        window.SetIcon(AppIcon.Read());
    GameLog.Write($"drawn by {window.Graphics.Description}");
    using var sound = new SoundOutput();
    var loop = new GameLoop(window);
    LocalGame.Begin();
    if (!isPlayed)
        LocalGame.AwaitStart(new Journey(loop) { Patience = TimeSpan.FromMinutes(2) });
    if (isOwnSize)
        WindowSize.Keep(window);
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
