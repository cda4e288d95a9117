namespace Quellmarch.Meta;

/// <summary>The planets of the campaign, by the faction that holds them. The numbers are stored.</summary>
public enum Planet
{
    Fellwright = 0,
    Peripheral = 1,
    Raads = 2,
    UNKNOWN = 15
}
