namespace Quellmarch.Game.Tests.Battlefield;

public sealed class PlayersTests
{
    public PlayersTests() => PlayersManager.SetDefault();

    [Fact]
    public void At_first_everybody_fights_everybody()
    {
        Assert.Equal(PlayerAllianceType.Ally, PlayersManager.GetAlliance(0, 0));
        Assert.Equal(PlayerAllianceType.Enemy, PlayersManager.GetAlliance(0, 1));
        Assert.Equal(15, (int)PlayersManager.GetAlliancePlayers(1, PlayerAllianceType.Ally | PlayerAllianceType.Enemy));
        Assert.Equal(["Soldiers", "Enemies", "PLAYER_2"], PlayersManager.GetEnemies(3));
    }

    [Fact]
    public void Alliances_are_mutual_and_nobody_is_his_own_enemy()
    {
        PlayersManager.SetAlliance(2, 3, PlayerAllianceType.Ally);
        foreach (var player in (int[])[2, 3])
        {
            Assert.Equal(12, (int)PlayersManager.GetAlliancePlayers(player, PlayerAllianceType.Ally));
            Assert.Equal(3, (int)PlayersManager.GetEnemiesFlags(player));
            Assert.Equal(["Soldiers", "Enemies"], PlayersManager.GetEnemies(player));
        }
        PlayersManager.SetAlliance(0, 1, PlayerAllianceType.Enemy);
        PlayersManager.SetAlliance(1, 1, PlayerAllianceType.Enemy);
        Assert.Equal(["Soldiers", "PLAYER_2", "PLAYER_3"], PlayersManager.GetEnemies(1));
        Assert.Equal(["Enemies", "PLAYER_2", "PLAYER_3"], PlayersManager.CollectPlayers(0, PlayerAllianceType.Enemy, ["left over"]));
    }

    [Fact]
    public void The_alliances_of_a_scene_outlive_the_start_of_its_world()
    {
        GameLoop.Reset();
        Scenes.Register("alliances", () =>
        {
            new SceneObject("Alliances").Add<PlayerAlliancesConfigurationBehaviour>().allianceConfigurations =
                [new PlayerAlliancesConfiguration { player1 = 1, player2 = 2, allianceType = PlayerAllianceType.Ally }];
            new SceneObject("World").Add<World>();
        });
        Scenes.Load("alliances");
        GameLoop.Run(1);
        Assert.Equal(PlayerAllianceType.Ally, PlayersManager.GetAlliance(2, 1));
        Assert.Equal(PlayerAllianceType.Enemy, PlayersManager.GetAlliance(0, 1));
    }

    [Theory]
    [InlineData("Soldiers", 0, 1)]
    [InlineData("PLAYER_3", 3, 8)]
    [InlineData("", 0, 0)]
    [InlineData("nobody", 0, 0)]
    public void Names_lead_to_numbers_and_flags(string name, int number, int flags)
    {
        Assert.Equal(number, Players.GetPlayerNumber(name));
        Assert.Equal(flags, (int)Players.GetPlayerFlags(name));
    }
}
