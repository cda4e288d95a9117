using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Goes to the eye of the ninth stage along the lower lid.</summary>
internal abstract class Stage9Player : StagePlayer
{
    protected const string FirstCrystals = "Checkpoint1", LidCrystals = "Checkpoint2", EyeCrystals = "Checkpoint3";
    protected const string LidSpawner = "EnemyPeripheralSpawnerCentralBottom";

    protected static readonly Vector2 Home = new(-690, -200), AtConsole = new(0, -85);

    private const float Weak = 0.45f, Healed = 0.9f;

    private static readonly string[] army = ["ArmyMarine", "ArmySniper", "ArmyGunner"];

    private readonly Dictionary<SquadBehaviour, TargetableBehaviour> hunts = [];
    private int deployed;
    private bool isResting;

    protected static bool IsOurs(string place) => SceneObject.Find(place)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    protected static bool Stands(string name) => SceneObject.Find(name) != null;

    protected static Vector2 Beside(string place) => PlaceOf(place) + new Vector2(0, -45);

    protected void DeployAll(Vector2 place)
    {
        while (Deploy(army[deployed % army.Length], place)) deployed++;
    }

    protected bool IsResting() => isResting = Health < (isResting ? Healed : Weak);

    /// <summary>Every second squad stops a crawler on its way, the others stay at the console.</summary>
    protected void Hold()
    {
        var crawler = FindEnemies(AtConsole, float.MaxValue).Find(static enemy => enemy.Get<TowerCrawlerScript>() != null);
        foreach (var (number, squad) in Squads.Index())
        {
            if (squad.IsTeleporting) continue;
            if (crawler == null || number % 2 != 0) hunts.Remove(squad);
            else if (hunts.GetValueOrDefault(squad) == crawler) continue;
            else
            {
                hunts[squad] = crawler;
                Attack(squad, crawler);
                continue;
            }
            if (PostOf(squad) != AtConsole) squad.ChangeSquadPosition(AtConsole, showFeedback: false);
        }
    }
}

/// <summary>
/// Clears the lower lid, captures three groups of crystals and builds guns at the eye before it touches the console. Then all units
/// surround the console.
/// </summary>
[PlaysStage("Stage9", GameDifficulty.Normal)]
internal sealed class Stage9Winner : Stage9Player
{
    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            foreach (var crystals in (string[])[EyeCrystals, LidCrystals, FirstCrystals])
                if (IsOurs(crystals) && Player.currentCommandPoints == 0) BuildTower(crystals, crystals == EyeCrystals ? TowerType.ROCKET : TowerType.MINIGUN);
            if (Goal > 0) ImproveGuns();
            if (IsOurs(FirstCrystals)) DeployAll(NextBase());
            CallHero(NextBase());
            UsePowersOnCrowds();
            if (Goal > 0) Hold();
            else SendAll(NextPlace());
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private static Vector2 NextBase() => IsOurs(EyeCrystals) ? Beside(EyeCrystals) : IsOurs(LidCrystals) ? Beside(LidCrystals) : Home;

    private static bool HasRoomForGuns(string crystals) =>
        SceneObject.Find(crystals)!.Get<CheckpointScript>()!.GetStructure() is var refinery && (refinery == null
            || refinery.Get<CheckpointStructureScript>()!.GetTowerHolders().Exists(static site => site.CanFortify && site.IsActiveAndEnabled));

    private Vector2 NextPlace()
    {
        if (!IsOurs(FirstCrystals)) return Beside(FirstCrystals);
        if (IsResting()) return NextBase();
        if (SceneObject.Find("PickupCommandPoint") is { } gift) return gift.Transform.Position.ToVector2();
        if (Stands(LidSpawner) && SceneObject.Find(LidSpawner)!.ActiveInScene) return Beside(LidSpawner);
        if (!IsOurs(LidCrystals)) return Beside(LidCrystals);
        return IsOurs(EyeCrystals) && !HasRoomForGuns(EyeCrystals) ? AtConsole : Beside(EyeCrystals);
    }
}

/// <summary>
/// Takes the briefing at its word: clears both lids, captures all crystals and builds rockets on every site before anyone touches the console.
/// </summary>
[PlaysStage("Stage9", GameDifficulty.Normal, Order = 1)]
internal sealed class Stage9Builder : Stage9Player
{
    /// <summary>Crystals, factories and command points in the order of the way around the eye.</summary>
    private static readonly string[] round =
    [
        FirstCrystals, LidSpawner, LidCrystals, "PickupCommandPoint", "EnemyPeripheralSpawner", "EnemyPeripheralSpawnerTopRight",
        "EnemyPeripheralSpawnerCentralTop", "Checkpoint4", "PickupCommandPoint2", "EnemyPeripheralSpawnerTopLeft2", "EnemyPeripheralSpawnerTopLeft1",
        "EnemyPeripheralSpawnerTopLeft", EyeCrystals,
    ];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            var next = round.FirstOrDefault(IsLeft);
            var front = round.TakeWhile(place => place != next).LastOrDefault(IsCrystals, FirstCrystals);
            if (IsOurs(FirstCrystals)) DeployAll(Beside(front));
            CallHero(IsOurs(FirstCrystals) ? Beside(front) : Home);
            foreach (var crystals in round.Where(IsCrystals))
                if (IsOurs(crystals) && Player.currentCommandPoints == 0) BuildTower(crystals, TowerType.ROCKET);
            if (Goal > 0) ImproveGuns();
            UsePowersOnCrowds();
            if (Goal > 0) Hold();
            else SendAll(next == null ? AtConsole : Beside(IsResting() ? front : next));
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private static bool IsCrystals(string place) => place.StartsWith("Checkpoint", StringComparison.Ordinal);

    private static bool IsLeft(string place) => IsCrystals(place) ? !IsOurs(place) : Stands(place) && SceneObject.Find(place)!.ActiveInScene;
}

/// <summary>Runs to the console, captures it, and goes back to enjoy the view.</summary>
[PlaysStage("Stage9", GameDifficulty.Normal)]
internal sealed class Stage9Tourist : Stage9Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (Goal == 0)
        {
            SendAll(AtConsole);
            CallHero(Home);
            yield return Wait.Seconds(0.5f);
        }
        SendAll(Home);
    }
}
