using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Everything that the workshop draws and synthesizes, as it is in the game: <c>./play --scene gallery</c>. The arrow keys or a click
/// select a page, and the wheel scrolls it. F mirrors the figures, B changes the background, Space stops them, and the period key goes on
/// by one frame. On a page with sounds, a click or the left and right arrows play one.
/// </summary>
internal static class GalleryScene
{
    public static void Build()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Size = Screen.Height;
        camera.Object.Add<Gallery>();

        var sources = new SceneObject("Sprites");
        sources.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = "sheets/all";
        sources.Add<AnimationsDataBehaviour>().animationsPlists = ["clips/all"];
        sources.Add<SpriteResourceManager>();
    }

    internal sealed class Gallery : Component
    {
        private const float MenuWidth = 226;
        private const float HelpHeight = 22;

        // Earth, metal and snow, like the ground in the game.
        private static readonly Color[] grounds = [Color.FromHex(0x8A6B4F), Color.FromHex(0x4A5468), Color.FromHex(0xC9D6E4)];

        private Camera camera = null!;
        private GalleryWall wall = null!;
        private GallerySounds sounds = null!;
        private GalleryMenu menu = null!;
        private List<GalleryPage> pages = [];
        private int page, ground;
        private bool flipped, stepping;

        protected override void OnStart()
        {
            camera = Get<Camera>()!;
            camera.ClearColor = grounds[ground];
            AudioLoader.LoadCommonSounds();
            AudioLoader.LoadSoundsGroup("MainMenuMusicAndSounds");
            AudioLoader.LoadSoundsGroup("MapMusicAndSounds");
            pages = [.. GalleryCatalog.Read(SpriteCache.Instance), .. GallerySounds.Pages()];
            var screen = camera.Extents;
            wall = new SceneObject("Wall").Add<GalleryWall>();
            wall.Area = new Rect(screen.X + MenuWidth, screen.Y + HelpHeight, screen.Width - MenuWidth, screen.Height - HelpHeight);
            sounds = new SceneObject("Sounds").Add<GallerySounds>();
            sounds.Area = wall.Area;
            menu = new SceneObject("Menu").Add<GalleryMenu>();
            menu.Transform.Position = new Vector3(0, 0, -100);
            menu.Area = new Rect(screen.X, screen.Y, MenuWidth, screen.Height);
            menu.Begin(pages);
            AddHelp(screen);
            Choose(0);
        }

        protected override void OnFrame()
        {
            if (Input.Pressed(Key.Escape)) GameLoop.RequestQuit();
            if (Input.Pressed(Key.DownArrow)) Choose(page + 1);
            if (Input.Pressed(Key.UpArrow)) Choose(page - 1);
            if (Input.Pressed(Key.PageDown)) wall.Scroll(6);
            if (Input.Pressed(Key.PageUp)) wall.Scroll(-6);
            if (Input.Pressed(Key.B)) camera.ClearColor = grounds[ground = (ground + 1) % grounds.Length];
            if (Input.Pressed(Key.F)) Turn();
            TurnWheel();
            if (Input.Pressed(Key.Mouse0)) Click(camera.ScreenToWorld(Input.Pointer));
            StopOrStep();
        }

        private void Click(Vector2 point)
        {
            if (menu.PageAt(point) is >= 0 and var clicked) Choose(clicked);
            else sounds.Click(point);
        }

        private void Turn()
        {
            flipped = !flipped;
            Choose(page);
        }

        private void TurnWheel()
        {
            if (Input.Wheel == 0) return;
            if (menu.PageAt(camera.ScreenToWorld(Input.Pointer)) < 0) wall.Scroll(-Input.Wheel);
            else Choose(page - Math.Sign(Input.Wheel));
        }

        /// <summary>A step is one frame of the clips, which is two frames on the screen.</summary>
        private void StopOrStep()
        {
            if (Input.Pressed(Key.Space)) Time.Scale = Time.Scale > 0 ? 0 : 1;
            if (stepping) (Time.Scale, stepping) = (0, false);
            if (Input.Pressed(Key.Period)) (Time.Scale, stepping) = (2, true);
        }

        private void Choose(int which)
        {
            if (pages.Count == 0) return;
            page = (which + pages.Count) % pages.Count;
            menu.Choose(page);
            wall.Show(pages[page], flipped);
            sounds.Show(pages[page]);
        }

        private static void AddHelp(Rect screen)
        {
            var help = new SceneObject("Help").Add<TextMesh>();
            var bar = new SceneObject("Help bar").Add<GalleryPanel>();
            (bar.Area, bar.Color) = (new Rect(screen.X, screen.Y, screen.Width, HelpHeight), GalleryPanel.Dark);
            bar.Transform.Position = new Vector3(0, 0, -80);
            help.Text = "arrows, click: page    wheel: scroll    F: turn    B: ground    space: stop    period: next frame    left, right, click: sounds";
            help.Style = new TextStyle { Size = 12, Outline = 1.5f, Wraps = false };
            help.Transform.Position = new Vector3(screen.Center.X + MenuWidth / 2, screen.Y + HelpHeight / 2, -90);
        }
    }
}
