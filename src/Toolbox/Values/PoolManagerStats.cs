using System.Globalization;
using System.IO;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Toolbox;

/// <summary>
/// Measures the time it takes to get objects, grouped by name, and writes a table. Requests can be nested; each one ends with the
/// name with which it began. An error here never disturbs the game.
/// </summary>
public sealed class PoolManagerStats : Component
{
    private const string Header =
        "Name,Pooled,Self time,Time,Count,Instantiate time,Instantiate Count,Cache time,Cache Count,Time/Count,Instantiate/Count,Cache/Count,Self time/Count,Time/Session";

    private readonly Dictionary<string, EntityStats> data = [];
    private readonly Stack<EntityRequest> requestStack = [];
    private double startTime;

    public static string GetKelvStatsFolder() => DataFolder.Path + "/";

    public void StartSession()
    {
        startTime = Now;
        data.Clear();
        requestStack.Clear();
    }

    public void BeginEntityRequest(string name) => requestStack.Push(new EntityRequest(name, Now));

    public void SetEntityRequestNotPooled(string name)
    {
        if (Top(name) is { } request) request.Pooled = false;
    }

    public void MarkEntityAsInstantiated(string name, bool instantiated)
    {
        if (Top(name) is { } request) request.Instantiated = instantiated;
    }

    public void EndEntityRequest(string name)
    {
        if (Top(name) is not { } request) return;
        requestStack.Pop();
        var total = Now - request.Start;
        if (requestStack.TryPeek(out var around)) around.ChildrenTime += total;
        RegisterEntityRequest(name, total, total - request.ChildrenTime, request);
    }

    private void RegisterEntityRequest(string name, double total, double self, EntityRequest request)
    {
        if (!data.TryGetValue(name, out var stats)) data[name] = stats = new EntityStats(name);
        stats.TotalTime += total;
        stats.SelfTime += self;
        stats.Count++;
        stats.Pooled &= request.Pooled;
        if (!request.Instantiated) return;
        stats.InstantiateTime += total;
        stats.InstantiateCount++;
    }

    /// <summary>Writes the measurements since the start, the most expensive first.</summary>
    public void FinishSession()
    {
        var session = Now - startTime;
        var lines = data.Values.OrderByDescending(stats => stats.TotalTime).Select(stats => stats.ToLine(session));
        var file = $"pool-manager-stats-{Path.GetFileName(Scenes.ActiveName)}-{Guid.NewGuid()}.csv";
        try
        {
            File.WriteAllLines(GetKelvStatsFolder() + file,
                [Header, .. lines, "", "", "", string.Create(CultureInfo.InvariantCulture, $"Session time,{(float)session}")]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // failing to write a profile is no reason to stop
        }
        data.Clear();
        requestStack.Clear();
    }

    private static double Now => System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency;

    /// <summary>The innermost open request. If it has a different name, it is dropped.</summary>
    private EntityRequest? Top(string name)
    {
        if (!requestStack.TryPeek(out var request)) return null;
        if (request.Name == name) return request;
        requestStack.Pop();
        return null;
    }

    private sealed class EntityRequest(string name, double start)
    {
        public readonly string Name = name;
        public readonly double Start = start;
        public double ChildrenTime;
        public bool Pooled = true, Instantiated = true;
    }

    private sealed class EntityStats(string name)
    {
        public double TotalTime, SelfTime, InstantiateTime;
        public int Count, InstantiateCount;
        public bool Pooled = true;

        public string ToLine(double session)
        {
            var (cacheTime, cacheCount) = (TotalTime - InstantiateTime, Count - InstantiateCount);
            return string.Create(CultureInfo.InvariantCulture,
                $"{name},{(Pooled ? 1 : 0)},{(float)SelfTime},{(float)TotalTime},{Count},{(float)InstantiateTime},{InstantiateCount},{(float)cacheTime},{cacheCount},")
                + string.Join(',', Share(TotalTime, Count), Share(InstantiateTime, InstantiateCount),
                    Share(cacheTime, cacheCount), Share(SelfTime, Count), Share(TotalTime, session));
        }

        private static string Share(double part, double whole) => (whole > 0 ? part / whole : -1).ToString("0.000000", CultureInfo.InvariantCulture);
    }
}
