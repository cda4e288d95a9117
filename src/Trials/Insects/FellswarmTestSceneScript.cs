using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Nothing to press: fellswarms spit at soldiers who can take it.</summary>
internal sealed class FellswarmTestSceneScript : Component;
