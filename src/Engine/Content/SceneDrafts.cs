namespace Quellmarch.Engine.Content;

/// <summary>Scene and template files as objects outside the running scene: their fields can be read, but their steps never run.</summary>
public sealed class SceneDrafts
{
    private readonly ContentLibrary library;
    private readonly SceneFiles scenes;

    public SceneDrafts(string folder)
    {
        library = new ContentLibrary(folder, static _ => { }); // the content check reports mistakes; here the rest of the scene is what matters
        scenes = new SceneFiles(library);
    }

    public IEnumerable<string> Names => scenes.Names;

    public IEnumerable<string> TemplateNames => library.TemplateNames;

    /// <summary>The trees of a scene.</summary>
    public IReadOnlyList<SceneObject> Read(string name)
    {
        if (scenes.Open(name) is not { } scene) return [];
        while (!scene.Continue(int.MaxValue)) { }
        return scene.Roots;
    }

    /// <summary>The tree of a template.</summary>
    public IReadOnlyList<SceneObject> ReadTemplate(string name) => library.Template(name) is { } template ? [template.Root] : [];
}
