using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>A zone that follows an object. When that is gone, the zone stays there permanently.</summary>
public sealed class MovingEnemiesPatrolZoneBehaviour : EnemiesPatrolZoneBehaviour
{
    public SceneObject? objectToFollow;
    public bool following = true;

    private readonly Accumulator followTimer = new() { total = 0.1f };

    protected override void OnLateFrame()
    {
        if (!following) return;
        if (!followTimer.IsDue(Time.Delta)) return;
        following = objectToFollow != null && objectToFollow.ActiveInScene;
        if (following) Transform.Position = objectToFollow!.Transform.Position with { Z = 0 };
    }
}
