using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Leads Tinka separately from the fighting units.</summary>
internal abstract class Minigame7Player : StagePlayer
{
    private const string TinkaSquad = "TechnicianSquad";

    protected const string FirstConsole = "PeripheralSwitch1CapturableTrigger", SecondConsole = "PeripheralSwitch2CapturableTrigger";
    protected const string Clock = "TechnicianFirstSwitchCapturableTrigger", Waist = "TechnicianSwitch1CapturableTrigger";
    protected const string Last = "TechnicianVictorySwitchCapturableTrigger";

    protected override List<SquadBehaviour> Squads => base.Squads.FindAll(static squad => squad.Object.Name != TinkaSquad);

    protected static bool IsOurs(string console) => SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    protected static Vector2 Beside(string console) => PlaceOf(console) + new Vector2(0, -45);

    protected void SendTinka(Vector2 place)
    {
        var tinka = base.Squads.Find(static squad => squad.Object.Name == TinkaSquad);
        if (tinka != null) Send(tinka, place);
    }

    protected static void Send(SquadBehaviour squad, Vector2 place)
    {
        if (squad.rallyPoint != place || !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), place) > 40)
            squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Clears two rooms, and lets her start the clock while the enemies are busy in the third.</summary>
[PlaysStage("Minigame7", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame7Winner : Minigame7Player
{
    private const float Quiet = 5, Safe = 2, Look = 0.5f; // seconds
    private const float Room = 420, AtConsole = 300, There = 200, Near = 150;
    private const float Healed = 0.6f, Weak = 0.35f;
    private const int Many = 3;

    private static readonly Vector2 arrival = new(700, 130), middle = new(180, 40), archive = new(-800, 100);

    private bool isRetreating;

    public override bool Wins => true;

    /// <summary>True while the clock is running.</summary>
    private static bool IsHurried => IsOurs(Clock);

    /// <summary>True once the console is captured or the factory is destroyed.</summary>
    private static bool IsDone(string place) =>
        SceneObject.Find(place) is var found
            && (found == null || (found.Get<Spawner>() is { } factory ? !factory.IsAlive() : IsOurs(place)));

    protected override IEnumerator<Wait> Play()
    {
        var her = PlaceOf("Technician");
        foreach (var (place, console, herPlace) in ((Vector2, string?, Vector2?)[])
        [
            (arrival, null, null), (Beside(FirstConsole), FirstConsole, null), (arrival, null, null), // more come when the bridge is up
            (middle, null, middle), (new(-40, 290), null, null), (new(200, 470), "EnemyPeripheralSpawnerCentralTop", null),
            (Beside(SecondConsole), SecondConsole, null), (archive, Clock, Beside(Clock)), (archive, null, null),
            (archive, Waist, Beside(Waist)), (new(-800, -480), null, new(-830, -440)), (Beside(Last), Last, Beside(Last)),
        ])
        {
            var quiet = 0f;
            while (console == null ? quiet < (IsHurried ? Safe : Quiet) : !IsDone(console))
            {
                var enemies = FindEnemies(place, console is null or Clock ? Room : AtConsole);
                var enemy = enemies.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place));
                var isThere = Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place) < There);
                quiet = enemy == null && isThere && (Health > Healed || IsHurried) ? quiet + Look : 0;
                if (herPlace != null && (quiet > Safe || console == Clock || console == Last && isThere)) her = herPlace.Value;
                SendTinka(her);
                Fight(enemy == null ? place : enemy.GetPosition(), enemy != null, her);
                yield return Wait.Seconds(Look);
            }
        }
    }

    /// <summary>Fights with all units. Weak units recover beside her.</summary>
    private void Fight(Vector2 place, bool isFight, Vector2 her)
    {
        isRetreating = Health < (isRetreating ? Healed : Weak) && !IsHurried;
        SendAll(isRetreating ? her : place, near: 60);
        CallHero(her); // he can only land where the player sees
        if (!isFight) return;
        ThrowGun(place);
        if (Squads.Exists(squad => FindEnemies(squad.Transform.Position.ToVector2(), Near).Count >= Many)) UseHeroPowers();
    }
}

/// <summary>Lets her start the clock as soon as there is a way, and only then goes to fight.</summary>
[PlaysStage("Minigame7", GameDifficulty.Normal)]
internal sealed class Minigame7Hasty : Minigame7Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            var isOpen = IsOurs(FirstConsole);
            SendAll(isOpen ? new Vector2(180, 40) : Beside(FirstConsole), near: 60);
            CallHero(PlaceOf("SquadPositionAlien"));
            if (isOpen) SendTinka(Beside(Clock));
            yield return Wait.Seconds(1);
        }
    }
}
