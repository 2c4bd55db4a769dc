using System.Reflection;
using System.Text.Json;
using Mewkin2.Net;

namespace Game.Tests.Data;

public sealed class SaveTests : IDisposable
{
    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Token", "Save")]
    [InlineData("FixedDataItem", "Save/Cache")]
    [InlineData("SaveFixedSummaryData_12", "Save/Cache")]
    [InlineData("MySaveFixedDataVersion", "Save/Cache")]
    [InlineData("MyFixedData", "Save")]
    public void Only_what_can_be_fetched_again_lies_in_the_cache(string name, string folder)
    {
        var file = FileSaveData.Create(name);
        file.Save("にゃあ_1");

        Assert.Equal(Path.Combine(AppFolders.Data, folder), Path.GetDirectoryName(file.GetPath()));
        Assert.DoesNotContain("にゃあ", File.ReadAllText(file.GetPath()));
        Assert.Equal("にゃあ_1", FileSaveData.Create(name).GetData());
    }

    [Theory]
    [InlineData("")]
    [InlineData("no base64!")]
    [InlineData("AAAA")]
    [InlineData("half")]
    [InlineData("other content")]
    public void A_damaged_file_is_told_from_a_missing_one_until_it_is_saved_anew(string damage)
    {
        Reports.Expect("is damaged and set aside");
        var file = FileSaveData.Create("Token");
        Assert.False(file.IsDamaged);
        file.Save("a token that is long enough for several blocks");
        var crypto = new DefaultFileSaveDataCrypto();
        var whole = File.ReadAllText(file.GetPath());
        var half = damage switch
        {
            "half" => whole[..(whole.Length / 2)],
            "other content" => crypto.Encrypt(crypto.Decrypt(whole).Replace("several", "Several")),
            _ => damage,
        };
        File.WriteAllText(file.GetPath(), half);
        // The second copy serves, and is a first one again.
        Assert.StartsWith("a token", FileSaveData.Create("Token").GetData());
        Assert.Equal(whole, File.ReadAllText(file.GetPath()));

        File.WriteAllText(file.GetPath(), half);
        File.WriteAllText(file.GetPath() + ".copy", half);
        Assert.False(file.TryGet(out var text));
        Assert.Equal("", text);
        Assert.True(FileSaveData.Create("Token").IsDamaged);

        file.Save("anew");
        Assert.False(file.IsDamaged);
        Assert.Equal("anew", file.GetData());
        // What was set aside stays, so that it can still be rescued.
        Assert.Contains(Directory.GetFiles(Path.GetDirectoryName(file.GetPath())!), name => File.ReadAllText(name) == half);
    }

    public static TheoryData<string, Action<string>> Damages() => new()
    {
        { "gone", File.Delete },
        { "cut off", static path => File.WriteAllText(path, File.ReadAllText(path)[..20]) },
        { "one letter changed", static path => File.WriteAllText(
            path, File.ReadAllText(path) is var text && text[0] == 'A' ? "B" + text[1..] : "A" + text[1..]) },
        { "a folder in its place", static path =>
        {
            File.Delete(path);
            Directory.CreateDirectory(path);
        } },
    };

    [Theory, MemberData(nameof(Damages))]
    public void The_island_opens_as_long_as_one_of_two_keys_is_whole(string what, Action<string> damage)
    {
        foreach (var victim in new[] { "save.key", "save.key.copy" })
        {
            var folder = AppFolders.Data;
            AppFolders.Data = Path.Combine(folder, what + victim);
            FileSaveData.Create("Token").Save("a token");
            damage(Path.Combine(AppFolders.Data, victim));
            // Another start.
            (AppFolders.Data, var own) = (folder, AppFolders.Data);
            FileSaveData.Create("Other").Save("elsewhere");
            AppFolders.Data = own;
            Assert.Equal((what, "a token"), (what, FileSaveData.Create("Token").GetData()));
            AppFolders.Data = folder;
        }
    }

