using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Moves from platform to platform in the thirteenth stage, along its consoles and crystals.</summary>
internal abstract class Stage13Player : StagePlayer
{
    protected const string FirstConsole = "SwitchBridgeOneTwo", Vestral = "SwitchReactive", Factory = "EnemyPeripheralSpawnerSanctuary";

    protected static bool IsOurs(string place) => SceneObject.Find(place)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    protected static bool Stands(string name) => SceneObject.Find(name) is { } found && found.ActiveInScene;

    protected static Vector2 Beside(string place) => PlaceOf(place) + new Vector2(0, -45);
}

/// <summary>Collects everything on the way, deploys as many squads as it can afford, uses powers on crowds, and rests before moving on.</summary>
internal abstract class Stage13Traveller : Stage13Player
{
    private const float Weak = 0.45f, Healed = 0.8f;
    private const float HeldUp = 120; // the distance of squads that were sent across an unfinished bridge

    private static readonly string[] army = ["ArmyMarine", "ArmySniper", "ArmyMarine"];

    private int deployed;
    private bool isResting;
    private TargetableBehaviour? shooter;
    private SquadBehaviour? hunter;

    public override bool Wins => true;

    /// <summary>The consoles and crystals in order.</summary>
    protected abstract string[] Way { get; }

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            var goal = IsInSanctuary ? Vestral : Way.FirstOrDefault(static place => !IsOurs(place)) ?? Vestral;
            var last = Way.LastOrDefault(static place => place.StartsWith("Checkpoint") && IsOurs(place)); // the tentacles can reach the consoles
            var home = last == null ? Beside(FirstConsole) : Beside(last);
            while (Deploy(army[deployed % army.Length], home)) deployed++;
            CallHero(home);
            UsePowersOnCrowds();
            isResting = isResting ? Health < Healed : Health < Weak;
            var place = isResting && !IsWaking ? home : NextPlace(goal);
            MeetShooter();
            foreach (var squad in Squads)
                if (squad != hunter && !squad.IsTeleporting && HasToGo(squad, place, HeldUp)) squad.ChangeSquadPosition(place, showFeedback: false);
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    /// <summary>Once units are there they stay, whatever the machines take back behind them.</summary>
    private bool IsInSanctuary => Squads.Exists(static squad => Vector2.Distance(squad.Transform.Position.ToVector2(), PlaceOf(Vestral)) < 260);

    private static bool IsWaking => SceneObject.Find(Vestral)!.Get<CapturableScript>()!.GetCapturePlayer() == Players.PLAYER_0;

    /// <summary>One squad crosses the bridge to a suppressor on the other shore, and comes back when it has fallen.</summary>
    private void MeetShooter()
    {
        const float otherShore = 700;
        if (hunter is { Exists: true } && shooter is { Exists: true } && shooter.IsAlive()) return;
        shooter = !IsWaking || Squads.Count < 3 ? null
            : FindEnemies(PlaceOf(Vestral), otherShore).Find(static enemy => enemy.Get<PeripheralSupressorAimTargetScript>() != null);
        hunter = shooter == null ? null : Squads[^1];
        if (hunter != null) Attack(hunter, shooter!);
    }

    /// <summary>Gets a command point if it is on the same platform, and destroys the machines' factory before waking anyone.</summary>
    private static Vector2 NextPlace(string goal)
    {
        var gift = goal == "SwitchBridgeCentralDown" ? "PickupCommandPoint" : goal == "SwitchBridgeLeftSanctuary" ? "PickupCommandPoint2" : "";
        if (gift.Length > 0 && Stands(gift)) return PlaceOf(gift);
        return Beside(goal == Vestral && Stands(Factory) ? Factory : goal);
    }
}

/// <summary>Takes the path past the tentacles.</summary>
[PlaysStage("Stage13", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage13Southerner : Stage13Traveller
{
    protected override string[] Way { get; } =
        ["Checkpoint1", FirstConsole, "Checkpoint2", "SwitchBridgeTwoMiddle", "SwitchBridgeCentralDown", "Checkpoint4", "SwitchBridgeBottomLeft", Vestral];
}

/// <summary>Takes the path through the machines.</summary>
[PlaysStage("Stage13", GameDifficulty.Normal, Order = 1)]
internal sealed class Stage13Northerner : Stage13Traveller
{
    protected override string[] Way { get; } =
        ["Checkpoint1", FirstConsole, "Checkpoint2", "SwitchBridgeTwoThreeFour", "Checkpoint3", "SwitchBridgeLeftSanctuary", Vestral];
}

/// <summary>Ignores the crystals, and stops in the middle of each bridge to look at the water.</summary>
[PlaysStage("Stage13", GameDifficulty.Normal)]
internal sealed class Stage13Dreamer : Stage13Player
{
    private static readonly (string Console, Vector2 Middle)[] bridges =
    [
        (FirstConsole, new(800, -100)), ("SwitchBridgeTwoMiddle", new(430, 60)),
        ("SwitchBridgeCentralDown", new(50, -320)), ("SwitchBridgeBottomLeft", new(-700, -340)),
    ];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var (console, middle) in bridges)
        {
            while (!IsOurs(console))
            {
                SendAll(Beside(console));
                CallHero(Beside(console));
                yield return Wait.Seconds(0.5f);
            }
            for (var look = 0; look < 120; look++)
            {
                SendAll(middle);
                CallHero(middle);
                yield return Wait.Seconds(0.5f);
            }
        }
    }
}
