using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Plays a recording with its own sprites and meshes, which are below the parent object.</summary>
internal sealed class ReplayPlayer(SceneObject parentObject, Camera camera)
{
    private readonly List<Sprite> renderSprites = [];
    private readonly List<MeshRenderer> renderShapes = [];

    public Replay Replay { get; private set; } = new();
    public bool IsPlaying { get; private set; }

    /// <summary>Relative to the recording's beginning, which may already have been discarded.</summary>
    public float CurrentTime { get; private set; }

    /// <summary>The share that has been played, from 0 to 1.</summary>
    public float Share => Length > 0 ? (CurrentTime - Replay.Start) / Length : 0;

    private float Length => Replay.Duration - Replay.Start;

    public void Configure(Replay replay)
    {
        Replay = replay;
        CurrentTime = replay.Start;
        RegenerateSprites();
    }

    public void Play()
    {
        IsPlaying = true;
        parentObject.SetActive(true);
    }

    public void Pause() => IsPlaying = false;

    public void Stop()
    {
        IsPlaying = false;
        parentObject.SetActive(false);
        CurrentTime = 0;
    }

    public void SetShare(float share) => SetTime(Replay.Start + Length * share);

    public void SetTime(float time)
    {
        CurrentTime = time;
        if (GetFrame(time) is { } frame) SetFrame(frame);
    }

    public void SetFrame(int i) => SetFrame(Replay.ReplayFrames[i]);

    public void SetFrame(ReplayFrame frame)
    {
        for (var i = 0; i < renderSprites.Count; i++)
        {
            renderSprites[i].Object.SetActive(i < frame.Sprites.Count);
            if (i < frame.Sprites.Count) frame.Sprites[i].CopyToSprite(renderSprites[i]);
        }
        for (var i = 0; i < renderShapes.Count; i++)
        {
            renderShapes[i].Object.SetActive(i < frame.Shapes.Count);
            if (i < frame.Shapes.Count) frame.Shapes[i].CopyToMesh(renderShapes[i], frame.Corners);
        }
        camera.Transform.LocalPosition = new Vector3(frame.CameraPosition, 0);
        camera.Zoom = frame.CameraScale;
    }

    /// <summary>The last frame up to that time, or the first one. Null if the recording is empty.</summary>
    public ReplayFrame? GetFrame(float time)
    {
        var frames = Replay.ReplayFrames;
        if (frames.Count == 0) return null;
        var at = 0;
        while (at + 1 < frames.Count && frames[at + 1].Time <= time) at++;
        return frames[at];
    }

    public void UpdateFrame(float seconds)
    {
        if (!IsPlaying) return;
        SetTime(CurrentTime + seconds);
        if (CurrentTime >= Replay.Duration) IsPlaying = false;
    }

    /// <summary>Creates as many as the fullest frame needs.</summary>
    private void RegenerateSprites()
    {
        Regenerate(renderSprites, static frame => frame.Sprites.Count);
        Regenerate(renderShapes, static frame => frame.Shapes.Count);
    }

    private void Regenerate<T>(List<T> renderers, Func<ReplayFrame, int> count) where T : Renderer, new()
    {
        foreach (var renderer in renderers) renderer.Object.Destroy();
        renderers.Clear();
        var most = Replay.ReplayFrames.Select(count).DefaultIfEmpty().Max();
        for (var i = 0; i < most; i++)
        {
            var renderer = new SceneObject("Replayed", parentObject).Add<T>();
            renderer.Object.SetActive(false);
            renderers.Add(renderer);
        }
    }
}
