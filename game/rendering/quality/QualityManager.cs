using Engine.Rendering;

namespace Mewkin2;

/// <summary>How finely the game is drawn: the player's choice, kept between runs.</summary>
public static partial class QualityManager
{
    public enum Level { Best, High, Middle, Low }

    /// <summary>The height of a picture in pixels.</summary>
    public enum ResolutionLevel : ushort { Max = 65535, FHD = 1080, HD = 720, SD = 480, HVGA = 360, QVGA = 240 }

    /// <summary>Pixels along each side of the sun's shadow map.</summary>
    public enum ShadowSize : ushort { _4K = 4096, _2K = 2048, _1K = 1024, _512 = 512 }

    readonly record struct Preset(ResolutionLevel UI, ResolutionLevel World, ShadowSize Shadow, int Fps, bool Waves);

    const string Key = "QualityManager.Level", UntoldKey = "QualityManager.WasAutoDedicated", ChosenKey = "QualityManager.IsChosenByPlayer",
        ToldKey = "QualityManager.IsTold";

    /// <summary>An area so full that its pictures are never finer than <see cref="ResolutionLevel.HD"/>.</summary>
    const string HeavyArea = "scn_ter_0102";

    static readonly Preset[] m_Preset =
    [
        new(ResolutionLevel.Max, ResolutionLevel.FHD, ShadowSize._2K, 30, Waves: true),
        new(ResolutionLevel.FHD, ResolutionLevel.HD, ShadowSize._2K, 30, Waves: true),
        new(ResolutionLevel.HD, ResolutionLevel.SD, ShadowSize._2K, 30, Waves: true),
        new(ResolutionLevel.SD, ResolutionLevel.HVGA, ShadowSize._1K, 30, Waves: false),
    ];

    static Observable<Level>? _Mode;

    static QualityManager() => World.Ended += static () =>
    {
        Scene.OnLoaded -= OnSceneLoaded;
        _Mode = null;
    };

    /// <summary>What is set here counts instead of the level's own value.</summary>
    public static Observable<ResolutionLevel?> OverrideUI { get; } = new(null, _ => ApplyAgain());
    public static Observable<ResolutionLevel?> OverrideWorld { get; } = new(null, _ => ApplyAgain());
    public static Observable<ShadowSize?> OverrideShadow { get; } = new(null, _ => ApplyAgain());
    public static Observable<int?> OverrideFPS { get; } = new(null, _ => ApplyAgain());
    public static Observable<bool?> OverrideWave { get; } = new(null, _ => ApplyAgain());

    /// <summary>The game chose the level itself, and the player hasn't heard of it yet.</summary>
    public static bool WasAutoDedicated
    {
        get => Preferences.GetInt(UntoldKey) == 1;
        set => Preferences.SetInt(UntoldKey, value ? 1 : 0);
    }

    /// <summary>The player knows that the game chooses: once is enough, however often it does.</summary>
    public static bool IsTold
    {
        get => Preferences.GetInt(ToldKey) == 1;
        set => Preferences.SetInt(ToldKey, value ? 1 : 0);
    }

    /// <summary>The game leaves it as it is then. Before this was noted, it never chose the two simpler levels itself.</summary>
    public static bool IsChosenByPlayer
    {
        get => Preferences.Has(ChosenKey) ? Preferences.GetInt(ChosenKey) == 1 : Mode is Level.Middle or Level.Low;
        private set => Preferences.SetInt(ChosenKey, value ? 1 : 0);
    }

    public static bool IsEnableDOF { get; set; } = true;

    /// <summary>No level draws what the mirrors in the facilities show.</summary>
    public static bool IsEnableMirror { get; set; }

    /// <summary>Setting it is the player's wish.</summary>
    public static Level Mode
    {
        get => Current.Value;
        set => Choose(value);
    }

    /// <summary>
    /// What the player wishes, perhaps just the level that the game has chosen; none leaves it to the game. Whoever chooses needs no
    /// telling.
    /// </summary>
    public static void Choose(Level? level)
    {
        (WasAutoDedicated, IsChosenByPlayer) = (false, level is not null);
        Current.Value = level ?? Current.Value;
    }

    /// <summary>The game itself chooses another one, for as long as the player has no wish.</summary>
    public static void Adapt(Level level)
    {
        if (level == Current.Value || IsChosenByPlayer)
            return;
        IsChosenByPlayer = false;
        Current.Value = level;
    }

    /// <summary>The preferences are gone: the next scene begins with what suits this computer.</summary>
    public static void Forget() => _Mode = null;

    static Observable<Level> Current => _Mode ??= new Observable<Level>(Load(), Apply);

    /// <summary>Once, when the program starts.</summary>
    public static void Start()
    {
        ShadowKiller.Initialize();
        Scene.OnLoaded -= OnSceneLoaded;
        Scene.OnLoaded += OnSceneLoaded;
        ApplyAgain();
    }

    static void OnSceneLoaded(Scene scene) => ApplyAgain();

    /// <summary>After something else has changed: nobody has chosen a level.</summary>
    static void ApplyAgain() => Apply(Mode);

    static Level Load()
    {
        var (level, isChosenByGame) = Read(Preferences.GetText(Key));
        if (isChosenByGame)
            (WasAutoDedicated, IsChosenByPlayer) = (true, false);
        return level;
    }

    /// <summary>The stored level, or the one that suits this computer.</summary>
    public static (Level Level, bool IsChosenByGame) Read(string? stored)
        => Enum.TryParse<Level>(stored, out var level) && Enum.IsDefined(level) ? (level, false) : (InitialLevel, true);

    static Level InitialLevel => GraphicsDevice.Current is { Way.MeansOverFrames: false } ? Level.Best : Level.High;

    static void Apply(Level level)
    {
        if (!Enum.IsDefined(level))
            throw new ArgumentOutOfRangeException(nameof(level), $"level must be between Low and Best ({level})");
        if (Preferences.GetText(Key) != level.ToString())
            Preferences.SetText(Key, level.ToString());
        var preset = m_Preset[(int)level];
        QualityManagerProbe.UI = OverrideUI.Value ?? preset.UI;
        QualityManagerProbe.World = OverrideWorld.Value ?? LimitForArea(preset.World);
        QualityManagerProbe.Shadow = OverrideShadow.Value ?? preset.Shadow;
        QualityManagerProbe.Fps = OverrideFPS.Value ?? preset.Fps;
        ShadowKiller.MapSize = (int)QualityManagerProbe.Shadow;
        Water.LowQuality = !(OverrideWave.Value ?? preset.Waves);
        QualityManagerProbe.RaiseSetLevel();
    }

    static ResolutionLevel LimitForArea(ResolutionLevel world)
        => Scene.Find(HeavyArea) is null || world < ResolutionLevel.HD ? world : ResolutionLevel.HD;
}
