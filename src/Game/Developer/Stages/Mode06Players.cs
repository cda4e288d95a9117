using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>Turns one barrier after the other before he goes through it. The way to the left blade leads back over the handle.</summary>
internal sealed class Mode06Winner : SwitchPlayer
{
    private const string LeftNeck = "SwitchCoreLeft";

    private static readonly string[] way =
        ["SwitchBarrierAreaOne", "SwitchBridgeTwo", "SwitchCoreRight", "SwitchBridgeOne", LeftNeck, "SwitchCoreTop", "SwitchCoreVictory"];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("SquadPosition2"));
            var next = Array.Find(way, static console => !IsOurs(console)) ?? way[^1];
            if (next != LeftNeck || SceneObject.Find("BridgeOne")!.GetInChildren<GroundArea>() is var grown && grown != null) Advance(PlaceOf(next) + new Vector2(0, -40)); // else they take the deadly way
            yield return Wait.Seconds(0.5f); // a look around
        }
    }
}

/// <summary>Has never been told not to touch anything, and orders twice what didn't work once.</summary>
internal sealed class Mode06Toucher : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("SquadPosition2"));
            SendAll(PlaceOf("Behind the barrier"), near: 60);
            yield return Wait.Seconds(2);
        }
    }
}
