using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

// The cost of the developer panel for a watched battle: nothing while it is closed, and less than half a frame while it records a replay.
internal static partial class WarBenchmark
{
    private static readonly int SecondsOfReplay = Figures.Full(120); // until its memory has grown as much as this battle needs

    private static void MeasureTools()
    {
        var (without, more) = (0.0, 0L);
        var (recording, closed) = Figures.InTurns(() => MeasureTools(out without, out more));
        Console.WriteLine(FormattableString.Invariant(
            $"A frame of that battle: {without:0.00} ms; with a closed panel {closed:0.00}; while recording {recording:0.00}; the difference is {BareBattle.Judge("Recording a battle", recording - closed, 0.35)}; {more} more bytes a frame"));
    }

    private static (double Recording, double Closed) MeasureTools(out double without, out long more)
    {
        Begin(4);
        Watch();
        GameLoop.RunSeconds(WarmUpSeconds);
        (without, _) = MeasureMeanFrame();
        new SceneObject("~DeveloperTools").Add<DeveloperTools>();
        GameLoop.Run(60);
        var (closed, bytesBefore) = MeasureMeanFrame();
        UniqueGameObjects.GetDebugPanel()!.StartRecording();
        GameLoop.RunSeconds(SecondsOfReplay);
        var (recording, bytes) = MeasureMeanFrame();
        more = bytes - bytesBefore;
        return (recording, closed);
    }

    private static (double Milliseconds, long Bytes) MeasureMeanFrame()
    {
        var (start, bytes) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
        GameLoop.Run(Frames);
        return ((ThreadClock.Milliseconds - start) / Frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames);
    }
}
