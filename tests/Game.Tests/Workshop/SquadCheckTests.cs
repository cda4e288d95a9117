using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class SquadCheckTests
{
    [Fact]
    public void Squads_that_are_missing_or_free_are_found()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        var free = Template.Build("Free", o => o.Add<SquadBehaviour>().squadType = "ArmyMarine");
        var actions = ContentReader.Read("general.json", """
            {
              "ranger": { "actionType": "spawn_squad", "squadType": "ArmyMarine", "tooltipKey": "x" },
              "sniper": { "actionType": "spawn_squad", "squadType": "ArmySniper", "tooltipKey": "x" }
            }
            """u8, static _ => { })!;
        var problems = SquadCheck.Run([free], actions.Members).Select(problem => problem.ToString()).ToList();
        Assert.Contains(problems, p => p.Contains("Free") && p.Contains("CommandPointsScript"));
        Assert.Contains(problems, p => p.Contains("\"ArmySniper\""));
        Assert.DoesNotContain(problems, p => p.Contains("\"ArmyMarine\""));
    }

    [Theory]
    [InlineData("ArmyMarine", "ARMY_RANGER", true, null)]
    [InlineData("ArmyMarine", "ARMY_SNIPER", true, "the settings \"numbers\" need the squadType \"ARMY_RANGER\"")]
    [InlineData("ArmyMarine", "ARMY_RANGER", false, "the player's templateActions and squadsTemplates need it")]
    [InlineData("MechaBrawler", "MECHA_BRAWLER", true, "a MechaBrawler is called MechaBrawlerSquad and belongs to the family MECHA")]
    [InlineData("ArmySmoker", "ARMY_RANGER", true, "SquadKind has no \"ArmySmoker\"")]
    public void A_squad_that_the_game_would_take_for_another_is_found(string type, string typeInSettings, bool isListed, string? problem)
    {
        GameLoop.Reset();
        var squad = Template.Build("ArmyMarineSquad", o =>
        {
            o.Add<GameSettingsConfigurationScript>().configurationKey = "numbers";
            var behaviour = o.Add<SquadBehaviour>();
            (behaviour.squadType, behaviour.squadFamily) = (type, SquadFamily.ARMY);
        });
        var problems = SquadCheck.CheckKind(squad, _ => typeInSettings, isListed ? [squad] : []).Select(static found => found.Message);
        Assert.Equal(problem == null ? [] : [problem], problems);
    }

    [Theory]
    [InlineData(""" "army": { "energyCost": 30 }, "army_ranger": { "energyCost": 30, "tooltipKey": "x" }, "army_smoker": { "energyCost": 40, "tooltipKey": "x" } """, "army_smoker")]
    [InlineData(""" "army_ranger": { "energyCost": [20] }, "army_smoker": { "energyCost": [20] } """, "army_ranger", "army_smoker")] // an upgrade that forgets the family
    [InlineData(""" "army": { "energyCost": [20] }, "army_ranger": { "energyCost": [20] }, "army_smoker": { "energyCost": [20] } """)]
    public void A_squad_costs_what_the_ring_shows(string prices, params string[] wrong)
    {
        var actions = Read(""" "army": {}, "army_ranger": { "tooltipKey": "x" }, "army_smoker": { "tooltipKey": "x" } """);
        Assert.Equal(wrong, SquadCheck.CheckPrices(actions, Read(prices)).Select(static problem => problem.Object));
    }

    private static ContentNode Read(string members) => ContentReader.Read("prices.json", System.Text.Encoding.UTF8.GetBytes($"{{ {members} }}"), static _ => { })!;
}
