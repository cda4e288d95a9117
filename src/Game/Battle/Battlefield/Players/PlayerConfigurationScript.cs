namespace Quellmarch.Battlefield;

/// <summary>The templates for the progress of a player's tasks.</summary>
public sealed class PlayerConfigurationScript : Component
{
    /// <summary>Has a <see cref="Battlefield.GenericProgressScript"/>.</summary>
    public Template? TowerBuildingProgressionTemplate;
}
