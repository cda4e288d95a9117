using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Benchmarks;

// The cost of a stage that waits for many things.
internal static partial class WarBenchmark
{
    private const int ArmedEvents = 100, RoundFrames = 60;
    private static readonly int Rounds = Figures.Full(40, 2);

    /// <summary>The same battle, alternately with and without its events.</summary>
    private static void MeasureEvents()
    {
        var bytes = 0L;
        var (with, without) = Figures.InTurns(() => MeasureEvents(out bytes));
        Console.WriteLine(FormattableString.Invariant(
            $"{ArmedEvents} armed events in a battle: {with:0.00} ms a physics step; without: {without:0.00}; the difference is ")
            + $"{BareBattle.Judge($"{ArmedEvents} armed events", with - without, 0.1)}; {bytes} bytes a frame more");
    }

    private static (double With, double Without) MeasureEvents(out long more)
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
        GameLoop.RunSeconds(WarmUpSeconds);
        var (steps, bytes) = (new double[2], new long[2]);
        for (var round = 0; round < Rounds; round++)
        {
            events.SetActive(round % 2 == 0);
            StepClock.Instance.Steps.Clear();
            var before = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Run(RoundFrames);
            bytes[round % 2] += GC.GetAllocatedBytesForCurrentThread() - before;
            steps[round % 2] += StepClock.Instance.Steps.Average() / (Rounds / 2);
        }
        var refused = events.GetInChildren<TriggerWithActions>()!.GetTimesTriggered();
        if (refused != 0) throw new InvalidOperationException("These events only wait");
        more = (bytes[0] - bytes[1]) / (Rounds / 2 * RoundFrames);
        return (steps[0], steps[1]);
    }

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
