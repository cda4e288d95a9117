using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Goes from goal to goal with all units, stops when it meets enemies, and spends its energy at home.</summary>
internal abstract class Stage5Player : StagePlayer
{
    private const string Refinery = "Checkpoint0";
    private const int Button = 0, Gallery = 3, BeforeDoor = 7, Corner = 9, Home = 15, East = 22;
    private const float Near = 90, Reach = 200; // the second one is the range of its rangers

    private static readonly string[] army = ["ArmyMarine", "ArmyMarine", "MechaShellstorm"];
    private static readonly Vector2 westSwitch = new(-1050, 360);

    // From the button through both doors, and around the valley to the eastern switch. The western switch is beside the corner.
    private static readonly Vector2[] way =
    [
        new(190, 300), new(430, 270), new(440, 0), new(330, -130), new(100, -170), new(-170, -140), new(-330, 150), new(-640, 235), new(-800, 220),
        new(-960, 60), new(-930, -160), new(-880, -330), new(-680, -460), new(-450, -480), new(-200, -600),
        new(-60, -620), new(250, -590), new(480, -480), new(740, -440), new(920, -260), new(900, -120), new(930, 130), new(1060, 330),
    ];

    protected static readonly Vector2 Yard = new(-60, -620); // beside the refinery

    private int place = Home, deployed, towers;
    private bool isAside; // at the western switch

    protected static bool IsLanding => TriggerLogic.Current!.InCinematicMode;

    private int Target => Goal switch { 0 => Home, 1 => Corner, 2 => East, 3 => BeforeDoor, 4 => Gallery, _ => Button };

    /// <summary>One step toward the place of the current goal, if no enemies are in the way.</summary>
    protected void GoOn()
    {
        Spend();
        UsePowersOnCrowds();
        var (isThere, isQuiet) = (AreAllNear(way[place], Near), !IsSomebodyNear());
        isAside = Goal == 1 && (isAside || place == Corner && isThere && isQuiet);
        if (isAside) SendAll(westSwitch);
        else SendAll(way[isThere && isQuiet ? place += Math.Sign(Target - place) : place]);
    }

    private void Spend()
    {
        if (Player.GetMainHeroSquad() is { Exists: true } hero && !hero.Object.ActiveSelf && hero.GetHeroUnit()!.GetHealthComponent()!.IsAlive())
            Player.DeployMainHero(way[place]);
        if (BuildTower(Refinery, towers % 2 == 0 ? TowerType.ROCKET : TowerType.MINIGUN)) towers++;
        while (Deploy(army[deployed % army.Length], Yard)) deployed++;
    }

    private bool IsSomebodyNear() => World.GetPlayerUnits(Players.PLAYER_1).Exists(enemy => enemy.IsAlive()
        && Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.Transform.Position.ToVector2()) < Reach));
}

/// <summary>Clears the way, holds the base with towers, and stays at the button until the pass is gone.</summary>
[PlaysStage("Stage5", GameDifficulty.Normal)]
internal sealed class Stage5Winner : Stage5Player
{
    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.While(() => IsLanding);
        while (true)
        {
            GoOn();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }
}

/// <summary>Looks at the button and goes home.</summary>
[PlaysStage("Stage5", GameDifficulty.Normal)]
internal sealed class Stage5Homesick : Stage5Player
{
    private const float SeenFrom = 120;

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.While(() => IsLanding);
        while (Goal < 5 || !AreAllNear(PlaceOf("ArmySwitchFinal"), SeenFrom))
        {
            GoOn();
            yield return Wait.Seconds(0.5f);
        }
        SendAll(Yard);
    }
}
