namespace Quellmarch.Engine.Content;

/// <summary>Loads a few assets in each frame. The number is fixed, so that a run can be repeated exactly.</summary>
internal sealed class AssetLoads : EngineSystem
{
    private const int EachFrame = 4;

    private static readonly Queue<AssetLoad> Waiting = [];

    public static void Begin(AssetLoad load) => Waiting.Enqueue(load);

    public override void Reset() => Waiting.Clear();

    public override void BeginFrame()
    {
        for (var i = 0; i < EachFrame && Waiting.Count > 0; i++)
        {
            if (!Waiting.Peek().IsDone) Waiting.Peek().LoadNext();
            if (Waiting.Peek().IsDone) Waiting.Dequeue();
        }
    }
}
