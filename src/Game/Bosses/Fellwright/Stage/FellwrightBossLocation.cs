using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>One place at which the boss of the Fellwright comes up, with all that belongs to it. Its children say where the ground may burst.</summary>
public sealed class FellwrightBossLocation : Component
{
    /// <summary>The base that it comes to wreck.</summary>
    public SceneObject blastCenterReferenceObject = null!;

    /// <summary>Shown when that base is gone.</summary>
    public FellwrightBossBlastDamageZone? blastDamageZone;

    /// <summary>What it breaks through when it comes up.</summary>
    public SceneObject bossCrystal = null!;

    /// <summary>Its way here: below each child the ground bursts, one after the other.</summary>
    public SceneObject initialCinematicStomps = null!;

    /// <summary>Sees the place while it arrives.</summary>
    public FixedUnitVisionScript cinematicVision = null!;

    /// <summary>Where its hands beat: "LeftAttack" and "RightAttack".</summary>
    public SceneObject stompAttacks = null!;

    public Vector2 Position => Transform.Position.ToVector2();

    /// <summary>Where the camera sees all of it: the HUD lies over the upper part of the screen.</summary>
    public Vector2 View => Position + new Vector2(0, 70);

    public FellwrightBossStompConfiguration GetStomps()
    {
        var areas = new List<FellwrightStompArea>();
        Object.GetAllInChildren(areas);
        var stomps = new FellwrightBossStompConfiguration();
        areas.RemoveAll(static area => area is FellwrightStompAreaCinematic); // those of its way
        foreach (var area in areas) stomps.stompAreas.Add(area.Transform.Position.ToVector2());
        return stomps;
    }
}
