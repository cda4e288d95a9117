using Quellmarch.Engine;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Bosses;

/// <summary>Where one of the player's squads stands at a place of the boss of the Raad.</summary>
public sealed class RaadBossPositionConfiguration
{
    /// <summary>Who is of this kind or of its family; NONE and OTHER are for anybody.</summary>
    public SquadType squadType;

    public bool isRarozira;
    public bool isHero;

    /// <summary>From here the squad walks in.</summary>
    public SceneObject startPosition = null!;

    public SceneObject endPosition = null!;

    /// <summary>Who stands here now.</summary>
    [NotAuthored] public SquadBehaviour? instance;

    /// <summary>It walks in and isn't simply there.</summary>
    [NotAuthored] public bool changeRallyPoint;

    /// <summary>Open to all whom nobody expected.</summary>
    public bool IsForAnybody => !isRarozira && !isHero && IsWithoutKind;

    public bool IsWithoutKind => squadType is SquadType.NONE or SquadType.OTHER;

    public bool IsFor(SquadBehaviour squad)
    {
        if (isRarozira) return squad is RaroziraSquadBehaviour;
        if (isHero) return squad is HeroSquadBehaviour;
        if (IsWithoutKind) return squad is not HeroSquadBehaviour;
        return squadType == squad.internalSquadType || SquadBehaviour.GetSquadFamily(squadType) == squad.squadFamily;
    }
}
