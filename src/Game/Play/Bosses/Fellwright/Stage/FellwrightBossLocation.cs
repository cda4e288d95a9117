using Quellmarch.Battlefield;

namespace Quellmarch.Bosses;

/// <summary>
/// A place where the boss of the Fellwright comes up, and everything that belongs to it. Its children are the points where the ground can
/// burst.
/// </summary>
public sealed class FellwrightBossLocation : Component
{
    /// <summary>The base that the boss comes to wreck.</summary>
    public SceneObject blastCenterReferenceObject = null!;

    /// <summary>Shown once that base is destroyed.</summary>
    public FellwrightBossBlastDamageZone? blastDamageZone;

    /// <summary>The crystal that the boss breaks through when it comes up.</summary>
    public SceneObject bossCrystal = null!;

    /// <summary>The boss's way here. The ground bursts at one child after the other.</summary>
    public SceneObject initialCinematicStomps = null!;

    /// <summary>Uncovers the place while the boss arrives.</summary>
    public FixedUnitVisionScript cinematicVision = null!;

    /// <summary>The paths that its hands hit: "LeftAttack" and "RightAttack".</summary>
    public SceneObject stompAttacks = null!;

    public Vector2 Position => Transform.Position.ToVector2();

    /// <summary>Where the camera sees the whole place. The HUD covers the upper part of the screen.</summary>
    public Vector2 View => Position + new Vector2(0, 70);

    public FellwrightBossStompConfiguration GetStomps()
    {
        var areas = new List<FellwrightStompArea>();
        Object.GetAllInChildren(areas);
        var stomps = new FellwrightBossStompConfiguration();
        areas.RemoveAll(static area => area is FellwrightStompAreaCinematic); // these belong to the boss's way here
        foreach (var area in areas) stomps.stompAreas.Add(area.Transform.Position.ToVector2());
        return stomps;
    }
}
