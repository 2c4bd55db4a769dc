using Mewkin2.Net;
using Multilingual;
using Server;

namespace App;

/// <summary>The game with the server that it brings along, unless <c>MEWKIN_SERVER</c> names another one.</summary>
public sealed class LocalGame : IDisposable
{
    /// <summary>What the first seconds show, in the order in which it is needed.</summary>
    static readonly string[] firstTemplates = [CommonObjects.AssetPath, UISplash.AssetPath, TitleScene.ScenePath, UITitle.AssetPath];

    /// <summary>On this machine no answer gets lost on its way: one that takes long comes from a busy server.</summary>
    static readonly TimeSpan longestAnswer = TimeSpan.FromMinutes(1);

    Task<GameServer>? server;

    /// <summary>The server starts and the first templates are read in the background while the window opens.</summary>
    public LocalGame()
    {
        LocalContent.MountBuiltIn();
        Task.Run(static () => Array.ForEach(firstTemplates, static path => Assets.Load<Template>(path)));
        if (AppSettings.Get("SERVER", "") != "")
            return;
        server = StartServer();
        ServerHosts.Open = OpenServer;
    }

    static Task<GameServer> StartServer()
        => Task.Run(static () => GameServer.StartAsync(new GameServerOptions { ContentFolder = LocalContent.Folder }));

    /// <summary>A server that could not start, for want of room on the disk perhaps, is started again.</summary>
    async Task OpenServer()
    {
        if (server!.IsFaulted)
            server = StartServer();
        var running = await server;
        ServerHosts.Use(running.Address, running.Authority);
    }

    /// <summary>Opens the first scene.</summary>
    public static void Begin()
    {
        LocalContent.MountBuiltIn();
        NetworkManager.Options.Timeout = longestAnswer;
        new SceneObject("Scenes").Add<AppGameSceneManager>();
    }

    /// <summary>Plays on until the title waits for the player, or the island of who is registered is there.</summary>
    public static void AwaitStart(Journey journey)
    {
        journey.Until(static () => IsOnIsland || IsAtTitle, "the title or the island");
        if (IsToldOfQuality)
            journey.Tap("Ok");
        journey.Until(
            static () => IsOnIsland || Top is UITitle { IsReady: true } && !CommonUI.I.Stacker.IsProcessing,
            "the title can be touched");
    }

    /// <summary>The title waits for a tap, or for whoever is told something above it.</summary>
    public static bool IsAtTitle
        => IsToldOfQuality || Top is UITitle { IsReady: true } && !(RegisterUtil.IsRegisterd() && QualityManager.WasAutoDedicated);

    /// <summary>Whose settings are gone hears how finely the game is drawn.</summary>
    static bool IsToldOfQuality => Top is UIDialog notice && notice.m_Title.Text == Texts.Text(TextIdEmbedded.QualityCheck_Title);

    static object? Top => CommonUI.IsValid ? CommonUI.I.Stacker.Peek : null;

    public static bool IsOnIsland => GameManager.IsValid && GameManager.I is { IsGameStart: true, IsInGameScene: true };

    public void Dispose() => Task.Run(EndServer).Wait();

    /// <summary>One that could not start has been told of, and must not hide why the game ends.</summary>
    async Task EndServer()
    {
        if (server is null)
            return;
        await ((Task)server).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (server.IsCompletedSuccessfully)
            await server.Result.DisposeAsync();
    }
}
