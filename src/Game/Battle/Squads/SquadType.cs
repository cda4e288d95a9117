namespace Quellmarch.Squads;

public enum SquadType
{
    NONE = 0,
    ARMY_RANGER = 1,
    ARMY_SNIPER = 2,
    ARMY_GUNNER = 3,
    MECHA_FLAMEWALKER = 4,
    MECHA_SHELLSTORM = 5,
    MECHA_BRAWLER = 6,
    MASTER_GUARDIAN = 7,
    MASTER_CHANNELLER = 8,
    MASTER_DIPLOMAT = 9,
    OTHER = 100,
}

public enum SquadFamily { ARMY, MECHA, PSY, HERO, NONE }
