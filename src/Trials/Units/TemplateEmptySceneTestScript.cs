namespace Quellmarch.Developer;

/// <summary>Only what each trial has, as a starting point for new scenes.</summary>
internal sealed class TemplateEmptySceneTestScript : BaseTestSceneScript;
