using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// A pod that came down in the wrong place, with a squad and some energy in it. It opens when the player captures the command point beside
/// it. From then on, squads can be deployed there.
/// </summary>
public sealed class SupplyCapsule : Component
{
    private const float InSmoke = 0.1f; // seconds after the burst

    public SquadType squad;
    public int energy;

    /// <summary>The command point for the capsule's squad, or for a squad that replaces it later.</summary>
    public CapturableScript commandPoint = null!;

    public SquadsDropshipScript pod = null!;

    /// <summary>Where the squad goes, relative to the capsule.</summary>
    public Vector2 wayOut = new(0, -40);

    /// <summary>Appears once the capsule has opened.</summary>
    public SceneObject? platform;

    protected override void OnStart() => commandPoint.EventOnCaptured.Add(Open);

    protected override void OnDestroy()
    {
        if (commandPoint != null) commandPoint.EventOnCaptured.Remove(Open);
    }

    private void Open(CapturableScript taken)
    {
        taken.EventOnCaptured.Remove(Open);
        pod.Init();
        var place = Transform.Position.ToVector2();
        var released = GenericLogic.SpawnSquad(new SpawnUnitConfiguration(squad, place) { rallyPoint = place + wayOut });
        if (released != null) released.TeleportSquadIn(pod.explodeTime + InSmoke, 0, withEffect: false);
        if (UniqueGameObjects.GetMainPlayer() is { } player && energy > 0)
        {
            player.GiveEnergyReward(energy);
            player.SpawnEnergyReward(place, energy);
        }
        if (platform != null) Work.Call(this, pod.Duration, platform.SetActive, true);
    }
}
