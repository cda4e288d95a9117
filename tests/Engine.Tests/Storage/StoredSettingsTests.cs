using Quellmarch.Engine.Storage;

namespace Quellmarch.Engine.Tests.Storage;

public sealed class StoredSettingsTests : EngineTest, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings-test-").FullName;

    private string Current => Path.Combine(folder, "settings.json");

    public void Dispose()
    {
        StoredSettings.Close();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_change_is_on_disk_within_a_second_and_every_kind_comes_back()
    {
        StoredSettings.Open(folder);
        StoredSettings.SetInt("gold", -7);
        StoredSettings.SetFloat("volume", 1);
        StoredSettings.SetFloat("tiny", 1e-20f);
        StoredSettings.SetText("savegame", "{\"name\":\"Łódź\n\"}");
        StoredSettings.SetFlag("muted", true);
        StoredSettings.SetInt("old", 1);
        StoredSettings.Delete("old");
        GameLoop.RunSeconds(1);
        Assert.True(SpinWait(() => File.Exists(Current)));

        StoredSettings.Open(folder);
        Assert.Equal((-7, 1f, 1e-20f), (StoredSettings.GetInt("gold"), StoredSettings.GetFloat("volume"), StoredSettings.GetFloat("tiny")));
        Assert.Equal("{\"name\":\"Łódź\n\"}", StoredSettings.GetText("savegame"));
        Assert.Equal((true, 1), (StoredSettings.GetFlag("muted"), StoredSettings.GetInt("muted")));
        Assert.Equal((5, false), (StoredSettings.GetInt("volume", 5), StoredSettings.Has("old")));
    }

    [Theory]
    [InlineData("{ \"gold\": 8, \"na", 7, 1)]                        // cut off: the version before is taken
    [InlineData("{ \"gold\": 8, \"name\": [1], \"lives\": 3 }", 8, 3)] // one bad value costs that value only
    public void A_damaged_file_is_set_aside_and_the_rest_lives_on(string damaged, int gold, int lives)
    {
        StoredSettings.Open(folder);
        StoredSettings.SetInt("gold", 7);
        StoredSettings.SetInt("lives", 1);
        GameLoop.Quit();
        StoredSettings.SetInt("gold", 8);
        GameLoop.Quit();
        File.WriteAllText(Current, damaged);

        StoredSettings.Open(folder);
        Assert.Equal((gold, lives), (StoredSettings.GetInt("gold"), StoredSettings.GetInt("lives")));
        Assert.Contains("damaged", Assert.Single(Logged).Message);
        Assert.Equal(damaged, File.ReadAllText(Path.Combine(folder, "settings.damaged-1.json")));

        StoredSettings.Open(folder);
        Assert.Equal(gold, StoredSettings.GetInt("gold"));
        Assert.Single(Logged);
    }

    [Fact]
    public void A_failed_write_is_told_and_tried_again()
    {
        var blocked = Path.Combine(folder, "file");
        File.WriteAllText(blocked, "");
        StoredSettings.Open(blocked);
        StoredSettings.SetInt("gold", 7);
        GameLoop.Quit();
        Assert.Single(Logged);
        File.Delete(blocked);
        GameLoop.Quit();
        Assert.True(File.Exists(Path.Combine(blocked, "settings.json")));
    }

    [Fact]
    public void Without_a_folder_they_end_with_the_world()
    {
        StoredSettings.SetInt("gold", 7);
        GameLoop.RunSeconds(1);
        Assert.Equal(7, StoredSettings.GetInt("gold"));
        GameLoop.Reset();
        Assert.False(StoredSettings.Has("gold"));
        Assert.Empty(Directory.GetFiles(DataFolder.Path));
    }

    [Fact]
    public void A_folder_that_cannot_be_made_leaves_the_game_with_its_own()
    {
        var blocked = Path.Combine(folder, "file");
        File.WriteAllText(blocked, "");
        var before = DataFolder.Path;
        DataFolder.Use(Path.Combine(blocked, "inside"));
        Assert.Single(Logged);
        Assert.Equal(before, DataFolder.Path);
    }

    private static bool SpinWait(Func<bool> condition) => System.Threading.SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10));
}
