using System.Text.Json;
using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

public sealed class AchievementsExportTests : SceneTest
{
    private readonly List<IAchievement> achievements = [];

    public override void Dispose()
    {
        Localization.SwitchLanguage("en_US");
        base.Dispose();
    }

    [Fact]
    public void Google_gets_each_achievement_in_the_languages_that_we_have()
    {
        PlayInGerman();
        new AchievementsGoogleFileGenerator().GenerateFile(achievements);
        new AchievementsGoogleFileGenerator().GenerateFile(achievements); // replaces the first
        var written = JsonDocument.Parse(File.ReadAllText(AchievementsGoogleFileGenerator.GetAchievementsServicesFolder() + "google-achievements-export.json")).RootElement;
        Assert.Equal(achievements.Count, written.GetArrayLength());
        var enemies = written.EnumerateArray().Single(static entry => entry.GetProperty("Id").GetString() == "KILL_ENEMIES_1");
        Assert.Equal(["NameId", "Id", "GoogleId", "Type", "Total", "Order", "Icon", "Localization"], enemies.EnumerateObject().Select(static property => property.Name));
        Assert.Equal(("INCREMENTAL", 250), (enemies.GetProperty("Type").GetString(), enemies.GetProperty("Total").GetInt32()));
        Assert.Equal([("en_US", "Defeat 250 enemies."), ("de", "Besiege 250 Feinde.")], enemies.GetProperty("Localization").EnumerateArray()
            .Select(static text => (text.GetProperty("Locale").GetString(), text.GetProperty("Description").GetString())));
        Assert.Equal("STANDARD", written[0].GetProperty("Type").GetString());
        Assert.Equal("de", Localization.GetConfiguredLocale().GetLanguageCode());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Steam_gets_short_icon_names_too()
    {
        PlayInGerman();
        new AchievementsSteamFileGenerator().GenerateFile(achievements);
        var written = File.ReadAllText(AchievementsSteamFileGenerator.GetAchievementsServicesFolder() + "steam-achievements-export.txt");
        Assert.Contains("\n,{ id= 'KILL_ENEMIES_1', icon= 'medal_bronze_skull.png', icon_locked= 'medal_bronze_skull_gray.png', name=  {'", written);
        Assert.Contains("desc= {'Defeat 250 enemies.','Besiege 250 Feinde.'} }\n", written);
        Assert.Equal(achievements.Count, written.Split(" id= '").Length - 1);
        Assert.Equal("de", Localization.GetConfiguredLocale().GetLanguageCode());
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_a_failure_the_game_speaks_as_before()
    {
        PlayInGerman();
        new AchievementsSteamFileGenerator().GenerateFile([achievements[0], null!]);
        Assert.StartsWith("ERROR AchievementsSteamFileGenerator: ", Assert.Single(complaints));
        Assert.Equal("de", Localization.GetConfiguredLocale().GetLanguageCode());
    }

    [Fact]
    public void Quotes_are_escaped_and_lines_joined() =>
        Assert.Equal("""It\'s \"so\" \«big\»""", AchievementsSteamFileGenerator.EscapeRequiredChars("It's \"so\"\n «big»".Replace("\n ", " \n")));

    private void PlayInGerman()
    {
        Play("demo");
        Localization.SwitchLanguage("de");
        var game = GameManager.GetInstance().GetAchievements();
        achievements.AddRange(game.GetDefinitions().Select(definition => game.GetAchievement(definition.id)!));
    }
}
