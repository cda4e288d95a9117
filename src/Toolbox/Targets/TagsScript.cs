using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Lets its object be found by its tag while it is enabled.</summary>
public sealed class TagsScript : Component
{
    // The first tagged object creates the register, because objects enabled before that would never be found.
    protected override void OnEnable()
    {
        TagsController.Init();
        TagsController.RegisterObject(Object.Tag, Object);
    }

    protected override void OnDisable() => TagsController.UnregisterObject(Object.Tag, Object);
}
