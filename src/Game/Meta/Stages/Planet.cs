namespace Quellmarch.Meta;

/// <summary>The planets of the campaign, named after the factions that hold them. The numbers are stored.</summary>
public enum Planet
{
    Fellwright = 0,
    Peripheral = 1,
    Raads = 2,
    UNKNOWN = 15
}
