using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Enemies;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Checks all enemies that have returned to their pools: whatever happened to them, their next life must begin like the first one.</summary>
internal static class EnemyReview
{
    private const int Row = 20, Apart = 80;

    /// <summary>By then they have arrived, and none of them has started anything yet.</summary>
    private const float SecondsToArrive = 0.5f;

    /// <summary>Only call this when no unit is left that could have reserved a wreck.</summary>
    public static IEnumerable<string> FindReservedWrecks()
    {
        var wrecks = new List<PeripheralDeadBodyScript>();
        SceneObject.FindAll(wrecks);
        return wrecks.Where(static wreck => wreck.State == DeadBodyState.Targeted).Select(static wreck => $"A wreck at {wreck.Transform.Position} is still reserved");
    }

    public static List<string> Run()
    {
        var pools = PoolManager.GetAllPools().OfType<GameObjectPool>().ToList();
        var harm = Review(pools.Where(static pool => pool.Template.Get<EnemyUnitScript>() != null));
        harm.AddRange(Review(pools.Where(static pool => pool.Template.Get<EnemyPeripheralBossMinionController>() != null)));
        harm.AddRange(Review(pools.Where(static pool => pool.Template.Get<EnemyRaadVehicleInactiveBehaviour>() != null))); // last, or someone gets in
        return harm;
    }

    /// <summary>Checks the soldiers that attacked a boss, because he can hold units back or send them through portals.</summary>
    public static List<string> RunSoldiers() => Review(PoolManager.GetAllPools().OfType<GameObjectPool>()
        .Where(static pool => pool.Template.Get<SquadMemberBehaviour>() != null && pool.Template.Get<MovementBehaviour>() != null));

    private static List<string> Review(IEnumerable<GameObjectPool> pools)
    {
        var enemies = pools.SelectMany(static pool => Enumerable.Range(0, pool.PooledObjectsCount()).Select(_ => pool.Get()).ToList()).ToList();
        for (var i = 0; i < enemies.Count; i++) enemies[i].Transform.Place(new Vector3(300 + i % Row * Apart, 200 + i / Row * Apart, 0));
        GameLoop.RunSeconds(SecondsToArrive);
        var harm = enemies.SelectMany(static enemy => FindHarm(enemy).Select(harm => $"{enemy.Name} {harm}")).ToList();
        foreach (var enemy in enemies) PoolManager.ReturnToPoolOrDestroy(enemy);
        GameLoop.Run(2);
        return harm;
    }

    private static IEnumerable<string> FindHarm(SceneObject enemy)
    {
        if (enemy.Get<EnemyRaadTachyonEliteTeleportBehaviour>() is { } jump && jump.IsJumping) yield break; // jumps come at any time
        var lurks = enemy.Get<EnemyFenrirWolfAlphaScript>() is { } alpha && alpha.IsHidden;
        foreach (var harm in UnitReview.FindHarm(enemy, mayBeFaint: lurks)) yield return harm;
        if (enemy.Get<MovementBehaviour>() is { } movement && !movement.CanMove) yield return "can't walk";
        var effect = enemy.Get<PeripheralUnitScript>() is { } machine ? machine.GetMovementEffect() : null;
        if (effect != null && !effect.Object.ActiveInScene) yield return "is buried";
    }
}
