using System.Diagnostics;
using Quellmarch.Engine;

namespace Quellmarch.Benchmarks;

/// <summary>
/// Times one part of a battle: the steps of some objects with everything that these steps call, and the steps of whatever they bring
/// into the battle meanwhile, such as shots and explosions.
/// </summary>
internal sealed class PartClock(Predicate<SceneObject> isPart)
{
    private readonly HashSet<SceneObject> brought = [];
    private long ticks;
    private bool isRunning;

    public void Start()
    {
        Steps.Caller = Call;
        Template.SwitchedOn.Add(Notice);
    }

    public void Stop()
    {
        Steps.Caller = null;
        Template.SwitchedOn.Remove(Notice);
    }

    /// <summary>Returns the milliseconds that the part has taken since the last call.</summary>
    public double Take()
    {
        var taken = ticks * 1000.0 / Stopwatch.Frequency;
        ticks = 0;
        return taken;
    }

    /// <summary>
    /// This is real time, because reading the thread's own clock takes longer than most of these steps. Interruptions hardly matter: the
    /// lowest time counts, and they seldom hit the same step in every turn.
    /// </summary>
    private void Call(Component component, StepKind kind)
    {
        isRunning = IsPart(component);
        var start = Stopwatch.GetTimestamp();
        component.CallStep(kind);
        if (isRunning) ticks += Stopwatch.GetTimestamp() - start;
        isRunning = false;
    }

    private bool IsPart(Component component)
    {
        for (var place = component.Transform; place != null; place = place.Parent)
            if (isPart(place.Object) || brought.Contains(place.Object)) return true;
        return false;
    }

    /// <summary>An object from a pool can belong to somebody else the next time.</summary>
    private void Notice(SceneObject o)
    {
        if (isRunning) brought.Add(o);
        else brought.Remove(o);
    }
}
