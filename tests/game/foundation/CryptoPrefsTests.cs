using Vorneth;

namespace Game.Tests.Foundation;

public sealed class CryptoPrefsTests : IDisposable
{
    public sealed class Config : CryptoPrefsConfig
    {
        public override string GetKey() => "0123456789abcdef0123456789ABCDEF";
        public override string GetIV() => "AAECAwQFBgcICQoLDA0ODxAR";
    }

    readonly string before = AppFolders.Data;

    public CryptoPrefsTests()
    {
        AppFolders.Data = Directory.CreateTempSubdirectory("mewkin").FullName;
        CryptoPrefs.Initialize<Config>();
    }

    public void Dispose()
    {
        Preferences.Flush();
        TestFolder.Remove(AppFolders.Data);
        AppFolders.Data = before;
    }

    [Fact]
    public void The_cipher_is_the_one_that_stored_values_were_written_with()
    {
        Assert.Equal("U/EsMj8buibXIngBnqg9JQ==", CryptoPrefs.Encrypt("sea salt"));
        Assert.Equal("ee11cbb19052e40b07aac0ca060c23ee", CryptoPrefs.GetHash("user"));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("sixteen letters!", 24)]
    [InlineData("seventeen letters", 44)]
    [InlineData("ねこの島", 24)]
    public void Texts_come_back_as_they_were(string text, int storedLength)
    {
        CryptoPrefs.SetString("key", text);
        Assert.Equal(storedLength, Preferences.GetText(CryptoPrefs.GetHash("key")).Length);
        Assert.Equal(text, CryptoPrefs.GetString("key", "default"));
    }

    [Fact]
    public void Numbers_fall_back_to_the_default_when_missing_and_to_zero_when_damaged()
    {
        Assert.Equal(5, CryptoPrefs.GetInt("coins", 5));
        CryptoPrefs.SetInt("coins", -12);
        Assert.Equal(-12, CryptoPrefs.GetInt("coins", 5));
        CryptoPrefs.SetString("coins", "abc");
        Assert.Equal(0, CryptoPrefs.GetInt("coins", 5));
        CryptoPrefs.DeleteKey("coins");
        Assert.False(CryptoPrefs.HasKey("coins"));
    }

    [Fact]
    public void Preferences_survive_the_program_and_a_damaged_file_is_no_reason_to_fail()
    {
        var folder = AppFolders.Data;
        Preferences.SetText("quality", "high");
        Preferences.SetInt("visits", 3);
        Preferences.Flush();
        Reopen(folder);
        Assert.Equal(("high", 3), (Preferences.GetText("quality"), Preferences.GetInt("visits")));

        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{\"quality\":\"hi");
        Reopen(folder);
        Assert.False(Preferences.Has("quality"));
    }

    static void Reopen(string folder)
    {
        AppFolders.Data = Path.Combine(folder, "elsewhere");
        Preferences.Has("anything");
        AppFolders.Data = folder;
    }
}
