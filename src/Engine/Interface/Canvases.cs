namespace Quellmarch.Engine.Interface;

/// <summary>All active canvases.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> all = [];

    public static void Add(Canvas canvas) => all.Add(canvas);

    public static void Remove(Canvas canvas) => all.Remove(canvas);

    /// <summary>Places every rectangle according to its current window and parents.</summary>
    public static void Settle()
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i].IsRoot) CanvasSettler.Settle(all[i]);
    }

    /// <summary>The canvases that the pointer can hit, nearest first.</summary>
    public static void ListFromFront(List<Canvas> into)
    {
        into.Clear();
        foreach (var canvas in all)
        {
            if (!canvas.TakesPointer) continue;
            var at = into.Count;
            while (at > 0 && IsInFront(canvas, into[at - 1])) at--; // of equal ones, the newer is in front
            into.Insert(at, canvas);
        }
    }

    private static bool IsInFront(Canvas a, Canvas b)
    {
        if (a.IsOnScreen != b.IsOnScreen) return a.IsOnScreen;
        if (a.IsOnScreen) return a.Order >= b.Order;
        var (cameraA, cameraB) = (CameraOrder(a), CameraOrder(b));
        return cameraA != cameraB ? cameraA > cameraB : a.Transform.Depth <= b.Transform.Depth;
    }

    private static int CameraOrder(Canvas canvas) => canvas.EventCamera is { Exists: true } camera ? camera.Order : int.MinValue;
}
