using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Throws bomblets to opposite sides of an explosion.</summary>
public sealed partial class HeroPowerGirlPowerDelayedBombletsScript : Component
{
    private const float LaunchHeight = 5, MostTurned = 45;

    [Carries(typeof(ParabolaBehaviour))] public Template bombletTemplate = null!;
    public int bombletCount = 2;
    public int gravity = -500;
    public float flightTime = 0.5f;

    [Setting("special_wirldwind.power1SpecialDelayedBomblets.damage?")] private readonly Damage damage = new();
    [Setting("special_wirldwind.power1SpecialDelayedBomblets.launchRange?")] private readonly Range launchRange = new(25, 50);
    private readonly AttackTarget noTarget = new();
    private TargetableBehaviour targetable = null!;
    private DamageModifierBehaviour? damageModifier;

    public void LaunchBombs(Vector2 from)
    {
        var distance = Rng.Range(launchRange.minRange, launchRange.maxRange);
        var angle = Rng.Range(-MostTurned, MostTurned);
        for (var i = 0; i < bombletCount; i++)
        {
            var way = new Vector2(distance, 0).Rotate(float.DegreesToRadians(angle + i * 360f / bombletCount));
            LaunchBomb(new Vector3(from, LaunchHeight), new Vector3(from + way.ApplyGamePerspective(), 0));
        }
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        damageModifier = Get<DamageModifierBehaviour>();
    }

    private void LaunchBomb(Vector3 origin, Vector3 destination)
    {
        var bomblet = PoolManager.Spawn(bombletTemplate);
        if (bomblet == null) return;
        var payload = bomblet.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, damage, targetable.EnemyPlayers, damageModifier);
        payload.targetGround = true;
        var parabola = bomblet.Get<ParabolaBehaviour>()!;
        (parabola.g, parabola.t1) = (gravity, flightTime);
        parabola.Fire(origin, destination, noTarget);
    }
}
