using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Keeps an entity visible in the player's fog the way it was last seen.</summary>
public sealed class FogLastViewConfiguratorScript : Component
{
    /// <summary>The sprite shown in the fog. Without a name, it is the one shown last.</summary>
    [NameOf("sprite")] public string spriteName = "";

    /// <summary>Contains the sprites to remember; the default is the entity itself.</summary>
    public SceneObject? referenceTransform;

    private static readonly List<Sprite> found = [];

    private FogLastViewObjectScript? marker;

    public TargetableBehaviour? TargetableBehaviour { get; private set; }

    internal bool HasMarker => marker != null;

    /// <summary>For a structure that leaves a ruin. An empty name changes nothing.</summary>
    public void SetSpriteName(string? name)
    {
        if (!string.IsNullOrEmpty(name)) spriteName = name;
    }

    /// <summary>Whether the player sees it here in the fog, the way he remembers it.</summary>
    public bool IsRememberedAt(Vector2 point) => marker is { Exists: true } shown && shown.IsDrawnAt(point);

    internal void Attach(FogLastViewObjectScript marker) => this.marker = marker;

    /// <summary>Copies the entity's appearance and position to the marker.</summary>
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
