using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>
/// Notes which clips are played. Those of copies that only wait in a pool don't count, and neither do clips that are replaced in the same
/// frame.
/// </summary>
public sealed class ClipEar : FirstTimeEar
{
    private readonly HashSet<Clip> known = [];
    private readonly List<(SpriteAnimator Animator, Clip Clip)> fresh = [];

    public override string Kind => "clip";

    public override void Begin()
    {
        base.Begin();
        known.Clear();
        fresh.Clear();
        SpriteAnimator.Begun.Add(Remember);
    }

    public override void Listen()
    {
        foreach (var (animator, clip) in fresh)
            if (animator != null && animator.Object.ActiveInScene && animator.CurrentClip == clip && known.Add(clip)) NoteFirst(clip.Name);
        fresh.Clear();
    }

    public override void End(string path) => SpriteAnimator.Begun.Remove(Remember);

    private void Remember(SpriteAnimator animator, Clip clip)
    {
        if (!known.Contains(clip)) fresh.Add((animator, clip));
    }
}
