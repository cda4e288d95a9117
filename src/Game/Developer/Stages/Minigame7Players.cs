using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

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

/// <summary>Clears each room before she enters it. She uses her first console only when it is quiet.</summary>
internal sealed class Minigame7Winner : Minigame7Player
{
    private const float Quiet = 8, Safe = 2, Look = 0.5f; // seconds
    private const float Room = 420, BesideHer = 250, There = 200, Healed = 0.8f;

    public override bool Wins => true;

    /// <summary>The clock runs.</summary>
    private static bool IsHurried => IsOurs(Clock);

    protected override IEnumerator<Wait> Play()
    {
        var tinka = PlaceOf("Technician");
        foreach (var (place, console, isHers) in ((Vector2, string?, bool)[])
        [
            (new(700, 130), null, false), (Beside(FirstConsole), FirstConsole, false), (new(180, 40), null, false), (new(-40, 290), null, false),
            (Beside(SecondConsole), SecondConsole, false), (new(120, 60), Clock, true),
            (new(-800, 100), Waist, true), (new(-800, -480), null, false), (new(300, -540), Last, true),
        ])
        {
            var quiet = 0f;
            while (console == null ? quiet < Quiet : !IsOurs(console))
            {
                var enemy = FindEnemies(place, isHers ? BesideHer : Room).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place));
                var isThere = Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place) < There);
                quiet = enemy == null && isThere && (Health > Healed || IsHurried) ? quiet + Look : 0;
                Deploy("MasterGuardian", place);
                SendAll(enemy == null ? place : enemy.GetPosition(), near: 60);
                CallHero(place);
                if (quiet > Safe) tinka = isHers ? Beside(console!) : place + new Vector2(30, -40);
                SendTinka(tinka);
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
