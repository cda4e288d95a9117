using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Freezes all animations of a unit and resumes them.</summary>
public class Sprite2dSpriteAnimatorFreezeLogic
{
    private readonly List<SpriteAnimator> animators = [];

    public virtual void FreezeUnit(SceneObject unit)
    {
        unit.GetAllInChildren(animators, includeInactive: true);
        foreach (var animator in animators) animator.Pause();
        animators.Clear();
    }

    public virtual void UnfreezeUnit(SceneObject unit)
    {
        unit.GetAllInChildren(animators, includeInactive: true);
        foreach (var animator in animators) animator.Resume();
        animators.Clear();
    }
}
