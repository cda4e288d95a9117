using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>
/// Notes which clips are played. Copies that wait in a pool only count once they are used, and clips that are replaced in the same frame
/// never do.
/// </summary>
public sealed class ClipEar : FirstTimeEar
{
    private const int FramesBetweenLooks = 10;

    private readonly HashSet<Clip> known = [];
    private readonly List<(SpriteAnimator Animator, Clip Clip)> fresh = [], waiting = []; // those waiting are in a pool
    private int frames;

    public override string Kind => "clip";

    public override void Begin()
    {
        base.Begin();
        known.Clear();
        fresh.Clear();
        waiting.Clear();
        SpriteAnimator.Begun.Add(Remember);
    }

    public override void Listen()
    {
        foreach (var begun in fresh)
            if (!IsOver(begun)) waiting.Add(begun);
        fresh.Clear();
        if (++frames % FramesBetweenLooks == 0) waiting.RemoveAll(IsOver);
    }

    /// <summary>Notes the clip if it can be seen now. False if it can still be seen later.</summary>
    private bool IsOver((SpriteAnimator Animator, Clip Clip) begun)
    {
        var (animator, clip) = begun;
        if (animator == null || animator.CurrentClip != clip || known.Contains(clip)) return true;
        if (!animator.Object.ActiveInScene) return false;
        known.Add(clip);
        NoteFirst(clip.Name);
        return true;
    }

    public override void End(string path) => SpriteAnimator.Begun.Remove(Remember);

    private void Remember(SpriteAnimator animator, Clip clip)
    {
        if (!known.Contains(clip)) fresh.Add((animator, clip));
    }
}
