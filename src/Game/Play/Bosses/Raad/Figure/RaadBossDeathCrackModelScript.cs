using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The remains of a portal or of the boss himself on the ground. Hidden until then.</summary>
public sealed class RaadBossDeathCrackModelScript : Component
{
    [MoveOf(nameof(model))] public const string PortalSpawnMove = "Portal_dead_pit_spawn";
    [MoveOf(nameof(model), Loops = true)] public const string PortalLoopMove = "Portal_dead_pit_loop";
    [MoveOf(nameof(model))] public const string BossSpawnMove = "Boss_dead_pit_spawn";
    [MoveOf(nameof(model), Loops = true)] public const string BossLoopMove = "Boss_dead_pit_loop";

    private const float PortalDelay = 0.1f;

    public ExoSkeletonAnimator model = null!;

    private int delayed;

    public void PlayPortalDead()
    {
        Show();
        model.Play(PortalLoopMove, looping: true);
        delayed = Work.Call(this, PortalDelay, () => model.Play(PortalSpawnMove, looping: false));
    }

    public void PlayBossDead()
    {
        Show();
        model.Play(BossSpawnMove, looping: false);
    }

    protected override void OnCreate() => model.animationFinishedEvent.Add(OnFinished);

    protected override void OnDestroy() => model.animationFinishedEvent.Remove(OnFinished);

    private void Show()
    {
        Work.Cancel(delayed);
        model.Object.SetActive(true);
    }

    private void OnFinished(string move, int index)
    {
        if (move == PortalSpawnMove) model.Play(PortalLoopMove, looping: true);
        if (move == BossSpawnMove) model.Play(BossLoopMove, looping: true);
    }
}
