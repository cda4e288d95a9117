using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// When Karst has fallen, the player has to send the Rarozira after him. As soon as he has sunk into his portal, a clock shows how long that is possible.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string HeReturns = "STAGE_21_KARST_RETURNS";

    private Accumulator? shownReturn;
    private SquadOrder? oldOrder; // what she had already done when he fell, or an enemy whom she was sent against since

    /// <summary>Not if she only happens to stand at his feet, or is told to stay, to leave or to fight: the last step is the player's.</summary>
    public bool IsSentIn()
    {
        var place = bossPositionsController.CurrentPlace!;
        if (place.GetRaroziraSquad() is not { Exists: true } squad) return false;
        if (squad.Order.Target is { } enemy && enemy.IsAlive()) oldOrder = squad.Order; // even when he has fallen
        if (squad.Order == oldOrder || squad.Order.IsToStay) return false;
        var door = place.portal.GetPositionData();
        return door.Redirect(squad.Order.Delay?.Goal ?? squad.rallyPoint) == door.EntryPoint;
    }

    private void WatchFalls()
    {
        foreach (var place in bossPositionsController.Positions)
            place.raadBoss.EventBossDeath.Add(() =>
                oldOrder = place.GetRaroziraSquad() is { Exists: true } squad && !squad.IsMoving() ? squad.Order : null);
    }

    private void ShowTimeToEnter(RaadBossScript? karst)
    {
        var time = karst == null ? null : karst.Get<RaadBossRespawnActionScript>()!.GetCooldown();
        if (time is { current: 0 }) time = null; // he still sinks
        if (time == shownReturn) return;
        if (time != null) UniqueGameObjects.GetTimerView()?.StartTimer(time, HeReturns);
        else UniqueGameObjects.GetTimerView()?.StopTimer();
        shownReturn = time;
    }
}
