namespace Quellmarch.Developer;

/// <summary>Nothing to press: as many machines as a battle may have.</summary>
internal sealed class TestPeripheralMaxUnitsSceneController : BaseTestSceneScript;
