using Quellmarch.Developer;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

public sealed class ReplayTests : IDisposable
{
    private readonly SpriteCollection sheet;
    private readonly Replay replay = new();
    private readonly SceneObject parent;
    private readonly ReplayPlayer player;

    public ReplayTests()
    {
        GameLoop.Reset();
        sheet = new SpriteCollection("sheet", Texture.White, [new SpriteDefinition("dot", new Rect(0, 0, 8, 8), new Rect(0, 0, 8, 8), [])]);
        parent = new SceneObject("Replayed");
        player = new ReplayPlayer(parent, new SceneObject("Camera", parent).Add<Camera>());
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void Sprites_are_shown_again_where_they_were_drawn()
    {
        var mirrored = new SceneObject("Mirrored");
        mirrored.Transform.LocalScale = new Vector3(-2, 2, 1);
        mirrored.Transform.LocalAngle = 30;
        var sprite = AddSprite(mirrored, new Vector3(5, 3, 1));
        sprite.Transform.LocalAngle = 20;
        sprite.FlipX = true;
        var brief = AddSprite(null, Vector3.Zero);
        var (matrix, bounds) = (sprite.Transform.ShownMatrix, sprite.WorldBounds);
        replay.SaveFrame(0.5f, null);
        brief.Visible = false;
        sprite.Transform.LocalPosition = new Vector3(50, 3, 1);
        replay.SaveFrame(0.5f, null);

        player.Configure(replay);
        player.Play();
        player.SetFrame(0);
        var shown = Shown<Sprite>();
        Assert.Equal(2, shown.Count);
        Assert.Equal(matrix.M31, shown[0].Transform.ShownMatrix.M31, 3);
        Assert.Equal(bounds.X, shown[0].WorldBounds.X, 3);
        Assert.Equal(bounds.Top, shown[0].WorldBounds.Top, 3);
        player.SetFrame(1);
        Assert.Single(Shown<Sprite>());
    }

    [Fact]
    public void Lines_and_trails_are_shown_again_where_they_were_drawn()
    {
        var line = new SceneObject("Line").Add<LineRenderer>();
        (line.Count, line.StartWidth, line.EndWidth) = (2, 4, 4);
        line.SetPoint(0, new Vector2(10, 20));
        line.SetPoint(1, new Vector2(110, 20));
        line.Transform.LocalPosition = new Vector3(0, 0, 7);
        var runner = new SceneObject("Runner");
        runner.Add<TrailRenderer>();
        for (var step = 0; step < 10; step++)
        {
            runner.Transform.Place(new Vector3(step * 20, 300, 0));
            GameLoop.Run(1);
        }
        replay.SaveFrame(0.5f, null);
        line.Visible = false;
        replay.SaveFrame(0.5f, null);

        player.Configure(replay);
        player.Play();
        player.SetFrame(0);
        var shown = Shown<MeshRenderer>();
        Assert.Equal(2, shown.Count);
        Assert.Equal(new Rect(10, 18, 100, 4), shown[0].WorldBounds);
        Assert.Equal(7, shown[0].Transform.Depth);
        Assert.Equal(180, shown[1].WorldBounds.Right, 3);
        player.SetFrame(1);
        Assert.Single(Shown<MeshRenderer>());
    }

    [Fact]
    public void Only_the_last_seconds_are_kept()
    {
        AddSprite(null, Vector3.Zero);
        for (var second = 1; second <= 100; second++) replay.SaveFrame(1, null);
        Assert.Equal(100, replay.Duration);
        Assert.Equal(70, replay.Start);
        player.Configure(replay);
        Assert.Equal(70, player.GetFrame(0)!.Time);
        Assert.Equal(85, player.GetFrame(85.5f)!.Time);
        Assert.Equal(100, player.GetFrame(1000)!.Time);
    }

    [Fact]
    public void A_full_recording_allocates_nothing_and_a_pause_does_not_push_it_out()
    {
        for (var i = 0; i < 1000; i++) AddSprite(null, Vector3.Zero);
        for (var i = 0; i < 400; i++) replay.SaveFrame(0.1f, null);
        Assert.Contains(0, Enumerable.Range(0, 3).Select(_ => // allocations that the runtime makes only once aren't ours
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 400; i++) replay.SaveFrame(0.1f, null);
            return GC.GetAllocatedBytesForCurrentThread() - bytes;
        }));
        var frames = replay.ReplayFrames.Count;
        for (var i = 0; i < 1000; i++) replay.SaveFrame(0, null);
        Assert.Equal(frames, replay.ReplayFrames.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pause_from_before_outlives_the_replay(bool isPaused)
    {
        var controller = new SceneObject("Controller").Add<ReplayController>();
        GameLoop.Run(10);
        if (isPaused) GamePause.Instance.Pause();
        controller.OpenReplay();
        controller.StartReplay();
        GameLoop.Run(10);
        Assert.Equal(0, Time.Scale);
        controller.CloseReplay();
        Assert.Equal(isPaused, GamePause.Instance.IsPaused());
        GamePause.Instance.Resume();
    }

    private Sprite AddSprite(SceneObject? parentObject, Vector3 place)
    {
        var sprite = new SceneObject("Sprite", parentObject).Add<Sprite>();
        sprite.Transform.LocalPosition = place;
        sprite.SetSprite(sheet, 0);
        return sprite;
    }

    private List<T> Shown<T>() where T : Component
    {
        var all = new List<T>();
        parent.GetAllInChildren(all);
        return all;
    }
}
