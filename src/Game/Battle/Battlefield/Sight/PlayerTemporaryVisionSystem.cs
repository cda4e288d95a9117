namespace Quellmarch.Battlefield;

/// <summary>Keeps the place visible for a while where a unit of the player died.</summary>
public class PlayerTemporaryVisionSystem : Component
{
    private const float ShortestTime = 0.01f;

    public Template temporaryVisionTemplate = null!;

    [Authored] private int player;
    [Authored] private bool spawnOnTargetRemoved = true;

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
