using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The boss of the Peripherals as a jointed figure. His armor comes off in two steps, by changing the color of its parts. The same
/// movements continue, and show what is underneath. The eye, the hatch and the beam emitter are separate figures on the same body.
/// </summary>
public sealed class EnemyPeripheralBossExoSkeletonModel : EnemyPeripheralBossModelMock
{
    // Events of his last movement, in this order: the lights go out, and he comes down.
    private const string LaserOff = "LaserOff", EyeOff = "EyeOff", Fall = "Fall";

    public ExoSkeletonAnimator exoSkeletonAnimator = null!;
    public ExoSkeletonData exoskeletonData = null!;

    /// <summary>The hatch.</summary>
    public SceneObject spawnerModel = null!;

    /// <summary>The beam emitter.</summary>
    public Renderer laserRenderer = null!;

    public Renderer eyeRenderer = null!;

    /// <summary>The shell.</summary>
    [NameOf("sprite")] public string[] firstTransitionParts = [];

    /// <summary>The parts that still cover his files after the shell is gone.</summary>
    [NameOf("sprite")] public string[] coreArmorParts = [];

    public Color transparentColor = new(1, 1, 1, 0);

    // The names of his movements.
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string idleAnimationId = "Idle";
    [MoveOf(nameof(exoSkeletonAnimator))] public string destroyArmorAnimationId = "DestroyArmor";
    [MoveOf(nameof(exoSkeletonAnimator))] public string destroyArmorCoreAnimationId = "DestroyCore";
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string chargingIdleAnimationId = "Charging";
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string beamingAnimationId = "Beaming";
    [MoveOf(nameof(exoSkeletonAnimator))] public string spawnAnimationId = "Spawn";
    [MoveOf(nameof(exoSkeletonAnimator), Tells = [LaserOff, EyeOff, Fall])] public string deathAnimationId = "Death";

    /// <summary>Everything that hovers in the air and falls at the end.</summary>
    public SceneObject body = null!;

    /// <summary>His legs and jets. They disappear when the power is gone.</summary>
    public SceneObject gear = null!;

    /// <summary>Where the body is after its fall.</summary>
    public Vector3 fallenPosition;

    public float fallDuration = 0.5f;

    private bool playingDeath;
    private Action? tearing; // removes the parts that are torn off; also called if the next movement comes early

    /// <summary>Only then the beam emitter is visible.</summary>
    private bool HasLostCore => laserRenderer.Visible;

    public override void DestroyArmor()
    {
        Play(destroyArmorAnimationId);
        tearing = LoseShell;
        eyeModel.DestroyArmor();
    }

    public override void DestroyCore()
    {
        Play(destroyArmorCoreAnimationId);
        tearing = LoseCore;
        eyeModel.DestroyCoreArmor();
    }

    public override void Land()
    {
        Play(chargingIdleAnimationId);
        base.Land();
    }

    public override void OnTakeOffCompleted()
    {
        if (playingDeath) return;
        base.OnTakeOffCompleted();
        Play(idleAnimationId);
    }

    public override void StartBeam()
    {
        if (HasLostCore) Play(beamingAnimationId); // it shows him without his armor
        eyeModel.Beaming();
    }

    public override void StopBeam()
    {
        if (HasLostCore) Play(idleAnimationId);
        eyeModel.IdleCrazy();
    }

    public override void Spawn() => Play(spawnAnimationId);

    public override void Death()
    {
        animator.Stop();
        playingDeath = true;
        Play(deathAnimationId);
        eyeModel.Death();
    }

    public override bool IsDying() => exoSkeletonAnimator.IsPlaying && exoSkeletonAnimator.AnimationName == deathAnimationId;

    protected override void OnCreate()
    {
        exoSkeletonAnimator.animationEvent.Add(OnAnimationEvent);
        exoSkeletonAnimator.animationFinishedEvent.Add(OnAnimationFinished);
        laserRenderer.Visible = false;
    }

    private void OnAnimationEvent(string text)
    {
        if (text == LaserOff) laserRenderer.Visible = false;
        else if (text == EyeOff) eyeRenderer.Visible = false;
        else if (text == Fall)
        {
            gear.SetActive(false);
            Tween.MoveLocal(body, fallenPosition, fallDuration).Ease(Easing.QuadIn).OnComplete(LoseShadow);
        }
    }

    private void OnAnimationFinished(string move, int index)
    {
        if (move == destroyArmorAnimationId || move == destroyArmorCoreAnimationId || move == spawnAnimationId) Play(idleAnimationId);
    }

    private void Play(string move)
    {
        exoSkeletonAnimator.Play(move);
        tearing?.Invoke();
        tearing = null;
    }

    /// <summary>He is lying on it.</summary>
    private void LoseShadow()
    {
        Get<ShadowOwnerBehaviour>()?.Enabled = false;
    }

    private void LoseShell() => Uncover(firstTransitionParts);

    private void LoseCore()
    {
        Uncover(coreArmorParts);
        spawnerModel.SetActive(false);
        laserRenderer.Visible = true;
    }

    private void Uncover(string[] parts)
    {
        foreach (var name in parts) exoskeletonData.FindPart(name)!.color = transparentColor.ToBytes();
    }
}
