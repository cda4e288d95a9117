namespace Quellmarch.Battlefield;

/// <summary>Keeps the place visible for a while where a unit of the player died, and shows who hits the player from the dark.</summary>
public sealed class PlayerTemporaryVisionSystem : Component
{
    private const float ShortestTime = 0.01f;
    private const float AttackerRange = 90, AttackerTime = 5; // longer than any enemy reloads

    public Template temporaryVisionTemplate = null!;

    [Authored] private int player;
    [Authored] private bool spawnOnTargetRemoved = true;

    private readonly List<PlayerTemporaryVision> watches = []; // of attackers
    private World? world;

    /// <summary>Has to be called when a scene is about to end, so that leaving units create nothing new.</summary>
    public static void DestroyVisionSystem()
    {
        var system = SceneObject.FindFirst<PlayerTemporaryVisionSystem>();
        if (system != null) system.Object.Destroy();
    }

    /// <summary>Only dead units create it.</summary>
    public void CreateTemporaryVision(TargetableBehaviour targetable)
    {
        if (targetable.player != player || targetable.targetType == TargetType.None || targetable.TemporaryVisionTime <= ShortestTime) return;
        if (targetable.health == null || targetable.health.IsAlive()) return;
        var vision = PoolManager.Spawn(temporaryVisionTemplate);
        if (vision != null)
            vision.GetInChildren<PlayerTemporaryVision>()!.Show(player, targetable.GetPosition(), targetable.visionRange, targetable.TemporaryVisionTime);
    }

    /// <summary>An attacker that the player can't see becomes visible, and stays so while it goes on.</summary>
    public void ShowAttacker(TargetableBehaviour victim, TargetableBehaviour attacker)
    {
        if (victim.player != player || attacker.player == player) return;
        watches.RemoveAll(static watch => watch == null || !watch.Object.ActiveInScene);
        foreach (var watch in watches)
        {
            if (!watch.IsWatching(attacker)) continue;
            watch.ShowFor(AttackerTime);
            return;
        }
        if (attacker.IsSeen || PoolManager.Spawn(temporaryVisionTemplate) is not { } vision) return;
        var eyes = vision.GetInChildren<PlayerTemporaryVision>()!;
        eyes.Watch(player, attacker, AttackerRange, AttackerTime);
        watches.Add(eyes);
    }

    protected override void OnEnable()
    {
        world = UniqueGameObjects.GetWorld();
        if (world == null) return;
        world.EventEntityRemoved.Add(OnTargetRemoved);
        world.PlayerTemporaryVisionSystem = this;
    }

    protected override void OnDisable()
    {
        if (world == null) return;
        world.EventEntityRemoved.Remove(OnTargetRemoved);
        if (world.PlayerTemporaryVisionSystem == this) world.PlayerTemporaryVisionSystem = null;
    }

    private void OnTargetRemoved(TargetableBehaviour targetable)
    {
        if (spawnOnTargetRemoved) CreateTemporaryVision(targetable);
    }
}
