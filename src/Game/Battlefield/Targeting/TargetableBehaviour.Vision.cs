using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

// What it sees for its owner. Without a vision system in the scene there is nothing to do, and everybody sees everything.
public partial class TargetableBehaviour
{
    // Its own eyes, by owner: who is converted and comes back gets his old ones.
    private readonly UnitVisionScript?[] visionPerPlayer = new UnitVisionScript?[Players.TOTAL_PLAYERS];
    private PlayerVision? cachedPlayerVision;

    /// <summary>Set by that component, for entities that the fog can hide.</summary>
    public VisibleComponent? Visible { get; set; }

    /// <summary>Whether the player looks at it now: nobody needs blood and smoke elsewhere.</summary>
    public bool IsOnScreen => Visible == null || Visible.IsVisibleAndInsideCamera();

    /// <summary>Whether its player sees the other one.</summary>
    public bool InsideVision(TargetableBehaviour other) =>
        playerName == other.playerName || cachedPlayerVision == null || cachedPlayerVision.InsideVision(other.GetPosition(), other.visionBounds);

    /// <summary>Gives it eyes for its present owner.</summary>
    private void SetUpVision()
    {
        var system = VisionSystemScript.Instance;
        if (system == null) return;
        cachedPlayerVision = system.GetPlayerVision(player);
        if (visionPerPlayer[player] == null && visionRange > 0 && Get<SquadBehaviour>() == null)
            visionPerPlayer[player] = system.CreateVision(this);
        EnableVision(IsActiveAndEnabled);
    }

    private void EnableVision(bool enable)
    {
        var vision = visionPerPlayer[player];
        if (vision != null) vision.Enabled = enable;
    }
}
