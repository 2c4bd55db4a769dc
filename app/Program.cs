using App;
using Engine;
using Engine.Rendering;

var shows = Shows.FindAll(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetName().Name!.StartsWith("Mewkin", StringComparison.Ordinal)));
Options options;
try
{
    options = Options.Read(args);
}
catch (OptionException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
if (options.List)
{
    foreach (var name in shows.Keys)
        Console.WriteLine(name);
    return 0;
}
Action? build = null;
if (options.Show is { } wanted && !shows.TryGetValue(wanted, out build))
{
    Console.Error.WriteLine($"nothing is called '{wanted}'; --list shows the names");
    return 1;
}
try
{
    if (options.Bench && build is null)
    {
        LoadTimes.Run(options.Width, options.Height);
        return 0;
    }
    using var game = build is null ? new LocalGame() : null;
    using var window = new Window("Mewkin", options.Width, options.Height);
    var loop = new GameLoop(window);
    if (options.Bench)
    {
        Bench.Run(options.Show!, build!, loop);
        return 0;
    }
    (build ?? game!.Begin)();
    if (options.Shot is null)
    {
        loop.Run(options.Mirror is { } file ? new Mirror(loop, file).Renew : null);
        return 0;
    }
    if (game is not null)
        LocalGame.AwaitStart(new Journey(loop) { Patience = TimeSpan.FromMinutes(2) });
    ImageFile.SavePng(FilmStrip.Take(loop, options.Frames, options.Moments), options.Shot);
    return 0;
}
catch (Exception error) when (error is WindowException or TimeoutException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
