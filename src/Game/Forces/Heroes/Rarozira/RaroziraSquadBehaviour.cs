namespace Quellmarch.Heroes;

/// <summary>While a portal is open, an order to a point inside it leads to its entrance.</summary>
public sealed class RaroziraSquadBehaviour : HeroSquadBehaviour
{
    private RaadBossPortalPositionData portal;
    private bool entryPointConfigured;

    /// <summary>Where a single blow kills her, a place beside the one that the player has chosen can be the wrong one.</summary>
    public override bool KeepsToPlace => true;

    /// <summary>Doesn't open the portal yet.</summary>
    public void ConfigurePortal(RaadBossPortalPositionData data) => portal = data;

    public void ActivatePortal() => entryPointConfigured = true;

    public void DeactivatePortal() => entryPointConfigured = false;

    public Vector2 GetPosition(Vector2 point) => entryPointConfigured ? portal.Redirect(point) : point;

    public override void MoveFormation(Vector2 point, bool showFeedback, bool forStop = false) =>
        base.MoveFormation(forStop ? point : GetPosition(point), showFeedback, forStop);
}
