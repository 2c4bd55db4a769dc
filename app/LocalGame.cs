using Engine;
using Mewkin2;
using Mewkin2.Net;
using Server;

namespace App;

/// <summary>The game with the server that it brings along, unless <c>MEWKIN_SERVER</c> names another one.</summary>
public sealed class LocalGame : IDisposable
{
    readonly Task<GameServer>? server;

    /// <summary>The server starts in the background while the window opens.</summary>
    public LocalGame()
    {
        if (AppSettings.Get("SERVER", "") == "")
            server = Task.Run(static () => GameServer.StartAsync(new GameServerOptions { ContentFolder = BuiltContent.Folder }));
    }

    public void Begin() => Begin(server?.GetAwaiter().GetResult());

    /// <summary>Opens the first scene. Without a server the settings say where one is.</summary>
    public static void Begin(GameServer? server)
    {
        BuiltContent.MountBuiltIn();
        if (server is not null)
            ServerHosts.Use(server.Address, server.Authority);
        new SceneObject("Scenes").Add<AppGameSceneManager>();
    }

    /// <summary>Plays on until the title waits for the player, or the island of who is registered is there.</summary>
    public static void AwaitStart(Journey journey)
    {
        journey.Until(static () => IsOnIsland || IsAtTitle, "the title or the island");
        // The first title tells how finely the game is drawn.
        if (!IsOnIsland && Top is UIDialog)
            journey.Tap("Ok");
        journey.Until(static () => IsOnIsland || Top is UITitle { IsReady: true } && !CommonUI.I.Stacker.IsProcessing, "the title can be touched");
    }

    /// <summary>The title waits for a tap, or a dialog above it does.</summary>
    public static bool IsAtTitle => Top is UIDialog || Top is UITitle { IsReady: true } && !QualityManager.WasAutoDedicated;

    static object? Top => CommonUI.IsValid ? CommonUI.I.Stacker.Peek : null;

    public static bool IsOnIsland => GameManager.IsValid && GameManager.I is { IsGameStart: true, IsInGameScene: true };

    public void Dispose()
    {
        if (server is not null)
            Task.Run(async () => await (await server).DisposeAsync()).Wait();
    }
}
