using Mewkin2;
using Mewkin2.Net;
using Engine;
using Xunit;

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
        var file = FileSaveData.Create("Token");
        Assert.False(file.IsDamaged);
        file.Save("a token that is long enough for several blocks");
        var crypto = new DefaultFileSaveDataCrypto();
        var whole = File.ReadAllText(file.GetPath());
        File.WriteAllText(file.GetPath(), damage switch
        {
            "half" => whole[..(whole.Length / 2)],
            "other content" => crypto.Encrypt(crypto.Decrypt(whole).Replace("several", "Several")),
            _ => damage,
        });

        Assert.False(file.TryGet(out var text));
        Assert.Equal("", text);
        Assert.True(FileSaveData.Create("Token").IsDamaged);

        file.Save("anew");
        Assert.False(file.IsDamaged);
        Assert.Equal("anew", file.GetData());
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

    [Fact]
    public void Deleting_the_cache_keeps_the_player()
    {
        FileSaveData.Create("Token").Save("me");
        FileSaveData.Create("FixedDataItem").Save("rows");
        new NewItemManager().UnsetNewItem(42);

        SaveDataManager.DeleteAllCache();
        Assert.True(FileSaveData.Create("Token").Exists);
        Assert.False(FileSaveData.Create("FixedDataItem").Exists);
        Assert.False(new NewItemManager().IsNewItem(42));

        SaveDataManager.DeleteAllLocalSaveData();
        Assert.False(FileSaveData.Create("Token").Exists);
        Assert.True(new NewItemManager().IsNewItem(42));
    }
}
