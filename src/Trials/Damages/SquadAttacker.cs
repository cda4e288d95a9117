using Quellmarch.Army;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A squad, or a hero in the squad of heroes.</summary>
internal sealed class SquadAttacker(Template squad, Template? hero = null) : Attacker((hero ?? squad.Get<SquadBehaviour>()!.unit!).Name)
{
    public override Arrival Bring(ArmyPlayerController player, Vector2 place)
    {
        var deployed = player.SpawnSquad(place, squad, place, doTeleportAnim: false, hero, showFeedback: false)!;
        return new(deployed.GetSquadUnit(0), deployed.GetEffectiveRange());
    }
}
