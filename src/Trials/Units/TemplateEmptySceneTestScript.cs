namespace Quellmarch.Developer;

/// <summary>Nothing but what each trial has: a scene to begin with.</summary>
internal sealed class TemplateEmptySceneTestScript : BaseTestSceneScript;
