using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

// The cost of the developer panel for a watched battle while it records a replay.
internal static partial class WarBenchmark
{
    private static readonly int secondsOfReplay = Figures.Full(60); // until its memory has grown as much as this battle needs

    private static void MeasureTools()
    {
        var (with, without) = BattleClock.Compare(static () =>
        {
            Begin(4);
            Watch();
            new SceneObject("~DeveloperTools").Add<DeveloperTools>();
            GameLoop.Run(60);
            var panel = UniqueGameObjects.GetDebugPanel()!;
            panel.StartRecording();
            GameLoop.RunSeconds(secondsOfReplay);
            Toggle(isOn => panel.ReplayController!.Enabled = isOn);
        });
        TellFrame("Recording a battle", "Recording a battle", with, without, 0.35);
    }
}
