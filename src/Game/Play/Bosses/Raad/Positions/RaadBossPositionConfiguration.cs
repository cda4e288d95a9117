using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Bosses;

/// <summary>Where one of the player's squads is placed when the fight comes to a place of the Raad's boss.</summary>
public sealed class RaadBossPositionConfiguration
{
    /// <summary>The place is for squads of this type or its family. NONE and OTHER are for any squad.</summary>
    public SquadType squadType;

    public bool isRarozira;
    public bool isHero;

    /// <summary>The squad walks in from here.</summary>
    public SceneObject startPosition = null!;

    public SceneObject endPosition = null!;

    /// <summary>The squad that is here now.</summary>
    [NotAuthored] public SquadBehaviour? instance;

    /// <summary>True if the squad walks in instead of simply being there.</summary>
    [NotAuthored] public bool changeRallyPoint;

    /// <summary>True if any squad without a place of its own can use this one.</summary>
    public bool IsForAnybody => !isRarozira && !isHero && IsWithoutKind;

    public bool IsWithoutKind => squadType is SquadType.NONE or SquadType.OTHER;

    public bool IsForMecha => SquadBehaviour.GetSquadFamily(squadType) == SquadFamily.MECHA;

    public bool IsFor(SquadBehaviour squad)
    {
        if (isRarozira) return squad is RaroziraSquadBehaviour;
        if (isHero) return squad is HeroSquadBehaviour;
        if (IsWithoutKind) return squad is not HeroSquadBehaviour;
        return squadType == squad.internalSquadType || SquadBehaviour.GetSquadFamily(squadType) == squad.squadFamily;
    }
}
