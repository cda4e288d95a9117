namespace Quellmarch.Developer;

/// <summary>No keys: oculi sacrifice themselves to revive wrecks.</summary>
internal sealed class PeripheralOculusTestSceneController : BaseTestSceneScript;
