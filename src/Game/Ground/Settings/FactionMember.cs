namespace Quellmarch.Settings;

/// <summary>If a scene contains one, the settings of its faction are loaded.</summary>
public interface FactionMember : IEngineObject
{
    PlayerRace Race { get; }
}
