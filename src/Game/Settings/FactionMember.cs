using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>Its presence in a scene brings the settings of its faction.</summary>
public interface FactionMember : IEngineObject
{
    PlayerRace Race { get; }
}
