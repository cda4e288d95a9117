using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Stuns enemies, kills them or calls them home, whatever they are doing, and preferably in the middle of a change.</summary>
internal sealed class EnemiesAtRandom : Component
{
    private const float StunSeconds = 2;

    /// <summary>Seconds from one enemy to the next.</summary>
    public readonly Accumulator pause = new() { total = .3f };

    private readonly List<TargetableBehaviour> changing = [];

    protected override void OnPhysicsStep()
    {
        if (!pause.IsDue(Time.Delta)) return;
        var enemies = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1);
        if (enemies.Count == 0) return;
        changing.Clear();
        foreach (var unit in enemies)
            if (IsChanging(unit)) changing.Add(unit);
        var chosen = changing.Count > 0 && Rng.Range(0, 5) > 0 ? changing : enemies;
        Disturb(chosen[Rng.Range(0, chosen.Count)]);
    }

    /// <summary>An enemy that is boarding, jumping, appearing or changing its form can't be touched in the meantime.</summary>
    private static bool IsChanging(TargetableBehaviour unit) => unit.Get<EnemyRaadSeismicDeviceScript>() is { } device && device.IsAtWork
        || unit.targetType == TargetType.Unit && unit.IsAlive() && (!unit.CanBeTarget || !unit.CanReceiveModifier || unit.health is { invulnerable: true });

    private static void Disturb(TargetableBehaviour enemy)
    {
        var isBreakable = enemy.Get<RaadBossPowerBaseScript>() != null || enemy.Get<EnemyRaadSeismicDeviceScript>() != null;
        if (!isBreakable && (enemy.targetType != TargetType.Unit || BossesAtRandom.IsBoss(enemy))) return;
        switch (Rng.Range(0, 6))
        {
            case 0 when enemy.Get<PoolableBehaviour>() != null: PoolManager.ReturnToPoolOrDestroy(enemy.Object); break;
            case 1: enemy.health!.ForceKill(); break;
            default:
                if (enemy.Get<StunActionScript>() is { } stun) Stun(stun);
                break;
        }
    }

    private static void Stun(StunActionScript stun)
    {
        stun.Stun();
        Work.Call(stun, StunSeconds, stun.RemoveStun);
    }
}
