using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Command;

/// <summary>This enemy hovers just above the ground. Only squads that can hit flyers can hit it, but nobody would call it a flyer.</summary>
public sealed class HoveringScript : Component
{
    [NameOf("text")] public const string CantHitFlyers = "REFUSED_FLYER";

    [NameOf("text")] public string reason = "";

    /// <summary>What to tell the player if a squad can't hit this enemy in the air.</summary>
    public static string WhyNobodyCanHit(TargetableBehaviour enemy) => enemy.Get<HoveringScript>() is { } hovering ? hovering.reason : CantHitFlyers;
}
