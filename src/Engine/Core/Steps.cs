namespace Quellmarch.Engine;

/// <summary>Calls the steps of all live components, stage by stage.</summary>
internal static class Steps
{
    private static readonly StepList[] Lists = [.. Enumerable.Range(0, ComponentType.StepKinds).Select(k => new StepList((StepKind)k))];
    private static readonly List<(Component Component, int Life)> Starting = [];

    public static void Add(Component c)
    {
        foreach (var kind in c.Type.Steps) Lists[(int)kind].Add(c);
    }

    public static void AwaitStart(Component c) => Starting.Add((c, c.Life));

    /// <summary>Pending starts run before every stage, including those that other starts cause.</summary>
    public static void Run(StepKind kind)
    {
        RunStarts();
        Lists[(int)kind].Run();
    }

    public static void RunStarts()
    {
        for (var i = 0; i < Starting.Count; i++)
        {
            var (c, life) = Starting[i];
            if (c.Life != life || c.Started) continue;
            c.Started = true;
            try { c.CallStart(); }
            catch (Exception e) { Log.Exception(e, c); }
        }
        Starting.Clear();
    }

    public static void Clear()
    {
        Starting.Clear();
        foreach (var list in Lists) list.Clear();
    }
}
