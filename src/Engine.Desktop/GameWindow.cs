using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Threading;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Storage;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>The window: turns real time and the player's input into frames of the game and shows them.</summary>
public sealed class GameWindow : IDisposable
{
    private const float LargestPart = 0.85f; // of the display; the rest is for the title bar and the system's own bars
    private const double LongestWait = 0.5; // real seconds between two frames on screen
    private const int FramesPerLook = 60; // at the display, because asking the system takes too long for every frame

    private readonly GraphicsCard card;
    private readonly SoundDevice sound;
    private readonly InputReader input;
    private readonly SystemPointer? pointer;
    private readonly DrawnPointer drawnPointer = new();
    private readonly FocusWatch focus = new();
    private readonly MacFence macFence = new();
    private readonly Stopwatch sinceShown = Stopwatch.StartNew();
    private double shortestFrame; // in seconds
    private bool fullScreen, isManaged; // by Linux's desktop
    private Vector2 sizeBefore;
    private double end = double.PositiveInfinity;

    public GameWindow(string title, int width, int height)
    {
        LinuxDisplay.Connect();

        if (!NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out _)) throw NoWindowException.Library;
        MissingOpenGl.Watch();
        // Otherwise a minimized window sleeps until something happens to it, and doesn't notice that it is being called.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HighDpiWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        MissingOpenGl.Rest();
        if (!Raylib.IsWindowReady()) throw NoWindowException.OpenGl;
        Raylib.SetExitKey(KeyboardKey.Null); // Escape belongs to the game
        Raylib.SetWindowMinSize(640, 400);
        FitDisplay();

