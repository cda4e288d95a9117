using Quellmarch.Army;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

internal sealed class TowerAttacker(Template tower, string name) : Attacker(name)
{
    public override Arrival Bring(ArmyPlayerController player, Vector2 place)
    {
        var built = PoolManager.Spawn(tower)!;
        built.Transform.Place(place.ToVector3());
        return new(built, built.Get<RangeProvider>() is { Exists: true } gun ? gun.GetEffectiveRange() : 0); // barracks send people instead
    }
}
