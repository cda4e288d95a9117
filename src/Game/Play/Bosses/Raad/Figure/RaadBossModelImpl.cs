using Quellmarch.Controls;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// Shows the boss of the Raad as a figure in four parts, which move separately or together. Callbacks are called when a movement ends or
/// raises its event. He starts below the ground, where most calls are ignored.
/// </summary>
public sealed partial class RaadBossModelImpl : RaadBossModel
{
    private const float RockRest = 0.5f, FireRest = 0.3f; // seconds for the last shots

    public RaadBossExoSkeletonModel model = null!;
    public ShakeCameraParameters shakeParameters = new() { time = 1.2f, magnitude = 4 };
    public float shadowFadeInTime = 0.3f;
    public float shadowFadeOutTime = 0.2f;

    private readonly Accumulator loopCooldown = new();
    private readonly AudioHandlerSoundGroup soundBossAppear = new(AppearSound), soundBossDamageAndHide = new(HideSound), soundBossDamage = new(PainSound),
        soundBossTotalRage = new(RageSound);

    private ExoSkeletonAnimator? activeHand;
    private RaadBossPowerType activePowerType;
    private LoopType loopType;
    private bool dead = true;
    private float delayAfterAttack = 1;
    private int shadowFade, powerFireDelay, specialDelay;

    // Each callback is cleared before it is called, because it can set the next one.
    private Action? spawnCompletedCallback, hitCompletedCallback, deathCompletedCallback, fireEventCallback, fireCompletedCallback, specialCompletedCallback,
        powerCastEventCallback, powerCastCompletedCallback, powerFireEventCallback, powerFireCompletedCallback;

    private enum LoopType { NONE = 0, SPAWN_CHARGES = 1, SHOOT_FIRES = 2, SHOOT_ROCKS = 3 }

    public override void Configure(float delayAfterAttack) => this.delayAfterAttack = delayAfterAttack;

    public override void Spawn(Action spawnCompleted)
    {
        PlayAll(ANIM_SPAWN);
        spawnCompletedCallback = spawnCompleted;
        (dead, loopType, activeHand) = (false, LoopType.NONE, null);
        soundBossAppear.Play(Transform);
        FadeShadow(1, shadowFadeInTime);
    }

    public override void Respawn(Action respawnCompleted)
    {
        Spawn(respawnCompleted);
        shakeParameters.Shake(Transform.Position);
    }

    public override void Idle()
    {
        if (dead) return;
        LoopAll(ANIM_IDLE);
        (activeHand, loopType) = (null, LoopType.NONE);
    }

    public override void Hit(Action hitCompleted)
    {
        if (dead) return;
        Flinch(hitCompleted);
        soundBossDamage.Play(Transform);
    }

    /// <summary>Shows the last hit first, and then his death.</summary>
    public override void Death(Action? deathCompleted)
    {
        if (dead) return;
        deathCompletedCallback = deathCompleted;
        dead = true;
        ShowRage(false);
        Flinch(Sink);
        soundBossDamageAndHide.Play(Transform);
    }

    public override void CastPower(Action castEvent, Action castCompleted, RaadBossPowerType type, RaadBossPowerPosition position, float loopDuration)
    {
        if (dead) return;
        (loopType, activePowerType, activeHand) = (LoopType.NONE, type, HandAt(position));
        (powerCastEventCallback, powerCastCompletedCallback) = (castEvent, castCompleted);
        switch (type)
        {
            case RaadBossPowerType.ROCK: Play(activeHand, HAND_ANIM_ROCK_CHARGE_START); break;
            case RaadBossPowerType.FIRE: Play(activeHand, HAND_ANIM_FIRE_CHARGE_START); break;
            case RaadBossPowerType.QUANTUM: Play(activeHand, HAND_ANIM_QUANTUM_CHARGE_START); break;
            case RaadBossPowerType.LASERS or RaadBossPowerType.QUANTUMDYNAMIC:
                PlayHands(HAND_ANIM_CHARGES_SPAWN_START);
                loopCooldown.total = loopDuration;
                break;
        }
    }

    public override void FirePower(Action fireEvent, Action fireCompleted, RaadBossPowerType type, RaadBossPowerPosition position, float loopDuration)
    {
        if (dead) return;
        loopType = LoopType.NONE;
        Work.Cancel(powerFireDelay);
        (powerFireEventCallback, powerFireCompletedCallback) = (fireEvent, fireCompleted);
        if (activeHand == null) activeHand = HandAt(position); // a hit made him drop what he was holding, but some of his charges are full
        switch (type)
        {
            case RaadBossPowerType.ROCK: Shoot(HAND_ANIM_ROCK_SHOOT_LOOP, LoopType.SHOOT_ROCKS, loopDuration + RockRest); break;
            case RaadBossPowerType.FIRE: Shoot(HAND_ANIM_FIRE_SHOOT_LOOP, LoopType.SHOOT_FIRES, loopDuration + FireRest); break;
            case RaadBossPowerType.QUANTUM: Play(activeHand, HAND_ANIM_QUANTUM_SHOOT_START); break;
            case RaadBossPowerType.LASERS or RaadBossPowerType.QUANTUMDYNAMIC:
                Call(ref powerFireEventCallback);
                ReportPowerFired();
                break;
        }
    }

    public override void FireRepulsion(Action fireEvent, Action fireCompleted)
    {
        if (!dead) FireFromBody(BODY_ANIM_REPULSION_SHOOT, fireEvent, fireCompleted);
    }

