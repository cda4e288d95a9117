using Quellmarch.Bosses;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// A plain hatch that opens and closes, for testing the fight without his figure. It lets no one out, so his staff waits behind it.
/// </summary>
public sealed class EnemyPeripheralBossSpawnerModelMock : EnemyPeripheralBossSpawnerModel
{
    private const string OpenState = "Open", OpeningState = "Opening", CloseState = "Close", ClosingState = "Closing";

    [Plays(OpeningState), Plays(ClosingState)] public StateAnimator animator = null!;

    /// <summary>On the ground below the hatch.</summary>
    public Transform spawnPositionParent = null!;

    /// <summary>At the height above the ground where staff would leave.</summary>
    public Transform spawnPositionChild = null!;

    public override bool IsSpawning() => true;

    public override void Idle()
    {
        if (animator.CurrentState() is not (OpenState or OpeningState)) animator.Play(OpeningState);
    }

    public override void Spawn(Action callback) { }

    public override void Death()
    {
        if (animator.CurrentState() is not (CloseState or ClosingState)) animator.Play(ClosingState);
    }

    public override Vector3 GetSpawnPosition() => new(spawnPositionParent.Position.ToVector2(), spawnPositionChild.LocalPosition.Y);
}
