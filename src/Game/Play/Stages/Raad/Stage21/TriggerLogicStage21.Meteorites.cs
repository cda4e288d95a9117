using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// If the player lets Karst come back, rocks fall from the sky until he is down again. The story says how often.
public sealed partial class TriggerLogicStage21
{
    private const float BesideRarozira = 100; // world units

    /// <summary>Not set in his arena, where no rocks fall.</summary>
    public MeteoriteControllerScript? meteoriteController;

    private bool hasReturned;

    public bool IsAngry() => hasReturned;

    /// <summary>
    /// Aims at where one of the player's mobile squads is now, so squads that keep moving are safe. Never beside the Rarozira, who may have to
    /// stand still.
    /// </summary>
    public void SendMeteorite()
    {
        var squads = world!.GetSquads().FindAll(squad => squad is not RaroziraSquadBehaviour && squad.IsSelectable() && !IsBesideRarozira(squad));
        if (meteoriteController == null || squads.Count == 0 || InCinematicMode) return;
        meteoriteController.SendSmallMeteorite(squads[Rng.Range(0, squads.Count)].Transform.Position, 0, withWarning: true);
    }

    private bool IsBesideRarozira(SquadBehaviour squad) =>
        Rarozira is { Exists: true } her && Utils.IsInRange(squad.Transform.Position.ToVector2(), her.GetPosition(), BesideRarozira);

    private void WatchReturns()
    {
        foreach (var place in bossPositionsController.Positions)
        {
            place.raadBoss.EventBossRespawn.Add(() => hasReturned = true);
            place.raadBoss.EventBossDeath.Add(() => hasReturned = false);
        }
    }
}
