using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The eye as a jointed figure. When nothing happens, it looks around in a random way.</summary>
public sealed class EnemyPeripheralBossEyeExoSkeletonModel : EnemyPeripheralBossEyeModel
{
    public ExoSkeletonAnimator exoSkeletonAnimator = null!;

    // The names of its movements.
    [MoveOf(nameof(exoSkeletonAnimator))] public string[] idleAnimationIds = [];
    [MoveOf(nameof(exoSkeletonAnimator))] public string[] tauntsAnimationIds = [];
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string idleCrazyAnimationId = "IdleCrazy";
    [MoveOf(nameof(exoSkeletonAnimator), Loops = true)] public string idleBeamingAnimationId = "Beaming";
    [MoveOf(nameof(exoSkeletonAnimator))] public string destroyArmorAnimationId = "DestroyArmor";
    [MoveOf(nameof(exoSkeletonAnimator))] public string destroyCoreArmorAnimationId = "DestroyCore";
    [MoveOf(nameof(exoSkeletonAnimator))] public string deathAnimationId = "Death";

    /// <summary>One sound for each taunt. The last one is used for any further taunts.</summary>
    public CachedSound[] tauntSounds = [];

    public CachedSound rollEyeSound = new();

    private string currentIdleAnimationId = "", currentTauntAnimationId = "";
    private bool randomTaunt;

    public override void Idle() => exoSkeletonAnimator.Play(currentIdleAnimationId = idleAnimationIds[Rng.Range(0, idleAnimationIds.Length)]);

    public override void TauntRandomLoop()
    {
        randomTaunt = true;
        PlayTaunt();
    }

    public override void Taunt()
    {
        randomTaunt = false;
        PlayTaunt();
    }

    public override void IdleCrazy()
    {
        exoSkeletonAnimator.Play(idleCrazyAnimationId);
        rollEyeSound.Play(Transform);
    }

    public override void Beaming() => exoSkeletonAnimator.Play(idleBeamingAnimationId);

    public override void DestroyArmor() => exoSkeletonAnimator.Play(destroyArmorAnimationId);

    public override void DestroyCoreArmor() => exoSkeletonAnimator.Play(destroyCoreArmorAnimationId);

    public override void Death() => exoSkeletonAnimator.Play(deathAnimationId);

    public override bool IsDestroyingArmor() => IsPlaying(destroyArmorAnimationId);

    public override bool IsDestroyingCoreArmor() => IsPlaying(destroyCoreArmorAnimationId);

    protected override void OnCreate() => exoSkeletonAnimator.animationFinishedEvent.Add(OnAnimationFinished);

    private void OnAnimationFinished(string move, int index)
    {
        if (move == currentIdleAnimationId || move == currentTauntAnimationId && !randomTaunt) Idle();
        else if (move == currentTauntAnimationId) PlayTaunt();
    }

    private void PlayTaunt()
    {
        var taunt = Rng.Range(0, tauntsAnimationIds.Length);
        exoSkeletonAnimator.Play(currentTauntAnimationId = tauntsAnimationIds[taunt]);
        if (tauntSounds.Length > 0) tauntSounds[Math.Min(taunt, tauntSounds.Length - 1)].Play(Transform);
    }

    private bool IsPlaying(string move) => exoSkeletonAnimator.IsPlaying && exoSkeletonAnimator.AnimationName == move;
}
