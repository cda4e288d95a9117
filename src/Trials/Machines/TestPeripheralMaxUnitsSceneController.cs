namespace Quellmarch.Developer;

/// <summary>No keys: as many machines as a battle can have.</summary>
internal sealed class TestPeripheralMaxUnitsSceneController : BaseTestSceneScript;
