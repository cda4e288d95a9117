using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Captures the switches in the order of their bridges, and the command point in the yard. It doesn't open the short way home.</summary>
[PlaysStage("Minigame9", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame9Winner : SwitchPlayer
{
    private const string Refinery = "CheckpointEnemyStarter";

    private static readonly string[] army = ["ArmyMarine", "ArmySniper"];

    private static readonly (string Switch, string? Gift)[] way =
    [
        ("Peripheral_Switch_Mid", null), ("Peripheral_Switch_Top_Left", null), ("Peripheral_Switch_Laser_Left", "PickupCommandPoint1"),
        ("Peripheral_Switch_Top_Right", null), ("Peripheral_Switch_Bottom_Right", null),
    ];

    private int deployed;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var home = PlaceOf("SquadPosition2");
        while (true)
        {
            BuildTower(Refinery, TowerType.MINIGUN);
            if (Deploy(army[deployed % army.Length], home)) deployed++;
            CallHero(home);
            Advance(FindPlace());
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private static Vector2 FindPlace()
    {
        foreach (var (console, gift) in way)
        {
            if (!IsOurs(console)) return PlaceOf(console);
            if (gift != null && FindGift(gift) is { } place) return place;
        }
        return PlaceOf(way[^1].Switch);
    }
}

/// <summary>Opens the first bridges and then stays on the other side to see who comes. The enemies walk past it.</summary>
[PlaysStage("Minigame9", GameDifficulty.Normal)]
internal sealed class Minigame9Gateman : SwitchPlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        (string Switch, Vector2 Place)[] way = [.. from console in (string[])["Peripheral_Switch_Mid", "Peripheral_Switch_Top_Left"] select (console, PlaceOf(console))];
        while (true)
        {
            Advance(way[IsOurs(way[0].Switch) ? 1 : 0].Place); // the consoles are gone by then
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }
}
