using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The hatch as a jointed figure. An event in its movement says when it is open.</summary>
public sealed class EnemyPeripheralBossExoSkeletonSpawnerModel : EnemyPeripheralBossSpawnerModel
{
    private const string SpawnAction = "SpawnAction";

    public ExoSkeletonAnimator exoSkeletonAnimator = null!;

    /// <summary>Its first child is where staff leave the hatch, with the height as local z.</summary>
    public SceneObject spawnPositionReferenceObject = null!;

    // The names of its movements.
    [MoveOf(nameof(exoSkeletonAnimator))] public string idleAnimationId = "Idle";
    [MoveOf(nameof(exoSkeletonAnimator), Tells = [SpawnAction])] public string spawnAnimationId = "Spawn";
    [MoveOf(nameof(exoSkeletonAnimator))] public string deathAnimationId = "Death";

    public string eventName = SpawnAction;

    private PositionsReferenceGameObjectImpl spawnPositionReference = null!;
    private Action? spawnCallback;
    private bool spawning;

    public override bool IsSpawning() => spawning;

    public override void Idle() => exoSkeletonAnimator.Play(idleAnimationId);

    public override void Spawn(Action callback)
    {
        spawning = true;
        spawnCallback = callback;
        exoSkeletonAnimator.Play(spawnAnimationId);
    }

    public override void Death()
    {
        spawning = false;
        spawnCallback = null;
        exoSkeletonAnimator.Play(deathAnimationId);
    }

    public override Vector3 GetSpawnPosition() => spawnPositionReference.GetPosition(0);

    protected override void OnCreate()
    {
        spawnPositionReference = new PositionsReferenceGameObjectImpl(spawnPositionReferenceObject, considerHeight: true);
        exoSkeletonAnimator.animationEvent.Add(OnAnimationEvent);
        exoSkeletonAnimator.animationFinishedEvent.Add(OnAnimationFinished);
    }

    private void OnAnimationEvent(string text)
    {
        if (text != eventName) return;
        spawning = false;
        spawnCallback?.Invoke();
    }

    private void OnAnimationFinished(string move, int index)
    {
        if (move != spawnAnimationId) return;
        spawnCallback = null;
        Idle();
    }
}
