using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Lets its object be found by its tag while it is enabled.</summary>
public class TagsScript : Component
{
    // Whoever comes first makes the register: an object that came before it would never be found.
    protected override void OnEnable()
    {
        TagsController.Init();
        TagsController.RegisterObject(Object.Tag, Object);
    }

    protected override void OnDisable() => TagsController.UnregisterObject(Object.Tag, Object);
}
