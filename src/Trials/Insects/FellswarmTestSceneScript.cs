namespace Quellmarch.Developer;

/// <summary>No keys: fellswarms spit at soldiers who can take it.</summary>
internal sealed class FellswarmTestSceneScript : Component;
