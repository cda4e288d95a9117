namespace Quellmarch.Developer;

/// <summary>Nothing to press: oculi give themselves up to wake wrecks.</summary>
internal sealed class PeripheralOculusTestSceneController : BaseTestSceneScript;
