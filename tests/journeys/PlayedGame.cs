using App;
using Engine.Input;
using Engine.Sound;
using Mewkin2.Native;
using SDL;
using Server;
using Server.Tests;

namespace Journeys.Tests;

/// <summary>The real game in a window, played by touches against the real server. Each step leaves a picture.</summary>
public sealed partial class PlayedGame : IDisposable
{
    /// <summary>Between somebody's arrival and their return; more than the arrival takes.</summary>
    static readonly TimeSpan Absence = TimeSpan.FromMinutes(10);

    static readonly TimeSpan LongestJourney = TimeSpan.FromHours(2);

    readonly TimeSpan begun = Journey.Played;
    readonly string data = Directory.CreateTempSubdirectory("mewkin-journey").FullName;
    readonly string pictures;
    string lastPicture = "";
    GameServer? server;
    Window window = null!;
    SoundOutput sound = null!;
    int port, steps;
    bool isRunning;

    readonly GameClock clock = new(JourneyTime.Shared);

    public Luck Luck { get; } = new();

    /// <summary>What one device packs, another one can open.</summary>
    static readonly Lazy<string> Suitcases = new(static () => MakeFolderForNow("mewkin-suitcases"));

    /// <summary>It ends with the program.</summary>
    static string MakeFolderForNow(string name)
    {
        var folder = Directory.CreateTempSubdirectory(name).FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => TestFolder.Remove(folder);
        return folder;
    }

    public Journey Journey { get; private set; } = null!;

    /// <summary>A stick is pulled out, on which an island was to travel; something else stands in its place.</summary>
    public static void LoseSuitcases()
    {
        Directory.Move(Suitcases.Value, Suitcases.Value + "-gone");
        File.WriteAllText(Suitcases.Value, "");
    }

    public static void CopySuitcase(long number, long copy)
    {
        static string FileOf(long number)
            => Path.Combine(Suitcases.Value, Mewkin2.Net.AccountAuthCreateMigrationNumberResponse.FileOf(number));
        File.Copy(FileOf(number), FileOf(copy));
    }

    public static void FindSuitcases()
    {
        File.Delete(Suitcases.Value);
        Directory.Move(Suitcases.Value + "-gone", Suitcases.Value);
    }

    /// <summary>The program ends, and the player comes back later.</summary>
    /// <param name="change">What has become of the island by then.</param>
    public void ReturnAfter(TimeSpan time, Action<Player>? change = null) => Restart(() =>
    {
        clock.Advance(time);
        if (change is not null)
            Change(change);
    });

    /// <param name="name">The folder of its pictures.</param>
    /// <param name="device">What the device holds already; nothing for a new player.</param>
    public PlayedGame(string name, string? device = null)
    {
        if (device is not null)
            Copy(device, data);
        pictures = Path.Combine(Path.GetDirectoryName(Path.GetDirectoryName(LocalContent.Folder))!, "pictures", name);
        Directory.CreateDirectory(pictures);
        AppFolders.Data = data;
        // Whoever sits at this machine doesn't want to hear of these islands.
        LaterNotification.Planner = static (_, _, _) => { };
        JourneyTime.Shared.BeginAt(device is null ? TimeSpan.Zero : Absence);
        ServerTime.Device = JourneyTime.Shared;
        StartServer();
        StartProgram();
    }

    /// <summary>Others can begin where this player has stopped. It is the end of this one.</summary>
    public void LeaveDevice(string folder)
    {
        KillServer();
        Preferences.Flush();
        Elsewhere.AwaitEnd();
        Copy(data, folder);
    }

    static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    void StartProgram()
    {
        _ = new World();
        window = new Window("Mewkin", 540, 960);
        // Several play at once, and not to be heard.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        sound = new SoundOutput();
        var loop = new GameLoop(window);
        if (Journey is null)
            Journey = new Journey(loop)
            {
                Patience = TimeSpan.FromMinutes(1),
                PatienceInGame = TimeSpan.FromMinutes(10),
                FramesAPicture = 30,
                BeforeFrame = BeforeFrame,
                Situation = () => $"{Describe()}\nThe last picture: {lastPicture}",
            };
        else
            Journey.GoOn(loop);
        isRunning = true;
        LocalGame.Begin();
    }