    /// <param name="lost">With both copies.</param>
    [Theory]
    [InlineData("Save")]
    [InlineData("save.key")]
    public void Whoever_has_lost_the_saves_gets_onto_the_island_all_the_same(string lost)
    {
        Reports.Expect("is damaged and set aside");
        var folder = AppFolders.Data;
        AppFolders.Data = Path.Combine(folder, "own");
        RegisterUtil.RegisterUserToken("a token");
        foreach (var path in Directory.GetFileSystemEntries(AppFolders.Data, lost + "*"))
            Directory.Move(path, path + ".lost");
        // Another start.
        (AppFolders.Data, var own) = (folder, AppFolders.Data);
        FileSaveData.Create("Other").Save("elsewhere");
        AppFolders.Data = own;
        SaveFolder.Check();
        Assert.Equal("a token", RegisterUtil.GetRegisteredUserToken());

        SaveDataManager.DeleteAllLocalSaveData();
        SaveFolder.Check();
        Assert.False(RegisterUtil.IsRegisterd());
        AppFolders.Data = folder;
    }

    [Fact]
    public void Copies_of_the_game_that_start_together_agree_on_one_key()
    {
        var load = typeof(SaveData).Assembly.GetType("Mewkin2.SaveSecrets")!
            .GetMethod("Load", BindingFlags.NonPublic | BindingFlags.Static)!.CreateDelegate<Func<string, string>>();
        for (var i = 0; i < 20; i++)
        {
            var path = Path.Combine(AppFolders.Data, $"{i}", "save.key");
            var keys = new string[4];
            using var start = new Barrier(keys.Length);
            Thread[] copies = [.. Enumerable.Range(0, keys.Length).Select(copy => new Thread(() =>
            {
                start.SignalAndWait();
                keys[copy] = load(path);
            }))];
            Array.ForEach(copies, static copy => copy.Start());
            Array.ForEach(copies, static copy => copy.Join());
            Assert.Single(keys.Append(load(path)).Distinct());
        }
    }

    [Fact]
    public void Preferences_that_cannot_be_read_now_keep_nobody_out_and_are_not_replaced()
    {
        var path = Path.Combine(AppFolders.Data, "preferences.json");
        Preferences.SetText("mood", "fine");
        Preferences.Flush();
        var folder = AppFolders.Data;
        AppFolders.Data = Path.Combine(folder, "elsewhere");
        Assert.Equal("", Preferences.GetText("mood"));
        AppFolders.Data = folder;
        using (new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            SaveFolder.Check();
            Preferences.SetText("weather", "rain");
            Preferences.Flush();
        }
        Assert.Equal(("fine", "rain"), (Preferences.GetText("mood"), Preferences.GetText("weather")));
    }

