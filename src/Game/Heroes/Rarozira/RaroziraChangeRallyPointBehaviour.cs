using System.Numerics;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>The same for a unit whose orders come from elsewhere. It knows a portal as soon as it is told of it.</summary>
public class RaroziraChangeRallyPointBehaviour : ChangeRallyPointBehaviour
{
    private RaadBossPortalPositionData? portal;

    public void ConfigurePortal(RaadBossPortalPositionData data) => portal = data;

    public Vector2 GetPosition(Vector2 point) => portal?.Redirect(point) ?? point;

    public override void ChangeRallyPoint(Vector2 position, float delay, bool showFeedback) =>
        base.ChangeRallyPoint(GetPosition(position), delay, showFeedback);

    public override void JustChangeRallyPoint(Vector2 position, bool showFeedback) => base.JustChangeRallyPoint(GetPosition(position), showFeedback);
}
