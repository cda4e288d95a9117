namespace Quellmarch.Game.Tests.Combat;

/// <summary>Bare projectiles of each kind, pooled, with a damage of 10 against enemies.</summary>
internal static class Shots
{
    public static Template Of<T>(Action<T>? fill = null) where T : ProjectileBaseScript, new() => Template.Build("shot", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<ProjectileBehaviour>();
        var script = o.Add<T>();
        if (script is MissileBehaviour missile)
        {
            missile.missileTransform = new SceneObject("Missile", o).Transform;
            missile.particle3D = o.Add<Quellmarch.Effects.Particle3dBehaviour>();
            (missile.particle3D.maxSpeed, missile.particle3D.maxForce) = (300, 3000);
            (missile.initialSpeed, missile.chaseForce) = (150, 900);
            o.Add<MissileDamageScript>();
        }
        else o.Add<ProjectilePerformDamageScript>();
        fill?.Invoke(script);
    });

    public static T Take<T>(Template template) where T : ProjectileBaseScript
    {
        var shot = PoolManager.Spawn(template)!;
        shot.Get<ProjectileDamageScript>()!.Configure(null,
            new Damage { minDamage = 10, maxDamage = 10, rangeType = RangeType.Ranged }, [Players.PLAYER_1], null);
        return shot.Get<T>()!;
    }

    public static AttackTarget At(TargetableBehaviour target)
    {
        var aim = new AttackTarget();
        aim.SetTarget(target);
        return aim;
    }

    public static AttackTarget At(float x, float y, float height = 0)
    {
        var aim = new AttackTarget();
        aim.SetTargetPosition(new Vector3(x, y, height));
        return aim;
    }

    /// <summary>The number of physics steps until it arrives.</summary>
    public static int StepsToArrival(ProjectileBaseScript shot, int most = 600)
    {
        var (start, arrived) = (Time.Step, -1L);
        shot.EventDestinationReached.Add((_, _) => arrived = Time.Step);
        while (arrived < 0 && Time.Step - start < most) GameLoop.Run(1);
        return (int)(arrived - start);
    }
}
