using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Tests.Content;

/// <summary>A test's own content folder, which the engine uses while the test runs.</summary>
internal sealed class ContentFolder : IDisposable
{
    public string Root { get; } = Directory.CreateTempSubdirectory("content-test-").FullName;

    /// <param name="files">Pairs of a path without its extension and a text.</param>
    public ContentFolder(params (string File, string Text)[] files)
    {
        foreach (var (file, text) in files)
        {
            var full = Path.Combine(Root, file + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(full)!);
            File.WriteAllText(full, text);
        }
        GameLoop.Reset();
        Assets.OpenContent(Root);
    }

    public string[] Problems() => ContentCheck.Run(Root).Select(p => p.ToString()).ToArray();

    public void Dispose()
    {
        Assets.OpenContent(GameFolders.Content);
        Directory.Delete(Root, recursive: true);
    }
}
