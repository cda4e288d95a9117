namespace Quellmarch.Developer;

/// <summary>No keys: the Raad in the scene act by themselves.</summary>
internal sealed class TestRaadsSceneController : BaseTestSceneScript;
