using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>Throws out some soldiers in the direction of the turret. They help for a while.</summary>
public sealed class HeroTankInfantryPowerBehaviour : HeroTankPowerBehaviour
{
    private const float NotInTheWay = 20; // degrees

    public RotationTrackingBehaviour rotationTracking = null!;

    private readonly Action onThrown;
    private SquadEjectorScript? squadLauncher;

    public HeroTankInfantryPowerBehaviour() => onThrown = OnPowerCompleted;

    private SquadEjectorScript Launcher => squadLauncher != null ? squadLauncher : squadLauncher = Get<SquadEjectorScript>()!;

    public override bool CanInvoke() => targetable.IsAlive() && !Launcher.IsRunning && base.CanInvoke();

    public override void Configure(Configuration specialConfiguration)
    {
        Launcher.Configure(specialConfiguration.GetInt("unitCount", 2), specialConfiguration.GetFloat("timeToLive"));
        base.Configure(specialConfiguration);
    }

    protected override void Begin()
    {
        var offset = Launcher.destinationOffset;
        Launcher.destinationOffset = new Vector3(FindDirection() * offset.ToVector2().Length(), offset.Z);
        Launcher.EjectSquad(onThrown);
    }

    /// <summary>Avoids the direction in which the tank is about to drive.</summary>
    private Vector2 FindDirection()
    {
        var direction = rotationTracking.GetLookingDirection();
        if (!movement.IsMoving()) return direction;
        var way = movement.GetDestination() - Transform.Position.ToVector2();
        var between = way == Vector2.Zero ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(way), direction), -1, 1)));
        return between < NotInTheWay ? direction.Rotate(float.DegreesToRadians(NotInTheWay)) : direction;
    }
}
