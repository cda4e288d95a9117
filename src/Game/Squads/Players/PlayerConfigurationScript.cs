using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>What a player's jobs look like while they last.</summary>
public class PlayerConfigurationScript : Component
{
    /// <summary>With a <see cref="Battlefield.GenericProgressScript"/>.</summary>
    public Template? TowerBuildingProgressionTemplate;
}
