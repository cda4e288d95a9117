using Quellmarch.Engine;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class HeroCheckTests
{
    [Fact]
    public void It_finds_heroes_without_voice_numbers_or_icons()
    {
        var hero = Template.Build("nobody", static o =>
        {
            o.Add<GameSettingsConfigurationScript>().configurationKey = "hero_nobody";
            o.Add<HeroUnitScript>();
            o.Add<InvokeHeroPowerScript>().configurationKey = "special_nothing";
        });
        var problems = HeroCheck.Run(hero, Field.Settings("""{ "hero_nobody": { "respawnTime": 9.0 } }""")).Select(static problem => problem.ToString()).ToList();
        Assert.Equal(3, problems.Count);
        Assert.Contains(problems, static problem => problem.Contains("voice"));
        Assert.Contains(problems, static problem => problem.Contains("special_nothing"));
        Assert.Contains(problems, static problem => problem.Contains("icons"));
    }

    [Fact]
    public void It_finds_what_no_level_ever_brings()
    {
        var settings = Field.Settings("""{ "hero_nobody": { "stomp": { "wider": { "enabled": false }, "louder": { "enabled": false }, "enabled": true } } }""");
        var skills = Field.Settings("""{ "hero_nobody": { "power_1": { "hero_nobody": { "stomp": { "wider": { "enabled": [false, true] } } } } } }""");
        var problem = Assert.Single(HeroCheck.FindUnreachable("hero_nobody", settings, skills));
        Assert.Contains("stomp.louder.enabled", problem.ToString());
    }
}
