namespace Quellmarch.Battlefield;

/// <summary>Anything that belongs to a player: units, but also bombs and burning ground.</summary>
public interface PlayerUnit : IEngineObject
{
    int Player { get; set; }
}
