using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Stuns enemies or calls them home, whatever they are doing.</summary>
internal sealed class EnemiesAtRandom : Component
{
    private const float StunSeconds = 2;

    private readonly Accumulator pause = new() { total = .3f };

    protected override void OnPhysicsStep()
    {
        pause.Increase(Time.Delta);
        if (!pause.IsFull()) return;
        pause.Reset();
        var enemies = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1);
        if (enemies.Count == 0) return;
        var enemy = enemies[Rng.Range(0, enemies.Count)];
        if (enemy.targetType != TargetType.Unit) return;
        if (Rng.Range(0, 4) == 0) PoolManager.ReturnToPoolOrDestroy(enemy.Object);
        else if (enemy.Get<StunActionScript>() is var stun && stun != null) Stun(stun);
    }

    private static void Stun(StunActionScript stun)
    {
        stun.Stun();
        Work.Call(stun, StunSeconds, stun.RemoveStun);
    }
}
