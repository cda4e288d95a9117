namespace Quellmarch.Engine.Content;

/// <summary>Loads a few assets in each frame. The number is fixed, so that a run can be repeated exactly.</summary>
internal sealed class AssetLoads : EngineSystem
{
    private const int EachFrame = 4;

    private static readonly Queue<AssetLoad> waiting = [];

    public static void Begin(AssetLoad load) => waiting.Enqueue(load);

    public override void Reset() => waiting.Clear();

    public override void BeginFrame()
    {
        for (var i = 0; i < EachFrame && waiting.Count > 0; i++)
        {
            if (!waiting.Peek().IsDone) waiting.Peek().LoadNext();
            if (waiting.Peek().IsDone) waiting.Dequeue();
        }
    }
}
