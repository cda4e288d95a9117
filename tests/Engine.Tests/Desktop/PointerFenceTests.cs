using System.ComponentModel;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

/// <summary>On a virtual display of their own, because they move the mouse.</summary>
public sealed unsafe partial class PointerFenceTests : IDisposable
{
    private const int Asynchronous = 1, Success = 0;

    private readonly Process screen = StartScreen();
    private readonly nint game, other;

    public PointerFenceTests()
    {
        var number = screen.StandardOutput.ReadLine();
        Assert.NotNull(number);
        var name = Marshal.StringToCoTaskMemUTF8(":" + number);
        (game, other) = (X11.OpenDisplay((byte*)name), X11.OpenDisplay((byte*)name));
        Marshal.FreeCoTaskMem(name);
    }

    public void Dispose()
    {
        CloseDisplay(game);
        CloseDisplay(other);
        screen.Kill();
        screen.Dispose();
    }

    [Fact]
    public void The_mouse_stays_inside_until_another_program_takes_it()
    {
        var fence = new PointerFence(game);
        fence.Surround(new Vector2(200, 150), new Vector2(400, 300));

        Assert.Equal((599, 300), Push(500, 0));
        Assert.Equal((200, 300), Push(-500, 0));
        Assert.Equal((400, 449), Push(0, 400));
        Assert.Equal((400, 150), Push(0, -400));
        Assert.Equal((599, 449), Push(500, 400));
        Assert.Equal((200, 150), Push(-500, -400));
        Assert.Equal(Success, X11.GrabPointer(other, X11.DefaultRootWindow(other), 0, 0, Asynchronous, Asynchronous, 0, 0, 0));

        fence.Open();
        Assert.Equal((900, 300), Push(500, 0));
    }

    [Fact]
    public void An_area_that_the_system_refuses_is_no_reason_to_end()
    {
        var fence = new PointerFence(game);
        fence.Surround(new Vector2(200, 150), new Vector2(0, 300));
        fence.Open();
        Assert.Equal((900, 300), Push(500, 0));
    }

    private static Process StartScreen()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has fences.");
        try
        {
            return Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x800x24 -nolisten tcp -terminate")
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
        }
        catch (Win32Exception)
        {
            Assert.Skip("There is no Xvfb.");
            throw;
        }
    }

    /// <summary>Where the mouse gets from the middle of the area, in several moves.</summary>
    private (int X, int Y) Push(int x, int y)
    {
        Move(400, 300, relative: false);
        for (var i = 0; i < 10; i++) Move(x / 10, y / 10, relative: true);
        nint ignored;
        int placeX, placeY;
        QueryPointer(other, X11.DefaultRootWindow(other), &ignored, &ignored, &placeX, &placeY, (int*)&ignored, (int*)&ignored, (uint*)&ignored);
        return (placeX, placeY);
    }

    /// <summary>As a real mouse does. The library for this may be missing, but its only request is short.</summary>
    private void Move(int x, int y, bool relative)
    {
        const int FakeInput = 2, Motion = 6, Length = 36;
        int extension, ignored;
        Assert.NotEqual(0, X11.QueryExtension(other, "XTEST", &extension, &ignored, &ignored));
        var request = new Span<byte>(GetRequest(other, (byte)extension, Length), Length);
        request[4..].Clear();
        (request[1], request[4], request[5]) = (FakeInput, Motion, (byte)(relative ? 1 : 0));
        MemoryMarshal.Write(request[24..], (short)x);
        MemoryMarshal.Write(request[26..], (short)y);
        X11.Sync(other, 0);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "_XGetRequest")]
    private static partial byte* GetRequest(nint display, byte extension, nint length);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int QueryPointer(
        nint display, nint window, nint* root, nint* child, int* x, int* y, int* windowX, int* windowY, uint* buttons);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);
}
