using Quellmarch.Engine;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Services;

namespace Quellmarch.Program;

/// <summary>Handles a second start of the program: it says that the game is already open, and ends.</summary>
internal static class AlreadyRunning
{
    private const string Scene = "already running";

    /// <summary>Returns the exit status.</summary>
    public static int Tell(Options options)
    {
        Console.Error.WriteLine("Quellmarch is already running. With --data FOLDER it can run twice.");
        if (options.IsTrial) return 1;
        Scenes.Register(Scene, () => new SceneObject("WorldCamera").Add<Camera>().ClearColor = Color.FromHex(0x1b2238));
        Scenes.Load(Scene);
        Notices.Tell("NOTICE_ALREADY_RUNNING", new NoticeAnswer("NOTICE_FINE", GameLoop.RequestQuit));
        try
        {
            using var window = new GameWindow("Quellmarch", 1280, 800);
            window.Run();
        }
        catch (NoWindowException)
        {
            // the console has already said it
        }
        return 1;
    }
}
