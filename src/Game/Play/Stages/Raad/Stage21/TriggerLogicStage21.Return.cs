using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// As soon as Karst has sunk into his portal, a clock shows how long the Rarozira has to follow him.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string HeReturns = "STAGE_21_KARST_RETURNS";

    private void ShowTimeToEnter()
    {
        foreach (var place in bossPositionsController.Positions)
        {
            var boss = place.raadBoss;
            boss.Get<RaadBossDeathActionScript>()!.RaiseDeathAnimationFinishedEvent.Add(() =>
            {
                if (!boss.portalRaroziraRegion.ActiveSelf) return; // she is through
                UniqueGameObjects.GetTimerView()?.StartTimer(boss.Get<RaadBossRespawnActionScript>()!.GetCooldown(), HeReturns);
            });
            boss.EventBossRespawn.Add(StopClock);
        }
    }

    private static void StopClock() => UniqueGameObjects.GetTimerView()?.StopTimer();
}
