using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Lets an entity stay in the player's fog as he last saw it.</summary>
public class FogLastViewConfiguratorScript : Component
{
    /// <summary>Stands for it; without a name, whatever it showed last.</summary>
    [NameOf("sprite")] public string spriteName = "";

    /// <summary>Holds the sprites that are remembered; without one, the entity itself.</summary>
    public SceneObject? referenceTransform;

    private static readonly List<Sprite> found = [];

    private FogLastViewObjectScript? marker;

    public TargetableBehaviour? TargetableBehaviour { get; private set; }

    internal bool HasMarker => marker != null;

    /// <summary>For one that falls and leaves a ruin. An empty name changes nothing.</summary>
    public void SetSpriteName(string? name)
    {
        if (!string.IsNullOrEmpty(name)) spriteName = name;
    }

    internal void Attach(FogLastViewObjectScript marker) => this.marker = marker;

    /// <summary>Copies its look and place to the marker.</summary>
    internal void UpdateValues(FogLastViewObjectScript marker)
    {
        (referenceTransform != null ? referenceTransform : Object).GetAllInChildren(found);
        found.RemoveAll(static sprite => !sprite.Visible || !sprite.IsActiveAndEnabled);
        marker.Begin(Transform.Position, TargetableBehaviour!.visionBounds);
        if (spriteName.Length > 0 && found.Count > 0) marker.Add(found[0], SpriteCache.Instance.GetSprite(spriteName));
        else
            foreach (var sprite in found) marker.Add(sprite, sprite.Handle);
        found.Clear();
    }

    protected override void OnCreate() => TargetableBehaviour = Get<TargetableBehaviour>();

    protected override void OnDisable()
    {
        if (marker != null) marker.Leave();
        marker = null;
    }
}
