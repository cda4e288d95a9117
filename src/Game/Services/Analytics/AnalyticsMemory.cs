namespace Quellmarch.Services;

/// <summary>Keeps the latest events in memory. They are never sent, because this game has no analytics server.</summary>
public sealed class AnalyticsMemory : IAnalytics
{
    public const int Most = 1000;

    private readonly Queue<string> events = [];

    /// <summary>One line per event, the oldest first.</summary>
    public IReadOnlyCollection<string> Events => events;

    public Dictionary<string, string> UserProperties { get; } = [];

    public bool IsCollecting { get; set; }

    public void LogEvent(string name, params (string Name, object Value)[] parameters)
    {
        if (!IsCollecting) return;
        if (events.Count == Most) events.Dequeue();
        events.Enqueue(parameters.Length == 0 ? name : $"{name}: {string.Join(", ", parameters.Select(static p => $"{p.Name}={p.Value}"))}");
    }

    public void SetUserProperty(string name, string value)
    {
        if (IsCollecting) UserProperties[name] = value;
    }
}
