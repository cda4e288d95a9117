using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// While Karst is down, a clock shows how long the Rarozira has to get into his portal.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string HeReturns = "STAGE_21_KARST_RETURNS";

    private void ShowTimeToEnter()
    {
        foreach (var place in bossPositionsController.Positions)
        {
            var boss = place.raadBoss;
            boss.EventBossDeath.Add(() => UniqueGameObjects.GetTimerView()?.StartTimer(boss.Get<RaadBossRespawnActionScript>()!.GetCooldown(), HeReturns));
            boss.EventBossRespawn.Add(StopClock);
        }
    }

    private static void StopClock() => UniqueGameObjects.GetTimerView()?.StopTimer();
}
