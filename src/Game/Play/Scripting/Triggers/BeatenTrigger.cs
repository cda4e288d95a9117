using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>
/// Raises its event when none of the units that another event has sent are left or still to come, and again if more are sent later. Other
/// units that leave the same spawners in the meantime are included.
/// </summary>
public sealed class BeatenTrigger : Trigger
{
    /// <summary>The name of the event in the story's "waves".</summary>
    [NameOf("wave")] public string wave = "";

    private readonly Accumulator delay = new() { total = TriggerLogicCampaign.LookForSurvivors };
    private SpawningEnemyGroup? beaten;

    public override string TriggerName => $"Beaten({wave})";

    public override void TriggerUpdate()
    {
        if (!delay.IsDue(Time.Delta)) return;
        var waves = TriggerLogic.Current == null ? null : TriggerLogic.Current.Get<StageWaves>();
        if (waves == null || waves.GetAttack(wave) is not { } attack || attack == beaten || attack.IsAlive()) return;
        beaten = attack;
        RaiseTriggerEvent();
    }
}
