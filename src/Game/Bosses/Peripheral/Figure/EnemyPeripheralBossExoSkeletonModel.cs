using System.Numerics;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The boss of the Peripherals as a cut-out figure. His armour goes in two steps, by the colour of its parts: the same moves go on, and
/// show what lies beneath. Eye, hatch and beam emitter are figures of their own on the same body.
/// </summary>
public sealed class EnemyPeripheralBossExoSkeletonModel : EnemyPeripheralBossModelMock
{
    // What his last move tells, in this order: the lights go out, and he comes down.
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

    /// <summary>What still covers his files without it.</summary>
    [NameOf("sprite")] public string[] coreArmorParts = [];

    public Color transparentColor = new(1, 1, 1, 0);

    // His moves.
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string idleAnimationId = "Idle";
    [MoveOf(nameof(exoSkeletonAnimator))] public string destroyArmorAnimationId = "DestroyArmor";
    [MoveOf(nameof(exoSkeletonAnimator))] public string destroyArmorCoreAnimationId = "DestroyCore";
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string chargingIdleAnimationId = "Charging";
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string beamingAnimationId = "Beaming";
    [MoveOf(nameof(exoSkeletonAnimator))] public string spawnAnimationId = "Spawn";
    [MoveOf(nameof(exoSkeletonAnimator), Tells = [LaserOff, EyeOff, Fall])] public string deathAnimationId = "Death";

    /// <summary>All that hangs in the air, and falls in the end.</summary>
    public SceneObject body = null!;

    /// <summary>Legs and jets: without power they are gone.</summary>
    public SceneObject gear = null!;

    /// <summary>Where the body lies when he has fallen.</summary>
    public Vector3 fallenPosition;

    public float fallDuration = 0.5f;

    private bool playingDeath;
    private Action? tearing; // what is torn off is gone with the next move, even if that comes early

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
        Play(beamingAnimationId);
        eyeModel.Beaming();
    }

    public override void StopBeam()
    {
        Play(idleAnimationId);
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

    /// <summary>He lies on it.</summary>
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
