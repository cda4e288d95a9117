namespace Quellmarch.Engine;

/// <summary>Finds scenes by name and builds their objects outside the running scene.</summary>
public interface ISceneSource
{
    IEnumerable<string> Names { get; }

    /// <summary>Null when there is no such scene.</summary>
    ISceneBuild? Open(string name);
}

/// <summary>A scene that is being built, over as many frames as it takes.</summary>
public interface ISceneBuild
{
    float Progress { get; }

    /// <summary>Builds up to this many more trees and components. True once all objects exist.</summary>
    bool Continue(int steps);

    /// <summary>All trees, with all their fields and references, outside the running scene.</summary>
    List<SceneObject> Roots { get; }
}

/// <summary>A scene change that was requested.</summary>
public sealed class SceneLoad : ILoading
{
    internal SceneLoad(string name, bool add, ISceneBuild build) => (Name, Adds, Build) = (name, add, build);

    public string Name { get; }
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : Build.Progress;

    /// <summary>Once loading is done: whether the scene has no objects because its file is damaged.</summary>
    public bool IsEmpty => Build.Roots.Count == 0;

    internal bool Adds { get; }
    internal bool Prepared { get; set; }
    internal ISceneBuild Build { get; }
}

/// <summary>Knows which scene runs. A requested change happens at the end of the frame: old objects go, new ones are built.</summary>
public static class Scenes
{
    /// <summary>
    /// How much of a scene is built in each frame when it loads over several frames. This is a count, not a time, so that a run
    /// can be repeated exactly.
    /// </summary>
    private const int StepsEachFrame = 100;

    private static readonly Dictionary<string, Action> inCode = [];
    private static readonly List<SceneLoad> asked = [];
    private static List<SceneObject>? collecting;

    /// <summary>Where scenes from files come from.</summary>
    public static ISceneSource? Source { get; set; }

    /// <summary>The scene that replaced the previous one. Added scenes don't change this name.</summary>
    public static string ActiveName { get; private set; } = "";

    /// <summary>True while a scene's objects are being destroyed: nothing may be created now.</summary>
    public static bool IsUnloading { get; private set; }

    /// <summary>Raised before the old scene is removed.</summary>
    public static Event<string> Unloading { get; } = new();

    /// <summary>Raised when all objects have been created and enabled, before the first <c>OnStart</c>.</summary>
    public static Event<string> Loaded { get; } = new();

    public static IEnumerable<string> Names => inCode.Keys.Concat(Source?.Names ?? []).Order(StringComparer.Ordinal);

    /// <summary>Registers a scene that is built in code. As with a file, all its objects exist before the first callback runs.</summary>
    public static void Register(string name, Action build) => inCode[name] = build;

    /// <summary>Changes to a scene, or adds it to the running one, at the end of this frame.</summary>
    public static SceneLoad Load(string name, bool add = false)
    {
        var load = LoadOverFrames(name, add);
        while (!load.Build.Continue(int.MaxValue)) { }
        load.Prepared = true;
        return load;
    }

    /// <summary>Loads while the running scene continues.</summary>
    public static SceneLoad LoadOverFrames(string name, bool add = false)
    {
        var build = inCode.TryGetValue(name, out var code) ? new CodeScene(code) : Source?.Open(name);
        if (build == null) throw new ArgumentException($"There is no scene \"{name}\". Known: {string.Join(", ", Names)}");
        var load = new SceneLoad(name, add, build);
        asked.Add(load);
        return load;
    }

    internal static void ChangeIfAsked()
    {
        while (asked.Count > 0)
        {
            var load = asked[0];
            if (!load.Prepared && !load.Build.Continue(StepsEachFrame)) return;
            asked.RemoveAt(0);
            if (!load.Adds) Leave();
            if (!load.Adds || ActiveName == "") ActiveName = load.Name;
            Lifecycle.Enter(load.Build.Roots);
            load.IsDone = true;
            Loaded.Raise(load.Name);
            Steps.RunStarts();
        }
    }

    /// <summary>Takes a root that is created while a scene is built in code. False if no scene is being built.</summary>
    internal static bool CollectRoot(SceneObject o)
    {
        if (collecting == null) return false;
        collecting.Add(o);
        return true;
    }

    internal static void Empty()
    {
        asked.Clear();
        Clear(includeKept: true);
        ActiveName = "";
    }

    private static void Leave()
    {
        if (ActiveName != "") Unloading.Raise(ActiveName);
        Clear(includeKept: false);
    }

    private static void Clear(bool includeKept)
    {
        IsUnloading = true;
        var roots = new List<SceneObject>();
        SceneIndex.Roots(roots);
        foreach (var root in roots)
            if (includeKept || !root.Kept) Lifecycle.DestroyNow(root);
        Lifecycle.EndDoomed();
        IsUnloading = false;
    }

    private sealed class CodeScene(Action build) : ISceneBuild
    {
        public float Progress => 0;

        public List<SceneObject> Roots { get; } = [];

        public bool Continue(int steps)
        {
            collecting = Roots;
            try { build(); }
            catch (Exception e) { Log.Exception(e); } // whatever has been built so far is shown
            finally { collecting = null; }
            return true;
        }
    }
}
