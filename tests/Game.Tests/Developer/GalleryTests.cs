using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Game.Tests.Developer;

public sealed class GalleryTests : IDisposable
{
    private readonly List<string> complaints = [];

    public GalleryTests()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        GameLoop.Reset();
        Log.Written.Add(Hear);
        TestScenes.Register();
    }

    public void Dispose() => Log.Written.Remove(Hear);

    [Fact]
    public void Every_figure_can_be_seen_in_all_its_clips()
    {
        Scenes.Load("gallery");
        GameLoop.Run(2);
        var seen = new HashSet<string>();
        for (var before = -1; before < seen.Count;)
        {
            before = seen.Count;
            var shown = new List<SpriteAnimator>();
            SceneObject.FindAll(shown);
            seen.UnionWith(shown.Select(animator => animator.CurrentClip!.Name));
            InputFeed.Tap(Key.DownArrow);
            GameLoop.Run(2);
        }

        Assert.Empty(complaints);
        Assert.Contains("army_marine_walk", seen);
        Assert.Empty(SpriteCache.Instance.animations.Values.Select(clip => clip.Name).Except(seen));
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Level != LogLevel.Info) complaints.Add(entry.Message);
    }
}
