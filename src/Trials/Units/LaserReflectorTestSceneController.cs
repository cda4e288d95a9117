namespace Quellmarch.Developer;

/// <summary>No keys: guardians reflect lasers.</summary>
internal sealed class LaserReflectorTestSceneController : BaseTestSceneScript;
