using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Makes units look frozen.</summary>
public interface FreezeLogic
{
    void FreezeUnit(SceneObject unit);
    void UnfreezeUnit(SceneObject unit);
}

/// <summary>For a unit that shows it in its own way.</summary>
public interface FreezeHandler : IEngineObject
{
    void Freeze();
    void Unfreeze();
}

/// <summary>
/// Holds all animations. They are switched off, not paused: the unit is stunned too and starts to show itself at rest, which
/// would end a pause.
/// </summary>
public class Sprite2dSpriteAnimatorFreezeLogic : FreezeLogic
{
    private static readonly List<SpriteAnimator> animators = [];

    public void FreezeUnit(SceneObject unit) => Switch(unit, false);

    public void UnfreezeUnit(SceneObject unit) => Switch(unit, true);

    private static void Switch(SceneObject unit, bool on)
    {
        animators.Clear();
        unit.GetAllInChildren(animators, includeInactive: true);
        foreach (var animator in animators) animator.Enabled = on;
        animators.Clear();
    }
}
