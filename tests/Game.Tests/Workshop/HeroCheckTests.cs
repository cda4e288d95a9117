using Quellmarch.Game.Tests.Battlefield;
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

    [Fact]
    public void It_finds_heroes_whom_the_hero_room_cant_show()
    {
        var looks = new HeroesInMapConfigurationDataAsset
        {
            heroConfigurations = [new() { heroConfigurationKey = "hero_half", spriteHeroRoom = "large", powers = [new() { spriteHeroRoom = "first" }, new()] }],
        };
        var problems = HeroCheck.FindUnseen("hero_half", looks, static sound => sound == "hero_half_SelectedSound").Select(static problem => problem.ToString()).ToList();
        Assert.Equal(2, problems.Count);
        Assert.Contains("two powers", problems[0]);
        Assert.Contains("hero_half_HighlightedSound", problems[1]);
        Assert.Equal(4, HeroCheck.FindUnseen("hero_nobody", looks, static _ => false).Count());
    }
}
