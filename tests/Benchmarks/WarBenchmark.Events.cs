using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Benchmarks;

// The cost of a stage that waits for many things.
internal static partial class WarBenchmark
{
    private const int ArmedEvents = 100;

    private static void MeasureEvents() => Tell($"{ArmedEvents} armed events", 0.1, static () =>
    {
        Begin(4);
        new SceneObject(UniqueGameObjects.TRIGGER_PROCESSOR_ID).Add<TriggerProcessorScript>();
        var events = new SceneObject("Triggers");
        for (var i = 0; i < ArmedEvents; i++)
        {
            var kind = i;
            var made = Template.Build($"Event {i}", o => Arm(o, kind)).Instantiate();
            made.Transform.SetParent(events.Transform, keepWorld: false);
            made.Transform.Place(new Vector3(i % 10 * 170 - 400, i / 10 * 110 - 300, 0)); // spread over all fields
        }
        GameLoop.RunSeconds(warmUpSeconds);
        Toggle(events.SetActive);
        events.SetActive(true);
        var refused = events.GetInChildren<TriggerWithActions>()!.GetTimesTriggered();
        if (refused != 0) throw new InvalidOperationException("These events only wait");
    });

    /// <summary>Regions in the middle of the fight, held back by a false condition, and clocks.</summary>
    private static void Arm(SceneObject o, int kind)
    {
        o.Add<TriggerWithActions>();
        o.Add<TriggerActionsExecutor>();
        if (kind % 2 == 0) o.Add<RegionTrigger>().range = 120;
        else o.Add<TimeTrigger>().cooldown.total = 1 + kind * 0.01f;
        new SceneObject("Never", new SceneObject("Conditions", o)).Add<TriggerOrCondition>();
    }
}
