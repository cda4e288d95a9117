using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Leads Tinka apart from those who shoot.</summary>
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
        if (tinka != null && (tinka.rallyPoint != place || !tinka.IsMoving() && Vector2.Distance(tinka.Transform.Position.ToVector2(), place) > 40))
            tinka.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Clears each room before Tinka enters it, and also the next one before she starts the clock.</summary>
internal sealed class Minigame7Winner : Minigame7Player
{
    private const float Quiet = 9, Safe = 2, Look = 0.5f; // seconds
    private const float Room = 420, BesideHer = 330, There = 200, Healed = 0.7f;

    public override bool Wins => true;

    /// <summary>A console is his, or a factory burns.</summary>
    private static bool IsDone(string place) =>
        SceneObject.Find(place) is var found && (found == null || (found.Get<Spawner>() is var factory && factory != null ? !factory.IsAlive() : IsOurs(place)));

    /// <summary>The clock runs.</summary>
    private static bool IsHurried => IsOurs(Clock);

    protected override IEnumerator<Wait> Play()
    {
        var her = PlaceOf("Technician");
        foreach (var (place, console, herPlace) in ((Vector2, string?, Vector2?)[])
        [
            (new(700, 130), null, null), (Beside(FirstConsole), FirstConsole, null), (new(700, 130), null, null), // more come when the bridge stands
            (new(180, 40), null, new(210, -30)), (new(-40, 290), null, null),
            (new(200, 470), "EnemyPeripheralSpawnerCentralTop", null), (Beside(SecondConsole), SecondConsole, new(-210, -40)),
            (new(-800, 100), null, null), (new(-800, 100), Clock, Beside(Clock)), (new(-800, 100), Waist, Beside(Waist)),
            (new(-800, -480), null, new(-830, -440)), (new(330, -540), Last, Beside(Last)),
        ])
        {
            var quiet = 0f;
            while (console == null ? quiet < (IsHurried ? Safe * 2 : Quiet) : !IsDone(console))
            {
                var isHers = console is Clock or Waist or Last;
                var enemy = FindEnemies(place, isHers ? BesideHer : Room).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place));
                var isThere = Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place) < There);
                quiet = enemy == null && isThere && (Health > Healed || IsHurried) ? quiet + Look : 0;
                Deploy("MasterGuardian", place);
                SendAll(enemy == null ? place : enemy.GetPosition(), near: 60);
                CallHero(place);
                if ((quiet > Safe || console == Last && isThere) && herPlace != null) her = herPlace.Value;
                SendTinka(her);
                yield return Wait.Seconds(Look);
            }
        }
    }
}

/// <summary>Lets her start the clock as soon as there is a way, and then looks for the fight.</summary>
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
