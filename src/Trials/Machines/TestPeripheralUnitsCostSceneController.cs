namespace Quellmarch.Developer;

/// <summary>Nothing to press: one machine of each kind, to see what it costs.</summary>
internal sealed class TestPeripheralUnitsCostSceneController : BaseTestSceneScript;