    /// <summary>What is open, and what keeps the player's hands off it.</summary>
    static string Describe()
    {
        if (!CommonUI.IsValid || !GameUI.IsValid || !GameManager.IsValid)
            return $"The island isn't there. On top: {(CommonUI.IsValid ? CommonUI.I.Stacker.Peek : null) ?? (object)"nothing"}";
        var locks = CommonUI.I.Shield.Owners.Concat(
        [
            CommonUI.I.Stacker.IsProcessing ? "a dialog on its way" : "", GameUI.I.Stacker.IsProcessing ? "a screen on its way" : "",
            AppGameSceneManager.Instance is { IsBusy: true } ? "a scene on its way" : "",
            CameraManager.I.Control.IsControlStop ? "the camera" : "",
            GameUI.I.editButtons.HasTargettingObj ? "something in hand" : "",
            TutorialManager.I.stateMachine is { } lesson ? $"the lesson {lesson.Name}" : "",
        ]).Where(static name => name != "");
        return $"On top: {CommonUI.I.Stacker.Peek ?? GameUI.I.Stacker.Peek ?? (object)"the island"}; held up by: {string.Join(", ", locks)}";
    }

    void BeforeFrame()
    {
        if (Journey.Played - begun > LongestJourney)
            throw new TimeoutException("the journey goes round in circles");
        Elsewhere.LetCatchUp();
    }

    /// <summary>The program ends and begins again, with what it left on the device.</summary>
    /// <param name="meanwhile">Happens to the device while the program doesn't run.</param>
    public void Restart(Action? meanwhile = null)
    {
        EndProgram();
        meanwhile?.Invoke();
        StartProgram();
    }

    void EndProgram()
    {
        Journey.Leave();
        var client = ServerDataManager.GetInstance();
        isRunning = false;
        World.End();
        // A real program takes its threads with it. These would write on, into the folder of the next one.
        Elsewhere.AwaitEnd();
        Preferences.Flush();
        sound.Dispose();
        window.Dispose();
        if (server is not null && client is { User: not null } && WhatServerTells(client) is { } truth)
            Beliefs.Compare(client, truth);
    }

