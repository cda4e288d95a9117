using Quellmarch.Combat;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>The soldiers that the tank throws out roll over the ground before they get up.</summary>
public sealed class HeroTankSquadEjectorScript : SquadEjectorScript
{
    public Template infantryBounceTemplate = null!;

    protected override void AfterHitLogic(SceneObject unit, ProjectileActivateObjectOnHit carrier, Vector2 landing)
    {
        if (!LandBehind(infantryBounceTemplate, unit, carrier, landing)) base.AfterHitLogic(unit, carrier, landing);
    }
}
