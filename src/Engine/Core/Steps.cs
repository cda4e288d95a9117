namespace Quellmarch.Engine;

/// <summary>Calls the steps of all live components, stage by stage.</summary>
internal static class Steps
{
    private static readonly StepList[] lists = [.. Enumerable.Range(0, ComponentType.StepKinds).Select(k => new StepList((StepKind)k))];
    private static readonly List<(Component Component, int Life)> starting = [];

    /// <summary>
    /// Makes the calls instead of the engine, so that a benchmark can time them. Null in the game, where each stage checks this only once.
    /// </summary>
    public static Action<Component, StepKind>? Caller { get; set; }

    public static void Add(Component c)
    {
        foreach (var kind in c.Type.Steps) lists[(int)kind].Add(c);
    }

    public static void AwaitStart(Component c) => starting.Add((c, c.Life));

    /// <summary>Pending starts run before every stage, including those that other starts cause.</summary>
    public static void Run(StepKind kind)
    {
        RunStarts();
        lists[(int)kind].Run();
    }

    public static void RunStarts()
    {
        for (var i = 0; i < starting.Count; i++)
        {
            var (c, life) = starting[i];
            if (c.Life != life || c.Started) continue;
            c.Started = true;
            try { c.CallStart(); }
            catch (Exception e) { Log.Exception(e, c); }
        }
        starting.Clear();
    }

    public static void Clear()
    {
        starting.Clear();
        foreach (var list in lists) list.Clear();
    }
}
