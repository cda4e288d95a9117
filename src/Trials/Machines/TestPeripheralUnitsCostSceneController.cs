namespace Quellmarch.Developer;

/// <summary>No keys: one machine of each kind, to see how much performance it costs.</summary>
internal sealed class TestPeripheralUnitsCostSceneController : BaseTestSceneScript;
