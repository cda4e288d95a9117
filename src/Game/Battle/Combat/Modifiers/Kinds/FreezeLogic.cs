using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Makes units look frozen.</summary>
public interface FreezeLogic
{
    void FreezeUnit(SceneObject unit);
    void UnfreezeUnit(SceneObject unit);
}

/// <summary>For units with their own way to look frozen.</summary>
public interface FreezeHandler : IEngineObject
{
    void Freeze();
    void Unfreeze();
}

/// <summary>
/// Stops all animations. The animators are disabled instead of paused: the unit is stunned too, so it starts its resting clip, which
/// would end a pause.
/// </summary>
public sealed class Sprite2dSpriteAnimatorFreezeLogic : FreezeLogic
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
