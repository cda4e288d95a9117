using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>Creates new charges around the Rarozira each time. Each charge fires only once.</summary>
[Setting("powerCount?", Into = "powersCount")]
public sealed partial class RaadBossPowerGroupDynamicQuantumScript : RaadBossPowerDynamicGroupScript
{
    private const float AdjustDistance = 300;

    public Template powerTemplate = null!;

    /// <summary>The distance from her to a charge.</summary>
    [Setting("powerMinDistanceFromRarozira?", Into = "a"), Setting("powerMaxDistanceFromRarozira?", Into = "b")] public Interval positionRange = new(100, 500);

    /// <summary>The current charges, and used ones that are still disappearing.</summary>
    private readonly List<RaadBossPowerBaseScript> dynamicPowers = [];

    public override void ConfigurePowers()
    {
        var rarozira = RaadBossStage.FindRarozira();
        var centre = (rarozira == null ? Transform : rarozira.Transform).Position.ToVector2();
        for (var i = 0; i < powersCount; i++)
        {
            var spawned = PoolManager.Spawn(powerTemplate);
            if (spawned == null) return;
            var charge = spawned.Get<RaadBossPowerBaseScript>()!;
            charge.Transform.SetParent(Transform);
            charge.Transform.Place(FindPlace(centre).ToVector3());
            charge.index = i;
            charge.EventFireCompleted.Add(HandlePowerFireCompleted);
            charge.EventDestroyCompleted.Add(HandlePowerDestroyCompleted);
            powers.Add(charge);
            dynamicPowers.Add(charge);
        }
    }

    public override void EndPowers()
    {
        for (var i = dynamicPowers.Count - 1; i >= 0; i--) HandlePowerDestroyCompleted(dynamicPowers[i]);
    }

    private Vector2 FindPlace(Vector2 centre)
    {
        var direction = Vector2.UnitX.Rotate(Rng.Range(0, MathF.Tau)).ApplyGamePerspective();
        return NavMesh2dUtils.AdjustsPositionToWorld(centre + direction * positionRange.Random(), AdjustDistance, NavMeshAreaMasks.Walkable);
    }

    /// <summary>The next call no longer includes this charge.</summary>
    private void HandlePowerFireCompleted(RaadBossPowerBaseScript charge)
    {
        powers.Remove(charge);
        charge.DestroyPower();
    }

    private void HandlePowerDestroyCompleted(RaadBossPowerBaseScript charge)
    {
        charge.EventFireCompleted.Remove(HandlePowerFireCompleted);
        charge.EventDestroyCompleted.Remove(HandlePowerDestroyCompleted);
        powers.Remove(charge);
        if (dynamicPowers.Remove(charge)) PoolManager.ReturnToPoolOrDestroy(charge.Object);
    }
}
