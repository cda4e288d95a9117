using System.Net.Http;
using System.Text;

namespace Quellmarch.Services;

/// <summary>
/// Counts what testers drag in the trial <c>drags</c>: the view or a squad. The counts stay on this computer unless a developer sends them to a
/// server.
/// </summary>
public static class TouchAnalizer
{
    private const string DataNamePrefix = "touchdata";

    static TouchAnalizer() => GameLoop.OnReset(Reset);

    /// <summary>Ends with a slash. If it is empty, nothing is sent.</summary>
    public static string serverUrl = "";

    public static int TotalCameraMoves { get; private set; }

    public static int TotalUnitMoves { get; private set; }

    public static int TotalMoves => TotalCameraMoves + TotalUnitMoves;

    public static void Reset() => (TotalCameraMoves, TotalUnitMoves) = (0, 0);

    public static void CameraMoved() => TotalCameraMoves++;

    public static void UnitMoved() => TotalUnitMoves++;

    /// <summary>Uploads the counts as a new document with the time in its name. The counts aren't reset.</summary>
    public static void UploadData()
    {
        if (TotalMoves == 0) return;
        var home = new SceneObject("~TouchAnalizer");
        home.KeepAcrossScenes();
        var address = serverUrl.Length == 0 ? "" : $"{serverUrl}{DataNamePrefix}-{DateTimeOffset.UtcNow.ToUnixTimeSeconds()}.json";
        var document = Encoding.UTF8.GetBytes(string.Join(Environment.NewLine,
            "{", $"\tmoves = {TotalMoves},", $"\tcameraMoves = {TotalCameraMoves},", $"\tunitMoves = {TotalUnitMoves},", "}", ""));
        ServerRequests.Send(home.Add<ServiceBehaviour>(), () => new ServerClient().Ask(address, method: HttpMethod.Post, content: document),
            _ => End("were sent"), reason => End($"couldn't be sent: {reason}"));

        bool End(string outcome)
        {
            EngineLog.Log($"TouchAnalizer: the counts {outcome}");
            home.Destroy();
            return true;
        }
    }
}
