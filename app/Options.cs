namespace App;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    /// <summary>One thing on its own instead of the game.</summary>
    public string? Show { get; private set; }

    /// <summary>Where to save a picture instead of playing on.</summary>
    public string? Shot { get; private set; }

    /// <summary>How many frames pass before that picture.</summary>
    public int Frames { get; private set; } = 30;

    /// <summary>How many pictures are taken on the way there. They lie side by side.</summary>
    public int Moments { get; private set; } = 1;

    public bool List { get; private set; }

    /// <summary>Measures the show instead of playing it.</summary>
    public bool Bench { get; private set; }
    public int Width { get; private set; } = 540;
    public int Height { get; private set; } = 960;

    public static Options Read(string[] args)
    {
        var options = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            string Value() => ++i < args.Length ? args[i] : throw new ArgumentException($"{args[i - 1]} needs a value");
            switch (args[i])
            {
                case "--show": options.Show = Value(); break;
                case "--shot": options.Shot = Value(); break;
                case "--frames": options.Frames = int.Parse(Value()); break;
                case "--moments": options.Moments = int.Parse(Value()); break;
                case "--list": options.List = true; break;
                case "--bench": options.Bench = true; break;
                case "--size":
                    var size = Value().Split('x');
                    (options.Width, options.Height) = (int.Parse(size[0]), int.Parse(size[1]));
                    break;
                default: throw new ArgumentException($"'{args[i]}' is no option");
            }
        }
        if (options.Bench)
            options.Show ??= "island";
        return options;
    }
}
