using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Leads Tinka separately from the fighting units.</summary>
internal abstract class Minigame7Player : CarefulPlayer
{
    private const string TinkaSquad = "TechnicianSquad";

    protected const string FirstConsole = "PeripheralSwitch1CapturableTrigger", SecondConsole = "PeripheralSwitch2CapturableTrigger";
    protected const string Clock = "TechnicianFirstSwitchCapturableTrigger", Waist = "TechnicianSwitch1CapturableTrigger";
    protected const string Door = "PeripheralSwitch3", Last = "TechnicianVictorySwitchCapturableTrigger";

    protected override List<SquadBehaviour> Squads => base.Squads.FindAll(static squad => squad.Object.Name != TinkaSquad);

    protected static bool IsOurs(string console) => SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    protected static Vector2 Beside(string console) => PlaceOf(console) + new Vector2(0, -45);

    protected void SendTinka(Vector2 place)
    {
        var tinka = base.Squads.Find(static squad => squad.Object.Name == TinkaSquad);
        if (tinka != null) Send(tinka, place);
    }
}

/// <summary>Clears two rooms, and lets her start the clock while the enemies are busy in the third.</summary>
[PlaysStage("Minigame7", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame7Winner : Minigame7Player
{
    private const float Quiet = 5, Safe = 2, Look = 0.5f; // seconds
    private const float Room = 420, AtConsole = 300, AroundHer = 250, There = 200;
    private const float Healed = 0.75f;

    private static readonly Vector2 arrival = new(700, 130), middle = new(180, 40), archive = new(-800, 100);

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
            (Beside(SecondConsole), SecondConsole, null), (archive, null, null), (archive, Clock, Beside(Clock)), (archive, null, null),
            (archive, Waist, Beside(Waist)), (new(-650, -500), Door, new(-830, -440)), (Beside(Last), Last, Beside(Last)),
        ])
        {
            var busy = Time.Now;
            var quiet = 0d;
            while (console == null ? quiet < (IsHurried ? Safe : Quiet) : !IsDone(console))
            {
                var enemy = FindNearest(PlaceOf("Technician"), AroundHer);
                if (enemy == null) enemy = FindNearest(place, console is null or Clock ? Room : AtConsole);
                var isThere = Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place) < There);
                if (enemy != null || !isThere || Health < Healed && !IsHurried) busy = Time.Now;
                quiet = Time.Now - busy;
                if (herPlace != null && (quiet > Safe || console == Clock || IsHurried && (isThere || console == Last && enemy == null))) her = herPlace.Value;
                else if (console == Last && enemy != null) her = PlaceOf("Technician"); // she comes along behind them
                SendTinka(her);
                Fight(enemy == null ? place : enemy.GetPosition(), enemy != null, her);
                if (console == Door && Squads.Find(squad => squad != Player.GetMainHeroSquad()) is { Exists: true } spare) Lead(spare, Beside(Door), her);
                yield return Wait.Seconds(Look);
            }
        }
    }

    /// <summary>Hurt squads recover beside her.</summary>
    private void Fight(Vector2 place, bool isFight, Vector2 her)
    {
        Lead(place, her);
        CallHero(her); // he can only land where the player sees
        if (isFight) UsePowers(place);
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
