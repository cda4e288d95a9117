namespace Quellmarch.Engine.Drawing;

/// <summary>Something that is drawn directly onto the screen, over all cameras and in reference pixels, such as a canvas.</summary>
public interface IOverlay
{
    /// <summary>Higher ones are in front; equal ones stay in the order in which they were added.</summary>
    int Order { get; }

    void Draw(DrawList list);
}

/// <summary>One draw list and where it is drawn.</summary>
public readonly record struct DrawPass(DrawList List, RenderTexture? Target, Color? Clear);

/// <summary>The whole picture of a frame: cameras that draw into textures, those for the window, overlays, debug lines.</summary>
public static class Picture
{
    private static readonly List<Camera> cameras = [];
    private static readonly List<IOverlay> overlays = [];
    private static readonly DrawList overlayList = new();
    private static readonly DrawList debugList = new();

    /// <summary>The layers of the window's picture after this frame, in order.</summary>
    public static List<DrawPass> Passes { get; } = [];

    /// <summary>
    /// Hides everything behind it. While it is set, nothing behind it is drawn, so the pictures of a scene that was just loaded
    /// can reach the graphics card one by one.
    /// </summary>
    public static IOverlay? Curtain { get; set; }

    /// <summary>Some pictures of the scene haven't reached the graphics card yet. Always false without a window.</summary>
    public static bool IsArriving => Texture.Expected.Count > 0;

    /// <summary>The first camera that draws to the window: the world's.</summary>
    public static Camera? MainCamera
    {
        get
        {
            foreach (var camera in cameras)
                if (camera.Target == null) return camera;
            return null;
        }
    }

    public static void Add(IOverlay overlay) => overlays.Add(overlay);

    public static void Remove(IOverlay overlay) => overlays.Remove(overlay);

    /// <summary>Runs automatically at the end of each frame that is shown. Tests call it to look at the lists.</summary>
    public static void Build()
    {
        Passes.Clear();
        if (Curtain == null) DrawCameras();
        DrawOverlays();
        DrawDebugLines();
    }

    internal static void Add(Camera camera) => cameras.Add(camera);

    internal static void Remove(Camera camera) => cameras.Remove(camera);

    private static void DrawCameras()
    {
        SortCameras();
        foreach (var camera in cameras)
        {
            camera.Collect();
            Passes.Add(new DrawPass(camera.List, camera.Target, camera.Clears ? camera.ClearColor : null));
        }
    }

    private static void DrawOverlays()
    {
        if (overlays.Count == 0) return;
        for (var i = 1; i < overlays.Count; i++)
            for (var at = i; at > 0 && overlays[at].Order < overlays[at - 1].Order; at--)
                (overlays[at], overlays[at - 1]) = (overlays[at - 1], overlays[at]);

        overlayList.Clear();
        overlayList.View = new Rect(0, 0, Screen.Width, Screen.Height);
        overlayList.PixelsPerUnit = Screen.PixelsPerUnit;
        foreach (var overlay in overlays)
        {
            if (Curtain != null && overlay.Order < Curtain.Order) continue;
            overlayList.Material = null;
            overlayList.Clip = null;
            try
            {
                overlay.Draw(overlayList);
            }
            catch (Exception e)
            {
                Log.Exception(e, overlay as Component);
            }
        }

        Passes.Add(new DrawPass(overlayList, null, null));
    }

    private static void DrawDebugLines()
    {
        var camera = MainCamera;
        if (!DebugLines.Shown || camera == null) return;
        debugList.Clear();
        debugList.View = camera.View;
        debugList.PixelsPerUnit = camera.PixelsPerUnit;
        DebugLines.Draw(debugList);
        Passes.Add(new DrawPass(debugList, null, null));
    }

    /// <summary>
    /// Cameras that draw textures come before the window that shows these, then they are
    /// sorted by order; equal ones keep their places.
    /// </summary>
    private static void SortCameras()
    {
        for (var i = 1; i < cameras.Count; i++)
            for (var at = i; at > 0 && IsBefore(cameras[at], cameras[at - 1]); at--)
                (cameras[at], cameras[at - 1]) = (cameras[at - 1], cameras[at]);

        static bool IsBefore(Camera a, Camera b) =>
            (a.Target == null) != (b.Target == null) ? a.Target != null : a.Order < b.Order;
    }
}
