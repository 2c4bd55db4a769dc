namespace App;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    /// <summary>One thing on its own instead of the game.</summary>
    public string? Show { get; private set; }

    /// <summary>Where to save a picture instead of playing on.</summary>
    public string? Shot { get; private set; }

    /// <summary>The folder for a page with pictures of all that can be shown.</summary>
    public string? Gallery { get; private set; }

    /// <summary>How many frames pass before that picture.</summary>
    public int Frames { get; private set; } = 30;

    /// <summary>How many pictures are taken on the way there. They lie side by side.</summary>
    public int Moments { get; private set; } = 1;

    /// <summary>Where the latest picture is kept while the game plays, for a screen that nobody sees.</summary>
    public string? Mirror { get; private set; }

    /// <summary>Where to save the game's icon, for menus.</summary>
    public string? Icon { get; private set; }

    public bool List { get; private set; }

    /// <summary>Measures the show instead of playing it; without one, how long the game takes to load.</summary>
    public bool Bench { get; private set; }

    /// <summary>Films the island for a minute and measures that.</summary>
    public bool Film { get; private set; }

    public int Width { get; private set; } = 540;
    public int Height { get; private set; } = 960;

    /// <summary>Whether somebody chose the size; otherwise it fits the screen.</summary>
    public bool HasSize { get; private set; }

    /// <summary>Throws an <see cref="OptionException"/> that says what is wrong.</summary>
    public static Options Read(string[] args)
    {
        var options = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            string Value() => ++i < args.Length ? args[i] : throw new OptionException($"{args[i - 1]} needs a value");
            int Number(string? text) => int.TryParse(text, out var number) && number >= 0
                ? number
                : throw new OptionException($"'{args[i]}' is nothing for {args[i - 1]}");
            switch (args[i])
            {
                case "--show": options.Show = Value(); break;
                case "--shot": options.Shot = Value(); break;
                case "--gallery": options.Gallery = Value(); break;
                case "--mirror": options.Mirror = Value(); break;
                case "--icon": options.Icon = Value(); break;
                case "--frames": options.Frames = Number(Value()); break;
                case "--moments": options.Moments = Number(Value()); break;
                case "--list": options.List = true; break;
                case "--bench": options.Bench = true; break;
                case "--film": options.Film = true; break;
                case "--size":
                    var size = Value().Split('x');
                    (options.Width, options.Height, options.HasSize) = (Number(size[0]), Number(size.ElementAtOrDefault(1)), true);
                    break;
                default: throw new OptionException($"'{args[i]}' is no option; ./play --help tells which there are");
            }
        }
        return options;
    }
}

sealed class OptionException(string message) : Exception(message);
