using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

// The vision that it provides to its owner. Without a vision system in the scene, there is nothing to do and everyone sees everything.
public partial class TargetableBehaviour
{
    // Its vision for each owner. A converted unit that returns to its old owner uses the old one again.
    private readonly UnitVisionScript?[] visionPerPlayer = new UnitVisionScript?[Players.TOTAL_PLAYERS];
    private PlayerVision? cachedPlayerVision;

    /// <summary>Set by that component, for entities that the fog can hide.</summary>
    public VisibleComponent? Visible { get; set; }

    /// <summary>False while the fog hides it from the player. The view can be elsewhere.</summary>
    public bool IsSeen => Visible == null || Visible.IsVisible();

    /// <summary>Whether the player can see it right now. Blood and smoke aren't needed elsewhere.</summary>
    public bool IsOnScreen => Visible == null || Visible.IsVisibleAndInsideCamera();

    /// <summary>Whether its owner can see the other one.</summary>
    public bool InsideVision(TargetableBehaviour other) =>
        playerName == other.playerName || cachedPlayerVision == null || cachedPlayerVision.Sees(other.GetPosition(), other.visionBounds);

    /// <summary>Creates the vision for its current owner.</summary>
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
