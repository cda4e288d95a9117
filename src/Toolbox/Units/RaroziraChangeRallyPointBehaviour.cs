using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>
/// An order to a point inside the portal leads to its entrance, like <see cref="RaroziraSquadBehaviour"/>, but for a unit without a squad.
/// The portal can be used as soon as it is set.
/// </summary>
public sealed class RaroziraChangeRallyPointBehaviour : ChangeRallyPointBehaviour
{
    private RaadBossPortalPositionData? portal;

    public void ConfigurePortal(RaadBossPortalPositionData data) => portal = data;

    public Vector2 GetPosition(Vector2 point) => portal?.Redirect(point) ?? point;

    public override void ChangeRallyPoint(Vector2 position, float delay, bool showFeedback) =>
        base.ChangeRallyPoint(GetPosition(position), delay, showFeedback);

    public override void JustChangeRallyPoint(Vector2 position, bool showFeedback) => base.JustChangeRallyPoint(GetPosition(position), showFeedback);
}
