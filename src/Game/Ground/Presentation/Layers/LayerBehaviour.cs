namespace Quellmarch.Presentation;

/// <summary>Adds its object to one of the battlefield's layers. The layer manager then sets the object's depth.</summary>
public class LayerBehaviour : Component
{
    [PerUse] public Layer.LayerName layerName; // a dead unit moves to the layer of the decals, and the next use restores it

    /// <summary>Lets a tall or raised picture be sorted by its base: it is treated as if it were this much lower.</summary>
    [PerUse] public float yAdjust;

    internal Vector3 cachedPosition; // the value at the start of the last sorting
    internal float cachedHeight; // the same height in world units, because a parent can be anywhere

    private LayerManager? layerManager;
    private bool isListed;

    public Layer.LayerName LayerName => layerName;

    public void SetLayer(Layer.LayerName layerName)
    {
        if (this.layerName == layerName) return;
        var wasListed = isListed;
        Leave();
        this.layerName = layerName;
        if (wasListed) Join();
    }

    public void SetLayer(Layer.LayerName layerName, float yAdjust)
    {
        SetLayer(layerName);
        this.yAdjust = yAdjust;
    }

    public void CachePosition()
    {
        cachedPosition = GetPosition();
        cachedHeight = Transform.Position.Y;
    }

    public virtual Vector3 GetPosition() => Transform.LocalPosition;

    public virtual void SetPosition(Vector3 position) => Transform.LocalPosition = position;

    protected override void OnCreate() => layerManager = LayerManager.GetLayerManager();

    protected override void OnEnable() => Join();

    protected override void OnDisable() => Leave();

    private void Join()
    {
        if (layerManager == null) return;
        layerManager.AddToLayer(this);
        isListed = true;
    }

    private void Leave()
    {
        if (isListed && layerManager != null) layerManager.RemoveFromLayer(this);
        isListed = false;
    }
}
