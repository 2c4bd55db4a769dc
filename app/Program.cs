using App;
using Engine;
using Engine.Rendering;

var shows = Shows.FindAll(AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetName().Name!.StartsWith("Mewkin", StringComparison.Ordinal)));
var options = Options.Read(args);
if (options.List)
{
    foreach (var name in shows.Keys)
        Console.WriteLine(name);
    return 0;
}
if (!shows.TryGetValue(options.Show, out var build))
{
    Console.Error.WriteLine($"nothing is called '{options.Show}'; --list shows the names");
    return 1;
}
try
{
    using var window = new Window("Mewkin", options.Width, options.Height);
    var loop = new GameLoop(window);
    if (options.Bench)
    {
        Bench.Run(options.Show, build, loop);
        return 0;
    }
    build();
    if (options.Shot is null)
    {
        loop.Run();
        return 0;
    }
    for (var frame = 0; frame < options.Frames; frame++)
        loop.Frame(1f / 30f);
    ImageFile.SavePng(loop.Picture(), options.Shot);
    return 0;
}
catch (WindowException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
