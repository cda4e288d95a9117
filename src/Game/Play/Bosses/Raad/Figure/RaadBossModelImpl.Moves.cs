using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The names of his movements, and what follows each of them.</summary>
public sealed partial class RaadBossModelImpl
{
    private const string Figure = nameof(model) + ".", Body = Figure + nameof(RaadBossExoSkeletonModel.body),
        Head = Figure + nameof(RaadBossExoSkeletonModel.head), LeftHand = Figure + nameof(RaadBossExoSkeletonModel.leftHand),
        RightHand = Figure + nameof(RaadBossExoSkeletonModel.rightHand), DeathEffect = Figure + nameof(RaadBossExoSkeletonModel.deathEffect);

    [MoveOf(Body, Loops = true), MoveOf(Head, Loops = true), MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string ANIM_DEAD = "Dead";
    [MoveOf(Body), MoveOf(Head), MoveOf(LeftHand), MoveOf(RightHand)]
    public const string ANIM_SPAWN = "Spawn";
    [MoveOf(Body, Loops = true), MoveOf(Head, Loops = true), MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string ANIM_IDLE = "Idle";
    [MoveOf(Body), MoveOf(Head), MoveOf(LeftHand), MoveOf(RightHand)]
    public const string ANIM_DEATH = "Death";
    [MoveOf(Body), MoveOf(Head), MoveOf(LeftHand), MoveOf(RightHand)]
    public const string ANIM_TOTAL_RAGE_START = "Rage_start";
    [MoveOf(Body, Loops = true), MoveOf(Head, Loops = true), MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string ANIM_TOTAL_RAGE_LOOP = "Rage_loop";
    [MoveOf(Body), MoveOf(Head), MoveOf(LeftHand), MoveOf(RightHand)]
    public const string ANIM_TOTAL_RAGE_END = "Rage_end";
    [MoveOf(Body), MoveOf(Head), MoveOf(LeftHand, Tells = [GlowsEvent]), MoveOf(RightHand, Tells = [GlowsEvent])]
    public const string ANIM_FINAL_DEATH_START = "Death_final_start";
    [MoveOf(Head, Loops = true)]
    public const string ANIM_FINAL_DEATH_HEAD_LOOP = "Death_final_loop";
    [MoveOf(Body, Loops = true), MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string ANIM_FINAL_DEATH_BODY_END = "Death_final_end";

    [MoveOf(Body)]
    public const string BODY_ANIM_CHARGE_INTERRUPT = "Charge_Damage";
    [MoveOf(Head)]
    public const string HEAD_ANIM_CHARGE_INTERRUPT = "Charge_Damage";
    [MoveOf(Body, Tells = [RepulsionEvent])]
    public const string BODY_ANIM_REPULSION_SHOOT = "Repulsion_shoot";
    [MoveOf(Body, Tells = [SparkEvent])]
    public const string BODY_ANIM_SPARK_SHOOT = "Spark_shoot";

    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_CHARGE_DAMAGE = "Charge_damage";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_FIRE_CHARGE_START = "Fire_charge_start";
    [MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string HAND_ANIM_FIRE_CHARGE_LOOP = "Fire_charge_loop";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_FIRE_CHARGE_INTERRUPT = "Fire_charge_interrupt";
    [MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string HAND_ANIM_FIRE_SHOOT_LOOP = "Fire_charge_shoot_loop";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_FIRE_SHOOT_END = "Fire_charge_end";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_ROCK_CHARGE_START = "Rock_charge_start";
    [MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string HAND_ANIM_ROCK_CHARGE_LOOP = "Rock_charge_loop";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_ROCK_CHARGE_INTERRUPT = "Rock_charge_interrupt";
    [MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string HAND_ANIM_ROCK_SHOOT_LOOP = "Rock_charge_shoot_loop";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_ROCK_SHOOT_END = "Rock_charge_end";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_QUANTUM_CHARGE_START = "Quantum_charge";
    [MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string HAND_ANIM_QUANTUM_CHARGE_LOOP = "Quantum_charge_loop";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_QUANTUM_CHARGE_INTERRUPT = "Quantum_charge_interrupt";
    [MoveOf(LeftHand, Tells = [QuantumEvent]), MoveOf(RightHand, Tells = [QuantumEvent])]
    public const string HAND_ANIM_QUANTUM_SHOOT_START = "Quantum_shoot_start";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_CHARGES_SPAWN_START = "Charges_spawn";
    [MoveOf(LeftHand, Loops = true), MoveOf(RightHand, Loops = true)]
    public const string HAND_ANIM_CHARGES_SPAWN_LOOP = "Charges_spawn_loop";
    [MoveOf(LeftHand), MoveOf(RightHand)]
    public const string HAND_ANIM_CHARGES_SPAWN_END = "Charges_spawn_endz";

    [MoveOf(DeathEffect)] public const string BossDeathEffect = "Boss_death_effect";

    private const string RepulsionEvent = "repulsion_spawn", SparkEvent = "spark_spawn", QuantumEvent = "quantum_spawn", GlowsEvent = "death_spawn_glows";

    [NameOf("sound")] private const string AppearSound = "RaadBossAppearsSound";
    [NameOf("sound")] private const string HideSound = "RaadBossDamageAndHideSound";
    [NameOf("sound")] private const string PainSound = "RaadBossPainScreamSound";
    [NameOf("sound")] private const string RageSound = "RaadBossTotalRageSound";

    private static void Play(ExoSkeletonAnimator? part, string move)
    {
        if (part != null) part.Play(move, looping: false);
    }

    private static void Loop(ExoSkeletonAnimator part, string move) => part.Play(move, looping: true);

    private void PlayHands(string move)
    {
        Play(model.leftHand, move);
        Play(model.rightHand, move);
    }

    private void PlayAll(string move)
    {
        Play(model.body, move);
        Play(model.head, move);
        PlayHands(move);
    }

    private void LoopHands(string move)
    {
        Loop(model.leftHand, move);
        Loop(model.rightHand, move);
    }

    private void LoopAll(string move)
    {
        Loop(model.body, move);
        Loop(model.head, move);
        LoopHands(move);
    }

    private void OnBodyEvent(string name)
    {
        EngineLog.Log("body event = " + name);
        if (name is RepulsionEvent or SparkEvent) Call(ref fireEventCallback);
    }

    private void OnHandEvent(string name)
    {
        EngineLog.Log("hand event = " + name);
        if (name == QuantumEvent) Call(ref powerFireEventCallback);
        if (name != GlowsEvent || model.deathEffect.Object.ActiveSelf) return;
        model.deathEffect.Object.SetActive(true);
        Play(model.deathEffect, BossDeathEffect);
    }

    private void OnBodyFinished(string move, int index)
    {
        switch (move)
        {
            case ANIM_SPAWN:
                Idle(); // comes first, because the callback can start something
                Call(ref spawnCompletedCallback);
                break;
            case BODY_ANIM_CHARGE_INTERRUPT:
                Idle();
                Call(ref hitCompletedCallback);
                break;
            case BODY_ANIM_REPULSION_SHOOT or BODY_ANIM_SPARK_SHOOT:
                Loop(model.body, ANIM_IDLE);
                Call(ref fireCompletedCallback);
                break;
            case ANIM_DEATH:
                LieDead();
                Call(ref deathCompletedCallback);
                break;
            case ANIM_FINAL_DEATH_START:
                Loop(model.body, ANIM_FINAL_DEATH_BODY_END);
                LoopHands(ANIM_FINAL_DEATH_BODY_END);
                Loop(model.head, ANIM_FINAL_DEATH_HEAD_LOOP);
                break;
        }
    }

    private void OnHandFinished(string move, int index)
    {
        switch (move)
        {
            case HAND_ANIM_FIRE_CHARGE_START: HoldPower(HAND_ANIM_FIRE_CHARGE_LOOP); break;
            case HAND_ANIM_ROCK_CHARGE_START: HoldPower(HAND_ANIM_ROCK_CHARGE_LOOP); break;
            case HAND_ANIM_QUANTUM_CHARGE_START: HoldPower(HAND_ANIM_QUANTUM_CHARGE_LOOP); break;
            case HAND_ANIM_CHARGES_SPAWN_START:
                LoopHands(HAND_ANIM_CHARGES_SPAWN_LOOP);
                loopType = LoopType.SPAWN_CHARGES;
                loopCooldown.Deplete();
                Call(ref powerCastEventCallback);
                break;
            case HAND_ANIM_CHARGES_SPAWN_END:
                LoopHands(ANIM_IDLE);
                Call(ref powerCastCompletedCallback);
                break;
            case HAND_ANIM_FIRE_SHOOT_END or HAND_ANIM_ROCK_SHOOT_END or HAND_ANIM_QUANTUM_SHOOT_START:
                if (activeHand != null) Loop(activeHand, ANIM_IDLE);
                ReportPowerFired();
                break;
            case HAND_ANIM_ROCK_CHARGE_INTERRUPT or HAND_ANIM_FIRE_CHARGE_INTERRUPT or HAND_ANIM_QUANTUM_CHARGE_INTERRUPT:
                activeHand = null;
                break;
            case ANIM_TOTAL_RAGE_START:
                LoopAll(ANIM_TOTAL_RAGE_LOOP);
                ShowRage(true);
                break;
            case ANIM_TOTAL_RAGE_END:
                Idle();
                ReportSpecialOver();
                break;
        }
    }

    private void HoldPower(string move)
    {
        if (activeHand != null) Loop(activeHand, move);
        Call(ref powerCastEventCallback);
        Call(ref powerCastCompletedCallback);
    }
}
