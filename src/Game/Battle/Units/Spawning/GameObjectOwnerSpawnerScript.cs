using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Creates decals and other small objects around its own while it is enabled, and moves them along.</summary>
public sealed class GameObjectOwnerSpawnerScript : Component
{
    public List<TemplateConfiguration> templateConfigurations = [];

    private readonly List<SceneObject?> ownedObjects = []; // in the order of the configurations
    private readonly Vector2Monitor positionMonitor = new(Vector2.Zero);

    public void ForceDestroyOwnedObjects()
    {
        foreach (var owned in ownedObjects)
            if (owned != null) PoolManager.ReturnToPoolOrDestroy(owned);
        ownedObjects.Clear();
    }

    protected override void OnEnable()
    {
        foreach (var configuration in templateConfigurations) ownedObjects.Add(Spawn(configuration));
        Arrange();
    }

    protected override void OnDisable() => ForceDestroyOwnedObjects();

    protected override void OnLateFrame()
    {
        positionMonitor.Update(Transform.LocalPosition.ToVector2());
        if (positionMonitor.WasChanged()) Arrange();
    }

    private SceneObject? Spawn(TemplateConfiguration configuration)
    {
        var owned = PoolManager.Spawn(configuration.template);
        if (owned == null) return null;
        LayerDependencyScript.AddLayerDependency(owned, Object);
        var decal = owned.Get<GenericDecalScript>();
        if (decal != null) decal.Configure(configuration);
        return owned;
    }

    private void Arrange()
    {
        for (var i = 0; i < ownedObjects.Count; i++)
        {
            var owned = ownedObjects[i];
            if (owned == null) continue;
            owned.Transform.Place(Transform.Position + templateConfigurations[i].position * (Transform.LocalScale with { Z = 1 }));
            owned.Transform.LocalScale = Transform.LocalScale;
        }
    }

    public sealed class TemplateConfiguration
    {
        /// <summary>Relative to the owner; x and y are scaled with it.</summary>
        public Vector3 position;
        public Template template = null!;
        /// <summary>Used for decals.</summary>
        [NameOf("sprite")] public string spriteName = "";
    }
}
