using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Bubbles that rest while they are out of sight.</summary>
internal sealed class NotVisibleOptimizationsTestSceneScript : Component
{
    public SceneObject[] bubbles = [];

    protected override void OnStart()
    {
        foreach (var bubble in bubbles) bubble.AddComponentIfNotExist<MyDisableAnimationWhenNotVisibleScript>();
    }
}
