using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Keeps the place where a unit of the player fell in sight for a while.</summary>
public class PlayerTemporaryVisionSystem : Component
{
    private const float ShortestTime = 0.01f;

    public Template temporaryVisionTemplate = null!;

    [Authored] private int _player;

    private World? _world;

    /// <summary>Only the dead leave it behind.</summary>
    public void CreateTemporaryVision(TargetableBehaviour targetable)
    {
        if (targetable.player != _player || targetable.targetType == TargetType.None || targetable.TemporaryVisionTime <= ShortestTime) return;
        if (targetable.health == null || targetable.health.IsAlive()) return;
        var vision = PoolManager.Spawn(temporaryVisionTemplate);
        if (vision != null) vision.GetInChildren<PlayerTemporaryVision>()!.Show(_player, targetable.GetPosition(), targetable.visionRange, targetable.TemporaryVisionTime);
    }

    protected override void OnEnable()
    {
        _world = UniqueGameObjects.GetWorld();
        if (_world == null) return;
        _world.EventEntityRemoved.Add(CreateTemporaryVision);
        _world.PlayerTemporaryVisionSystem = this;
    }

    protected override void OnDisable()
    {
        if (_world == null) return;
        _world.EventEntityRemoved.Remove(CreateTemporaryVision);
        if (_world.PlayerTemporaryVisionSystem == this) _world.PlayerTemporaryVisionSystem = null;
    }
}
