using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>Fires one kind of projectile at indestructible targets, in turn and endlessly.</summary>
internal sealed class ShotLane : Component
{
    public Template projectile = null!;
    public Template shooter = null!;
    public Template target = null!;

    /// <summary>The positions of the targets, relative to the shooter.</summary>
    public List<Vector2> places = [new(270, 0)];

    /// <summary>To the right, up the screen, and above the ground.</summary>
    public Vector3 muzzle = new(18, 0, 14);

    // Seconds.
    public float pause = 1;
    public float flight = 0.8f;
    public float damage = 50;

    /// <summary>Starts a chain of jumps where the projectile hits.</summary>
    public Template? ricochet;

    private readonly List<TargetableBehaviour> targets = [];
    private readonly AttackTarget aim = new();
    private readonly Damage load = new() { rangeType = RangeType.Ranged };
    private readonly TargetSearcherParams searcherParams = new();
    private readonly Accumulator cooldown = new();
    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> jumpOn;
    private SceneObject gun = null!;
    private int next;

    public ShotLane() => jumpOn = Ricochet;

    public IReadOnlyList<TargetableBehaviour> Targets => targets;

    protected override void OnStart()
    {
        gun = Place(shooter, Vector2.Zero);
        foreach (var place in places) targets.Add(Place(target, place).Get<TargetableBehaviour>()!);
        (load.minDamage, load.maxDamage, cooldown.total) = (damage, damage, pause);
        searcherParams._targetPlayersFlags = targets[0].playerFlags;

        var sign = new SceneObject("Sign", Object).Add<TextMesh>();
        (sign.Text, sign.Style) = (projectile.Name, new TextStyle { Size = 15, Outline = 1.5f, Wraps = false });
        sign.Transform.Position = Transform.Position + new Vector3(0, -22, -200);
    }

    protected override void OnPhysicsStep()
    {
        if (!cooldown.IsDue(Time.Delta)) return;
        Fire(targets[next]);
        next = (next + 1) % targets.Count;
    }

    private void Fire(TargetableBehaviour enemy)
    {
        aim.SetTarget(enemy);
        var shot = PoolManager.Spawn(projectile);
        if (shot == null) return;
        var origin = gun.Transform.Position with { Z = 0 } + muzzle;
        shot.Transform.Place(origin with { Z = 0 });
        shot.Get<ProjectileDamageScript>()!.Configure(gun, load, searcherParams.GetTargetPlayers(), null);
        var script = shot.Get<ProjectileBaseScript>()!;
        if (ricochet != null) script.EventDestinationReached.Add(jumpOn);
        switch (script)
        {
            case BulletProjectileScript bullet: bullet.Fire(origin, aim.GetTargetPosition(), aim, 0, 0); break;
            case ParabolaBehaviour arc:
                arc.t1 = flight;
                arc.Fire(origin, aim.GetGroundTargetPosition(), aim);
                break;
            case MissileBehaviour missile: missile.Fire(origin, origin + new Vector3(20, 0, 60), aim, default); break;
            case BaseRayScript ray: ray.Fire(origin, aim.GetTargetPosition(), aim); break;
            case ProjectileAnimated strike: strike.Fire(aim); break;
        }
    }

    private void Ricochet(ProjectileBaseScript arrived, TargetableBehaviour? hit)
    {
        arrived.EventDestinationReached.Remove(jumpOn);
        var chain = PoolManager.Spawn(ricochet!);
        if (chain == null) return;
        var controller = chain.Get<RicochetPowerProjectileController>()!;
        controller.projectileDamage.SetDamage(load);
        controller.range.maxRange = 120;
        Array.Fill(controller.jumpChances, 100);
        controller.Init(arrived.AttackTarget, null, null, searcherParams);
    }

    private SceneObject Place(Template template, Vector2 place)
    {
        var unit = PoolManager.Spawn(template)!;
        unit.Transform.Place(Transform.Position + place.ToVector3());
        return unit;
    }
}
