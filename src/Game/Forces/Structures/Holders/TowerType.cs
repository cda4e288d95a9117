namespace Quellmarch.Structures;

public enum TowerType
{
    MINIGUN = 0,
    LASER = 1,
    PSY = 2,
    ROCKET = 3,
    GAAR_BARRACKS = 4,
    OTHER = 5,
}
