using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Presentation;

/// <summary>
/// The painted ground of a scene. The workshop paints it from the scene's own file: its areas to walk on, its roads and
/// marks. Here the picture is shown behind everything else.
/// </summary>
public sealed class GroundPicture : Component, WorldBoundsProvider
{
    private const float Depth = 5000; // behind the farthest layer

    /// <summary>Unique among all scenes.</summary>
    public string picture = "";

    public Planet planet;

    /// <summary>What the picture covers, in the scene's coordinates.</summary>
    public Rect area;

    /// <summary>Another one scatters stones and trees anew.</summary>
    public int seed = 1;

    public Bounds GetWorldBounds() => new(new Vector3(area.Center, 0), new Vector3(area.Size, 0));

    protected override void OnCreate()
    {
        var set = new AssetsConfigurationProvider().GetConfigurationForDevice(float.MaxValue).scalingVariantSuffix;
        foreach (var (name, place) in GroundTiles.Of(picture, area)) Show(name + set, place);
    }

    private void Show(string name, Rect place)
    {
        var texture = AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, name);
        if (texture == null)
        {
            Log.Error($"The ground picture {name} is missing.", this);
            return;
        }
        var tile = new SceneObject(name, Object).Add<MeshRenderer>();
        tile.Texture = texture;
        tile.Transform.Place(new Vector3(place.X, place.Y, Depth));
        tile.Mesh.AddQuad(new Rect(0, 0, place.Width, place.Height), Color.White.Premultiplied());
    }
}
