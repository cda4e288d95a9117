using System.Threading;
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
    [InlineData("{ \"gold\": 8, \"na", 7, 1)] // cut off: the previous version is used
    [InlineData("{ \"gold\": 8, \"name\": [1], \"lives\": 3 }", 8, 3)] // one bad value only costs that value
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

    [Theory]
    [InlineData("\"gold\": 8", "\"gold\": 9", 7)] // valid JSON, but not what was written
    [InlineData("\"~sum\"", "\"note\"", 8)] // without its checksum, it was edited by hand and is accepted
    public void A_changed_digit_is_found_and_the_version_before_is_taken(string written, string scribbled, int gold)
    {
        StoredSettings.Open(folder);
        foreach (var amount in new[] { 7, 8 })
        {
            StoredSettings.SetInt("gold", amount);
            StoredSettings.WriteNow();
        }
        File.WriteAllText(Current, File.ReadAllText(Current).Replace(written, scribbled));
        Assert.Equal(gold, Reopened("gold"));
        Assert.Equal(gold == 7 ? [StorageNews.TookVersionBefore] : [], News());
    }

    [Fact]
    public void A_file_of_somebody_else_is_no_empty_one()
    {
        File.WriteAllText(Current, """{ "editor.letters": 12 }""");
        StoredSettings.Open(folder, "Quellmarch");
        Assert.False(StoredSettings.Has("editor.letters"));
        Assert.Equal([StorageNews.LostAll], News());
        Assert.True(File.Exists(Path.Combine(folder, "settings.damaged-1.json")));
    }

    [Fact]
    public void A_version_that_a_kill_left_beside_its_place_counts_if_it_is_whole()
    {
        var next = Path.Combine(folder, "settings.new.json");
        StoredSettings.Open(folder);
        StoredSettings.SetInt("gold", 8);
        StoredSettings.WriteNow();
        File.Move(Current, next);
        StoredSettings.SetInt("gold", 7);
        StoredSettings.WriteNow(); // replaces the one that was set aside first
        Assert.Equal(7, Reopened("gold"));

        File.WriteAllText(next, File.ReadAllText(Current)[..20]);
        Assert.Equal(7, Reopened("gold"));
        Assert.Empty(News());
    }

    [Fact]
    public void What_must_not_be_lost_is_written_when_its_frame_ends()
    {
        StoredSettings.Open(folder);
        StoredSettings.SetInt("gold", 7);
        StoredSettings.WriteThisFrame();
        StoredSettings.SetInt("lives", 3);
        GameLoop.Run(1);
        Assert.True(SpinWait(() => StoredSettings.IsSafe));
        Assert.Equal((7, 3), (Reopened("gold"), Reopened("lives")));
    }

    [Fact]
    public void A_failed_write_is_told_and_tried_again()
    {
        var blocked = Path.Combine(folder, "file");
        File.WriteAllText(blocked, "");
        StoredSettings.Open(blocked);
        StoredSettings.SetInt("gold", 7);
        Assert.False(StoredSettings.WriteNow());
        Assert.False(StoredSettings.WriteNow());
        Assert.Single(Logged);
        File.Delete(blocked);
        GameLoop.RunSeconds(6);
        Assert.True(SpinWait(() => StoredSettings.IsSafe && File.Exists(Path.Combine(blocked, "settings.json"))));
        Assert.Equal([StorageNews.CannotWrite, StorageNews.SafeAgain], News());
    }

    [Fact]
    public void A_file_that_is_in_the_way_for_a_moment_is_no_news()
    {
        StoredSettings.Open(folder);
        StoredSettings.SetInt("gold", 7);
        StoredSettings.WriteNow();
        var inTheWay = Directory.CreateDirectory(Path.Combine(folder, "settings.previous.json")).FullName; // as a virus scanner that reads it
        using var soon = new Timer(_ => Directory.Delete(inTheWay), null, 150, Timeout.Infinite);
        StoredSettings.SetInt("gold", 8);
        Assert.True(StoredSettings.WriteNow());
        Assert.Empty(News());
    }

    [Fact]
    public void A_folder_that_another_game_uses_is_only_read()
    {
        File.WriteAllText(Current, """{ "language": "de" }""");
        using var other = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        Assert.False(DataFolder.Use(folder));
        Assert.NotEqual(folder, DataFolder.Path);
        Assert.Equal("de", StoredSettings.GetText("language"));
        StoredSettings.SetText("language", "en_US");
        Assert.True(StoredSettings.WriteNow());
        Assert.Contains("de", File.ReadAllText(Current));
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
    public void A_home_that_cannot_hold_the_folder_still_lets_the_game_start()
    {
        const string home = "XDG_DATA_HOME"; // only Linux knows it; elsewhere this finds the real one
        var (before, blocked) = (Environment.GetEnvironmentVariable(home), Path.Combine(folder, "file", "share"));
        File.WriteAllText(Path.GetDirectoryName(blocked)!, "");
        Environment.SetEnvironmentVariable(home, blocked);
        try { Assert.EndsWith("Game", DataFolder.PlayersOwn("Game")); }
        finally { Environment.SetEnvironmentVariable(home, before); }
    }

    [Fact]
    public void A_folder_that_cannot_be_used_is_told_at_once_and_taken_later()
    {
        var blocked = Path.Combine(folder, "file");
        File.WriteAllText(blocked, "");
        using var folderLock = new FolderLock(blocked);
        Assert.True(folderLock.TryTake());
        StoredSettings.Open(blocked, "", folderLock);
        Assert.Equal([StorageNews.CannotWrite], News());
        StoredSettings.SetInt("gold", 7);

        File.Delete(blocked);
        Assert.True(StoredSettings.WriteNow());
        Assert.Equal([StorageNews.SafeAgain], News());
        Assert.False(new FolderLock(blocked).TryTake());
    }

    [Fact]
    public void Progress_that_comes_back_with_its_folder_is_not_overwritten()
    {
        StoredSettings.Open(folder);
        File.WriteAllText(Current, """{ "gold": 8 }""");
        StoredSettings.SetInt("gold", 7);
        Assert.Equal((false, true), (StoredSettings.WriteNow(), StoredSettings.HasOlder));
        Assert.Equal((8, false), (Reopened("gold"), StoredSettings.HasOlder));
    }

    private static List<StorageNews> News()
    {
        var news = new List<StorageNews>();
        while (StoredSettings.TryTakeNews(out var one)) news.Add(one);
        return news;
    }

    private int Reopened(string key)
    {
        StoredSettings.Open(folder);
        return StoredSettings.GetInt(key);
    }

    private static bool SpinWait(Func<bool> condition) => System.Threading.SpinWait.SpinUntil(condition, Eventually.Limit);
}
