using System.Diagnostics;

namespace Quellmarch.Engine.Content;

/// <summary>The scenes of a content folder.</summary>
internal sealed class SceneFiles(ContentLibrary library) : ISceneSource
{
    public IEnumerable<string> Names => library.SceneNames;

    public ISceneBuild? Open(string name) => library.HasScene(name) ? new SceneFile(library, name) : null;

    private sealed class SceneFile(ContentLibrary library, string name) : ISceneBuild
    {
        private List<ObjectEntry>? trees;
        private TreeBuilder? builder;
        private int built;
        private int steps;

        public List<SceneObject> Roots => builder?.Roots ?? [];

        public float Progress => trees == null ? 0 : (float)steps / Math.Max(1, steps + trees.Count - built + builder!.Waiting);

        public bool Continue(double seconds)
        {
            var clock = Stopwatch.StartNew();
            if (trees == null) builder = library.Scene(name, out trees);
            while (builder != null && (built < trees.Count || builder.Waiting > 0))
            {
                if (built < trees.Count) builder.Create(trees[built++], null);
                else builder.FillNext();
                steps++;
                if (clock.Elapsed.TotalSeconds > seconds) return false;
            }
            return true;
        }
    }
}
