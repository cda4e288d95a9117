/*
 * Gives its unit a new rally point on the other side of its starting place whenever the last order
 * is done.
 */
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes its unit walk back and forth, so that its speed is visible.</summary>
internal sealed class Pacing : Component
{
    public float distance = 130;

    private ChangeRallyPointBehaviourBase order = null!;
    private Vector2 home;
    private bool isBack;

    protected override void OnStart()
    {
        order = Get<ChangeRallyPointBehaviourBase>()!;
        home = Transform.Position.ToVector2();
    }

    protected override void OnPhysicsStep()
    {
        // A requested order may not be active yet. Without the second check, the side would flip
        // again at each step until the walk begins. The targets are home + 130, then home - 130,
        // and so on.
        if (order.isActive || order.RallyPointRequested) return;
        isBack = !isBack;
        order.ChangeRallyPoint(home + new Vector2(isBack ? distance : -distance, 0), showFeedback: false);
    }
}
