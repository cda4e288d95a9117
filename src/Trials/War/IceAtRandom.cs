using Quellmarch.Battlefield;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>
/// Sends snowballs and breaks ice without waiting for anything, and removes snowballs in the middle of a leap. When it is switched off, it
/// removes all of them.
/// </summary>
internal sealed class IceAtRandom : Component
{
    private readonly List<BorealisSnowballController> slopes = [];
    private readonly List<BorealisSnowball> balls = [];
    private readonly List<BorealisIceBlockController> blocks = [];
    private readonly Accumulator pause = new() { total = 1.7f };

    protected override void OnPhysicsStep()
    {
        if (!pause.IsDue(Time.Delta)) return;
        Collect();
        switch (Rng.Range(0, 4))
        {
            case 0 when balls.Count > 0: PoolManager.ReturnToPoolOrDestroy(balls[Rng.Range(0, balls.Count)].Object); break;
            case 1 when blocks.Count > 0: blocks[Rng.Range(0, blocks.Count)].Get<HealthBehaviour>()!.Kill(); break;
            default:
                if (slopes.Count > 0) slopes[Rng.Range(0, slopes.Count)].SendSnowball();
                break;
        }
    }

    protected override void OnDisable()
    {
        Collect();
        foreach (var ball in balls) PoolManager.ReturnToPoolOrDestroy(ball.Object);
    }

    private void Collect()
    {
        slopes.Clear();
        SceneObject.FindAll(slopes);
        balls.Clear();
        SceneObject.FindAll(balls);
        blocks.Clear();
        SceneObject.FindAll(blocks);
    }
}
