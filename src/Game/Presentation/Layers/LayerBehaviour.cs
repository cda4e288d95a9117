using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Puts its object into one of the layers of the battlefield, whose manager gives it a depth.</summary>
public class LayerBehaviour : Component
{
    [PerUse] public Layer.LayerName layerName; // a dead unit lies among the decals; its next use stands again

    /// <summary>Lets a tall or raised picture sort by its foot: it counts as standing that much lower.</summary>
    [PerUse] public float yAdjust;

    internal Vector3 cachedPosition; // as it was when the last sorting began
    internal float cachedHeight; // the same in the world: a parent may lie anywhere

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
