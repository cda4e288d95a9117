using Quellmarch.Enemies;

namespace Quellmarch.Developer;

internal sealed class PeripheralBridgesSceneController : BaseTestSceneScript
{
    public PeripheralBridgeScript[] bridges = [];

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "all bridges grow", () => Array.ForEach(bridges, static bridge => bridge.TurnOn()));
    }
}
