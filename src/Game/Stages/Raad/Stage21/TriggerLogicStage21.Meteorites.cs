using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Stages;

// Whoever lets Karst come back meets the sky besides, until he is down again. The story says how often a stone falls.
public sealed partial class TriggerLogicStage21
{
    /// <summary>None in his arena.</summary>
    public MeteoriteControllerScript? meteoriteController;

    private bool hasReturned;

    public bool IsAngry() => hasReturned;

    /// <summary>On one of the squads that can run, where it stands now: who moves on is safe.</summary>
    public void SendMeteorite()
    {
        var squads = world!.GetSquads().FindAll(static squad => squad is not RaroziraSquadBehaviour && squad.IsSelectable());
        if (meteoriteController == null || squads.Count == 0) return;
        meteoriteController.SendSmallMeteorite(squads[Rng.Range(0, squads.Count)].Transform.Position, 0, withWarning: true);
    }

    private void WatchReturns()
    {
        foreach (var place in bossPositionsController.Positions)
        {
            place.raadBoss.EventBossRespawn.Add(() => hasReturned = true);
            place.raadBoss.EventBossDeath.Add(() => hasReturned = false);
        }
    }
}
