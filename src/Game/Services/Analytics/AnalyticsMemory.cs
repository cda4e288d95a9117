namespace Quellmarch.Services;

/// <summary>Keeps the last events in memory and sends them nowhere: this game has no such server.</summary>
public sealed class AnalyticsMemory : IAnalytics
{
    public const int Most = 1000;

    private readonly Queue<string> events = [];

    /// <summary>Oldest first, as lines.</summary>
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
