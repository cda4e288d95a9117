using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>Shows the progress of a stage's timer at a control point that belongs to the army.</summary>
public sealed class ArmyBatteryBehaviour : Component
{
    [NameOf("clip"), EndAwaited] private const string Capture = "ship_battery_capture";

    public SpriteAnimator animationController = null!;
    public CheckpointScript checkpoint = null!;
    public Template? enemyControlDeathExplosionTemplate;

    /// <summary>The delay after the destruction of the structure on the control point.</summary>
    public float deathExplosionDelay = 0.15f;

    private Accumulator? timer;
    private bool pause;

    public void Init(Accumulator timer) => this.timer = timer;

    public void Pause() => pause = true;

    public void Resume() => pause = false;

    public void DoArmyIdleAnimation() => Play("ship_battery_idle");
    public void DoCaptureAnimation() => Play(Capture);
    public void DoCaptureIdleAnimation() => Play("ship_battery_captured_idle");
    public void DoCompleteOneAnimation() => Play("ship_battery_complete_one");
    public void DoCompleteTwoAnimation() => Play("ship_battery_complete_two");
    public void DoCompleteThreeAnimation() => Play("ship_battery_complete_three");
    public void DoFinalAnimation() => Play("ship_battery_complete");

    public void SpawnExplosion(Vector2 offset) =>
        StructureExplosionScript.Spawn(enemyControlDeathExplosionTemplate, Transform.Position + new Vector3(offset, 0), UnitSize.Big);

    protected override void OnStart()
    {
        animationController.Completed.Add(HandleClipCompleted);
        if (checkpoint.currentPlayer == Players.PLAYER_1) DoCaptureAnimation();
        else DoArmyIdleAnimation();
        checkpoint.RaiseControlPointCapturedEvent.Add(HandleCaptured);
        checkpoint.RaiseControlPointDeathEvent.Add(HandleDeath);
    }

    protected override void OnPhysicsStep()
    {
        if (timer == null || pause || checkpoint.currentPlayer != Players.PLAYER_0) return;
        switch (timer.GetAlpha())
        {
            case <= 0.33f: DoCompleteOneAnimation(); break;
            case <= 0.66f: DoCompleteTwoAnimation(); break;
            case <= 0.99f: DoCompleteThreeAnimation(); break;
            default: DoFinalAnimation(); break;
        }
    }

    private void HandleClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == Capture) DoCaptureIdleAnimation();
    }

    private void HandleCaptured(CheckpointScript checkpoint)
    {
        if (checkpoint.currentPlayer == Players.PLAYER_0) DoArmyIdleAnimation();
        else DoCaptureAnimation();
        Resume();
    }

    private void HandleDeath(CheckpointScript checkpoint, string previousPlayer)
    {
        Pause();
        Work.Call(this, deathExplosionDelay, () =>
        {
            SpawnExplosion(default);
            DoArmyIdleAnimation();
        });
    }

    private void Play(string clip) => animationController.Play(SpriteCache.Instance.GetAnimation(clip));
}