    public override void FireSpark(Action fireEvent, Action fireCompleted) => FireFromBody(BODY_ANIM_SPARK_SHOOT, fireEvent, fireCompleted);

    public override void StartTotalRage()
    {
        if (dead) return;
        loopType = LoopType.NONE;
        PlayAll(ANIM_TOTAL_RAGE_START);
        soundBossTotalRage.Play(Transform);
    }

    public override void StopTotalRage(Action? specialCompleted)
    {
        if (dead) return;
        PlayAll(ANIM_TOTAL_RAGE_END);
        ShowRage(false);
        specialCompletedCallback = specialCompleted;
    }

    public override void OnTotalRageStopped()
    {
        ShowRage(false);
        if (model.body.AnimationName is ANIM_TOTAL_RAGE_START or ANIM_TOTAL_RAGE_LOOP) Idle(); // the animation was interrupted
    }

    public override void PlayFinalDeath() => PlayAll(ANIM_FINAL_DEATH_START);

    protected override void OnCreate()
    {
        model.body.animationEvent.Add(OnBodyEvent);
        model.body.animationFinishedEvent.Add(OnBodyFinished);
        foreach (var hand in (ReadOnlySpan<ExoSkeletonAnimator>)[model.leftHand, model.rightHand])
        {
            hand.animationEvent.Add(OnHandEvent);
            hand.animationFinishedEvent.Add(OnHandFinished);
        }
        ShowRage(false);
    }

    protected override void OnAssembled() => LieDead();

    protected override void OnDestroy()
    {
        model.body.animationEvent.Remove(OnBodyEvent);
        model.body.animationFinishedEvent.Remove(OnBodyFinished);
        foreach (var hand in (ReadOnlySpan<ExoSkeletonAnimator>)[model.leftHand, model.rightHand])
        {
            hand.animationEvent.Remove(OnHandEvent);
            hand.animationFinishedEvent.Remove(OnHandFinished);
        }
    }

    protected override void OnLateFrame()
    {
        if (loopType == LoopType.NONE) return;
        loopCooldown.Increase(Time.Delta);
        if (!loopCooldown.IsFull()) return;
        switch (loopType)
        {
            case LoopType.SHOOT_ROCKS: Play(activeHand, HAND_ANIM_ROCK_SHOOT_END); break;
            case LoopType.SHOOT_FIRES: Play(activeHand, HAND_ANIM_FIRE_SHOOT_END); break;
            case LoopType.SPAWN_CHARGES: PlayHands(HAND_ANIM_CHARGES_SPAWN_END); break;
        }
        loopType = LoopType.NONE;
    }

    private static void Call(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    private ExoSkeletonAnimator HandAt(RaadBossPowerPosition position) => position == RaadBossPowerPosition.LEFT ? model.leftHand : model.rightHand;

    private void Shoot(string move, LoopType type, float seconds)
    {
        Loop(activeHand!, move);
        loopType = type;
        loopCooldown.total = seconds;
        loopCooldown.Deplete();
        Call(ref powerFireEventCallback);
    }

    private void FireFromBody(string move, Action fireEvent, Action fireCompleted)
    {
        (fireEventCallback, fireCompletedCallback) = (fireEvent, fireCompleted);
        Play(model.body, move);
    }

    /// <summary>The hand that is calling a power drops it.</summary>
    private void Flinch(Action completed)
    {
        loopType = LoopType.NONE;
        hitCompletedCallback = completed;
        var interrupted = activeHand == null ? HAND_ANIM_CHARGE_DAMAGE : activePowerType switch
        {
            RaadBossPowerType.ROCK => HAND_ANIM_ROCK_CHARGE_INTERRUPT,
            RaadBossPowerType.FIRE => HAND_ANIM_FIRE_CHARGE_INTERRUPT,
            RaadBossPowerType.QUANTUM => HAND_ANIM_QUANTUM_CHARGE_INTERRUPT,
            _ => dead || activeHand.AnimationName == ANIM_IDLE ? HAND_ANIM_CHARGE_DAMAGE : "" // a movement of both hands continues, unless he dies
        };
        foreach (var hand in (ReadOnlySpan<ExoSkeletonAnimator>)[model.leftHand, model.rightHand])
        {
            var move = hand == activeHand ? interrupted : HAND_ANIM_CHARGE_DAMAGE;
            if (move.Length > 0) Play(hand, move);
        }
        Play(model.head, HEAD_ANIM_CHARGE_INTERRUPT);
        Play(model.body, BODY_ANIM_CHARGE_INTERRUPT);
    }

    private void Sink()
    {
        PlayAll(ANIM_DEATH);
        FadeShadow(0, shadowFadeOutTime);
    }

    private void LieDead()
    {
        LoopAll(ANIM_DEAD);
        FadeShadow(0, 0);
    }

    private void FadeShadow(float alpha, float seconds)
    {
        Work.Cancel(shadowFade);
        if (seconds <= 0) model.shadow.Alpha = alpha;
        else shadowFade = Tween.Alpha(model.shadow.Object, alpha, seconds);
    }

    private void ShowRage(bool shown) => model.rageEffect.Object.SetActive(shown);

    private void ReportPowerFired()
    {
        Work.Cancel(powerFireDelay);
        powerFireDelay = Work.Call(this, delayAfterAttack, static view => Call(ref view.powerFireCompletedCallback), this);
    }

    private void ReportSpecialOver()
    {
        Work.Cancel(specialDelay);
        specialDelay = Work.Call(this, delayAfterAttack, static view => Call(ref view.specialCompletedCallback), this);
    }
}
