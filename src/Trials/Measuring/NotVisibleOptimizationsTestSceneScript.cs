namespace Quellmarch.Developer;

/// <summary>Bubbles that pause while they are out of view.</summary>
internal sealed class NotVisibleOptimizationsTestSceneScript : Component
{
    public SceneObject[] bubbles = [];

    protected override void OnStart()
    {
        foreach (var bubble in bubbles) bubble.AddComponentIfNotExist<MyDisableAnimationWhenNotVisibleScript>();
    }
}