    /// <summary>
    /// To this player at the next start; nothing if it knows nobody by that name.
    /// Nobody asks the server for anything meanwhile.
    /// </summary>
    Mewkin2.Net.UserStorage? WhatServerTells(ServerDataManager client)
    {
        var copy = Directory.CreateTempSubdirectory("mewkin-players").FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(data, "server"), "players.db*"))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        try
        {
            using var database = new Database(Path.Combine(copy, "players.db"));
            if (database.All("SELECT id FROM players WHERE user = $0", static row => row.GetInt64(0), client.User!.Id) is not [var id])
                return null;
            var player = new Player(id, database, new Island(new GameTables(), clock, new Random(1)));
            var all = player.Everything();
            // Goods come with the shop.
            if (client.UserShopItemPackages.Count > 0)
                all.UserShopItemPackages = new Shop(player).Shelves();
            return all;
        }
        finally
        {
            TestFolder.Remove(copy);
        }
    }

    public void StartServer()
    {
        // A program that runs looks for it where it was. Any other takes a free port: the old one may be somebody else's by now.
        server = Task.Run(() => GameServer.StartAsync(new GameServerOptions
        {
            Folder = Path.Combine(data, "server"),
            ContentFolder = LocalContent.Folder,
            Port = isRunning ? port : 0,
            Clock = clock,
            Luck = Luck,
            SuitcaseFolder = Suitcases.Value,
        })).Result;
        port = int.Parse(server.Address.Split(':')[^1]);
        ServerHosts.Use(server.Address, server.Authority);
    }

    public void KillServer()
    {
        Task.Run(async () => await server!.DisposeAsync()).Wait();
        server = null;
    }

    /// <summary>The player has got on meanwhile. Only while the program doesn't run.</summary>
    public void Change(Action<Player> change)
    {
        KillServer();
        using (var database = new Database(Path.Combine(data, "server", "players.db")))
        {
            var player = new Player(1, database, new Island(new GameTables(), clock, new Random(1)));
            change(player);
            player.Conclude(new Mewkin2.Net.AreaRemoveObjectResponse());
        }
        StartServer();
    }

    /// <summary>The player has been here for an hour on each of so many days. Only while the program doesn't run.</summary>
    public void Live(int days)
    {
        KillServer();
        using (var life = new IslandPlayer(new GameTables(), isLate: false, JourneyTime.Shared.GetUtcNow().AddDays(-days).AddHours(-5)))
        {
            for (var day = 0; day < days; day++)
                foreach (var hour in (int[])[8, 19])
                {
                    life.WaitUntil(TimeSpan.FromHours(hour));
                    life.Visit(TimeSpan.FromMinutes(30));
                }
            life.MoveTo(Path.Combine(data, "server", "players.db"));
        }
        StartServer();
    }

    /// <summary>The server loses all its players; the device keeps its own token.</summary>
    public void ForgetPlayers()
    {
        KillServer();
        foreach (var file in Directory.GetFiles(Path.Combine(data, "server"), "players.db*"))
            File.Delete(file);
        StartServer();
    }

    /// <summary>The device lacks every other package, like after an update of the content.</summary>
    public void LosePackages()
    {
        var packages = Directory.GetFiles(Path.Combine(data, "cache"), "*.ab.*", SearchOption.AllDirectories);
        for (var i = 0; i < packages.Length; i += 2)
            File.Delete(packages[i]);
    }

    /// <summary>Every file that the device could fetch again loses its middle byte.</summary>
    public void DamageCache()
    {
        foreach (var path in ((string[])["cache", SaveDataManager.PATH_CACHE])
            .SelectMany(folder => Directory.GetFiles(Path.Combine(data, folder), "*", SearchOption.AllDirectories)))
        {
            var bytes = File.ReadAllBytes(path);
            if (bytes.Length == 0)
                continue;
            bytes[bytes.Length / 2] ^= 0xFF;
            // Another file, since the next program would find it so: what this one still reads from the old one stays whole.
            File.Delete(path);
            File.WriteAllBytes(path, bytes);
        }
    }

    public void TakePicture(string name)
    {
        lastPicture = Path.Combine(pictures, $"{++steps:00}-{name}.png");
        Journey.SavePicture(lastPicture);
    }

    /// <summary>No screen, dialog or scene is on its way, and touches reach what they mean.</summary>
    public static bool IsAtRest => !CommonUI.I.Shield.IsFilled && !GameUI.I.Stacker.IsProcessing
        && !CommonUI.I.Stacker.IsProcessing && AppGameSceneManager.Instance is { IsBusy: false };

    /// <summary>Until this screen is the topmost one.</summary>
    public void Await<T>(string picture) where T : class
    {
        Journey.Until(static () => IsAtRest && GameUI.I.Stacker.Peek is T, picture);
        TakePicture(picture);
    }

    public void Leave()
    {
        Journey.Play(Journey.Hand.Strike(Key.Escape));
        Journey.Until(static () => IsAtRest, "the screen is gone");
    }

    public void Tap(string path, string picture)
    {
        Journey.Tap(path);
        Journey.Until(static () => !CommonUI.I.Stacker.IsProcessing, "the screen has changed");
        TakePicture(picture);
    }

    /// <summary>What is still sliding would be gone from under the finger.</summary>
    public void AwaitStill(SceneObject button)
    {
        var (last, frames) = (Hand.CenterOf(button), 0);
        Journey.Until(() =>
        {
            var now = Hand.CenterOf(button);
            (last, frames) = (now, now == last && IsAtRest ? frames + 1 : 0);
            return frames > 3;
        }, $"{button.Name} stands still");
    }

    /// <summary>Waits for the server's page in the topmost dialog.</summary>
    public void ReadPage(string name)
    {
        Journey.Until(static () => World.Current.Find<PageView>() is { loading.Active: false }, "the page is there");
        TakePicture(name);
    }

    public void Dispose()
    {
        // Where the program couldn't begin again, that is what the test tells: there is nothing to picture.
        if (isRunning)
        {
            TakePicture("end");
            EndProgram();
        }
        if (server is not null)
            KillServer();
        TestFolder.Remove(data);
        ServerTime.Device = TimeProvider.System;
    }
}