        card = new GraphicsCard();
        Screen.Device = card;
        sound = new SoundDevice();
        input = new InputReader();
        if (OperatingSystem.IsLinux()) LinuxLock.Listen();
        KeyLabels.Report();
        pointer = SystemPointer.Create();
        if (pointer == null) Picture.Add(drawnPointer);
        SoundMixer.Output = sound;
        FollowSize();
    }

    /// <summary>How much faster than the clock everything runs, including waits in real seconds.</summary>
    public double Speed { get; set; } = 1;

    /// <summary>Every frame counts as exactly 1/60 s, however long it takes, so the same run gives the same picture.</summary>
    public bool FixedFrames { get; set; }

    /// <summary>When off, the computer's keys and mouse are ignored, and something else reports to <see cref="InputFeed"/>.</summary>
    public bool ReadsInput { get; set; } = true;

    /// <summary>Runs until the player closes the window, the game asks to end, or this many seconds of game time have passed.</summary>
    public void Run(double seconds = double.PositiveInfinity)
    {
        end = seconds;
        var clock = new FrameClock();
        for (var frame = 0; !IsOver; frame++)
        {
            if (frame % FramesPerLook == 0) FollowDisplay(clock);
            if (Raylib.WindowShouldClose())
            {
                if (GameLoop.MayClose?.Invoke() != false) break;
                if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow(); // to show what keeps it open
                Raylib.PollInputEvents(); // clears the request to close
            }

            if (Raylib.IsWindowMinimized())
            {
                WaitUntilRestored();
                clock.Restart();
                continue;
            }

            FollowSize();
            if (ReadsInput) input.Read();
            DrawFrame(FixedFrames ? FrameClock.Standard : clock.NextFrame());
            Present();
            ComeWhenCalled();
            FollowFocus();
            FollowFullScreen();
        }
    }

    /// <summary>Gives the window a size in the system's units, as players do with its frame.</summary>
    public void Resize(Vector2 size) => Raylib.SetWindowSize((int)size.X, (int)size.Y);

    /// <summary>Writes what the window shows as a PNG.</summary>
    public void SaveScreenshot(string path)
    {
        Show();
        Screenshot.Save(path, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Present();
    }

    public void Dispose()
    {
        SoundMixer.Output = new SilentOutput();
        Screen.Device = null;
        Picture.Remove(drawnPointer);
        sound.Dispose();
        Raylib.CloseWindow();
        Drawing.Texture.OnCard.Clear();
    }

    /// <summary>The window's size in the system's units, which the mouse uses too: pixels, or points on a Mac.</summary>
    internal static Vector2 Size => OperatingSystem.IsMacOS()
        ? new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight())
        : new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Runs one frame of the game and sends it to the graphics card, without showing it yet.</summary>
    internal void DrawFrame(double seconds)
    {
        Advance(seconds);
        Show();
    }

    private bool IsOver => GameLoop.QuitRequested || Time.RealTime >= end;

    /// <summary>
    /// Higher speed means more frames, not longer ones, so the game plays the same. If the machine can't keep up, the game runs
    /// slower than asked, but it still shows what happens and can be closed.
    /// </summary>
    private void Advance(double seconds)
    {
        var frames = Math.Max(1, Math.Ceiling(Speed));
        var start = Stopwatch.GetTimestamp();
        for (double i = 0; i == 0 || i < frames && !IsOver && Stopwatch.GetElapsedTime(start).TotalSeconds < LongestWait; i++)
            GameLoop.Frame(seconds * Speed / frames);
    }

    /// <summary>Sends the collected picture to the graphics card.</summary>
    internal void Show()
    {
        Raylib.BeginDrawing();
        card.BeginFrame();
        Raylib.ClearBackground(Raylib_cs.Color.Black); // cameras don't have to
        foreach (var pass in Picture.Passes) card.Draw(pass.List, pass.Target, pass.Clear);
        card.EndFrame();
    }

    /// <summary>Does what the library's own EndDrawing does, but for F12: there, this key writes pictures and films into the player's folder.</summary>
    private void Present()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        var early = shortestFrame - sinceShown.Elapsed.TotalSeconds;
        if (early > 0) Raylib.WaitTime(early);
        sinceShown.Restart();
        Raylib.PollInputEvents();
    }

    /// <summary>
    /// Shrinks a window that is too large for the display, and leaves room for the system's own bars. Windows has already cut it to the
    /// display's size, and the title bar would be outside. A Mac leaves it behind the bars.
    /// </summary>
    internal static Vector2 Fit(Vector2 size, Vector2 display, bool hasBars)
    {
        var most = hasBars ? display * LargestPart : display;
        return size.X <= most.X && size.Y <= most.Y ? size : Vector2.Min(size, display * LargestPart);
    }

    private static void FitDisplay()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var display = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = Fit(Size, display, hasBars: !OperatingSystem.IsLinux());
        if (display.X <= 0 || size == Size) return;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        var corner = Raylib.GetMonitorPosition(monitor) + (display - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    private void WaitUntilRestored()
    {
        GameLoop.Pause(true);
        sound.Hold(true);
        FollowFocus();
        while (Raylib.IsWindowMinimized() && !Raylib.WindowShouldClose() && !IsOver)
        {
            Thread.Sleep(50); // the library's own wait keeps a processor busy
            Raylib.PollInputEvents();
            ComeWhenCalled();
            if (StoredSettings.IsSafe) continue;
            GameLoop.Frame(0.05); // only frames try again to write
            sound.Hold(true);
        }

        sound.Hold(false);
        GameLoop.Pause(false);
    }

    private static void ComeWhenCalled()
    {
        if (GameLoop.IsCalled?.Invoke() != true) return;
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    private void FollowFocus()
    {
        var hadFocus = Screen.Focused;
        Screen.Focused = Raylib.IsWindowFocused() && !Raylib.IsWindowMinimized();
        if (Screen.Focused && !hadFocus) KeyLabels.Report(); // the player may have switched keyboard layouts meanwhile
        if (focus.HasLeft(Screen.Focused && !LinuxLock.IsOn, Time.RealTime) && ReadsInput && !Raylib.IsWindowMinimized())
        {
            // A battle waits for the player. Everything else goes on, as he may still see the window.
            GameLoop.Pause(true);
            GameLoop.Pause(false);
        }
        pointer?.Follow(Screen.Focused);
        if (OperatingSystem.IsMacOS()) PutPointerBack();
    }

    private void PutPointerBack()
    {
        var place = macFence.PlaceInside(Raylib.GetMousePosition(), Size, MousePointer.Held && Screen.Focused);
        if (place is { } inside && IsOnShownDesktop()) Raylib.SetMousePosition((int)inside.X, (int)inside.Y);
    }

    /// <summary>A Mac's window can keep the focus while the player looks at another desktop.</summary>
    private static unsafe bool IsOnShownDesktop() =>
        (byte)ObjectiveC.Call((nint)Raylib.GetWindowHandle(), ObjectiveC.Method("isOnActiveSpace")) != 0;

    private static void FollowSize() => Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    private void FollowFullScreen()
    {
        if (input.WantsFullScreenChange) Screen.FullScreen = !Screen.FullScreen;
        if (Screen.FullScreen == fullScreen) return;
        fullScreen = Screen.FullScreen;
        if (fullScreen) sizeBefore = Size;
        // Leaves it as it was entered: the desktop may have started or ended meanwhile.
        var isDone = (fullScreen || isManaged) && pointer is LinuxPointer { Window: var window } && WindowManager.ShowFullScreen(window, fullScreen);
        if (fullScreen) isManaged = isDone;
        if (isDone) return;
        if (OperatingSystem.IsMacOS()) HideMacBars(fullScreen);
        if (!isManaged) Raylib.ToggleBorderlessWindowed();
        if (fullScreen) Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // it would cover the programs to which the player switches
        else Raylib.SetWindowSize((int)sizeBefore.X, (int)sizeBefore.Y); // the library forgets it on high-density displays
    }

    /// <summary>The menu bar and the Dock come back by themselves while another program is in front.</summary>
    private static void HideMacBars(bool hidden)
    {
        const nint NoDock = 2, NoMenuBar = 8, MacsOwnFullScreen = 1 << 10;
        var program = ObjectiveC.Call(ObjectiveC.Class("NSApplication"), ObjectiveC.Method("sharedApplication"));
        var options = ObjectiveC.Call(program, ObjectiveC.Method("presentationOptions"));
        if ((options & MacsOwnFullScreen) != 0) return; // the green button hides both, and a Mac ends programs that mix the two
        ObjectiveC.Call(program, ObjectiveC.Method("setPresentationOptions:"), hidden ? NoDock | NoMenuBar : 0);
    }

    /// <summary>The player may have moved the window to another display, or changed this one.</summary>
    private void FollowDisplay(FrameClock clock)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var display = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (display.X <= 0 || display.Y <= 0) return; // just disconnected: asking for its refresh rate would crash
        Screen.DisplayAspect = display.X / display.Y;
        clock.RefreshRate = Math.Max(60, Raylib.GetMonitorRefreshRate(monitor));
        shortestFrame = FixedFrames ? 0 : 1.0 / (clock.RefreshRate + 2); // only if the display doesn't limit the frame rate
        if (fullScreen && !isManaged && Size != display && !Raylib.IsWindowMinimized()) FillDisplay(monitor, display);
    }

    private static void FillDisplay(int monitor, Vector2 display)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Raylib.SetWindowSize((int)display.X, (int)display.Y);
    }
}
