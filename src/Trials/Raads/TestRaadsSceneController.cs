namespace Quellmarch.Developer;

/// <summary>Nothing to press: the Raad of the scene do what they do.</summary>
internal sealed class TestRaadsSceneController : BaseTestSceneScript;
