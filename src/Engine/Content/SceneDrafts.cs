namespace Quellmarch.Engine.Content;

/// <summary>Scene files as objects outside the running scene: their fields can be read, their steps never run.</summary>
public sealed class SceneDrafts(string folder)
{
    // The content check tells of mistakes; here the rest of the scene counts.
    private readonly SceneFiles scenes = new(new ContentLibrary(folder, static _ => { }));

    public IEnumerable<string> Names => scenes.Names;

    /// <summary>The trees of a scene.</summary>
    public IReadOnlyList<SceneObject> Read(string name)
    {
        if (scenes.Open(name) is not { } scene) return [];
        while (!scene.Continue(int.MaxValue)) { }
        return scene.Roots;
    }
}
