using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>
/// The fog that the main player sees. One camera gathers in a texture where his lights ever shone; another one draws that
/// texture in green and the lights of now in red. The result lies over the world, which is dark where the texture is.
/// </summary>
[Order(100)] // after whatever moves its object late in the frame
public sealed class FogOfWarTextureScript : Component
{
    /// <summary>For eyes that see less far, nothing stays explored.</summary>
    internal const float SmallestExplored = 40;

    /// <summary>World units to a texel. Coarse ones cost less, and nobody sees them in what is soft.</summary>
    public int worldFraction = 8;

    /// <summary>How far a light reaches beyond the range of the eyes. About where that ends, it has half its strength.</summary>
    public float visionBorderExtraRange = 75;

    /// <summary>How bright explored ground stays.</summary>
    public float exploredBrightness = 0.5f;

    /// <summary>Where nobody has ever been.</summary>
    public Color darkness = Color.Black;

    public Camera fogCamera = null!;
    public Camera exploredCamera = null!;

    /// <summary>All lights of now, for the fog camera.</summary>
    public MeshRenderer lights = null!;

    /// <summary>Those that leave explored ground behind, for the other one.</summary>
    public MeshRenderer exploringLights = null!;

    /// <summary>Shows the fog camera what is explored.</summary>
    public MeshRenderer exploredPicture = null!;

    /// <summary>Shows the fog over the world.</summary>
    public MeshRenderer fogTextureRenderer = null!;

    /// <summary>
    /// Who moves explores in one of so many frames: he doesn't get far meanwhile.
    /// A prime, as a game at several times the speed draws only every second, fifth or tenth frame, and everybody is to have his turn.
    /// </summary>
    private const int FramesToExplore = 7;

    private static readonly Color32 Red = new(255, 0, 0, 255), White = new(255, 255, 255, 255);

    private readonly List<FogTextureMeshVisionObjectScript> visions = [];
    private readonly Stack<FogTextureMeshVisionObjectScript> visionsPool = [];
    private SpriteDefinition picture = null!; // set in OnStart
    private int player, frame;

    public static FogOfWarTextureScript? Instance { get; private set; }

    /// <summary>Off, the light of closed eyes is gone at once.</summary>
    public static bool tweenVisionOnDestroy { get; set; } = true;

    public bool TextureVisible
    {
        get => fogTextureRenderer.Object.ActiveSelf;
        set => fogTextureRenderer.Object.SetActive(value);
    }

    /// <summary>Null for eyes of other players.</summary>
    public FogTextureMeshVisionObjectScript? CreateVision(UnitVisionScript eyes)
    {
        if (eyes.GetPlayer() != player) return null;
        if (!visionsPool.TryPop(out var vision)) vision = new FogTextureMeshVisionObjectScript();
        vision.Open(eyes);
        visions.Add(vision);
        return vision;
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnStart()
    {
        var mainPlayer = UniqueGameObjects.GetMainPlayer();
        player = mainPlayer == null ? Players.PLAYER0 : mainPlayer.player;
        var light = SpriteCache.Instance.GetSprite("fog_light");
        picture = light.Spritesheet!.Definitions[light.SpriteIndex];
        lights.Texture = exploringLights.Texture = light.Spritesheet.Texture;

        var world = UniqueGameObjects.GetWorld()!.GetWorldBounds();
        Aim(exploredCamera, world, "RenderTextureFogPreviousVision");
        Aim(fogCamera, world, "RenderTextureFogCurrentVision");
        Show(exploredPicture, exploredCamera, new Color(0, exploredBrightness, 0, 1));
        Show(fogTextureRenderer, fogCamera, Color.White);
        fogTextureRenderer.Material = new Material("Fog", Effect.Fog) { Color = darkness };
    }

    protected override void OnLateFrame()
    {
        lights.Mesh.Clear();
        exploringLights.Mesh.Clear();
        frame++;
        for (var i = visions.Count - 1; i >= 0; i--)
        {
            var vision = visions[i];
            if (vision.Update(visionBorderExtraRange))
            {
                Add(lights.Mesh, vision, Red);
                if (vision.Explores && (frame + i) % FramesToExplore == 0) Add(exploringLights.Mesh, vision, White);
                continue;
            }
            visionsPool.Push(vision);
            visions[i] = visions[^1];
            visions.RemoveAt(visions.Count - 1);
        }
    }

    protected override void OnDestroy()
    {
        exploredCamera.Target?.Unload();
        fogCamera.Target?.Unload();
    }

    private void Aim(Camera camera, Bounds world, string name)
    {
        camera.Target = new RenderTexture(name, (int)(world.Size.X / worldFraction), (int)(world.Size.Y / worldFraction));
        camera.Size = world.Size.Y;
        camera.Transform.SetPosition2(world.Center.ToVector2());
    }

    /// <summary>Lays a camera's picture over what the camera sees.</summary>
    private static void Show(MeshRenderer renderer, Camera camera, Color color)
    {
        renderer.Texture = camera.Target!.Texture;
        renderer.Mesh.AddQuad(camera.View, color.Premultiplied());
    }

    private void Add(Mesh mesh, FogTextureMeshVisionObjectScript vision, Color32 color)
    {
        var scale = 2 * vision.Reach / picture.FullArea.Width;
        var last = 0;
        for (var i = 0; i < 4; i++) last = mesh.Add(vision.Position + picture.Positions[i] * scale, picture.Uvs[i], color);
        mesh.AddTriangle(last - 3, last - 2, last - 1);
        mesh.AddTriangle(last - 3, last - 1, last);
    }
}
