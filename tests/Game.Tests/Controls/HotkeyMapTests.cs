using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Controls;

public sealed class HotkeyMapTests
{
    private static readonly UserSettingsPrefs settings = new();

    private readonly StandaloneHotkeysConfigurationData authored = new()
    {
        keys = [Entry("Run", "R"), Entry("Stop", "S"), Entry("Wait", ""), Entry("Look", "L", readOnly: true)],
        reservedKeys = ["F1"],
    };

    public HotkeyMapTests() => settings.HotkeysConfiguration = null;

    [Fact]
    public void Changed_and_given_up_keys_come_back_and_the_authored_map_stays_as_it_is()
    {
        var map = Load();
        (map.keys[0].mappedKey, map.keys[1].mappedKey) = ("S", "");
        map.UpdateKeyCodes();
        map.SaveConfiguration();

        Assert.Equal("Run S, Stop -, Wait -, Look L", Keys(Load()));
        Assert.Equal("R", authored.keys[0].mappedKey);
        InputFeed.Tap(Key.S);
        GameLoop.Run(1);
        Assert.True(Load().GetKeyDown("Run"));
        Assert.False(Load().GetKeyDown("Stop"));
    }

    [Theory]
    [InlineData("", "Run R, Stop S, Wait -, Look L", true)]
    [InlineData("""{"list":[{"actionName":"Run","keyCode":113}]}""", "Run Q, Stop S, Wait -, Look L", true)]
    [InlineData("""{"list":[{"actionName":"Wait","keyCode":115}]}""", "Run R, Stop -, Wait S, Look L", true)] // Stop was not stored: S is taken
    [InlineData("""{"list":[{"actionName":"Run","keyCode":108},{"actionName":"Look","keyCode":113}]}""", "Run -, Stop S, Wait -, Look L", true)]
    [InlineData("""{"list":[{"actionName":"Run","keyCode":282}]}""", "Run -, Stop S, Wait -, Look L", true)]
    [InlineData("""{"list":[{"actionName":"Run","keyCode":113},{"actionName":"Run","keyCode":119},{"actionName":"Stop","keyCode":7777},5]}""",
        "Run Q, Stop S, Wait -, Look L", false)]
    [InlineData("""{"list":[{"actionName":"Run",""", "Run R, Stop S, Wait -, Look L", false)]
    [InlineData("""{"list":null}""", "Run R, Stop S, Wait -, Look L", false)]
    public void What_is_stored_counts_as_far_as_it_can_be_read(string stored, string expected, bool isFine)
    {
        var warnings = new List<string>();
        Action<LogEntry> hear = entry => warnings.Add(entry.Message);
        Log.Written.Add(hear);
        settings.HotkeysConfiguration = stored;
        var keys = Keys(Load());
        Log.Written.Remove(hear);
        Assert.Equal(expected, keys);
        Assert.Equal(isFine ? [] : ["ERROR parsing saved hotkeys configurations"], warnings);
    }

    [Theory]
    [InlineData(Key.None, "")]
    [InlineData(Key.Percent, "Percent")]
    [InlineData(Key.Semicolon, ";")]
    [InlineData(Key.Alpha1, "1")]
    [InlineData(Key.Keypad1, "1")]
    [InlineData(Key.LeftControl, "Ctrl")]
    [InlineData(Key.Q, "Q")]
    [InlineData(Key.Space, "Space")]
    public void Keys_are_called_as_on_the_keyboard(Key key, string name) => Assert.Equal(name, HotkeyMapConfiguration.GetKeyName(key));

    [Fact]
    public void The_content_check_finds_what_a_player_would_miss()
    {
        var map = Assets.Load<StandaloneHotkeysConfigurationData>("", "hotkeys")!;
        Assert.Empty(HotkeyCheck.Run(map, []));
        var broken = DataAsset.Copy(map);
        broken.keys[0].actionName = "CameraUpp";
        (broken.keys[1].mappedKey, broken.keys[2].actionLocalizationKey, broken.keys[3].mappedKey) = ("X", "", "F1");
        Assert.Equal(["CameraUp", "actionLocalizationKey", "mappedKey", "mappedKey"],
            HotkeyCheck.Run(broken, []).Select(p => p.Field).Order(StringComparer.Ordinal));
    }

    private StandaloneHotkeysConfigurationData Load()
    {
        var map = DataAsset.Copy(authored);
        map.SetUserSettings(settings);
        map.LoadSavegame();
        return map;
    }

    private static string Keys(StandaloneHotkeysConfigurationData map) =>
        string.Join(", ", map.keys.Select(entry => $"{entry.actionName} {map.GetKeyConfig(entry.actionName)?.keyCode.ToString() ?? "-"}"));

    private static HotkeyMapConfiguration Entry(string action, string key, bool readOnly = false) =>
        new() { actionName = action, mappedKey = key, readOnly = readOnly };
}
