using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Developer;

internal sealed class TowerAttacker(Template tower) : Attacker(tower.Name)
{
    public override Arrival Bring(ArmyPlayerController player, Vector2 place)
    {
        var built = PoolManager.Spawn(tower)!;
        built.Transform.Place(place.ToVector3());
        return new(built, built.Get<RangeProvider>()?.GetEffectiveRange() ?? built.Get<PatrolZoneBehaviourBase>()!.range);
    }
}
