namespace Quellmarch.Settings;

/// <summary>The faction of a player.</summary>
public enum PlayerRace
{
    Army = 0,
    Fell = 1,
    Peripheroid = 2,
    Raad = 3,
    Gaar = 4,
    Fenrir = 5,
}
