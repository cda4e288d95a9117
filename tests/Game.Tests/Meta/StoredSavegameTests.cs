using System.Text;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Game.Tests.Meta;

/// <summary>Tries to lose the player's progress.</summary>
public sealed class StoredSavegameTests : IDisposable
{
    private const string Name = "test", Key = "Quellmarch.Savegames.test";
    private const int DamagedFiles = 200;

    private readonly string folder = Directory.CreateTempSubdirectory("savegame-test-").FullName;
    private readonly List<string> told = [];

    public StoredSavegameTests()
    {
        GameLoop.Reset();
        StoredSettings.Open(folder, "Quellmarch");
    }

    private string SettingsFile => Path.Combine(folder, "settings.json");

    public void Dispose()
    {
        StoredSettings.Close();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("{\"playedTimeSeconds\":0.0,\"sel")]
    [InlineData("{}")]
    [InlineData("")]
    public void A_scribbled_savegame_is_kept_and_that_of_the_last_start_goes_on(string scribbled)
    {
        Play(credits: 10);
        Assert.Equal(10, Start());
        Play(credits: 20);
        StoredSettings.SetText(Key, scribbled);

        Assert.Equal(10, Start());
        Assert.Equal(["NOTICE_SAVEGAME_OF_LAST_START"], told);
        Assert.Equal(scribbled, StoredSettings.GetText(Key + ".unreadable1"));
        Assert.Equal(10, Start());
        Assert.Single(told);
    }

    [Fact]
    public void Without_an_older_one_a_new_savegame_begins()
    {
        Play(credits: 10);
        StoredSettings.SetText(Key, "x");
        Assert.Equal(0, Start());
        Assert.Equal(["NOTICE_SAVEGAME_LOST"], told);
        new LocalSavegamePrefsService().Delete(Name);
        Assert.Equal(0, Start());
        Assert.Single(told);
    }

    [Fact]
    public void A_savegame_of_a_newer_version_is_never_changed()
    {
        const string newer = "{\"playedTimeSeconds\":\"two hours\"}";
        StoredSettings.SetText(Key, newer);
        StoredSettings.SetInt(Key + ".format", LocalSavegamePrefsService.Format + 1);
        Assert.Equal(0, Start());
        Play(credits: 30);
        Assert.Equal(30, Start());
        new LocalSavegamePrefsService().Delete(Name);
        Assert.Equal(0, Start());
        Assert.Equal((newer, LocalSavegamePrefsService.Format + 1), (StoredSettings.GetText(Key), StoredSettings.GetInt(Key + ".format")));
        Assert.All(told, notice => Assert.Equal("NOTICE_SAVEGAME_NEWER", notice));
    }

    [Fact]
    public void A_minimised_game_has_saved_what_nobody_asked_to_save()
    {
        GameManager.GetInstance().GetCurrentSavegame().GetSavegameCurrency().credits = 7;
        GameLoop.Pause(true);
        Assert.Contains("credits\\\":7", File.ReadAllText(SettingsFile));
    }

    [Fact]
    public void However_the_file_is_damaged_the_last_or_the_one_before_comes_back()
    {
        var random = new Random(1);
        var before = 1;
        Play(before);
        for (var credits = 2; credits < DamagedFiles + 2; credits++)
        {
            Play(credits);
            var damaged = Damage(File.ReadAllBytes(SettingsFile), random);
            File.WriteAllBytes(SettingsFile, damaged);
            told.Clear();
            var read = Start();
            if (read == credits && told.Count == 0)
            {
                before = credits; // the damage changed nothing
                continue;
            }
            Assert.Equal(before, read);
            Assert.Equal(["NOTICE_TOOK_VERSION_BEFORE"], told);
            Assert.Contains(Directory.GetFiles(folder, "*damaged*"), file => File.ReadAllBytes(file).AsSpan().SequenceEqual(damaged));
            foreach (var file in Directory.GetFiles(folder, "*damaged*")) File.Delete(file);
        }
    }

    [Fact]
    public void However_the_text_is_damaged_the_game_starts_and_keeps_it()
    {
        var random = new Random(2);
        Play(credits: 1);
        Start();
        for (var round = 0; round < DamagedFiles; round++)
        {
            var damaged = Encoding.Latin1.GetString(Damage(Encoding.Latin1.GetBytes(StoredSettings.GetText(Key)), random));
            StoredSettings.SetText(Key, damaged);
            told.Clear();
            new LocalSavegamePrefsService().Load(Name);
            if (Notices.TakeNext() is null) continue;
            Assert.Equal(damaged, StoredSettings.GetText(Key + ".unreadable1"));
            StoredSettings.Delete(Key + ".unreadable1");
        }
    }

    [Theory]
    [InlineData("\"")]
    [InlineData("t")] // no longer a text: the reader complains
    public void No_log_tells_which_links_were_used_or_the_players_number(string quote)
    {
        var savegame = new SavegameImpl();
        var used = savegame.GetConsumedContent();
        used.uniqueId = "secret-number";
        used.Consume(new Content { token = "secret-token" });
        StoredSettings.SetText(Key, new SavegameJsonSerializer().ToJson(savegame).Replace("\"secret", $"{quote}secret"));

        var logged = new List<string>();
        Log.Written.Add(Hear);
        Play(credits: 1);
        Log.Written.Remove(Hear);
        Assert.NotEmpty(logged);
        Assert.DoesNotContain(logged, static line => line.Contains("secret"));

        void Hear(LogEntry entry) => logged.Add(entry.Message + entry.Exception);
    }

    private static byte[] Damage(byte[] file, Random random)
    {
        var (from, length) = (random.Next(file.Length), random.Next(1, 600));
        var to = Math.Min(from + length, file.Length);
        switch (random.Next(6))
        {
            case 0: return file[..from]; // cut off
            case 1: return [.. file[..from], .. file[to..]];           // a hole
            case 2: return [.. file[..to], .. file[from..]]; // a part appears twice
            case 3: Array.Clear(file, from, to - from); return file; // zeros, as after a power failure
            case 4: random.NextBytes(file.AsSpan(from, to - from)); return file;
            default: file[from] ^= (byte)(1 << random.Next(8)); return file;
        }
    }

    private void Play(int credits)
    {
        var service = new LocalSavegamePrefsService();
        var savegame = service.Load(Name);
        savegame.GetSavegameCurrency().credits = credits;
        service.Save(Name, savegame);
        StoredSettings.WriteNow();
    }

    /// <summary>The credits that the player has after the next start of the game.</summary>
    private int Start()
    {
        StoredSettings.Open(folder, "Quellmarch");
        while (StoredSettings.TryTakeNews(out var news)) told.Add(NoticeBoard.TextOf(news));
        var savegame = new LocalSavegamePrefsService().Load(Name);
        while (Notices.TakeNext() is { } notice) told.Add(notice.TextKey);
        return savegame.GetSavegameCurrency().credits;
    }
}
