using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// The thirteenth stage: platforms in water that bites. The story says what happens there, and this class has the operations that it calls.
/// </summary>
public sealed class TriggerLogicStage13 : TriggerLogicCampaign
{
    [NameOf("event")] private const string EnergyWaits = "Energy waits", FirstBridge = "First bridge", TwoWays = "Two ways";
    [NameOf("text")] private const string CallSquad = "STAGE_13_CALL_SQUAD", RunWhileItSinks = "STAGE_13_TENTACLES", ChooseWay = "STAGE_13_TWO_WAYS";

    [NameOf("object")] private const string VestralsSwitch = "SwitchReactive";

    private readonly List<PeripheralTentacleMonsterController> tentacles = [];

    /// <summary>How many seconds each tentacle stays up.</summary>
    public void SetTentaclesAtackDuration(float duration) => tentacles.ForEach(tentacle => tentacle.SetAttackDuration(duration));

    /// <summary>True while a soldier or a machine is at his switch.</summary>
    public bool IsVestralStirring() => SceneObject.Find(VestralsSwitch) is { } found
        && found.Get<CapturableScript>() is { } place && place.IsCapturing() && place.GetCapturePlayer() == Players.PLAYER_0;

    /// <summary>The player's energy is full, so the first crystals would bring nothing. A hint suggests deploying a squad.</summary>
    [TriggerEventHandler(EnergyWaits)]
    public void OnEnergyWaits(TriggerEvent waits)
    {
        if (player != null && player.currentCommandPoints > 0) StageHint.Show(this, CallSquad);
    }

    [TriggerEventHandler(FirstBridge)]
    public void OnFirstBridge(TriggerEvent grows) => StageHint.Show(this, RunWhileItSinks);

    [TriggerEventHandler(TwoWays)]
    public void OnTwoWays(TriggerEvent beaten) => StageHint.Show(this, ChooseWay);

    protected override void Init()
    {
        base.Init();
        SceneObject.FindAll(tentacles);
    }
}
