using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// The thirteenth stage: platforms in water that bites. The story says what happens there, and this class has the operations that it calls.
/// </summary>
public sealed class TriggerLogicStage13 : TriggerLogicCampaign
{
    [NameOf("event")] private const string EnergyWaits = "Energy waits", FirstBridge = "First bridge", TwoWays = "Two ways";
    [NameOf("text")] private const string CallSquad = "STAGE_13_CALL_SQUAD", RunWhileItSinks = "STAGE_13_TENTACLES", ChooseWay = "STAGE_13_TWO_WAYS";
    [NameOf("text")] private const string OtherShore = "STAGE_13_SUPPRESSORS", EmptyRing = "STAGE_13_EMPTY_RING";

    [NameOf("wave")] private const string Stirs = "Vestral stirs", NorthernSuppressor = "Suppressors in the north";

    [NameOf("object")] private const string VestralsSwitch = "SwitchReactive";

    private readonly List<PeripheralTentacleMonsterController> tentacles = [];
    private CapturableScript? vestralsSwitch;
    private float stirred; // seconds of his 105
    private bool toldToStay;

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat2Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat2Peripherals");

    /// <summary>How many seconds each tentacle stays up.</summary>
    public void SetTentaclesAtackDuration(float duration) => tentacles.ForEach(tentacle => tentacle.SetAttackDuration(duration));

    /// <summary>True while a soldier or a machine is at his switch.</summary>
    public bool IsVestralStirring() => vestralsSwitch is { Exists: true } place && place.IsCapturing() && place.GetCapturePlayer() == Players.PLAYER_0;

    /// <summary>True unless more of those who answered Vestral's first move are still to come. Scouts leave by the same doors.</summary>
    public bool HasNobodyToCome() => Get<StageWaves>()!.GetAttack(Stirs) is not { IsSpawning: true };

    /// <summary>It is out of reach for everybody who stays with Vestral.</summary>
    public void TellOfSuppressor() =>
        StageHint.Show(this, OtherShore, () => Get<StageWaves>()!.GetAttack(NorthernSuppressor) is { } attack && attack.IsAlive());

    /// <summary>The player's energy is full, so the first crystals would bring nothing. A hint suggests deploying a squad.</summary>
    [TriggerEventHandler(EnergyWaits)]
    public void OnEnergyWaits(TriggerEvent waits) =>
        StageHint.Show(this, CallSquad, () => player is { Exists: true, currentCommandPoints: > 0 } && player.energy!.IsFull());

    [TriggerEventHandler(FirstBridge)]
    public void OnFirstBridge(TriggerEvent grows) => StageHint.Show(this, RunWhileItSinks);

    [TriggerEventHandler(TwoWays)]
    public void OnTwoWays(TriggerEvent beaten) => StageHint.Show(this, ChooseWay);

    protected override void Init()
    {
        base.Init();
        SceneObject.FindAll(tentacles);
        vestralsSwitch = SceneObject.Find(VestralsSwitch)?.Get<CapturableScript>();
    }

    /// <summary>The list of goals counts the seconds that he still needs, because soldiers stand on the ring that shows them.</summary>
    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        var goal = primaryMission.GetObjective(primaryMission.GetObjectiveCount() - 1);
        if (!goal.IsDone && IsVestralStirring()) goal.UpdateProgress((int)vestralsSwitch!.captureCooldown.current, (int)vestralsSwitch.captureCooldown.total);
        else goal.UpdateProgress(0, 0);
        TellToStay();
    }

    /// <summary>The first time that he falls asleep again: five seconds are lost in each, which would look like a mistake.</summary>
    private void TellToStay()
    {
        var before = stirred;
        stirred = IsVestralStirring() ? vestralsSwitch!.captureCooldown.current : 0;
        if (toldToStay || stirred == 0 || stirred >= before) return;
        toldToStay = true;
        StageHint.Show(this, EmptyRing);
    }
}
