using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Both units wait behind cover. The hero steps out until a sniper aims at him, while the turret goes around and shoots. A unit that has
/// been aimed at for too long goes back behind cover.
/// </summary>
[PlaysStage("Minigame10", GameDifficulty.Normal)]
internal sealed class Minigame10Winner : StagePlayer
{
    private const float Look = 0.25f, Patience = 7.2f; // seconds
    private const float Speed = 85; // units a second
    private const float Near = 30, Reach = 150, Company = 230;

    private static readonly (string Sniper, Vector2 Cover, Vector2 Open, string? Console)[] way =
    [
        ("Supressor1", new(-170, -560), new(-170, -590), "BarrierSwitch1"),
        ("Supressor2", new(70, -110), new(70, -75), null),
        ("Supressor3", new(-440, 60), new(-440, 95), null),
        ("Supressor3b", new(-440, 30), new(-440, -40), "BarrierSwitch2"),
        ("Supressor4", new(-620, 435), new(-620, 405), null),
        ("Supressor5b", new(55, 510), new(55, 430), null),
        ("Supressor5", new(55, 510), new(55, 590), "BarrierSwitch3"),
        ("Supressor6", new(670, 540), new(670, 510), null),
        ("Supressor7", new(700, 290), new(700, 320), null),
        ("Supressor8", new(780, 50), new(780, 80), null),
        ("Supressor8b", new(780, 20), new(780, -35), null),
        ("Supressor9", new(820, -250), new(820, -300), null),
        ("Supressor9b", new(820, -250), new(820, -185), "Exit"),
    ];

    private readonly Dictionary<SquadBehaviour, float> aimed = []; // for how many seconds
    private readonly List<ArmySniperSightScript> marks = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(3); // until both have landed
        foreach (var (sniper, cover, open, console) in way)
        {
            SendAll(cover);
            while (!AreAllNear(cover, Near) && IsAlive(sniper))
            {
                SendAll(cover, Near);
                yield return Wait.Seconds(Look);
            }
            while (IsAlive(sniper))
            {
                Watch();
                if (FindEnemies(cover, Company).Exists(static enemy => enemy.Get<PeripheralSupressorInstallerScript>() == null))
                {
                    SendAll(cover); // the machines come first
                    yield return Wait.Seconds(Look);
                    continue;
                }
                var isBaitTaken = Squads.Count < 2 || Squads.Exists(squad => aimed[squad] > 0);
                foreach (var squad in Squads)
                    Send(squad, IsInDanger(squad, cover) ? cover : IsHero(squad) && Squads.Count > 1 ? open : isBaitTaken ? Before(sniper, cover) : cover);
                yield return Wait.Seconds(Look);
            }
            while (console != null && SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0)
            {
                SendAll(PlaceOf(console) + new Vector2(0, -50), Near);
                yield return Wait.Seconds(Look);
            }
        }
    }

    /// <summary>Part of the time is needed for the way back.</summary>
    private bool IsInDanger(SquadBehaviour squad, Vector2 cover) =>
        aimed[squad] > Patience - Vector2.Distance(squad.Transform.Position.ToVector2(), cover) / Speed;

    private static bool IsHero(SquadBehaviour squad) => squad is HeroSquadBehaviour;

    private static bool IsAlive(string sniper) => SceneObject.Find(sniper) is { } found && found.Get<HealthBehaviour>()!.IsAlive();

    private static Vector2 Before(string sniper, Vector2 from) => PlaceOf(sniper) + Vector2.Normalize(from - PlaceOf(sniper)) * Reach;

    /// <summary>Also calls him back from an enemy whom he was sent against: the snipers would see him.</summary>
    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        if (Vector2.Distance(squad.rallyPoint, place) > 5 && !squad.IsTeleporting) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Each mark belongs to the unit on whose body it is.</summary>
    private void Watch()
    {
        SceneObject.FindAll(marks);
        var marked = marks.Where(static mark => mark.IsActiveAndEnabled).Select(mark => Squads.MinBy(squad => DistanceTo(squad, mark.Transform))).ToHashSet();
        foreach (var squad in Squads) aimed[squad] = marked.Contains(squad) ? aimed.GetValueOrDefault(squad) + Look : 0;
    }

    private static float DistanceTo(SquadBehaviour squad, Transform mark) =>
        squad.GetSquadUnit(0) is { Exists: true } unit ? Vector2.Distance(unit.GetTargetable()!.GetTargetPoint(), mark.Position.ToVector2()) : float.MaxValue;
}

/// <summary>Runs from console to console with both units, and ignores the snipers.</summary>
[PlaysStage("Minigame10", GameDifficulty.Normal)]
internal sealed class Minigame10Runner : StagePlayer
{
    private static readonly string[] consoles = ["BarrierSwitch1", "BarrierSwitch2", "BarrierSwitch3", "Exit"];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var console in consoles)
            while (SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0)
            {
                SendAll(PlaceOf(console) + new Vector2(0, -50), near: 30);
                yield return Wait.Seconds(1);
            }
    }
}
