using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The thirteenth stage: plates in water that bites. What happens there stands in its story; this has what the story calls.</summary>
public sealed class TriggerLogicStage13 : TriggerLogicCampaign
{
    [NameOf("event")] private const string EnergyWaits = "Energy waits", FirstBridge = "First bridge", TwoWays = "Two ways";
    [NameOf("text")] private const string CallSquad = "STAGE_13_CALL_SQUAD", RunWhileItSinks = "STAGE_13_TENTACLES", ChooseWay = "STAGE_13_TWO_WAYS";

    [NameOf("object")] private const string VestralsSwitch = "SwitchReactive";

    private readonly List<PeripheralTentacleMonsterController> tentacles = [];

    /// <summary>Seconds for which each of them stays up.</summary>
    public void SetTentaclesAtackDuration(float duration) => tentacles.ForEach(tentacle => tentacle.SetAttackDuration(duration));

    /// <summary>A soldier is at his switch. Machines take it too.</summary>
    public bool IsVestralStirring() => SceneObject.Find(VestralsSwitch) is var found && found != null
        && found.Get<CapturableScript>() is var place && place != null && place.IsCapturing() && place.GetCapturePlayer() == Players.PLAYER_0;

    /// <summary>His energy doesn't fit into his store, and so his first crystals would earn nothing.</summary>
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
