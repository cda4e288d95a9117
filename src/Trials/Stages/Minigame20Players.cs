using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Opens the caves where wolves are waiting.</summary>
internal abstract class Minigame20Player : CarefulPlayer
{
    protected static readonly Vector2 Home = new(0, -560), Landing = new(-900, -230);

    protected static bool IsShut(string cave) => SceneObject.Find(cave) != null;

    /// <summary>Has the same effect as clicking the ice.</summary>
    protected void Break(string cave)
    {
        if (SceneObject.Find(cave) is not { } ice) return;
        var target = ice.Get<TargetableBehaviour>()!;
        if (!Player.IsManualTarget(target)) Player.ToggleManualTarget(target);
    }
}

/// <summary>Sends the gunners to the ice, and waits with all other units at the portals beside the path.</summary>
[PlaysStage("Minigame20", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame20Winner : Minigame20Player
{
    private const float Sight = 520, Quiet = 4; // the last one is in seconds

    private static readonly (string Cave, Vector2 Ice, Vector2 Guard)[] way =
    [
        ("Cave1", new(-480, 330), new(-390, -400)),
        ("Cave2", new(130, 480), new(-150, -120)),
        ("Cave3", new(760, 60), new(300, -200)),
    ];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var (cave, ice, guard) in way)
        {
            var busy = Time.Now;
            while (IsShut(cave) || Time.Now < busy + Quiet)
            {
                var enemies = FindEnemies(guard, Sight);
                if (enemies.Count > 0 || AreWolvesOut()) busy = Time.Now;
                if (enemies.Count > 0) UsePowers(enemies[0].GetPosition());
                foreach (var squad in Squads)
                    if (enemies.Count > 0) Lead(squad, enemies[0].GetPosition(), guard);
                    else Send(squad, squad.squadFamily == SquadFamily.ARMY && IsShut(cave) ? ice : guard);
                if (AreAllNear(guard, 1200)) Break(cave);
                CallHero(Landing);
                yield return Wait.Seconds(1);
            }
        }
    }

    private bool AreWolvesOut() =>
        World.GetPlayerUnits(Players.PLAYER_2).Exists(static wolf => wolf.IsTargetable() && wolf.Get<FenrirSquadUnitScript>() != null);
}

/// <summary>Breaks all of the ice and doesn't protect anything.</summary>
[PlaysStage("Minigame20", GameDifficulty.Normal)]
internal sealed class Minigame20Icebreaker : Minigame20Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var (cave, place) in ((string, Vector2)[])[("Cave1", new(-480, 330)), ("Cave2", new(130, 480)), ("Cave3", new(760, 60))])
            while (IsShut(cave))
            {
                SendAll(place);
                Break(cave);
                yield return Wait.Seconds(1);
            }
    }
}
