using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

// If the player does nothing new on a step for too long, machines come. Only one clock runs at a time: that of the last step that was opened.
public partial class TriggerLogicStage10
{
    [NameOf("event")]
    private const string OutOfBase = "AreaTriggerInit", AtFirstConsole = "AreaTriggerCaptureSwitchZero", FirstStepForgotten = "TimeTriggerAreaInitDelay",
        BridgeZero = "PeripheralBridgeZeroSwitchableTrigger", BridgeOne = "PeripheralBridgeOneSwitchableTrigger",
        BridgeTwo = "PeripheralBridgeTwoSwitchableTrigger", BridgeFinal = "PeripheralBridgeFinalSwitchableTrigger";

    [NameOf("event")]
    private const string ToCrystals = "ZeroOculusAreaTrigger", CrystalsHit = "Checkpoint1DamageTrigger", ZeroHit = "SpawnerZeroDamageTrigger",
        ZeroFallen = "SpawnerZeroDestroyedTrigger", ZeroBack = "SpawnerZeroRespawnedTrigger", AtFirstPress = "AreaTriggerCaptureSwitchOne";

    [NameOf("event")]
    private const string RightHit = "SpawnerOneRightDamageTrigger", RightFallen = "SpawnerOneRightDestroyedTrigger",
        RightBack = "SpawnerOneRightRespawnedTrigger", LeftHit = "SpawnerOneLeftDamageTrigger", LeftFallen = "SpawnerOneLeftDestroyedTrigger",
        LeftBack = "SpawnerOneLeftRespawnedTrigger", AtSecondPress = "AreaTriggerCaptureSwitchTwo", WestHit = "Checkpoint3DamageTrigger",
        WestTaken = "Checkpoint3CapturedTrigger";

    [NameOf("event")]
    private const string AtFire = "AreaTriggerEnterFireZone", BehindFire = "AreaTriggerCaptureSwitchThree", LastHit = "CheckpointTriggerDamageFinal",
        FinalLeftHit = "SpawnerFinalLeftDamageTrigger", FinalLeftFallen = "SpawnerFinalLeftDestroyedTrigger",
        FinalLeftBack = "SpawnerFinalLeftRespawnedTrigger", FinalRightHit = "SpawnerFinalRightDamageTrigger",
        FinalRightFallen = "SpawnerFinalRightDestroyedTrigger", FinalRightBack = "SpawnerFinalRightRespawnedTrigger";

    [NameOf("text")] private const string KeepMoving = "STAGE_10_KEEP_MOVING", OpenBridge = "STAGE_10_OPEN_BRIDGE";
    [NameOf("sound")] private const string Alarm = "MachineAlarmSound";

    private const float WarnedBefore = 15; // seconds

    /// <summary>The warnings of the last step, where most machines come.</summary>
    private static readonly float[] lastWarnings = [120, 200];

    /// <summary>Only reminds the player.</summary>
    public TimeTrigger? TimeTriggerAreatDelayInit;

    public TimeTrigger TimeTriggerDelayZero = null!, TimeTriggerDelayOne = null!, TimeTriggerDelayTwo = null!, TimeTriggerDelayFinal = null!;

    private StepClock zero = null!, one = null!, two = null!, final = null!;
    private StepClock? running;

    [TriggerEventHandler(OutOfBase), TriggerEventHandler(AtFirstConsole)]
    public void OnStepInit(TriggerEvent happened)
    {
        if (TimeTriggerAreatDelayInit != null) TimeTriggerAreatDelayInit.cooldown.Reset();
    }

    [TriggerEventHandler(FirstStepForgotten)]
    public void OnStepInitForgotten(TriggerEvent late) => StageHint.Show(this, OpenBridge);

    [TriggerEventHandler(BridgeZero)]
    public void OnBridgeZero(TriggerEvent opened)
    {
        if (TimeTriggerAreatDelayInit != null) TimeTriggerAreatDelayInit.triggerEvent!.DisableTrigger();
        Run(zero);
        isWayDown = true;
        if (isMarchWaiting) WarnOfMarchToBase();
    }

    [TriggerEventHandler(BridgeOne)]
    public void OnBridgeOne(TriggerEvent opened) => Run(one);

    [TriggerEventHandler(BridgeTwo)]
    public void OnBridgeTwo(TriggerEvent opened)
    {
        Run(two);
        WarnOfMarchToBase();
    }

    [TriggerEventHandler(BridgeFinal)]
    public void OnBridgeFinal(TriggerEvent opened) => Run(final);

    [TriggerEventHandler(ToCrystals), TriggerEventHandler(CrystalsHit), TriggerEventHandler(ZeroHit)]
    [TriggerEventHandler(ZeroFallen), TriggerEventHandler(ZeroBack)]
    public void OnStepZero(TriggerEvent happened) => zero.Restart();

    [TriggerEventHandler(AtFirstPress)]
    public void OnFirstPress(TriggerEvent reached)
    {
        zero.Restart();
        WarnOfMarchToBase();
    }

    [TriggerEventHandler(RightHit), TriggerEventHandler(RightFallen), TriggerEventHandler(RightBack)]
    [TriggerEventHandler(LeftHit), TriggerEventHandler(LeftFallen), TriggerEventHandler(LeftBack)]
    [TriggerEventHandler(AtSecondPress), TriggerEventHandler(WestHit), TriggerEventHandler(WestTaken)]
    public void OnStepOne(TriggerEvent happened) => one.Restart();

    [TriggerEventHandler(AtFire), TriggerEventHandler(BehindFire)]
    public void OnStepTwo(TriggerEvent happened) => two.Restart();

    [TriggerEventHandler(LastHit), TriggerEventHandler(FinalLeftHit), TriggerEventHandler(FinalLeftFallen), TriggerEventHandler(FinalLeftBack)]
    [TriggerEventHandler(FinalRightHit), TriggerEventHandler(FinalRightFallen), TriggerEventHandler(FinalRightBack)]
    public void OnStepFinal(TriggerEvent happened) => final.Restart();

    private void CreateClocks()
    {
        (zero, one, two) = (Create(TimeTriggerDelayZero), Create(TimeTriggerDelayOne), Create(TimeTriggerDelayTwo));
        final = new StepClock(TimeTriggerDelayFinal, lastWarnings);
        foreach (var clock in (ReadOnlySpan<StepClock>)[zero, one, two, final]) clock.End();

        static StepClock Create(TimeTrigger clock) => new(clock, clock.cooldown.total - WarnedBefore);
    }

    private void Run(StepClock next)
    {
        running?.End();
        running = next;
        next.Begin();
    }

    private void Warn()
    {
        if (running?.IsWarningDue() != true) return;
        new AudioHandlerSoundGroup(Alarm).Play();
        StageHint.Show(this, KeepMoving);
    }
}
