namespace Quellmarch.Developer;

/// <summary>No keys: soldiers capture what is beside them, and the area's edge is visible.</summary>
internal sealed class CaptureAreaShowTestSceneScript : Component;
