namespace Quellmarch.Battlefield;

/// <summary>Makes two players, given by number, allies or enemies.</summary>
public sealed class PlayerAlliancesConfiguration
{
    public int player1;
    public int player2;
    public PlayerAllianceType allianceType = PlayerAllianceType.Enemy;
}

public interface PlayerAlliancesProvider : IEngineObject
{
    List<PlayerAlliancesConfiguration> GetAllianceConfigurations();
}

/// <summary>The alliances of a scene.</summary>
public sealed class PlayerAlliancesConfigurationBehaviour : Component, PlayerAlliancesProvider
{
    public List<PlayerAlliancesConfiguration> allianceConfigurations = [];

    public List<PlayerAlliancesConfiguration> GetAllianceConfigurations() => allianceConfigurations;

    // The world of the scene was created earlier, and has made all players enemies.
    protected override void OnCreate() => PlayersManager.SetAlliances(allianceConfigurations);
}
