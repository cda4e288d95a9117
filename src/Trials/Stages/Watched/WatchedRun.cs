using System.IO;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>
/// Lets the winner play a battle again and again, each time with a later moment from which on he only watches for a while. Until then, equal
/// seeds give equal battles, so the difference shows what his orders were worth.
/// </summary>
/// <param name="begin">Begins the battle, and returns its player.</param>
internal sealed class WatchedRun(Func<StagePlayer> begin)
{
    private const int LookEvery = 30; // frames
    private const int Longest = 45 * 60, Patience = 300; // seconds; the second: whoever needs so much longer than usual won't win anymore

    private readonly List<string> usualSums = []; // of all units, at each look

    /// <summary>Writes the ends of these battles as one line, the usual one first.</summary>
    public void Run(TextWriter report)
    {
        var usual = Play(float.PositiveInfinity, Longest);
        var ends = new List<WatchedEnd> { usual };
        for (var from = 0; from + StagePlayer.WatchingTime <= usual.Time; from += WatchedBattle.Step) ends.Add(Play(from, usual.Time + Patience, usual));
        report.WriteLine(WatchedEnd.Format(ends));
    }

    private WatchedEnd Play(float from, float until, WatchedEnd? usual = null)
    {
        var player = begin();
        player.WatchesFrom = from;
        var (scene, stage, world) = (GameSceneScript.GetInstance(), TriggerLogic.Current!, UniqueGameObjects.GetWorld()!);
        var (health, sum, hasWatched) = (new HealthLost(Players.PLAYER_0, Players.PLAYER_2) { MayLeave = true }, new UnitSum(), false);
        var lost = 0f;
        for (var look = 0; scene.Outcome == null && stage.PlayedTime < until; look++)
        {
            GameLoop.Run(LookEvery);
            lost += health.Look(world);
            sum.Add(world.GetAllUnits());
            if (usual == null) usualSums.Add($"{sum}");
            else if (!hasWatched && stage.PlayedTime >= from + StagePlayer.WatchingTime)
            {
                if (look < usualSums.Count && $"{sum}" == usualSums[look]) return usual; // there was nothing to order
                hasWatched = true;
            }
        }
        return new WatchedEnd(scene.Outcome?.Successful == true, stage.PlayedTime, lost);
    }
}
