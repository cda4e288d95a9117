namespace Quellmarch.Developer;

/// <summary>Nothing to press: guardians send lasers back.</summary>
internal sealed class LaserReflectorTestSceneController : BaseTestSceneScript;
