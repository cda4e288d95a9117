using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

// At each place, Karst drinks something else when he is losing: the coffee, the music and at last the light (see Nightfall).
public sealed partial class TriggerLogicStage21
{
    [NameOf("sprite")] private const string Cup = "karst_cup";
    [NameOf("song")] private const string HummedSong = "HummedMarch"; // until another one begins

    // World units and seconds.
    private const float Mouth = 125, Chest = 30, CupTime = 1.4f, BetweenCups = 0.12f;

    private static readonly Vector2 besideSoldier = new(22, -6);

    /// <summary>Each soldier's cup flies into his mouth.</summary>
    public void DrinkCoffee() => TossCups((soldier, karst, delay) =>
        new Tossed(Cup, soldier, karst, CupTime) { Arc = 60, End = Mouth, Turn = 360, Delay = delay });

    /// <summary>After a while in his chest, it is hot.</summary>
    public void GiveCoffeeBack() => TossCups((soldier, karst, delay) =>
        new Tossed(Cup, karst, soldier + besideSoldier, CupTime) { Start = Chest, Arc = 110, Turn = -720, Delay = delay, StaysThere = true });

    public void BeginHumming() => Work.Start(this, HummedNotes.Float(Players.PLAYER_0, HummedSong));

    private void TossCups(Func<Vector2, Vector2, float, Tossed> toss)
    {
        var karst = bossPositionsController.CurrentPlace!.Transform.Position.ToVector2();
        var soldiers = world!.GetPlayerUnits(Players.PLAYER_0).FindAll(static unit => unit.IsAlive() && unit.Get<ArmyUnitScript>() != null);
        for (var i = 0; i < soldiers.Count; i++) toss(soldiers[i].GetPosition(), karst, i * BetweenCups).Fly();
    }
}
