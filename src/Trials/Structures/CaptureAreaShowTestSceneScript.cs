using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Nothing to press: soldiers take what they stand beside, and one sees from where on.</summary>
internal sealed class CaptureAreaShowTestSceneScript : Component;