    [Fact]
    public void What_another_window_of_the_game_has_set_meanwhile_stays()
    {
        var path = Path.Combine(AppFolders.Data, "preferences.json");
        Preferences.SetText("mood", "fine");
        Preferences.SetText("hat", "red");
        Preferences.Flush();
        File.WriteAllText(path, """{"mood": "great", "hat": "red", "lesson": "read"}""");
        Preferences.SetText("weather", "rain");
        Preferences.Delete("hat");
        Preferences.Flush();
        Assert.Equal(
            new() { ["mood"] = "great", ["lesson"] = "read", ["weather"] = "rain" },
            JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)));
        Preferences.DeleteAll();
        Assert.Equal("{}", File.ReadAllText(path));
    }

    [Fact]
    public void What_the_disk_refuses_is_kept_as_soon_as_it_takes_it()
    {
        Reports.Expect("the preferences were not written");
        var folder = AppFolders.Data;
        // Written in full, so that no write that is due any moment puts a file into the folder that goes.
        Preferences.SetText("mood", "good");
        Preferences.Flush();
        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "in the way");
        Preferences.SetText("mood", "fine");
        Preferences.Flush();
        File.Delete(folder);
        Preferences.Flush();
        Assert.Contains("fine", File.ReadAllText(Path.Combine(folder, "preferences.json")));
    }

    [Theory]
    [InlineData('\0')]
    [InlineData(' ')]
    [InlineData('é')]
    public void A_device_whose_key_was_damaged_can_save_again(char filler)
    {
        AppFolders.Data = Path.Combine(AppFolders.Data, "other");
        Directory.CreateDirectory(AppFolders.Data);
        File.WriteAllText(Path.Combine(AppFolders.Data, "save.key"), new string(filler, 56));

        FileSaveData.Create("Token").Save("a token");
        Assert.Equal("a token", FileSaveData.Create("Token").GetData());
        AppFolders.Data = Path.GetDirectoryName(AppFolders.Data)!;
    }

    [Fact]
    public void Values_survive_a_restart_and_damaged_ones_count_as_missing()
    {
        Reports.Expect("is damaged and counts as missing");
        SaveData.Save("levels", [new UserLevelUpPopup { Level = 3 }, new UserLevelUpPopup { Level = 4 }]);
        SaveData.Save("none", Array.Empty<Item>());
        SaveData.Save("seen", true);
        SaveData.Save("twice", 2);
        SaveData.Save("text", "no json");

        Assert.Equal([3, 4], SaveData.LoadArray<UserLevelUpPopup>("levels")!.Select(popup => popup.Level));
        Assert.Equal("""{"Array":[]}""", SaveData.Load("none"));
        Assert.True(SaveData.LoadFlag("seen"));
        Assert.False(SaveData.LoadFlag("twice"));
        Assert.Null(SaveData.Load<Item>("text"));
        Assert.Null(SaveData.LoadArray<Item>("never saved"));
    }

    [Fact]
    public void A_store_that_saves_itself_comes_back_with_its_order()
    {
        var diary = new Diary();
        diary.Save([new Tutorial { Id = 7 }, new Tutorial { Id = 3 }, new Tutorial { Id = 5 }]);
        diary.Save(new Tutorial { Id = 7, AssetId = "changed" }, single: true);
        diary.Remove(3, single: true);

        var back = new Diary();
        back.LoadItems();

        Assert.Equal([(7, "changed"), (5, null)], back.GetAll().Select(page => (page.Id, (string?)page.AssetId)));
    }

    sealed class Diary : UserSaveDataModel<Tutorial>
    {
        protected override string SaveDataKey => "Diary";
    }

    [Theory]
    [InlineData("FixedDataItem")]
    [InlineData("Token")]
    public void A_folder_in_the_place_of_a_file_makes_room(string name)
    {
        var file = FileSaveData.Create(name);
        for (var i = 0; i < 2; i++)
        {
            Directory.CreateDirectory(Path.Combine(file.GetPath(), "inside"));
            file.Save("rows");
            Assert.Equal("rows", file.GetData());
            file.Delete();
        }
    }

    [Fact]
    public void Deleting_the_cache_keeps_the_player()
    {
        Directory.CreateDirectory(CharaIconCache.DirectoryPath);
        FileSaveData.Create("Token").Save("me");
        FileSaveData.Create("FixedDataItem").Save("rows");
        new NewItemManager().UnsetNewItem(42);

        SaveDataManager.DeleteAllCache();
        Assert.True(FileSaveData.Create("Token").Exists);
        Assert.False(FileSaveData.Create("FixedDataItem").Exists);
        Assert.False(Directory.Exists(CharaIconCache.DirectoryPath));
        Assert.False(new NewItemManager().IsNewItem(42));

        QualityManager.Mode = QualityManager.Level.Low;
        SaveDataManager.DeleteAllLocalSaveData();
        Assert.False(QualityManager.IsChosenByPlayer);
        Assert.False(FileSaveData.Create("Token").Exists);
        Assert.True(new NewItemManager().IsNewItem(42));
    }
}
