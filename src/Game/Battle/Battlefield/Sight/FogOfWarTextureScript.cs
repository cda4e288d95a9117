using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>
/// The fog as the main player sees it. One camera collects in a texture everything that the player's lights ever reached. A second
/// camera draws this texture in green and the current lights in red. The result covers the world and darkens it where the texture is
/// dark.
/// </summary>
[Order(100)] // after everything that moves its object late in the frame
public sealed class FogOfWarTextureScript : Component
{
    /// <summary>Units with a smaller range don't explore the ground.</summary>
    internal const float SmallestExplored = 40;

    /// <summary>World units per texel. A coarse texture is faster, and the soft edges hide the difference.</summary>
    public int worldFraction = 8;

    /// <summary>The brightness of explored ground, darker than any ground that <see cref="FogLight"/> calls lit.</summary>
    public float exploredBrightness = 0.3f;

    /// <summary>The color of unexplored ground.</summary>
    public Color darkness = Color.Black;

    public Camera fogCamera = null!;
    public Camera exploredCamera = null!;

    /// <summary>All current lights, drawn by the fog camera.</summary>
    public MeshRenderer lights = null!;

    /// <summary>The lights that explore the ground, drawn by the other camera.</summary>
    public MeshRenderer exploringLights = null!;

    /// <summary>Shows the explored ground to the fog camera.</summary>
    public MeshRenderer exploredPicture = null!;

    /// <summary>Shows the fog above the world.</summary>
    public MeshRenderer fogTextureRenderer = null!;

    /// <summary>
    /// A moving unit only explores in one of this many frames, because it doesn't get far in between. It is a prime number: when the
    /// game runs several times faster, only every second, fifth or tenth frame is drawn, and every unit still has to get its turn.
    /// </summary>
    private const int FramesToExplore = 7;

    private const float Beyond = 400; // world units
    private const int Corners = 48;   // of a wide light

    private static readonly Color32 red = new(255, 0, 0, 255), white = new(255, 255, 255, 255);

    private readonly List<FogTextureMeshVisionObjectScript> visions = [];
    private readonly Stack<FogTextureMeshVisionObjectScript> visionsPool = [];
    private SpriteDefinition picture = null!; // set in OnStart
    private int player, frame;

    public static FogOfWarTextureScript? Instance { get; private set; }

    /// <summary>If false, lights disappear immediately instead of fading.</summary>
    public static bool tweenVisionOnDestroy { get; set; } = true;

    public bool TextureVisible
    {
        get => fogTextureRenderer.Object.ActiveSelf;
        set => fogTextureRenderer.Object.SetActive(value);
    }

    /// <summary>Null if the vision belongs to a different player.</summary>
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
        AddBeyond(fogTextureRenderer.Mesh, fogCamera.View);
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
            if (vision.Update())
            {
                Add(lights.Mesh, vision, red);
                if (vision.Explores && (frame + i) % FramesToExplore == 0) Add(exploringLights.Mesh, vision, white);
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

    /// <summary>Displays a camera's picture over the area that the camera shows.</summary>
    private static void Show(MeshRenderer renderer, Camera camera, Color color)
    {
        renderer.Texture = camera.Target!.Texture;
        renderer.Mesh.AddQuad(camera.View, color.Premultiplied());
    }

    /// <summary>Above and below the world, where the view goes to make room for panels, it is as dark as at the edge.</summary>
    private static void AddBeyond(Mesh mesh, Rect world)
    {
        foreach (var (edge, way, v) in ((float, float, float)[])[(world.Top, Beyond, 0), (world.Y, -Beyond, 1)])
        {
            var first = mesh.Add(new Vector2(world.X, edge), new Vector2(0, v), Color.White.Premultiplied());
            mesh.Add(new Vector2(world.Right, edge), new Vector2(1, v), Color.White.Premultiplied());
            mesh.Add(new Vector2(world.Right, edge + way), new Vector2(1, v), Color.White.Premultiplied());
            mesh.Add(new Vector2(world.X, edge + way), new Vector2(0, v), Color.White.Premultiplied());
            mesh.AddTriangle(first, first + 1, first + 2);
            mesh.AddTriangle(first, first + 2, first + 3);
        }
    }

    private void Add(Mesh mesh, FogTextureMeshVisionObjectScript vision, Color32 color)
    {
        var bright = FogLight.GetBright(vision.Reach);
        if (bright > vision.Reach / 2)
        {
            AddWide(mesh, vision.Position, bright, vision.Reach, color);
            return;
        }
        var scale = 2 * vision.Reach / picture.FullArea.Width;
        var last = 0;
        for (var i = 0; i < 4; i++) last = mesh.Add(vision.Position + picture.Positions[i] * scale, picture.Uvs[i], color);
        mesh.AddTriangle(last - 3, last - 2, last - 1);
        mesh.AddTriangle(last - 3, last - 1, last);
    }

    /// <summary>The outer half of the picture, where it fades out, becomes a ring around a bright disc.</summary>
    private void AddWide(Mesh mesh, Vector2 place, float bright, float reach, Color32 color)
    {
        var radius = picture.FullArea.Width / 2;
        var middle = mesh.Add(place, GetUv(Vector2.Zero), color);
        for (var i = 0; i <= Corners; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / Corners);
            var way = new Vector2(x, y).ApplyGamePerspective();
            var inner = mesh.Add(place + way * bright, GetUv(way * radius / 2), color);
            var outer = mesh.Add(place + way * reach, GetUv(way * radius), color);
            if (i == 0) continue;
            mesh.AddTriangle(middle, inner - 2, inner);
            mesh.AddTriangle(inner - 2, outer - 2, outer);
            mesh.AddTriangle(inner - 2, outer, inner);
        }
    }

    /// <summary>The texture's point for a place in the picture.</summary>
    private Vector2 GetUv(Vector2 place)
    {
        var share = (place - picture.Positions[0]) / (picture.Positions[2] - picture.Positions[0]);
        return picture.Uvs[0] + Vector2.Clamp(share, Vector2.Zero, Vector2.One) * (picture.Uvs[2] - picture.Uvs[0]);
    }
}
