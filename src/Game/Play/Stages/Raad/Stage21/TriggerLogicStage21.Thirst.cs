using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

// At each place, Karst drinks something else when he is losing: the coffee, the music and at last the light (see Nightfall).
public sealed partial class TriggerLogicStage21
{
    [NameOf("sprite")] private const string Cup = "karst_cup";
    [NameOf("song")] private const string HummedSong = "HummedMarch"; // until another one begins

    // World units and seconds.
    private const float Mouth = 125, CupHeight = 60, CupTime = 1.4f, BetweenCups = 0.12f;

    /// <summary>Each soldier's cup flies into his mouth.</summary>
    public void DrinkCoffee()
    {
        var karst = bossPositionsController.CurrentPlace!.Transform.Position.ToVector2();
        var soldiers = world!.GetPlayerUnits(Players.PLAYER_0).FindAll(static unit => unit.targetType == TargetType.Unit);
        for (var i = 0; i < soldiers.Count; i++)
            new Tossed(Cup, soldiers[i].GetPosition(), karst, CupTime) { Height = CupHeight, Landing = Mouth, Turn = 360, Delay = i * BetweenCups }.Fly();
    }

    public void BeginHumming() => Work.Start(this, HummedNotes.Float(Players.PLAYER_0, HummedSong));
}
