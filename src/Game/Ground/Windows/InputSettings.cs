namespace Quellmarch.Windows;

/// <summary>While a window is open, only one finger is accepted. Every scene starts with all of them.</summary>
public static class InputSettings
{
    private static int multitouchLock;

    static InputSettings()
    {
        Scenes.Loaded.Add(static _ => Release());
        GameLoop.OnReset(Release);
    }

    public static void DisableMultitouch()
    {
        multitouchLock++;
        Input.Multitouch = false;
    }

    /// <summary>Locks from the previous scene no longer count.</summary>
    public static void EnableMultitouch()
    {
        multitouchLock = Math.Max(multitouchLock - 1, 0);
        Input.Multitouch = multitouchLock == 0;
    }

    private static void Release()
    {
        multitouchLock = 0;
        Input.Multitouch = true;
    }
}
