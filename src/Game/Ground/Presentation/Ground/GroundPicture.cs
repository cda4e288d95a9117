using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Meta;

namespace Quellmarch.Presentation;

/// <summary>
/// The painted ground of a scene. The workshop paints it from the scene's file, with its walkable areas, roads and marks. This
/// component shows the picture behind everything else.
/// </summary>
public sealed class GroundPicture : Component, WorldBoundsProvider
{
    private const float Depth = 5000; // behind the farthest layer
    private const int LongestUpload = 10; // frames; where drawing is slow, no moment is ever good

    private static readonly Dictionary<string, Texture> readAhead = []; // until they are displayed

    private readonly List<MeshRenderer> tiles = [];

    /// <summary>Has to be unique among all scenes.</summary>
    public string picture = "";

    public Planet planet;

    /// <summary>One of the planet's looks, such as "canyon". Empty is the plain one.</summary>
    public string look = "";

    /// <summary>The area that the picture covers, in scene coordinates.</summary>
    public Rect area;

    /// <summary>A different seed changes the positions of stones and trees.</summary>
    public int seed = 1;

    public IReadOnlyList<MeshRenderer> Tiles => tiles;

    public Bounds GetWorldBounds() => new(new Vector3(area.Center, 0), new Vector3(area.Size, 0));

    /// <summary>
    /// Loads the pictures of a template before it is copied. They are large, and would otherwise cause a delay when they are
    /// displayed.
    /// </summary>
    public IEnumerator<Wait> ReadAhead()
    {
        foreach (var (name, _) in GroundTiles.Of(picture, area))
        {
            if (Read(name) is not { } texture) continue;
            readAhead[name] = texture;
            yield return Wait.Until(() => texture.IsReady);
            texture.Preload();
            for (var frames = 0; frames < LongestUpload && !texture.IsAtHand; frames++) yield return Wait.Frame;
        }
    }

    protected override void OnCreate()
    {
        foreach (var (name, place) in GroundTiles.Of(picture, area)) Show(name, place);
    }

    protected override void OnDestroy() => tiles.ForEach(static tile => tile.Texture!.Unload());

    /// <summary>Null if the workshop hasn't painted it.</summary>
    internal static Texture? Read(string tile)
    {
        var set = new AssetsConfigurationProvider().GetConfigurationForDevice(float.MaxValue).scalingVariantSuffix;
        return AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, tile + set);
    }

    private void Show(string name, Rect place)
    {
        if (!readAhead.Remove(name, out var texture)) texture = Read(name);
        if (texture == null)
        {
            Log.Error($"The ground picture {name} is missing.", this);
            return;
        }
        texture.Preload();
        var tile = new SceneObject(name, Object).Add<MeshRenderer>();
        tile.Texture = texture;
        tile.Transform.Place(new Vector3(place.X, place.Y, Depth));
        tile.Mesh.AddQuad(new Rect(0, 0, place.Width, place.Height), Color.White.Premultiplied());
        tiles.Add(tile);
    }
}
