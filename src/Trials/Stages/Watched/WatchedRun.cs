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

    /// <summary>Writes the ends of these battles as one line, the usual one first.</summary>
    public void Run(TextWriter report)
    {
        var usual = Play(float.PositiveInfinity, Longest);
        var ends = new List<WatchedEnd> { usual };
        for (var from = 0; from < usual.Time; from += WatchedBattle.Step) ends.Add(Play(from, usual.Time + Patience));
        report.WriteLine(WatchedEnd.Format(ends));
    }

    private WatchedEnd Play(float from, float until)
    {
        var player = begin();
        player.WatchesFrom = from;
        var (scene, stage, world) = (GameSceneScript.GetInstance(), TriggerLogic.Current!, UniqueGameObjects.GetWorld()!);
        var health = new HealthLost(Players.PLAYER_0, Players.PLAYER_2);
        var lost = 0f;
        while (scene.Outcome == null && stage.PlayedTime < until)
        {
            GameLoop.Run(LookEvery);
            lost += health.Look(world);
        }
        return new WatchedEnd(scene.Outcome?.Successful == true, stage.PlayedTime, lost);
    }
}
