using System.IO;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>
/// Writes all analytics events to a file beside the player's data, even if the player hasn't agreed to analytics, because the file stays on
/// this computer.
/// </summary>
internal sealed class AnalyticsLog : IAnalytics
{
    private const string FileName = "analytics.log";

    private readonly string file = Path.Combine(DataFolder.Path, FileName);
    private readonly Dictionary<string, string> properties = [];

    private AnalyticsLog() => File.Delete(file);

    public bool IsCollecting { get; set; } = true;

    /// <summary>Starts logging, with an empty file.</summary>
    public static void Follow(GameManager manager) => manager.PlayerEventsService.Register(new PlayerEventsObserverBackend(new AnalyticsLog()));

    public void LogEvent(string name, params (string Name, object Value)[] parameters) =>
        Write($"{name} {string.Join(", ", parameters.Select(static parameter => $"{parameter.Name}={parameter.Value}"))}");

    /// <summary>The properties come with every event, so only changes are written.</summary>
    public void SetUserProperty(string name, string value)
    {
        if (properties.GetValueOrDefault(name) == value) return;
        properties[name] = value;
        Write($"  {name}: {value}");
    }

    private void Write(string line) => File.AppendAllLines(file, [$"{DateTime.Now:HH:mm:ss} {line}"]);
}
