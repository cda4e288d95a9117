using System.Diagnostics;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Program;

/// <summary>The folder with the player's settings and progress.</summary>
internal static class PlayersData
{
    private const string Owner = "Quellmarch"; // of the folder and of all keys in it

    /// <summary>The command that starts this program, word by word.</summary>
    public static string[] ThisProgram { get; } = Path.GetFileNameWithoutExtension(Environment.ProcessPath!) == "dotnet"
        ? [Environment.ProcessPath!, typeof(PlayersData).Assembly.Location]
        : [Environment.ProcessPath!];

    /// <summary>Uses the player's own folder if null. Returns false if another game is using the folder; the link is then passed to that game.</summary>
    public static bool Open(string? folder, string link)
    {
        NoticeBoard.Create();
        folder ??= DataFolder.PlayersOwn(Owner);
        if (!DataFolder.Use(folder, Owner))
        {
            if (link != "") PassedLink.Leave(folder, link);
            return false;
        }
        OpenUrlEngineService.Create(link);
        GameManager.GetInstance(); // reads the savegame, so that the player learns now if it was damaged
        return true;
    }

    /// <summary>Saves there continuously, for a test. Returns the exit status, should it ever end.</summary>
    public static int SaveOn(string folder)
    {
        GameLoop.Reset();
        if (!DataFolder.Use(folder, Owner)) return 1;
        SavingGame.Run(Console.Out, Console.In);
        return 0;
    }

    /// <summary>How to start this program so that it does that.</summary>
    public static ProcessStartInfo SavingOn(string folder) => Start(["--save-on", "--data", folder]);

    /// <summary>How to start this program with these options.</summary>
    public static ProcessStartInfo Start(string[] options) => new(ThisProgram[0], [.. ThisProgram[1..], .. options]);
}
