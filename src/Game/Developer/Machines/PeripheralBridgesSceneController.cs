using Quellmarch.Enemies;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>1 lets all bridges grow.</summary>
internal sealed class PeripheralBridgesSceneController : BaseTestSceneScript
{
    public PeripheralBridgeScript[] bridges = [];

    protected override void OnFrame()
    {
        if (!Input.Released(Key.Alpha1)) return;
        foreach (var bridge in bridges) bridge.TurnOn();
    }
}
