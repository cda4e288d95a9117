using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>
/// Raises when nobody is left or still to come of those whom an event has sent, anew each time that it has sent somebody. Others who leave the
/// same spawners meanwhile count too.
/// </summary>
public sealed class BeatenTrigger : Trigger
{
    /// <summary>The name of the event, as "waves" has it.</summary>
    [NameOf("wave")] public string wave = "";

    private readonly Accumulator delay = new() { total = TriggerLogicCampaign.LookForSurvivors };
    private SpawningEnemyGroup? beaten;

    public override string TriggerName => $"Beaten({wave})";

    public override void TriggerUpdate()
    {
        delay.Increase(Time.Delta);
        if (!delay.IsFull()) return;
        delay.Reset();
        var waves = TriggerLogic.Current == null ? null : TriggerLogic.Current.Get<StageWaves>();
        if (waves == null || waves.GetAttack(wave) is not { } attack || attack == beaten || attack.IsAlive()) return;
        beaten = attack;
        RaiseTriggerEvent();
    }
}
