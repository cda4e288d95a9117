namespace Quellmarch.Presentation;

/// <summary>
/// Decides which objects are in front: it goes through the layers from back to front and gives each object its depth. Nothing else in
/// the game sorts objects. Each scene has one layer manager, which is created when the first object needs it.
/// </summary>
[Order(-100)] // so that the depths are set before the meshes are built at the end of the frame
public sealed class LayerManager : Component
{
    public const string LayerManagerTag = "LayerManager";
    public const string LayerManagerInstanceName = "~LayerManager";

    private const int FarthestDepth = 4900;

    private readonly Dictionary<Layer.LayerName, Layer> layers = [];
    private readonly List<Layer> renderOrder = [];

    public static LayerManager GetLayerManager()
    {
        var home = SceneObject.FindByTag(LayerManagerTag);
        if (home == null) home = new SceneObject(LayerManagerInstanceName) { Tag = LayerManagerTag };
        var manager = home.Get<LayerManager>();
        if (manager == null) manager = home.Add<LayerManager>();
        if (manager.renderOrder.Count == 0) CreateDefaultLayers(manager); // one from a scene file has no layers yet
        return manager;
    }

    /// <summary>Listed from back to front.</summary>
    public static void CreateDefaultLayers(LayerManager manager)
    {
        manager.AddLayer(Layer.LayerName.Decals, sorted: false);
        manager.AddLayer(Layer.LayerName.DecalsSorted, sorted: true);
        manager.AddLayer(Layer.LayerName.Entities, sorted: true);
        manager.AddLayer(Layer.LayerName.Bullets, sorted: false);
        manager.AddLayer(Layer.LayerName.SkyObjects, sorted: true);
        manager.AddLayer(Layer.LayerName.Fog, sorted: false);
        manager.AddLayer(Layer.LayerName.Hud, sorted: true);
    }

    public void AddLayer(Layer.LayerName name, bool sorted)
    {
        var layer = new Layer(sorted);
        layers.Add(name, layer);
        renderOrder.Add(layer);
    }

    public void AddToLayer(LayerBehaviour component) => layers[component.layerName].AddToLayer(component);

    public void RemoveFromLayer(LayerBehaviour component) => layers[component.layerName].RemoveFromLayer(component);

    public void SortEntities()
    {
        var start = FarthestDepth;
        foreach (var layer in renderOrder) start = layer.SortLayer(start);
    }

    // This runs in every frame, not only after physics steps: objects that follow something else write their position, including the
    // depth, each time.
    protected override void OnFrameSettled() => SortEntities();
}
