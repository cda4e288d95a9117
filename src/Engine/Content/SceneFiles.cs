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
        private int done;

        public List<SceneObject> Roots => builder?.Roots ?? [];

        public float Progress => trees == null ? 0 : (float)done / Math.Max(1, done + trees.Count - built + builder!.Waiting);

        public bool Continue(int steps)
        {
            if (trees == null) builder = library.Scene(name, out trees);
            for (; builder != null && (built < trees.Count || builder.Waiting > 0); steps--, done++)
            {
                if (steps == 0) return false;
                if (built < trees.Count) builder.Create(trees[built++], null);
                else builder.FillNext();
            }
            return true;
        }
    }
}
