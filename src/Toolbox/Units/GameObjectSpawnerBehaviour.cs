namespace Quellmarch.Toolbox;

/// <summary>A placeholder in a scene. When it is created, a copy of its template replaces it.</summary>
public class GameObjectSpawnerBehaviour : Component
{
    public Template? gameObjectTemplate;

    /// <summary>The copy's name. Empty keeps the template's.</summary>
    public string gameObjectName = "";

    /// <summary>Uses the template's own position, relative to the placeholder's parent.</summary>
    public bool useTemplatePosition;

    protected override void OnCreate()
    {
        if (gameObjectTemplate == null)
        {
            Log.Error("gameObjectTemplate is null", Object);
            return;
        }
        ConfigureObject(gameObjectTemplate.Instantiate());
        Object.DestroyNow();
    }

    protected virtual void ConfigureObject(SceneObject copy)
    {
        // Layouts and formations depend on the order of the children.
        var index = Transform.SiblingIndex;
        copy.Transform.SetParent(Transform.Parent, keepWorld: !useTemplatePosition);
        copy.Transform.SiblingIndex = index;
        if (!useTemplatePosition) copy.Transform.Place(Transform.Position);
        ConfigureGameObjectName(copy);
    }

    protected void ConfigureGameObjectName(SceneObject copy)
    {
        if (gameObjectName.Length > 0) copy.Name = gameObjectName;
    }
}

/// <summary>Leaves the copy at the root of the scene, at the template's position.</summary>
public sealed class GameObjectSpawnerRootBehaviour : GameObjectSpawnerBehaviour
{
    protected override void ConfigureObject(SceneObject copy) => ConfigureGameObjectName(copy);
}
