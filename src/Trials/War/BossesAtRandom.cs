using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Stuns a boss now and then, kills him after a while, and removes projectiles. <see cref="EnemiesAtRandom"/> handles his staff.</summary>
internal sealed class BossesAtRandom : Component
{
    private const float StunSeconds = 2, ShortestLife = 30, LongestLife = 240;

    private readonly Accumulator pause = new() { total = 1.1f }, life = new();
    private readonly List<ProjectileBaseScript> flying = [];

    /// <summary>If true, he is killed whenever that is possible.</summary>
    public bool IsInHurry { get; set; }

    /// <summary>Only units that belong to the scene itself, which can't go back to a pool.</summary>
    public static bool IsBoss(TargetableBehaviour unit) => unit.targetType == TargetType.Unit && unit.Get<PoolableBehaviour>() == null;

    protected override void OnStart() => life.total = Rng.Range(ShortestLife, LongestLife);

    protected override void OnPhysicsStep()
    {
        life.Increase(Time.Delta);
        if (!pause.IsDue(Time.Delta)) return;
        TakeAway();
        var boss = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Find(static unit => IsBoss(unit) && unit.IsAlive());
        if (boss == null) return;
        if (!life.IsFull() && !IsInHurry)
        {
            ModifierUtils.AddModifier(boss.Object, "Soak", static (BaseStunModifier stun) => stun.Configure(null, StunSeconds));
            return;
        }
        life.total = Rng.Range(ShortestLife, LongestLife);
        life.Deplete();
        boss.health!.ForceKill();
    }

    private void TakeAway()
    {
        flying.Clear();
        SceneObject.FindAll(flying);
        flying.RemoveAll(static projectile => !projectile.Object.ActiveInScene || projectile.Get<PoolableBehaviour>() == null);
        if (flying.Count > 0) PoolManager.ReturnToPoolOrDestroy(flying[Rng.Range(0, flying.Count)].Object);
    }
}
